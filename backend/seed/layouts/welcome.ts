/*
 * Builds a welcome page as a single splash block with texts at the top, the company's logo and a
 * start button in the middle, and a note at the bottom. The button leads to the dashboard, and the
 * German texts find the labels and the button by their ids.
 */
import { block, label, reads } from './blocks';

/**
 * Spread before a label's own options, so these can override it: the title replaces the top margin
 * of 0 with 32 pixels.
 */
const centred = { textAlign: 'center', marginTop: '0' };

/**
 * The button's route has quotes within quotes because `reads` expects an expression; without the
 * inner ones, it would be evaluated as a path into the data. Logo and button are blocks of the
 * same width with automatic side margins, which centres them one above the other.
 */
export const welcomeLayout = [
  block(
    'splash-page',
    'welcome',
    {},
    {
      'splash-top-contents': [
        label('welcome-title', 'Welcome to Tallivo Care', {
          ...centred,
          fontSize: '28px',
          fontWeight: '600',
          lineHeight: '36px',
          marginTop: '32px',
        }),
        label('welcome-text', 'All that belongs to your health, in one place.', centred),
      ],
      'splash-middle-contents': [
        block('image', 'welcome-logo', {
          useCompanyLogo: true,
          width: '240px',
          display: 'block',
          borderRadius: '12px',
          marginRight: 'auto',
          marginBottom: '32px',
          marginLeft: 'auto',
        }),
        block('button', 'welcome-start', {
          buttonText: 'Get started',
          linkType: 'url',
          ...reads("'page/dashboard'"),
          display: 'block',
          width: '240px',
          marginRight: 'auto',
          marginLeft: 'auto',
        }),
      ],
      'splash-bottom-contents': [label('welcome-note', 'Brought to you by your employer.', { ...centred, fontSize: '14px' })],
    },
  ),
];
