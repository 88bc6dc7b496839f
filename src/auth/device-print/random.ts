/** A whole number from the minimum up to, but not including, the maximum; each equally likely. */
export function randrange(minimum: number, maximum: number): number {
  const range = maximum - minimum;
  if (range <= 0) throw new Error('max must be larger than min');
  const bytes = new Uint8Array(Math.ceil(Math.log2(range) / 8));
  for (;;) {
    const value = crypto.getRandomValues(bytes).reduce((sum, byte) => sum * 256 + byte, 0);
    // Skips values beyond the last whole multiple of the range: they would make its first numbers more likely.
    if (value - (value % range) + range <= 256 ** bytes.length) return minimum + (value % range);
  }
}

/** The version of an old desktop browser, or false for any other. */
export function detectIE(agent = navigator.userAgent): number | false {
  const marks = [
    ['MSIE ', 'MSIE '],
    ['Trident/', 'rv:'],
    ['Edge/', 'Edge/'],
  ];
  const [, before] = marks.find(([mark]) => agent.indexOf(mark) > 0) ?? [];
  return before ? parseInt(agent.slice(agent.indexOf(before) + before.length), 10) : false;
}

export function getRandomPort(): number {
  return detectIE() === false ? randrange(4000, 60_000) : Math.floor(Math.random() * 60_000) + 4000;
}
