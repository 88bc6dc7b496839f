import { NgModule } from '@angular/core';
import { KvrSliderComponent } from './slider.component';

@NgModule({ declarations: [KvrSliderComponent], exports: [KvrSliderComponent] })
export class KvrSliderModule {}
