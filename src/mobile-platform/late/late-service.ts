import { inject, Injector, type ProviderToken } from '@angular/core';
import { FirstScreen } from './first-screen.service';

/** Asks for a root service whose code no first screen needs. It loads once that screen is complete, or when it is wanted before. */
export function lateService<T>(load: () => Promise<ProviderToken<T>>): () => Promise<T> {
  const injector = inject(Injector);
  let loaded: ProviderToken<T> | undefined;
  const token = async (): Promise<ProviderToken<T>> => (loaded ??= await load());
  // Whoever wants the service hears of a failure.
  inject(FirstScreen)
    .complete.then(token)
    .catch(() => undefined);
  return async () => injector.get(await token());
}
