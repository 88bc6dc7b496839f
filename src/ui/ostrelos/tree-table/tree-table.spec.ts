import { render } from '~/testing';
import { OstrelOSModule } from '../ostrelos.module';
import type { KvrTreeTableComponent } from './tree-table.component';
import type { KvrTreeTableRow, KvrTreeTableSort } from './tree-table.types';

/** Reads each line, such as "A 1", as a row with a name and a value. Its indentation gives its level, and "+" opens it. */
function tree(text: string): KvrTreeTableRow[] {
  const lines = text.split('\n').filter(line => line.trim());
  const depth = (line: string) => line.search(/\S/);
  return lines.map((line, index) => {
    const [name, value] = line.replace('+', '').trim().split(' ');
    const parent = lines
      .slice(0, index)
      .map(depth)
      .lastIndexOf(depth(line) - 1);
    const reference = { labelColumn: name, name, value };
    return {
      reference,
      level: depth(line) + 1,
      parent: parent < 0 ? null : parent,
      isExpanded: line.includes('+'),
      isLeaf: !(depth(lines[index + 1] ?? '') > depth(line)),
    };
  });
}

const family = tree(`
+B 2
 B2 9
 +B1 10
  B1b 2
  B1a 1
A 1
 A2 2
 A1 1`);

function draw<S extends object>(attributes: string, scope = {} as S, content = '') {
  const heard: unknown[] = [];
  const page = render(
    `<ostrel-tree-table [headers]="headers" [rows]="rows" ${attributes}>
       <ng-template ostrel-tree-table-row let-row="row"><td>{{ row.value }}</td></ng-template>
       ${content}
     </ostrel-tree-table>`,
    {
      headers: [
        { column: 'name', name: 'Name' },
        { column: 'value', name: 'Value' },
      ],
      rows: family,
      heard,
      ...scope,
    },
    { imports: [OstrelOSModule.forRoot()] },
  );
  page.fixture.autoDetectChanges();
  heard.splice(0);
  const { host, fixture } = page;
  const row = (name: string) =>
    [...host.querySelectorAll('tbody tr')].find(({ textContent }) => textContent.trim().startsWith(name))!;
  return {
    ...page,
    row,
    table: fixture.debugElement.children[0].componentInstance as KvrTreeTableComponent,
    click(target: Element | string) {
      (typeof target === 'string' ? host.querySelector(target)! : target).dispatchEvent(
        new MouseEvent('click', { bubbles: true }),
      );
      fixture.detectChanges();
      return heard.splice(0);
    },
    names: () =>
      [...host.querySelectorAll('.kvr-c-tree-table__first-column .kvr-u-display--inline-block')]
        .map(cell => cell.textContent.trim())
        .join(' '),
  };
}

it.each([
  ['only the top while all is closed', 'A 1\n A1 1\nB 2\n B1 1', 'desc', 'B B1 A A1'],
  ['only the deepest rows that show', '+B 2\n B2 9\n B1 10\nA 1\n A2 2\n A1 1', 'asc', 'B B2 B1 A A1 A2'],
  ['each family for itself', '+B 2\n +B2 1\n  x 1\n  y 2\n +B1 2\n  u 1\n  v 3\nA 1', 'desc', 'B B2 y x B1 v u A'],
  ['equal rows in their order', 'a 1\n a1 1\nb 2\nc 1\n c1 1', 'asc', 'a a1 c c1 b'],
])('sorts %s', (_, text, direction, expected) => {
  const { table } = draw('[sortOnLoadOptions]="{ column: 1, direction }"', { rows: tree(text), direction });
  expect(table.rowsData.map(({ reference }) => reference.labelColumn).join(' ')).toBe(expected);
});

it('sorts by a click on a header, or as asked for, or leaves it to its owner', () => {
  const { click, names, show, host } = draw(
    '[sortable]="true" [sortByInputOptions]="by" [customSort]="customSort" (onSort)="heard.push($event)"',
    { by: undefined as object | undefined, customSort: undefined as KvrTreeTableSort | undefined, rows: tree('A 1\nC 9\nB 10') },
  );
  expect(click('thead th:nth-child(2) a')).toEqual([{ column: 'value', reverse: false }]);
  expect(click('thead th:nth-child(2) a')).toEqual([{ column: 'value', reverse: true }]);
  expect(names()).toBe('B C A');
  expect(host.querySelector('.kvr-c-tree-table__header--active')!.ariaSort).toBe('descending');
  for (let times = 0; times < 2; times++) {
    show({ by: { column: '1', direction: 'asc' } });
    expect(names()).toBe('A C B');
  }
  show({ customSort: (_, rows) => void rows.reverse() });
  click('thead a');
  expect(names()).toBe('B C A');
});

it('opens and closes rows', () => {
  const { click, names, row, show, component } = draw(
    `[rowClickable]="clickable" (rowClicked)="heard.push('row', $event.index)"
     (rowClickedRequest)="heard.push('opened', $event.index)"`,
    { clickable: true },
  );
  const toggle = (name: string) => click(row(name).querySelector('.kvr-c-tree-table--skip-click')!);
  expect(names()).toBe('B B2 B1 B1b B1a A');
  expect(toggle('B')).toEqual(['opened', 0]);
  expect(names()).toBe('B A');
  expect(toggle('A')).toEqual(['opened', 5]);
  toggle('B');
  expect(names()).toBe('B B2 B1 B1b B1a A A2 A1');
  expect(click(row('B1a').lastElementChild!)).toEqual(['row', 4]);
  expect(component.rows).toEqual(family);

  show({ clickable: false });
  expect(toggle('B')).toEqual(['row', 0]);
  expect(names()).toBe('B B2 B1 B1b B1a A A2 A1');
});

it('lists only the leaves, named by the way to them', () => {
  const { names, show, host, click } = draw('[flatten]="flatten" [sortable]="true"', { flatten: true });
  expect(names()).toBe('B / B2 B / B1 / B1b B / B1 / B1a A / A2 A / A1');
  expect(getComputedStyle(host.querySelector('tbody td')!).paddingLeft).toBe('16px');
  click('thead a');
  expect(names()).toBe('A / A1 A / A2 B / B1 / B1a B / B1 / B1b B / B2');
  show({ flatten: false });
  expect(names()).toBe('B B2 B1 B1b B1a A');
});

it('selects a row with all below it, all rows, and none', () => {
  const rows = tree('A 1\n A1 1\n  A2 1\nB 2\n B1 1');
  rows[1].reference.selectable = false;
  const { click, row, host, table } = draw(
    `[sortable]="true" [rowSelectable]="true" [sortOnLoadOptions]="{ direction: 'desc' }"
     (onSelectRow)="heard.push($event.changed?.labelColumn, $event.indices, $event.allToggled)" (onSelectAll)="heard.push($event)"`,
    { rows },
  );
  expect(click(row('A').querySelector('input')!)).toEqual(['A', [2, 3, 4], false]);
  expect(click('#kvrCheckboxDeselect')).toEqual([null, [], false]);
  expect(click('#kvrCheckboxAll')).toEqual([null, [0, 1, 2, 4], true, false]);
  expect([table.allSelected, host.querySelector('#kvrCheckboxDeselect')]).toEqual([false, expect.anything()]);
});

it('leaves whole rows to its owner, and tells of clicks on the row below the header', () => {
  const { click, host } = draw(
    `[rowSelectable]="true" [subHeaderClickable]="true" (subHeaderRowClicked)="heard.push('sub')" (rowClicked)="heard.push('row')"`,
    {},
    `<ng-template ostrel-tree-table-leaf let-row="row" let-index="index">{{ index }} {{ row.name }}</ng-template>
     <ng-template ostrel-tree-table-sub-header-row>
       <td>All<b class="kvr-c-tree-table--skip-click"><i>more</i></b></td>
     </ng-template>`,
  );
  const leaf = host.querySelector('tbody tr:nth-child(2)')!;
  expect([leaf.textContent.trim(), leaf.querySelector('td')!.colSpan, leaf.querySelector('input')]).toEqual(['1 B2', 3, null]);
  expect(click(leaf.firstElementChild!)).toEqual([]);
  expect(click('thead td')).toEqual(['sub']);
  expect(click('thead i')).toEqual([]);
});

it('has a header that stays in view, but only while the table need not scroll sideways', async () => {
  const { host, show, fixture } = draw('[stickyHeader]="true" [scrollHorizontal]="scrolls"', {
    rows: tree('A 1'),
    scrolls: true,
  });
  const tables = () => host.querySelectorAll('table').length;
  const resize = (width: string) => {
    host.style.width = width;
    window.dispatchEvent(new Event('resize'));
  };
  expect(tables()).toBe(2);
  resize('80px');
  await expect.poll(tables).toBe(1);
  resize('');
  await expect.poll(tables).toBe(2);
  host.style.width = '80px';
  show({ rows: tree('A much') });
  await expect.poll(tables).toBe(1);
  show({ scrolls: false });
  await expect.poll(tables).toBe(2);
  fixture.destroy();
});
