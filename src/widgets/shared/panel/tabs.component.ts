import {
  ChangeDetectionStrategy,
  Component,
  contentChildren,
  Directive,
  inject,
  Input,
  TemplateRef,
  ViewEncapsulation,
} from '@angular/core';

/** One tab of a panel: `<ng-template mpTab="General">`. */
@Directive({ selector: 'ng-template[mpTab]', standalone: false })
export class MpTabDirective {
  readonly content = inject<TemplateRef<unknown>>(TemplateRef);
  @Input('mpTab') name = '';
}

/** The tabs of a panel. Labels that don't fit their row go on in the next. */
@Component({
  selector: 'mp-tabs',
  standalone: false,
  template: `<solvance-tab-group [attr.id]="groupId || null" tabHeaderPadding="0" tabHeaderMargin="0" [isEqualWidth]="true">
    @for (tab of tabs(); track tab) {
      <solvance-tab>
        <ng-template solvance-tab-label>{{ tab.name }}</ng-template>
        <solvance-tab-content><ng-container [ngTemplateOutlet]="tab.content" /></solvance-tab-content>
      </solvance-tab>
    }
  </solvance-tab-group>`,
  styles: 'mp-tabs .solvance-tabs--header { flex-flow: row wrap; }',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MpTabsComponent {
  @Input() groupId = '';

  protected readonly tabs = contentChildren(MpTabDirective);
}
