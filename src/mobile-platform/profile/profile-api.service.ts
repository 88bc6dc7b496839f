import { inject, Injectable } from '@angular/core';
import type { OnboardingStatus } from '~/util';
import { type Observable, tap } from 'rxjs';
import { ApiService } from '../config/api.service';
import type { PersonProfile, ProfileMetadata } from './profile.model';

@Injectable({ providedIn: 'root' })
export class PersonProfileApiService {
  private readonly api = inject(ApiService);

  loadCurrentUser(): Observable<PersonProfile> {
    return this.api.get<PersonProfile>('views/person-profile/current').pipe(
      tap(profile => {
        if (!profile?.metadata) throw new TypeError('The answer is no profile.');
      }),
    );
  }

  /** Replaces the whole metadata. */
  updateCurrentUserMetadata(metadata: Partial<ProfileMetadata>): Observable<ProfileMetadata> {
    return this.api.put('person-profile/update/metadata', { metadata });
  }

  /** Changes the given fields alone. */
  patchCurrentUserMetadata(metadata: Partial<ProfileMetadata>): Observable<ProfileMetadata> {
    return this.api.patch('person-profile/update/metadata', { metadata });
  }

  updateStatus(status: OnboardingStatus): Observable<unknown> {
    return this.api.patch('person-profile/update/status', { status });
  }
}
