import { inject, Injectable } from '@angular/core';
import { MAINTENANCE_ERROR } from '~/util';
import { BehaviorSubject, filter, map, skipWhile, take, type Observable } from 'rxjs';
import { ApiService } from '../api/api.service';

/** No connection, time-outs and the errors of a gateway that finds nobody behind it. */
const outageStatuses = [0, 408, 502, 503, 504];

export function isOutage(error: unknown): boolean {
  const status = (error as { status?: number } | undefined)?.status;
  return error == null || error === MAINTENANCE_ERROR || (status !== undefined && outageStatuses.includes(status));
}

/** Knows whether the back end can be reached. */
@Injectable({ providedIn: 'root' })
export class MaintenanceService {
  private readonly api = inject(ApiService);

  readonly isMaintenance$ = new BehaviorSubject(false);

  /** Once, when the overlay comes down, to make up for what an outage prevented. */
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
