import { readFileSync, writeFileSync } from 'node:fs';

/** Writes into a built page whose scripts may run there: the app's own, and those that come from the given addresses. */
export function addContentPolicy(file, addresses = []) {
  const origins = addresses.map(address => new URL(address).origin);
  const scripts = [...new Set(["'self'", ...origins])].join(' ');
  const policy = `script-src ${scripts}; object-src 'none'; base-uri 'self'`;
  const page = readFileSync(file, 'utf8');
  const tag = `<meta http-equiv="Content-Security-Policy" content="${policy}"/>`;
  writeFileSync(
    file,
    page.replace(/<meta charset[^>]*>/, charset => `${charset}\n    ${tag}`),
  );
}
