import { NgModule } from '@angular/core';
import { SolvanceSectionComponent } from './section.component';

@NgModule({ declarations: [SolvanceSectionComponent], exports: [SolvanceSectionComponent] })
export class SolvanceSectionModule {}
