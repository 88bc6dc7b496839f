import {
  ChangeDetectionStrategy,
  Component,
  ContentChild,
  Directive,
  forwardRef,
  TemplateRef,
  ViewEncapsulation,
} from '@angular/core';
import { TabDirective } from '~/ui/core';

/** May stand around the text of a tab's label. */
@Directive({ selector: 'ostrel-tab-label', standalone: false })
export class KvrTabLabelDirective {}

@Component({
  selector: 'ostrel-tab-content',
  standalone: false,
  template: '<ng-content />',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrTabContentComponent {
  @ContentChild(TemplateRef) readonly template?: TemplateRef<unknown>;
}

/** A tab: first the template of its label, then its content. */
@Component({
  selector: 'ostrel-tab',
  standalone: false,
  template: `
    @if (visible) {
      <div class="kvr-c-tabs" role="tabpanel"><ng-content select="ostrel-tab-content" /></div>
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [{ provide: TabDirective, useExisting: forwardRef(() => KvrTabComponent) }],
})
export class KvrTabComponent extends TabDirective {
  @ContentChild(KvrTabContentComponent) readonly content?: KvrTabContentComponent;
}
