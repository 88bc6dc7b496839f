import { Injectable, inject } from '@angular/core';
import type { HttpEvent, HttpHandler, HttpInterceptor, HttpRequest } from '@angular/common/http';
import { MAINTENANCE_ERROR } from '~/util';
import { catchError, retry, throwError, timer, type Observable } from 'rxjs';
import { isOutage, MaintenanceService } from './maintenance.service';

const retries = 4;
const pause = 2000;

/** Stands next to the network: asks an unreachable back end again a few times, then raises the maintenance overlay. */
@Injectable()
export class MaintenanceInterceptor implements HttpInterceptor {
  private readonly maintenance = inject(MaintenanceService);

  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    return next.handle(request).pipe(
      retry({ count: retries, delay: error => (isOutage(error) ? timer(pause) : throwError(() => error)) }),
      catchError((error: unknown) => {
        const outcome = isOutage(error) ? MAINTENANCE_ERROR : error;
        this.maintenance.handleError(outcome);
        return throwError(() => outcome);
      }),
    );
  }
}
