import { mount } from '~/testing';
import { SolvancePaginationComponent, type SolvancePaginationInfo } from './pagination.component';
import { SolvancePaginationModule } from './pagination.module';

function draw(paginationInfo: SolvancePaginationInfo | null) {
  const requests: string[] = [];
  const drawn = mount(SolvancePaginationComponent, { paginationInfo }, { imports: [SolvancePaginationModule] });
  drawn.component.paginationInfoRequest.subscribe(({ limit, offset }) => requests.push(`${offset}+${limit}`));
  const buttons = [...drawn.host.querySelectorAll('button')];
  const click = (index: number) => {
    buttons[index].click();
    drawn.show();
  };
  return { ...drawn, requests, click, disabled: () => buttons.map(button => button.disabled) };
}

it('asks for one page after the other, as far as there are entries', () => {
  const { click, disabled, requests, component } = draw({ limit: 10, offset: 0, totalCount: 25 });
  expect(disabled()).toEqual([true, false]);
  click(1);
  expect(disabled()).toEqual([false, false]);
  click(1);
  expect(disabled()).toEqual([false, true]);
  expect(requests).toEqual(['10+10', '20+10']);
  expect([component.startIndex, component.endIndex, component.indexTotal]).toEqual([21, 30, 25]);
});

it.each([
  ['asks for a page that fits another size', { limit: 15, offset: 20, totalCount: 100 }, ['0+15'], 1],
  ['keeps its place where it can', { limit: 15, offset: 30, totalCount: 100 }, ['30+15'], 31],
  ['takes the answer to its request as it is', { limit: 10, offset: 10, totalCount: 100 }, [], 11],
])('%s', (_, paginationInfo, expected, startIndex) => {
  const { requests, show, component } = draw({ limit: 10, offset: 0, totalCount: 100 });
  show({ paginationInfo });
  expect(requests).toEqual(expected);
  expect(component.startIndex).toBe(startIndex);
});

it('does nothing without a record', () => {
  const { click, requests } = draw(null);
  click(0);
  expect(requests).toEqual([]);
});
