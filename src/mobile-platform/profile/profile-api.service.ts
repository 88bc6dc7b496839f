import { inject, Injectable } from '@angular/core';
import type { OnboardingStatus } from '~/util';
import { map, type Observable } from 'rxjs';
import { ApiService } from '../config/api.service';
import type { PersonProfile, ProfileMetadata } from './profile.model';

/** An empty answer would leave the app without its member. */
function expectMetadata(answer: ProfileMetadata | null): ProfileMetadata {
  if (answer) return answer;
  throw new TypeError('The answer holds no metadata.');
}

@Injectable({ providedIn: 'root' })
export class PersonProfileApiService {
  private readonly api = inject(ApiService);

  loadCurrentUser(): Observable<PersonProfile> {
    return this.api.getRecord('views/person-profile/current', 'metadata');
  }

  /** Replaces the whole metadata. */
  updateCurrentUserMetadata(metadata: Partial<ProfileMetadata>): Observable<ProfileMetadata> {
    return this.api.put<ProfileMetadata | null>('person-profile/update/metadata', { metadata }).pipe(map(expectMetadata));
  }

  /** Changes the given fields alone. */
  patchCurrentUserMetadata(metadata: Partial<ProfileMetadata>): Observable<ProfileMetadata> {
    return this.api.patch<ProfileMetadata | null>('person-profile/update/metadata', { metadata }).pipe(map(expectMetadata));
  }

  updateStatus(status: OnboardingStatus): Observable<unknown> {
    return this.api.patch('person-profile/update/status', { status });
  }
}
