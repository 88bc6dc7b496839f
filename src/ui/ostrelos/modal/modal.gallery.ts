/*
 * Shows dialogs opened in both ways on one gallery page. Two stand in the template and are reused
 * for every size; a third is put around a small question component by the service. The answer to
 * the question comes back through `onClose` and is shown beside the buttons. The new design's
 * dialog opens by itself with the page.
 */
import { type AfterViewInit, Component, inject, ViewChild } from '@angular/core';
import { KvrButtonModule } from '../button';
import { KvrModalComponent } from './modal.component';
import { KvrModalModule } from './modal.module';
import { KvrModalService } from './modal.service';

/**
 * Injecting the dialog ties this component to one: created elsewhere, it would fail. The button
 * hands 'yes' to the dialog, and the page receives the answer through `onClose`.
 */
@Component({
  imports: [KvrModalModule, KvrButtonModule],
  template: `
    <ostrel-modal-header><ostrel-modal-title>Are you there?</ostrel-modal-title></ostrel-modal-header>
    <ostrel-modal-content>This one came from the service.</ostrel-modal-content>
    <ostrel-modal-footer><button ostrel-button (click)="modal.close('yes')">Yes</button></ostrel-modal-footer>
  `,
})
class QuestionComponent {
  protected readonly modal = inject(KvrModalComponent);
}

/** Accessibility rules that this page may break: some text colours of the fixed palette have too little contrast. */
export const allowed = { 'color-contrast': 'The palette is fixed.' };

/**
 * Each button sets the size on the dialog instance just before `open()`, so one dialog serves all
 * four sizes. The static `size="lg"` is applied only once, at creation, and so does not undo a
 * later choice. `ask()` is also called from within the plain dialog, to show one dialog above
 * another.
 */
@Component({
  imports: [KvrModalModule, KvrButtonModule],
  template: `
    <h1>Modal</h1>
    <div class="gallery-row">
      @for (size of sizes; track size) {
        <button ostrel-button (click)="plain.size = size; plain.open()">{{ size }}</button>
        <button ostrel-button [outline]="true" (click)="fresh.size = size; fresh.open()">{{ size }}, new design</button>
      }
      <button ostrel-button [flat]="true" (click)="ask()">from the service</button>
      {{ answer }}
    </div>

    <ostrel-modal #plain theme="primary" [escapable]="true">
      <ostrel-modal-header><h3>Remove this reminder?</h3></ostrel-modal-header>
      <ostrel-modal-content><p>You will not be told again to take your tablets at eight.</p></ostrel-modal-content>
      <ostrel-modal-footer [footerBorder]="true">
        <button ostrel-button (click)="ask()">Open another above</button>
      </ostrel-modal-footer>
    </ostrel-modal>

    <ostrel-modal
      #fresh
      size="lg"
      headerTitle="A title that is much too long for the small sizes of this dialog"
      subHeaderTitle="And one below it"
      editModeTitle="Edit"
      [newDesign]="true"
      [escapable]="true"
      [activeActions]="['print', 'save', 'favorite', 'export']"
      [isFavorited]="favorite"
      (onActionFavorite)="favorite = $event"
    >
      <ostrel-modal-content>
        <button ostrel-button [outline]="true">Remind me</button>
        @for (line of lines; track line) {
          <p>{{ line }}. Take one tablet with water.</p>
        }
      </ostrel-modal-content>
    </ostrel-modal>
  `,
})
export default class ModalPage implements AfterViewInit {
  private readonly service = inject(KvrModalService);
  @ViewChild('fresh') private readonly fresh!: KvrModalComponent;

  protected readonly sizes = ['sm', 'md', 'lg', 'xlg'];
  /**
   * The numbers 1 to 20, one for each paragraph in the dialog.
   */
  protected readonly lines = Array.from({ length: 20 }, (_, index) => index + 1);
  /**
   * Bound to `isFavorited` and written by `onActionFavorite`, which completes the round trip that
   * the dialog leaves to its caller.
   */
  protected favorite = false;
  protected answer?: unknown;

  /**
   * The view query is filled by now; in the constructor `fresh` would still be undefined.
   */
  ngAfterViewInit(): void {
    this.fresh.open();
  }

  /**
   * An earlier answer stays on the page until `onClose` of the new dialog emits.
   */
  protected ask(): void {
    this.service.open(QuestionComponent, {}, { size: 'sm' }).onClose.subscribe(answer => (this.answer = answer));
  }
}
