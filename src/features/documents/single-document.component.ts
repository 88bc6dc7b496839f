/*
 * Loads one document by type, language and variation, and shows it once the store has it. Type and
 * variation are read once from the route, and the same pair is used to load, select and finally
 * reset the document. A document that is present takes precedence over a failure message. The
 * styles are not encapsulated, because they also have to reach elements inside the nested document
 * component.
 */
import { ChangeDetectionStrategy, Component, inject, type OnDestroy, ViewEncapsulation } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { BehaviorSubject, combineLatest, distinctUntilChanged } from 'rxjs';
import { DocumentFacadeService, DocumentLoadError } from '~/data/documents';
import { I18nFacadeService } from '~/mobile-platform';

/** Shows the legal document that the address names, in the member's language. */
@Component({
  selector: 'app-single-document',
  standalone: false,
  template: `
    <app-page-title [title]="type | i18n" />
    @if (document(); as document) {
      <app-document class="single-document__text" [document]="document" />
    } @else if (missing().includes(DocumentLoadError.FAILED_LOADING_DOCUMENT)) {
      <app-load-failed (tryAgain)="reload$.next()" />
    }
  `,
  styles: `
    .single-document {
      display: flex;
      flex-direction: column;
      justify-content: start;
      height: 100%;
      background: var(--background);
    }

    .single-document__text {
      flex: 1;
      min-height: 0;
    }

    .single-document > app-page-title {
      padding: 0 var(--page-rim);
    }

    .single-document .document__documents-nested {
      max-width: 720px;
      margin: 0 auto;
      padding: 0 var(--small-5);
    }
  `,
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'single-document', role: 'main' },
})
export class SingleDocumentComponent implements OnDestroy {
  private readonly documents = inject(DocumentFacadeService);
  private readonly route = inject(ActivatedRoute);
  /**
   * An optional matrix parameter, as in terms-of-use;variation=DE:SSO.
   */
  private readonly variation: string = this.route.snapshot.params['variation'] ?? '';

  /**
   * Serves as the key of the title's translation, too.
   */
  protected readonly type: string = this.route.snapshot.params['id'];
  protected readonly document = toSignal(this.documents.documentOfType$(this.type, this.variation));

  protected readonly missing = toSignal(this.documents.missing$, { requireSync: true });
  /**
   * Has a value from the start, because combineLatest waits for every source. With a plain Subject
   * the first load would not happen until somebody pressed the retry button.
   */
  protected readonly reload$ = new BehaviorSubject<void>(undefined);
  protected readonly DocumentLoadError = DocumentLoadError;

  constructor() {
    // Ionic emits the route's parameters again each time the member returns to the page.
    combineLatest([inject(I18nFacadeService).currentLanguage$.pipe(distinctUntilChanged()), this.reload$, this.route.params])
      .pipe(takeUntilDestroyed())
      .subscribe(([language]) => this.documents.loadDocumentV2(this.type, language, this.variation));
  }

  ngOnDestroy(): void {
    // Has to name the same type and variation as the load, so that the entry this page filled is
    // cleared.
    this.documents.resetDocumentData(this.type, this.variation);
  }
}
