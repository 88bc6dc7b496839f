import type { TokenMap } from './size-tables';

/** A record of style keys whose token names have become references to the theme's custom properties. Keys without a token drop out. */
export function toCssVarMap(tokens: Partial<TokenMap> = {}): Record<string, string> {
  return Object.fromEntries(
    Object.entries(tokens).flatMap(([key, token]) =>
      token ? [[key, `var(${token.startsWith('--') ? token : `--${token}`})`]] : [],
    ),
  );
}

export type ColorState = 'hover' | 'focus' | 'active' | 'disabled' | 'rest';

/** The custom property of a colour in a state: with `on`, of the text on it; with `rest`, the resting form while there is no state. */
export function buttonColorVar(color: string, state?: ColorState | '', shadow = false, on = false, rest = false): string {
  const suffix = state ? `-${state}${state === 'focus' && shadow ? '-shadow' : ''}` : rest ? '-rest' : '';
  return `var(--${on ? 'on-' : ''}${color}${suffix})`;
}
