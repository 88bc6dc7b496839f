import { NgModule } from '@angular/core';
import { EffectsModule } from '@ngrx/effects';
import { AuthToastEffects } from './toast.effects';

@NgModule({ imports: [EffectsModule.forFeature(AuthToastEffects)] })
export class AuthToastModule {}
