import { createActionGroup, createFeature, createReducer, emptyProps, on, props } from '@ngrx/store';
import { asked, idle, refused, type RequestState } from '~/mobile-platform';
import { pick } from 'es-toolkit';
import type { NewTask, Task, TaskDetails } from './task';

type Failure = { error: unknown };
type Changed = { data: Task };

export const TasksActions = createActionGroup({
  source: 'TasksStoreService',
  events: {
    'Load tasks': emptyProps(),
    'Load tasks success': props<{ data: Task[] }>(),
    'Load tasks failed': props<Failure>(),
    'Load task': props<{ id: string }>(),
    'Load task success': props<Changed>(),
    'Load task failed': props<Failure>(),
    'Update task details': props<{ data: TaskDetails }>(),
    'Update task details success': props<Changed>(),
    'Update task details failed': props<Failure>(),
    // The actions "in list" leave no page after a success. Their outcomes are the same as those of the others.
    'Uncomplete task': props<Changed>(),
    'Uncomplete task in list': props<Changed>(),
    'Uncomplete task success': props<Changed>(),
    'Uncomplete task failed': props<Failure>(),
    'Complete task': props<Changed>(),
    'Complete task in list': props<Changed>(),
    'Complete task success': props<Changed>(),
    'Complete task failed': props<Failure>(),
    'Create task': props<{ data: NewTask }>(),
    'Create task success': props<Changed>(),
    'Create task failed': props<Failure>(),
    'Delete task': props<{ id: string }>(),
    'Delete task success': props<{ id: string }>(),
    'Delete task failed': props<Failure>(),
    'Task data reset': emptyProps(),
  },
});

interface TasksState extends RequestState {
  /** Null until the list has been loaded. */
  tasks: Task[] | null;
  /** The ticks in the list that have no answer yet, the newest last: by the task's id, whether it is completed now. */
  ticks: Record<string, boolean>;
  /** The tasks that were changed since the list was last asked for, the newest first: the answer may hold them as before. */
  changed: Task[];
  /** The task that was last loaded, not always the one on screen. */
  task: Task | undefined;
}

const initial: TasksState = { ...idle, tasks: null, ticks: {}, changed: [], task: undefined };
const actions = TasksActions;

/** Puts a changed task in the place of the old one, wherever that is held. */
function replace(state: TasksState, { data }: Changed): TasksState {
  const newest = (task: Task): Task => (task._id === data._id ? data : task);
  const ticked = Object.keys(state.ticks);
  return {
    ...state,
    isLoading: false,
    tasks: state.tasks?.map(newest) ?? null,
    // Drops the older ticks, too: of several in one moment only the last is sent, and the others get no answer.
    ticks: pick(state.ticks, ticked.slice(ticked.indexOf(data._id) + 1)),
    changed: [data, ...state.changed],
    task: state.task && newest(state.task),
  };
}

export const tasksFeature = createFeature({
  name: 'tasks',
  reducer: createReducer(
    initial,
    on(actions.loadTasks, state => asked({ ...state, changed: [] })),
    on(actions.uncompleteTaskInList, actions.completeTaskInList, (state, { data }) =>
      asked({ ...state, ticks: { ...state.ticks, [data._id]: !data.completed } }),
    ),
    on(
      actions.loadTask,
      actions.updateTaskDetails,
      actions.uncompleteTask,
      actions.completeTask,
      actions.createTask,
      actions.deleteTask,
      asked,
    ),
    on(actions.loadTasksSuccess, (state, { data }) => ({
      ...state,
      isLoading: false,
      tasks: data.map(task => state.changed.find(({ _id }) => _id === task._id) ?? task),
    })),
    on(actions.loadTaskSuccess, (state, { data }) => ({ ...state, isLoading: false, task: data })),
    on(actions.updateTaskDetailsSuccess, actions.uncompleteTaskSuccess, actions.completeTaskSuccess, replace),
    on(actions.createTaskSuccess, (state, { data }) => ({
      ...state,
      isLoading: false,
      tasks: state.tasks && [...state.tasks, data],
    })),
    on(actions.deleteTaskSuccess, (state, { id }) => ({
      ...state,
      isLoading: false,
      tasks: state.tasks?.filter(({ _id }) => _id !== id) ?? null,
      task: state.task?._id === id ? undefined : state.task,
    })),
    on(
      actions.loadTasksFailed,
      actions.loadTaskFailed,
      actions.updateTaskDetailsFailed,
      actions.createTaskFailed,
      actions.deleteTaskFailed,
      refused,
    ),
    on(actions.uncompleteTaskFailed, actions.completeTaskFailed, (state, failure) => refused({ ...state, ticks: {} }, failure)),
    on(actions.taskDataReset, state => ({ ...state, ...idle, task: undefined })),
  ),
});
