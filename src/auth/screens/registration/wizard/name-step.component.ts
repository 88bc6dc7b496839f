import { ChangeDetectionStrategy, Component, EventEmitter, inject, Input, Output } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { LabelService, type NameForm } from '~/auth/core';

@Component({
  selector: 'name-step',
  standalone: false,
  templateUrl: './name-step.component.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NameStepComponent {
  @Input({ required: true }) formGroup!: NameForm;
  @Output() readonly continue = new EventEmitter<void>();

  protected readonly labels = toSignal(inject(LabelService).getLabels('REGISTRATION'), { requireSync: true });
}
