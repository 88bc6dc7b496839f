/*
 * Draws one card for each entry of `cards`, with the same picture and text but another theme or
 * alert. The equalizer around them has the same id as the default of the card's
 * `cardAlertEqualizer`, so the alerts get one height although only one has an icon.
 */
import { Component } from '@angular/core';
import { KvrEffectsModule } from '../effects';
import { KvrCardModule } from './card.module';

/** Accessibility rules that this page may break: some text colours of the fixed palette have too little contrast. */
export const allowed = { 'color-contrast': 'The palette is fixed.' };

/**
 * Tracking by index is enough, since the list never changes and its entries have no id.
 */
@Component({
  imports: [KvrCardModule, KvrEffectsModule],
  template: `
    <h1>Card</h1>
    <div
      ostrel-equalizer="cardAlertEqualizer"
      style="display: grid; grid-template-columns: repeat(auto-fit, minmax(240px, 1fr)); gap: 16px"
    >
      @for (card of cards; track $index) {
        <ostrel-card
          topperImageUrl="/ostrel-assets/img/auth-container-bg.png"
          topperCaption="With a caption"
          cardContentBgHover="primary"
          [topperHeight]="120"
          [theme]="card.theme"
          [isHoverShadow]="true"
          [cardAlert]="!!card.alert"
          [cardAlertTheme]="card.alert"
          [cardAlertIcon]="card.icon"
          cardAlertTitle="Check your dose"
          cardAlertMessage="It has changed since yesterday."
        >
          <ostrel-card-header><h2>Tablets</h2></ostrel-card-header>
          <ostrel-card-content>One in the morning, one at night.</ostrel-card-content>
          <ostrel-card-footer><a href="#">More</a></ostrel-card-footer>
        </ostrel-card>
      }
    </div>
  `,
})
export default class CardPage {
  /**
   * Each entry sets only some of the fields. Without `alert`, `!!card.alert` is false and the card
   * shows no alert.
   */
  protected readonly cards = [{ theme: 'secondary' }, { alert: 'error', icon: 'warning' }, { alert: 'info-light' }] as {
    theme?: string;
    alert?: string;
    icon?: string;
  }[];
}
