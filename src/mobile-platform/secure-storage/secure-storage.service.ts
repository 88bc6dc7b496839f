import { inject, Injectable } from '@angular/core';
import { SecureStorage } from '~/device';
import { KVR_APP_ID } from '../api/platform.config';

/** The app's secrets on this phone. Where there is no secure place for them, every call fails. */
@Injectable({ providedIn: 'root' })
export class SecureStorageService {
  private readonly store = inject(SecureStorage).open(`kvr-mp:${inject(KVR_APP_ID)}`);

  constructor() {
    // Every call reports this failure. Without a call, the browser would report an unhandled rejection.
    this.store.catch(() => undefined);
  }

  async get(key: string): Promise<string> {
    return (await this.store).get(key);
  }

  async set(key: string, value: string): Promise<void> {
    await (await this.store).set(key, value);
  }

  async remove(key: string): Promise<void> {
    await (await this.store).remove(key);
  }
}
