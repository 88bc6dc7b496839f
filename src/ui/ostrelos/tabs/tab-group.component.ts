import { ChangeDetectionStrategy, Component, forwardRef, inject, ViewEncapsulation } from '@angular/core';
import { TabGroupDirective } from '~/ui/core';
import { KvrWindowResizeService } from '../foundation';

/** A row of labels over the content of one of them. */
@Component({
  selector: 'ostrel-tab-group',
  standalone: false,
  templateUrl: './tab-group.component.html',
  styleUrl: './tab-group.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [{ provide: TabGroupDirective, useExisting: forwardRef(() => KvrTabGroupComponent) }],
})
export class KvrTabGroupComponent extends TabGroupDirective {
  protected readonly resizes = inject(KvrWindowResizeService).resizeObservable$;

  protected get themeClasses(): string[] {
    return [
      this.theme && `kvr-t-tabs--${this.theme}`,
      this.activeTheme && `kvr-t-tabs--active--${this.activeTheme}`,
      this.borderTheme && `kvr-t-tabs--border--${this.borderTheme}`,
      this.activeBorderTheme && `kvr-t-tabs--active-border--${this.activeBorderTheme}`,
    ].filter(Boolean);
  }
}
