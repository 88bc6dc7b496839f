import {
  HttpEventType,
  HttpResponse,
  type HttpErrorResponse,
  type HttpEvent,
  type HttpHandler,
  type HttpInterceptor,
  type HttpRequest,
} from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { IN_BACKGROUND, isOutage, MAINTENANCE_ERROR, NOT_TWICE, UNANSWERED_ERROR } from '~/util';
import { catchError, defer, filter, retry, throwError, timeout, timer, type Observable } from 'rxjs';
import { MaintenanceService } from './maintenance.service';

const retries = 4;
const pause = 2000;
/** Milliseconds without progress after which a request fails, however often it was sent. A photo may take longer, as long as it moves. */
const patience = 30_000;

/**
 * The last interceptor before the network: repeats a request to an unreachable back end a few times, then raises the maintenance
 * overlay.
 */
@Injectable()
export class MaintenanceInterceptor implements HttpInterceptor {
  private readonly maintenance = inject(MaintenanceService);

  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    let wasOnline = true;
    // Without a network, nothing has gone out, and with a 503, the back end has refused the request. After any other outage, it may
    // have created the record.
    const mayBeDone = (error: HttpErrorResponse | undefined): boolean =>
      request.context.get(NOT_TWICE) && wasOnline && isOutage(error) && error?.status !== 503;

    return defer(() => {
      wasOnline = navigator.onLine;
      return next.handle(request.clone({ reportProgress: true }));
    }).pipe(
      retry({ count: retries, delay: error => (isOutage(error) && !mayBeDone(error) ? timer(pause) : throwError(() => error)) }),
      filter(({ type }) => type !== HttpEventType.Sent),
      timeout({ each: patience, with: () => throwError(() => undefined) }),
      filter(event => event instanceof HttpResponse),
      catchError((error: HttpErrorResponse | undefined) => {
        const outcome = mayBeDone(error) ? UNANSWERED_ERROR : isOutage(error) ? MAINTENANCE_ERROR : error;
        if (!request.context.get(IN_BACKGROUND)) this.maintenance.handleError(outcome);
        return throwError(() => outcome);
      }),
    );
  }
}
