export enum OstrelRegistrationStep {
  TERMS_AND_CONDITON,
  NAME,
  COUNTRY,
  LANGUAGE,
  USERNAME,
  PASSWORD,
}

/** The part of the registration form that belongs to each step. The terms have none. */
export enum OstrelRegistrationFormGroup {
  termsGroup,
  nameGroup,
  countryGroup,
  languageGroup,
  emailGroup,
  passwordGroup,
}
