/*
 * These are the pieces from which a tab is written: a marker for the label, a holder for the
 * content and the tab, which provides itself as the TabDirective that a group can look for. The
 * tab draws its panel only while `visible` is true, and projects nothing but its
 * solvance-tab-content into it.
 */
import { ChangeDetectionStrategy, Component, ContentChild, Directive, forwardRef, TemplateRef } from '@angular/core';
import { TabDirective } from '~/ui/core';

/** Marks the template of a tab's label. */
@Directive({ selector: '[solvance-tab-label], solvance-tab-label', standalone: false })
export class SolvanceTabLabelDirective {}

@Component({
  selector: 'solvance-tab-content',
  standalone: false,
  template: '<ng-content />',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SolvanceTabContentComponent {
  /**
   * Finds an ng-template put inside the content element, and stays undefined when the content is
   * written there directly.
   */
  @ContentChild(TemplateRef) readonly template?: TemplateRef<unknown>;
}

@Component({
  selector: 'solvance-tab',
  standalone: false,
  template: `
    @if (visible) {
      <div class="solvance-tabs" role="tabpanel"><ng-content select="solvance-tab-content" /></div>
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [{ provide: TabDirective, useExisting: forwardRef(() => SolvanceTabComponent) }],
})
export class SolvanceTabComponent extends TabDirective {
  /**
   * Undefined for a tab that has no solvance-tab-content.
   */
  @ContentChild(SolvanceTabContentComponent) readonly content?: SolvanceTabContentComponent;
}
