import { NgModule } from '@angular/core';
import { EffectsModule } from '@ngrx/effects';
import { StoreModule } from '@ngrx/store';
import { PersonProfileStoreModule } from '~/mobile-platform';
import { DocumentsEffects } from './documents.effects';
import { documentFeature } from './documents.store';

@NgModule({ imports: [StoreModule.forFeature(documentFeature), EffectsModule.forFeature([DocumentsEffects])] })
export class DocumentStoreModule {}

/** All that `DocumentsAcceptanceGuard` needs. */
@NgModule({ imports: [PersonProfileStoreModule, DocumentStoreModule] })
export class DocumentsAcceptanceGuardModule {}
