import { CommonModule } from '@angular/common';
import { NgModule } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import {
  SolvanceFormFieldModule,
  SolvanceIconModule,
  SolvanceInputModule,
  SolvanceSelectModule,
} from 'ostrelos-ui-components/experimental-solvance';
import { DateFieldModule, DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule } from 'trdx-ostrelos-ui-widget-core';
import { InputWidgetComponent } from './widget.component';

@NgModule({
  declarations: [InputWidgetComponent],
  imports: [
    CommonModule,
    DateFieldModule,
    DynamicComponentLoaderModule.forChild(InputWidgetComponent),
    ReactiveFormsModule,
    SolvanceFormFieldModule,
    SolvanceIconModule,
    SolvanceInputModule,
    SolvanceSelectModule,
  ],
  providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: InputWidgetComponent }],
})
export class WidgetModule {}
