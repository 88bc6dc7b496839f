/*
 * Builds a registration form with three inputs, two messages about failed attempts, the consent to
 * the legal documents and a button. The inputs write their values under their own ids, and the
 * button's expression reads those same names back to decide whether the form is incomplete. The
 * messages depend on flags in the page's input. Helpers give the inputs, messages and lines of
 * text a common form, and the ids they receive are also the places where the German texts are put.
 */
import { mapValues } from 'es-toolkit';
import { type Block, block, label, link } from './blocks';

/**
 * A rule describes the faulty case: when its expression is true, the value is rejected and the
 * text belongs to it.
 */
const missing = { rule: '$not(value)', text: 'Please fill in this field.' };
const noAddress = {
  rule: String.raw`value and $not($contains(value, /^[^\s@]+@[^\s@]+\.[^\s@]+$/))`,
  text: 'Please enter a whole email address.',
};

/**
 * Splits the rules into two maps with the same keys, the texts to show and the expressions to
 * test, so that a failed rule finds its text. For 'email' both maps have `missing` and
 * `noAddress`; inputs without rules of their own get `missing` alone. The id is also the name
 * under which the value is read and written. Renaming 'dob', for example, would break `output.dob`
 * in the button's expression and detach the German texts.
 */
const input = (id: string, inputType: 'text' | 'date', text: string, rules: Record<string, typeof missing> = { missing }) =>
  block('input', id, {
    inputType,
    label: text,
    marginBottom: '16px',
    validationErrorTextMap: mapValues(rules, rule => rule.text),
    bindings: {
      $main: {
        read: { source: 'WriteModel', query: id },
        write: id,
        writeValidations: mapValues(rules, ({ rule }) => rule),
      },
    },
  });

/**
 * The condition says when to hide the message, so callers negate the flag:
 * `$not(input.emailExists)` hides the text until that flag is set.
 */
const problem = (id: string, text: string, hideIf: string) => label(id, text, { fontColor: 'var(--danger)', hideIf });

/**
 * The sentence is made of separate blocks with no space character between them; the right margin
 * stands in for it.
 */
const word = { fontSize: '14px', marginTop: '0', marginRight: '4px', marginBottom: '0' };
/**
 * Differs from `word` in colour alone, so links sit in line with the words before them.
 */
const linked = { ...word, fontColor: 'var(--primary)' };
/**
 * Puts its blocks side by side. The consent uses two lines, each with some words and then a link.
 * The pieces are translated one by one, so their order is the same in every language and a
 * translation has to fit it.
 */
const line = (id: string, ...content: Block[]) => block('container', id, { display: 'flex' }, { content });

/** The form in which employees of a company with a register of its own say who they are. */
export const customRegistrationLayout = [
  block(
    'container',
    'registration-form',
    { paddingTop: '24px', paddingRight: '16px', paddingBottom: '24px', paddingLeft: '16px' },
    {
      content: [
        label('registration-title', 'Tell us who you are', { fontSize: '24px', fontWeight: '600' }),
        input('email', 'text', 'Email address', { missing, noAddress }),
        input('employeeId', 'text', 'Employee number'),
        input('dob', 'date', 'Date of birth'),
        problem('email-exists', 'There is already an account with this email address.', '$not(input.emailExists)'),
        problem('not-found', 'We could not find you. Please check your details.', '$not(input.invalidDataProvided)'),
        block(
          'container',
          'documents',
          { display: 'flex', alignItems: 'center' },
          {
            content: [
              // The checkbox's own text is for screen readers; everybody else sees the sentence with the links beside it.
              block('button', 'tosCheckbox', {
                type: 'checkbox',
                buttonText: 'I accept the Terms of Use and the Privacy Policy',
                marginRight: '8px',
              }),
              block(
                'container',
                'agreement',
                {},
                {
                  content: [
                    line(
                      'terms',
                      label('accept', 'I accept the', word),
                      link('terms-link', 'tou', {}, [label('terms-label', 'Terms of Use', linked)]),
                    ),
                    line(
                      'privacy',
                      label('and-the', 'and the', word),
                      link('privacy-link', 'pp', {}, [label('privacy-label', 'Privacy Policy', linked)]),
                    ),
                  ],
                },
              ),
            ],
          },
        ),
        block('button', 'confirmDetails', {
          buttonText: 'Continue',
          expand: true,
          marginTop: '16px',
          // `isInvalid` ignores fields that nobody has touched, so the required ones are checked for a value, too.
          bindings: {
            $secondary: {
              read: {
                source: 'CombinedModel',
                query: 'input.isInvalid or $not(output.email and output.employeeId and output.dob)',
              },
            },
          },
        }),
      ],
    },
  ),
];
