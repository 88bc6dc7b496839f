import { drawing } from './drawings.mjs';
import { sheets, sprites } from './icons.mjs';

const sheetColors = { green: '#14853D', pink: '#EE3D8B', purple: '#8246AF' };

/** Every icon sheet as [path, text]. */
export function iconSheets() {
  const solvance = Object.entries(sheets).map(([sheet, icons]) => [
    `solvance-assets/icons/${sheet}_icons.svg`,
    sheetText(icons, encircle(sheet)),
  ]);
  const ostrel = Object.entries(sprites).map(([path, icons]) => [`ostrel-assets/${path}`, sheetText(icons)]);
  return [...solvance, ...ostrel];
}

function sheetText(icons, decorate = content => content) {
  const symbols = Object.entries(icons).map(([name, source]) => {
    const { viewBox, content, stroked } = drawing(source);
    if (stroked !== name.includes('-outline')) {
      throw new Error(`The icon "${name}" needs a drawing of ${stroked ? 'filled shapes' : 'lines'}, not "${source}".`);
    }
    return `<symbol id="${name}" viewBox="${viewBox}">${decorate(content)}</symbol>`;
  });
  return `<svg xmlns="http://www.w3.org/2000/svg">\n${symbols.join('\n')}\n</svg>\n`;
}

/** In the sheets named after a colour, each drawing has a circle of that colour behind it: tinted, or solid under a white drawing. */
function encircle(sheet) {
  const [color, reverse] = sheet.split('_');
  if (!(color in sheetColors)) return undefined;
  const circle = `<circle cx="12" cy="12" r="12" fill="${sheetColors[color]}"${reverse ? '' : ' opacity=".25"'}/>`;
  return content => `${circle}<g transform="translate(4.8 4.8) scale(.6)"${reverse ? ' fill="#fff"' : ''}>${content}</g>`;
}
