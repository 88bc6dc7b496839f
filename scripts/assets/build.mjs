// Makes the icons, fonts, flags and pictures that the app serves, and a script for other pages, in .cache/assets: `npm run assets`.
// Does nothing while they are up to date.
import { mkdirSync, readFileSync, readdirSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { build as bundle } from 'esbuild';
import { refresh } from '../fresh.mjs';

process.chdir(fileURLToPath(new URL('../../', import.meta.url)));
const target = '.cache/assets';
const devicePrint = 'src/auth/device-print';
await refresh('assets', { from: ['package-lock.json', 'scripts/assets', 'assets', devicePrint], to: target }, build);

async function build() {
  const [{ cutFonts }, { drawPictures }, { iconSheets }] = await Promise.all(
    ['./fonts.mjs', './pictures.mjs', './sheets.mjs'].map(module => import(module)),
  );
  const files = [...iconSheets(), ...flags(), ...drawPictures(), ...(await cutFonts()), await standAlone()];

  // Writes the files to a new folder and then renames it, so that a build running meanwhile never reads half of them.
  const fresh = `${target}.new`;
  rmSync(fresh, { recursive: true, force: true });
  for (const [path, content] of files) {
    mkdirSync(dirname(join(fresh, path)), { recursive: true });
    writeFileSync(join(fresh, path), content);
  }
  rmSync(target, { recursive: true, force: true });
  renameSync(fresh, target);
  console.log(`Made ${files.length} icon sheets, flags, pictures, fonts and scripts.`);
}

/** One flag for each two-letter country code, and a blank one for countries without a code. */
function flags() {
  const blank = '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 4 3"/>';
  const drawn = ['node_modules/flag-icons/flags/4x3', 'assets/flags'].flatMap(folder =>
    readdirSync(folder)
      .filter(file => file.length === 'xx.svg'.length)
      .map(file => [`ostrel-assets/svg/flags/${file}`, readFileSync(join(folder, file))]),
  );
  return [['ostrel-assets/svg/flags/.svg', blank], ...drawn];
}

/** The device print as a script for pages outside the app. The app itself imports its source. */
async function standAlone() {
  const { outputFiles } = await bundle({
    entryPoints: [`${devicePrint}/stand-alone.ts`],
    bundle: true,
    minify: true,
    target: 'es2015',
    write: false,
  });
  return ['assets/device-print.js', outputFiles[0].contents];
}
