import { Component } from '@angular/core';
import { SolvanceIconModule } from './icon.module';

@Component({
  imports: [SolvanceIconModule],
  template: `
    <h1>Icon</h1>
    <div class="gallery-row">
      @for (size of ['small-4', 'small-5', 'medium', 'medium-3']; track size) {
        <solvance-icon icon="settings" [size]="size" [ariaTitle]="size" />
      }
    </div>
    <div class="gallery-row">
      @for (color of ['primary', 'secondary', 'danger', 'support', undefined]; track color) {
        <solvance-icon icon="arrow-left-outline" iconSheet="navigation" [color]="color" ariaTitle="stroked" />
        <solvance-icon icon="add" iconSheet="legacy_kvrui" [color]="color" ariaTitle="filled" />
      }
    </div>
  `,
})
export default class IconPage {}
