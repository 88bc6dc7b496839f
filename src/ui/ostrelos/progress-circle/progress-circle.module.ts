import { DecimalPipe } from '@angular/common';
import { NgModule } from '@angular/core';
import { KvrProgressCircleComponent } from './progress-circle.component';

@NgModule({ declarations: [KvrProgressCircleComponent], imports: [DecimalPipe], exports: [KvrProgressCircleComponent] })
export class KvrProgressCircleModule {}
