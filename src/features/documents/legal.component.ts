/*
 * Requests the document types when the page is created and shows each as a link to its document.
 * The template reads the result from the store through signals, and the same load() serves the
 * first attempt and the retry. Leaving the page clears the types again.
 */
import { ChangeDetectionStrategy, Component, inject, type OnDestroy } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { DocumentFacadeService, DocumentLoadError } from '~/data/documents';

/** Lists the legal documents that hold for the member. */
@Component({
  selector: 'app-legal',
  standalone: false,
  template: `
    <ion-content [forceOverscroll]="false">
      <app-page-title [title]="'terms-and-policies' | i18n" />
      @for (type of types(); track type.code) {
        <app-multiline-button [mainText]="type.code | i18n" [link]="'single-document/' + type.code" [addTopBorder]="$first" />
      } @empty {
        @if (missing().includes(DocumentLoadError.FAILED_LOADING_TYPES)) {
          <app-load-failed (tryAgain)="load()" />
        }
      }
    </ion-content>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LegalComponent implements OnDestroy {
  private readonly documents = inject(DocumentFacadeService);
  /**
   * Undefined until the store emits. The template's loop treats that like an empty list.
   */
  protected readonly types = toSignal(this.documents.documentTypesV2$);

  /**
   * Consulted only while the list is empty, so a failure is not shown beside types that are
   * present.
   */
  protected readonly missing = toSignal(this.documents.missing$, { requireSync: true });
  protected readonly DocumentLoadError = DocumentLoadError;

  constructor() {
    this.load();
  }

  protected load(): void {
    this.documents.loadDocumentV2Types('');
  }

  ngOnDestroy(): void {
    this.documents.resetDocumentTypes();
  }
}
