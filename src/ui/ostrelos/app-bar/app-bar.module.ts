/*
 * Declares the app bar and imports the breadcrumb, button, dropdown, icon and pressable pieces for
 * its template; importers receive the bar alone.
 */
import { NgModule } from '@angular/core';
import { PressableDirective } from '~/ui/core';
import { KvrBreadcrumbModule } from '../breadcrumb';
import { KvrButtonModule } from '../button';
import { KvrDropdownModule } from '../dropdown';
import { KvrIconModule } from '../icon';
import { KvrAppBarComponent } from './app-bar.component';

@NgModule({
  declarations: [KvrAppBarComponent],
  imports: [KvrBreadcrumbModule, KvrButtonModule, KvrDropdownModule, KvrIconModule, PressableDirective],
  exports: [KvrAppBarComponent],
})
export class KvrAppBarModule {}
