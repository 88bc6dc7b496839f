/*
 * Shows the text badge and the social badge with their defaults and with variations. The first
 * loop draws one badge per size, all with the same text and theme, so that only the size differs.
 * The second gives each network its own class through `customClass`, while the icon stays the
 * same.
 */
import { Component } from '@angular/core';
import { KvrBadgeModule } from './badge.module';

/** Accessibility rules that this page may break: some text colours of the fixed palette have too little contrast. */
export const allowed = { 'color-contrast': 'The palette is fixed.' };

@Component({
  imports: [KvrBadgeModule],
  template: `
    <h1>Badge</h1>
    <div class="gallery-row">
      <ostrel-badge>default</ostrel-badge>
      @for (size of ['xxsm', 'xsm', 'sm', 'md', 'lg', 'xlg', 'xxlg', 'xxxlg']; track size) {
        <ostrel-badge theme="success" borderTheme="success-dark" [size]="size">7</ostrel-badge>
      }
    </div>
    <h2>Social badge</h2>
    <div class="gallery-row">
      <ostrel-social-badge href="#" icon="favorite" alt="Friends" />
      <ostrel-social-badge href="#" icon="favorite" alt="Friends" circleSize="lg" circleTheme="alert" iconSize="lg" />
      @for (network of ['linkedin', 'twitter', 'facebook', 'youtube']; track network) {
        <ostrel-social-badge href="#" icon="share" [alt]="network" [customClass]="'kvr-c-social-badge--' + network" />
      }
    </div>
  `,
})
export default class BadgePage {}
