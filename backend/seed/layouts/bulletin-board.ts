import { drawLetters } from '../drawings';
import { block, label, reads, type Block } from './blocks';

const inset = { marginRight: '16px', marginLeft: '16px' };

const picture = (text: string) => `'data:image/svg+xml;base64,${drawLetters(text, 640, 240).bytes.toString('base64')}'`;

const slide = (id: string, title: string, text: string) =>
  block(
    'container',
    id,
    {
      backgroundColor: 'var(--background-variant)',
      borderRadius: '12px',
      paddingTop: '24px',
      paddingBottom: '24px',
      height: '100%',
    },
    {
      content: [
        label(`${id}-title`, title, { ...inset, fontSize: '18px', fontWeight: '600', marginBottom: '8px' }),
        label(`${id}-text`, text, inset),
      ],
    },
  );

interface Story {
  id: string;
  title: string;
  text: string;
  badge: string;
  color: string;
}

/** News of one topic. They step aside when another topic is chosen. */
const news = (topic: string, stories: Story[]): Block =>
  block(
    'accordion',
    `${topic}-news`,
    { numberOfAccordionItems: stories.length, togglePositionAfter: true, hideIf: `output.topic and output.topic != '${topic}'` },
    Object.fromEntries(
      stories.flatMap(({ id, title, text, badge, color }, index) => [
        [
          `accordion-item-header-${index}`,
          [
            block('badge', `${id}-badge`, { badgeText: badge, size: 'small', color }),
            label(`${id}-title`, title, { marginLeft: '8px' }),
          ],
        ],
        [
          `accordion-item-content-${index}`,
          [
            block('image', `${id}-picture`, { ...reads(picture(badge)), width: '100%' }),
            label(`${id}-text`, text, { marginTop: '8px' }),
          ],
        ],
      ]),
    ),
  );

export const bulletinBoardLayout = [
  block(
    'header',
    'board-header',
    { paddingTop: '16px', paddingRight: '16px', paddingLeft: '16px' },
    {
      spacer: [
        block('text', 'board-title', { text: '<h2>Bulletin board</h2><p>What is new at work and around your health.</p>' }),
      ],
    },
  ),
  block('selector', 'topics', {
    ...inset,
    defaultFilterLabel: 'All',
    bindings: {
      $categories: { read: "[{'label': 'Health', 'value': 'health'}, {'label': 'Company', 'value': 'company'}]" },
      $main: { read: { source: 'WriteModel', query: 'topic' }, write: 'topic' },
    },
  }),
  block(
    'carousel',
    'highlights',
    { numberOfSlides: 2, pagination: true },
    {
      'carousel-slide-0': [
        slide('walk', 'Walk with us', 'Join the lunch walk on Wednesdays at noon. We meet at the main entrance.'),
      ],
      'carousel-slide-1': [slide('sleep', 'Sleep better', 'Put your phone away an hour before bed. Your sleep will thank you.')],
    },
  ),
  block('divider', 'board-divider', { marginTop: '16px', marginBottom: '16px' }),
  news('health', [
    {
      id: 'flu',
      title: 'Free flu shots in October',
      text: 'A nurse visits every office in the first two weeks of October. You need no appointment.',
      badge: 'Health',
      color: 'success',
    },
    {
      id: 'checkup',
      title: 'Time for a check-up?',
      text: 'From the age of 35 your plan covers a general check-up every two years.',
      badge: 'Check-up',
      color: 'success',
    },
  ]),
  news('company', [
    {
      id: 'bikes',
      title: 'Company bikes',
      text: 'You can now lease a bike through your employer and pay for it from your monthly salary.',
      badge: 'Company',
      color: 'primary',
    },
  ]),
  block(
    'modal',
    'suggestion',
    {
      closeText: 'Done',
      modalQuarlConfig: [
        block('input', 'suggestion-text', {
          inputType: 'textarea',
          label: 'What should we write about?',
          placeholder: 'Your idea',
          bindings: { $main: { read: { source: 'WriteModel', query: 'suggestion' }, write: 'suggestion' } },
        }),
      ],
    },
    {
      trigger: [
        block('button', 'suggest', {
          buttonText: 'Suggest a topic',
          variant: 'outline',
          ...inset,
          width: 'calc(100% - 32px)',
          marginTop: '16px',
        }),
      ],
    },
  ),
  block('composite', 'contact', {
    featureId: 'contact-card',
    mappings: [
      {
        slug: 'text',
        name: 'Text',
        blockId: 'contact-text',
        path: 'options.labelText',
        value: 'Questions about these news? Ask your HR team.',
      },
    ],
  }),
];

/** A card that pages share; each page brings its own text. */
export const contactCard = {
  mappings: [{ slug: 'text', name: 'Text', blockId: 'contact-text', path: 'options.labelText', value: '' }],
  blocks: JSON.stringify([
    block(
      'container',
      'contact-box',
      {
        ...inset,
        marginTop: '24px',
        marginBottom: '24px',
        paddingTop: '16px',
        paddingBottom: '16px',
        backgroundColor: 'var(--background-variant)',
        borderRadius: '12px',
      },
      { content: [label('contact-text', 'Questions? Write to us.', inset)] },
    ),
  ]),
};
