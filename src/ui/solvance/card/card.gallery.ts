/*
 * A page of cards in two rows: the first goes through the shadow levels, where "0" shows a card
 * without one, and the second through colours, a gradient, reversed content and a top border.
 */
import { Component } from '@angular/core';
import { SolvanceCardModule } from './card.module';

/**
 * In the second row `headerPadding` alone reaches all four sides, as no single side is set.
 * `reverseContentColor` needs no value, because `booleanAttribute` reads the bare attribute as
 * true. Cards that leave out a part show only the sections they fill.
 */
@Component({
  imports: [SolvanceCardModule],
  template: `
    <h1>Card</h1>
    <div class="gallery-row">
      @for (elevation of ['1', '2', '3', '0']; track elevation) {
        <solvance-card [elevation]="elevation">
          <solvance-card-header>Elevation {{ elevation }}</solvance-card-header>
          <solvance-card-content>Take one tablet in the morning.</solvance-card-content>
          <solvance-card-footer>Next: tomorrow, 8:00</solvance-card-footer>
        </solvance-card>
      }
    </div>
    <div class="gallery-row">
      <solvance-card headerColor="primary" headerPadding="small-4" contentMinHeight="zero">
        <solvance-card-header>Coloured header</solvance-card-header>
        <solvance-card-content>Content</solvance-card-content>
      </solvance-card>
      <solvance-card color="gradient">
        <solvance-card-content>Gradient</solvance-card-content>
      </solvance-card>
      <solvance-card reverseContentColor>
        <solvance-card-content>Reversed</solvance-card-content>
      </solvance-card>
      <solvance-card borderTopWidth="small-2" borderTopStyle="solid" borderTopColor="primary">
        <solvance-card-header>Top border</solvance-card-header>
        <solvance-card-content>Content</solvance-card-content>
      </solvance-card>
    </div>
  `,
})
export default class CardPage {}
