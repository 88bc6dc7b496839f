export * from './acceptance.guard';
export * from './documents.facade';
export * from './documents.module';
export * from './documents.service';
export {
  DocumentLoadError,
  DocumentsActions,
  type DocumentType,
  type LegalDocument,
  type NewestDocument,
} from './documents.store';
