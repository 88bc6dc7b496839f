import type { Block } from '../blocks';

/**
 * Styles for the element in which a block stands in its slot. In a flex box, a width in per cent is a share of the line: the element
 * takes it, with the margins beside it, and the block fills the element. Alone, the block would have a share of its own contents.
 */
export function shareOf({ options }: Block): Record<string, unknown> | null {
  const { width, align, marginLeft, marginRight } = options ?? {};
  if (typeof width !== 'string' || !width.includes('%')) return null;
  return {
    '--share': width,
    '--share-left': align === 'right' || align === 'center' ? 'auto' : marginLeft,
    '--share-right': align === 'center' ? 'auto' : marginRight,
  };
}
