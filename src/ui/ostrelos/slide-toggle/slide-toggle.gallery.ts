import { Component } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { KvrSlideToggleModule } from './slide-toggle.module';

/** Accessibility rules that this page may break: some text colours of the fixed palette have too little contrast. */
export const allowed = { 'color-contrast': 'The palette is fixed.' };

@Component({
  imports: [KvrSlideToggleModule, FormsModule],
  template: `
    <h1>Slide toggle</h1>
    @for (checked of [false, true]; track checked) {
      <div class="gallery-row">
        <ostrel-slide-toggle [checked]="checked">Remind me</ostrel-slide-toggle>
        <ostrel-slide-toggle [checked]="checked" labelPosition="before">Label first</ostrel-slide-toggle>
        <ostrel-slide-toggle [checked]="checked" [disabled]="true">Disabled</ostrel-slide-toggle>
        <ostrel-slide-toggle [checked]="checked" ariaLabel="Without a visible label" />
      </div>
    }
    <div class="gallery-row">
      @for (theme of ['secondary', 'accent1', 'black', 'white', 'primary-alt']; track theme) {
        <ostrel-slide-toggle checked textTheme="secondary" [theme]="theme">{{ theme }}</ostrel-slide-toggle>
      }
    </div>
    <div style="width: 200px">
      <ostrel-slide-toggle [(ngModel)]="active">A label that is longer than its place ({{ active }})</ostrel-slide-toggle>
    </div>
  `,
})
export default class SlideTogglePage {
  protected active = true;
}
