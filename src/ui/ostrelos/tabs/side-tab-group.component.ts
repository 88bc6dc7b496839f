import { booleanAttribute, ChangeDetectionStrategy, Component, forwardRef, Input, ViewEncapsulation } from '@angular/core';
import { type TabDirective, TabGroupDirective } from '~/ui/core';
import { KvrTabGroupComponent } from './tab-group.component';

/** Labels in a column beside the content of one of them. */
@Component({
  selector: 'ostrel-side-tab-group',
  standalone: false,
  templateUrl: './side-tab-group.component.html',
  styleUrl: './side-tab-group.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [
    { provide: TabGroupDirective, useExisting: forwardRef(() => KvrSideTabGroupComponent) },
    { provide: KvrTabGroupComponent, useExisting: forwardRef(() => KvrSideTabGroupComponent) },
  ],
})
export class KvrSideTabGroupComponent extends KvrTabGroupComponent {
  @Input({ transform: booleanAttribute }) leftBorderDisabled = false;
  @Input({ transform: booleanAttribute }) hideActiveBorder = false;
  /** In pixels; longer content scrolls. */
  @Input() contentMaxWidth?: number;
  @Input() activeTabFontColor?: string;
  @Input() defaultTabFontColor?: string;
  @Input() tabPadding?: string;

  protected labelClasses({ state }: TabDirective): string[] {
    return [
      state && `kvr-c-side-tabs__label--${state}`,
      this.activeTheme && `kvr-t-side-tabs--active--${this.activeTheme}`,
      this.borderTheme && `kvr-t-side-tabs--border--${this.borderTheme}`,
      this.activeBorderTheme && `kvr-t-side-tabs--active-border--${this.activeBorderTheme}`,
    ].filter(name => !!name) as string[];
  }
}
