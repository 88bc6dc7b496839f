import { CommonModule } from '@angular/common';
import { NgModule } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { RouterModule, type Routes } from '@angular/router';
import { IonContent } from '@ionic/angular/ion-content';
import { AppointmentsStoreModule } from '~/data/appointments';
import { FamilyMembersStoreModule } from '~/data/family-members';
import { I18nPipeModule, TCDatePipeModule } from '~/mobile-platform';
import { AppSharedModule } from '~/shared';
import {
  SolvanceButtonModule,
  SolvanceFormFieldModule,
  SolvanceIconModule,
  SolvanceInputModule,
  SolvanceStylingModule,
} from '~/ui/solvance';
import { ROUTES } from '~/util';
import { AddEditAppointmentFormComponent } from './form/add-edit-appointment-form.component';
import { AppointmentsListComponent } from './list/appointments-list.component';
import { AppointmentViewComponent } from './view/appointment-view.component';

const { ADD, EDIT, VIEW } = ROUTES.APPOINTMENTS;

const routes: Routes = [
  { path: '', pathMatch: 'full', component: AppointmentsListComponent },
  { path: ADD.RELATIVE_PATH, component: AddEditAppointmentFormComponent },
  { path: EDIT.RELATIVE_PATH, component: AddEditAppointmentFormComponent },
  { path: VIEW.RELATIVE_PATH, component: AppointmentViewComponent },
];

@NgModule({
  declarations: [AppointmentsListComponent, AddEditAppointmentFormComponent, AppointmentViewComponent],
  imports: [
    CommonModule,
    ReactiveFormsModule,
    RouterModule.forChild(routes),
    IonContent,
    SolvanceButtonModule,
    SolvanceFormFieldModule,
    SolvanceIconModule,
    SolvanceInputModule,
    SolvanceStylingModule,
    AppSharedModule,
    AppointmentsStoreModule,
    FamilyMembersStoreModule,
    TCDatePipeModule,
    I18nPipeModule.forChild('appointments'),
  ],
})
export class AppointmentsModule {}
