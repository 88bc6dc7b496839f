import type { Routes } from '@angular/router';
import { AppAuthGuard } from '~/auth/app';
import { DocumentsAcceptanceGuard } from '~/mobile-platform';
import { loadContentPageModule } from '~/page-builder';

/** For members who have signed in and accepted the newest legal documents. */
const membersOnly = [AppAuthGuard, DocumentsAcceptanceGuard];

export const APP_ROUTES: Routes = [{ path: 'page', canActivateChild: membersOnly, loadChildren: loadContentPageModule }];
