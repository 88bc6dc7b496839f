/*
 * Shows dialogs opened in both ways: from the page's own template, and by the service around
 * `NoteComponent`. The size buttons share one dialog and set its size just before opening it,
 * while the full-screen one stands apart. A note can also be opened from inside the first dialog,
 * which puts one above the other. The value a note closes with travels through `onClose` into
 * `result`, which the page prints beside the buttons.
 */
import { type AfterViewInit, Component, inject, ViewChild } from '@angular/core';
import { SolvanceButtonModule } from '../button';
import { SolvanceFormFieldModule } from '../form-field';
import { SolvanceSelectModule } from '../select';
import { SolvanceModalComponent } from './modal.component';
import { SolvanceModalModule } from './modal.module';
import { SolvanceModalService } from './modal.service';

/**
 * The content of the service's dialog. It brings no `solvance-modal` of its own, since the service
 * wraps it in one.
 */
@Component({
  imports: [SolvanceModalModule, SolvanceButtonModule],
  template: `
    <solvance-modal-content>
      <p>This one came from the service.</p>
      <button solvance-button variant="outline" (click)="modal.close('Thanks')">Close with a result</button>
    </solvance-modal-content>
  `,
})
class NoteComponent {
  /**
   * Finds the dialog this component was put into, so that its button can close it and pass a
   * result.
   */
  protected readonly modal = inject(SolvanceModalComponent);
}

/**
 * Inside this template `modal` means the `#modal` reference, not the class field of the same name.
 * `size=""` leaves the full-screen dialog without one of the named sizes.
 */
@Component({
  imports: [SolvanceModalModule, SolvanceButtonModule, SolvanceFormFieldModule, SolvanceSelectModule],
  template: `
    <h1>Modal</h1>
    <div class="gallery-row">
      @for (size of sizes; track size) {
        <button solvance-button variant="basic" (click)="modal.size = size; modal.open()">{{ size }}</button>
      }
      <button solvance-button variant="basic" (click)="full.open()">full screen</button>
      <button solvance-button variant="outline" (click)="openNote()">from the service</button>
      {{ result }}
    </div>

    <solvance-modal #modal escapable footerBorder>
      <solvance-modal-header>Remove this reminder?</solvance-modal-header>
      <solvance-modal-content>
        <p>You will not be told again to take your tablets at eight.</p>
        <solvance-control>
          <solvance-label>Why?</solvance-label>
          <solvance-select>
            @for (reason of ['The course is over', 'Another medication', 'Other']; track reason) {
              <solvance-option [value]="reason">{{ reason }}</solvance-option>
            }
          </solvance-select>
        </solvance-control>
        <button solvance-button variant="outline" (click)="openNote()">Open another above</button>
      </solvance-modal-content>
      <solvance-modal-footer>
        <div class="gallery-row">
          <button solvance-button variant="basic" (click)="modal.close()">Remove</button>
          <button solvance-button variant="outline" (click)="modal.close()">Keep</button>
        </div>
      </solvance-modal-footer>
    </solvance-modal>

    <solvance-modal #full fullScreen escapable size="" modalHeaderColor="primary" closeButtonColor="on-primary" hideFooter>
      <solvance-modal-header>Terms</solvance-modal-header>
      <solvance-modal-content>
        @for (paragraph of paragraphs; track paragraph) {
          <p>{{ paragraph }}. Nothing of this binds anybody.</p>
        }
      </solvance-modal-content>
    </solvance-modal>
  `,
})
export default class ModalPage implements AfterViewInit {
  private readonly service = inject(SolvanceModalService);
  /**
   * The same dialog as `#modal` in the template, for use in the class. It is unset until the view
   * has been created.
   */
  @ViewChild('modal') private readonly modal!: SolvanceModalComponent;

  /**
   * `as const` keeps the literal types, which the dialog's `size` input demands; plain strings
   * would not fit.
   */
  protected readonly sizes = ['small', 'medium', 'large', 'xlarge'] as const;
  /**
   * The numbers 1 to 40: enough text to make the dialog scroll, and distinct, as `track` needs.
   */
  protected readonly paragraphs = Array.from({ length: 40 }, (_, index) => index + 1);
  protected result?: unknown;

  /**
   * Opens the first dialog with the page. This is the earliest hook in which the view child is
   * set.
   */
  ngAfterViewInit(): void {
    this.modal.open();
  }

  protected openNote(): void {
    // A new dialog comes with each call, so the subscription is made anew on the one just opened.
    this.service.open(NoteComponent, {}, { size: 'small' }).onClose.subscribe(result => (this.result = result));
  }
}
