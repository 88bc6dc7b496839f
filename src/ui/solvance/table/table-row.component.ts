/*
 * A table row that picks its classes by the element it stands in, so one component serves both
 * header and body.
 */
import { booleanAttribute, ChangeDetectionStrategy, Component, ElementRef, inject, Input } from '@angular/core';

@Component({
  selector: 'tr[solvance-table-row]',
  standalone: false,
  template: '<ng-content />',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: {
    '[class.solvance-table__header__row]': 'isIn("thead")',
    '[class.solvance-table__header__row--sticky]': 'isIn("thead") && sticky',
    '[class.solvance-table__body__row]': 'isIn("tbody")',
  },
})
export class SolvanceTableRowComponent {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /**
   * The transform makes a bare `sticky` attribute count as true. The header reads this to stack
   * its rows.
   */
  @Input({ transform: booleanAttribute }) sticky = false;

  /**
   * Looks at the direct parent only.
   */
  protected isIn(part: 'thead' | 'tbody'): boolean {
    return this.element.parentElement?.localName === part;
  }
}
