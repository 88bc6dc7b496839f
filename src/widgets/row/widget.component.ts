import { ChangeDetectionStrategy, Component, ViewEncapsulation } from '@angular/core';
import { WidgetBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import { getBoxStyles, type BoxStyleConfig, type StyleMap } from '../shared/styles';

export type RowConfig = BoxStyleConfig &
  Partial<Record<`column${number}ClassProps`, string | null>> & {
    numColumns?: number | string;
    horizontalAlignment?: string;
    verticalAlignment?: string;
    collapse?: boolean;
    horizontalScroll?: boolean;
  };

/** Up to twelve columns side by side, each a slot of its own. */
@Component({
  template: `<div class="ostrel-row-widget row expanded" [class]="_getClassesForRow()" [style]="styles">
    @for (column of config.numColumns | numberColumns; track $index) {
      <div class="column" [class]="_getClassForColumn($index + 1)">
        <quarl-slot
          [name]="'col' + $index"
          [class.ostrel-row-widget__horizontal-scroll]="config.horizontalScroll"
          [style.display]="config.horizontalScroll ? 'flex' : null"
          [style.padding-top]="config.paddingTop"
          [style.padding-right]="config.paddingRight"
          [style.padding-bottom]="config.paddingBottom"
          [style.padding-left]="config.paddingLeft"
        />
      </div>
    }
  </div>`,
  styleUrl: './widget.component.css',
  standalone: false,
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RowWidgetComponent extends WidgetBaseComponent<RowConfig> {
  override readonly __slottable = true;

  get styles(): StyleMap {
    return getBoxStyles(this.config);
  }

  _getClassesForRow(): string[] {
    const { horizontalAlignment = '', verticalAlignment = '', collapse } = this.config;
    return `${horizontalAlignment} ${verticalAlignment} ${collapse ? 'is-collapse-child' : ''}`.split(/\s+/).filter(Boolean);
  }

  /** The classes of a column, counted from 1, where the slots count from 0. An empty text means none. */
  _getClassForColumn(column: number): string {
    return this.config[`column${column}ClassProps`] ?? `small-${12 / Number(this.config.numColumns)}`;
  }
}
