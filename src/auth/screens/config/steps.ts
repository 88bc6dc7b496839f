export enum RegistrationStep {
  USERNAME = 0,
  NAME = 1,
  PASSWORD = 2,
}

/** The form group of each step of the registration wizard. */
export enum RegistrationFormGroup {
  emailFormGroup = 0,
  nameFormGroup = 1,
  passwordFormGroup = 2,
}

/** The steps of the screen that sends and takes a code. */
export enum ContactMethodStep {
  SelectContact = 0,
  SubmitCode = 1,
}
