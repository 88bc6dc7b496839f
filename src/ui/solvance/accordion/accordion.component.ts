import { CdkAccordion } from '@angular/cdk/accordion';
import {
  booleanAttribute,
  ChangeDetectionStrategy,
  Component,
  forwardRef,
  InjectionToken,
  Input,
  ViewEncapsulation,
} from '@angular/core';

/** The accordion around an item. Items provide undefined here, so that items nested in their content don't join it. */
export const SOLVANCE_ACCORDION = new InjectionToken<SolvanceAccordionComponent>('SOLVANCE_ACCORDION');

/** Items that fold: one open at a time, or several with `multi`. */
@Component({
  selector: 'solvance-accordion',
  standalone: false,
  template: '<ng-content />',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [{ provide: SOLVANCE_ACCORDION, useExisting: forwardRef(() => SolvanceAccordionComponent) }],
  host: { class: 'solvance-accordion', '[class.solvance-accordion--multi]': 'multi' },
})
export class SolvanceAccordionComponent extends CdkAccordion {
  @Input() togglePosition: 'before' | 'after' = 'after';
  @Input({ transform: booleanAttribute }) hideToggle = false;

  /** Like `openAll`, it has an effect only with `multi`. */
  override closeAll(): void {
    if (this.multi) super.closeAll();
  }
}
