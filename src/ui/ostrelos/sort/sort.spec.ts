/*
 * Clicks headers and moves a fake clock to check which sort changes are reported, and in what
 * order. `draw()` renders two headers and collects each change as a text such as `dose asc`; an
 * empty direction leaves the bare column name.
 */
import { Directive, Input } from '@angular/core';
import { render } from '~/testing';
import { OstrelOSModule } from '../ostrelos.module';
import { KvrColumnDef } from './column-def';
import type { KvrSortChange } from './sort.directive';

/**
 * The first header has no `sortId` of its own, so the `dose` in the expected changes comes from
 * the name given here.
 */
@Directive({ selector: '[column]', providers: [{ provide: KvrColumnDef, useExisting: ColumnDirective }] })
class ColumnDirective extends KvrColumnDef {
  @Input('column') name = '';
}

function draw(attributes: string) {
  const changes: string[] = [];
  const { host, show } = render(
    `<div ostrel-sort ${attributes} (kvrSortChange)="tell($event)">
       <ng-container column="dose"><p ostrel-sort-header>Dose</p></ng-container>
       <p ostrel-sort-header sortId="name" start="desc">Name</p>
     </div>`,
    { tell: ({ active, direction }: KvrSortChange) => changes.push(`${active} ${direction}`.trim()) },
    { imports: [OstrelOSModule.forRoot(), ColumnDirective] },
  );
  const arrows = () => [...host.querySelectorAll('p')].map(header => header.querySelector('title')?.textContent ?? '');
  const click = (index: number) => {
    host.querySelectorAll('button')[index].click();
    show();
  };
  return { arrows, changes, click };
}

// Has to come before `draw()`, which already starts the timer of the first sort.
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it('goes through the directions of a column, and starts anew with the next', () => {
  const { arrows, changes, click } = draw('[sortOnLoad]="false"');
  // Passes the moment of the first sort; had it run, `changes` would begin with one more entry.
  vi.advanceTimersByTime(100);
  click(0);
  click(0);
  expect(arrows()).toEqual(['Desc', '']);
  click(1);
  expect(arrows()).toEqual(['', 'Desc']);
  click(1);
  click(1);
  expect(arrows()).toEqual(['', '']);
  click(0);
  expect(changes).toEqual(['dose asc', 'dose desc', 'name desc', 'name asc', 'name', 'dose asc']);
});

// In the fourth row the given direction counts as the current one, so the first sort moves on from
// `desc` to `asc`. In the last row no header has the id, and the first registered one is taken.
it.each([
  ['', 'dose asc'],
  ['kvrDefaultSortDirection="desc"', 'dose desc'],
  ['kvrDefaultActive="name"', 'name desc'],
  ['kvrDefaultActive="name" kvrSortDirection="desc"', 'name asc'],
  ['kvrDefaultActive="gone"', 'dose asc'],
])('with "%s" sorts by %s to begin with', (attributes, expected) => {
  const { changes } = draw(attributes);
  vi.advanceTimersByTime(99);
  expect(changes).toEqual([]);
  vi.advanceTimersByTime(1);
  expect(changes).toEqual([expected]);
});
