/*
 * Lays out the button kinds side by side for viewing. The first block repeats the plain, flat,
 * outlined, disabled and reversed looks for four themes; the rest shows links, sizes, icon buttons
 * and groups. The page holds no state, so all variation comes from the template.
 */
import { Component } from '@angular/core';
import { KvrButtonModule } from './button.module';

/** Accessibility rules that this page may break: some text colours of the fixed palette have too little contrast. */
export const allowed = { 'color-contrast': 'The palette is fixed.' };

/**
 * An `undefined` theme leaves the theme class empty, which shows the default look. Flags are bound
 * as `[flat]="true"` because these inputs don't convert attributes: a bare `flat` would pass an
 * empty string, which counts as false. Text inputs such as `size` and `icon` can be plain
 * attributes. The two `favorite` buttons have no `alt`, so their hidden text falls back to the
 * icon's name. Within a group, `active` marks the chosen button, here "Week".
 */
@Component({
  imports: [KvrButtonModule],
  template: `
    <h1>Button</h1>
    @for (theme of [undefined, 'secondary', 'alert', 'success']; track theme) {
      <div class="gallery-row">
        <button ostrel-button [theme]="theme">Plain</button>
        <button ostrel-button [theme]="theme" [flat]="true">Flat</button>
        <button ostrel-button [theme]="theme" [outline]="true">Outline</button>
        <button ostrel-button [theme]="theme" [disabled]="true">Disabled</button>
      </div>
      <div class="gallery-row gallery-colored">
        <button ostrel-button [theme]="theme" [reverse]="true">Reverse</button>
        <button ostrel-button [theme]="theme" [reverse]="true" [flat]="true">Flat</button>
        <button ostrel-button [theme]="theme" [reverse]="true" [outline]="true">Outline</button>
        <button ostrel-button [theme]="theme" [reverse]="true" [disabled]="true">Disabled</button>
      </div>
    }
    <div class="gallery-row">
      <a ostrel-button href="#" size="sm" icon="add" iconPosition="left">Small link</a>
      <a ostrel-button href="#" icon="add" iconPosition="left" [disabled]="true">Disabled link</a>
      <button ostrel-button size="lg" icon="arrow_upward" iconPosition="right">Large</button>
    </div>
    <div class="gallery-row">
      @for (size of ['xs', 'sm', 'md', 'lg', 'xlg', 'xxlg', 'xxxlg']; track size) {
        <button ostrel-icon-button icon="close" alt="Close" [size]="size"></button>
      }
      <button ostrel-icon-button icon="favorite" theme="alert"></button>
      <button ostrel-icon-button icon="favorite" [disabled]="true"></button>
      <button ostrel-fab-button icon="mode_edit" alt="Edit" size="sm"></button>
      <a ostrel-fab-button href="#" icon="mode_edit" alt="Edit" theme="secondary"></a>
      <button ostrel-fab-button icon="mode_edit" alt="Edit" [disabled]="true"></button>
    </div>
    @for (theme of [undefined, 'alert']; track theme) {
      <ostrel-button-group [theme]="theme">
        <button ostrel-button [flat]="true">Day</button>
        <button ostrel-button [flat]="true" [active]="true">Week</button>
        <button ostrel-button [flat]="true">Month</button>
      </ostrel-button-group>
    }
  `,
})
export default class ButtonPage {}
