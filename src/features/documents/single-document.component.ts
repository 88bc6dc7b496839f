import { ChangeDetectionStrategy, Component, inject, type OnDestroy, ViewEncapsulation } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { BehaviorSubject, combineLatest, distinctUntilChanged, map } from 'rxjs';
import { DocumentFacadeService, DocumentLoadError } from '~/data/documents';
import { I18nFacadeService } from '~/mobile-platform';

/** Shows the legal document that the address names, in the member's language. */
@Component({
  selector: 'app-single-document',
  standalone: false,
  template: `
    <app-page-title [title]="documentType() ?? '' | i18n" />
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
  private readonly parameters$ = inject(ActivatedRoute).paramMap;

  protected readonly document = toSignal(this.documents.documentV2$);
  protected readonly documentType = toSignal(this.parameters$.pipe(map(parameters => parameters.get('id'))));

  protected readonly missing = toSignal(this.documents.missing$, { requireSync: true });
  protected readonly reload$ = new BehaviorSubject<void>(undefined);
  protected readonly DocumentLoadError = DocumentLoadError;

  constructor() {
    combineLatest([this.parameters$, inject(I18nFacadeService).currentLanguage$.pipe(distinctUntilChanged()), this.reload$])
      .pipe(takeUntilDestroyed())
      .subscribe(([parameters, language]) =>
        this.documents.loadDocumentV2(parameters.get('id') ?? '', language, parameters.get('variation') ?? ''),
      );
  }

  ngOnDestroy(): void {
    this.documents.resetDocumentData();
  }
}
