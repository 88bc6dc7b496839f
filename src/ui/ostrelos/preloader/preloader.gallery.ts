import { Component } from '@angular/core';
import { KvrButtonModule } from '../button';
import { KvrPreloaderModule } from './preloader.module';

/** Accessibility rules that this page may break: some text colours of the fixed palette have too little contrast. */
export const allowed = { 'color-contrast': 'The palette is fixed.' };

@Component({
  imports: [KvrPreloaderModule, KvrButtonModule],
  template: `
    <h1>Preloader</h1>
    <div class="gallery-row">
      <ostrel-preloader loadingTitle="One moment" loadingMessage="Your notes are on their way" loadingProgress="40 %">
        <div style="width: 310px; height: 260px">Content</div>
      </ostrel-preloader>
      <ostrel-preloader
        loadingMessage="On a light ground"
        loadingMessagePosition="left"
        preloaderOverlayBg="#eee"
        [loadingMessageLightThemeText]="true"
      >
        <div style="width: 310px; height: 260px">Content</div>
      </ostrel-preloader>
    </div>
    <ostrel-preloader />
    <h2>Table preloader</h2>
    <button ostrel-button (click)="loading = !loading">{{ loading ? 'Loaded' : 'Load' }}</button>
    <ostrel-table-preloader [loading]="loading" [rows]="4" [columns]="5"><p>Here it is.</p></ostrel-table-preloader>
  `,
})
export default class PreloaderPage {
  protected loading = true;
}
