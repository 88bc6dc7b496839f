import { NgModule } from '@angular/core';
import { KvrModalModule } from 'ostrelos-ui-components';
import { SolvanceButtonModule, SolvanceIconModule } from 'ostrelos-ui-components/experimental-solvance';
import { AppActingOnBehalfModalComponent } from './acting-on-behalf-modal.component';
import { AppBackButtonComponent } from './back-button.component';
import { AppReferenceModalComponent } from './reference-modal.component';
import { TextDialogComponent } from './text-dialog.component';

const offered = [AppActingOnBehalfModalComponent, AppBackButtonComponent, AppReferenceModalComponent];

/** Pieces that several widgets draw with. */
@NgModule({
  declarations: [...offered, TextDialogComponent],
  imports: [KvrModalModule, SolvanceButtonModule, SolvanceIconModule],
  exports: offered,
})
export class AppSharedComponentsModule {}
