import { inject, NgModule } from '@angular/core';
import { EffectsModule } from '@ngrx/effects';
import { StoreModule } from '@ngrx/store';
import { PluginsEffects } from './plugins.effects';
import { PluginsFacadeService } from './plugins.facade';
import { pluginsFeature } from './plugins.store';

/** Knows from the start which optional features are switched on. */
@NgModule({ imports: [StoreModule.forFeature(pluginsFeature), EffectsModule.forFeature([PluginsEffects])] })
export class PluginsStoreModule {
  constructor() {
    inject(PluginsFacadeService).loadStatus();
  }
}
