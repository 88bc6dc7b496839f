/*
 * Dresses the core menu directive in the design system's colours and spacing. Opening and closing
 * stay with the base class; this class adds inputs, turns them into CSS variables and hands the
 * touch and click services to its template.
 */
import {
  booleanAttribute,
  ChangeDetectionStrategy,
  Component,
  EventEmitter,
  inject,
  Input,
  Output,
  ViewEncapsulation,
} from '@angular/core';
import { MenuDirective } from '~/ui/core';
import { SolvanceClickService, type SolvanceStyleMap, SolvanceTouchService, toCssVarMap } from '../styling';

/** A label that opens a panel of entries, drawn above the whole page. */
@Component({
  selector: 'solvance-menu',
  standalone: false,
  templateUrl: './menu.component.html',
  styleUrl: './menu.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SolvanceMenuComponent extends MenuDirective {
  protected readonly clicks = inject(SolvanceClickService);
  protected readonly touches = inject(SolvanceTouchService);
  protected readonly block = 'solvance-menu';

  @Input() color = 'background';
  @Input() onColor = 'on-background';
  @Input() padding = 'small-3';
  @Input() itemPadding = 'small-3';

  // Neither of these has an effect; existing callers still bind them.
  @Input() theme = 'default';
  @Output() readonly formUpdated = new EventEmitter<unknown>();

  /**
   * Stands for the inherited `visible`. A bare `menuVisible` attribute arrives as an empty string,
   * which `booleanAttribute` turns into true.
   */
  @Input({ transform: booleanAttribute })
  get menuVisible(): boolean {
    return this.visible;
  }
  set menuVisible(visible: boolean) {
    this.visible = visible;
  }

  /**
   * `color` fills the background, while `onColor` becomes the text colour.
   */
  protected get styles(): SolvanceStyleMap {
    return toCssVarMap({ padding: this.padding, background: this.color, color: this.onColor });
  }
}
