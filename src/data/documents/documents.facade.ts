import { inject, Injectable } from '@angular/core';
import { Store } from '@ngrx/store';
import { documentFeature, DocumentsActions } from './documents.store';

/** The legal documents. An empty variation stands for the signed-in member's own. */
@Injectable({ providedIn: 'root' })
export class DocumentFacadeService {
  private readonly store = inject(Store);

  readonly newestDocumentsV2$ = this.store.select(documentFeature.selectDocuments_v2);
  readonly documentV2$ = this.store.select(documentFeature.selectDocument_v2);
  readonly documentTypesV2$ = this.store.select(documentFeature.selectDocument_v2_types);
  readonly missing$ = this.store.select(documentFeature.selectMissing);
  readonly isLoading$ = this.store.select(documentFeature.selectIsLoading);

  loadDocumentV2(type: string, language: string, variation: string): void {
    this.store.dispatch(DocumentsActions.loadDocumentV2({ payload: { type, language, variation } }));
  }

  loadDocumentV2Types(variation: string): void {
    this.store.dispatch(DocumentsActions.loadDocumentV2Types({ variation }));
  }

  loadNewestDocumentsV2(variation: string): void {
    this.store.dispatch(DocumentsActions.loadNewestV2Documents({ variation }));
  }

  resetDocumentData(): void {
    this.store.dispatch(DocumentsActions.documentDataReset());
  }

  resetDocumentTypes(): void {
    this.store.dispatch(DocumentsActions.documentTypeReset());
  }
}
