import type { TokenValues } from '../theme';

const scale = ['small', 'medium', 'large', 'huge', 'mega'].flatMap(size =>
  [1, 2, 3, 4, 5, 6].map(step => (step === 1 ? `--${size}` : `--${size}-${step}`)).slice(0, size === 'mega' ? 6 : 5),
);

/** 2, 4 and 8 pixels, then 8 more a step. */
const pixels = (index: number): number => (index < 3 ? 2 ** (index + 1) : 8 * (index - 1));

/** The sizes that all themes share, with those that only some have: "--zero" before them, the "--mega" steps after them. */
export function sizingProps(...extras: ('zero' | 'mega')[]): TokenValues {
  const names = extras.includes('mega') ? scale : scale.filter(name => !name.startsWith('--mega'));
  return {
    ...(extras.includes('zero') && { '--zero': '0px' }),
    ...Object.fromEntries(names.map((name, index) => [name, `${pixels(index)}px`])),
  };
}
