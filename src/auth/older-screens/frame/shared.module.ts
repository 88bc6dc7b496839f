import { NgModule } from '@angular/core';
import { KvrButtonModule, KvrIconModule } from '~/ui/ostrelos';
import { AuthContainerComponent } from './auth-container.component';
import { AuthFieldComponent, AuthInputDirective } from './field.component';
import { AuthTitleComponent } from './title.component';

const parts = [AuthContainerComponent, AuthFieldComponent, AuthInputDirective, AuthTitleComponent];

/** The frame of the sign-in pages, with their titles and fields. */
@NgModule({ declarations: parts, imports: [KvrButtonModule, KvrIconModule], exports: parts })
export class OstrelAuthSharedModule {}
