import { Injectable } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { needsPhone } from './phone';

/** An open store of the phone's secure storage. */
export interface SecureStore {
  /** Fails for a key that holds nothing. */
  get(key: string): Promise<string>;
  set(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
}

/** Keeps secrets in the phone's key chain. */
@Injectable({
  providedIn: 'root',
  useFactory: () => (Capacitor.isNativePlatform() ? new PhoneSecureStorage() : new NoSecureStorage()),
})
export abstract class SecureStorage {
  abstract open(name: string): Promise<SecureStore>;
}

class PhoneSecureStorage implements SecureStorage {
  async open(name: string): Promise<SecureStore> {
    const { SecureStorage: storage, KeychainAccess } = await import('@aparajita/capacitor-secure-storage');
    await storage.setKeyPrefix(`${name}:`);
    // Secrets stay on this phone, also when its backup is restored on another.
    await storage.setDefaultKeychainAccess(KeychainAccess.whenUnlockedThisDeviceOnly);
    return {
      get: async key => {
        const value = await storage.getItem(key);
        if (value === null) throw new Error(`Nothing is stored under "${key}".`);
        return value;
      },
      set: (key, value) => storage.setItem(key, value),
      remove: key => storage.removeItem(key),
    };
  }
}

/** A browser has no place for secrets, and plain storage is none. */
class NoSecureStorage implements SecureStorage {
  open(): Promise<never> {
    return needsPhone('Secure storage');
  }
}
