import { NgModule } from '@angular/core';
import { KvrModalModule } from 'ostrelos-ui-components';
import { SolvanceButtonModule } from 'ostrelos-ui-components/experimental-solvance';
import { AppActingOnBehalfModalComponent } from './acting-on-behalf-modal.component';
import { AppBackButtonComponent } from './back-button.component';
import { AppReferenceModalComponent } from './reference-modal.component';
import { TextDialogComponent } from './text-dialog.component';

const dialogs = [AppActingOnBehalfModalComponent, AppReferenceModalComponent];

/** Components that several widgets use. */
@NgModule({
  declarations: [...dialogs, TextDialogComponent],
  imports: [AppBackButtonComponent, KvrModalModule, SolvanceButtonModule],
  exports: [AppBackButtonComponent, ...dialogs],
})
export class AppSharedComponentsModule {}
