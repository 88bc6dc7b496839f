import { readFileSync, writeFileSync } from 'node:fs';
import { sourceOf } from './assets/pictures.mjs';

/** Lets browsers paint the page before any other file has arrived: its pictures are put into the page itself. */
export function drawFirst(file) {
  const page = readFileSync(file, 'utf8');
  const [scripts] = /(<script [^>]*><\/script>)+/.exec(page);
  const drawn = page
    .replace(/(?<=<img src=")[^"]+/g, path => `data:image/svg+xml,${encodeURIComponent(sourceOf(path))}`)
    // `media=print` keeps the style sheet from blocking the first paint; `takeStyles` in `src/main.ts` switches it on.
    .replace('<link rel="stylesheet"', '<link rel="stylesheet" media="print"')
    // Browsers run module scripts only once the page is parsed, but download them as soon as they find them: in the head, before
    // the large pictures.
    .replace(scripts, '')
    .replace('</head>', () => `${scripts}</head>`);
  writeFileSync(file, drawn);
}
