/** The class of a block's shadow level "1", "2" or "3"; any other level is none. */
export function shadowClass(block: string, level: string | number): string {
  return /^[123]$/.test(`${level}`) ? `${block}--level-${level}` : '';
}
