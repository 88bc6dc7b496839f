import { CommonModule } from '@angular/common';
import { NgModule } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { RouterModule, type Routes } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { FamilyMembersStoreModule } from '~/data/family-members';
import { NotesStoreModule } from '~/data/notes';
import { I18nPipeModule, TCDatePipeModule } from '~/mobile-platform';
import { AppSharedModule } from '~/shared';
import { SolvanceFormFieldModule, SolvanceInputModule, SolvanceStylingModule } from '~/ui/solvance';
import { ROUTES } from '~/util';
import { NoteDetailsComponent } from './details/note-details.component';
import { NoteEditComponent } from './form/note-edit.component';
import { NotesComponent } from './list/notes.component';

const { ADD, DETAILS, EDIT } = ROUTES.NOTES;

const routes: Routes = [
  { path: '', pathMatch: 'full', component: NotesComponent },
  { path: ADD.RELATIVE_PATH, component: NoteEditComponent },
  { path: EDIT.RELATIVE_PATH, component: NoteEditComponent },
  { path: DETAILS.RELATIVE_PATH, component: NoteDetailsComponent },
];

@NgModule({
  declarations: [NoteDetailsComponent, NoteEditComponent, NotesComponent],
  imports: [
    CommonModule,
    ReactiveFormsModule,
    RouterModule.forChild(routes),
    IonContent,
    SolvanceFormFieldModule,
    SolvanceInputModule,
    SolvanceStylingModule,
    AppSharedModule,
    NotesStoreModule,
    FamilyMembersStoreModule,
    TCDatePipeModule,
    I18nPipeModule.forChild('notes'),
  ],
})
export class NotesModule {}
