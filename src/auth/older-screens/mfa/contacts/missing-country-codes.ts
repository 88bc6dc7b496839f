import { inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { first } from 'rxjs';
import { MfaActions, MfaFacade } from '~/auth/core';

/** Loads the dial prefixes if the sign-in's request for them has failed: nobody can enter a phone number without them. */
export function loadMissingCountryCodes(): void {
  const store = inject(Store);
  inject(MfaFacade)
    .countryCodes$.pipe(first())
    .subscribe(codes => {
      if (!codes.length) store.dispatch(MfaActions.loadSystemInfo());
    });
}
