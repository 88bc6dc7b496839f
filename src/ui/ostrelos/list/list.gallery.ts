/*
 * Shows the lists side by side on one gallery page: plain, dense with a theme, and as navigation,
 * then three horizontal ones. All of them repeat the same names, so the differences come from the
 * inputs and from how the items are written.
 */
import { Component } from '@angular/core';
import { KvrListModule } from './list.module';

/** Accessibility rules that this page may break: some text colours of the fixed palette have too little contrast. */
export const allowed = { 'color-contrast': 'The palette is fixed.' };

/**
 * Bare attributes such as `dense` arrive as an empty string, which `booleanAttribute` turns into
 * true.
 */
@Component({
  imports: [KvrListModule],
  template: `
    <h1>Lists</h1>
    <div class="gallery-row" style="align-items: flex-start; gap: 48px">
      <ostrel-list>
        @for (name of names; track name) {
          <ostrel-list-item>{{ name }}</ostrel-list-item>
        }
      </ostrel-list>
      <ostrel-list dense theme="error">
        @for (name of names; track name) {
          <ostrel-list-item>{{ name }}</ostrel-list-item>
        }
      </ostrel-list>
      <ostrel-nav-list itemblock>
        @for (name of names; track name) {
          <ostrel-list-item
            ><a href="#">{{ name }}</a></ostrel-list-item
          >
        }
      </ostrel-nav-list>
    </div>

    <h2>In a line</h2>
    <ostrel-list horizontal>
      @for (name of names; track name) {
        <ostrel-list-item>{{ name }}</ostrel-list-item>
      }
    </ostrel-list>
    <ostrel-list horizontal pipes>
      @for (name of names; track name) {
        <a ostrel-list-item href="#">{{ name }}</a>
      }
    </ostrel-list>
    <ostrel-list horizontal pipes dense theme="primary">
      @for (name of names; track name) {
        <ostrel-list-item>{{ name }}</ostrel-list-item>
      }
    </ostrel-list>
  `,
})
export default class ListPage {
  /**
   * The loops track by the name itself, so the names must stay distinct.
   */
  protected readonly names = ['Medications', 'Appointments', 'Notes'];
}
