/*
 * Checks which sections a card draws and how its padding, colours and shadow reach the page. Each
 * test writes a small template through `draw` and reads the styles of the rendered sections, some
 * of them again after changing the bound values.
 */
import { render } from '~/testing';
import { SolvanceCardModule } from './card.module';

/**
 * The attributes go into the template as they are, so they can be plain or bound; bound ones read
 * `scope`, which `show` updates. `part` searches at each call and gives null for a section that is
 * not drawn.
 */
function draw(attributes: string, content = '', scope = {}) {
  const drawn = render(`<solvance-card ${attributes}>${content}</solvance-card>`, scope, { imports: [SolvanceCardModule] });
  const card = drawn.host.querySelector('.solvance-card') as HTMLElement;
  const part = (name: string) => card.querySelector<HTMLElement>(`.solvance-card__${name}`);
  return { ...drawn, card, part };
}

const all = ['header', 'content', 'footer'].map(part => `<solvance-card-${part}>${part}</solvance-card-${part}>`).join('');

it('draws only the sections that have something to show', () => {
  const { card, show } = draw('headerBgUrl="a.png"', '@if (text) {<solvance-card-content>{{ text }}</solvance-card-content>}', {
    text: '',
  });
  const parts = () => [...card.children].map(part => part.className);
  expect(parts()).toEqual(['solvance-card__header']);
  show({ text: 'Hello' });
  expect(parts()).toEqual(['solvance-card__header', 'solvance-card__content']);
  expect(card.textContent).toContain('Hello');
});

it('lets a side keep its own padding until the general one changes after it', () => {
  const { part, show } = draw('[headerPadding]="all" [headerPaddingTop]="top"', all, { all: 'medium', top: 'small' });
  const padding = () => ['top', 'right', 'left'].map(side => part('header')?.style.getPropertyValue(`padding-${side}`)).join(' ');
  // Both inputs arrive in the first round, so the top keeps its own value. Afterwards only one
  // changes at a time, and the latest wins.
  expect(padding()).toBe('var(--small) var(--medium) var(--medium)');
  show({ all: 'large' });
  expect(padding()).toBe('var(--large) var(--large) var(--large)');
  show({ top: 'zero' });
  expect(padding()).toBe('var(--zero) var(--large) var(--large)');
});

// The expected text reads as text colour, background colour and image. An empty middle stands for
// no background colour, as with gradients.
it.each([
  ['', 'header', 'var(--on-surface)|var(--surface)|none'],
  ['color="gradient-2"', 'content', 'var(--on-gradient-2)||var(--gradient-2)'],
  ['color="" footerColor="primary"', 'footer', 'var(--on-primary)|var(--primary)|none'],
  ['reverseContentColor', 'content', 'var(--surface)|var(--on-surface)|none'],
  ['reverseContentColor color="gradient"', 'content', 'var(--gradient)||var(--on-gradient)'],
  ['color="gradient" contentBgUrl="my photo (1).png"', 'content', 'var(--on-gradient)||url("my photo (1).png")'],
])('with %s its %s is painted %s', (attributes, name, paint) => {
  const style = draw(attributes, all).part(name)?.style;
  expect([style?.color, style?.backgroundColor, style?.backgroundImage].join('|')).toBe(paint);
});

it('loses the colour behind a gradient that comes later', () => {
  // Starts with a plain colour, so that there is a background colour for the gradient to remove.
  const { part, show } = draw('[color]="color"', all, { color: 'primary' });
  show({ color: 'gradient' });
  expect(part('content')?.style.backgroundColor).toBe('');
});

// The level works as text and as a number. The computed style is read, so the stylesheet has to
// match the class too.
it.each([
  ['', '20px'],
  ['elevation="3"', '4px'],
  ['[elevation]="2"', '12px'],
  ['elevation="0"', 'none'],
])('casts its shadow with %s', (attributes, blur) => {
  expect(getComputedStyle(draw(attributes, all).card).boxShadow).toContain(blur);
});
