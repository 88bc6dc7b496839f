/**
 * Sample help questions with their answers, each filed under one of three categories. The
 * questions share the category objects, so the id and name of a category are the same wherever it
 * appears and are changed in one place.
 */
const medications = { _id: 'medications', name: 'Medications' };
const account = { _id: 'account', name: 'Your account' };
const privacy = { _id: 'privacy', name: 'Privacy' };

/**
 * The list is not grouped: medications, account, medications, privacy and so on. Whoever shows it
 * by category has to collect the entries by the category's _id.
 */
export const questions = [
  {
    title: 'How do I mark a dose as taken?',
    answer: 'Open Medications and tap the circle beside the dose. Tap it again if you made a mistake.',
    category: medications,
  },
  {
    title: 'How do I change my password?',
    answer: 'Log out, tap “Forgot password?” on the login page and follow the link that we send you.',
    category: account,
  },
  {
    title: 'Can I keep medications for my children?',
    answer: 'Yes. Add your child under Account, Family, and choose them when you add a medication.',
    category: medications,
  },
  {
    title: 'Can my employer see my health data?',
    answer: 'No. Your employer never sees what you enter in Tallivo Care, and we do not tell them.',
    category: privacy,
  },
  {
    title: 'What happens to past doses?',
    answer: 'They stay in the list of past medications, month by month, so you can show them to your doctor.',
    category: medications,
  },
  {
    title: 'I have a new employer. What now?',
    answer: 'Open Account, tap your company and enter the code of your new employer. Your data stays with you.',
    category: account,
  },
];
