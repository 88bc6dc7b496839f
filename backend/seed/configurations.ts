/*
 * Gathers the configurations of the app in one map that is built once on loading. Entries refer to
 * each other by name: a page names a layout in its `featureId`, and the content of that layout
 * stands under the same name with the type "quarl". So "bulletin-board/page" leads to
 * "bulletin-board-layout/quarl", and CUSTOM's own dashboard page leads to
 * "works-dashboard-layout/quarl". Renaming a layout means changing both places.
 */
import { bulletinBoardLayout, contactCard } from './layouts/bulletin-board';
import { customRegistrationLayout } from './layouts/custom-registration';
import { dashboardLayout, dashboardPage, worksDashboardLayout } from './layouts/dashboard';
import { medicalCardLayout, medicalCardPage } from './layouts/medical-card';
import { welcomeLayout } from './layouts/welcome';

/**
 * Each list becomes an entry of its own below, with "/value-list" added to its name, as in
 * "gender-list/value-list".
 */
const valueLists = {
  'gender-list': ['female', 'male', 'other'],
  'relationship-list': ['spouse', 'partner', 'child', 'parent', 'sibling', 'other'],
  'customer-support-categories': ['other', 'medications', 'appointments', 'clinics', 'account'],
  'feedback-categories': ['app', 'medications', 'appointments', 'clinics', 'other'],
};

/**
 * Names are given without the leading dashes, which are added here. `{ primary: '#275D38' }`
 * becomes `[{ values: [[{ name: '--primary', value: '#275D38' }]] }]`; the inner list sits in a
 * second one, so `values` holds one group with all colours.
 */
const colors = (tokens: Record<string, string>) => [
  { values: [Object.entries(tokens).map(([name, value]) => ({ name: `--${name}`, value }))] },
];

/** All configurations that the app can load, by `<feature>/<type>`. Those of a single company have its code in front. */
export const configurations = new Map<string, unknown>([
  ['default/colors', colors({ 'background-variant': '#F3F7FA' })],
  ['default/profile-fields', { firstName: 'read-only', lastName: 'read-only', gender: 'editable', zip: 'editable' }],
  ...Object.entries(valueLists).map(([name, keys]) => [`${name}/value-list`, keys] as const),

  ['dashboard/page', dashboardPage],
  ['bulletin-board/page', { featureId: 'bulletin-board-layout', data: { type: 'none' } }],
  ['single-medical-card/page', medicalCardPage],
  ['welcome/page', { featureId: 'welcome-layout', data: { type: 'none' } }],

  // Stored as JSON text, which the app parses anew for each language. It also takes a plain list, as for the welcome layout.
  ['dashboard-layout/quarl', JSON.stringify(dashboardLayout)],
  ['bulletin-board-layout/quarl', JSON.stringify(bulletinBoardLayout)],
  ['single-medical-card-layout/quarl', JSON.stringify(medicalCardLayout)],
  ['custom-registration/quarl', JSON.stringify(customRegistrationLayout)],
  ['welcome-layout/quarl', welcomeLayout],
  ['works-dashboard-layout/quarl', JSON.stringify(worksDashboardLayout)],
  ['contact-card/quarl-composite', contactCard],

  ['CUSTOM/dashboard/page', { ...dashboardPage, featureId: 'works-dashboard-layout' }],
  [
    'CUSTOM/default/colors',
    colors({
      'background-variant': '#F3F8F1',
      primary: '#275D38',
      'primary-variant': '#1C4228',
      'primary-surface': '#275D38',
      'primary-hover': '#14853D',
      'primary-focus': '#14853D',
      'primary-highlight-active': '#CAEACE',
    }),
  ],
]);
