/*
 * Displays the lockout dialog on top of the LockoutDialog base class, and opens the alert in its
 * template as soon as the view exists.
 */
import {
  type AfterViewInit,
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  inject,
  ViewChild,
  ViewEncapsulation,
} from '@angular/core';
import { LockoutDialog } from '~/auth/core';
import type { KvrAlertComponent } from '~/ui/ostrelos';

@Component({
  selector: 'mfa-lockout-modal',
  standalone: false,
  templateUrl: './lockout.component.html',
  styleUrl: './lockout.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'mfa-c-lockout-modal' },
})
export class OstrelMfaLockoutModalComponent extends LockoutDialog implements AfterViewInit {
  private readonly changes = inject(ChangeDetectorRef);

  @ViewChild('errorCountAlert') private readonly errorCountAlert!: KvrAlertComponent;

  /** Shows the alert, which is hidden at first. */
  ngAfterViewInit(): void {
    this.errorCountAlert.toggle();
    // The view has just been checked when this hook runs, so the toggled alert needs another check
    // at once to be drawn.
    this.changes.detectChanges();
  }
}
