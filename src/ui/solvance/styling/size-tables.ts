/*
 * Holds, for each kind of component, the theme tokens that make up its sizes. The entries are
 * plain names: `toCssVarMap` turns `height: 'small-4'` into `var(--small-4)`, so the pixels stay
 * with the theme. The tables fill in small, medium and large; looking up `xsmall` or `xlarge`
 * gives undefined, for which `toCssVarMap` returns an empty record. Keys and tokens are typed as
 * plain strings, so the compiler does not notice a misspelt one, and a property whose token the
 * theme lacks falls back as if it were unset.
 */
import type { SolvanceSize } from './size';

/** Style keys with the names of their theme tokens. */
export type TokenMap = Record<string, string>;

/** What a size means to one kind of component. The sizes that a table leaves out set nothing. */
export type SizeTable = Partial<Record<`${SolvanceSize}`, TokenMap>>;

/**
 * Small and medium are equally high and differ in padding, type and corners. Large differs from
 * medium only in height and font size.
 */
export const SOLVANCE_BADGE_SIZES: SizeTable = {
  small: {
    paddingLeft: 'small-2',
    paddingRight: 'small-2',
    height: 'small-4',
    fontSize: 'helper-text-condensed-font-size',
    fontFamily: 'helper-text-font-family',
    borderRadius: 'small-3',
  },
  medium: {
    paddingLeft: 'small-3',
    paddingRight: 'small-3',
    height: 'small-4',
    fontSize: 'helper-text-font-size',
    fontFamily: 'helper-text-font-family',
    borderRadius: 'small-5',
  },
  large: {
    paddingLeft: 'small-3',
    paddingRight: 'small-3',
    height: 'medium',
    fontSize: 'p-standard-font-size',
    fontFamily: 'helper-text-font-family',
    borderRadius: 'small-5',
  },
};

/**
 * Has no padding, but a line height that goes with each font size. The font family is the same
 * throughout.
 */
export const SOLVANCE_BREADCRUMB_SIZES: SizeTable = {
  small: {
    height: 'medium',
    fontSize: 'p-condensed-font-size',
    fontFamily: 'semi-bold-font-stack',
    lineHeight: 'p-condensed-line-height',
  },
  medium: { height: 'medium-3', fontSize: 'h5-font-size', fontFamily: 'semi-bold-font-stack', lineHeight: 'h5-line-height' },
  large: {
    height: 'medium-4',
    fontSize: 'p-large-font-size',
    fontFamily: 'semi-bold-font-stack',
    lineHeight: 'p-large-line-height',
  },
};

/**
 * Sets neither width nor corners. Small and medium share their padding, so only height and type
 * tell them apart.
 */
export const SOLVANCE_BUTTON_SIZES: SizeTable = {
  small: {
    paddingLeft: 'small-4',
    paddingRight: 'small-4',
    height: 'medium',
    fontSize: 'h6-font-size',
    fontFamily: 'h6-font-family',
  },
  medium: {
    paddingLeft: 'small-4',
    paddingRight: 'small-4',
    height: 'medium-3',
    fontSize: 'p-condensed-lead-font-size',
    fontFamily: 'p-condensed-lead-font-family',
  },
  large: {
    paddingLeft: 'medium',
    paddingRight: 'medium',
    height: 'medium-4',
    fontSize: 'h4-font-size',
    fontFamily: 'h4-font-family',
  },
};

/**
 * Width and height name the same token in each size and must change together, or the circle
 * becomes an oval. A medium circle is as high as a small button, a large one as high as a medium
 * button.
 */
export const SOLVANCE_BUTTON_CIRCLE_SIZES: SizeTable = {
  small: {
    borderRadius: 'medium',
    paddingLeft: 'small-2',
    paddingRight: 'small-2',
    height: 'small-5',
    width: 'small-5',
    fontSize: 'helper-text-condensed-lead-font-size',
    lineHeight: 'helper-text-condensed-lead-line-height',
    fontFamily: 'helper-text-condensed-lead-font-family',
  },
  medium: {
    borderRadius: 'medium-3',
    paddingLeft: 'small-4',
    paddingRight: 'small-4',
    height: 'medium',
    width: 'medium',
    fontSize: 'p-condensed-lead-font-size',
    lineHeight: 'p-condensed-lead-line-height',
    fontFamily: 'helper-text-font-family',
  },
  large: {
    borderRadius: 'medium-4',
    paddingLeft: 'small-4',
    paddingRight: 'small-4',
    height: 'medium-3',
    width: 'medium-3',
    fontSize: 'p-lead-font-size',
    lineHeight: 'p-lead-line-height',
    fontFamily: 'helper-text-font-family',
  },
};

/**
 * The padding is the same in all three sizes; height and font size grow, and the corners change
 * only from small to medium.
 */
export const SOLVANCE_CHIP_SIZES: SizeTable = {
  small: {
    paddingLeft: 'small-4',
    paddingRight: 'small-4',
    height: 'small-4',
    fontSize: 'helper-text-condensed-font-size',
    fontFamily: 'helper-text-font-family',
    borderRadius: 'small-3',
  },
  medium: {
    paddingLeft: 'small-4',
    paddingRight: 'small-4',
    height: 'small-5',
    fontSize: 'p-condensed-font-size',
    fontFamily: 'helper-text-font-family',
    borderRadius: 'small-4',
  },
  large: {
    paddingLeft: 'small-4',
    paddingRight: 'small-4',
    height: 'medium',
    fontSize: 'p-standard-font-size',
    fontFamily: 'helper-text-font-family',
    borderRadius: 'small-4',
  },
};
