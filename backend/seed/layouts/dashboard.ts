import { block, label, link, reads } from './blocks';

/** What `greeting` and `me` stand for in the layout. The doses wait for the page's data, so `me` must stay. */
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

const tile = (id: string, text: string, iconSheet: string, icon: string, route: string) =>
  link(
    `${id}-tile`,
    `'${route}'`,
    {
      display: 'flex',
      alignItems: 'center',
      backgroundColor: 'var(--background-variant)',
      borderRadius: '12px',
      marginBottom: '12px',
      paddingTop: '16px',
      paddingRight: '12px',
      paddingBottom: '16px',
      paddingLeft: '12px',
    },
    [
      block('icon', `${id}-icon`, { icon, iconSheet, size: 'small-5', color: 'primary', marginRight: '12px' }),
      label(`${id}-label`, text, { fontSize: '16px', fontWeight: '600', marginTop: '0', marginBottom: '0' }),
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
  { display: 'flex', alignItems: 'center', paddingTop: '8px', paddingBottom: '8px' },
  [
    block('data-type-label', 'dose-time', {
      dataType: 'date',
      dateFormat: 'HH:mm',
      ...reads('time'),
      fontWeight: '600',
      marginRight: '16px',
    }),
    block('data-type-label', 'dose-name', { ...reads('name'), marginRight: '8px' }),
    block('icon', 'dose-taken', {
      icon: 'check-outline',
      iconSheet: 'status',
      size: 'small-4',
      color: 'success',
      hideIf: "$not(input.status = 'TAKEN')",
    }),
  ],
);

export const dashboardLayout = [
  block('data-type-label', 'greeting', {
    ...reads("greeting & (me.firstName ? ', ' & me.firstName : '')"),
    fontSize: '24px',
    fontWeight: '600',
    display: 'block',
    marginTop: '24px',
    marginRight: '16px',
    marginBottom: '16px',
    marginLeft: '16px',
  }),
  block('row', 'tiles', { numColumns: 2 }, { col0: tiles.slice(0, 4), col1: tiles.slice(4) }),
  block(
    'card',
    'doses',
    {
      footerHidden: true,
      headerPaddingTop: 'small-4',
      headerPaddingRight: 'small-4',
      headerPaddingLeft: 'small-4',
      contentPaddingRight: 'small-4',
      contentPaddingBottom: 'small-4',
      contentPaddingLeft: 'small-4',
      marginTop: '12px',
      marginRight: '16px',
      marginBottom: '24px',
      marginLeft: '16px',
    },
    {
      'card-header-content': [
        label('doses-title', "Today's doses", { fontSize: '18px', fontWeight: '600', marginBottom: '8px' }),
      ],
      'card-content': [
        block('data-provider', 'today', {
          apiProxy: 'medications',
          queryMappings: [{ queryParam: 'familyMemberId', binding: "''" }],
          content: [block('repeater', 'each', { dataSource: 'input.medications', content: [dose] })],
        }),
      ],
    },
  ),
];
