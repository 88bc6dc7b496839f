import { ChangeDetectionStrategy, Component, Input, ViewChild } from '@angular/core';
import { TextDialogComponent } from './text-dialog.component';

/** Explains where the reference of a letter stands, which differs from team to team. */
@Component({
  selector: 'ostrel-app-reference-modal',
  standalone: false,
  templateUrl: './reference-modal.component.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AppReferenceModalComponent {
  @ViewChild(TextDialogComponent) private readonly dialog?: TextDialogComponent;

  @Input() team = 'blue';

  open(): void {
    this.dialog?.open();
  }

  close(): void {
    this.dialog?.close();
  }
}
