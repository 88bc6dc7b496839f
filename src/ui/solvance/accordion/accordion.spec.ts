import { render } from '~/testing';
import { SolvanceAccordionModule } from './accordion.module';

const item = (name: string, attributes = '', header = '', content = '') => `
  <solvance-accordion-item ${attributes} (afterExpand)="log('rested open ${name}')" (afterCollapse)="log('rested shut ${name}')"
    (expandedChange)="log('${name} ' + $event)">
    <solvance-accordion-item-header>${name}${header}</solvance-accordion-item-header>
    <solvance-accordion-item-content>About ${name}${content}</solvance-accordion-item-content>
  </solvance-accordion-item>`;

function draw<S extends object>(template: string, scope = {} as S) {
  const events: string[] = [];
  const drawn = render(
    template,
    { ...scope, log: (event: string) => events.push(event) },
    { imports: [SolvanceAccordionModule] },
  );
  const headers = [...drawn.host.querySelectorAll<HTMLElement>('solvance-accordion-item-header')];
  const open = () => headers.map(header => header.getAttribute('aria-expanded') === 'true');
  const click = (index: number) => {
    headers[index].click();
    drawn.show();
  };
  return { ...drawn, show: (changed?: Partial<S>) => drawn.show(changed as object), events, headers, open, click };
}

it.each([
  ['one at a time', '', [false, true]],
  ['several with multi', 'multi', [true, true]],
])('opens %s', (_, attributes, expected) => {
  const { click, open } = draw(`<solvance-accordion ${attributes}>${item('a')}${item('b')}</solvance-accordion>`);
  click(0);
  click(1);
  expect(open()).toEqual(expected);
});

it('leaves items inside an item alone', () => {
  const { click, open } = draw(`<solvance-accordion>${item('outer', '', '', item('inner'))}</solvance-accordion>`);
  click(0);
  click(1);
  expect(open()).toEqual([true, true]);
});

it('tells when its content has come to rest, but not as it first appears', async () => {
  const { click, events, headers, host } = draw(item('a', '[expanded]="true"'));
  const content = host.querySelector(`#${headers[0].getAttribute('aria-controls')}`) as HTMLElement;
  expect(content.offsetHeight).toBeGreaterThan(0);
  click(0);
  expect(events).toEqual(['a true', 'a false']);
  await expect.poll(() => events.slice(2)).toEqual(['rested shut a']);
  expect(content.offsetHeight).toBe(0);
  expect(getComputedStyle(content).visibility).toBe('hidden');
  click(0);
  await expect.poll(() => events.slice(3)).toEqual(['a true', 'rested open a']);
});

it('is worked by keyboard, unless it is disabled', () => {
  const { headers, open, show } = draw(item('a') + item('b', 'disabled'));
  for (const header of headers) {
    header.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', bubbles: true }));
    header.click();
    header.dispatchEvent(new KeyboardEvent('keydown', { key: ' ', bubbles: true }));
  }
  show();
  expect(open()).toEqual([true, false]);
  expect(headers.map(header => header.tabIndex)).toEqual([0, -1]);
});

it('puts its mark where item and accordion say', () => {
  const toggle = '<solvance-accordion-item-toggle>own</solvance-accordion-item-toggle>';
  const { headers, show } = draw(
    `<solvance-accordion [hideToggle]="hide">${item('a', 'togglePosition="before"')}${item('b', '', toggle)}</solvance-accordion>`,
    { hide: false },
  );
  const marks = () => headers.map(header => header.querySelector('.solvance-accordion-item__toggle'));
  expect(headers[0].className).toContain('--toggle-before');
  expect(headers[1].className).toContain('--toggle-after');
  expect(marks()[0]?.querySelector('use')?.getAttribute('xlink:href')).toMatch(/legacy_kvrui_icons.svg#add$/);
  expect([marks()[1]?.textContent, marks()[1]?.querySelector('solvance-icon')]).toEqual(['own', null]);
  show({ hide: true });
  expect(marks()).toEqual([null, null]);
});

it('looks the same without an accordion around it', () => {
  const { headers } = draw(item('a'));
  expect(getComputedStyle(headers[0]).cursor).toBe('pointer');
});
