import { inject, Injectable } from '@angular/core';
import { Store } from '@ngrx/store';
import { ownRecord } from '~/util';
import type { Observable } from 'rxjs';
import { documentFeature, DocumentsActions, type LegalDocument } from './documents.store';

/** The legal documents. An empty variation stands for the signed-in member's own. */
@Injectable({ providedIn: 'root' })
export class DocumentFacadeService {
  private readonly store = inject(Store);
  private readonly held = this.store.selectSignal(documentFeature.selectDocument_v2);

  readonly newestDocumentsV2$ = this.store.select(documentFeature.selectDocuments_v2);
  /** The document that was last loaded, by whichever page. */
  readonly documentV2$ = this.store.select(documentFeature.selectDocument_v2);
  readonly documentTypesV2$ = this.store.select(documentFeature.selectDocument_v2_types);
  readonly missing$ = this.store.select(documentFeature.selectMissing);
  readonly isLoading$ = this.store.select(documentFeature.selectIsLoading);

  /** The document of this type in the language that was last loaded, or null until it is loaded. */
  documentOfType$(type: string, variation: string): Observable<LegalDocument | null> {
    return this.documentV2$.pipe(ownRecord(held => held.type === type && held.variation === variation));
  }

  loadDocumentV2(type: string, language: string, variation: string): void {
    this.store.dispatch(DocumentsActions.loadDocumentV2({ payload: { type, language, variation } }));
  }

  loadDocumentV2Types(variation: string): void {
    this.store.dispatch(DocumentsActions.loadDocumentV2Types({ variation }));
  }

  loadNewestDocumentsV2(variation: string): void {
    this.store.dispatch(DocumentsActions.loadNewestV2Documents({ variation }));
  }

  /** A page that closes names its document: one that another page has loaded since then stays. */
  resetDocumentData(type = this.held()?.type, variation = this.held()?.variation): void {
    const held = this.held();
    if (held?.type === type && held?.variation === variation) this.store.dispatch(DocumentsActions.documentDataReset());
  }

  resetDocumentTypes(): void {
    this.store.dispatch(DocumentsActions.documentTypeReset());
  }
}
