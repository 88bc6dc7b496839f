/*
 * Binds seven text fields to the font keys of a block's record. What is typed is stored as it
 * stands, with no unit added and nothing checked: typing 16 as the size stores the text 16, not
 * 16px.
 */
import { ChangeDetectionStrategy, Component, NgModule } from '@angular/core';
import { MpPanelModule } from '../panel/panel.module';
import type { FontStyleConfig } from '../styles';
import { MpPropertyBaseComponent } from './property-base.component';

/** Edits the font of a block's text. */
@Component({
  selector: 'mp-font',
  standalone: false,
  template: `<mp-fields (changed)="changed.emit()">
    <mp-text-field label="Font Size" [(value)]="config.fontSize" />
    <mp-text-field label="Font Color" [(value)]="config.fontColor" />
    <mp-text-field label="Font Weight" [(value)]="config.fontWeight" />
    <mp-text-field label="Font Style" [(value)]="config.fontStyle" />
    <mp-text-field label="Font Family" [(value)]="config.fontFamily" />
    <mp-text-field label="Line Height" [(value)]="config.lineHeight" />
    <mp-text-field label="Letter Spacing" [(value)]="config.letterSpacing" />
  </mp-fields>`,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MpFontComponent extends MpPropertyBaseComponent<FontStyleConfig> {}

/**
 * The import supplies mp-fields and mp-text-field; without it Angular can't compile the template.
 */
@NgModule({ declarations: [MpFontComponent], imports: [MpPanelModule], exports: [MpFontComponent] })
export class MpFontModule {}
