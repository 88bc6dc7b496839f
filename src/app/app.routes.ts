import type { Routes } from '@angular/router';
import { AppAuthGuard, AppLoginGuard } from '~/auth/app';
import { MODAL_SERVICE } from '~/auth/core';
import { loadInvalidAccountPage, loadRegistrationPagesModule, LoginPageModule } from '~/auth/screens';
import { DocumentsAcceptanceGuard } from '~/data/documents';
import { loadContentPageModule } from '~/page-builder';
import { ROUTES } from '~/util';
import { ACCOUNT_ROUTES } from './account.routes';
import { OlderDialogs } from './older-dialogs';

/** For members who have signed in and accepted the newest legal documents. */
const membersOnly = [AppAuthGuard, DocumentsAcceptanceGuard];

export const APP_ROUTES: Routes = [
  // Most people begin here. A script of its own would cost two more round trips on a slow network, so the page is part of the first load.
  {
    path: ROUTES.LOGIN.PATH,
    pathMatch: 'full',
    canActivate: [AppLoginGuard],
    providers: [{ provide: MODAL_SERVICE, useClass: OlderDialogs }],
    loadChildren: () => LoginPageModule,
  },
  { path: ROUTES.INVALID_ACCOUNT.PATH, loadChildren: loadInvalidAccountPage },
  { path: 'page', canActivateChild: membersOnly, loadChildren: loadContentPageModule },
  {
    path: ROUTES.MEDICATIONS.PATH,
    canActivateChild: membersOnly,
    loadChildren: () => import('~/features/medications').then(({ MedicationsModule }) => MedicationsModule),
  },
  { path: ROUTES.ACCOUNT.PATH, canActivateChild: membersOnly, children: ACCOUNT_ROUTES },
  {
    path: ROUTES.APPOINTMENTS.PATH,
    canActivateChild: membersOnly,
    loadChildren: () => import('~/features/appointments').then(({ AppointmentsModule }) => AppointmentsModule),
  },
  {
    path: ROUTES.TASKS.PATH,
    canActivateChild: membersOnly,
    loadChildren: () => import('~/features/tasks').then(({ TasksModule }) => TasksModule),
  },
  {
    path: ROUTES.NOTES.PATH,
    canActivateChild: membersOnly,
    loadChildren: () => import('~/features/notes').then(({ NotesModule }) => NotesModule),
  },
  {
    path: ROUTES.MAPS.PATH,
    canActivateChild: membersOnly,
    loadChildren: () => import('~/features/clinics').then(({ ClinicsModule }) => ClinicsModule),
  },
  {
    path: ROUTES.DOCUMENTS_ACCEPTANCE.PATH,
    canActivateChild: [AppAuthGuard],
    loadChildren: () => import('~/features/documents').then(({ DocumentsAcceptanceModule }) => DocumentsAcceptanceModule),
  },
  {
    // Newcomers read the documents before they have an account.
    path: ROUTES.REGISTRATION.REGISTRATION_SINGLE_DOCUMENT.PATH,
    loadChildren: () => import('~/features/documents').then(({ SingleDocumentModule }) => SingleDocumentModule),
  },
  { path: ROUTES.REGISTRATION.PATH, loadChildren: loadRegistrationPagesModule },
];
