import { inject, Injectable } from '@angular/core';
import { isOutage } from '~/util';
import { BehaviorSubject, filter, map, skipWhile, take, type Observable } from 'rxjs';
import { ApiService } from '../api/api.service';

/** Knows whether the back end can be reached. */
@Injectable({ providedIn: 'root' })
export class MaintenanceService {
  private readonly api = inject(ApiService);

  readonly isMaintenance$ = new BehaviorSubject(false);

  /** Emits once, when the overlay comes down, for whatever an outage has prevented. */
  readonly backAgain$: Observable<void> = this.isMaintenance$.pipe(
    skipWhile(up => !up),
    filter(up => !up),
    take(1),
    map(() => undefined),
  );

  handleError(error: unknown): void {
    if (error != null && isOutage(error)) this.isMaintenance$.next(true);
  }

  hideMaintenanceWindow(): void {
    this.isMaintenance$.next(false);
  }

  checkHealth(): Observable<unknown> {
    return this.api.get('healthcheck');
  }
}
