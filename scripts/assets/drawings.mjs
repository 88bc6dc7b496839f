/*
 * Looks up one SVG file by name and returns its viewBox, its inner markup and whether it is drawn
 * in lines, for callers to place in a sheet or picture of their own. A missing file or one without
 * shapes throws.
 */
import { readFileSync } from 'node:fs';

const root = new URL('../../', import.meta.url);
const folders = {
  filled: 'node_modules/@material-design-icons/svg/filled/',
  outlined: 'node_modules/@material-design-icons/svg/outlined/',
  ion: 'node_modules/ionicons/dist/svg/',
  own: 'assets/icons/',
};

/** A drawing by its name (see icons.mjs), without colours of its own: it takes those of the place where it is used. */
export function drawing(name) {
  // "close" reads close.svg from the filled folder, and "ion/trash" reads trash-outline.svg from
  // Ionicons.
  const [set, file] = name.includes('/') ? name.split('/') : ['filled', name];
  const text = readFileSync(new URL(`${folders[set]}${file}${set === 'ion' ? '-outline' : ''}.svg`, root), 'utf8');
  const [, attributes, content] = text.match(/<svg ([^>]*)>(.*)<\/svg>/s);
  const stroked = set === 'ion' || attributes.includes('stroke-width');
  const shapes = content.match(/<(?!\/)[^>]+>/g) ?? [];
  if (!shapes.length) throw new Error(`The drawing "${name}" is empty.`);
  if (set === 'ion' && !shapes.every(shape => shape.includes('stroke='))) {
    throw new Error(`The drawing "${name}" has filled parts, which would vanish in an icon of lines.`);
  }
  return {
    stroked,
    viewBox: attributes.match(/viewBox="([^"]+)"/)[1],
    content: wrap(attributes.match(/stroke-[a-z]+="[^"]+"/g), content)
      .replace(/ (fill|stroke)="(none|currentColor)"/g, '')
      .replace(/>\s+</g, '><')
      .trim(),
  };
}

/**
 * The outer svg element is dropped, so stroke attributes set on it, such as a width, move to a
 * group here.
 */
const wrap = (attributes, content) => (attributes ? `<g ${attributes.join(' ')}>${content}</g>` : content);
