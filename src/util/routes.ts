/** Every path of the app. `linkTo` makes links of them. */
export const ROUTES = {
  LOGIN: { PATH: '', RELATIVE_PATH: '' },
  DEFAULT: { PATH: 'page/dashboard' },
  DOCUMENTS_ACCEPTANCE: { PATH: 'documents-acceptance', RELATIVE_PATH: 'documents-acceptance' },
  ACCOUNT: {
    PATH: 'account',
    PERSONAL_INFORMATION: { PATH: 'account/personal-information', RELATIVE_PATH: 'personal-information' },
    LEGAL: {
      PATH: 'account/legal',
      RELATIVE_PATH: 'legal',
      LEGAL_SINGLE_DOCUMENT: { PATH: 'account/legal/single-document/:id', RELATIVE_PATH: 'single-document/:id' },
    },
    HELP_AND_SUPPORT: { PATH: 'account/help-and-support', RELATIVE_PATH: 'help-and-support' },
    FAQ_LIST: {
      PATH: 'account/faq',
      RELATIVE_PATH: 'faq',
      FAQ_PAGE: { PATH: 'account/faq/faq-page/:id', RELATIVE_PATH: 'faq-page/:id' },
    },
    FEEDBACK: { PATH: 'account/feedback', RELATIVE_PATH: 'feedback' },
    CUSTOMER_SUPPORT: { PATH: 'account/customer-support', RELATIVE_PATH: 'customer-support' },
    LANGUAGE: { PATH: 'account/select-language', RELATIVE_PATH: 'select-language' },
    COMPANY_CHANGE: { PATH: 'account/company-change', RELATIVE_PATH: 'company-change' },
    COMPANY: { PATH: 'account/company', RELATIVE_PATH: 'company' },
    FAMILY_MEMBERS: {
      PATH: 'account/family-members',
      RELATIVE_PATH: 'family-members',
      FAMILY_MEMBER_ADD: { PATH: 'account/family-members/add-family-member', RELATIVE_PATH: 'add-family-member' },
      FAMILY_MEMBER_EDIT: { PATH: 'account/family-members/edit-family-member/:id', RELATIVE_PATH: 'edit-family-member/:id' },
      FAMILY_MEMBER_DETAILS: {
        PATH: 'account/family-members/family-member-details/:id',
        RELATIVE_PATH: 'family-member-details/:id',
      },
    },
  },
  INVALID_ACCOUNT: { PATH: 'invalid-account', RELATIVE_PATH: 'invalid-account' },
  REGISTRATION: {
    PATH: 'registration',
    EMAIL: { PATH: 'registration/email', RELATIVE_PATH: 'email' },
    NAMES: { PATH: 'registration/names', RELATIVE_PATH: 'names' },
    REGISTRATION_SINGLE_DOCUMENT: { PATH: 'registration/single-document/:id', RELATIVE_PATH: 'single-document/:id' },
    CUSTOM: { PATH: 'registration/custom', RELATIVE_PATH: 'custom' },
  },
  TASKS: {
    PATH: 'tasks',
    LIST: { PATH: 'tasks/list', RELATIVE_PATH: 'list' },
    VIEW: { PATH: 'tasks/view/:id', RELATIVE_PATH: 'view/:id' },
    EDIT: { PATH: 'tasks/edit/:id', RELATIVE_PATH: 'edit/:id' },
    ADD: { PATH: 'tasks/add', RELATIVE_PATH: 'add' },
  },
  BULLETIN_BOARD: { PATH: 'page/bulletin-board' },
  MAPS: {
    PATH: 'maps',
    VIEW: { PATH: 'maps/:id', RELATIVE_PATH: ':id' },
  },
  APPOINTMENTS: {
    PATH: 'appointments',
    RELATIVE_PATH: 'appointments',
    EDIT: { PATH: 'appointments/edit/:id', RELATIVE_PATH: 'edit/:id' },
    ADD: { PATH: 'appointments/add', RELATIVE_PATH: 'add' },
    VIEW: { PATH: 'appointments/view/:id', RELATIVE_PATH: 'view/:id' },
  },
  NOTES: {
    PATH: 'notes',
    RELATIVE_PATH: 'notes',
    DETAILS: { PATH: 'notes/details/:id', RELATIVE_PATH: 'details/:id' },
    EDIT: { PATH: 'notes/edit/:id', RELATIVE_PATH: 'edit/:id' },
    ADD: { PATH: 'notes/add', RELATIVE_PATH: 'add' },
  },
  MEDICATIONS: {
    PATH: 'medications',
    RELATIVE_PATH: 'medications',
    EDIT: { PATH: 'medications/edit/:id', RELATIVE_PATH: 'edit/:id' },
    ADD: { PATH: 'medications/new', RELATIVE_PATH: 'new' },
    DETAILS: { PATH: 'medications/:id', RELATIVE_PATH: ':id' },
    MONTH_LIST: { PATH: 'medications/month/:month', RELATIVE_PATH: 'month/:month' },
    MANAGE: { PATH: 'medications/manage', RELATIVE_PATH: 'manage' },
  },
  OSSO: {
    FORGOT_PASSWORD: { PATH: 'osso/forgot-password' },
    REGISTRATION_CONFIRM: { PATH: 'osso/registration/confirm' },
    EXPIRED_PASSWORD: { PATH: 'osso/expired-password' },
  },
  MFA: {
    CONTACT_METHOD: { PATH: 'mfa/contact-method' },
  },
  SINGLE_MEDICAL_CARD: { PATH: 'page/single-medical-card' },
} as const;

/** The link to a route, with the value of its parameter. */
export function linkTo({ PATH }: { PATH: string }, parameter = ''): string {
  return `/${PATH.replace(/:\w+/, () => parameter)}`;
}
