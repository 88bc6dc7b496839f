import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { NonNullableFormBuilder, Validators, type AbstractControl } from '@angular/forms';
import { TasksFacadeService, type Task } from '~/data/tasks';
import { fillPristine, openRecordForm, pickedInstant } from '~/fields';
import { splitDateAndTime } from '~/util';
import { addYears, formatISO } from 'date-fns';

/** Adds a task, or changes one. */
@Component({
  selector: 'app-tasks-edit',
  standalone: false,
  templateUrl: './tasks-edit.component.html',
  styleUrl: './tasks-edit.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TasksEditComponent {
  private readonly tasks = inject(TasksFacadeService);

  readonly form = inject(NonNullableFormBuilder).group({
    // A title of blanks only would be sent empty.
    title: ['', [Validators.required, Validators.pattern(/\S/)]],
    notes: [''],
    date: ['', Validators.required],
    time: ['', Validators.required],
    location: [''],
  });

  /** The task as it was loaded. */
  private stored?: Task;
  protected readonly record = openRecordForm(this.form, {
    feature: 'tasks',
    stored$: id => this.tasks.taskWithId$(id),
    load: id => this.tasks.loadTask(id),
    hasFailed$: this.tasks.hasFailed$,
    fill: task => this.fill(task),
  });

  protected readonly minDate = formatISO(addYears(new Date(), -1));
  protected readonly maxDate = formatISO(addYears(new Date(), 2));

  save(): void {
    if (this.form.invalid) return;
    const { id } = this.record;
    this.record.save(() => {
      const { date, time } = this.form.controls;
      const { title, notes, location } = this.form.getRawValue();
      const details = { dueDate: pickedInstant(date, time, this.stored?.dueDate), title: title.trim(), location, notes };
      if (id) this.tasks.updateTaskDetails({ ...details, _id: id });
      else this.tasks.createTask(details);
    });
  }

  protected isMissing({ invalid, dirty, touched }: AbstractControl): boolean {
    return invalid && (dirty || touched);
  }

  private fill(task: Task): void {
    this.stored = task;
    fillPristine(this.form, { ...splitDateAndTime(task.dueDate), title: task.title, notes: task.notes, location: task.location });
  }
}
