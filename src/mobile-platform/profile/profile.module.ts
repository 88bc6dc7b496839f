/*
 * Registers the profile slice together with its effects, so that profile actions both send
 * requests and change the state.
 */
import { NgModule } from '@angular/core';
import { EffectsModule } from '@ngrx/effects';
import { StoreModule } from '@ngrx/store';
import { PersonProfileEffects } from './profile.effects';
import { personProfileFeature } from './profile.store';

@NgModule({ imports: [StoreModule.forFeature(personProfileFeature), EffectsModule.forFeature([PersonProfileEffects])] })
export class PersonProfileStoreModule {}
