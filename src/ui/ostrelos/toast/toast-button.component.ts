import { ChangeDetectionStrategy, Component, ViewEncapsulation } from '@angular/core';

/** Puts its content among the buttons of a toast. */
@Component({
  selector: 'ostrel-toast-button',
  standalone: false,
  template: '<ng-content />',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrToastButtonComponent {}
