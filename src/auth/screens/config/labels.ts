import type { LabelTable } from '~/auth/core';

/** The texts in which these screens differ from the sign-in library's own. */
export const SOLVANCE_AUTH_LABELS: LabelTable = {
  COMMON_LABELS: {
    TOP_TITLE: 'OSTREL ACCOUNT CENTER',
    CONTACT_SUPPORT_MESSAGE: 'Need Help? Contact',
    EMAIL_LABEL: 'Email',
    PHONE_NUMBER_LABEL: 'Phone number',
    CLOSE_BUTTON: 'Close',
    PASSWORD_MIN_LENGTH_ERROR_MESSAGE: 'Must be at least 8 characters long.',
    PASSWORD_CONTAIN_NUMBER_ERROR_MESSAGE: 'Must include at least one numeric (0-9) character.',
    PASSWORD_CONTAIN_SPECIAL_CHARACTER_ERROR_MESSAGE: 'Must include at least one punctuation mark, symbol, or alternate case.',
    RESEND_CODE_IN: 'Resend code in',
  },
  LOGIN: {
    MAIN_TITLE: 'Log in',
    REGISTRATION_LINK: 'I am a new user',
    FORGOT_PASSWORD_LINK: 'Forgot Password?',
  },
  REGISTRATION: {
    NAME_TITLE: 'Enter your name',
    NAME_MESSAGE: '',
    FIRST_NAME_PLACEHOLDER: '',
    LAST_NAME_PLACEHOLDER: '',
    EMAIL_TITLE: 'Provide your email',
    EMAIL_MESSAGE: '',
    EMAIL_PLACEHOLDER: '',
    EMAIL_ERROR_MESSAGE: 'Incorrect Format',
    PASSWORD_TITLE: 'Set your password',
    PASSWORD_MESSAGE:
      'Password must be at least 8 characters and include at least one numeric (0-9) character, and one punctuation mark, symbol, or alternate case.',
    NEW_PASSWORD_PLACEHOLDER: '',
    CONFIRM_PASSWORD_PLACEHOLDER: '',
    USERNAME_ALREADY_EXIST: 'Email already in use.',
    AGREEMENT_MESSAGE: 'I understand and agree with the <a href="/">Terms of Use</a> and the <a href="/">Privacy Policy</a>.',
    CONFIRM_REGISTRATION_TITLE: 'Confirm your account',
    CONFIRM_REGISTRATION_MESSAGE:
      'Almost there! A confirmation email has been sent to the email address you provided. Click on the link in the email body to finish creating your account.',
    EAMIL_REACH_INBOX_MESSAGE: 'Please allow up to 15 minutes for the email to reach your inbox.',
  },
  REGISTRATION_VALIDATION: {
    MAIN_TITLE: 'Registration verification',
  },
  FORGOT_PASSWORD: {
    MAIN_TITLE: 'Forgot your password?',
    EMAIL_PLACEHOLDER: '',
  },
  RESET_PASSWORD: {
    RESET_PASSWORD_MESSAGE:
      'Password must be at least 8 characters and include at least one numeric (0-9) character, and one punctuation mark, symbol, or alternate case.',
    NEW_PASSWORD_PLACEHOLDER: '',
    CONFIRM_PASSWORD_PLACEHOLDER: '',
  },
  SESSION_TIMEOUT: {
    INSTRUCTION_MESSAGE: 'Please select <b>Continue</b> to stay logged in or select <b>Log Out</b> to end your session now.',
  },
  ENTER_MFA_CODE: {
    NEW_CODE_BUTTON: 'Resend code',
    PLACEHOLDER: '',
    EMAIL_CONTACT_METHOD_DESCRIPTION: 'We sent a code to {contact_email}. Please allow it up to 15 minutes to reach you.',
    PHONE_CONTACT_METHOD_DESCRIPTION:
      'We’ll call {contact_phone} soon to provide a code. Please allow up to 15 minutes to hear from us.',
    SMS_CONTACT_METHOD_DESCRIPTION: 'We sent a code to {contact_phone}. Please allow it up to 15 minutes to reach you.',
    SEND_NEW_CODE_SUCCESS_MESSAGE:
      'We’ve sent another code to your provided method of contact. Please allow 15 minutes for it to reach you.',
    EMAIL_DIDNT_RECEIVE_MESSAGE: "Didn't get the email?",
    EMAIL_CHECK_SPAM_MESSAGE: 'Check your spam/junk, or resend the code.',
    PHONE_DIDNT_RECEIVE_MESSAGE: "Didn't receive a call?",
    PHONE_RESEND_CODE_MESSAGE: 'Verify your phone number, then resend the code.',
    SMS_DIDNT_RECEIVE_MESSAGE: "Didn't get the text?",
    MODAL_TITLE: 'Code Resent',
    MODAL_MESSAGE: 'We’ve sent another code to your provided method of contact. Please allow 15 minutes for it to reach you.',
    MODAL_BUTTON: 'Okay',
  },
  SELECT_CONTACT: {
    TITLE: 'Send verification code',
    SMS: 'Text Me',
    CALL: 'Call Me',
    CHOOSE_CONTACT_METHOD_LABEL: 'Choose Contact Method',
    CHOOSE_CONTACT_METHOD_PLACEHOLDER: '',
    DATA_RATES_MESSAGE: 'Message and data rates may apply.',
    PHONE_NUMBER_PLACEHOLDER: '(+XX) XXX-XXX-XXXX',
    USE_EMAIL_INSTEAD_MESSAGE: 'Use email address instead.',
    USE_PHONE_INSTEAD_MESSAGE: 'Use a phone number instead.',
    EMAIL_PLACEHOLDER: '',
    INVALID_FORMAT: 'Invalid format.',
    ALREADY_HAVE_CODE_MESSAGE: 'Already have a code?',
    SKIP_BUTTON: 'Skip',
    SENDING_CODE_REQUESTS_TOO_QUICKLY_MESSAGE: 'Sending code requests too quickly. Please wait to send a new code.',
  },
};
