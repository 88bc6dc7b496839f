import { ChangeDetectionStrategy, Component, forwardRef, inject, ViewEncapsulation } from '@angular/core';
import { TabGroupDirective } from '~/ui/core';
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
    // Without a network, the menu's code may fail to load, and the tabs in it could not be reached.
    retry({ delay: 2000 }),
  );
}
