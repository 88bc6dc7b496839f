import { readFileSync, writeFileSync } from 'node:fs';
import { sourceOf } from './assets/pictures.mjs';

/** Lets browsers draw what stands in the page itself before anything else has come: its pictures are in it, and the style sheet follows. */
export function drawFirst(file) {
  const page = readFileSync(file, 'utf8');
  const [sheet] = /<link rel="stylesheet"[^>]*>/.exec(page);
  const [scripts] = /(<script [^>]*><\/script>)+/.exec(page);
  const drawn = page
    .replace(/(?<=<img src=")[^"]+/g, path => `data:image/svg+xml,${encodeURIComponent(sourceOf(path))}`)
    // Browsers wait for a sheet in the head, and draw all that stands before one in the body.
    .replace(sheet, '')
    .replace('</body>', () => `${sheet}</body>`)
    // Modules run when the whole page is there. Behind the picture, their download would begin only once it is drawn.
    .replace(scripts, '')
    .replace('</head>', () => `${scripts}</head>`);
  writeFileSync(file, drawn);
}
