import { ChangeDetectionStrategy, Component, forwardRef, inject, ViewEncapsulation } from '@angular/core';
import { moveFocus, TabGroupDirective } from '~/ui/core';
import { SolvanceResizeService } from '../styling';
import { defer, map, retry } from 'rxjs';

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
  protected readonly menu$ = defer(() => import('./tab-menu.component')).pipe(
    map(({ SolvanceTabMenuComponent }) => SolvanceTabMenuComponent),
    // Without a network it may not come, and then the labels in it could not be reached.
    retry({ delay: 2000 }),
  );

  /** The one label that the Tab key reaches; arrow keys lead on from there. */
  protected get reachable(): number {
    return this.activeTab && this.activeTabIndex < this.fitting ? this.activeTabIndex : 0;
  }

  protected moveFocus(event: KeyboardEvent): void {
    moveFocus(event, [...(event.currentTarget as HTMLElement).querySelectorAll<HTMLElement>('[role=tab]')]);
  }
}
