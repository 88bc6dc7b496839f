/*
 * Offers the back-to-top button to other modules, with the icon and the press directive that its
 * template uses.
 */
import { NgModule } from '@angular/core';
import { PressableDirective } from '~/ui/core';
import { KvrIconModule } from '../icon';
import { KvrBackToTopComponent } from './back-to-top.component';

@NgModule({
  declarations: [KvrBackToTopComponent],
  imports: [KvrIconModule, PressableDirective],
  exports: [KvrBackToTopComponent],
})
export class KvrBackToTopModule {}
