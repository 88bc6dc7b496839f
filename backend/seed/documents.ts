import type { ProfileMetadata } from '../state/account';
import type { Company } from './companies';
import { de } from './legal/de';
import { en } from './legal/en';
import { toHtml } from './legal/legal-text';

/** The newest versions, in the order in which members accept them. */
const newest = [
  { type: 'terms-of-use', version: 3 },
  { type: 'privacy-policy', version: 2 },
] as const;

export const documentTypes = newest.map(({ type }) => ({ code: type }));

export const newestDocuments = (company?: Company) =>
  company?.hasDocuments ? newest.map(document => ({ ...document, variation: company.variation })) : [];

export const allAccepted = (company: Company): ProfileMetadata['acceptedDocs'] =>
  newestDocuments(company).map(({ type, version }) => ({ type, version: String(version), country: company.country }));

/** The HTML of a document; in English when there is no translation. */
export function documentBody(type?: string, language?: string): string | undefined {
  const document = newest.find(each => each.type === type);
  return document && toHtml((language === 'de' ? de : en)[document.type]);
}
