import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import type { ViewWillEnter } from '@ionic/angular/common';
import { TasksFacadeService, type Task } from '~/data/tasks';
import { HeaderService } from '~/shared';
import { linkTo, ROUTES } from '~/util';

export enum TaskStatusFilter {
  INCOMPLETE = 'incomplete',
  COMPLETED = 'completed',
}

/** The member's tasks, to be ticked: those to do, or those that are done. */
@Component({
  selector: 'app-tasks-list',
  standalone: false,
  templateUrl: './tasks-list.component.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TasksListComponent implements ViewWillEnter {
  private readonly header = inject(HeaderService);
  protected readonly tasks = inject(TasksFacadeService);

  protected selectedFilter = TaskStatusFilter.INCOMPLETE;
  /** The tasks whose change is not stored yet. A task leaves the set by itself, since each answer brings new records. */
  private readonly ticked = signal(new WeakSet<Task>());

  protected readonly Filter = TaskStatusFilter;
  protected readonly routes = ROUTES.TASKS;
  protected readonly linkTo = linkTo;

  constructor() {
    this.tasks.saveFailed$.pipe(takeUntilDestroyed()).subscribe(() => this.ticked.set(new WeakSet()));
  }

  ionViewWillEnter(): void {
    this.tasks.loadTasks();
    const link = linkTo(ROUTES.TASKS.ADD);
    this.header.addIcons([{ icon: 'e-add-outline', collection: 'action', size: 'small-5', pos: 1, link }]);
  }

  protected isChecked(task: Task): boolean {
    return !!task.completed !== this.ticked().has(task);
  }

  protected tick(task: Task): void {
    if (this.ticked().has(task)) return;
    this.ticked().add(task);
    if (task.completed) this.tasks.markTaskAsUncompletedInList(task);
    else this.tasks.markTaskAsCompletedInList(task);
  }
}
