import { ChangeDetectionStrategy, Component, Input } from '@angular/core';

/** A question mark behind a field's label, which leads to a reference. */
@Component({
  selector: 'mp-help',
  standalone: false,
  template: '<a target="_blank" rel="noopener" solvance-tooltip [solvance-tooltip-text]="text" [href]="reference">?</a>',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MpHelpComponent {
  @Input() text = 'How to use formatting';
  @Input() reference = 'https://docs.jsonata.org/overview';
}
