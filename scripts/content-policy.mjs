import { readFileSync, writeFileSync } from 'node:fs';

/** Adds a Content Security Policy to a built page: it may run the app's own scripts, and those from the given addresses. */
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
