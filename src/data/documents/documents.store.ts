import { createActionGroup, createFeature, createReducer, emptyProps, on, props } from '@ngrx/store';

/** The newest version of a legal document, as the back end lists it. */
export interface NewestDocument {
  type: string;
  version: number | string;
  variation?: string;
}

export interface DocumentType {
  code: string;
}

export interface DocumentRequest {
  type: string;
  language: string;
  /** Empty for the member's own. */
  variation: string;
}

/** A legal document in one language. It has no id, so the data of its request identify it. */
export interface LegalDocument extends DocumentRequest {
  /** HTML text. */
  body: string;
}

export enum DocumentLoadError {
  FAILED_LOADING_DOCUMENT = 'failed-loading-document',
  FAILED_LOADING_DOCUMENTS = 'failed-loading-documents',
  FAILED_LOADING_TYPES = 'failed-loading-types',
}

type Failure = { payload: DocumentLoadError };

export const DocumentsActions = createActionGroup({
  source: 'DOCUMENTS',
  events: {
    'Load Document V2': props<{ payload: DocumentRequest }>(),
    'Load Document V2 Success': props<{ payload: LegalDocument }>(),
    'Load Document V2 Failed': props<Failure>(),
    'Load Document V2 Types': props<{ variation: string }>(),
    'Load Document V2 Types Success': props<{ payload: DocumentType[] }>(),
    'Load Document V2 Types Failed': props<Failure>(),
    'Load Newest V2 Documents': props<{ variation: string }>(),
    'Load Newest Documents V2 Success': props<{ payload: NewestDocument[] }>(),
    'Load Newest Documents V2 Failed': props<Failure>(),
    'Document Data Reset': emptyProps(),
    'Document Type Reset': emptyProps(),
  },
});

interface DocumentState {
  /** Whether any of the three requests is under way. */
  isLoading: boolean;
  document_v2: LegalDocument | undefined;
  document_v2_types: DocumentType[];
  documents_v2: NewestDocument[];
  errors: DocumentLoadError | null;
  /** The loads that have failed and were not repeated. `errors` can't tell, since a page that closes resets it. */
  missing: DocumentLoadError[];
}

const idle = { isLoading: false, errors: null };
const initial: DocumentState = { ...idle, document_v2: undefined, document_v2_types: [], documents_v2: [], missing: [] };
const actions = DocumentsActions;

const asked =
  (failure: DocumentLoadError) =>
  (state: DocumentState): DocumentState => ({
    ...state,
    isLoading: true,
    errors: null,
    missing: state.missing.filter(other => other !== failure),
  });

export const documentFeature = createFeature({
  name: 'document',
  reducer: createReducer(
    initial,
    on(actions.loadDocumentV2, asked(DocumentLoadError.FAILED_LOADING_DOCUMENT)),
    on(actions.loadDocumentV2Types, asked(DocumentLoadError.FAILED_LOADING_TYPES)),
    on(actions.loadNewestV2Documents, asked(DocumentLoadError.FAILED_LOADING_DOCUMENTS)),
    on(actions.loadDocumentV2Success, (state, { payload }) => ({ ...state, isLoading: false, document_v2: payload })),
    on(actions.loadDocumentV2TypesSuccess, (state, { payload }) => ({ ...state, isLoading: false, document_v2_types: payload })),
    on(actions.loadNewestDocumentsV2Success, (state, { payload }) => ({ ...state, isLoading: false, documents_v2: payload })),
    on(
      actions.loadDocumentV2Failed,
      actions.loadDocumentV2TypesFailed,
      actions.loadNewestDocumentsV2Failed,
      (state, { payload }) => ({ ...state, isLoading: false, errors: payload, missing: [...state.missing, payload] }),
    ),
    on(actions.documentDataReset, state => ({ ...state, ...idle, document_v2: undefined })),
    on(actions.documentTypeReset, state => ({ ...state, ...idle, document_v2_types: [] })),
  ),
});
