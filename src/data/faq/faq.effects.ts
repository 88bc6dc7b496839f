import { inject, Injectable } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { FeatureEffects } from '~/mobile-platform';
import { FaqService } from './faq.service';
import { FaqActions } from './faq.store';

@Injectable()
export class FaqEffects extends FeatureEffects {
  protected readonly feature = 'help-and-support';
  private readonly service = inject(FaqService);

  readonly loadFaq$ = createEffect(() =>
    this.load(FaqActions.load, {
      request: () => this.service.getAllFaq(),
      success: payload => FaqActions.loadSuccess({ payload }),
      failed: error => FaqActions.loadFailed({ error }),
    }),
  );
}
