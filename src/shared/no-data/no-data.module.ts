import { NgModule } from '@angular/core';
import { SolvanceStylingModule } from '~/ui/solvance';
import { NoDataComponent } from './no-data.component';

@NgModule({ declarations: [NoDataComponent], imports: [SolvanceStylingModule], exports: [NoDataComponent] })
export class NoDataModule {}
