import { inject, Injectable } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Actions, ofType } from '@ngrx/effects';
import { combineLatest, map, type Observable, startWith } from 'rxjs';
import { MfaActions, type SupportEmailSource } from '~/auth/core';
import { CompanyCustomDataKey, CountryCustomDataKey, DimensionService, HierarchyId } from '~/mobile-platform';

/** The addresses for help on the sign-in screens: the company's, or else that of the country's office. */
@Injectable({ providedIn: 'root' })
export class SupportEmailService implements SupportEmailSource {
  private readonly dimensions = inject(DimensionService);

  readonly mfaSupportEmail$: Observable<string | undefined> = combineLatest([
    this.contact$(HierarchyId.Company, CompanyCustomDataKey.contacts),
    this.contact$(HierarchyId.Country, CountryCustomDataKey.contacts),
  ]).pipe(map(([company, country]) => company || country));
  readonly ossoSupportEmail$ = this.mfaSupportEmail$;

  constructor() {
    // Loaded before the member is fully signed in, so that the screens of the second factor have the address.
    inject(Actions)
      .pipe(ofType(MfaActions.loadUserInfoSuccess), takeUntilDestroyed())
      .subscribe(() => this.dimensions.loadUserDimensions());
  }

  /** Begins with undefined, so that nothing has to wait for an address. */
  private contact$(dimension: HierarchyId, uid: string): Observable<string | undefined> {
    return this.dimensions.getCustomDataByUID$<{ email?: string }>(dimension, uid).pipe(
      startWith(undefined),
      map(contacts => contacts?.email),
    );
  }
}
