import { NgModule } from '@angular/core';
import { SolvanceStylingModule } from '../styling';
import { SolvancePageTitleComponent } from './page-title.component';

@NgModule({ declarations: [SolvancePageTitleComponent], imports: [SolvanceStylingModule], exports: [SolvancePageTitleComponent] })
export class SolvancePageTitleModule {}
