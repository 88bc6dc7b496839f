/*
 * Edits where a block stands through two groups of fields. A field reports to the nearest
 * mp-fields around it, so each group has to pass `changed` on; without the second binding, a new
 * Top would be stored but not reported. The z-index is stored as a number, or as null once
 * emptied, while the other keys are written as text.
 */
import { ChangeDetectionStrategy, Component, NgModule } from '@angular/core';
import { MpPanelModule } from '../panel/panel.module';
import type { PositionStyleConfig } from '../styles';
import { MpPropertyBaseComponent } from './property-base.component';

/** Edits the position of a block that doesn't follow the one before it. */
@Component({
  selector: 'mp-position',
  standalone: false,
  template: `<mp-fields [columns]="2" (changed)="changed.emit()">
      <mp-text-field label="Position" [(value)]="config.position" />
      <mp-number-field label="Z-Index" [(value)]="config.zIndex" />
    </mp-fields>
    <mp-fields [columns]="2" (changed)="changed.emit()">
      <mp-text-field label="Top" [(value)]="config.top" />
      <mp-text-field label="Right" [(value)]="config.right" />
      <mp-text-field label="Bottom" [(value)]="config.bottom" />
      <mp-text-field label="Left" [(value)]="config.left" />
    </mp-fields>`,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MpPositionComponent extends MpPropertyBaseComponent<PositionStyleConfig> {}

@NgModule({ declarations: [MpPositionComponent], imports: [MpPanelModule], exports: [MpPositionComponent] })
export class MpPositionModule {}
