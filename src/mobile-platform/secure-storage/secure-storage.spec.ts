/*
 * Checks the storage of secrets with a fake phone, where values can be set, read and removed, and
 * without one, where calls must reject.
 */
import { TestBed } from '@angular/core/testing';
import { FakePhone } from '~/testing/device';
import { PlatformTestingModule } from '~/testing/platform';
import { SecureStorageService } from './index';

it('keeps secrets on a phone', async () => {
  TestBed.configureTestingModule({ imports: [PlatformTestingModule], providers: new FakePhone().providers });
  const storage = TestBed.inject(SecureStorageService);
  await storage.set('verified_username', 'ann@acme.example');
  expect(await storage.get('verified_username')).toBe('ann@acme.example');
  await storage.remove('verified_username');
  // A key that is gone makes `get` reject instead of giving undefined, so callers have to handle
  // that.
  await expect(storage.get('verified_username')).rejects.toThrow();
});

it('keeps none in a browser', async () => {
  TestBed.configureTestingModule({ imports: [PlatformTestingModule] });
  // Compared at the end, to show that a refused secret isn't written to the local storage instead.
  const before = JSON.stringify(localStorage);
  const storage = TestBed.inject(SecureStorageService);
  await expect(storage.set('verified_password', 'secret')).rejects.toThrow();
  await expect(storage.get('verified_password')).rejects.toThrow();
  expect(JSON.stringify(localStorage)).toBe(before);
});
