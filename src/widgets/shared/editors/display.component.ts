/*
 * Supplies what the panel for a block's box needs besides its markup, and hands that panel to
 * other modules. The base class brings the record being edited and the event that reports a
 * change. The class here adds the style constants and lists of their values, since a template can
 * reach the members of its component but not the imports of its module file.
 */
import { ChangeDetectionStrategy, Component, NgModule, ViewEncapsulation } from '@angular/core';
import { MpPanelModule } from '../panel/panel.module';
import { Display, Float, Overflow, TextAlign, TextOverflow, Wrap, type DisplayStyleConfig } from '../styles';
import { MpPropertyBaseComponent } from './property-base.component';

/** Edits the box of a block: its size, background and border, and how it treats text that is too long. */
@Component({
  selector: 'mp-display',
  standalone: false,
  templateUrl: './display.component.html',
  styleUrl: './display.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MpDisplayComponent extends MpPropertyBaseComponent<DisplayStyleConfig> {
  protected readonly displays = Display;
  protected readonly TextOverflow = TextOverflow;
  /**
   * Object.values keeps the order in which the keys are declared, so reordering a constant
   * reorders its list.
   */
  protected readonly displaysValues: readonly string[] = Object.values(Display);
  protected readonly textAlignsValues: readonly string[] = Object.values(TextAlign);
  protected readonly overflowValues: readonly string[] = Object.values(Overflow);
  protected readonly textOverflowValues: readonly string[] = Object.values(TextOverflow);
  protected readonly wrapValues: readonly string[] = Object.values(Wrap);
  protected readonly floatValues: readonly string[] = Object.values(Float);
}

@NgModule({ declarations: [MpDisplayComponent], imports: [MpPanelModule], exports: [MpDisplayComponent] })
export class MpDisplayModule {}
