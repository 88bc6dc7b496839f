import { readdirSync, readFileSync } from 'node:fs';
import { resolve } from 'node:path';

/** The licences of the packages that the files at these paths belong to. */
export function licences(paths) {
  const folders = paths.map(path => /^.*[\\/]node_modules[\\/](@[^\\/]+[\\/])?[^\\/]+/.exec(path)?.[0]).filter(Boolean);
  return [...new Set(folders)].sort().map(licenceOf).join('\n');
}

function licenceOf(folder) {
  const { name, license } = JSON.parse(readFileSync(resolve(folder, 'package.json'), 'utf8'));
  const file = readdirSync(folder).find(name => /^licen[cs]e/i.test(name));
  return `Package: ${name}\nLicense: ${license}\n\n${file ? readFileSync(resolve(folder, file), 'utf8') : ''}`;
}
