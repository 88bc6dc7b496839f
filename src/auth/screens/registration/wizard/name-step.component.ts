import { ChangeDetectionStrategy, Component, EventEmitter, Input, Output } from '@angular/core';
import { injectLabels, type NameForm } from '~/auth/core';

@Component({
  selector: 'name-step',
  standalone: false,
  templateUrl: './name-step.component.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NameStepComponent {
  @Input({ required: true }) formGroup!: NameForm;
  @Output() readonly continue = new EventEmitter<void>();

  protected readonly labels = injectLabels('REGISTRATION');
}
