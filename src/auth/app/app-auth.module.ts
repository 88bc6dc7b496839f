import { inject, NgModule } from '@angular/core';
import { EffectsModule } from '@ngrx/effects';
import { AppAuthEffects } from './app-auth.effects';
import { WayIn } from './way-in.service';

/** For the root of the app, so that the sign-in works from launch on. */
@NgModule({ imports: [EffectsModule.forFeature(AppAuthEffects)] })
export class AppAuthModule {
  constructor() {
    inject(WayIn);
  }
}
