import { ChangeDetectionStrategy, Component } from '@angular/core';

/** The main message of a page, which changes with the answers of the back end and is read out then. */
@Component({
  selector: 'ostrel-auth-message',
  standalone: false,
  template: '<p role="status" class="kvr-u-font-weight--medium kvr-u-spacer--margin-bottom-lg"><ng-content /></p>',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AuthMessageComponent {}
