import { ChangeDetectionStrategy, Component } from '@angular/core';
import { WidgetBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import { getSpacingStyles, type SpacingStyleConfig, type StyleMap } from '../shared/styles';
import type { SelectionOption } from './selection.component';

export type SelectorConfig = SpacingStyleConfig & {
  /** The label of the first chip, which stands for no choice. */
  defaultFilterLabel?: string;
  defaultTheme?: string;
  activeTheme?: string;
};

/** A bar of chips, whose choice other blocks of the page read. */
@Component({
  template: `<div [style]="styles">
    <mp-selection
      [options]="categories"
      [control]="controlMap['$main']"
      [defaultTheme]="config.defaultTheme"
      [selectedTheme]="config.activeTheme"
    />
  </div>`,
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'qrl-c-line' },
})
export class SelectorWidgetComponent extends WidgetBaseComponent<SelectorConfig> {
  override readonly __databound = true;

  get styles(): StyleMap {
    return getSpacingStyles(this.config);
  }

  get categories(): SelectionOption[] {
    const value = this.data['$categories'];
    const items = Array.isArray(value) ? value : value ? [value] : [];
    return [{ label: this.config.defaultFilterLabel, value: null }, ...items.map(toOption)];
  }
}

function toOption(item: unknown): SelectionOption {
  const { label, value } = (item ?? {}) as Partial<SelectionOption>;
  const shown = label ?? (typeof item === 'object' ? JSON.stringify(item) : String(item));
  return { label: shown, value: value ?? shown };
}
