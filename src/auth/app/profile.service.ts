import { inject, Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import { ApiService } from '~/mobile-platform';

/** Has the back end bring its copy of the member's profile up to date. */
@Injectable({ providedIn: 'root' })
export class ProfileService {
  private readonly api = inject(ApiService);

  syncProfile(): Observable<unknown> {
    return this.api.patch('proxy/profile/sync/kf', null);
  }
}
