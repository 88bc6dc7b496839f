import { NgClass } from '@angular/common';
import { NgModule } from '@angular/core';
import { KvrProgressBarComponent } from './progress-bar.component';

@NgModule({ declarations: [KvrProgressBarComponent], imports: [NgClass], exports: [KvrProgressBarComponent] })
export class KvrProgressBarModule {}
