const headings = (prefix = ''): string[] => [1, 2, 3, 4, 5, 6].map(level => `${prefix}h${level}`);

/** The names of the type scale, each with the class `solvance-typography-<name>`. */
export const SOLVANCE_TYPE_NAMES = (
  'body button-1 button-2 button-3 caption-1 caption-2 display-1 display-2 display-3 ' +
  'footnote headline-1 headline-2 title-1 title-2 title-3'
).split(' ');

/** The older type names, each with the class `solvance-<name>`. */
export const SOLVANCE_LEGACY_TYPE_NAMES = [
  ...headings(),
  ...headings('display-'),
  ...headings('sub-'),
  ...'p-standard p-lead p-large p-large-lead p-condensed p-condensed-lead'.split(' '),
  ...'helper-text helper-text-lead helper-text-condensed helper-text-condensed-lead'.split(' '),
  ...'quote-inline quote-block quote-statement'.split(' '),
];
