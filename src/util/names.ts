/** Stands for a back end that cannot be reached; the maintenance overlay speaks for it, so no toast does. */
export const MAINTENANCE_ERROR = 'maintenance';

/** Stands for a lost answer to a request that makes a record: the record may be there, and a second try would make another. */
export const UNANSWERED_ERROR = 'unanswered';

export enum OnboardingStatus {
  Onboarding = 'onboarding',
  Onboarded = 'onboarded',
}

export enum ValueListName {
  gender = 'gender-list',
  relationship = 'relationship-list',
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

/** What the company screens show of the member's company. */
export enum CompanyInfoVisibility {
  Name = 'name',
  Logo = 'logo',
  Both = 'both',
}

/** Keys of the two general error texts. */
export enum ErrorCode {
  somethingWentWrong = 'something-went-wrong',
  invalidUsernamePassword = 'invalid-username-password',
}

export enum HierarchyId {
  Country = 'country',
  Company = 'company',
}

/** Keys of the secure store under which biometric sign-in keeps its credentials. */
export enum BiometricStorageKey {
  VERIFIED_USERNAME = 'verified_username',
  VERIFIED_PASSWORD = 'verified_password',
  UNVERIFIED_USERNAME = 'unverified_username',
  UNVERIFIED_PASSWORD = 'unverified_password',
  BIOMETRIC_PROCESSING = 'processing',
}
