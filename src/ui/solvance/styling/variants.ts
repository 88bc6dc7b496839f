/** A reverse variant is its plain one with foreground and background swapped. */
export enum SolvanceButtonVariant {
  Outline = 'outline',
  OutlineReverse = 'outline-reverse',
  Basic = 'basic',
  BasicReverse = 'basic-reverse',
  Text = 'text',
  TextReverse = 'text-reverse',
  Circle = 'circle',
  CircleReverse = 'circle-reverse',
}

/**
 * The values are flexbox keywords, unlike those of the text alignment below, which are keywords of
 * `text-align`.
 */
export enum SolvanceHeroAlignment {
  left = 'flex-start',
  center = 'center',
  right = 'flex-end',
}

export enum SolvanceHeroTextAlignment {
  left = 'left',
  center = 'center',
  right = 'right',
}

export enum SolvanceTableAlignment {
  left = 'left',
  right = 'right',
}

/**
 * A table header starts with `initial`, which marks no column as sorted; the sort pipe compares
 * with "asc".
 */
export enum SolvanceSortDirection {
  initial = 'initial',
  ascending = 'asc',
  descending = 'desc',
}
