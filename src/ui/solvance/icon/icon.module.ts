import { NgModule } from '@angular/core';
import { SolvanceIconComponent } from './icon.component';

@NgModule({ declarations: [SolvanceIconComponent], exports: [SolvanceIconComponent] })
export class SolvanceIconModule {}
