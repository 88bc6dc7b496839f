/*
 * Tests when the bar shows, what height it leaves to the page and how the actions are split
 * between buttons and menu. Each test calls `draw`, which renders the component around content
 * 5000 pixels high and returns ways to look at it. Callbacks and emitted names go into the one
 * list `heard`, so their order can be compared, too.
 */
import { provideRouter } from '@angular/router';
import { render } from '~/testing';
import { OstrelOSModule } from '../ostrelos.module';

function draw(attributes = '', count = 3) {
  const heard: string[] = [];
  const actions = ['Add', 'Print', 'Share', 'Delete']
    .slice(0, count)
    .map(alt => ({ icon: 'add', alt, callback: () => heard.push('call') }));
  const { fixture, host } = render(
    `<ostrel-app-bar pageTitle="Notes" enableBackButton [fixedElementsHeight]="60" [actions]="actions" ${attributes}
      (onActionClick)="log($event)"><div id="page" style="height: 5000px"></div></ostrel-app-bar>`,
    { actions, log: (event: string) => heard.push(event), trail: [{ label: 'Here', url: '/' }] },
    { imports: [OstrelOSModule.forRoot()], providers: [provideRouter([])] },
  );
  // A scroll event marks the component for check after the test's own call has returned; automatic
  // detection then renders it.
  fixture.autoDetectChanges();
  const content = host.querySelector<HTMLElement>('.kvr-c-app-bar__content')!;
  const bar = () => host.querySelector<HTMLElement>('.kvr-c-app-bar__container');
  const names = () => [...bar()!.querySelectorAll('button')].map(button => button.textContent!.trim());
  return { heard, content, bar, names, host };
}

it('shows its bar beyond 100 pixels, and makes room for it', async () => {
  const { content, bar } = draw();
  const height = () => window.innerHeight - content.offsetHeight;
  const scroll = async (top: number, display: string) => {
    content.scrollTop = top;
    await expect.poll(() => getComputedStyle(bar()!).display).toBe(display);
  };
  expect(height()).toBe(60);
  await scroll(101, 'block');
  // 60 pixels for the fixed elements and 70 for the bar itself.
  await expect.poll(height).toBe(130);
  // Exactly 100 is not beyond 100, so the bar hides again.
  await scroll(100, 'none');
  await expect.poll(height).toBe(60);
});

it('puts all actions but two into a menu', () => {
  const { names, heard, host } = draw('searchScrollTo="nowhere"', 3);
  expect(names()).toEqual(['Back To Top', 'Back', 'Search', 'Add', 'Print', 'More']);
  const press = (name: string) => [...host.querySelectorAll('button')].find(one => one.textContent!.includes(name))!.click();
  // No element has the id `nowhere`: the search must do nothing rather than throw.
  press('Search');
  press('More');
  document.querySelector<HTMLElement>('.kvr-c-dropdown__list a')!.click();
  // The action's own callback runs before `onActionClick` emits.
  expect(heard).toEqual(['call', 'Share']);
});

// `null` counts as no trail and keeps the back button, while a trail of a single item already
// replaces it.
it.each([
  ['two actions', '', 2, ['Back To Top', 'Back', 'Add', 'Print']],
  ['no trail', '[breadcrumbData]="null"', 0, ['Back To Top', 'Back']],
  ['a trail', '[breadcrumbData]="trail"', 0, ['Back To Top']],
])('needs no menu for %s', (_, attributes, count, expected) => expect(draw(attributes, count).names()).toEqual(expected));

it('may leave the page alone', () => expect(draw('disable').bar()).toBeNull());
