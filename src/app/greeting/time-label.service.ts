import { DestroyRef, inject, Injectable, NgZone } from '@angular/core';
import { Store } from '@ngrx/store';
import { I18nFacadeService } from '~/mobile-platform';
import { setTimeLabel } from './time-label.store';

/** Keeps a greeting for the time of day in the store, where pages that the server designs find it. */
@Injectable({ providedIn: 'root' })
export class TimeLabelService {
  private readonly store = inject(Store);
  private readonly i18n = inject(I18nFacadeService);
  private readonly texts = this.i18n.featureGetter('greetings');

  constructor() {
    this.i18n.currentLanguage$.subscribe(() => this.setLabel());

    const zone = inject(NgZone);
    const timer = zone.runOutsideAngular(() => setInterval(() => zone.run(() => this.setLabel()), 60000));
    inject(DestroyRef).onDestroy(() => clearInterval(timer));
  }

  setLabel(): void {
    const hour = new Date().getHours();
    const part = hour < 5 || hour >= 17 ? 'evening' : hour < 12 ? 'morning' : 'afternoon';
    this.store.dispatch(setTimeLabel({ label: this.texts.get(`good-${part}`) }));
  }
}
