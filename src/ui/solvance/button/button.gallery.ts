import { Component } from '@angular/core';
import { SolvanceButtonVariant, SolvanceSize, SolvanceStylingModule } from '../styling';
import { SolvanceButtonModule } from './button.module';

@Component({
  imports: [SolvanceButtonModule, SolvanceStylingModule],
  template: `
    <h1>Button</h1>
    @for (variant of variants; track variant) {
      <div class="gallery-row" [class.gallery-colored]="variant.endsWith('reverse')">
        @let label = variant.startsWith('circle') ? 'A' : variant;
        <button solvance-button [variant]="variant">{{ label }}</button>
        <button solvance-button [variant]="variant" color="secondary">{{ label }}</button>
        <button solvance-button [variant]="variant" disabled>{{ label }}</button>
        <button solvance-button [variant]="variant" icon="add" iconSheet="legacy_kvrui" aria-label="Add"></button>
      </div>
    }
    <div class="gallery-row">
      @for (size of sizes; track size) {
        <button solvance-button variant="basic" [solvanceSize]="size" icon="arrow-left">{{ size }}</button>
      }
    </div>
    <button solvance-button variant="outline" [expand]="true" icon="e-add-outline" iconSheet="action" iconPosition="right">
      expand
    </button>
  `,
})
export default class ButtonPage {
  protected readonly variants = Object.values(SolvanceButtonVariant);
  protected readonly sizes = Object.values(SolvanceSize);
}
