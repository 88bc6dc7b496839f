import { mount } from '~/testing';
import { KvrPaginationComponent } from '../pagination';
import { OstrelOSModule } from '../ostrelos.module';
import { KvrSortDirective } from '../sort';
import { KvrTableDataSource } from './table-data-source';

it.each<[string, unknown[], unknown[]]>([
  ['numeric texts by number, and blank ones as 0', ['10', '9', '', '100'], ['', '9', '10', '100']],
  ['null as 0', [3, null, -1], [-1, null, 3]],
  ['words by their letters', ['b', 'C', 'a'], ['C', 'a', 'b']],
  ['numbers in spite of words and gaps between them', [10, 'b', 9, undefined, 8, 'a'], [8, 9, 10, 'a', 'b', undefined]],
])('sorts %s', (_, values, sorted) => {
  const data = values.map(dose => ({ dose }));
  const source = new KvrTableDataSource(data);
  source.sort = new KvrSortDirective();
  const sortAgain = () => {
    source.sort!.sort({ sortId: 'dose' });
    return source.connect().value.map(({ dose }) => dose);
  };
  expect(sortAgain()).toEqual(sorted);
  expect(sortAgain()).toEqual([...sorted].reverse());
  expect(sortAgain()).toEqual(values);
  expect(data.map(({ dose }) => dose)).toEqual(values);
});

it('keeps the order of rows that are equal, whichever way it sorts', () => {
  const source = new KvrTableDataSource(['b1', 'a1', 'b2', 'a2']);
  source.sortingDataAccessor = row => row[0];
  source.sort = new KvrSortDirective();
  source.sort.sort({ sortId: 'name' });
  expect(source.connect().value).toEqual(['a1', 'a2', 'b1', 'b2']);
  source.sort.sort({ sortId: 'name' });
  expect(source.connect().value).toEqual(['b1', 'b2', 'a1', 'a2']);
});

it.each([
  ['', ['Aspirin', 'Biotin', 'Calcium']],
  ['   ', ['Aspirin', 'Biotin', 'Calcium']],
  [' BIO ', ['Biotin']],
  ['in100', ['Aspirin']],
  ['null', []],
])('by %j finds %j', (filter, expected) => {
  const source = new KvrTableDataSource([
    { name: 'Aspirin', dose: 100 },
    { name: 'Biotin', dose: 5 },
    { name: 'Calcium', dose: null },
  ]);
  source.filter = filter;
  expect(source.connect().value.map(({ name }) => name)).toEqual(expected);
});

describe('with a pager', () => {
  function draw(paginationInfo = { limit: 10, offset: 0, totalCount: 0 }) {
    const { component, host, show } = mount(KvrPaginationComponent, { paginationInfo }, { imports: [OstrelOSModule.forRoot()] });
    const source = new KvrTableDataSource(Array.from({ length: 25 }, (_, index) => index + 1));
    source.filterPredicate = (row, filter) => row <= Number(filter);
    source.paginator = component;
    const shown = async () => {
      await Promise.resolve();
      show();
      const rows = source.connect().value;
      return [rows[0], rows.at(-1), host.querySelector('.kvr-c-pagination__item-info')!.textContent.trim()];
    };
    return { source, component, paginationInfo, show, shown };
  }

  it('turns its pages', async () => {
    const { component, source, shown } = draw();
    expect(await shown()).toEqual([1, 10, 'Showing 1 to 10 of 25 entries']);
    component.changePager(1);
    expect(source.connect().value[0]).toBe(11);
    component.jumpToPage(3);
    expect(await shown()).toEqual([21, 25, 'Showing 21 to 25 of 25 entries']);
    component.changeLimit(20);
    expect(await shown()).toEqual([21, 25, 'Showing 21 to 25 of 25 entries']);
  });

  it('counts its rows also for an owner who turns the page', async () => {
    const { paginationInfo, show, shown } = draw();
    await shown();
    show({ paginationInfo: { ...paginationInfo, offset: 10 } });
    expect(await shown()).toContain('Showing 11 to 20 of 25 entries');
  });

  it('counts its rows also for an owner whose record cannot be changed', async () => {
    const { shown } = draw(Object.freeze({ limit: 10, offset: 0, totalCount: 0 }));
    expect(await shown()).toContain('Showing 1 to 10 of 25 entries');
  });

  it.each([
    ['8', [1, 8, 'Showing 1 to 8 of 8 entries']],
    ['15', [11, 15, 'Showing 11 to 15 of 15 entries']],
    ['20', [11, 20, 'Showing 11 to 20 of 20 entries']],
    ['0', [undefined, undefined, 'Showing 1 to 0 of 0 entries']],
  ])('goes back to the last page that is left of %s rows', async (filter, expected) => {
    const { component, source, shown } = draw();
    await shown();
    component.jumpToPage(3);
    const asked = vi.fn();
    component.paginationInfoRequest.subscribe(asked);
    source.filter = filter;
    expect(await shown()).toEqual(expected);
    expect(asked).not.toHaveBeenCalled();
  });
});
