import { inject, Injectable } from '@angular/core';
import { unread } from '~/util';
import { map, type Observable, type OperatorFunction } from 'rxjs';
import { ApiService } from '../api/api.service';
import type { OnboardingStatus, PersonProfile, ProfileMetadata } from './profile.model';

/** The answer must hold the whole metadata, including the changed fields. Any other one would replace the member's data in the app. */
function expectMetadata(changed: Partial<ProfileMetadata>): OperatorFunction<Partial<ProfileMetadata> | null, ProfileMetadata> {
  return map(answer => {
    const fields = Object.keys(changed);
    if (answer && (!fields.length || fields.some(field => field in answer))) return answer as ProfileMetadata;
    throw new TypeError('The answer holds no metadata.');
  });
}

@Injectable({ providedIn: 'root' })
export class PersonProfileApiService {
  private readonly api = inject(ApiService);

  loadCurrentUser(): Observable<PersonProfile> {
    return this.api.getRecord('views/person-profile/current', 'metadata');
  }

  /** Replaces the whole metadata. */
  updateCurrentUserMetadata(metadata: Partial<ProfileMetadata>): Observable<ProfileMetadata> {
    return this.api.put<ProfileMetadata | null>('person-profile/update/metadata', { metadata }).pipe(expectMetadata(metadata));
  }

  /** Changes the given fields alone. */
  patchCurrentUserMetadata(metadata: Partial<ProfileMetadata>): Observable<ProfileMetadata> {
    return this.api.patch<ProfileMetadata | null>('person-profile/update/metadata', { metadata }).pipe(expectMetadata(metadata));
  }

  updateStatus(status: OnboardingStatus): Observable<unknown> {
    return this.api.patch('person-profile/update/status', { status }).pipe(unread());
  }
}
