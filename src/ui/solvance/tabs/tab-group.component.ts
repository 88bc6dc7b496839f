import { ChangeDetectionStrategy, Component, forwardRef, inject, ViewEncapsulation } from '@angular/core';
import { moveFocus, TabGroupDirective } from '~/ui/core';
import { SolvanceResizeService } from '../styling';

/** A row of labels over the content of one of them. */
@Component({
  selector: 'solvance-tab-group',
  standalone: false,
  templateUrl: './tab-group.component.html',
  styleUrl: './tab-group.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [{ provide: TabGroupDirective, useExisting: forwardRef(() => SolvanceTabGroupComponent) }],
})
export class SolvanceTabGroupComponent extends TabGroupDirective {
  protected readonly resizes = inject(SolvanceResizeService).resizeObservable$;

  /** The one label that the Tab key reaches; arrow keys lead on from there. */
  protected get reachable(): number {
    return this.activeTab && this.activeTabIndex < this.fitting ? this.activeTabIndex : 0;
  }

  protected moveFocus(event: KeyboardEvent): void {
    moveFocus(event, [...(event.currentTarget as HTMLElement).querySelectorAll<HTMLElement>('[role=tab]')]);
  }
}
