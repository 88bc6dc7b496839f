import { nanoid } from 'nanoid';

/** One node of a page's tree. */
export interface Block {
  id: string;
  type: string;
  options: BlockOptions;
  items: SlotConfig;
}

/** A block's configuration: the keys of its type, the shared style keys, `hideIf` and `bindings`. */
export type BlockOptions = Record<string, unknown>;

/** The blocks in each slot, by slot name, in the order in which they are drawn. */
export type SlotConfig = Record<string, Block[]>;

export function createBlock(type: string): Block {
  return { id: shortId(), type, options: {}, items: {} };
}

export function shortId(): string {
  return nanoid(10);
}
