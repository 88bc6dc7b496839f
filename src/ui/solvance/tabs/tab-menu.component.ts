import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, inject, Input, type TemplateRef, ViewEncapsulation } from '@angular/core';
import { PressableDirective, type TabDirective, TabGroupDirective } from '~/ui/core';
import { SolvanceMenuModule } from '../menu';

/** The tabs whose labels don't fit their row. It loads with the first group that needs it. */
@Component({
  selector: 'solvance-tab-menu',
  imports: [NgTemplateOutlet, PressableDirective, SolvanceMenuModule],
  templateUrl: './tab-menu.component.html',
  styles: 'solvance-tab-menu { display: contents; }',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SolvanceTabMenuComponent {
  protected readonly group = inject(TabGroupDirective);

  @Input() tabs: readonly TabDirective[] = [];
  @Input() fitting = 0;
  @Input() activeTab?: TabDirective;
  /** Draws the button that opens the menu. */
  @Input() more?: TemplateRef<unknown>;
}
