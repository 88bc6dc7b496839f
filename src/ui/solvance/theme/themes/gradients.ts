import { omit } from 'es-toolkit';
import type { TokenValues } from '../theme';

/** The colours of a light theme for a brand that has only three gradients. */
export function withThreeGradients(colors: TokenValues): TokenValues {
  return omit(colors, ['--gradient-4', '--gradient-5', '--on-gradient-4', '--on-gradient-5']);
}
