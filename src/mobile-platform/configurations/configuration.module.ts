import { NgModule } from '@angular/core';
import { EffectsModule } from '@ngrx/effects';
import { StoreModule } from '@ngrx/store';
import { ConfigurationEffects } from './configuration.effects';
import { configurationFeature } from './configuration.store';

@NgModule({ imports: [StoreModule.forFeature(configurationFeature), EffectsModule.forFeature([ConfigurationEffects])] })
export class ConfigurationStoreModule {}
