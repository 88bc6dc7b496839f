import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { combineLatest, map } from 'rxjs';
import { FaqFacadeService } from '~/data/faq';

/** The questions of one category; each opens its answer. */
@Component({
  selector: 'app-faq',
  standalone: false,
  template: `
    <ion-content [forceOverscroll]="false">
      @let questions = questions$ | async;
      <app-page-title [title]="questions?.[0]?.category?.name" />
      <solvance-accordion>
        @for (question of questions; track question.title) {
          <solvance-accordion-item borderColor="ion-color-light-shade" expandedBorderColor="ion-color-light-shade">
            <solvance-accordion-item-header>
              <b>{{ question.title }}</b>
            </solvance-accordion-item-header>
            <solvance-accordion-item-content>{{ question.answer }}</solvance-accordion-item-content>
          </solvance-accordion-item>
        } @empty {
          @if (faq.error$ | async) {
            <app-load-failed (tryAgain)="faq.loadFaq()" />
          }
        }
      </solvance-accordion>
    </ion-content>
  `,
  styles: `
    solvance-accordion {
      display: block;
      margin: 0 var(--small-3);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FaqComponent {
  protected readonly faq = inject(FaqFacadeService);

  protected readonly questions$ = combineLatest([inject(ActivatedRoute).params, this.faq.faq$]).pipe(
    map(([{ id }, questions]) => questions.filter(({ category }) => category._id === id)),
  );

  constructor() {
    this.faq.loadFaq();
  }
}
