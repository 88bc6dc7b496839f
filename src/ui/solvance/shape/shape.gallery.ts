/*
 * Shows the shape in three sizes around initials, then with a thicker border around an icon, as a
 * square around a digit, and as a triangle with no content. The page class is empty, since the
 * template holds all values.
 */
import { Component } from '@angular/core';
import { SolvanceIconModule } from '../icon';
import { SolvanceShapeModule } from './shape.module';

@Component({
  imports: [SolvanceIconModule, SolvanceShapeModule],
  template: `
    <h1>Shape</h1>
    <div class="gallery-row">
      @for (size of ['medium', 'medium-3', 'large']; track size) {
        <solvance-shape [size]="size">AL</solvance-shape>
      }
      <solvance-shape color="surface" onColor="primary" borderColor="primary" borderWidth="2px">
        <solvance-icon icon="check" iconSheet="legacy_kvrui" size="small-5" ariaTitle="Done" />
      </solvance-shape>
      <solvance-shape shape="square" color="secondary" onColor="on-secondary">3</solvance-shape>
      <solvance-shape shape="triangle" color="danger" />
    </div>
  `,
})
export default class ShapePage {}
