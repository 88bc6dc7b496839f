import { readFileSync, writeFileSync } from 'node:fs';
import { sourceOf } from './assets/pictures.mjs';

/** Lets browsers draw what stands in the page itself before anything else has come: its pictures are in it. */
export function drawFirst(file) {
  const page = readFileSync(file, 'utf8');
  const [scripts] = /(<script [^>]*><\/script>)+/.exec(page);
  const drawn = page
    .replace(/(?<=<img src=")[^"]+/g, path => `data:image/svg+xml,${encodeURIComponent(sourceOf(path))}`)
    // Browsers wait for the sheet of a screen before they draw, but not for one of paper. The app makes it one of the screen as it starts.
    .replace('<link rel="stylesheet"', '<link rel="stylesheet" media="print"')
    // Modules run when the whole page is there. Behind the picture, their download would begin only once it is drawn.
    .replace(scripts, '')
    .replace('</head>', () => `${scripts}</head>`);
  writeFileSync(file, drawn);
}
