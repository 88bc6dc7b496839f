import { inject, Injectable } from '@angular/core';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { tap } from 'rxjs';
import { AuthToastActions } from './toast.actions';
import { AuthToastService } from './toast.service';

@Injectable()
export class AuthToastEffects {
  private readonly actions$ = inject(Actions);
  private readonly toasts = inject(AuthToastService);

  readonly authToastMessage$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(AuthToastActions.message),
        tap(({ payload: { title, message } }) => this.toasts.create({ type: 'info', title, message })),
      ),
    { dispatch: false },
  );

  readonly authToastErrorMessage$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(AuthToastActions.error),
        tap(({ payload: { title, message } }) => this.toasts.createAlert({ title, message })),
      ),
    { dispatch: false },
  );

  readonly authToastSuccessMessage$ = createEffect(
    () =>
      this.actions$.pipe(
        ofType(AuthToastActions.success),
        tap(({ payload: { title, message } }) => this.toasts.createSuccess({ title, message })),
      ),
    { dispatch: false },
  );
}
