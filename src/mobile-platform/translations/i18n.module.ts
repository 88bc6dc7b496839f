import { NgModule } from '@angular/core';
import { EffectsModule } from '@ngrx/effects';
import { StoreModule } from '@ngrx/store';
import { I18nEffects } from './i18n.effects';
import { I18nFacadeService } from './i18n.facade';
import { i18nFeature } from './i18n.store';

/** Gives each lazy module that imports it a facade of its own over the one store. */
@NgModule({
  imports: [StoreModule.forFeature(i18nFeature), EffectsModule.forFeature([I18nEffects])],
  providers: [I18nFacadeService],
})
export class I18nStoreModule {}
