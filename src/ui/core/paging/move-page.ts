export interface PageWindow {
  limit: number;
  offset: number;
}

/**
 * The page that lies `pages` ahead, in pages of `limit` entries, or nothing when it would begin after the last entry.
 * An offset that is no whole number of pages leads back to the start.
 */
export function movePage(
  { offset, totalCount }: { offset: number; totalCount: number },
  pages: number,
  limit: number,
): PageWindow | undefined {
  const moved = offset + pages * limit;
  if (moved > totalCount) return undefined;
  return { limit, offset: moved < 0 || moved % limit !== 0 ? 0 : moved };
}
