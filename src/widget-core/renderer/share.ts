import type { Block } from '../blocks';

/**
 * Styles for the element around a block in its slot. In a flex box, a width in percent is a share of the line: the element takes
 * that share, with the margins beside it, and the block fills the element. Otherwise the percentage would refer to the block's
 * own content. Blocks whose position is one of `apart` don't stand in the line.
 */
export function shareOf({ options }: Block, apart: unknown[] = ['absolute', 'fixed']): Record<string, unknown> | null {
  const { width, align, marginLeft, marginRight, position } = options ?? {};
  if (typeof width !== 'string' || !width.includes('%') || apart.includes(position)) return null;
  return {
    '--share': width,
    '--share-left': align === 'right' || align === 'center' ? 'auto' : marginLeft,
    '--share-right': align === 'center' ? 'auto' : marginRight,
  };
}
