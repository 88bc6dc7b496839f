/*
 * Renders each list element with a theme and checks that a change swaps the theme class, while the
 * other host classes and the role stay.
 */
import { render } from '~/testing';
import { KvrListModule } from './list.module';

it.each([
  ['ostrel-list', 'list'],
  ['ostrel-nav-list', 'navigation'],
])('%s has the theme that was set last', (name, role) => {
  const { host, show } = render(
    `<${name} horizontal [theme]="theme"><a ostrel-list-item>One</a></${name}>`,
    { theme: 'primary' as string | undefined },
    { imports: [KvrListModule] },
  );
  const list = host.querySelector(name)!;
  const themes = () => [...list.classList].filter(one => one.startsWith('kvr-t-'));
  expect(themes()).toEqual(['kvr-t-list--primary']);
  // A computed colour, unlike a class name, shows that the theme's styles reach the item.
  expect(getComputedStyle(host.querySelector('a')!).color).toBe('rgb(0, 168, 200)');
  show({ theme: 'error' });
  expect(themes()).toEqual(['kvr-t-list--error']);
  show({ theme: undefined });
  expect(themes()).toEqual([]);
  expect(list.classList).toContain('kvr-c-list--horizontal');
  expect(list.getAttribute('role')).toBe(role);
});
