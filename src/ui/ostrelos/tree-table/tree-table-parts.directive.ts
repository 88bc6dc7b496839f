import { ChangeDetectionStrategy, Component, Directive, Input } from '@angular/core';
import { KvrTableValueComponent } from '../table';

/** The template of the cells after the first. */
@Directive({ selector: '[ostrel-tree-table-row]', standalone: false })
export class KvrTreeTableRowDirective {
  @Input() isHighlightedRow = false;
}

/** The template of what stands in the first cell. */
@Directive({ selector: '[ostrel-tree-table-node]', standalone: false })
export class KvrTreeTableNodeDirective {}

/** The template of a whole row without children. */
@Directive({ selector: '[ostrel-tree-table-leaf]', standalone: false })
export class KvrTreeTableLeafDirective {}

/** The template of the cells of a row between the header and the others. */
@Directive({ selector: '[ostrel-tree-table-sub-header-row]', standalone: false })
export class KvrTreeTableSubHeaderRowDirective {}

@Component({
  selector: 'ostrel-tree-table-footer',
  standalone: false,
  template: '<ng-content />',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrTreeTableFooterComponent {}

@Component({
  selector: 'ostrel-tree-table-value',
  standalone: false,
  template: '<ng-template #content><ng-content /></ng-template>',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrTreeTableValueComponent extends KvrTableValueComponent {}
