import { ChangeDetectionStrategy, Component, Input, ViewEncapsulation } from '@angular/core';
import { nextSolvanceId } from '../styling';

/** The text of a label; the field puts it into its label element. */
@Component({
  selector: 'solvance-label',
  standalone: false,
  template: '<ng-content />',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SolvanceLabelComponent {}

/** A message shown below the field while its control is invalid and was touched. */
@Component({
  selector: 'solvance-error',
  standalone: false,
  template: '<ng-content />',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'solvance-error', role: 'alert', '[attr.id]': 'id' },
})
export class SolvanceErrorComponent {
  @Input() id = nextSolvanceId('solvance-error');
}

/** A help text shown below the field while there is no error to show. */
@Component({
  selector: 'solvance-hint',
  standalone: false,
  template: '<ng-content />',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'solvance-hint', '[attr.id]': 'id' },
})
export class SolvanceHintComponent {
  @Input() id = nextSolvanceId('solvance-hint');
}

/** Stands before the control, inside the field's frame. */
@Component({
  selector: 'solvance-prefix',
  standalone: false,
  template: '<ng-content />',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'solvance-prefix', '[attr.id]': 'id' },
})
export class SolvancePrefixComponent {
  @Input() id = nextSolvanceId('solvance-prefix');
}

/** Stands after the control, inside the field's frame. */
@Component({
  selector: 'solvance-suffix',
  standalone: false,
  template: '<ng-content />',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'solvance-suffix', '[attr.id]': 'id' },
})
export class SolvanceSuffixComponent {
  @Input() id = nextSolvanceId('solvance-suffix');
}
