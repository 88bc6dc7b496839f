import type { SolvanceTheme } from '../theme';
import { obbLight } from './obb-light';
import { solvanceDark } from './solvance-dark';
import { solvanceLight } from './solvance-light';
import { vesk } from './vesk';
import { veskDark } from './vesk-dark';
import { veskGray } from './vesk-gray';
import { wyq } from './wyq';

/** The built-in themes by the keys under which they are activated. */
export const SOLVANCE_THEMES: ReadonlyMap<string, SolvanceTheme> = new Map(
  Object.entries({ solvanceLight, solvanceDark, obbLight, veskGray, vesk, veskDark, wyq }),
);
