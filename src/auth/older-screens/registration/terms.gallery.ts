import { NgComponentOutlet } from '@angular/common';
import { Component } from '@angular/core';
import { OstrelAuthSharedModule } from '../frame';
import { TermsAndConditionsComponent } from './terms-and-conditions.component';

/** The one step of the registration that the wizard leaves out. */
@Component({
  imports: [NgComponentOutlet, OstrelAuthSharedModule],
  template: `
    <auth-container>
      <div container-body><ng-container *ngComponentOutlet="terms" /></div>
    </auth-container>
  `,
})
export default class TermsPage {
  protected readonly terms = TermsAndConditionsComponent;
}
