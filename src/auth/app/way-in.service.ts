import { inject, Injectable } from '@angular/core';
import { GuardsCheckEnd, NavigationEnd, NavigationError, NavigationStart, Router } from '@angular/router';
import { NavController } from '@ionic/angular/nav-controller';
import { Actions, ofType } from '@ngrx/effects';
import {
  delay,
  filter,
  finalize,
  map,
  merge,
  mergeMap,
  type Observable,
  skipWhile,
  switchMap,
  takeUntil,
  takeWhile,
  tap,
} from 'rxjs';
import { AuthenticationActions, AuthenticationService, MfaActions } from '~/auth/core';
import { LoaderService, MaintenanceService, PersonProfileActions } from '~/mobile-platform';
import { AuthService } from './auth.service';

/** Looks after the way from a sign-in to the first page, on which there is nothing to see, and to which no way leads back. */
@Injectable({ providedIn: 'root' })
export class WayIn {
  private readonly actions$ = inject(Actions);
  private readonly auth = inject(AuthService);
  private readonly session = inject(AuthenticationService);
  private readonly maintenance = inject(MaintenanceService);
  private readonly loader = inject(LoaderService);
  private readonly nav = inject(NavController);
  private readonly events$ = inject(Router).events;

  constructor() {
    const isIn$ = this.auth.fullyAuthenticated$.pipe(filter(Boolean));
    merge(this.actions$.pipe(ofType(AuthenticationActions.loginSuccess)), isIn$)
      .pipe(mergeMap(() => this.cover()))
      .subscribe();
    // The pages of the sign-in, or of a member who has left, are done with.
    merge(this.session.ended$, isIn$)
      .pipe(switchMap(() => this.pagesAboutToOpen()))
      .subscribe(() => this.nav.setDirection('root'));
  }

  /** Several answers lie between here and the next page, and any of them can be slow. */
  private cover(): Observable<unknown> {
    let letGo = (): void => undefined;
    const opened$ = this.events$.pipe(
      skipWhile(event => !(event instanceof NavigationStart)),
      filter(event => event instanceof NavigationEnd || event instanceof NavigationError),
      // By then the page itself holds the loader, if it has to wait for more.
      delay(100),
    );
    // An outage takes the loader down, and so does a refusal. Then the member tries again.
    const isTriedAgain$ = this.actions$.pipe(
      ofType(PersonProfileActions.loadCurrent),
      map(() => this.maintenance.isMaintenance$.value),
    );
    const held$ = merge(this.maintenance.isMaintenance$, isTriedAgain$).pipe(
      filter(isDown => !isDown),
      tap(() => {
        const letFormerGo = letGo;
        letGo = this.loader.hold({ acrossPages: true });
        letFormerGo();
      }),
    );
    // No page follows these.
    const stuck$ = this.actions$.pipe(
      ofType(MfaActions.createUserFail, MfaActions.analyzeRisksFail),
      tap(() => this.auth.breakOff()),
    );
    return merge(held$, stuck$).pipe(
      takeUntil(merge(opened$, this.session.ended$)),
      finalize(() => letGo()),
    );
  }

  /** Each time, since the mobile kit forgets the direction where a guard leads elsewhere. */
  private pagesAboutToOpen(): Observable<unknown> {
    return this.events$.pipe(
      takeWhile(event => !(event instanceof NavigationEnd)),
      filter(event => event instanceof GuardsCheckEnd),
    );
  }
}
