import { ChangeDetectorRef, Directive, Input, inject } from '@angular/core';
import { SOLVANCE_SIZEABLE, type SolvanceSize } from './size';

/** Sizes the sizeable component that it sits on, or else the one around it. */
@Directive({ selector: '[solvanceSize]', standalone: false })
export class SolvanceSizeDirective {
  private readonly sizeable = inject(SOLVANCE_SIZEABLE, { optional: true });
  private readonly changes = inject(ChangeDetectorRef);

  @Input() set solvanceSize(size: SolvanceSize | `${SolvanceSize}` | undefined) {
    this.sizeable?.setSize(size);
    this.changes.markForCheck();
  }
}
