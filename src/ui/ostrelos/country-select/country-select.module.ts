import { NgTemplateOutlet } from '@angular/common';
import { NgModule } from '@angular/core';
import { FloatDirective } from '~/ui/core';
import { KvrButtonModule } from '../button';
import { KvrFlagModule } from '../flag';
import { KvrIconModule } from '../icon';
import { KvrCountrySelectOptionComponent } from './country-select-option.component';
import { KvrCountrySelectComponent } from './country-select.component';

const components = [KvrCountrySelectComponent, KvrCountrySelectOptionComponent];

@NgModule({
  imports: [FloatDirective, KvrButtonModule, KvrFlagModule, KvrIconModule, NgTemplateOutlet],
  declarations: components,
  exports: components,
})
export class KvrCountrySelectModule {}
