import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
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

  protected readonly Filter = TaskStatusFilter;
  protected readonly routes = ROUTES.TASKS;
  protected readonly linkTo = linkTo;

  ionViewWillEnter(): void {
    this.tasks.loadTasks();
    const link = linkTo(ROUTES.TASKS.ADD);
    this.header.addIcons([{ icon: 'e-add-outline', collection: 'action', size: 'small-5', pos: 1, link }]);
  }

  protected tick(task: Task): void {
    if (this.tasks.isBeingTicked(task)) return;
    if (task.completed) this.tasks.markTaskAsUncompletedInList(task);
    else this.tasks.markTaskAsCompletedInList(task);
  }
}
