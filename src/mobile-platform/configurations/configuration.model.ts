export const ConfigurationTypes = {
  /** Content pages, and the layouts that they draw. */
  Page: 'page',
  Quarl: 'quarl',
  Colors: 'colors',
  ValueList: 'value-list',
  Authentication: 'authentication',
} as const;

/** Whether this is a content page or the layout of one. */
export function isOfPage({ type }: ConfigurationLookup): boolean {
  return type === ConfigurationTypes.Page || type === ConfigurationTypes.Quarl;
}

export const ConfigurationFeatures = { Default: 'default' } as const;

/** Names one server configuration. */
export interface ConfigurationLookup {
  feature: string;
  type: string;
  key?: string;
  /** Names a company for somebody without an account; the store does not tell apart what was asked with and without it. */
  secret?: object;
}

/** What is known of one server configuration; what it holds is up to its type. */
export interface ConfigurationState<T = unknown> {
  isLoading: boolean;
  error?: unknown;
  config?: T;
}

export type Configurations = Record<string, ConfigurationState>;

export function getLookupKey({ feature, type, key = '' }: ConfigurationLookup): string {
  return `${feature}:${type}:${key}`;
}

export function parseLookupKey(text: string): ConfigurationLookup {
  const [feature, type, ...rest] = text.split(':');
  // Only the first two separators count: a key may hold colons of its own.
  const key = rest.join(':');
  return key ? { feature, type, key } : { feature, type };
}
