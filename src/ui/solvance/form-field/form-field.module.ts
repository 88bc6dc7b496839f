/*
 * Declares the form field together with the parts that go into it, and exports the same list, so
 * that one import gives a template all of them.
 */
import { NgModule } from '@angular/core';
import {
  SolvanceErrorComponent,
  SolvanceHintComponent,
  SolvanceLabelComponent,
  SolvancePrefixComponent,
  SolvanceSuffixComponent,
} from './field-parts.component';
import { SolvanceControlComponent } from './form-field.component';

const components = [
  SolvanceControlComponent,
  SolvanceLabelComponent,
  SolvanceErrorComponent,
  SolvanceHintComponent,
  SolvancePrefixComponent,
  SolvanceSuffixComponent,
];

@NgModule({ declarations: components, exports: components })
export class SolvanceFormFieldModule {}
