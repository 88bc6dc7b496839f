import { inject, Injectable } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { filterDefinedValues } from '~/util';
import { filter, firstValueFrom, map } from 'rxjs';
import type { OnboardingStatus, ProfileMetadata } from './profile.model';
import { PersonProfileActions, personProfileFeature } from './profile.store';

/** The signed-in member. */
@Injectable({ providedIn: 'root' })
export class PersonProfileFacadeService {
  private readonly store = inject(Store);
  private readonly actions$ = inject(Actions);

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

  /** Changes the given fields alone. Gives the error of a change that failed, and nothing after a success. */
  patchCurrentMetadata(fields: Partial<ProfileMetadata>): Promise<unknown> {
    const patch = PersonProfileActions.patchCurrentMetadata(fields);
    const outcome$ = this.actions$.pipe(
      ofType(PersonProfileActions.patchCurrentMetadataSuccess, PersonProfileActions.patchCurrentMetadataFailed),
      filter(outcome => outcome.patch === patch),
      map(outcome => ('error' in outcome ? outcome.error : undefined)),
    );
    const outcome = firstValueFrom(outcome$);
    this.store.dispatch(patch);
    return outcome;
  }

  updateStatus(status: OnboardingStatus): void {
    this.store.dispatch(PersonProfileActions.updateStatus({ status }));
  }
}
