import { inject, Injectable } from '@angular/core';
import { SheetController } from '~/ui/core';
import { ModalDialogComponent } from './modal-dialog.component';
import type { ModalDialogButtonAction } from './modal-dialog.model';

export type ModalDialogSize = 'small' | 'medium' | 'large';

type Inputs = 'title' | 'subTitle' | 'subText' | 'buttons' | 'multilineButtons';

/** How the member left the dialog; empty when they closed it without a button. */
export interface ModalDialogResult {
  action?: ModalDialogButtonAction;
  /** The id of the selected row. */
  row?: string;
}

/** Asks the member something in the app's dialog. */
@Injectable({ providedIn: 'root' })
export class ModalDialogService {
  private readonly modals = inject(SheetController);

  private isOpen = false;

  /** Opens the dialog only once after a double tap. The second call gets the result of a dialog that was closed without a button. */
  async open(inputs: Partial<Pick<ModalDialogComponent, Inputs>>, size?: ModalDialogSize): Promise<ModalDialogResult> {
    if (this.isOpen) return {};
    this.isOpen = true;
    try {
      const sheet = await this.modals.create({
        component: ModalDialogComponent,
        componentProps: inputs,
        htmlAttributes: { 'aria-label': inputs.title },
        cssClass: ['app-modal-dialog', ...(size ? [`app-modal-dialog__${size}`] : [])],
      });
      await sheet.present();
      const { data, role } = await sheet.onWillDismiss<ModalDialogButtonAction>();
      return data ? { action: data, row: role } : {};
    } finally {
      this.isOpen = false;
    }
  }
}
