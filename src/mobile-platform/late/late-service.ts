import { inject, Injector, type ProviderToken } from '@angular/core';
import { AppRest } from './app-rest.service';

/** Asks for a root service whose code no first screen needs. It loads once the app has come to rest, or when it is wanted before. */
export function lateService<T>(load: () => Promise<ProviderToken<T>>): () => Promise<T> {
  const injector = inject(Injector);
  let loaded: ProviderToken<T> | undefined;
  const token = async (): Promise<ProviderToken<T>> => (loaded ??= await load());
  // Whoever wants the service hears of a failure.
  inject(AppRest)
    .reached.then(token)
    .catch(() => undefined);
  return async () => injector.get(await token());
}
