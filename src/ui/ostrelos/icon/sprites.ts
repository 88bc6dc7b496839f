/** The library's sprites, below its asset address. */
export const spriteFiles = {
  icon: 'icons/symbol-defs.svg',
  vector: 'icons/vector-icon-defs.svg',
  badge: 'svg/svg-defs.svg',
};

/**
 * Compares the major version only: "Firefox/52.0" with a limit of 56 gives 52 and so true. A
 * browser whose user agent lacks the name gives false.
 */
export function browserVersionBelow(name: string, limit: number): boolean {
  const version = new RegExp(`${name}/(\\d+)`, 'i').exec(navigator.userAgent)?.[1];
  return version !== undefined && Number(version) < limit;
}
