import type { SolvanceTheme } from '../theme';
import { sizingProps } from './sizing';
import { solvanceDark } from './solvance-dark';
import { typographyProps } from './typography';

/** Dark, with a red primary colour. */
export const veskDark: SolvanceTheme = {
  theme: 'vesk-dark',
  colorProps: {
    ...solvanceDark.colorProps,
    '--surface': '#383B3F',
    '--primary': '#f14b58',
    '--primary-variant': '#d20110',
    '--secondary': '#ea3745',
    '--secondary-variant': '#210403',
    '--on-primary': '#fff',
    '--on-primary-variant': '#fff',
    '--on-secondary': '#fff',
    '--on-secondary-variant': '#fff',
    '--primary-hover': '#c11725',
    '--primary-focus': '#c11725',
    '--on-primary-hover': '#fff',
    '--on-primary-focus': '#fff',
    '--on-primary-active': '#fff',
    '--on-primary-rest': '#f58891',
    '--primary-variant-hover': '#ea3745',
    '--primary-variant-focus': '#ea3745',
    '--secondary-variant-hover': '#440200',
    '--secondary-variant-focus': '#440200',
    '--gradient': 'linear-gradient(225deg, #c12632 0%, #580007 100%)',
    '--gradient-2': 'linear-gradient(225deg, #00AC41 0%, #009DE0 100%)',
    '--gradient-3': 'linear-gradient(225deg, #14853D 0%, #009DE0 100%)',
  },
  typographyProps,
  sizingProps: sizingProps(),
};
