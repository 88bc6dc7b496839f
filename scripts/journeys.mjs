// Whole journeys through the app as it stands: `npm run journeys`, or `npm run journeys -- e2e/notes.e2e.ts` for a part.
import { fileURLToPath } from 'node:url';
import { build } from './build.mjs';
import { run } from './run.mjs';
import { takeTurn } from './turns.mjs';

/** Builds what has changed of the app, its blocks and the gallery, which some journeys open. */
export async function buildForJourneys() {
  await run('node', ['scripts/assets/build.mjs'], { quiet: true });
  await Promise.all([build(), run('node', ['scripts/gallery.mjs', '--build'], { quiet: true })]);
}

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  const end = await takeTurn('test-results');
  try {
    console.log('Building what has changed …');
    await buildForJourneys();
  } catch (error) {
    console.error(error.message);
    process.exit(1);
  }
  await run('npx', ['playwright', 'test', ...process.argv.slice(2)]).catch(() => process.exit(1));
  end();
}
