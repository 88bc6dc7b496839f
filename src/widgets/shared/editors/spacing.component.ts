/*
 * Binds the four sides of margin and of padding to eight separate keys, so setting one side leaves
 * the others as they were: typing 1px under Margin Top writes just `marginTop`. A field has to
 * stand inside an mp-fields, which it injects when it is created; placed beside the line between
 * the two groups, it would fail for want of a provider.
 */
import { ChangeDetectionStrategy, Component, NgModule } from '@angular/core';
import { MpPanelModule } from '../panel/panel.module';
import type { SpacingStyleConfig } from '../styles';
import { MpPropertyBaseComponent } from './property-base.component';

/** Edits the margin and the padding of a block. */
@Component({
  selector: 'mp-spacing',
  standalone: false,
  template: `<mp-fields [columns]="2" (changed)="changed.emit()">
      <mp-text-field label="Margin Top" [(value)]="config.marginTop" />
      <mp-text-field label="Margin Right" [(value)]="config.marginRight" />
      <mp-text-field label="Margin Bottom" [(value)]="config.marginBottom" />
      <mp-text-field label="Margin Left" [(value)]="config.marginLeft" />
    </mp-fields>
    <hr />
    <mp-fields [columns]="2" (changed)="changed.emit()">
      <mp-text-field label="Padding Top" [(value)]="config.paddingTop" />
      <mp-text-field label="Padding Right" [(value)]="config.paddingRight" />
      <mp-text-field label="Padding Bottom" [(value)]="config.paddingBottom" />
      <mp-text-field label="Padding Left" [(value)]="config.paddingLeft" />
    </mp-fields>`,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MpSpacingComponent extends MpPropertyBaseComponent<SpacingStyleConfig> {}

@NgModule({ declarations: [MpSpacingComponent], imports: [MpPanelModule], exports: [MpSpacingComponent] })
export class MpSpacingModule {}
