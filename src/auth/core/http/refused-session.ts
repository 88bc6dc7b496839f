import { inject, Injectable } from '@angular/core';
import { Store } from '@ngrx/store';
import { catchError, EMPTY, type MonoTypeOperatorFunction, throwError } from 'rxjs';
import { AuthenticationActions } from '../store/authentication.actions';
import { selectLogged } from '../store/authentication.reducer';
import { AuthenticationService } from '../session/authentication.service';

/** Signs out when the back end no longer knows the session. The request that was refused completes without an error. */
@Injectable({ providedIn: 'root' })
export class RefusedSession {
  private readonly store = inject(Store);
  private readonly session = inject(AuthenticationService);
  private readonly logged = this.store.selectSignal(selectLogged);

  /** Called when the request is sent. */
  signOutIfRefused<T>(): MonoTypeOperatorFunction<T> {
    const { id } = this.session;
    return catchError((error: { status?: number }) => {
      if (error.status !== 401) return throwError(() => error);
      if (this.logged() !== undefined && this.session.id === id) this.store.dispatch(AuthenticationActions.logout());
      return EMPTY;
    });
  }
}
