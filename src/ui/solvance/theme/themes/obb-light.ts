/*
 * Builds a light theme in layers: the colours of solvanceLight without its last two gradients,
 * then `navyAndPink`, then a few colours of its own. Later layers win, so their order matters. A
 * replaced colour keeps its place in the list, and so the order that configurators show stays that
 * of solvanceLight.
 */
import type { SolvanceTheme } from '../theme';
import { sizingProps } from './sizing';
import { solvanceLight } from './solvance-light';
import { withThreeGradients } from './gradients';
import { typographyProps } from './typography';

/**
 * Holds replacements only. A name that solvanceLight lacks would be added at the end of obbLight's
 * colours, and the test that compares the names would fail.
 */
export const navyAndPink = {
  '--background-variant-2': '#E2F6FF',
  '--on-background': '#003865',
  '--on-background-variant': '#001F37',
  '--on-background-variant-2': '#001F37',
  '--on-surface': '#001F37',
  '--on-surface-variant': '#001F37',
  '--on-surface-variant-2': '#001F37',
  '--secondary-highlight-hover': '#FAE7EA',
  '--secondary-highlight-focus': '#FAE7EA',
  '--secondary-highlight-focus-shadow': '#F8ACBE',
  '--secondary-highlight-active': '#F4CDD4',
  '--secondary-variant-hover': '#B2025B',
  '--secondary-variant-focus': '#B2025B',
  '--secondary-variant-focus-shadow': '#F4CDD4',
  '--secondary-variant-active': '#D02073',
  '--secondary-variant-highlight-hover': '#FAE7EA',
  '--secondary-variant-highlight-focus': '#FAE7EA',
  '--secondary-variant-highlight-focus-shadow': '#F8ACBE',
  '--secondary-variant-highlight-active': '#F4CDD4',
};

/** Light, with navy text and pink secondary states. */
export const obbLight: SolvanceTheme = {
  theme: 'obb-light',
  colorProps: {
    ...withThreeGradients(solvanceLight.colorProps),
    ...navyAndPink,
    '--on-warning': '#001F37',
    '--on-success': '#001F37',
    '--on-info': '#001F37',
    '--gradient': 'linear-gradient(225deg, #007BB7 0%, #009DE0 100%)',
    '--gradient-3': 'linear-gradient(225deg, #14853D 0%, #009DE0 100%)',
  },
  typographyProps,
  sizingProps: sizingProps('mega'),
};
