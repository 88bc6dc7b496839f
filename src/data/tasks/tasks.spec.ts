import { TestBed } from '@angular/core/testing';
import { TrailService } from '~/mobile-platform';
import { tryFeature } from '~/testing/feature';
import { TasksFacadeService, TasksStoreModule, type Task } from './index';

const task = (_id: string, others: Partial<Task> = {}): Task => ({
  _id,
  title: _id,
  notes: '',
  dueDate: '2999-01-01T10:00:00.000Z',
  location: '',
  ...others,
});
const rent = task('rent', { title: 'Pay rent' });

function start(list: Task[] = []) {
  const feature = tryFeature(TasksStoreModule);
  const tasks = TestBed.inject(TasksFacadeService);
  // As if the member had gone from the list to the view of the task, and from there to its form.
  vi.spyOn(TestBed.inject(TrailService), 'stepsTo').mockReturnValue(2);
  const held: Record<string, string[]> = {};
  const ids = (group: Task[]) => group.map(({ _id }) => _id);
  tasks.overdueTasks$.subscribe(group => (held['overdue'] = ids(group)));
  tasks.currentTask$.subscribe(group => (held['current'] = ids(group)));
  tasks.completedTasks$.subscribe(group => (held['completed'] = ids(group)));
  const load = (answer: object) => {
    vi.advanceTimersByTime(101);
    feature.take('GET')[0].flush(answer);
  };
  tasks.loadTasks();
  load(list);
  feature.noticed();
  return { ...feature, tasks, held, load };
}

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

it('tells overdue tasks from current and completed ones', () => {
  const past = '2001-01-01T10:00:00.000Z';
  const { held } = start([
    task('late', { dueDate: past }),
    task('soon'),
    task('someday', { dueDate: 'soon', completed: false }),
    task('done', { dueDate: past, completed: true }),
  ]);
  expect(held).toEqual({ overdue: ['late'], current: ['soon', 'someday'], completed: ['done'] });
});

const { _id, ...newRent } = rent;
const calls: Record<string, { method: string; ask(tasks: TasksFacadeService): void; sent?: object }> = {
  create: { method: 'POST', ask: tasks => tasks.createTask(newRent), sent: newRent },
  update: { method: 'PATCH', ask: tasks => tasks.updateTaskDetails(rent), sent: rent },
  complete: { method: 'PATCH', ask: tasks => tasks.markTaskAsCompleted(rent), sent: { ...rent, completed: true } },
  uncomplete: { method: 'PATCH', ask: tasks => tasks.markTaskAsUncompleted(rent), sent: { ...rent, completed: false } },
  'complete in list': {
    method: 'PATCH',
    ask: tasks => tasks.markTaskAsCompletedInList(rent),
    sent: { ...rent, completed: true },
  },
  'uncomplete in list': {
    method: 'PATCH',
    ask: tasks => tasks.markTaskAsUncompletedInList(rent),
    sent: { ...rent, completed: false },
  },
  delete: { method: 'DELETE', ask: tasks => tasks.deleteTask(_id) },
};

it.each([
  { call: 'create', tells: ['good Pay rent tasks: editp-successfully-created-task', 'go on', 'step -2'] },
  { call: 'update', tells: ['good "Pay rent" tasks: editp-successfully-updated-task', 'go on', 'step -2'] },
  { call: 'complete', tells: ['go on', 'step -1'] },
  { call: 'uncomplete', tells: ['go on', 'step -1'] },
  { call: 'complete in list', tells: ['go on'] },
  { call: 'uncomplete in list', tells: ['go on'] },
  { call: 'delete', tells: ['good tasks: viewp-successfully-deleted-task', 'go on', 'step -1'] },
])('sends the last "$call" of a moment, and keeps the list in step', ({ call, tells }) => {
  const { tasks, held, noticed, take } = start(call === 'create' ? [task('other')] : [rent, task('other')]);
  const { method, ask, sent = null } = calls[call];
  ask(tasks);
  ask(tasks);
  vi.advanceTimersByTime(1);
  const [request, ...others] = take(method);
  expect(others).toEqual([]);
  expect(request.request.body).toEqual(sent);
  request.flush(sent && { ...sent, _id: 'rent' });
  expect(noticed()).toEqual(['wait', ...tells]);
  expect([held['current'], held['completed']]).toEqual(
    {
      create: [['other', 'rent'], []],
      delete: [['other'], []],
      complete: [['other'], ['rent']],
      'complete in list': [['other'], ['rent']],
    }[call] ?? [['rent', 'other'], []],
  );
});

it.each([
  { call: 'create', tells: 'editp-failed-creating-task' },
  { call: 'update', tells: 'editp-failed-updating-task' },
  { call: 'complete', tells: 'viewp-failed-completing-task' },
  { call: 'uncomplete', tells: 'viewp-failed-uncompleting-task' },
  { call: 'complete in list', tells: 'listp-failed-completing-task' },
  { call: 'uncomplete in list', tells: 'listp-failed-uncompleting-task' },
  { call: 'delete', tells: 'viewp-failed-deleting-task' },
])('tells of a refused "$call" and changes nothing', ({ call, tells }) => {
  const { tasks, held, noticed, take } = start([rent]);
  let mayTryAgain = false;
  tasks.saveFailed$.subscribe(() => (mayTryAgain = true));
  calls[call].ask(tasks);
  vi.advanceTimersByTime(1);
  take(calls[call].method)[0].flush('', { status: 500, statusText: 'broken' });
  expect(noticed()).toEqual(['wait', 'go on', `bad tasks: ${tells}`]);
  expect([held['current'], mayTryAgain]).toEqual([['rent'], true]);
});

it('shows ticks until they are answered, also if the list is loaded meanwhile, and drops one that was never sent', () => {
  const other = task('other');
  const { tasks, load, take } = start([rent, other]);
  const ticked = () => [rent, other].filter(one => tasks.isBeingTicked(one)).map(({ _id }) => _id);
  tasks.markTaskAsCompletedInList(rent);
  tasks.markTaskAsCompletedInList(other);
  tasks.loadTasks();
  load([rent, other]);
  expect(ticked()).toEqual(['rent', 'other']);
  take('PATCH')[0].flush({ ...other, completed: true });
  expect([ticked(), tasks.isTicked(rent)]).toEqual([[], false]);
});

it('gives a task out only under its own id, in its newest form, until it is deleted', () => {
  const { tasks, load, take } = start();
  let shown: Task | undefined;
  tasks.taskWithId$('rent').subscribe(one => (shown = one));
  tasks.loadTask('other');
  load(task('other'));
  expect(shown).toBeUndefined();
  tasks.loadTask('rent');
  load(rent);
  tasks.markTaskAsCompletedInList(rent);
  vi.advanceTimersByTime(1);
  take('PATCH')[0].flush({ ...rent, completed: true });
  expect(shown).toEqual({ ...rent, completed: true });
  tasks.deleteTask('rent');
  vi.advanceTimersByTime(1);
  take('DELETE')[0].flush(null);
  expect(shown).toBeUndefined();
});

it.each(['loadTasks', 'loadTask'] as const)('leaves a page that can show nothing after a failed %s', call => {
  const { tasks, noticed, take } = start();
  tasks[call]('rent');
  vi.advanceTimersByTime(101);
  take('GET')[0].flush('', { status: 500, statusText: 'broken' });
  expect(noticed()).toEqual(['wait', 'go on', expect.stringMatching('^bad tasks: '), 'step -1']);
});
