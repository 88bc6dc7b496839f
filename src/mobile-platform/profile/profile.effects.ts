/*
 * Turns profile actions into calls of the profile API and reports each outcome as an action for
 * the reducer. Loads use `newest`, so a later load cancels one that is still unanswered. The
 * changes use `queued`, each kind in a queue of its own, so a status change doesn't wait for a
 * metadata patch.
 */
import { inject, Injectable } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { SessionEffects } from '../requests/session.effects';
import { PersonProfileApiService } from './profile-api.service';
import { PersonProfileActions as Profile } from './profile.store';

@Injectable()
export class PersonProfileEffects extends SessionEffects {
  private readonly api = inject(PersonProfileApiService);

  readonly loadCurrent$ = createEffect(() =>
    this.newest(Profile.loadCurrent, {
      request: () => this.api.loadCurrentUser(),
      success: data => Profile.loadCurrentSuccess({ data }),
      failed: error => Profile.loadCurrentFailed({ error }),
    }),
  );

  readonly updateCurrentMetadata$ = createEffect(() =>
    this.queued(Profile.updateCurrentMetadata, {
      // The fields lie in the action beside its `type`, which is taken off here so that it isn't
      // sent as metadata.
      request: ({ type: _, ...fields }) => this.api.updateCurrentUserMetadata(fields),
      success: data => Profile.updateCurrentMetadataSuccess({ data }),
      failed: error => Profile.updateCurrentMetadataFailed({ error }),
    }),
  );

  readonly patchCurrentMetadata$ = createEffect(() =>
    this.queued(Profile.patchCurrentMetadata, {
      request: ({ type: _, ...fields }) => this.api.patchCurrentUserMetadata(fields),
      // The action goes back as the same object, since the facade finds its own outcome by
      // reference; with a copy, its promise would stay pending.
      success: (data, patch) => Profile.patchCurrentMetadataSuccess({ data, patch }),
      failed: (error, patch) => Profile.patchCurrentMetadataFailed({ error, patch }),
    }),
  );

  readonly updateStatus$ = createEffect(() =>
    this.queued(Profile.updateStatus, {
      request: ({ status }) => this.api.updateStatus(status),
      success: (_, { status }) => Profile.updateStatusSuccess({ status }),
      failed: error => Profile.updateStatusFailed({ error }),
    }),
  );
}
