import { ChangeDetectionStrategy, Component, inject, type OnDestroy } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ActivatedRoute } from '@angular/router';
import { TasksFacadeService, type Task } from '~/data/tasks';
import { DetailsHeaderService } from '~/shared';
import { filterDefinedValues, isPastDate, linkTo, ROUTES } from '~/util';

@Component({
  selector: 'app-tasks-view',
  standalone: false,
  templateUrl: './tasks-view.component.html',
  styles: `
    .mark {
      margin-bottom: var(--small-4);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [DetailsHeaderService],
})
export class TasksViewComponent implements OnDestroy {
  private readonly tasks = inject(TasksFacadeService);
  private readonly route = inject(ActivatedRoute);
  private readonly id: string = this.route.snapshot.params['id'];
  private isSaving = false;

  /** A deleted task stays on the page until it has closed. */
  protected readonly task$ = this.tasks.taskWithId$(this.id).pipe(filterDefinedValues());
  protected readonly isPastDate = isPastDate;
  protected readonly linkToForm = linkTo(ROUTES.TASKS.EDIT, this.id);

  constructor() {
    this.tasks.saveFailed$.pipe(takeUntilDestroyed()).subscribe(() => (this.isSaving = false));

    const header = inject(DetailsHeaderService);
    const question = () => ({ size: 'small' }) as const;
    header.onDelete(() => this.tasks.deleteTask(this.id), this.tasks.saveFailed$, question);
    // Ionic emits the route's parameters again each time the member returns to the page, from the form for instance.
    this.route.params.pipe(takeUntilDestroyed()).subscribe(() => {
      this.tasks.loadTask(this.id);
      header.show();
    });
  }

  ngOnDestroy(): void {
    this.tasks.resetTaskData(this.id);
  }

  protected toggle(task: Task): void {
    if (this.isSaving) return;
    this.isSaving = true;
    if (task.completed) this.tasks.markTaskAsUncompleted(task);
    else this.tasks.markTaskAsCompleted(task);
  }
}
