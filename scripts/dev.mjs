// Like `npm start`, but rebuilds and reloads on every change: `npm run dev`.
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { cpSync, existsSync, rmSync, watch } from 'node:fs';
import { createServer } from 'node:http';
import { run } from './run.mjs';
import { refreshWidgets } from './widgets/refresh.mjs';

const app = 'dist/dev';
const pages = new Set();
const reload = () => pages.forEach(page => page.write('data: changed\n\n'));

// Keeps a connection to each open page: `dev-reload.js`, a part of development builds, listens here and reloads the page.
createServer((_request, response) => {
  response.writeHead(200, { 'content-type': 'text/event-stream', 'access-control-allow-origin': '*' });
  pages.add(response);
  response.on('close', () => pages.delete(response));
})
  .on('error', ({ message }) => console.error(`Pages will not reload by themselves: ${message}`))
  .listen(35729);

/** Calls `react` once no file in the folder has changed for a moment, and never before the last call has ended. */
function onChange(folder, react, last = Promise.resolve()) {
  let timer;
  const watcher = watch(folder, { recursive: true }, () => {
    clearTimeout(timer);
    timer = setTimeout(() => {
      // On Linux, Node before 24 hears nothing more of a file that has been replaced, as many editors do. A new watcher does.
      watcher.close();
      onChange(folder, react, last.then(react));
    }, 200);
  });
}

let backEnd;
let ended;

/** Starts the back end, or restarts it. Gives the text that it prints once it answers, or nothing when it cannot start. */
async function serve() {
  backEnd?.kill();
  await ended;
  backEnd = spawn(process.execPath, ['--import', 'tsx', 'backend/main.ts'], {
    stdio: ['ignore', 'pipe', 'inherit'],
    env: { ...process.env, APP_DIR: app },
  });
  ended = once(backEnd, 'exit').then(() => []);
  const [welcome] = await Promise.race([once(backEnd.stdout.setEncoding('utf8'), 'data'), ended]);
  return welcome;
}

async function buildWidgets() {
  await refreshWidgets().catch(error => console.error(error.message));
  if (existsSync('.cache/widgets')) cpSync('.cache/widgets', `${app}/assets/widgets`, { recursive: true });
}

process.on('exit', () => backEnd?.kill());
const welcome = await serve();
if (!welcome) process.exit(1);
onChange('backend', async () => {
  if (await serve()) reload();
});
// Otherwise the wait below would take an `index.html` of an earlier run for this one's.
rmSync(app, { recursive: true, force: true });

await run('node', ['scripts/assets/build.mjs'], { quiet: true });
const building = run('npx', ['ng', 'build', '--configuration', 'development', '--watch']);
while (!existsSync(`${app}/index.html`)) await new Promise(later => setTimeout(later, 200));
for (const folder of ['src/widgets', 'src/styles', 'src/app/widget-loading']) onChange(folder, buildWidgets);
await buildWidgets();
console.log(welcome);

onChange(app, reload);
await building;
