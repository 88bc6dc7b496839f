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
  /** Names a company for somebody without an account. With and without it, a configuration has the same entry in the store. */
  secret?: object;
}

/** The state of one server configuration, whose content depends on its type. */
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
