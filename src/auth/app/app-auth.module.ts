import { inject, NgModule } from '@angular/core';
import { EffectsModule } from '@ngrx/effects';
import { filter } from 'rxjs';
import { TEXTS_READY } from '~/auth/core';
import { I18nFacadeService } from '~/mobile-platform';
import { AppAuthEffects } from './app-auth.effects';
import { WayIn } from './way-in.service';

/** For the root of the app, so that the sign-in works from launch on. */
@NgModule({
  imports: [EffectsModule.forFeature(AppAuthEffects)],
  providers: [{ provide: TEXTS_READY, useFactory: () => inject(I18nFacadeService).isReady$.pipe(filter(Boolean)) }],
})
export class AppAuthModule {
  constructor() {
    inject(WayIn);
  }
}
