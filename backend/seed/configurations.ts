import { dashboardLayout, dashboardPage } from './layouts/dashboard';

const valueLists = {
  'gender-list': ['female', 'male', 'other'],
  'relationship-list': ['spouse', 'partner', 'child', 'parent', 'sibling', 'other'],
  'customer-support-categories': ['other', 'medications', 'appointments', 'clinics', 'account'],
  'feedback-categories': ['app', 'medications', 'appointments', 'clinics', 'other'],
};

/** Everything that the app can be told by configuration, under `<feature>/<type>`. */
export const configurations = new Map<string, unknown>([
  ['default/colors', [{ values: [[{ name: '--background-variant', value: '#F3F7FA' }]] }]],
  ['default/profile-fields', { firstName: 'read-only', lastName: 'read-only', gender: 'editable', zip: 'editable' }],
  ...Object.entries(valueLists).map(([name, keys]) => [`${name}/value-list`, keys] as const),

  // Layouts are stored as JSON text, which the app parses afresh for each language.
  ['dashboard/page', dashboardPage],
  ['dashboard-layout/quarl', JSON.stringify(dashboardLayout)],
]);
