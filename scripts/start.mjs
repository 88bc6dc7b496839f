// Builds what is missing and starts the app with its local back end: `npm start`.
import { build } from './build.mjs';
import { run } from './run.mjs';

try {
  console.log('Building what is missing …');
  await build();
} catch (error) {
  console.error(error.message);
  process.exit(1);
}
await run('npx', ['tsx', 'backend/main.ts']).catch(() => process.exit(1));
