import { ChangeDetectionStrategy, Component, InjectionToken, Input, ViewEncapsulation, booleanAttribute } from '@angular/core';
import { nextSolvanceId } from '../styling';

export const SOLVANCE_OPTION_GROUP = new InjectionToken<SolvanceOptionGroupComponent>('SolvanceOptionGroupComponent');

/** Gathers options of a select under a label. */
@Component({
  selector: 'solvance-option-group',
  standalone: false,
  template: `
    <label class="solvance-option-group__label" [id]="labelId">{{ label }}&ngsp;<ng-content /></label>
    <ng-content select="solvance-option, ng-container" />
  `,
  styleUrl: './option-group.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [{ provide: SOLVANCE_OPTION_GROUP, useExisting: SolvanceOptionGroupComponent }],
  host: {
    role: 'group',
    class: 'solvance-option-group',
    '[attr.aria-disabled]': 'disabled',
    '[attr.aria-labelledby]': 'labelId',
    '[class.solvance-option-group--disabled]': 'disabled',
  },
})
export class SolvanceOptionGroupComponent {
  protected readonly labelId = nextSolvanceId('solvance-option-group-label');

  @Input() label = '';
  @Input({ transform: booleanAttribute }) disabled = false;
}
