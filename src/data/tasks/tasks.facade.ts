import { inject, Injectable } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { filterDefinedValues, isPastDate, ownRecord } from '~/util';
import { map, type Observable } from 'rxjs';
import type { NewTask, Task, TaskDetails } from './task';
import { TasksActions, tasksFeature } from './tasks.store';

@Injectable({ providedIn: 'root' })
export class TasksFacadeService {
  private readonly store = inject(Store);
  private readonly held = this.store.selectSignal(tasksFeature.selectTask);
  private readonly ticks = this.store.selectSignal(tasksFeature.selectTicks);

  /** Null until the list has been loaded. */
  readonly tasks$ = this.store.select(tasksFeature.selectTasks);
  /** The task that was last loaded, by whichever page. */
  readonly task$ = this.store.select(tasksFeature.selectTask);
  readonly completedTasks$ = this.tasksThat(({ completed }) => !!completed);
  readonly incompleteTasks$ = this.tasksThat(({ completed }) => !completed);
  readonly overdueTasks$ = this.tasksThat(({ completed, dueDate }) => !completed && isPastDate(dueDate));
  readonly currentTask$ = this.tasksThat(({ completed, dueDate }) => !completed && !isPastDate(dueDate));
  readonly hasFailed$ = this.store.select(tasksFeature.selectError).pipe(map(error => !!error));
  /** Emits when a change could not be stored, so that a page lets the member try again. */
  readonly saveFailed$: Observable<unknown> = inject(Actions).pipe(
    ofType(
      TasksActions.updateTaskDetailsFailed,
      TasksActions.uncompleteTaskFailed,
      TasksActions.completeTaskFailed,
      TasksActions.createTaskFailed,
      TasksActions.deleteTaskFailed,
    ),
  );

  /** The task with this id, or undefined until it is loaded. */
  taskWithId$(id: string): Observable<Task | undefined> {
    return this.task$.pipe(
      ownRecord(({ _id }) => _id === id),
      map(task => task ?? undefined),
    );
  }

  /** Whether a task is completed, or will be once a tick in the list is stored. */
  isTicked({ _id, completed }: Task): boolean {
    return this.ticks()[_id] ?? !!completed;
  }

  isBeingTicked({ _id }: Task): boolean {
    return _id in this.ticks();
  }

  loadTasks(): void {
    this.store.dispatch(TasksActions.loadTasks());
  }

  loadTask(id: string): void {
    this.store.dispatch(TasksActions.loadTask({ id }));
  }

  createTask(data: NewTask): void {
    this.store.dispatch(TasksActions.createTask({ data }));
  }

  updateTaskDetails(data: TaskDetails): void {
    this.store.dispatch(TasksActions.updateTaskDetails({ data }));
  }

  // These two leave the page after a success; those for the list stay on it.
  markTaskAsUncompleted(data: Task): void {
    this.store.dispatch(TasksActions.uncompleteTask({ data }));
  }

  markTaskAsCompleted(data: Task): void {
    this.store.dispatch(TasksActions.completeTask({ data }));
  }

  markTaskAsUncompletedInList(data: Task): void {
    this.store.dispatch(TasksActions.uncompleteTaskInList({ data }));
  }

  markTaskAsCompletedInList(data: Task): void {
    this.store.dispatch(TasksActions.completeTaskInList({ data }));
  }

  deleteTask(id: string): void {
    this.store.dispatch(TasksActions.deleteTask({ id }));
  }

  /** A page that closes gives its id: a task that another page has loaded since then stays. */
  resetTaskData(id = this.held()?._id): void {
    if (this.held()?._id === id) this.store.dispatch(TasksActions.taskDataReset());
  }

  private tasksThat(fit: (task: Task) => boolean): Observable<Task[]> {
    return this.tasks$.pipe(
      filterDefinedValues(),
      map(tasks => tasks?.filter(fit) ?? []),
    );
  }
}
