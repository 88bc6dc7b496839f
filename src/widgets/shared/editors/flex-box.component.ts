/*
 * Binds three drop-down lists straight to the keys of the block's record, so a choice changes that
 * record in place rather than a copy. A field writes its key first and then notifies the mp-fields
 * around it, so whoever hears `changed` already finds the new value in `config`.
 */
import { ChangeDetectionStrategy, Component, NgModule } from '@angular/core';
import { MpPanelModule } from '../panel/panel.module';
import { FlexAlign, FlexDirection, type FlexBoxStyleConfig } from '../styles';
import { MpPropertyBaseComponent } from './property-base.component';

/** Edits how a flex box lays out the blocks in it. */
@Component({
  selector: 'mp-flex-box',
  standalone: false,
  template: `<mp-fields [columns]="2" (changed)="changed.emit()">
    <mp-select-field label="Justify Content" [clear]="false" [options]="flexAlignValues" [(value)]="config.justifyContent" />
    <mp-select-field label="Align Items" [clear]="false" [options]="flexAlignValues" [(value)]="config.alignItems" />
    <mp-select-field label="Flex Direction" [clear]="false" [options]="flexDirectionValues" [(value)]="config.flexDirection" />
  </mp-fields>`,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MpFlexBoxComponent extends MpPropertyBaseComponent<FlexBoxStyleConfig> {
  /**
   * Serves both Justify Content and Align Items, so a value added to FlexAlign turns up in both
   * lists.
   */
  protected readonly flexAlignValues: readonly string[] = Object.values(FlexAlign);
  protected readonly flexDirectionValues: readonly string[] = Object.values(FlexDirection);
}

@NgModule({ declarations: [MpFlexBoxComponent], imports: [MpPanelModule], exports: [MpFlexBoxComponent] })
export class MpFlexBoxModule {}
