import { NgModule } from '@angular/core';
import { StoreModule } from '@ngrx/store';
import { OSSO_FEATURE, ossoReducer } from './osso.reducer';

/** Single sign-on: its state, its effects and the sign-in form. */
@NgModule({ imports: [StoreModule.forFeature(OSSO_FEATURE, ossoReducer)] })
export class OssoModule {}
