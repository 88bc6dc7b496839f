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
import { AuthenticationActions, AuthenticationService, DEAD_ENDS } from '~/auth/core';
import { LoaderService, MaintenanceService, PersonProfileActions } from '~/mobile-platform';
import { AuthService } from './auth.service';

/**
 * Covers the time between a sign-in and the first page with the loader, and removes the earlier pages, so that no step back leads
 * to them.
 */
@Injectable({ providedIn: 'root' })
export class WayIn {
  private readonly actions$ = inject(Actions);
  private readonly auth = inject(AuthService);
  private readonly session = inject(AuthenticationService);
  private readonly maintenance = inject(MaintenanceService);
  private readonly loader = inject(LoaderService);
  private readonly nav = inject(NavController);
  private readonly router = inject(Router);
  private readonly events$ = this.router.events;

  constructor() {
    const isIn$ = this.auth.fullyAuthenticated$.pipe(filter(Boolean));
    merge(this.actions$.pipe(ofType(AuthenticationActions.loginSuccess)), isIn$)
      .pipe(mergeMap(() => this.cover()))
      .subscribe();
    // Makes the next page the root of Ionic's page stack, which removes the pages of the sign-in, or of a member who has left.
    merge(
      merge(this.session.ended$, isIn$).pipe(switchMap(() => this.pagesAboutToOpen())),
      this.events$.pipe(filter(event => event instanceof GuardsCheckEnd && this.isOnLandingPage)),
    ).subscribe(() => this.nav.setDirection('root'));
  }

  /** Holds the loader until the first page opens: several answers are needed before, and each of them can be slow. */
  private cover(): Observable<unknown> {
    let letGo = (): void => undefined;
    const opened$ = this.events$.pipe(
      skipWhile(event => !(event instanceof NavigationStart)),
      filter(event => event instanceof NavigationEnd || event instanceof NavigationError),
      // By then, the page holds the loader itself if it is still loading.
      delay(100),
    );
    // An outage or a refusal takes the loader down. It comes back when the member tries again.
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
    const stuck$ = this.actions$.pipe(
      ofType(...DEAD_ENDS),
      tap(() => this.auth.breakOff()),
    );
    return merge(held$, stuck$).pipe(
      takeUntil(merge(opened$, this.session.ended$)),
      finalize(() => letGo()),
    );
  }

  /** The page to which a sign-in in a browser leads back. It is empty, so no step back may lead there. */
  private get isOnLandingPage(): boolean {
    return this.router.url.startsWith('/login-verify');
  }

  /** Emits for each navigation, since Ionic forgets the direction when a guard redirects. */
  private pagesAboutToOpen(): Observable<unknown> {
    return this.events$.pipe(
      takeWhile(event => !(event instanceof NavigationEnd)),
      filter(event => event instanceof GuardsCheckEnd),
    );
  }
}
