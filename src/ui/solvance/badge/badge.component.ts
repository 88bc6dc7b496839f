import { ChangeDetectionStrategy, Component, forwardRef, Input, ViewEncapsulation, signal } from '@angular/core';
import { SOLVANCE_BADGE_SIZES, SOLVANCE_SIZEABLE, type SolvanceSize, type SolvanceSizeable, toCssVarMap } from '../styling';

/** A rounded label for a count or a short text. */
@Component({
  selector: 'solvance-badge',
  standalone: false,
  template: `<div class="solvance-badge" [solvanceColor]="color" [style]="sizeStyles()"><ng-content /></div>`,
  styleUrl: './badge.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [{ provide: SOLVANCE_SIZEABLE, useExisting: forwardRef(() => SolvanceBadgeComponent) }],
})
export class SolvanceBadgeComponent implements SolvanceSizeable {
  @Input() color = 'support';

  protected readonly sizeStyles = signal(toCssVarMap(SOLVANCE_BADGE_SIZES.medium));

  setSize(size: SolvanceSize | `${SolvanceSize}` | undefined): void {
    this.sizeStyles.set(toCssVarMap(size && SOLVANCE_BADGE_SIZES[size]));
  }
}
