import { ConfigurationFeatures, type ConfigurationLookup, ConfigurationTypes } from '~/mobile-platform';

/** How members of a company sign in. */
export enum AuthenticationType {
  /** Members sign in on their company's own page. */
  sso = 'sso',
  /** Members sign in through Ostrel's single sign-on. */
  osso = 'osso',
}

/** The back end's configuration of the sign-in, one per company. Further fields are kept as they are. */
export interface AuthProviderConfig {
  type?: string;
  sso?: { loginUrl?: string; lookupProxy?: string; logoutUrl?: string };
  registration?: { featureId?: string; lookupProxy?: string };
}

export enum AuthConfigStorageKey {
  config = 'mp#auth-config',
}

export const AUTH_CONFIG_LOOKUP: ConfigurationLookup = {
  feature: ConfigurationFeatures.Default,
  type: ConfigurationTypes.Authentication,
};

export const DEFAULT_AUTH_PROVIDER_CONFIG: AuthProviderConfig = { type: AuthenticationType.osso };

export function isOssoConfig(config: AuthProviderConfig | undefined): boolean {
  return config?.type === AuthenticationType.osso;
}

export function hasLoginUrl(sso: AuthProviderConfig['sso']): sso is { loginUrl: string; logoutUrl?: string } {
  return typeof sso?.loginUrl === 'string';
}
