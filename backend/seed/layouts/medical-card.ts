import { block, label, reads } from './blocks';

export const medicalCardPage = {
  featureId: 'single-medical-card-layout',
  data: {
    type: 'advanced',
    sources: [{ key: 'person', data: { type: 'state', stateQuery: 'personProfile.current' } }],
  },
};

const field = (id: string, name: string, expression: string, format = {}) =>
  block(
    'row',
    `${id}-row`,
    { numColumns: 2 },
    {
      col0: [label(`${id}-name`, name, { fontWeight: '600', marginTop: '0', marginBottom: '8px' })],
      col1: [block('data-type-label', `${id}-value`, { ...reads(expression), ...format })],
    },
  );

const details = ['dob', 'gender', 'address1', 'city', 'state', 'zip'];
const filledIn = `$count([${details.map(name => `person.metadata.${name}`).join(', ')}][$boolean($)])`;

export const medicalCardLayout = [
  block(
    'card-page',
    'medical-card',
    { heading: 'Medical card', subHeading: 'Show it at the reception of your clinic.' },
    {
      'card-contents': [
        block('avatar', 'card-avatar', { size: 'medium-4' }),
        field('card-first-name', 'First name', 'person.metadata.firstName'),
        field('card-last-name', 'Last name', 'person.metadata.lastName'),
        field('card-dob', 'Date of birth', 'person.metadata.dob', { dataType: 'date', dateFormat: 'MM/dd/yyyy' }),
        field('card-email', 'Email', 'person.email'),
        field('card-company', 'Company', 'person.metadata.company.code'),
        block('spacer', 'card-space', { margin: '16px 0' }),
        label('card-complete', 'How complete your profile is', { fontWeight: '600', marginBottom: '8px' }),
        block('progress-bar', 'card-progress', {
          ...reads(`100 * ${filledIn} / ${details.length}`),
          barColor: 'var(--primary)',
          backgroundColor: 'var(--background-variant)',
          borderRadius: '8px',
        }),
        block(
          'pie-chart',
          'card-chart',
          {
            ...reads(`[${filledIn}, ${details.length} - ${filledIn}]`),
            dataPointsColors: ['var(--primary)', 'var(--background-variant)'],
            marginTop: '24px',
            marginBottom: '24px',
          },
          {
            content: [
              block('data-type-label', 'card-count', { ...reads(`${filledIn} & ' / ${details.length}'`), fontSize: '24px' }),
            ],
          },
        ),
        block('button', 'card-back', { buttonText: 'Back', linkType: 'back-button', variant: 'outline', expand: true }),
      ],
    },
  ),
];
