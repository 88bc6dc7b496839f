import { ChangeDetectionStrategy, Component, ViewChild } from '@angular/core';
import { TextDialogComponent } from './text-dialog.component';

/** A dialog that tells what is needed for a request on somebody else's behalf. */
@Component({
  selector: 'ostrel-app-acting-on-behalf-modal',
  standalone: false,
  template: `<ostrel-app-text-dialog heading="Are you acting on someone’s behalf?">
    <p>You can use this site to make a request on someone else's behalf.</p>
    <p class="qvd-c-acting-on-behalf-modal__highlight">
      Please include an image of the authority document you have received from the member.
    </p>
  </ostrel-app-text-dialog>`,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AppActingOnBehalfModalComponent {
  @ViewChild(TextDialogComponent) private readonly dialog?: TextDialogComponent;

  open(): void {
    this.dialog?.open();
  }

  close(): void {
    this.dialog?.close();
  }
}
