import { NgModule } from '@angular/core';
import { SolvanceStylingModule } from '../styling';
import { SolvanceBadgeComponent } from './badge.component';

@NgModule({ declarations: [SolvanceBadgeComponent], imports: [SolvanceStylingModule], exports: [SolvanceBadgeComponent] })
export class SolvanceBadgeModule {}
