import { Component } from '@angular/core';
import { SolvanceSize, SolvanceStylingModule } from '../styling';
import { SolvanceBadgeModule } from './badge.module';

@Component({
  imports: [SolvanceBadgeModule, SolvanceStylingModule],
  template: `
    <h1>Badge</h1>
    @for (color of ['primary', 'secondary', 'danger', 'background-variant']; track color) {
      <div class="gallery-row">
        @for (size of sizes; track size) {
          <solvance-badge [color]="color" [solvanceSize]="size">{{ size }}</solvance-badge>
        }
        <solvance-badge [color]="color">3</solvance-badge>
      </div>
    }
  `,
})
export default class BadgePage {
  protected readonly sizes = [SolvanceSize.small, SolvanceSize.medium, SolvanceSize.large];
}
