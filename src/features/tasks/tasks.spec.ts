import { TestBed } from '@angular/core/testing';
import { TasksFacadeService, type Task } from '~/data/tasks';
import { tryPage } from '~/testing/feature';
import { typeInto } from '~/testing/page';
import { TasksEditComponent } from './form/tasks-edit.component';
import { TasksListComponent } from './list/tasks-list.component';
import { TasksModule } from './tasks.module';
import { TasksViewComponent } from './view/tasks-view.component';

const task = (_id: string, others: Partial<Task> = {}): Task => ({
  _id,
  title: _id,
  notes: '',
  dueDate: '2999-01-01',
  location: '',
  ...others,
});
const late = { dueDate: '2001-01-01' };
const done = { ...late, completed: true };

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

describe('the list', () => {
  function list(tasks: object[]) {
    const page = tryPage(TasksModule, TasksListComponent);
    const texts = () =>
      [...page.host.querySelectorAll('.category-label, .app-multiline-button__main-text, .no-data__note')].map(element =>
        element.textContent?.trim().replace('tasks: listp-', ''),
      );
    expect(texts()).toEqual([]);
    page.component.ionViewWillEnter();
    vi.advanceTimersByTime(101);
    page.take('GET')[0].flush(tasks);
    page.show();
    return { ...page, texts };
  }

  it.each([
    { tasks: [], incomplete: ['no-tasks-title'] },
    { tasks: [task('a', done)], incomplete: ['no-incomplete-tasks-title'], completed: ['a'] },
    { tasks: [task('a')], incomplete: ['a'], completed: ['no-completed-tasks-title'] },
    { tasks: [task('a', late)], incomplete: ['overdue-tasks', 'a'], completed: ['no-completed-tasks-title'] },
    {
      tasks: [task('a'), task('b', late), task('c', done)],
      incomplete: ['overdue-tasks', 'b', 'current-tasks', 'a'],
      completed: ['c'],
    },
  ])('shows $incomplete, and as done $completed', ({ tasks, incomplete, completed }) => {
    const { host, show, texts } = list(tasks);
    expect(texts()).toEqual(incomplete);
    const [, other] = host.querySelectorAll<HTMLElement>('.tc-c-filter-item');
    expect(!!other).toBe(!!completed);
    if (!completed) return;
    other.click();
    show();
    expect(texts()).toEqual(completed);
  });

  it('takes a refused tick back, and sends one tick once', () => {
    const { host, show, take, texts } = list([task('a'), task('b')]);
    const tick = () => {
      host.querySelector<HTMLElement>('[role=checkbox]')!.click();
      show();
      vi.advanceTimersByTime(1);
      return take('PATCH');
    };
    const checked = () => [...host.querySelectorAll('[role=checkbox]')].map(({ ariaChecked }) => ariaChecked);
    const [refused] = tick();
    expect(checked()).toEqual(['true', 'false']);
    expect(tick()).toEqual([]);
    refused.flush('', { status: 500, statusText: 'broken' });
    show();
    expect(checked()).toEqual(['false', 'false']);
    tick()[0].flush(task('a', { completed: true }));
    show();
    expect(texts()).toEqual(['b']);
  });

  it('keeps a tick that was made while the list was on its way', () => {
    const { component, host, show, take, texts } = list([task('a'), task('b')]);
    const load = () => {
      component.ionViewWillEnter();
      vi.advanceTimersByTime(101);
      return take('GET')[0];
    };
    const tick = () => {
      host.querySelector<HTMLElement>('[role=checkbox]')!.click();
      show();
      vi.advanceTimersByTime(1);
      return take('PATCH')[0];
    };
    let early = load();
    const change = tick();
    early.flush([task('a'), task('b')]);
    show();
    expect(host.querySelector('[role=checkbox]')!.ariaChecked).toBe('true');
    change.flush(task('a', { completed: true }));
    show();

    early = load();
    tick().flush(task('b', { completed: true }));
    early.flush([task('a', { completed: true }), task('b')]);
    show();
    expect(texts()).toEqual(['no-incomplete-tasks-title']);
    load().flush([task('a'), task('b')]);
    show();
    expect(texts()).toEqual(['a', 'b']);
  });
});

it('keeps its task when the page of another one is left', () => {
  const { host, show, take } = tryPage(TasksModule, TasksViewComponent, { id: 'a' });
  vi.advanceTimersByTime(101);
  take('GET')[0].flush(task('a', { notes: 'A lot' }));
  const tasks = TestBed.inject(TasksFacadeService);
  tasks.loadTask('b');
  vi.advanceTimersByTime(101);
  take('GET')[0].flush(task('b'));
  tasks.resetTaskData('b');
  show();
  expect(host.textContent).toContain('A lot');
});

describe('the form', () => {
  const stored = task('a', { title: 'Rest', notes: 'a lot', dueDate: new Date(2030, 0, 5, 15, 30, 20).toISOString() });

  function form(id?: string) {
    const page = tryPage(TasksModule, TasksEditComponent, id ? { id } : {});
    const save = () => {
      page.host.querySelector<HTMLElement>('app-bottom-zone [tabindex]')!.click();
      vi.advanceTimersByTime(1);
      return [...page.take('POST'), ...page.take('PATCH')];
    };
    return { ...page, save };
  }

  it('waits for a title, a day and a time', () => {
    const { component, save } = form();
    component.form.patchValue({ date: '2030-01-05T12:00:00', time: '2001-02-03T15:30:00', title: '  ' });
    expect(save()).toEqual([]);
    component.form.patchValue({ title: ' Rest ' });
    expect(save()[0].request.body).toEqual({
      title: 'Rest',
      notes: '',
      dueDate: new Date(2030, 0, 5, 15, 30).toISOString(),
      location: '',
    });
    expect(save()).toEqual([]);
  });

  it('keeps the instant of an unchanged task, and what was typed before it came again', () => {
    const { host, save, show, take } = form('a');
    const answer = () => {
      vi.advanceTimersByTime(101);
      take('GET')[0].flush(stored);
      show();
    };
    answer();
    typeInto(host.querySelector('textarea')!, 'for a week');
    TestBed.inject(TasksFacadeService).loadTask('a');
    answer();
    const [refused] = save();
    expect(refused.request.body).toEqual({ ...stored, notes: 'for a week' });
    refused.flush('', { status: 500, statusText: 'broken' });
    expect(save()).toHaveLength(1);
  });
});
