import { ChangeDetectionStrategy, Component, ViewEncapsulation } from '@angular/core';
import { ChallengeDirective } from './challenge.directive';

/** The dialog in which a member chooses where a code goes, and enters it. */
@Component({
  selector: 'mfa-challenge',
  standalone: false,
  templateUrl: './challenge.component.html',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MfaChallengeComponent extends ChallengeDirective {}
