import { ChangeDetectionStrategy, Component, NgModule } from '@angular/core';
import { MpPanelModule } from '../panel/panel.module';
import { MpPropertyBaseComponent } from './property-base.component';

export interface ConditionConfig {
  hideIf?: string;
}

/** Edits when a block is hidden: by an expression over the data of its page. */
@Component({
  selector: 'mp-condition',
  standalone: false,
  template: `<mp-fields (changed)="changed.emit()">
    <mp-text-field label="Hide condition" [(value)]="config.hideIf" />
  </mp-fields>`,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MpConditionComponent extends MpPropertyBaseComponent<ConditionConfig> {}

@NgModule({ declarations: [MpConditionComponent], imports: [MpPanelModule], exports: [MpConditionComponent] })
export class MpConditionModule {}
