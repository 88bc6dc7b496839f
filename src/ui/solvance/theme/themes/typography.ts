/*
 * Turns a table of older type names into custom properties while the module loads.
 * `typographyProps` starts with the six font stacks, and the loop at the end adds a font, a size
 * and a line height for each name in `groups`. The result is one object that themes share, so
 * changing it for one would change it for the others.
 */
import type { TokenValues } from '../theme';

/**
 * The browser goes down this list until it finds a font that it has.
 */
const stack = (font: string): string => `${font}, Helvetica, Arial, sans-serif`;
const bold = stack('grifo_sbold');
const semiBold = stack('mutesemibold');
const regular = stack('muteregular');
const regularItalic = stack('muteregular_italic');
const light = stack('mutelight');

/** The older type names: fonts, size and line height in pixels. */
const groups: Record<string, [fonts: string, size: number, lineHeight: number]>[] = [
  {
    h1: [bold, 32, 40],
    h2: [bold, 24, 32],
    h3: [regular, 20, 28],
    h4: [semiBold, 18, 26],
    h5: [regular, 16, 24],
    h6: [semiBold, 14, 20],
  },
  {
    'display-h1': [bold, 128, 136],
    'display-h2': [bold, 96, 104],
    'display-h3': [bold, 72, 80],
    'display-h4': [bold, 64, 72],
    'display-h5': [bold, 56, 64],
    'display-h6': [bold, 40, 48],
  },
  {
    'sub-h1': [light, 56, 64],
    'sub-h2': [light, 48, 56],
    'sub-h3': [light, 40, 48],
    'sub-h4': [light, 32, 40],
    'sub-h5': [semiBold, 24, 32],
    'sub-h6': [semiBold, 20, 28],
  },
  {
    'p-standard': [regular, 16, 24],
    'p-lead': [semiBold, 18, 26],
    'p-large': [regular, 18, 26],
    'p-large-lead': [semiBold, 20, 28],
    'p-condensed': [regular, 14, 20],
    'p-condensed-lead': [semiBold, 16, 24],
  },
  {
    'helper-text': [regular, 12, 16],
    'helper-text-lead': [semiBold, 14, 20],
    'helper-text-condensed': [semiBold, 10, 14],
    'helper-text-condensed-lead': [semiBold, 12, 16],
  },
  {
    'quote-inline': [regularItalic, 18, 26],
    'quote-block': [regularItalic, 24, 32],
    'quote-statement': [bold, 32, 40],
  },
];

/** The same in every theme. */
export const typographyProps: TokenValues = {
  '--bold-font-stack': bold,
  '--semi-bold-font-stack': semiBold,
  '--regular-font-stack': regular,
  '--regular-italic-font-stack': regularItalic,
  '--light-font-stack': light,
  '--light-italic-font-stack': stack('mutelight_italic'),
};
// Each group is run through three times, so that its properties are sorted by kind: all font
// families from h1 to h6, then all sizes, then all line heights. A single loop would give the same
// values in another order.
for (const group of groups) {
  // For example, `h1: [bold, 32, 40]` becomes `--h1-font-family` with the bold stack,
  // `--h1-font-size` with "32px" and `--h1-line-height` with "40px".
  const types = Object.entries(group);
  for (const [name, [fonts]] of types) typographyProps[`--${name}-font-family`] = fonts;
  for (const [name, [, size]] of types) typographyProps[`--${name}-font-size`] = `${size}px`;
  for (const [name, [, , lineHeight]] of types) typographyProps[`--${name}-line-height`] = `${lineHeight}px`;
}
