/*
 * Shows three alerts: one with two paragraphs, one without a close button and one without a theme.
 * Once the view exists, the page opens all of them itself; after that, its button toggles the
 * first through the template variable `first`.
 */
import { type AfterViewInit, ChangeDetectorRef, Component, inject, viewChildren } from '@angular/core';
import { KvrButtonModule } from '../button';
import { KvrAlertComponent } from './alert.component';
import { KvrAlertModule } from './alert.module';

/** Accessibility rules that this page may break: some text colours of the fixed palette have too little contrast. */
export const allowed = { 'color-contrast': 'The palette is fixed.' };

@Component({
  imports: [KvrAlertModule, KvrButtonModule],
  template: `
    <h1>Alert</h1>
    <button ostrel-button (click)="first.toggle()">Show or hide the first</button>
    <div style="margin-top: 16px">
      <ostrel-alert #first theme="alert-light" icon="error_outline" iconTheme="alert-dark">
        <p>Your account is locked. Wait for 15 minutes, then try again.</p>
        <p>Whoever needs help sooner can write to us.</p>
      </ostrel-alert>
      <ostrel-alert theme="success" icon="check" [showCloseButton]="false">It stays until it is told to go.</ostrel-alert>
      <ostrel-alert>Without a theme</ostrel-alert>
    </div>
  `,
})
export default class AlertPage implements AfterViewInit {
  private readonly changes = inject(ChangeDetectorRef);
  private readonly alerts = viewChildren(KvrAlertComponent);

  ngAfterViewInit(): void {
    for (const alert of this.alerts()) alert.open();
    // The view has already been checked when this hook runs, so a second pass brings the opened
    // alerts onto the page.
    this.changes.detectChanges();
  }
}
