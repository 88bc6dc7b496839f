import { Component } from '@angular/core';
import { SolvanceSize, SolvanceStylingModule } from '../styling';
import { SolvanceChipModule } from './chip.module';

@Component({
  imports: [SolvanceChipModule, SolvanceStylingModule],
  template: `
    <h1>Chip</h1>
    <div class="gallery-row">
      @for (size of sizes; track size) {
        <solvance-chip [solvanceSize]="size" color="secondary">{{ size }}</solvance-chip>
        <solvance-chip [solvanceSize]="size" color="primary" isRemovable>{{ size }}</solvance-chip>
      }
    </div>
    <div class="gallery-row">
      @for (name of names; track name) {
        <solvance-chip tabindex="0" color="background-variant" isRemovable (onDismissClick)="drop(name)">{{
          name
        }}</solvance-chip>
      } @empty {
        All dismissed
      }
    </div>
  `,
})
export default class ChipPage {
  protected readonly sizes = [SolvanceSize.small, SolvanceSize.medium, SolvanceSize.large];
  protected names = ['Aspirin', 'Ibuprofen', 'Vitamin D'];

  protected drop(name: string): void {
    // Compares by name, which is also the `track` key, so the names must stay unique.
    this.names = this.names.filter(other => other !== name);
  }
}
