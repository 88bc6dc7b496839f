import { ChangeDetectionStrategy, Component, EventEmitter, Output, ViewChild } from '@angular/core';
import { KvrButtonModule, KvrPopupModule, type KvrPopupContentComponent } from '~/ui/ostrelos';
import { BlockPickerComponent } from './block-picker.component';

/** A button that opens the list of block types, and emits the one that is chosen. */
@Component({
  selector: 'quarl-add-block',
  imports: [BlockPickerComponent, KvrButtonModule, KvrPopupModule],
  template: `<button ostrel-popup ostrel-icon-button type="button" icon="add" alt="Add Block" size="xlg" (click)="tell()">
    <ostrel-popup-content #types class="qrl-c-preview-controller__add-popup" popupTitle="Block Picker" (hidePopup)="tell()">
      <quarl-block-picker [clickMode]="true" (blockSelected)="choose($event)" />
    </ostrel-popup-content>
  </button>`,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: {
    class: 'kvr-c-circle--xsm kvr-t-circle--primary qrl-c-preview-controller__hover-overlay-add',
    // Keeps clicks from the blocks around this button, which may open a dialog or follow a link.
    '(click)': '$event.stopPropagation()',
  },
})
export class AddBlockComponent {
  private static latest?: AddBlockComponent;

  @ViewChild('types', { static: true }) private readonly types!: KvrPopupContentComponent;

  /** Emits whether the list of types is open. */
  @Output() readonly opened = new EventEmitter<boolean>();
  @Output() readonly blockSelected = new EventEmitter<string>();

  protected choose(type: string): void {
    this.types.hide();
    this.blockSelected.emit(type);
  }

  protected tell(): void {
    // A click elsewhere closes a popup, but a click on another such button never reaches it.
    if (this.types.isVisible && AddBlockComponent.latest !== this) {
      AddBlockComponent.latest?.types.hide();
      AddBlockComponent.latest = this;
    }
    this.opened.emit(this.types.isVisible);
  }
}
