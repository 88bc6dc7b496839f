import { CdkCell, CdkHeaderCell } from '@angular/cdk/table';
import { Directive } from '@angular/core';

@Directive({
  selector: 'ostrel-header-cell',
  standalone: false,
  providers: [{ provide: CdkHeaderCell, useExisting: KvrHeaderCellDirective }],
  host: { class: 'kvr-c-data-table-header-cell' },
})
export class KvrHeaderCellDirective extends CdkHeaderCell {}

@Directive({
  selector: 'ostrel-cell',
  standalone: false,
  providers: [{ provide: CdkCell, useExisting: KvrCellDirective }],
  // A binding, since the constructor of `CdkCell` sets a role that would replace a static attribute.
  host: { class: 'kvr-c-data-table-cell', '[attr.role]': "'gridcell'" },
})
export class KvrCellDirective extends CdkCell {}
