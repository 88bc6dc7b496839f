import { NgModule } from '@angular/core';
import { SolvanceRadioButtonComponent } from './radio-button.component';
import { SolvanceRadioGroupComponent } from './radio-group.component';

const components = [SolvanceRadioButtonComponent, SolvanceRadioGroupComponent];

@NgModule({ declarations: components, exports: components })
export class SolvanceRadioModule {}
