/*
 * Checks how a table header sorts, stacks its sticky rows and wraps loose cells, by drawing it
 * inside a real table and clicking its cells. The sort pipe is tested apart from it, on a plain
 * list.
 */
import { render } from '~/testing';
import { SolvanceSortPipe, type SolvanceSortOption } from './sort.pipe';
import { SolvanceTableModule } from './table.module';

/**
 * `sorted` collects each emitted option as text, such as "name desc".
 */
function draw(header: string, attributes = '') {
  const sorted: string[] = [];
  const log = ({ field, direction }: SolvanceSortOption) => sorted.push(`${field} ${direction}`);
  const drawn = render(
    `<solvance-table ${attributes}><thead solvance-table-header (sortOptionsDidChange)="log($event)">${header}</thead></solvance-table>`,
    { log },
    { imports: [SolvanceTableModule] },
  );
  const cells = [...drawn.host.querySelectorAll('th')];
  const click = (index: number) => {
    cells[index].querySelector('span')?.click();
    drawn.show();
  };
  return { ...drawn, cells, click, sorted };
}

/**
 * `more` is pasted into the object literal, so it has to start with a comma.
 */
const cell = (field: string, more = '') =>
  `<th solvance-table-header-cell [columnDef]="{ fieldKey: '${field}'${more} }">${field}</th>`;

it('changes the direction with each click, whatever the column', () => {
  const { cells, click, sorted } = draw(
    `<tr solvance-table-row>${cell('name')}${cell('age')}${cell('note', ', sortable: false')}</tr>`,
  );
  // Cell 2 is unsortable and emits nothing, so four clicks leave three entries. The direction runs
  // from initial to desc, asc and desc, although the column changes in between.
  for (const index of [0, 2, 1, 0]) click(index);
  expect(sorted).toEqual(['name desc', 'age asc', 'name desc']);
  expect(cells.map(({ ariaSort }) => ariaSort)).toEqual(['descending', null, null]);
  expect(cells[0].querySelector('.solvance-table__header__column__sort-button--desc')).not.toBeNull();
  expect(cells[2].querySelector('button')).toBeNull();
});

it.each([
  ['', '--medium-3'],
  ['[alternativeFont]="true"', '--medium-4'],
])('stacks up its sticky rows %s', (attributes, height) => {
  // The middle row is not sticky and does not count, so the third row gets 1, not 2.
  const row = (sticky: boolean) => `<tr solvance-table-row [sticky]="${sticky}">${cell('a')}</tr>`;
  const { cells } = draw(row(true) + row(false) + row(true), attributes);
  expect(cells.map(({ style }) => style.top)).toEqual([`calc(0 * var(${height}))`, '', `calc(1 * var(${height}))`]);
});

it('puts a row around cells that have none, and they still sort', () => {
  const { cells, click, sorted } = draw(cell('name') + cell('age'));
  expect(cells[1].parentElement?.className).toBe('solvance-table__header__row');
  // The wrapping moves the cells instead of copying them, so their click handlers still work.
  click(1);
  expect(sorted).toEqual(['age desc']);
});

it.each([
  ['asc', [1, 2, 3]],
  ['desc', [3, 2, 1]],
] as const)('sorts the list itself, %s', (direction, expected) => {
  const list = [{ value: 3 }, { value: 1 }, { value: 2 }];
  const sorted = new SolvanceSortPipe().transform(list, { direction, field: 'value' });
  // `toBe` asks for the same array, not an equal copy.
  expect(sorted).toBe(list);
  expect(list.map(({ value }) => value)).toEqual(expected);
});
