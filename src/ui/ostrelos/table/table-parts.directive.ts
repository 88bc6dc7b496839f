import { ChangeDetectionStrategy, Component, Directive, Input, TemplateRef, viewChild } from '@angular/core';

/** The template of a row's cells. It gets the `row`, all columns as `column`, and the place as `index`. */
@Directive({ selector: '[ostrel-table-row]', standalone: false })
export class KvrTableRowDirective {
  @Input() isHighlightedRow = false;
}

/** The template of the cells of a row between the header and the others. */
@Directive({ selector: '[ostrel-table-sub-header-row]', standalone: false })
export class KvrTableSubHeaderRowDirective {}

/** The template of an additional last row, which says that more rows are on their way. */
@Directive({ selector: '[ostrel-table-body-preloader]', standalone: false })
export class KvrTableBodyPreloaderDirective {}

@Component({
  selector: '[ostrel-table-footer]',
  standalone: false,
  template: '<ng-content />',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrTableFooterComponent {}

/** Keeps its content as a template for whoever asks, and shows nothing by itself. */
@Component({
  selector: 'ostrel-table-value',
  standalone: false,
  template: '<ng-template #content><ng-content /></ng-template>',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrTableValueComponent {
  readonly content = viewChild.required('content', { read: TemplateRef });

  @Input() colNum?: number;

  get itemTemplate(): TemplateRef<unknown> {
    return this.content();
  }
}
