import { ChangeDetectionStrategy, Component } from '@angular/core';

/** What a page has to say, which changes with the answers of the back end. */
@Component({
  selector: 'ostrel-auth-message',
  standalone: false,
  template: '<p role="status" class="kvr-u-font-weight--medium kvr-u-spacer--margin-bottom-lg"><ng-content /></p>',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AuthMessageComponent {}
