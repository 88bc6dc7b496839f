import { userEvent } from 'vitest/browser';
import { render } from '~/testing';
import { OstrelOSModule } from '../ostrelos.module';
import { compareValues } from './compare-values';
import type { KvrTableComponent } from './table.component';
import type { KvrTableColumn } from './table.types';

const headers: KvrTableColumn[] = [
  { column: 'name', name: 'Name', filter: true, selectable: true },
  { column: 'dose', name: 'Dose', filter: true },
];
const rows = [
  { name: 'b', dose: '10' },
  { name: 'A', dose: '9' },
  { name: 'c', dose: '100' },
];

function draw<S extends object>(attributes: string, scope = {} as S) {
  const heard: unknown[] = [];
  const page = render(
    `<ostrel-table [headers]="headers" [rows]="rows" ${attributes}>
       <ng-template ostrel-table-row let-row="row" let-index="index"><td>{{ index }}{{ row.name }}</td></ng-template>
     </ostrel-table>`,
    { headers: structuredClone(headers), rows: structuredClone(rows) as object[], heard, ...scope },
    { imports: [OstrelOSModule.forRoot()] },
  );
  page.fixture.autoDetectChanges();
  const { host, fixture } = page;
  const find = (selector: string) => host.querySelector<HTMLElement>(selector)!;
  return {
    ...page,
    heard,
    find,
    table: fixture.debugElement.children[0].componentInstance as KvrTableComponent,
    click(selector: string) {
      find(selector).click();
      fixture.detectChanges();
      return heard.splice(0);
    },
    names: () => [...host.querySelectorAll('tbody td:last-child')].map(cell => cell.textContent),
    arrows: () => [...host.querySelectorAll('.kvr-c-table__header--sorting-icon use')].map(use => use.getAttribute('xlink:href')),
  };
}

it.each([
  [
    ['Beta', 'alpha', 'Gamma'],
    ['alpha', 'Beta', 'Gamma'],
  ],
  [
    ['10', '9', '100', ' '],
    [' ', '9', '10', '100'],
  ],
  [
    ['9a', '10'],
    ['10', '9a'],
  ],
  [
    ['10', '1a', '5'],
    ['5', '10', '1a'],
  ],
  [
    [2, '10', 9, '1'],
    ['1', 2, 9, '10'],
  ],
  // A value that can't be compared with the others must not leave them unsorted.
  [
    [3, undefined, 1, null, 'x', 2, NaN, 0],
    [undefined, null, NaN, 0, 1, 2, 3, 'x'],
  ],
  [
    [new Date(2), new Date(1)],
    [new Date(1), new Date(2)],
  ],
])('sorts %j', (values, sorted) => {
  // Wrapped, since `sort` puts undefined values last without comparing them.
  const boxed = values.map(value => ({ value }));
  expect(boxed.sort((a, b) => compareValues(a.value, b.value)).map(({ value }) => value)).toEqual(sorted);
});

it('sorts by a click on a column, and turns round by the next', () => {
  const { click, names, component, find } = draw('[sortable]="true" (onSort)="heard.push($event)"');
  const sort = (column: number) => click(`th:nth-child(${column}) .kvr-c-table__header--label`);
  expect(sort(1)).toEqual([{ column: 'name', reverse: false }]);
  expect(names()).toEqual(['0A', '1b', '2c']);
  expect(sort(1)).toEqual([{ column: 'name', reverse: true }]);
  expect([names(), find('[aria-sort]').ariaSort]).toEqual([['0c', '1b', '2A'], 'descending']);
  expect(sort(2)).toEqual([{ column: 'dose', reverse: false }]);
  expect(names()).toEqual(['0A', '1b', '2c']);
  expect(component.rows).toEqual(rows);
});

it.each([
  ['[sortOnLoadOptions]="{}"', 'Abc', [{ column: 'name', reverse: false }]],
  [`[sortOnLoadOptions]="{ direction: 'desc', column: '1' }"`, 'cbA', [{ column: 'dose', reverse: true }]],
  ['[sortOnLoadOptions]="{}" [sortByInputOptions]="{ column: 1 }"', 'Abc', [{ column: 'dose', reverse: false }]],
  ['[sortOnLoadOptions]="{}" [customSort]="true"', 'bAc', [{ column: 'name', reverse: false }]],
  ['[sortOnLoadOptions]="{ column: 2 }"', 'bAc', []],
])('begins as asked for: %s', (attributes, order, events) => {
  const { names, heard, arrows } = draw(`${attributes} (onSort)="heard.push($event)"`);
  expect([names().join('').replace(/\d/g, ''), heard, arrows()]).toEqual([order, events, []]);
});

it('sorts anew whenever it is asked to, but not for new rows', () => {
  const { names, show, table } = draw('[sortByInputOptions]="by"', { by: { direction: 'desc' } as object | null });
  show({ rows: [{ name: 'x' }, { name: 'y' }] });
  expect(names()).toEqual(['0x', '1y']);
  show({ by: { direction: 'desc' } });
  expect(names()).toEqual(['0y', '1x']);
  show({ by: null });
  expect(names()).toEqual(['0x', '1y']);
  const directions = [false, true, false].map(keep => {
    table.sortColumn(0, undefined, keep);
    return table.reverse;
  });
  expect(directions).toEqual([true, true, false]);
});

it('selects rows one by one, all, and none', () => {
  const { click, table, show, find } = draw(
    `[sortable]="true" [rowSelectable]="true" [rowClickable]="true" (rowClicked)="heard.push($event)"
     (onSelectRow)="heard.push($event.changed, $event.indices, $event.allToggled)" (onSelectAll)="heard.push($event)"`,
  );
  expect(click('#checkboxRow1')).toEqual([rows[1], [1], false]);
  expect(click('#kvrCheckboxDeselect')).toEqual([null, [], false]);
  expect(click('#kvrCheckboxAll')).toEqual([null, [0, 1, 2], true, false]);
  expect(click('#kvrCheckboxAll')).toEqual([null, [], true, true]);
  show({ rows: [rows[0], { ...rows[1], selectable: false }] });
  expect(click('#kvrCheckboxAll')).toEqual([null, [0], true, false]);
  expect([table.allSelected, find('#kvrCheckboxDeselect')]).toEqual([false, expect.anything()]);
  expect(click('tbody tr:nth-child(2) td:last-child')).toEqual([1]);
});

it('can be freed of a selection that leaves out a row, even without the box for that', () => {
  const rows = [{ name: 'a' }, { name: 'b' }, { name: 'c', selectable: false }];
  const { click, find } = draw('[rowSelectable]="true" (onSelectRow)="heard.push($event.indices)"', { rows });
  const isPartly = () => find('#kvrCheckboxAll').matches(':indeterminate');
  expect(click('#checkboxRow1')).toEqual([[1]]);
  expect(click('#kvrCheckboxAll')).toEqual([[0, 1]]);
  expect(isPartly()).toBe(true);
  expect(click('#kvrCheckboxAll')).toEqual([[]]);
  expect(isPartly()).toBe(false);
});

it('selects columns, also where they cannot be sorted', () => {
  const { click } = draw('[columnSelectable]="true" (onSelectColumn)="heard.push($event.indices)"');
  expect(click('#checkboxColumn0')).toEqual([[0]]);
});

it('does not sort for the box or the new name of a column', async () => {
  const { click, heard, find, component } = draw(
    `[sortable]="true" [columnSelectable]="true" [editableTableHeader]="true" (onSort)="heard.push($event)"
     (onSelectColumn)="heard.push($event.changed, $event.indices)" (onTableHeaderEdit)="heard.push($event)"`,
  );
  expect(click('#checkboxColumn0')).toEqual([component.headers[0], [0]]);
  await userEvent.fill(find('th:nth-child(2) input'), 'Amount');
  find('th:nth-child(2) input').blur();
  expect(heard.splice(0)).toEqual([{ name: 'Amount', index: 1 }]);
  expect(component.headers[1].name).toBe('Amount');
  expect(click('th:nth-child(2) .kvr-c-table__header--sorting-icon')).toEqual([{ column: 'dose', reverse: false }]);
});

it('filters by the options that its owner offers', async () => {
  const filters: Record<string, unknown> = {};
  const { click, find, heard, host } = draw(
    `[sortable]="true" [columnFilter]="true" [filterOptions]="[{ value: 1, label: 'One' }]" [currentSelectedOptions]="filters"
     (filterQueryChange)="heard.push($event)" (filterSelectOption)="heard.push($event)"`,
    { filters },
  );
  const icon = (column: number) => `th:nth-child(${column}) .kvr-c-table__column-filter-icon`;
  const panels = () => [...host.querySelectorAll('th')].map(cell => !!cell.querySelector('ostrel-select'));
  const empty = (column: string) => ({ query: '', column });

  expect(click(icon(1))).toEqual([empty('name')]);
  expect(panels()).toEqual([true, false]);
  expect(click(icon(2))).toEqual([empty('dose')]);
  expect(panels()).toEqual([false, true]);

  await userEvent.type(find('.kvr-c-multi-select__filter-input'), 'o');
  expect(heard.splice(0)).toEqual([{ query: 'o', column: 'dose' }]);
  expect(click('.kvr-c-multi-option input')[0]).toBe(filters);
  expect(filters).toEqual({ dose: [{ value: 1, label: 'One' }] });
  expect(host.querySelectorAll('.kvr-c-table__column-filter-icon--active')).toHaveLength(1);
  click('.kvr-c-multi-option--clear-all-selections');
  expect([filters, host.querySelector('.kvr-c-table__column-filter-icon--active')]).toEqual([{}, null]);

  document.body.click();
  await expect.poll(panels).toEqual([false, false]);
  expect(heard.splice(0)).toEqual([empty('dose')]);
  click(icon(1));
  expect(click(icon(1))).toEqual([empty('name')]);
  expect(panels()).toEqual([false, false]);
  click(icon(1));
  click('th:nth-child(2) .kvr-c-table__header--label');
  expect(panels()).toEqual([false, false]);
  await userEvent.click(find(icon(1)));
  await userEvent.keyboard('{Escape}');
  expect(panels()).toEqual([false, false]);
});

it('asks for the options of a filter page by page', () => {
  const { click } = draw(
    `[sortable]="true" [columnFilter]="true" [filterViewMoreOptions]="true" [ostrelSelectPaginationInfo]="page"
     (ostrelSelectPaginationInfoRequest)="heard.push($event)"`,
    { page: { query: 'old', offset: 4, limit: 2, remaining: 1 } },
  );
  expect(click('.kvr-c-table__column-filter-icon')).toEqual([{ query: '', offset: 0, limit: 2, remaining: 1, field: 'name' }]);
  expect(click('.kvr-c-multi-option--view-more')).toEqual([{ query: '', offset: 6, limit: 2, remaining: 1, field: 'name' }]);
});

it('draws groups over the columns, and cells that know theirs', () => {
  const { host, component, show } = render(
    `<ostrel-table [headers]="headers" [rows]="[{}]" [rowSelectable]="true">
       <ostrel-table-header-group background="red" [colspan]="2">Both</ostrel-table-header-group>
       <ostrel-table-header-group background="blue"><b *ostrel-table-header-group>Last</b></ostrel-table-header-group>
       <ng-template ostrel-table-row>
         <ostrel-table-td column="dose">1</ostrel-table-td><ostrel-table-td column="gone">2</ostrel-table-td>
       </ng-template>
       <ng-template ostrel-table-body-preloader>Wait</ng-template>
     </ostrel-table>`,
    { headers: [...headers, { column: 'form', name: 'Form' }] },
    { imports: [OstrelOSModule.forRoot()] },
  );
  const cells = (row: number) => [...host.querySelectorAll('tr')[row].querySelectorAll<HTMLTableCellElement>('th, td')];
  expect(cells(0).map(cell => [cell.textContent, cell.colSpan])).toEqual([
    ['', 1],
    ['Both', 2],
    ['Last', 1],
  ]);
  expect(cells(1).map(cell => cell.style.background)).toEqual(['', 'red', 'red', 'blue']);
  expect(cells(3).map(cell => cell.getAttribute('data-ostrel-table-th'))).toEqual([null, 'Dose', null]);
  expect(cells(4)[0].colSpan).toBe(3);
  show({ headers: [component.headers[0], { column: 'dose', name: 'Amount' }] });
  expect(cells(3)[1].dataset['ostrelTableTh']).toBe('Amount');
});

it('lets the member type at once into a filter that opens', async () => {
  const { find, fixture } = draw('[sortable]="true" [columnFilter]="true"');
  await userEvent.click(find('.kvr-c-table__column-filter-icon'));
  fixture.detectChanges();
  expect(document.activeElement).toBe(find('.kvr-c-multi-select__filter-input'));
});

it('is worked by keyboard', async () => {
  const { find, heard } = draw(
    `[sortable]="true" [columnFilter]="true" [rowClickable]="true" (rowClicked)="heard.push($event)"
     (onSort)="heard.push($event.column)"`,
  );
  find('.kvr-c-table__header--sorting-icon').focus();
  await userEvent.keyboard('{Enter}{Tab}{Enter}');
  const icon = find('.kvr-c-table__column-filter-icon');
  await expect.poll(() => document.activeElement).toBe(find('.kvr-c-multi-select__filter-input'));
  // The first Escape closes the list of options, the second one the filter.
  await userEvent.keyboard('{Escape}{Escape}');
  expect([document.activeElement, find('ostrel-select')]).toEqual([icon, null]);
  await userEvent.keyboard('{Tab}{Tab}{Tab}{Enter}');
  expect(heard).toEqual(['name', 0]);
});

const frame = () => new Promise(requestAnimationFrame);

/** A row that is wider than any window. */
const wide = { headers: ['a', 'b', 'c', 'd'].map(column => ({ column, name: column, filter: true })), rows: [{}, {}] };

function drawWide(attributes: string, scope: object = {}) {
  const page = render(
    `<ostrel-table [headers]="headers" [rows]="rows" [scrollHorizontal]="true" ${attributes}>
       <ostrel-table-header-group [colspan]="2" /><ostrel-table-header-group [colspan]="2" />
       <ng-template ostrel-table-row>
         @for (header of headers; track $index) { <td><a href="#" style="display: block; width: 300px">{{ $index }}</a></td> }
       </ng-template>
     </ostrel-table>`,
    { ...wide, fixed: 2, heard: [] as unknown[], ...scope },
    { imports: [OstrelOSModule.forRoot()] },
  );
  page.fixture.autoDetectChanges();
  const tables = () => [...page.host.querySelectorAll<HTMLTableElement>('.kvr-c-table')];
  return { ...page, tables, container: page.host.querySelector<HTMLElement>('.kvr-c-table--overflow-x')! };
}

it('keeps the leading columns in view, also those of rows that come later', async () => {
  const { tables, container, show, component } = drawWide(
    `[rowSelectable]="true" [fixedColumns]="fixed" (scrollEvent)="heard.push($event.type)"
     (overflowContainerScrolledLeft)="heard.push($event)"`,
  );
  const marks = () =>
    [...tables()[1].rows].map(row =>
      [...row.cells]
        .map(cell => (cell.matches('[class*=cell-last]') ? 'L' : cell.matches('[class*=fixed-cell]') ? 'F' : '-'))
        .join(''),
    );
  await frame();
  expect(marks()).toEqual(['F--', 'FL---', '', 'FL---', 'FL---']);
  show({ rows: [{}, {}, {}] });
  await frame();
  expect(marks().at(-1)).toBe('FL---');
  show({ fixed: 3 });
  await frame();
  expect(marks()).toEqual(['FF-', 'FFL--', '', 'FFL--', 'FFL--', 'FFL--']);

  const [original, copy] = tables();
  const place = (table: HTMLTableElement, cell: number) => table.rows[3].cells[cell].getBoundingClientRect();
  expect(place(copy, 2)).toEqual(place(original, 2));
  const left = place(copy, 2).left;
  const fixedWidth = place(copy, 2).right - place(copy, 0).left;
  const shadow = () => Math.round(parseFloat(copy.style.boxShadow.match(/[\d.]+px/)![0]) - fixedWidth);
  expect(shadow()).toBe(0);
  container.scrollLeft = 150;
  await expect.poll(shadow).toBe(13);
  expect([place(copy, 2).left, place(original, 2).left]).toEqual([left, left - 150]);
  expect(component.heard).toEqual(['scroll', 150]);
});

it('also scrolls from its fixed columns', async () => {
  const { tables, container } = drawWide('[fixedColumns]="1"');
  await frame();
  await userEvent.wheel(tables()[1].rows[3].cells[0], { delta: { x: 150 } });
  await expect.poll(() => container.scrollLeft).toBeGreaterThan(0);
});

it('opens the filter of a fixed column where that can be seen, and leaves the rest of the copy to the pointer', async () => {
  const { host, tables, fixture } = drawWide('[rowSelectable]="true" [sortable]="true" [columnFilter]="true" [fixedColumns]="2"');
  const open = (column: number) => {
    tables()[0].querySelectorAll<HTMLElement>('.kvr-c-table__column-filter-icon')[column].click();
    fixture.detectChanges();
    return tables().map(table => table.querySelectorAll('ostrel-select').length);
  };
  expect([open(0), open(1)]).toEqual([
    [0, 1],
    [1, 0],
  ]);
  await frame();
  const stops = [...host.querySelectorAll<HTMLElement>('a, input, [tabindex]')].filter(({ tabIndex }) => tabIndex >= 0);
  expect(stops.filter(stop => tables()[1].contains(stop))).toEqual([]);
});

it('gives the focus back to the icon that opened the filter of a fixed column', async () => {
  const { tables } = drawWide('[sortable]="true" [columnFilter]="true" [fixedColumns]="1"');
  const icon = tables()[0].querySelector<HTMLElement>('.kvr-c-table__column-filter-icon')!;
  icon.focus();
  await userEvent.keyboard('{Enter}');
  await expect.poll(() => document.activeElement?.localName).toBe('input');
  await userEvent.keyboard('{Escape}{Escape}');
  expect(document.activeElement).toBe(icon);
});

it('pins a copy of the header to the window, as wide as the columns and scrolled with them', async () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  const { tables, container, host, show, fixture } = drawWide('[stickyHeader]="on" [fixedColumns]="fixed"', {
    on: true,
    fixed: 0,
  });
  expect(warn).not.toHaveBeenCalled();
  host.style.cssText = 'display: block; padding-bottom: 3000px';
  const lefts = (table: HTMLTableElement) =>
    [...table.querySelector('.kvr-u-table__header-container')!.children].map(cell =>
      Math.round(cell.getBoundingClientRect().left),
    );
  const [original, copy] = tables();
  window.scrollTo(0, original.getBoundingClientRect().top + 5);
  await expect.poll(() => copy.getBoundingClientRect().top).toBe(0);
  container.scrollLeft = 150;
  await expect.poll(() => copy.tHead!.style.marginLeft).toBe('-150px');
  expect([lefts(copy), copy.tBodies.length]).toEqual([lefts(original), 0]);

  show({ fixed: 2 } as object);
  expect(warn).toHaveBeenCalledWith('WARN: Currently no support for sticky header with fixed columns & horizontal scroll');
  expect(tables()).toHaveLength(2);
  show({ on: false, fixed: 0 } as object);
  expect([tables().length, copy.style.cssText]).toEqual([1, '']);
  show({ on: true } as object);
  window.scrollBy(0, 1);
  await expect.poll(() => tables()[1].style.position).toBe('fixed');
  fixture.destroy();
  window.scrollTo(0, 0);
});

it('lights up the whole row under the pointer, on either side of the edge of the fixed columns', async () => {
  const { tables, host } = drawWide('[fixedColumns]="1" [rowHighlight]="true"');
  await frame();
  const lit = () => tables().map(({ rows }) => [...rows].findIndex(row => row.matches('.kvr-c-table__row--hovered')));
  const [original, copy] = tables();
  const point = (to: Element, type = 'mouseover') => to.dispatchEvent(new MouseEvent(type, { bubbles: type === 'mouseover' }));
  point(copy.rows[3].cells[0]);
  expect(lit()).toEqual([3, 3]);
  expect(getComputedStyle(copy.rows[3].cells[0]).backgroundImage).not.toBe('none');
  point(original.rows[4].cells[1]);
  expect(lit()).toEqual([4, 4]);
  point(host.querySelector('ostrel-table')!, 'mouseleave');
  expect(lit()).toEqual([-1, -1]);
});

it('pins its header in line with columns that were scrolled before', async () => {
  const { tables, container, show } = drawWide('[stickyHeader]="on"', { on: false });
  container.scrollLeft = 150;
  show({ on: true } as object);
  const left = (table: HTMLTableElement) =>
    table.querySelector('.kvr-u-table__header-container th')!.getBoundingClientRect().left;
  await expect.poll(() => tables().map(left)).toEqual([left(tables()[0]), left(tables()[0])]);
  expect(container.scrollLeft).toBe(150);
});
