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

/** Connects one value of a block with the page's data. */
export interface BlockBinding {
  /** A JSONata text for the read model, or a query that names its model. Empty: the value is not read. */
  read: string | BindingQuery;
  /** The path in the write model to which the value is written. Empty: it is not written. */
  write?: string;
  writeValidations: Record<string, unknown>;
}

export type BlockBindings = Record<string, BlockBinding>;

/** The query with which a binding reads a model; undefined if it reads another one. */
export function queryFor({ read }: BlockBinding, source: DataSource): string | undefined {
  if (typeof read === 'string') return source === DataSource.ReadModel ? read : undefined;
  return read?.source === source ? read.query : undefined;
}

/** Whether the binding reads the data of the page, and not only the values of other fields. */
export function looksAtData(binding: BlockBinding): boolean {
  const query = queryFor(binding, DataSource.CombinedModel);
  if (query === undefined) return !!queryFor(binding, DataSource.ReadModel);
  return readsOfText(query).some(([model = 'input']) => model === 'input');
}

/** Adds missing entries to a configuration, so that it has one for each binding of its block type. Changes it in place. */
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
