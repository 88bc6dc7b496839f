import { ChangeDetectionStrategy, Component, contentChild, Directive, Input, TemplateRef, viewChild } from '@angular/core';

/** Marks the template of a header group that is drawn more than once. */
@Directive({ selector: '[ostrel-table-header-group]', standalone: false })
export class KvrTableHeaderGroupDirective {}

/** A title over several columns. It shows nothing by itself: the table around it draws it. */
@Component({
  selector: 'ostrel-table-header-group',
  standalone: false,
  template: '<ng-template #content><ng-content /></ng-template>',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrTableHeaderGroupComponent {
  private readonly template = contentChild(KvrTableHeaderGroupDirective, { read: TemplateRef });
  private readonly content = viewChild.required('content', { read: TemplateRef });

  @Input() colspan = 1;
  @Input() background?: string;

  get headerGroupTemplate(): TemplateRef<unknown> {
    return this.template() ?? this.content();
  }
}
