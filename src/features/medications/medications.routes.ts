/*
 * Maps the paths of the medication feature to its pages. Adding and editing share the form, which
 * tells them apart by whether there is an id, and the plain path and the month list share one
 * component. The empty path needs a full match, since as a prefix it would match any address.
 */
import type { Routes } from '@angular/router';
import { ROUTES } from '~/util';
import { MedicationsComponent } from './day/medications.component';
import { MedicationsDetailsComponent } from './details/medications-details.component';
import { MedicationsFormComponent } from './form/medications-form.component';
import { MedicationsManageComponent } from './manage/medications-manage.component';

const { ADD, DETAILS, EDIT, MANAGE, MONTH_LIST } = ROUTES.MEDICATIONS;

/** Pages with a name come before the one whose path takes any id. */
export const MEDICATIONS_ROUTES: Routes = [
  { path: '', pathMatch: 'full', component: MedicationsComponent },
  { path: ADD.RELATIVE_PATH, component: MedicationsFormComponent },
  { path: MANAGE.RELATIVE_PATH, component: MedicationsManageComponent },
  {
    path: DETAILS.RELATIVE_PATH,
    component: MedicationsDetailsComponent,
    data: { headerConfiguration: { showAvatarButton: false } },
  },
  { path: EDIT.RELATIVE_PATH, component: MedicationsFormComponent },
  { path: MONTH_LIST.RELATIVE_PATH, component: MedicationsComponent },
];
