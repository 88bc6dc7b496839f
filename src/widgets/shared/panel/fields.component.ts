import { ChangeDetectionStrategy, Component, EventEmitter, Input, Output, ViewEncapsulation } from '@angular/core';

/** The fields of a panel, in one column or several. Reports every change in any of them, once it is stored. */
@Component({
  selector: 'mp-fields',
  standalone: false,
  template: '<ng-content />',
  styleUrl: './fields.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { '[class]': '"mp-fields row solvance-spacer--margin-top-small-3 small-up-" + columns' },
})
export class MpFieldsComponent {
  @Input() columns: 1 | 2 | 3 = 1;
  @Output() readonly changed = new EventEmitter<void>();
}
