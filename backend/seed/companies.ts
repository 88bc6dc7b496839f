/**
 * Holds the sample companies and finds them by code or by variation. `serve` uses both lookups to
 * tell which company a request belongs to, and the sample accounts use the variation to find the
 * documents to accept. The companies differ in sign-in, documents and custom data, so that one
 * list covers many cases.
 */
export interface CustomData {
  uid: string;
  data: object;
}

export interface Picture {
  url: string;
  /**
   * Each size may be missing: ACME has two of them, the other companies have no `formats` at all.
   */
  formats?: Partial<Record<'thumbnail' | 'small' | 'medium' | 'large', { url: string }>>;
}

export interface Company {
  code: string;
  name: string;
  country: 'US' | 'DE';
  /** Country and company, such as "US:ACME". Nobody can join a company without one. */
  variation?: string;
  /**
   * A function, because the addresses for company sign-in contain the origin, which is known only
   * once a request arrives.
   */
  authentication?: (origin: string) => object;
  /**
   * When false, `newestDocuments` gives an empty list for the company.
   */
  hasDocuments: boolean;
  file: Picture;
  customData: CustomData[];
}

export const countries = {
  US: { name: 'United States', customData: [{ uid: 'contacts', data: { email: 'help@us.example' } }] },
  DE: { name: 'Germany', customData: [{ uid: 'contacts', data: { email: 'help@de.example' } }] },
};

const contact = (code: string): CustomData => ({ uid: 'contacts', data: { email: `help@${code.toLowerCase()}.example` } });

const shown = (code: string, companyVisibility: 'name' | 'logo' | 'both'): CustomData[] => [
  { uid: 'company-code', data: { companyCode: code } },
  { uid: 'company-info-visibility', data: { companyVisibility } },
];

const logo = (code: string): Picture => ({ url: `/uploads/${code.toLowerCase()}.svg` });

export const companies: Company[] = [
  {
    code: 'ACME',
    name: 'Acme Retail',
    country: 'US',
    variation: 'US:ACME',
    authentication: () => ({ type: 'osso' }),
    hasDocuments: true,
    file: {
      ...logo('ACME'),
      formats: { thumbnail: { url: '/uploads/thumbnail_acme.svg' }, medium: { url: '/uploads/medium_acme.svg' } },
    },
    customData: [
      contact('ACME'),
      ...shown('ACME', 'both'),
      {
        uid: 'industry-info',
        data: { region: 'EMEA', industry: 'Retail', employeeCountRange: '100-500', employeeCountNumber: 250 },
      },
    ],
  },
  {
    code: 'PLAIN',
    name: 'Plain Goods',
    country: 'US',
    variation: 'US:PLAIN',
    hasDocuments: false,
    file: logo('PLAIN'),
    customData: shown('PLAIN', 'name'),
  },
  {
    code: 'CUSTOM',
    name: 'Custom Works',
    country: 'US',
    variation: 'US:CUSTOM',
    // The `featureId` has to match the key "custom-registration/quarl" in the configurations.
    authentication: () => ({
      type: 'osso',
      registration: { featureId: 'custom-registration', lookupProxy: 'plugin:employees' },
    }),
    hasDocuments: true,
    file: logo('CUSTOM'),
    customData: [contact('CUSTOM'), ...shown('CUSTOM', 'logo')],
  },
  {
    code: 'SSO',
    name: 'Sonnenschein Optik',
    country: 'DE',
    variation: 'DE:SSO',
    authentication: origin => ({
      type: 'sso',
      sso: { loginUrl: `${origin}/idp/company`, logoutUrl: `${origin}/idp/company/logout` },
    }),
    hasDocuments: true,
    file: logo('SSO'),
    customData: [contact('SSO'), ...shown('SSO', 'name')],
  },
  {
    code: 'EMPTY',
    name: 'Empty Shell',
    country: 'US',
    hasDocuments: false,
    file: logo('EMPTY'),
    customData: [contact('EMPTY'), ...shown('EMPTY', 'name')],
  },
];

/**
 * The code comes unchecked from a request header, hence `unknown`. The strict comparison lets a
 * number or an empty text match no company.
 */
export const companyByCode = (code: unknown) => companies.find(company => company.code === code);

/**
 * A company without a variation, such as EMPTY, can't be found this way, only by its code.
 */
export const companyByVariation = (variation: string) => companies.find(company => company.variation === variation);
