import type { AcceptedDocument } from '../state/account';
import type { Company } from './companies';

/** The newest versions, in the order in which members accept them. */
const newest = [
  { type: 'terms-of-use', version: 3 },
  { type: 'privacy-policy', version: 2 },
];

export const documentTypes = newest.map(({ type }) => ({ code: type }));

export const newestDocuments = (company?: Company) =>
  company?.hasDocuments ? newest.map(document => ({ ...document, variation: company.variation })) : [];

export const allAccepted = (company: Company): AcceptedDocument[] =>
  newestDocuments(company).map(({ type, version }) => ({ type, version: String(version), country: company.country }));

export const documentBody = (type = '', _language = 'en'): string | undefined =>
  newest.some(document => document.type === type) ? `<p>${type}</p>` : undefined;
