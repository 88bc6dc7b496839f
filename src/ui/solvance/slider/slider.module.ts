/*
 * Declares the slider and exports it; `NgTemplateOutlet` is imported for the slider's own template
 * only.
 */
import { NgTemplateOutlet } from '@angular/common';
import { NgModule } from '@angular/core';
import { SolvanceSliderComponent } from './slider.component';

@NgModule({ imports: [NgTemplateOutlet], declarations: [SolvanceSliderComponent], exports: [SolvanceSliderComponent] })
export class SolvanceSliderModule {}
