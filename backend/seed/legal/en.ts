/*
 * Holds the English wording of the terms of use and the privacy policy as plain data, without
 * numbers or HTML. toHtml in legal-text.ts numbers each chapter and paragraph by its place in the
 * arrays, builds the table of contents from the chapter titles and turns references in braces into
 * links. The order of the entries therefore decides where a reference leads: {3.1} is the first
 * paragraph of the third chapter. References stay inside one document, because each of the two is
 * numbered from 1.
 */
import type { LegalTexts } from './legal-text';

/**
 * Adding, removing or moving a chapter or paragraph shifts the numbers after it, so the references
 * have to be moved along. The terms use {3.1}, {7.1} and {2.1}, the policy uses {2.2}. With a new
 * chapter put before the third, {3.1} would lead to the new one. seed.spec.ts checks only the
 * terms, and there only that a target exists, not that it is the intended paragraph. It also wants
 * a link to 2.1 and more than 3000 characters. toHtml does not escape the strings, so an ampersand
 * meant as text has to be written as an entity.
 */
export const en: LegalTexts = {
  'terms-of-use': {
    intro:
      'These terms apply between you and Ostrel Health, who run Tallivo Care for the employees of our client companies. Please read them before you use the app.',
    contents: 'Contents',
    chapters: [
      {
        title: 'What Tallivo Care is',
        paragraphs: [
          'Tallivo Care helps you keep track of your medications, appointments, tasks and notes, and of those of the people you look after.',
          'The app does not give medical advice. It does not replace a visit to your doctor, and it must not be used in an emergency. If you need help at once, call the emergency services.',
        ],
      },
      {
        title: 'Your account',
        paragraphs: [
          'You may use the app while you work for a company that offers it. You need your company’s code and an email address of your own.',
          'Keep your password to yourself. Tell us at once if you think that somebody else knows it. We may lock an account to protect it.',
          'If you change your employer, you can take your account with you by entering the code of your new company, as long as that company offers the app as well.',
        ],
      },
      {
        title: 'What you enter',
        paragraphs: [
          'Everything that you enter stays yours. You are responsible for its being right: reminders can only be as good as the plans behind them.',
          'You may enter details about family members only if they agree, or if you are entitled to decide for them.',
          'Please do not upload pictures that belong to somebody else or that could offend others.',
        ],
      },
      {
        title: 'Reminders and other services',
        paragraphs: [
          'We do our best to remind you in time. Your phone, its settings or your network can delay a reminder or keep it from arriving. Never rely on the app alone for a medication that you must not miss.',
          'The list of clinics comes from the providers themselves. Please call before you go, since opening hours can change.',
          'Copying an appointment into the calendar of your phone needs your permission. You can withdraw it at any time in the settings of your phone.',
        ],
      },
      {
        title: 'Availability',
        paragraphs: [
          'We may interrupt the service for maintenance. We announce longer interruptions in the app.',
          'We may add, change or remove functions. If we remove something that you rely on, we tell you at least four weeks before.',
        ],
      },
      {
        title: 'Liability',
        paragraphs: [
          'We are liable without limit for harm to life, body and health, and for damage that we cause on purpose or by gross negligence.',
          'In all other cases we are liable only for breaking a duty without which the app would be of no use to you, and only for damage that could be expected. What you must check yourself is said in {3.1}.',
        ],
      },
      {
        title: 'Ending your use',
        paragraphs: [
          'You can stop using the app at any time. Write to our customer support and we will close your account.',
          'We may close an account that breaks these terms. Before we do, we write to you, unless the breach is serious.',
          'What happens to your data then is described in our Privacy Policy.',
        ],
      },
      {
        title: 'Changes to these terms',
        paragraphs: [
          'When we change these terms, the app shows you the new version and asks you to accept it. Until you do, you can still reach our customer support.',
          'If you do not accept the new terms, your account ends as described in {7.1}. The rules about your account in {2.1} stay the same for as long as you are employed.',
        ],
      },
    ],
  },
  'privacy-policy': {
    intro:
      'Health data is private. This policy explains which data Tallivo Care keeps about you, why it does so, and what you can decide.',
    contents: 'Contents',
    chapters: [
      {
        title: 'Who is responsible',
        paragraphs: [
          'Ostrel Health is responsible for your data in Tallivo Care. Your employer is not, and has no access to it.',
          'You can reach our privacy team through the customer support in the app.',
        ],
      },
      {
        title: 'What we keep',
        paragraphs: [
          'From your employer we get the code of your company. From you we get your name, your email address and, if you like, your date of birth, gender and address.',
          'We keep what you enter: medications and the doses that you marked as taken, appointments, tasks, notes, and the family members you added with their pictures.',
          'To keep your account safe we also keep the contacts to which we send verification codes, and a description of the device that you sign in with.',
        ],
      },
      {
        title: 'Why we keep it',
        paragraphs: [
          'We use your data to show it to you on all of your devices, to remind you, and to answer when you write to us.',
          'We count how often parts of the app are used, without looking at what you enter in them. That tells us what to improve.',
          'We never sell your data, and we never use it for advertising.',
        ],
      },
      {
        title: 'Who else sees it',
        paragraphs: [
          'Your employer sees nothing of what is listed in {2.2}. They only learn how many employees use the app.',
          'Companies that run our servers handle data on our behalf. They may use it for nothing else, and a contract binds them to that.',
          'Your position is used to sort the clinics near you. It stays on your phone.',
        ],
      },
      {
        title: 'How long we keep it',
        paragraphs: [
          'Your entries stay until you delete them or close your account. After that they are removed from our systems within 30 days, and from our backups within 90 days.',
          'Messages to our customer support are kept for two years, so that we can look up what we agreed on.',
        ],
      },
      {
        title: 'What you can decide',
        paragraphs: [
          'You can see and change most of your data in the app itself. For everything else, write to us: we send you a copy, correct what is wrong, or delete it.',
          'You can withdraw any permission that you gave, such as the one for your calendar, your camera or your position, in the settings of your phone.',
          'If you think that we handle your data wrongly, you can also turn to the data protection authority of your country.',
        ],
      },
      {
        title: 'How we protect it',
        paragraphs: [
          'Your data is encrypted on its way and on our servers. The few people who look after the servers can reach it only when a fault cannot be found otherwise, and every such access is recorded.',
          'If your data should ever fall into the wrong hands, we tell you without delay what happened and what you can do.',
        ],
      },
    ],
  },
};
