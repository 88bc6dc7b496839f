import { userEvent } from 'vitest/browser';
import { mount } from '~/testing';
import { OstrelOSModule } from '../ostrelos.module';
import { KvrPaginationComponent, type KvrPaginationInfo } from './pagination.component';

function draw(totalCount: number, offset = 0, inputs: Partial<KvrPaginationComponent> = {}) {
  const requests: string[] = [];
  const paginationInfo: KvrPaginationInfo = { limit: 10, offset, totalCount, limits: [10, 25] };
  const drawn = mount(KvrPaginationComponent, { paginationInfo, ...inputs }, { imports: [OstrelOSModule.forRoot()] });
  drawn.component.paginationInfoRequest.subscribe(({ limit, offset }) => requests.push(`${offset}+${limit}`));
  const find = <E extends HTMLElement>(selector: string) => drawn.host.querySelector<E>(selector)!;
  return {
    ...drawn,
    requests,
    find,
    info: () => find('.kvr-c-pagination__item-info').textContent!.trim(),
    links: () => [...drawn.host.querySelectorAll('li a')].map(link => link.textContent + (link.matches('.active') ? '!' : '')),
    arrows: () => [...drawn.host.querySelectorAll('ostrel-icon')].map(icon => getComputedStyle(icon).visibility === 'visible'),
  };
}

it.each([
  [57, 0, 'Showing 1 to 10 of 57 entries', ['1!', '2', '3', '4', '5', '6'], [false, true]],
  [57, 50, 'Showing 51 to 57 of 57 entries', ['1', '2', '3', '4', '5', '6!'], [true, false]],
  [0, 0, 'Showing 1 to 0 of 0 entries', [], [false, false]],
])('of %i entries from %i on, says where it is', (totalCount, offset, text, pages, visible) => {
  const { info, links, arrows } = draw(totalCount, offset);
  expect([info(), links(), arrows()]).toEqual([text, pages, visible]);
});

it('asks for pages and shows them at once', () => {
  const { requests, host, info, links } = draw(57, 15);
  host.querySelector<HTMLElement>('ostrel-icon')!.click();
  expect(links()[0]).toBe('1!');
  host.querySelectorAll<HTMLElement>('li a')[5].click();
  expect(info()).toBe('Showing 51 to 57 of 57 entries');
  host.querySelector<HTMLElement>('ostrel-icon')!.click();
  expect(requests).toEqual(['0+10', '50+10', '40+10']);
});

it.each([
  [100, 100, 'ul'],
  [101, 100, 'select'],
  [1001, 100, 'input'],
  [1500, 200, 'select'],
])('of %i entries, with a box above %i pages, has its %s', (totalCount, switchToInputThreshold, form) => {
  const { host } = draw(totalCount, 0, { switchToInputThreshold });
  expect([...host.querySelectorAll('ul, select, input')].map(one => one.localName)).toEqual([form]);
});

it('takes a choice back that its owner refuses', () => {
  const { find, show, requests } = draw(470, 30);
  const select = find<HTMLSelectElement>('select');
  expect(select.value).toBe('4');
  select.value = '7';
  select.dispatchEvent(new Event('change'));
  expect(requests).toEqual(['60+10']);
  show({ paginationInfo: { limit: 10, offset: 30, totalCount: 470 } });
  expect(select.value).toBe('4');
});

it('follows what is typed as far as it is near, and Enter anywhere', () => {
  const { find, requests } = draw(1200);
  const box = find<HTMLInputElement>('input');
  const type = (value: string, enter = false) => {
    box.value = value;
    box.dispatchEvent(enter ? new KeyboardEvent('keyup', { key: 'Enter' }) : new Event('input'));
  };
  type('5');
  type('50');
  expect([requests, box.value]).toEqual([['40+10'], '50']);
  box.dispatchEvent(new Event('blur'));
  expect(box.value).toBe('5');
  type('');
  type('', true);
  expect(requests.length).toBe(1);
  type('50', true);
  type('999', true);
  expect([requests, box.value]).toEqual([['40+10', '490+10', '1190+10'], '120']);
});

it.each([
  [40, '0+25'],
  [50, '50+25'],
])('asks for another page size, from %i on', (offset, expected) => {
  const { find, requests, show } = draw(57, offset, { showLimitOptions: true });
  const select = find<HTMLSelectElement>('select');
  select.value = '25';
  select.dispatchEvent(new Event('change'));
  show({ paginationInfo: { limit: 25, offset: Number.parseInt(expected), totalCount: 57 } });
  expect(requests).toEqual([expected]);
  show({ paginationInfo: { limit: 10, offset: 0, totalCount: 57 } });
  expect(requests).toEqual([expected, '0+10']);
});

it('does not send the form around it', async () => {
  const sent = vi.fn((event: Event) => event.preventDefault());
  const { host, find, requests } = draw(1200);
  const form = document.createElement('form');
  form.addEventListener('submit', sent);
  host.replaceWith(form);
  form.append(host);
  await userEvent.fill(find('input'), '7');
  await userEvent.keyboard('{Enter}');
  expect([requests.at(-1), sent.mock.calls.length]).toEqual(['60+10', 0]);
  form.remove();
});

it('turns no page by the wheel', async () => {
  const { host, find, requests } = draw(1200);
  host.style.cssText = 'display: block; height: 300vh';
  await userEvent.click(find('input'));
  await userEvent.wheel(find('input'), { delta: { y: 5 }, times: 3 });
  await expect.poll(() => scrollY).toBeGreaterThan(0);
  expect(requests).toEqual([]);
});
