import { inject, Injector, type ProviderToken } from '@angular/core';
import { FirstScreen } from './first-screen.service';

/**
 * Gives a root service whose code no first screen needs. The code loads once that screen is complete, or earlier if the service
 * is asked for.
 */
export function lateService<T>(load: () => Promise<ProviderToken<T>>): () => Promise<T> {
  const injector = inject(Injector);
  let loaded: ProviderToken<T> | undefined;
  const token = async (): Promise<ProviderToken<T>> => (loaded ??= await load());
  // A failure is left to whoever asks for the service, which tries to load it again.
  inject(FirstScreen)
    .complete.then(token)
    .catch(() => undefined);
  return async () => injector.get(await token());
}
