// Builds what is missing and starts the app with its local back end: `npm start`.
import { once } from 'node:events';
import { createServer } from 'node:net';
import { build } from './build.mjs';
import { run } from './run.mjs';

const port = Number(process.env.PORT || 4300);
// Tries the port now: the back end would find it taken only after the first build, which takes a while.
const probe = createServer().listen({ port, host: 'localhost' });
try {
  await once(probe, 'listening');
  probe.close();
} catch {
  console.error(`Port ${port} is taken. Choose another one with PORT=…`);
  process.exit(1);
}

try {
  console.log('Building what is missing …');
  await build();
} catch (error) {
  console.error(error.message);
  process.exit(1);
}
await run('npx', ['tsx', 'backend/main.ts']).catch(() => process.exit(1));
