import { ChangeDetectionStrategy, Component, inject, Input, ViewEncapsulation } from '@angular/core';
import { SheetController } from '~/ui/core';
import type { ModalDialogButton, ModalDialogButtonAction, ModalDialogMultilineButton } from './modal-dialog.model';

/**
 * The app's one dialog: a sheet at the bottom of the screen, opened through the modal controller with the class
 * "app-modal-dialog". It closes with the tapped button's action as data and the selected row's id as role.
 */
@Component({
  selector: 'app-modal-dialog',
  standalone: false,
  templateUrl: './modal-dialog.component.html',
  styleUrl: './modal-dialog.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ModalDialogComponent {
  private readonly modals = inject(SheetController);

  @Input() title?: string;
  @Input() subTitle?: string;
  @Input() subText?: string;
  @Input() buttons: ModalDialogButton[] = [];
  @Input() multilineButtons: ModalDialogMultilineButton[] = [];

  selectedMultilineButton?: string;

  async onButtonClickHandler(action: ModalDialogButtonAction, disabled?: boolean): Promise<void> {
    if (!disabled) await this.modals.dismiss(action, this.selectedMultilineButton);
  }

  onMultilineButtonClickHandler(id?: string): void {
    this.selectedMultilineButton = id;
  }

  isMultilineButtonSelected(id: string): boolean {
    return id === this.selectedMultilineButton;
  }
}
