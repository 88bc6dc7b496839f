import { inject, Injectable } from '@angular/core';
import { Store } from '@ngrx/store';
import { filterDefinedValues, type OnboardingStatus } from '~/util';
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
