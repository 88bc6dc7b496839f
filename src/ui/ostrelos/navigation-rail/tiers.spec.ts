import type { KvrNavigationItem } from './navigation-item';
import { expandItem, openTiers } from './tiers';

/** The length of a name gives its level: "ab" is a child of "a", and "abc" a grandchild. */
const tree = (): KvrNavigationItem[] =>
  ['a', 'ab', 'abc', 'abd', 'ae', 'aef', 'g', 'gh', 'ghi', 'gj', 'gjk', 'l', 'lm'].map(name => ({
    name,
    path: name,
    level: name.length - 1,
  }));
const shown = (items: KvrNavigationItem[]) =>
  items
    .filter(item => !item.isInvisible)
    .map(({ name, expanded, _containsActiveChild: way }) => name + (expanded ? '-' : '') + (way ? '!' : ''))
    .join(' ');

it.each([
  ['nothing', undefined, 'a g l'],
  ['a root', 'g', 'a g l'],
  ['a child', 'gj', 'a g-! gh gj l'],
  ['a grandchild', 'abd', 'a-! ab-! abc abd ae g l'],
])('opens the way to %s', (_, name, expected) => {
  const items = tree();
  const current = items.find(item => item.name === name);
  openTiers(items, current);
  openTiers(items, current);
  expect(shown(items)).toBe(expected);
});

it('opens one group at a time, and leaves the others open beside the last of the list', () => {
  const items = tree();
  openTiers(items, items[3]);
  const toggle = (name: string) => {
    const index = items.findIndex(item => item.name === name);
    expandItem(items, index, !items[index].expanded);
    return shown(items).replaceAll('!', '');
  };
  expect(toggle('ae')).toBe('a- ab ae- aef g l');
  expect(toggle('g')).toBe('a g- gh gj l');
  expect(toggle('gj')).toBe('a g- gh gj- gjk l');
  expect(toggle('g')).toBe('a g l');
  expect(toggle('g')).toBe('a g- gh gj- gjk l');
  expect(toggle('l')).toBe('a g- gh gj- gjk l- lm');
});
