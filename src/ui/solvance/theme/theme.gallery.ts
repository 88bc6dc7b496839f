/*
 * Shows the built-in themes under each other, a row of colour samples for each. Every row gets its
 * own theme through the directive, so the rows don't affect one another.
 */
import { Component } from '@angular/core';
import { SolvanceThemeModule } from './theme.module';
import { SOLVANCE_THEMES } from './themes';

/** The themes as they are, pairs of colours that are hard to read included. */
export const allowed = { 'color-contrast': 'It shows every colour with its own text colour.' };

@Component({
  imports: [SolvanceThemeModule],
  template: `
    <h1>Theme</h1>
    @for (theme of themes; track theme.key) {
      <h2>{{ theme.key }}</h2>
      <div class="gallery-row" [theme]="theme.key">
        @for (color of theme.colors; track color) {
          <span [style]="{ padding: '8px', color: 'var(--on-' + color + ')', background: 'var(--' + color + ')' }">{{
            color
          }}</span>
        }
      </div>
    }
  `,
})
export default class ThemePage {
  /**
   * Keeps the colours that have a text colour to go with them: `--primary` stays if there is an
   * `--on-primary`, and is listed as "primary".
   */
  protected readonly themes = [...SOLVANCE_THEMES].map(([key, { colorProps }]) => ({
    key,
    colors: Object.keys(colorProps)
      .filter(name => `--on-${name.slice(2)}` in colorProps)
      .map(name => name.slice(2)),
  }));
}
