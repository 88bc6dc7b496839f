import { ChangeDetectionStrategy, Component, ViewEncapsulation } from '@angular/core';
import { WidgetBaseComponent } from 'trdx-ostrelos-ui-widget-core';
import type { PageContent } from '../shared/nested-page';

export interface ModalConfig {
  closeText?: string;
  modalQuarlConfig?: PageContent;
}

/** A dialog whose blocks belong to the page around it, and keep what was entered from one opening to the next. */
@Component({
  template: `<a (click)="dialog.open()"><quarl-slot name="trigger" /></a>
    <solvance-modal #dialog [escapable]="true" [dismissable]="false">
      <solvance-modal-content>
        <quarl-renderer [useParent]="true" [slotConfig]="config.modalQuarlConfig" />
      </solvance-modal-content>
      <solvance-modal-footer>
        <div class="row align-right is-collapse-child">
          <button type="button" solvance-button variant="text" solvanceSize="small" (click)="dialog.close()">
            {{ config.closeText }}
          </button>
        </div>
      </solvance-modal-footer>
    </solvance-modal>`,
  styleUrl: './widget.component.css',
  standalone: false,
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ModalWidgetComponent extends WidgetBaseComponent<ModalConfig> {
  override readonly __databound = true;
  override readonly __slottable = true;
}
