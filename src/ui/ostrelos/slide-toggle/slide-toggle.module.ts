import { NgModule } from '@angular/core';
import { KvrSlideToggleComponent } from './slide-toggle.component';

@NgModule({ declarations: [KvrSlideToggleComponent], exports: [KvrSlideToggleComponent] })
export class KvrSlideToggleModule {}
