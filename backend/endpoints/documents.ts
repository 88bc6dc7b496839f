/*
 * Serves the newest documents, the document types and one document's body. For a company without
 * documents the types are an empty list, while the item counts as not found.
 */
import { anyone, found } from '../http/route';
import { documentBody, documentTypes, newestDocuments } from '../seed/documents';

export const documentRoutes = [
  anyone.get('/proxy/plugin/documents/items', ({ company }) => newestDocuments(company)),
  anyone.get('/proxy/plugin/documents/item-types', ({ company }) => (company?.hasDocuments ? documentTypes : [])),
  anyone.get('/proxy/plugin/documents/item', ({ company, query }) => ({
    body: found(company?.hasDocuments ? documentBody(query['type'], query['language']) : undefined),
  })),
];
