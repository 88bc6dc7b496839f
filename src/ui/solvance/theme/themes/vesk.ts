import type { SolvanceTheme } from '../theme';
import { sizingProps } from './sizing';
import { solvanceLight } from './solvance-light';
import { withThreeGradients } from './gradients';
import { typographyProps } from './typography';

/** Light, with a red primary colour. */
export const vesk: SolvanceTheme = {
  theme: 'vesk',
  colorProps: {
    ...withThreeGradients(solvanceLight.colorProps),
    '--primary': '#ea3745',
    '--primary-variant': '#d20110',
    '--secondary': '#561919',
    '--secondary-variant': '#210403',
    '--primary-hover': '#8e0f18',
    '--primary-focus': '#a9212b',
    '--primary-focus-shadow': '#f8beff',
    '--primary-active': '#861b23',
    '--secondary-hover': '#5f0a07',
    '--secondary-focus': '#5f0a07',
    '--secondary-active': '#310e0e',
    '--primary-variant-hover': '#ea3745',
    '--primary-variant-focus': '#ea3745',
    '--secondary-variant-hover': '#440200',
    '--secondary-variant-focus': '#440200',
    '--gradient': 'linear-gradient(225deg, #ff6b76 0%, #d20110 100%)',
    '--gradient-3': 'linear-gradient(225deg, #14853D 0%, #009DE0 100%)',
  },
  typographyProps,
  sizingProps: sizingProps(),
};
