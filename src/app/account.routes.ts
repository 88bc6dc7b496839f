import type { Routes } from '@angular/router';
import { ROUTES } from '~/util';

const { FAMILY_MEMBERS, LEGAL } = ROUTES.ACCOUNT;

/** All that is about the member, below "account". */
export const ACCOUNT_ROUTES: Routes = [
  {
    path: FAMILY_MEMBERS.RELATIVE_PATH,
    loadChildren: () => import('~/features/family-members').then(({ FamilyMembersModule }) => FamilyMembersModule),
  },
  {
    path: LEGAL.RELATIVE_PATH,
    loadChildren: () => import('~/features/documents').then(({ LegalModule }) => LegalModule),
  },
  { path: '', loadChildren: () => import('~/features/account').then(({ AccountModule }) => AccountModule) },
];
