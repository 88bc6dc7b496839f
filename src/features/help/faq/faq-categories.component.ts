import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { uniqBy } from 'es-toolkit';
import { map } from 'rxjs';
import { FaqFacadeService } from '~/data/faq';

/** The categories of the frequently asked questions. */
@Component({
  selector: 'app-faq-categories',
  standalone: false,
  template: `
    <ion-content [forceOverscroll]="false">
      <app-page-title [title]="'faq' | i18n" />
      @for (category of faqCategories$ | async; track category._id) {
        <app-multiline-button [mainText]="category.name" [link]="'faq-page/' + category._id" [addTopBorder]="$first" />
      } @empty {
        @if (faq.error$ | async) {
          <app-load-failed (tryAgain)="faq.loadFaq()" />
        }
      }
    </ion-content>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FaqCategoriesComponent {
  protected readonly faq = inject(FaqFacadeService);

  protected readonly faqCategories$ = this.faq.faq$.pipe(
    map(questions =>
      uniqBy(
        questions.map(({ category }) => category),
        ({ _id }) => _id,
      ),
    ),
  );

  constructor() {
    // Emptied here, not when this page closes: by then, the page of a category may have loaded the questions anew.
    this.faq.resetFaqData();
    this.faq.loadFaq();
  }
}
