/*
 * Builds the bulletin board, a header above a column with a topic selector, a carousel, news
 * lists, a button and a contact card. The selector writes the chosen topic, and the news lists
 * read it to decide whether they are hidden. Small helpers derive the ids of inner blocks from one
 * short id, and the German texts address the blocks by those derived ids. The contact card is
 * exported separately with its blocks as a JSON string, and the board refers to it through a
 * composite block that supplies a text of its own.
 */
import { block, column, label, reads, type Block } from './blocks';
import { bicycle, heart, hills, night, plaster } from './pictures';

/**
 * The board's own column adds no margin on a phone, so blocks that must not touch the edge bring
 * this one. The button's width of `calc(100% - 32px)` allows for both sides of it; change the two
 * together.
 */
const inset = { marginRight: '16px', marginLeft: '16px' };

/**
 * `reads` takes an expression, so the address is wrapped in single quotes to be a plain string in
 * it. It must not contain a single quote itself, which `encodeURIComponent` would leave as it is.
 */
const picture = (id: string, address: string) =>
  block('image', id, { ...reads(`'${address}'`), width: '100%', display: 'block' });

/**
 * An id of 'walk' yields the blocks 'walk', 'walk-picture', 'walk-title' and 'walk-text', and the
 * German texts rely on the last two. The hidden overflow clips the picture to the rounded corners.
 * In the labels, `inset` sets the sides, and the top and bottom margins are added after it.
 */
const slide = (id: string, address: string, title: string, text: string) =>
  block(
    'container',
    id,
    { backgroundColor: 'var(--background-variant)', borderRadius: '12px', overflow: 'hidden', paddingBottom: '8px' },
    {
      content: [
        picture(`${id}-picture`, address),
        label(`${id}-title`, title, { ...inset, fontSize: '18px', fontWeight: '600', marginTop: '16px', marginBottom: '4px' }),
        label(`${id}-text`, text, { ...inset, marginTop: '0' }),
      ],
    },
  );

/**
 * One entry of a news list. `news` turns it into two slots with the same index: a header with
 * badge and title, and a content part with picture and text.
 */
interface Story {
  /**
   * Prefix for the ids of the story's four blocks, such as 'flu-badge' and 'flu-text'. It must
   * differ from the ids of the other stories and slides, since translations find a block by its
   * id.
   */
  id: string;
  title: string;
  text: string;
  /**
   * The text shown on the badge. It need not be the topic's name: the check-up story is listed
   * under 'health' but says 'Check-up'.
   */
  badge: string;
  color: string;
  /**
   * A picture address that ends up inside a quoted expression, so the rule of `picture` about
   * single quotes applies.
   */
  address: string;
}

/** The news of one topic, hidden while another topic is chosen. */
const news = (topic: string, stories: Story[]): Block =>
  block(
    'accordion',
    `${topic}-news`,
    { numberOfAccordionItems: stories.length, togglePositionAfter: true, hideIf: `output.topic and output.topic != '${topic}'` },
    Object.fromEntries(
      stories.flatMap(({ id, title, text, badge, color, address }, index) => [
        [
          `accordion-item-header-${index}`,
          [
            block('badge', `${id}-badge`, { badgeText: badge, size: 'small', color }),
            label(`${id}-title`, title, { fontWeight: '600', marginTop: '4px', marginBottom: '0' }),
          ],
        ],
        [
          `accordion-item-content-${index}`,
          [picture(`${id}-picture`, address), label(`${id}-text`, text, { marginTop: '12px', marginBottom: '0' })],
        ],
      ]),
    ),
  );

/**
 * The values in `$categories` must equal the first arguments of `news`. With 'health' chosen, the
 * health list stays and the company list is hidden; with nothing chosen, the first half of
 * `hideIf` fails and both lists show. The carousel is not bound to the topic. Its `numberOfSlides`
 * must agree with the slots, which count from 0: two slides fill 'carousel-slide-0' and
 * 'carousel-slide-1'.
 */
const board = [
  block('selector', 'topics', {
    ...inset,
    marginTop: '16px',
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
        slide('walk', hills, 'Walk with us', 'Join the lunch walk on Wednesdays at noon. We meet at the main entrance.'),
      ],
      'carousel-slide-1': [
        slide('sleep', night, 'Sleep better', 'Put your phone away an hour before bed. Your sleep will thank you.'),
      ],
    },
  ),
  news('health', [
    {
      id: 'flu',
      title: 'Free flu shots in October',
      text: 'A nurse visits every office in the first two weeks of October. You need no appointment.',
      badge: 'Health',
      color: 'success',
      address: plaster,
    },
    {
      id: 'checkup',
      title: 'Time for a check-up?',
      text: 'From the age of 35 your plan covers a general check-up every two years.',
      badge: 'Check-up',
      color: 'success',
      address: heart,
    },
  ]),
  news('company', [
    {
      id: 'bikes',
      title: 'Company bikes',
      text: 'You can now lease a bike through your employer and pay for it from your monthly salary.',
      badge: 'Company',
      color: 'primary',
      address: bicycle,
    },
  ]),
  block('button', 'suggest', {
    ...reads("'account/feedback'"),
    linkType: 'url',
    buttonText: 'Suggest a topic',
    variant: 'outline',
    ...inset,
    width: 'calc(100% - 32px)',
    marginTop: '24px',
  }),
  block('divider', 'board-divider', { align: 'custom', ...inset, marginTop: '24px' }),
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

/**
 * Both margins of `column` are the same string, so one serves for both sides. Here it is
 * `max(16px, calc(50% - 344px))`: in a space 1000 pixels wide that gives 500 - 344 = 156, and in
 * one of 400 the difference is negative, so 16 applies.
 */
const { marginLeft: beside } = column(16);

/**
 * The header uses the space as padding, not as margin, so it keeps the full width while its text
 * lines up with the board. At a width of 1000 pixels the board's margin is 500 - 360 = 140, and
 * `inset` adds 16 to reach the same 156. The title is a 'text' block with markup in its option, so
 * a translation has to repeat the tags.
 */
export const bulletinBoardLayout = [
  block(
    'header',
    'board-header',
    { paddingTop: '16px', paddingRight: beside, paddingBottom: '16px', paddingLeft: beside },
    {
      spacer: [
        block('text', 'board-title', {
          text: '<h2>Bulletin board</h2><p>What is new at work and around your health.</p>',
        }),
      ],
    },
  ),
  block('container', 'board', column(0), { content: board }),
];

/** A composite block that several pages contain, each with a text of its own. */
export const contactCard = {
  mappings: [{ slug: 'text', name: 'Text', blockId: 'contact-text', path: 'options.labelText', value: '' }],
  blocks: JSON.stringify([
    block(
      'container',
      'contact-box',
      {
        ...inset,
        display: 'flex',
        alignItems: 'center',
        marginTop: '24px',
        marginBottom: '24px',
        paddingRight: '16px',
        paddingLeft: '16px',
        backgroundColor: 'var(--background-variant)',
        borderRadius: '12px',
      },
      {
        content: [
          block('icon', 'contact-icon', {
            icon: 'questionnaire',
            iconSheet: 'system',
            size: 'medium',
            color: 'primary',
            marginRight: '12px',
          }),
          label('contact-text', 'Questions? Write to us.', { marginTop: '16px', marginBottom: '16px' }),
        ],
      },
    ),
  ]),
};
