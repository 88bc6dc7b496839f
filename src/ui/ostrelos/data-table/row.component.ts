import { CdkHeaderRow, CdkHeaderRowDef, CdkRow, CdkRowDef } from '@angular/cdk/table';
import { booleanAttribute, ChangeDetectionStrategy, Component, Directive, Input, ViewEncapsulation } from '@angular/core';

@Component({
  selector: 'ostrel-header-row',
  standalone: false,
  template: '<ng-container cdkCellOutlet />',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.Default,
  providers: [{ provide: CdkHeaderRow, useExisting: KvrHeaderRowComponent }],
  host: { class: 'kvr-c-data-table-header-row' },
})
export class KvrHeaderRowComponent extends CdkHeaderRow {}

@Component({
  selector: 'ostrel-row',
  standalone: false,
  template: '<ng-container cdkCellOutlet />',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.Default,
  providers: [{ provide: CdkRow, useExisting: KvrRowComponent }],
  host: { class: 'kvr-c-data-table-row' },
})
export class KvrRowComponent extends CdkRow {}

/** Says which columns the header shows, in their order. */
@Directive({
  selector: '[kvrHeaderRowDef]',
  standalone: false,
  providers: [{ provide: CdkHeaderRowDef, useExisting: KvrHeaderRowDefDirective }],
})
export class KvrHeaderRowDefDirective extends CdkHeaderRowDef {
  @Input('kvrHeaderRowDef') override columns: Iterable<string> = [];

  /** Keeps the header in view. */
  @Input({ alias: 'kvrHeaderRowDefSticky', transform: booleanAttribute })
  override get sticky(): boolean {
    return super.sticky;
  }
  override set sticky(sticky: boolean) {
    super.sticky = sticky;
  }
}

/** Says which columns the rows show, in their order. */
@Directive({
  selector: '[kvrRowDef]',
  standalone: false,
  providers: [{ provide: CdkRowDef, useExisting: KvrRowDefDirective }],
})
export class KvrRowDefDirective<T> extends CdkRowDef<T> {
  @Input('kvrRowDefColumns') override columns: Iterable<string> = [];
}
