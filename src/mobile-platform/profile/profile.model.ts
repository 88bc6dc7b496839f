export enum OnboardingStatus {
  Onboarding = 'onboarding',
  Onboarded = 'onboarded',
}

/** One legal document as the member accepted it. */
export interface AcceptedDocument {
  type: string;
  version: string;
  country: string;
}

/** The part of a profile that the member may change. */
export interface ProfileMetadata {
  firstName: string;
  lastName: string;
  company: { code: string };
  country: { code: string };
  acceptedDocs: AcceptedDocument[];
  /** Providers whose clinics the member may see. */
  visibleClinics: string[];
  dob?: string | null;
  gender?: string;
  address1?: string;
  apt?: string;
  city?: string;
  state?: string;
  zip?: string;
  disableCompanyChange?: boolean;
}

export interface PersonProfile {
  _id: string;
  email: string;
  /** The member's place in the back end's hierarchy: dimension values joined by ":", the country first. */
  variation: string;
  status: OnboardingStatus;
  metadata: ProfileMetadata;
}
