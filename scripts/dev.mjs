// Like `npm start`, but rebuilds and reloads on every change: `npm run dev`.
import { cpSync, existsSync, watch } from 'node:fs';
import { createServer } from 'node:http';
import { run } from './run.mjs';

const app = 'dist/dev';
const pages = new Set();

// Development builds carry a script that listens here.
createServer((_request, response) => {
  response.writeHead(200, { 'content-type': 'text/event-stream', 'access-control-allow-origin': '*' });
  pages.add(response);
  response.on('close', () => pages.delete(response));
}).listen(35729);

/** Calls `react` once things have been quiet for a moment. */
function onChange(folder, react) {
  let timer;
  watch(folder, { recursive: true }, () => {
    clearTimeout(timer);
    timer = setTimeout(react, 200);
  });
}

const widgets = async () => {
  await run('node', ['scripts/widgets/build.mjs']).catch(error => console.error(error.message));
  if (existsSync(app)) cpSync('.cache/widgets', `${app}/assets/widgets`, { recursive: true });
};

await run('node', ['scripts/assets/build.mjs']);
await widgets();
const building = run('npx', ['ng', 'build', '--configuration', 'development', '--watch']);
while (!existsSync(`${app}/index.html`)) await new Promise(later => setTimeout(later, 200));
cpSync('.cache/widgets', `${app}/assets/widgets`, { recursive: true });
onChange('src/widgets', widgets);
onChange(app, () => pages.forEach(page => page.write('data: changed\n\n')));
await Promise.race([building, run('npx', ['tsx', 'watch', 'backend/main.ts'], { env: { APP_DIR: app } })]);
