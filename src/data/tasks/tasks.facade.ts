import { inject, Injectable } from '@angular/core';
import { Actions, ofType } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { filterDefined, isPastDate } from '~/util';
import { map, type Observable } from 'rxjs';
import type { NewTask, Task, TaskDetails } from './task';
import { TasksActions, tasksFeature } from './tasks.store';

@Injectable({ providedIn: 'root' })
export class TasksFacadeService {
  private readonly store = inject(Store);

  /** Null until an answer has come. */
  readonly tasks$ = this.store.select(tasksFeature.selectTasks);
  /** The one last loaded. While another is loading, or could not be loaded, this is still the one before. */
  readonly task$ = this.store.select(tasksFeature.selectTask);
  readonly completedTasks$ = this.tasksThat(({ completed }) => !!completed);
  readonly incompleteTasks$ = this.tasksThat(({ completed }) => !completed);
  readonly overdueTasks$ = this.tasksThat(({ completed, dueDate }) => !completed && isPastDate(dueDate));
  readonly currentTask$ = this.tasksThat(({ completed, dueDate }) => !completed && !isPastDate(dueDate));
  /** Tells a page that its member may try again. */
  readonly saveFailed$: Observable<unknown> = inject(Actions).pipe(
    ofType(
      TasksActions.updateTaskDetailsFailed,
      TasksActions.uncompleteTaskFailed,
      TasksActions.completeTaskFailed,
      TasksActions.createTaskFailed,
      TasksActions.deleteTaskFailed,
    ),
  );

  /** One task once it is held; undefined as long as another one is. */
  taskWithId$(id: string): Observable<Task | undefined> {
    return this.task$.pipe(map(task => (task?._id === id ? task : undefined)));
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

  resetTaskData(): void {
    this.store.dispatch(TasksActions.taskDataReset());
  }

  private tasksThat(fit: (task: Task) => boolean): Observable<Task[]> {
    return this.tasks$.pipe(
      filterDefined(),
      map(tasks => tasks?.filter(fit) ?? []),
    );
  }
}
