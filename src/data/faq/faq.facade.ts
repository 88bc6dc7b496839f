import { inject, Injectable } from '@angular/core';
import { Store } from '@ngrx/store';
import { FaqActions, faqFeature } from './faq.store';

/** The questions that members often have, with their answers. */
@Injectable({ providedIn: 'root' })
export class FaqFacadeService {
  private readonly store = inject(Store);

  readonly faq$ = this.store.select(faqFeature.selectFaq);
  /** Why the questions could not be loaded, if so. An empty list does not mean then that there are none. */
  readonly error$ = this.store.select(faqFeature.selectError);

  loadFaq(): void {
    this.store.dispatch(FaqActions.load());
  }

  resetFaqData(): void {
    this.store.dispatch(FaqActions.reset());
  }
}
