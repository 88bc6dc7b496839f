import { NgModule } from '@angular/core';
import { FilterComponent } from './filter.component';

@NgModule({ declarations: [FilterComponent], exports: [FilterComponent] })
export class FilterModule {}
