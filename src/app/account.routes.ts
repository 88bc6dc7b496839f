import type { Routes } from '@angular/router';
import { ROUTES } from '~/util';

const { CUSTOMER_SUPPORT, FAMILY_MEMBERS, FAQ_LIST, FEEDBACK, HELP_AND_SUPPORT, LEGAL } = ROUTES.ACCOUNT;

/** The pages about the member, whose paths begin with "account". */
export const ACCOUNT_ROUTES: Routes = [
  {
    path: FAMILY_MEMBERS.RELATIVE_PATH,
    loadChildren: () => import('~/features/family-members').then(({ FamilyMembersModule }) => FamilyMembersModule),
  },
  {
    path: LEGAL.RELATIVE_PATH,
    loadChildren: () => import('~/features/documents').then(({ LegalModule }) => LegalModule),
  },
  {
    path: HELP_AND_SUPPORT.RELATIVE_PATH,
    loadChildren: () => import('~/features/help').then(({ HelpAndSupportModule }) => HelpAndSupportModule),
  },
  { path: FAQ_LIST.RELATIVE_PATH, loadChildren: () => import('~/features/help').then(({ FaqModule }) => FaqModule) },
  {
    path: CUSTOMER_SUPPORT.RELATIVE_PATH,
    loadChildren: () => import('~/features/help').then(({ CustomerSupportModule }) => CustomerSupportModule),
  },
  { path: FEEDBACK.RELATIVE_PATH, loadChildren: () => import('~/features/help').then(({ FeedbackModule }) => FeedbackModule) },
  { path: '', loadChildren: () => import('~/features/account').then(({ AccountModule }) => AccountModule) },
];
