import { inject, Injectable } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { filterDefinedValues, type OnboardingStatus } from '~/util';
import { map, type Observable } from 'rxjs';
import type { ProfileMetadata } from './profile.model';
import { PersonProfileActions, personProfileFeature } from './profile.store';

/** The signed-in member. */
@Injectable({ providedIn: 'root' })
export class PersonProfileFacadeService {
  private readonly store = inject(Store);

  /** Absent until a profile is loaded, and again once the member has signed out. */
  readonly current$ = this.store.select(personProfileFeature.selectCurrent);
  readonly isLoading$ = this.store.select(personProfileFeature.selectIsLoading);
  readonly errors$ = this.store.select(personProfileFeature.selectError).pipe(filterDefinedValues());
  /** How each `patchCurrentMetadata` ended: the error of one that failed, nothing for a success. */
  readonly patched$: Observable<unknown> = inject(Actions).pipe(
    ofType(PersonProfileActions.patchCurrentMetadataSuccess, PersonProfileActions.patchCurrentMetadataFailed),
    map(outcome => ('error' in outcome ? outcome.error : undefined)),
  );

  loadCurrent(): void {
    this.store.dispatch(PersonProfileActions.loadCurrent());
  }

  /** Replaces the whole metadata. */
  updateCurrentMetadata(fields: Partial<ProfileMetadata>): void {
    this.store.dispatch(PersonProfileActions.updateCurrentMetadata(fields));
  }

  /** Changes the given fields alone. */
  patchCurrentMetadata(fields: Partial<ProfileMetadata>): void {
    this.store.dispatch(PersonProfileActions.patchCurrentMetadata(fields));
  }

  updateStatus(status: OnboardingStatus): void {
    this.store.dispatch(PersonProfileActions.updateStatus({ status }));
  }
}
