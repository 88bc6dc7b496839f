import { inject, Injectable } from '@angular/core';
import { map, type Observable } from 'rxjs';
import { ApiService } from '~/mobile-platform';
import type { DocumentType, LegalDocument, NewestDocument } from './documents.store';

/** Legal documents. An empty variation stands for the signed-in member's own. */
@Injectable({ providedIn: 'root' })
export class DocumentsService {
  private readonly api = inject(ApiService);

  getDocumentV2(type: string, language: string, variation: string): Observable<LegalDocument> {
    return this.api
      .getRecord<LegalDocument>('proxy/plugin/documents/item', 'body', { params: { type, language }, variation })
      .pipe(map(document => ({ ...document, type, language, variation })));
  }

  getDocumentV2Types(variation: string): Observable<DocumentType[]> {
    return this.api.getList('proxy/plugin/documents/item-types', { variation });
  }

  getNewestDocumentsV2(variation: string): Observable<NewestDocument[]> {
    return this.api.getList('proxy/plugin/documents/items', { variation });
  }
}
