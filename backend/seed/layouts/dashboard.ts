import { block, column, label, link, reads } from './blocks';

/** The data behind `greeting` and `me` in the layout. `me` must stay: the doses are loaded only once the page has its data. */
export const dashboardPage = {
  featureId: 'dashboard-layout',
  data: {
    type: 'advanced',
    sources: [
      { key: 'greeting', data: { type: 'state', stateQuery: 'timeLabel.timeLabel' } },
      { key: 'me', data: { type: 'state', stateQuery: 'personProfile.current.metadata' } },
    ],
  },
};

// The padding around a tile's icon. It is narrower on small phones, so that the longest label still fits.
const rim = 'clamp(4px, 7vw - 18px, 8px)';

const tile = (id: string, text: string, iconSheet: string, icon: string, route: string) =>
  link(
    `${id}-tile`,
    `'${route}'`,
    {
      display: 'flex',
      alignItems: 'center',
      backgroundColor: 'var(--background-variant)',
      borderRadius: '16px',
      paddingTop: '10px',
      paddingRight: '8px',
      paddingBottom: '10px',
      paddingLeft: '10px',
      marginBottom: '10px',
    },
    [
      block('icon', `${id}-icon`, {
        icon,
        iconSheet,
        size: 'small-5',
        color: 'primary',
        display: 'block',
        backgroundColor: 'white',
        borderRadius: '50%',
        paddingTop: rim,
        paddingRight: rim,
        paddingBottom: rim,
        paddingLeft: rim,
        marginRight: '8px',
      }),
      label(`${id}-label`, text, { fontSize: 'clamp(11px, 3.7vw, 16px)', fontWeight: '600', marginTop: '0', marginBottom: '0' }),
    ],
  );

const tiles = [
  tile('medications', 'Medications', 'data', 'pulse-chart-outline', 'medications'),
  tile('appointments', 'Appointments', 'events', 'calendar-2-outline', 'appointments'),
  tile('tasks', 'Tasks', 'status', 'check-outline', 'tasks/list'),
  tile('notes', 'Notes', 'files', 'document-outline', 'notes'),
  tile('clinics', 'Clinics', 'action', 'search-outline', 'maps'),
  tile('family', 'Family', 'legacy_kvrui', 'person_outline', 'account/family-members'),
  tile('help', 'Help', 'system', 'questionnaire', 'account/help-and-support'),
  tile('account', 'Account', 'legacy_kvrui', 'tune', 'account'),
];

const dose = link(
  'dose',
  "'medications/' & _id",
  {
    display: 'flex',
    alignItems: 'center',
    paddingTop: '12px',
    paddingBottom: '12px',
    borderColor: 'var(--border-variant)',
    borderStyle: 'solid',
    borderWidth: '1px 0 0',
  },
  [
    block('data-type-label', 'dose-time', {
      dataType: 'date',
      // With the weekday, since some doses are due on another day abroad.
      dateFormat: 'EEE p',
      ...reads('time'),
      fontWeight: '600',
      fontColor: 'var(--primary)',
      display: 'block',
      backgroundColor: 'var(--background-variant)',
      borderRadius: '16px',
      paddingTop: '4px',
      paddingRight: '12px',
      paddingBottom: '4px',
      paddingLeft: '12px',
      marginRight: '12px',
    }),
    block('data-type-label', 'dose-name', { ...reads('name'), marginRight: '8px' }),
    block('icon', 'dose-taken', {
      icon: 'check-outline',
      iconSheet: 'status',
      size: 'small-5',
      color: 'success',
      display: 'block',
      hideIf: "$not(input.status = 'TAKEN')",
    }),
  ],
);

/** The texts that are shown when there are no doses of today. */
export const noDoses = [
  label('doses-missing', 'Your doses of today are not here yet.', {
    fontColor: 'var(--helper-text)',
    marginTop: '0',
    marginBottom: '8px',
    hideIf: '$exists(input.medications)',
  }),
  // Shown for an empty list only, not for one that has yet to arrive.
  label('no-doses', 'Nothing to take today.', {
    fontColor: 'var(--helper-text)',
    marginTop: '0',
    marginBottom: '8px',
    hideIf: '$not($exists(input.medications)) or $count(input.medications) > 0',
  }),
];

export const dashboardLayout = [
  // The greeting continues the app's header, in the header's colour.
  block('data-type-label', 'greeting', {
    ...reads("greeting & (me.firstName ? ', ' & me.firstName : '')"),
    fontSize: '24px',
    fontWeight: '600',
    lineHeight: '32px',
    display: 'block',
    backgroundColor: 'var(--primary-highlight-active)',
    borderRadius: '0 0 24px 24px',
    paddingTop: '8px',
    paddingRight: '16px',
    paddingBottom: '24px',
    paddingLeft: column(16).marginLeft,
    marginBottom: '16px',
  }),
  // The page's margin of 16 pixels, of which the columns of a row bring 5 themselves.
  block('row', 'tiles', { numColumns: 2, ...column(11) }, { col0: tiles.slice(0, 4), col1: tiles.slice(4) }),
  block(
    'card',
    'doses',
    {
      footerHidden: true,
      headerPaddingTop: 'small-4',
      headerPaddingRight: 'small-4',
      headerPaddingLeft: 'small-4',
      contentPaddingRight: 'small-4',
      contentPaddingBottom: 'small-3',
      contentPaddingLeft: 'small-4',
      borderRadius: '16px',
      boxShadow: '0 2px 12px rgba(0, 45, 71, 0.12)',
      display: 'block',
      marginTop: '8px',
      marginBottom: '24px',
      ...column(16),
    },
    {
      'card-header-content': [
        label('doses-title', "Today's doses", {
          fontSize: '18px',
          fontWeight: '600',
          marginTop: '0',
          marginBottom: '12px',
        }),
      ],
      'card-content': [
        block('data-provider', 'today', {
          apiProxy: 'medications',
          queryMappings: [{ queryParam: 'familyMemberId', binding: "''" }],
          content: [block('repeater', 'each', { dataSource: 'input.medications', content: [dose] }), ...noDoses],
        }),
      ],
    },
  ),
];

const [greeting, ...rest] = dashboardLayout;

/** The dashboard of a company that puts a message of its own first. */
export const worksDashboardLayout = [
  greeting,
  label('canteen', 'New in the canteen: a salad bar, every day from noon.', { fontWeight: '600', ...column(16) }),
  ...rest,
];
