import { Component } from '@angular/core';
import { SolvanceIconModule } from '../icon';
import { SolvanceStylingModule } from '../styling';
import { SolvanceBreadcrumbModule } from './breadcrumb.module';

@Component({
  imports: [SolvanceBreadcrumbModule, SolvanceIconModule, SolvanceStylingModule],
  template: `
    <h1>Breadcrumb</h1>
    @for (size of sizes; track size) {
      <solvance-breadcrumb [solvanceSize]="size">
        <solvance-breadcrumb-item><a href="#home">Home</a></solvance-breadcrumb-item>
        <solvance-breadcrumb-divider color="primary">/</solvance-breadcrumb-divider>
        <solvance-breadcrumb-item><a href="#clinics">Clinics</a></solvance-breadcrumb-item>
        <solvance-breadcrumb-divider>
          <solvance-icon icon="chevron_right" iconSheet="legacy_kvrui" size="small-4" ariaHidden="true" />
        </solvance-breadcrumb-divider>
        <solvance-breadcrumb-item>Add a clinic</solvance-breadcrumb-item>
      </solvance-breadcrumb>
    }
  `,
})
export default class BreadcrumbPage {
  protected readonly sizes = ['small', 'medium', 'large'] as const;
}
