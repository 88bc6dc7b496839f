import { AsyncPipe } from '@angular/common';
import { NgModule } from '@angular/core';
import { KvrButtonModule, KvrIconModule, KvrModalModule } from '~/ui/ostrelos';
import { OstrelSessionTimeoutWarningComponent } from './session-timeout-warning.component';

/** The content of the dialogs that can open on any page. */
@NgModule({
  declarations: [OstrelSessionTimeoutWarningComponent],
  imports: [AsyncPipe, KvrButtonModule, KvrIconModule, KvrModalModule],
})
export class OstrelAuthDialogsModule {}
