const CLASS_PREFIX = 'brand-typography-';

/** The editor's names for blocks of text, by the design system's type names and by element. */
export const TYPOGRAPHY_MODEL_MAP: Readonly<Record<string, string>> = {
  h1: 'heading1',
  h2: 'heading2',
  h3: 'heading3',
  h4: 'heading4',
  h5: 'heading5',
  h6: 'heading6',
  'p-standard': 'paragraph',
  p: 'paragraph',
};

export const MODEL_TYPOGRAPHY_MAP: Readonly<Record<string, string>> = Object.fromEntries(
  Object.entries(TYPOGRAPHY_MODEL_MAP).map(([typography, model]) => [model, typography]),
);

export const typographyClass = (name: string): string => CLASS_PREFIX + name;

/** The type name in the first typography class of an element. */
export function typographyOf({ classList }: Element): string | undefined {
  return [...classList].find(name => name.startsWith(CLASS_PREFIX))?.slice(CLASS_PREFIX.length) || undefined;
}
