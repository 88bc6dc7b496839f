import { ChangeDetectionStrategy, Component } from '@angular/core';
import { WidgetBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import { entries } from '../shared/slots';

export interface AccordionConfig {
  numberOfAccordionItems?: number | null;
  hideToggle?: boolean;
  togglePositionAfter?: boolean;
}

/** Items that fold, each with blocks in its header and in its content. One is open at a time. */
@Component({
  template: `<solvance-accordion
    [hideToggle]="config.hideToggle"
    [togglePosition]="config.togglePositionAfter ? 'after' : 'before'"
  >
    @for (entry of entries(config.numberOfAccordionItems); track $index) {
      <solvance-accordion-item #item>
        <solvance-accordion-item-header>
          <quarl-slot [name]="'accordion-item-header-' + $index" />
          <solvance-accordion-item-toggle>
            <solvance-icon
              iconSheet="legacy_kvrui"
              color="on-surface"
              size="small-5"
              ariaHidden="true"
              [icon]="item.expanded ? 'keyboard_arrow_up' : 'keyboard_arrow_down'"
            />
          </solvance-accordion-item-toggle>
        </solvance-accordion-item-header>
        <solvance-accordion-item-content>
          <quarl-slot [name]="'accordion-item-content-' + $index" />
        </solvance-accordion-item-content>
      </solvance-accordion-item>
    }
  </solvance-accordion>`,
  standalone: false,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AccordionWidgetComponent extends WidgetBaseComponent<AccordionConfig> {
  override readonly __slottable = true;
  override readonly __databound = true;

  protected readonly entries = entries;
}
