/*
 * Builds a medical card from two sources of data. The name, the personal fields and the progress
 * bar read the profile that the page loads as `person`, while the chart of today's doses reads the
 * medications from a data provider inside the card. Expressions used in more than one place are
 * composed from strings when the module loads. The texts for missing or absent doses are the
 * dashboard's own blocks, so their ids and translations are the same on both pages.
 */
import { block, label, reads } from './blocks';
import { noDoses } from './dashboard';
import { person } from './pictures';

/**
 * The key 'person' is the name with which the expressions below begin, so it can't be renamed here
 * alone. The query stops at the current profile, unlike the dashboard's, which goes on to its
 * metadata: the email address is read from beside the metadata, as `person.email`.
 */
export const medicalCardPage = {
  featureId: 'single-medical-card-layout',
  data: {
    type: 'advanced',
    sources: [{ key: 'person', data: { type: 'state', stateQuery: 'personProfile.current' } }],
  },
};

/**
 * A row with the name on the left and the value on the right. An id of 'card-dob' gives
 * 'card-dob-name', which has a German text, and 'card-dob-value', which is filled from data.
 * `format` is spread last, so it can add options, as the date of birth does, or replace the font
 * size.
 */
const field = (id: string, name: string, expression: string, format = {}) =>
  block(
    'row',
    `${id}-row`,
    { numColumns: 2, column1ClassProps: 'small-4', column2ClassProps: 'small-8' },
    {
      col0: [
        label(`${id}-name`, name, { fontSize: '15px', fontColor: 'var(--helper-text)', marginTop: '0', marginBottom: '8px' }),
      ],
      col1: [block('data-type-label', `${id}-value`, { ...reads(expression), fontSize: '15px', ...format })],
    },
  );

/**
 * Takes the id as it is, unlike `field`, so the German texts name these blocks without a suffix.
 */
const title = (id: string, text: string) => label(id, text, { fontWeight: '600', marginTop: '0', marginBottom: '8px' });

/**
 * The profile details that count towards completeness. The list supplies both the expression and
 * the divisor of the percentage, so a new name changes both together.
 */
const details = ['dob', 'gender', 'address1', 'city', 'state', 'zip'];
/**
 * Becomes `$count([person.metadata.dob, person.metadata.gender, ...][$boolean($)])`, where the
 * filter drops details without a value. With three of the six filled in, the progress bar gets 100
 * * 3 / 6 = 50.
 */
const filledIn = `$count([${details.map(name => `person.metadata.${name}`).join(', ')}][$boolean($)])`;

/**
 * Kept as a string because it is inserted into larger expressions: twice for the chart's values
 * and once for the text inside it. That way, the two can't disagree on what counts as taken.
 */
const taken = "$count(medications[status = 'TAKEN'])";

/**
 * With five doses, three of them taken, the values are [3, 2] and the text is '3 / 5'. The second
 * value is what remains, not the total, so that the whole ring stands for all doses. The colours
 * follow the order of the values. With no doses the chart is hidden, and one of the `noDoses`
 * labels takes its place.
 */
const doses = block(
  'pie-chart',
  'card-doses',
  {
    ...reads(`[${taken}, $count(medications) - ${taken}]`),
    dataPointsColors: ['var(--success)', 'var(--background-variant)'],
    marginRight: 'auto',
    marginLeft: 'auto',
    hideIf: '$count(input.medications) = 0',
  },
  {
    content: [block('data-type-label', 'card-taken', { ...reads(`${taken} & ' / ' & $count(medications)`), fontSize: '24px' })],
  },
);

/**
 * The chart and the `noDoses` labels must stay inside the data provider, whose medications they
 * read; the parts above it need just the page's `person`. That name means two things here: inside
 * the expressions it is the loaded profile, but the avatar's `imageUrl` is the imported drawing,
 * the same for everybody.
 */
export const medicalCardLayout = [
  block(
    'card-page',
    'medical-card',
    { heading: 'Medical card', subHeading: 'Show it at the reception of your clinic.' },
    {
      'card-contents': [
        block(
          'container',
          'card-person',
          { display: 'flex', alignItems: 'center', marginBottom: '16px' },
          {
            content: [
              block('avatar', 'card-avatar', { size: 'medium-4', imageUrl: person }),
              block('data-type-label', 'card-name', {
                ...reads("person.metadata.firstName & ' ' & person.metadata.lastName"),
                fontSize: '20px',
                fontWeight: '600',
                marginLeft: '16px',
              }),
            ],
          },
        ),
        field('card-dob', 'Born', 'person.metadata.dob', { dataType: 'date', dateFormat: 'PPP' }),
        field('card-email', 'Email', 'person.email'),
        field('card-company', 'Company', 'person.metadata.company.code'),
        block(
          'spacer',
          'card-profile',
          { margin: '16px 0 0', padding: '24px 0', borderTopWidth: '1px', borderBottomWidth: '1px' },
          {
            spacer: [
              title('card-complete', 'How complete your profile is'),
              block('progress-bar', 'card-progress', {
                ...reads(`100 * ${filledIn} / ${details.length}`),
                barColor: 'var(--primary)',
                backgroundColor: 'var(--background-variant)',
                borderRadius: '8px',
              }),
            ],
          },
        ),
        block(
          'container',
          'card-today',
          { paddingTop: '24px', paddingBottom: '24px' },
          {
            content: [
              title('card-doses-title', 'Taken today'),
              block('data-provider', 'card-medications', {
                apiProxy: 'medications',
                queryMappings: [{ queryParam: 'familyMemberId', binding: "''" }],
                content: [doses, ...noDoses],
              }),
            ],
          },
        ),
        block('button', 'card-back', { buttonText: 'Back', linkType: 'back-button', variant: 'outline', expand: true }),
      ],
    },
  ),
];
