export enum HierarchyId {
  Country = 'country',
  Company = 'company',
}

export enum CompanyCustomDataKey {
  companyInfoVisibility = 'company-info-visibility',
  companyCode = 'company-code',
  contacts = 'contacts',
  industryInfo = 'industry-info',
}

export enum CountryCustomDataKey {
  contacts = 'contacts',
}

/** A picture of the content management system, with smaller renditions where it made some. */
export interface CmsImage {
  url?: string;
  formats?: Partial<Record<'thumbnail' | 'small' | 'medium' | 'large', { url?: string }>>;
}

export type CustomData = { uid: string; data: unknown }[];

/** The member's country or company. */
export interface Dimension {
  name?: string;
  file?: CmsImage;
  customData?: CustomData;
}

/** The member's dimensions by their `HierarchyId`. */
export type Dimensions = Record<string, Dimension | undefined>;
