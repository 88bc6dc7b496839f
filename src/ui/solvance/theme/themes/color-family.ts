import { pick } from 'es-toolkit';
import type { TokenValues } from '../theme';

/** What a control needs to draw itself in a colour. */
export interface ColorFamily {
  fill: string;
  /** On the fill in every state but the disabled one. */
  text: string;
  /** With the mouse over it or the keyboard on it. */
  hover: string;
  /** Pressed. */
  active: string;
  /** Around the control that the keyboard is on. */
  ring: string;
  /** In its quiet form. */
  rest: string;
  disabled: string;
  disabledText: string;
  /** Behind controls that have no fill. */
  highlight: { hover: string; active: string; ring: string };
}

/** All tokens of a colour that buttons can take: `colorFamily('accent', …)` is for `color="accent"`. */
export function colorFamily(name: string, colors: ColorFamily): TokenValues {
  const { fill, text, hover, active, ring, rest, disabled, disabledText, highlight } = colors;
  return {
    [`--${name}`]: fill,
    [`--on-${name}`]: text,
    [`--${name}-hover`]: hover,
    [`--${name}-focus`]: hover,
    [`--${name}-focus-shadow`]: ring,
    [`--${name}-active`]: active,
    [`--${name}-rest`]: rest,
    [`--${name}-disabled`]: disabled,
    [`--on-${name}-hover`]: text,
    [`--on-${name}-focus`]: text,
    [`--on-${name}-active`]: text,
    [`--on-${name}-rest`]: text,
    [`--on-${name}-disabled`]: disabledText,
    [`--${name}-highlight-hover`]: highlight.hover,
    [`--${name}-highlight-focus`]: highlight.hover,
    [`--${name}-highlight-focus-shadow`]: highlight.ring,
    [`--${name}-highlight-active`]: highlight.active,
  };
}

/** The families of the brand's colours. Configurators show the colours themselves first, then their states. */
export function brandColors(
  families: Record<'primary' | 'secondary' | 'primary-variant' | 'secondary-variant', ColorFamily>,
): TokenValues {
  const fills = ['primary', 'primary-variant', 'secondary', 'secondary-variant'];
  const tokens: TokenValues = Object.assign({}, ...Object.entries(families).map(([name, colors]) => colorFamily(name, colors)));
  return { ...pick(tokens, [...fills.map(name => `--${name}`), ...fills.map(name => `--on-${name}`)]), ...tokens };
}
