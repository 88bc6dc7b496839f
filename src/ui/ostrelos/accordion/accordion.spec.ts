import { render } from '~/testing';
import { OstrelOSModule } from '../ostrelos.module';

const accordion = (name: string, attributes = '', header = '') => `
  <ostrel-accordion #${name} ${attributes} (onOpen)="log('${name} opened')" (onClose)="log('${name} closed')">
    <ostrel-accordion-static><b>${name}</b></ostrel-accordion-static>
    ${header}
    <ostrel-accordion-expanded><button>In ${name}</button></ostrel-accordion-expanded>
  </ostrel-accordion>`;

function draw(...accordions: string[]) {
  const events: string[] = [];
  const drawn = render(
    `${accordions.join('')}`,
    { log: (event: string) => events.push(event) },
    { imports: [OstrelOSModule.forRoot()] },
  );
  const all = () => [...drawn.host.querySelectorAll('.kvr-c-accordion')];
  return {
    ...drawn,
    events,
    open: () => all().map(one => one.classList.contains('kvr-c-accordion--expanded')),
    title: (index: number) => all()[index].querySelector<HTMLElement>('b')!,
    icon: (index: number) => all()[index].querySelector<HTMLElement>('.kvr-c-accordion__icon button')!,
  };
}

it('opens one of a group at a time, and closes its neighbours silently, even a disabled one', () => {
  const { events, open, title, icon } = draw(
    accordion('a', 'group="one" expanded disabled'),
    accordion('b', 'group="one"'),
    accordion('c', 'expanded'),
    accordion('d', 'group="two" expanded'),
  );
  title(0).click();
  expect(open()).toEqual([true, false, true, true]);
  title(1).click();
  expect(open()).toEqual([false, true, true, true]);
  icon(1).click();
  expect(open()).toEqual([false, false, true, true]);
  expect(events).toEqual(['b opened', 'b closed']);
});

it('leaves opening to its owner in hook mode, but still closes the others', () => {
  const { events, open, title } = draw(
    accordion('a', 'group="one" hookMode'),
    accordion('b', 'group="one" hookMode expanded'),
    accordion('c', 'group="one" expanded'),
  );
  title(1).click();
  expect(open()).toEqual([false, true, false]);
  title(0).click();
  expect(open()).toEqual([false, false, false]);
  expect(events).toEqual(['b closed', 'a opened']);
});

it('toggles by its icon alone where the header is not to', () => {
  const { events, open, title, icon, host } = draw(accordion('a', '[headerToggle]="false"'));
  const passed = vi.fn();
  host.addEventListener('click', passed);
  title(0).click();
  expect([open(), passed.mock.calls.length]).toEqual([[false], 1]);
  icon(0).click();
  expect([open(), passed.mock.calls.length, events]).toEqual([[true], 1, ['a opened']]);
});

it('lets its owner read whether it is open, and draw the button', () => {
  const close = '<ostrel-accordion-close><button>{{ a.expanded ? "less" : "more" }}</button></ostrel-accordion-close>';
  const { host, icon, show } = draw(accordion('a', 'expanded', close));
  expect(host.querySelector('ostrel-icon')).toBeNull();
  expect(icon(0).textContent).toBe('less');
  icon(0).click();
  show();
  expect(icon(0).textContent).toBe('more');
});

it('keeps what is folded away from the keyboard, and names its button after the header', async () => {
  const { host, icon } = draw(accordion('a'));
  const inside = host.querySelector<HTMLElement>('ostrel-accordion-expanded button')!;
  inside.focus();
  expect(document.activeElement).not.toBe(inside);
  const button = icon(0);
  expect(document.getElementById(button.getAttribute('aria-labelledby')!)!.textContent).toBe('a');
  button.click();
  await expect.poll(() => inside.getBoundingClientRect().height).toBeGreaterThan(0);
  inside.focus();
  expect([document.activeElement, button.getAttribute('aria-expanded')]).toEqual([inside, 'true']);
});

it('is pressed by its header where it has no icon', () => {
  const { host, open } = draw(accordion('a', '[showIcon]="false"'));
  const header = host.querySelector<HTMLElement>('[role=button]')!;
  for (const key of ['Enter', ' ', 'a']) header.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true }));
  expect(open()).toEqual([false]);
  header.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', bubbles: true }));
  expect(open()).toEqual([true]);
});
