import { ChangeDetectionStrategy, ChangeDetectorRef, Component, inject, ViewEncapsulation } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { EMPTY, merge } from 'rxjs';
import { SolvanceAccordionItemComponent } from './accordion-item.component';

/** The part of an accordion item that opens and closes it. */
@Component({
  selector: 'solvance-accordion-item-header',
  standalone: false,
  templateUrl: './accordion-item-header.component.html',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: {
    class: 'solvance-accordion-item__header',
    role: 'button',
    '[class.solvance-accordion-item__header--toggle-before]': 'item.toggleSide === "before"',
    '[class.solvance-accordion-item__header--toggle-after]': 'item.toggleSide === "after"',
    '[attr.id]': 'item.headerId',
    '[attr.tabindex]': 'item.disabled ? -1 : 0',
    '[attr.aria-controls]': 'item.id',
    '[attr.aria-expanded]': 'item.expanded',
    '[attr.aria-disabled]': 'item.disabled',
    '(click)': 'toggle()',
    '(keydown.enter)': 'press($event)',
    '(keydown.space)': 'press($event)',
  },
})
export class SolvanceAccordionItemHeaderComponent {
  protected readonly item = inject(SolvanceAccordionItemComponent, { host: true });

  constructor() {
    const changes = inject(ChangeDetectorRef);
    merge(this.item.expandedChange, this.item.inputChanges, this.item.accordion?._stateChanges ?? EMPTY)
      .pipe(takeUntilDestroyed())
      .subscribe(() => changes.markForCheck());
  }

  protected toggle(): void {
    if (!this.item.disabled) this.item.toggle();
  }

  /** Ignores keys pressed in a link or field inside the header. */
  protected press(event: Event): void {
    if (event.target !== event.currentTarget) return;
    event.preventDefault();
    this.toggle();
  }
}
