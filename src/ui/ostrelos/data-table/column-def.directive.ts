import { CdkCellDef, CdkColumnDef, CdkHeaderCellDef } from '@angular/cdk/table';
import { Directive, Input } from '@angular/core';
import { KvrColumnDef } from '../sort';

/** Names a column, and holds the templates of its cells. */
@Directive({
  selector: '[kvrColumnDef]',
  standalone: false,
  providers: [
    { provide: CdkColumnDef, useExisting: KvrColumnDefDirective },
    { provide: KvrColumnDef, useExisting: KvrColumnDefDirective },
  ],
})
export class KvrColumnDefDirective extends CdkColumnDef implements KvrColumnDef {
  @Input('kvrColumnDef')
  override get name(): string {
    return super.name;
  }
  override set name(name: string) {
    super.name = name;
  }

  protected override _updateColumnCssClassName(): void {
    super._updateColumnCssClassName();
    this._columnCssClassName.push(`kvr-c-column-${this.cssClassFriendlyName}`);
  }
}

@Directive({
  selector: '[kvrHeaderCellDef]',
  standalone: false,
  providers: [{ provide: CdkHeaderCellDef, useExisting: KvrHeaderCellDefDirective }],
})
export class KvrHeaderCellDefDirective extends CdkHeaderCellDef {}

@Directive({
  selector: '[kvrCellDef]',
  standalone: false,
  providers: [{ provide: CdkCellDef, useExisting: KvrCellDefDirective }],
})
export class KvrCellDefDirective extends CdkCellDef {}
