import { NgModule } from '@angular/core';
import { SolvanceInputComponent } from './input.component';

@NgModule({ declarations: [SolvanceInputComponent], exports: [SolvanceInputComponent] })
export class SolvanceInputModule {}
