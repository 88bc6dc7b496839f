import { inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { first } from 'rxjs';
import { MfaActions, MfaFacade } from '~/auth/core';

/** Asks again for the dial prefixes if the sign-in's request for them got lost: nobody can enter a phone without them. */
export function loadMissingCountryCodes(): void {
  const store = inject(Store);
  inject(MfaFacade)
    .countryCodes$.pipe(first())
    .subscribe(codes => {
      if (!codes.length) store.dispatch(MfaActions.loadSystemInfo());
    });
}
