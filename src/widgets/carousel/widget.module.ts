/*
 * Registers the carousel with the dynamic loader. `SliderDirective` is declared beside the widget
 * and not exported, so `mpSlider` works only in templates of this module.
 */
import { CommonModule } from '@angular/common';
import { NgModule } from '@angular/core';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule, QuarlModule } from 'trdx-ostrelos-ui-widget-core';
import { SliderDirective } from './slider.directive';
import { CarouselWidgetComponent } from './widget.component';

@NgModule({
  declarations: [CarouselWidgetComponent, SliderDirective],
  imports: [CommonModule, DynamicComponentLoaderModule.forChild(CarouselWidgetComponent), QuarlModule],
  providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: CarouselWidgetComponent }],
})
export class WidgetModule {}
