import { NgModule } from '@angular/core';
import { EffectsModule } from '@ngrx/effects';
import { StoreModule } from '@ngrx/store';
import { PersonProfileStoreModule } from '../profile/profile.module';
import { DimensionEffects } from './dimensions.effects';
import { dimensionsFeature } from './dimensions.store';

@NgModule({ imports: [StoreModule.forFeature(dimensionsFeature), EffectsModule.forFeature([DimensionEffects])] })
export class DimensionsStoreModule {}

/** All that `DimensionService` needs. */
@NgModule({ imports: [PersonProfileStoreModule, DimensionsStoreModule] })
export class UserDimensionsModule {}
