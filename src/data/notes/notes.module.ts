import { NgModule } from '@angular/core';
import { EffectsModule } from '@ngrx/effects';
import { StoreModule } from '@ngrx/store';
import { NotesEffects } from './notes.effects';
import { notesFeature } from './notes.store';

@NgModule({ imports: [StoreModule.forFeature(notesFeature), EffectsModule.forFeature([NotesEffects])] })
export class NotesStoreModule {}
