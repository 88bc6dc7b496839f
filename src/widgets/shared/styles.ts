// The appearance keys that block types share, and the inline styles made of them. Every value is CSS and is used as it stands;
// a key without a value sets nothing.

export const Display = {
  Block: 'block',
  Contents: 'contents',
  Flex: 'flex',
  Inherit: 'inherit',
  Initial: 'initial',
  InlineBlock: 'inline-block',
  WebkitBox: '-webkit-box',
  None: 'none',
} as const;

export const TextAlign = {
  Center: 'center',
  End: 'end',
  Inherit: 'inherit',
  Initial: 'initial',
  Justify: 'justify',
  Left: 'left',
  Right: 'right',
  Start: 'start',
  Unset: 'unset',
} as const;

export const Overflow = {
  Hidden: 'hidden',
  Visible: 'visible',
  Scroll: 'scroll',
  Auto: 'auto',
} as const;

export const TextOverflow = {
  Show: 'show',
  Trim: 'trim',
} as const;

export const Wrap = {
  Wrap: 'wrap',
  WrapReverse: 'wrap-reverse',
} as const;

export const Float = {
  Left: 'left',
  Right: 'right',
} as const;

export const FlexAlign = {
  Center: 'center',
  FlexEnd: 'flex-end',
  FlexStart: 'flex-start',
  SpaceBetween: 'space-between',
  SpaceAround: 'space-around',
  SpaceEvenly: 'space-evenly',
} as const;

export const FlexDirection = {
  Column: 'column',
  ColumnReverse: 'column-reverse',
  Row: 'row',
  RowReverse: 'row-reverse',
} as const;

const font = ['fontSize', 'fontWeight', 'fontStyle', 'fontFamily', 'lineHeight', 'letterSpacing'] as const;
const spacing = [
  'marginTop',
  'marginRight',
  'marginBottom',
  'marginLeft',
  'paddingTop',
  'paddingRight',
  'paddingBottom',
  'paddingLeft',
] as const;
const display = [
  'width',
  'height',
  'display',
  'textAlign',
  'backgroundColor',
  'backgroundImage',
  'backgroundSize',
  'backgroundPosition',
  'boxShadow',
  'borderRadius',
  'borderColor',
  'borderStyle',
  'borderWidth',
  'overflow',
  'float',
] as const;
const position = ['position', 'top', 'right', 'bottom', 'left'] as const;
const flexBox = ['justifyContent', 'alignItems', 'flexDirection'] as const;

type Value = string | number | null | undefined;
type Texts<Key extends string> = Partial<Record<Key, string>>;

/** For a style binding: CSS properties in camel case, where a missing value sets nothing. */
export type StyleMap = Record<string, Value>;

export type FontStyleConfig = Texts<(typeof font)[number] | 'fontColor'>;
export type SpacingStyleConfig = Texts<(typeof spacing)[number]>;
export type DisplayStyleConfig = Texts<(typeof display)[number] | 'textOverflow' | 'textWrap' | 'rotate'> & {
  /** How many lines stay when `textOverflow` is "trim". */
  lineClamp?: string | number;
};
export type PositionStyleConfig = Texts<(typeof position)[number]> & { zIndex?: number | null };
export type FlexBoxStyleConfig = Texts<(typeof flexBox)[number]>;

export function getFontStyles(config: FontStyleConfig): StyleMap {
  return Object.assign(take(config, font), config.fontColor && { color: config.fontColor });
}

export function getSpacingStyles(config: SpacingStyleConfig): StyleMap {
  return take(config, spacing);
}

export function getDisplayStyles(config: DisplayStyleConfig): StyleMap {
  const styles = take(config, display);
  if (config.textOverflow === TextOverflow.Trim) {
    styles['textOverflow'] = 'ellipsis';
    styles['webkitBoxOrient'] = 'vertical';
  }
  if (config.lineClamp) styles['webkitLineClamp'] = config.lineClamp;
  if (config.textWrap) styles['flexWrap'] = config.textWrap;
  if (config.rotate) styles['transform'] = `rotate(${config.rotate})`;
  return styles;
}

export function getPositionStyles(config: PositionStyleConfig): StyleMap {
  return Object.assign(take(config, position), { zIndex: config.zIndex });
}

export function getFlexBoxStyles(config: FlexBoxStyleConfig): StyleMap {
  return take(config, flexBox);
}

/** The style options of the box that most blocks draw. */
export type BoxStyleConfig = SpacingStyleConfig & DisplayStyleConfig;

export function getBoxStyles(config: BoxStyleConfig): StyleMap {
  return Object.assign(getSpacingStyles(config), getDisplayStyles(config));
}

/** A box that holds nothing but text. */
export type TextStyleConfig = FontStyleConfig & BoxStyleConfig;

export function getTextStyles(config: TextStyleConfig): StyleMap {
  return Object.assign(getFontStyles(config), getBoxStyles(config));
}

/** The background of a page, or of a band across it. */
export interface BackgroundConfig {
  backgroundColor?: string;
  backgroundUrl?: string;
  backgroundSize?: string;
  backgroundPosition?: string;
  backgroundRepeat?: string;
}

/** The theme's gradient stands in for a missing picture, unless `plain` says that the colour is enough. */
export function getBackgroundStyles(config: BackgroundConfig, plain = false): StyleMap {
  const { backgroundColor, backgroundUrl, backgroundSize, backgroundPosition, backgroundRepeat } = config;
  return {
    color: 'var(--on-gradient)',
    backgroundColor,
    backgroundImage: backgroundUrl ? `url(${backgroundUrl})` : plain ? null : 'var(--gradient-3)',
    backgroundSize,
    backgroundPosition,
    backgroundRepeat,
  };
}

/** Borders in the theme's colour. A side without a width gets the browser's default. */
export function getBorderStyles(top?: string, right?: string, bottom?: string, left?: string): StyleMap {
  return {
    borderStyle: 'solid',
    borderColor: 'var(--border)',
    borderTopWidth: top,
    borderRightWidth: right,
    borderBottomWidth: bottom,
    borderLeftWidth: left,
  };
}

/** Whether a block without text of its own takes the whole line or a share of it. Beside others, it would otherwise shrink to nothing. */
export function fillsLine(width: unknown): boolean {
  const text = String(width || 'auto');
  return text === 'auto' || text.includes('%') || !CSS.supports('width', text);
}

/** Only the keys that have a value: most have none, and Angular takes time for each property of a style binding. */
function take<Key extends string>(config: Partial<Record<Key, Value>>, keys: readonly Key[]): StyleMap {
  const styles: StyleMap = {};
  for (const key of keys) if (config[key] != null && config[key] !== '') styles[key] = config[key];
  return styles;
}
