import { inject, Injectable } from '@angular/core';
import { parseJson } from '~/util';
import { KVR_APP_ID } from '../api/platform.config';
import { getLookupKey, isOfPage, parseLookupKey, type ConfigurationLookup } from './configuration.model';

/** Keeps the last answer for every configuration on the phone, so that the next launch can show it at once. */
@Injectable({ providedIn: 'root' })
export class ConfigurationCache {
  private readonly appId = inject(KVR_APP_ID);
  private readonly prefix = `mp#c2#${this.appId}#`;
  private readonly ownerKey = `mp#c2-owner#${this.appId}`;
  private isOwnerKnown = false;

  entries(): { lookup: ConfigurationLookup; config: unknown }[] {
    return this.keys()
      .map(key => ({
        lookup: parseLookupKey(key.slice(this.prefix.length)),
        config: parseJson<unknown>(localStorage.getItem(key), undefined),
      }))
      .filter(({ config }) => config);
  }

  /** Stores a configuration, or removes the stored one if there is none any more. */
  store(lookup: ConfigurationLookup, config: unknown): void {
    // While the member's company is unknown, no page is kept: the next launch could show it to members of another company.
    if (!this.isOwnerKnown && isOfPage(lookup)) return;
    const key = this.prefix + getLookupKey(lookup);
    if (config === undefined) localStorage.removeItem(key);
    else write(key, JSON.stringify(config));
  }

  /**
   * Hands the cache to the members of a variation, which is empty while nobody is known. True when the cache held the
   * configurations of another variation, which are removed then.
   */
  handTo(variation: string): boolean {
    this.isOwnerKnown = !!variation;
    if (!variation) return false;
    const owner = localStorage.getItem(this.ownerKey);
    if (owner === variation) return false;
    if (owner) [this.ownerKey, ...this.keys()].forEach(key => localStorage.removeItem(key));
    this.isOwnerKnown = write(this.ownerKey, variation);
    return owner !== null;
  }

  private keys(): string[] {
    return Object.keys(localStorage).filter(key => key.startsWith(this.prefix));
  }
}

/** Gives false when the storage is full: the next launch then has to wait for the back end. */
function write(key: string, text: string): boolean {
  try {
    localStorage.setItem(key, text);
    return true;
  } catch {
    return false;
  }
}
