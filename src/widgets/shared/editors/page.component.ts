import { ChangeDetectionStrategy, Component, EventEmitter, Input, NgModule, Output } from '@angular/core';
import { QuarlModule, type Block, type SlotConfig } from 'trdx-ostrelos-ui-widget-core';
import type { PageContent } from '../nested-page';

/** A page within a block's configuration, into which the designer drops blocks. */
@Component({
  selector: 'mp-page',
  standalone: false,
  template: `<p>Drag blocks into the dropzone below</p>
    <quarl-renderer [useParent]="true" [slotConfig]="drawn" (configChange)="store($event)" />`,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MpPageComponent {
  protected drawn: PageContent = [];
  private reported?: Block[];

  /** Content that this editor has just reported is drawn already. */
  @Input()
  set content(content: PageContent | undefined) {
    if (content !== this.reported) this.drawn = content ?? [];
  }
  @Output() readonly contentChange = new EventEmitter<Block[]>();

  protected store({ page }: SlotConfig): void {
    this.reported = page;
    this.contentChange.emit(page);
  }
}

@NgModule({ declarations: [MpPageComponent], imports: [QuarlModule], exports: [MpPageComponent] })
export class MpPageModule {}
