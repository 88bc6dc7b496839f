import { inject, Injectable } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { FeatureEffects } from '~/mobile-platform';
import { DocumentsService } from './documents.service';
import { DocumentLoadError, DocumentsActions as Documents } from './documents.store';

/** No failure shows a toast, since the screens read it from the store. */
@Injectable()
export class DocumentsEffects extends FeatureEffects {
  protected readonly feature = 'document';
  private readonly service = inject(DocumentsService);

  readonly loadDocument$ = createEffect(() =>
    this.load(Documents.loadDocumentV2, {
      request: ({ payload: { type, language, variation } }) => this.service.getDocumentV2(type, language, variation),
      success: payload => Documents.loadDocumentV2Success({ payload }),
      failed: () => Documents.loadDocumentV2Failed({ payload: DocumentLoadError.FAILED_LOADING_DOCUMENT }),
    }),
  );

  readonly loadTypes$ = createEffect(() =>
    this.load(Documents.loadDocumentV2Types, {
      request: ({ variation }) => this.service.getDocumentV2Types(variation),
      success: payload => Documents.loadDocumentV2TypesSuccess({ payload }),
      failed: () => Documents.loadDocumentV2TypesFailed({ payload: DocumentLoadError.FAILED_LOADING_TYPES }),
    }),
  );

  readonly loadNewest$ = createEffect(() =>
    this.newest(Documents.loadNewestV2Documents, {
      request: ({ variation }) => this.service.getNewestDocumentsV2(variation),
      success: payload => Documents.loadNewestDocumentsV2Success({ payload }),
      failed: () => Documents.loadNewestDocumentsV2Failed({ payload: DocumentLoadError.FAILED_LOADING_DOCUMENTS }),
    }),
  );
}
