import { ChangeDetectionStrategy, Component, Input, ViewChild } from '@angular/core';
import { KvrModalComponent } from 'ostrelos-ui-components';

/** A dialog that shows a text and has no other button than the one to close it. */
@Component({
  selector: 'ostrel-app-text-dialog',
  standalone: false,
  template: `<ostrel-modal size="sm" [escapable]="true" [newDesign]="true">
    <ostrel-modal-header
      ><h6>{{ heading }}</h6></ostrel-modal-header
    >
    <ostrel-modal-content><ng-content /></ostrel-modal-content>
    <ostrel-modal-footer>
      <div class="row align-right is-collapse-child kvr-c-modal__actions">
        <button type="button" solvance-button variant="basic" [expand]="true" (click)="close()">Ok</button>
      </div>
    </ostrel-modal-footer>
  </ostrel-modal>`,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TextDialogComponent {
  @ViewChild(KvrModalComponent) private readonly modal?: KvrModalComponent;

  @Input() heading = '';

  open(): void {
    this.modal?.open();
  }

  close(): void {
    this.modal?.close();
  }
}
