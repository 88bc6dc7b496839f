import type { SolvanceTheme } from '../theme';
import { sizingProps } from './sizing';
import { navyAndPink } from './obb-light';
import { solvanceLight } from './solvance-light';
import { typographyProps } from './typography';

/** Light, with a magenta secondary colour. */
export const wyq: SolvanceTheme = {
  theme: 'wyq',
  colorProps: {
    ...solvanceLight.colorProps,
    ...navyAndPink,
    '--border': '#E2F6FF',
    '--secondary': '#B2025B',
    '--secondary-variant': '#850144',
    '--secondary-hover': '#D02073',
    '--secondary-focus': '#D02073',
    '--secondary-focus-shadow': '#F4CDD4',
    '--secondary-active': '#EE3D8B',
  },
  typographyProps,
  sizingProps: sizingProps('zero', 'mega'),
};
