import type { BlockOptions } from '../blocks';
import { readsOfText } from './expression';

/** The model that a query looks at. */
export enum DataSource {
  WriteModel = 'WriteModel',
  ReadModel = 'ReadModel',
  CombinedModel = 'CombinedModel',
}

export interface BindingQuery {
  source: DataSource;
  query: string;
}

/** How one value of a block hangs together with the page's data. */
export interface BlockBinding {
  /** A JSONata text for the read model, or a query that names its model. Empty: the value is not read. */
  read: string | BindingQuery;
  /** Where in the write model the value goes. Empty: nowhere. */
  write?: string;
  writeValidations: Record<string, unknown>;
}

export type BlockBindings = Record<string, BlockBinding>;

/** What the binding reads from a model; nothing, when it reads from another one. */
export function queryFor({ read }: BlockBinding, source: DataSource): string | undefined {
  if (typeof read === 'string') return source === DataSource.ReadModel ? read : undefined;
  return read?.source === source ? read.query : undefined;
}

/** Whether the binding reads data of the page, and not just what other fields hold. */
export function looksAtData(binding: BlockBinding): boolean {
  const query = queryFor(binding, DataSource.CombinedModel);
  if (query === undefined) return !!queryFor(binding, DataSource.ReadModel);
  return readsOfText(query).some(([model = 'input']) => model === 'input');
}

/** Makes sure that a configuration has an entry for each binding of its block type. Changes it in place. */
export function normalizeBindings(names: string[], config: BlockOptions = {}): BlockOptions {
  if (names.length === 0) return config;
  const bindings = (config['bindings'] ??= {}) as Record<string, Partial<BlockBinding> | undefined>;
  for (const name of names) {
    const binding = (bindings[name] ??= {});
    if (binding.read === undefined) binding.read = '';
    if (binding.writeValidations === undefined) binding.writeValidations = {};
  }
  return config;
}
