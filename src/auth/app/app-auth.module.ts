import { inject, NgModule } from '@angular/core';
import { EffectsModule } from '@ngrx/effects';
import { filter, merge, type Observable, observeOn, queueScheduler, shareReplay, take, timer } from 'rxjs';
import { TEXTS_READY } from '~/auth/core';
import { I18nFacadeService } from '~/mobile-platform';
import { AppAuthEffects } from './app-auth.effects';
import { WayIn } from './way-in.service';

/** Milliseconds after which a notice comes in the sign-in library's own texts, since those of the app may have failed to load. */
const PATIENCE = 5000;

/** For the root of the app, so that the sign-in works from launch on. */
@NgModule({
  imports: [EffectsModule.forFeature(AppAuthEffects)],
  providers: [{ provide: TEXTS_READY, useFactory: textsReady }],
})
export class AppAuthModule {
  constructor() {
    inject(WayIn);
  }
}

function textsReady(): Observable<unknown> {
  // In the store's queue, so that the sign-in library has taken the texts over before.
  const translated$ = inject(I18nFacadeService).isReady$.pipe(filter(Boolean), observeOn(queueScheduler));
  // Only the first notice waits: texts that are not there by then may never come.
  return merge(translated$, timer(PATIENCE)).pipe(take(1), shareReplay(1));
}
