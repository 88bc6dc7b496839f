/** One block of a page: its type's own options, and further blocks in its named slots. */
export interface Block {
  id: string;
  type: string;
  options: Record<string, unknown>;
  items: Record<string, Block[]>;
}

export const block = (type: string, id: string, options: Block['options'] = {}, items: Block['items'] = {}): Block => ({
  id,
  type,
  options,
  items,
});

export const label = (id: string, labelText: string, style: Block['options'] = {}) => block('label', id, { labelText, ...style });

/** Binds a block to the value of an expression over the page's data. */
export const reads = (expression: string) => ({ bindings: { $main: { read: expression } } });

/** A box that leads to a route of the app when it is tapped. */
export const link = (id: string, route: string, style: Block['options'], content: Block[]) =>
  block('container', id, { linkType: 'url', ...reads(route), ...style }, { content });

/** Margins that make a block as wide as a phone held upright, in the middle of wider screens. `gap` is the space beside it on a phone. */
export const column = (gap: number) => {
  const margin = `max(${gap}px, calc(50% - ${360 - gap}px))`;
  return { marginRight: margin, marginLeft: margin };
};
