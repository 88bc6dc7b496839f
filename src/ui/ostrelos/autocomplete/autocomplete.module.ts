/*
 * Bundles the autocomplete with the directives and modules that its template can draw on. The
 * field directive is declared but not exported, so templates outside this module can use only the
 * component itself.
 */
import { NgModule } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { FloatDirective } from '~/ui/core';
import { KvrButtonModule } from '../button';
import { KvrFlagModule } from '../flag';
import { KvrIconModule } from '../icon';
import { KvrPreloaderModule } from '../preloader';
import { KvrAutocompleteFieldDirective } from './autocomplete-field.directive';
import { KvrAutocompleteComponent } from './autocomplete.component';

@NgModule({
  imports: [FloatDirective, KvrButtonModule, KvrFlagModule, KvrIconModule, KvrPreloaderModule, ReactiveFormsModule],
  declarations: [KvrAutocompleteComponent, KvrAutocompleteFieldDirective],
  exports: [KvrAutocompleteComponent],
})
export class KvrAutocompleteModule {}
