import { inject, Injectable } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import type { Action } from '@ngrx/store';
import { FeatureEffects, type Trigger } from '~/mobile-platform';
import { linkTo, ROUTES } from '~/util';
import type { Observable } from 'rxjs';
import type { Task } from './task';
import { TasksApiService } from './tasks-api.service';
import { TasksActions } from './tasks.store';

/** Saving leads to the list, not to the view of the task, also from a form that a link has opened. */
const list = linkTo(ROUTES.TASKS.LIST);
const done = { completed: true, success: TasksActions.completeTaskSuccess, failed: TasksActions.completeTaskFailed };
const undone = { completed: false, success: TasksActions.uncompleteTaskSuccess, failed: TasksActions.uncompleteTaskFailed };

@Injectable()
export class TasksEffects extends FeatureEffects {
  protected readonly feature = 'tasks';
  private readonly api = inject(TasksApiService);

  readonly loadTasks$ = createEffect(() =>
    this.load(TasksActions.loadTasks, {
      request: () => this.api.loadTasks(),
      success: data => TasksActions.loadTasksSuccess({ data }),
      failed: error => TasksActions.loadTasksFailed({ error }),
      toast: 'listp-failed-loading-tasks',
      backOnFailure: true,
    }),
  );

  readonly loadTask$ = createEffect(() =>
    this.load(TasksActions.loadTask, {
      request: ({ id }) => this.api.loadTask(id),
      success: data => TasksActions.loadTaskSuccess({ data }),
      failed: error => TasksActions.loadTaskFailed({ error }),
      toast: 'viewp-failed-loading-task',
      backOnFailure: true,
    }),
  );

  readonly updateTaskDetails$ = createEffect(() =>
    this.save(TasksActions.updateTaskDetails, {
      request: ({ data }) => this.api.updateTask(data),
      success: data => TasksActions.updateTaskDetailsSuccess({ data }),
      failed: error => TasksActions.updateTaskDetailsFailed({ error }),
      toast: 'editp-failed-updating-task',
      done: (_, { data }, text) => `"${data.title}" ${text('editp-successfully-updated-task')}`,
      back: list,
      collapse: true,
    }),
  );

  readonly uncompleteTask$ = createEffect(() =>
    this.mark(TasksActions.uncompleteTask, undone, { toast: 'viewp-failed-uncompleting-task', back: 1 }),
  );
  readonly completeTask$ = createEffect(() =>
    this.mark(TasksActions.completeTask, done, { toast: 'viewp-failed-completing-task', back: 1 }),
  );
  readonly uncompleteTaskInList$ = createEffect(() =>
    this.mark(TasksActions.uncompleteTaskInList, undone, { toast: 'listp-failed-uncompleting-task' }),
  );
  readonly completeTaskInList$ = createEffect(() =>
    this.mark(TasksActions.completeTaskInList, done, { toast: 'listp-failed-completing-task' }),
  );

  readonly createTask$ = createEffect(() =>
    this.create(TasksActions.createTask, {
      request: ({ data }) => this.api.createTask(data),
      success: data => TasksActions.createTaskSuccess({ data }),
      failed: error => TasksActions.createTaskFailed({ error }),
      toast: 'editp-failed-creating-task',
      done: (_, { data }, text) => `${data.title} ${text('editp-successfully-created-task')}`,
      back: list,
      list: () => this.api.loadTasks(),
      isSent: ({ title }, { data }) => title === data.title,
      change: (_id, { data }) => this.api.updateTask({ ...data, _id }),
      collapse: true,
    }),
  );

  readonly deleteTask$ = createEffect(() =>
    this.save(TasksActions.deleteTask, {
      request: ({ id }) => this.api.deleteTask(id),
      success: (_, { id }) => TasksActions.deleteTaskSuccess({ id }),
      failed: error => TasksActions.deleteTaskFailed({ error }),
      toast: 'viewp-failed-deleting-task',
      done: 'viewp-successfully-deleted-task',
      back: 1,
      collapse: true,
    }),
  );

  private mark(
    trigger: Trigger<{ data: Task } & Action>,
    { completed, success, failed }: typeof done | typeof undone,
    outcome: { toast: string; back?: number },
  ): Observable<Action> {
    return this.save(trigger, {
      request: ({ data }) => this.api.updateTask({ ...data, completed }),
      success: data => success({ data }),
      failed: error => failed({ error }),
      collapse: true,
      ...outcome,
    });
  }
}
