import { NgModule } from '@angular/core';
import {
  SolvanceBreadcrumbComponent,
  SolvanceBreadcrumbDividerComponent,
  SolvanceBreadcrumbItemComponent,
} from './breadcrumb.component';

const components = [SolvanceBreadcrumbComponent, SolvanceBreadcrumbDividerComponent, SolvanceBreadcrumbItemComponent];

@NgModule({ declarations: components, exports: components })
export class SolvanceBreadcrumbModule {}
