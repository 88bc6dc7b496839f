import { ChangeDetectionStrategy, Component, EventEmitter, Input, NgModule, Output } from '@angular/core';
import { LinkType } from '../links';
import { MpPanelModule } from '../panel/panel.module';
import { MpPropertyBaseComponent } from './property-base.component';

/**
 * Edits what happens when a block is tapped. The expressions belong to the block's bindings, which the panel around this editor
 * stores.
 */
@Component({
  selector: 'mp-action',
  standalone: false,
  templateUrl: './action.component.html',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MpActionComponent extends MpPropertyBaseComponent<{ linkType?: string; isExternal?: boolean }> {
  protected readonly LinkType = LinkType;

  /** The actions to choose from. */
  @Input() linkTypes: readonly string[] = Object.values(LinkType);
  @Input() linkBinding = '';
  @Input() phoneNumberBinding = '';
  @Input() androidPlayStoreLinkBinding = '';
  @Input() iOSAppStoreLinkBinding = '';
  @Input() iOSProtocolBinding = '';
  @Input() useInAppBrowserBinding = '';

  @Output() readonly linkUpdated = new EventEmitter<string>();
  @Output() readonly phoneNumberUpdated = new EventEmitter<string>();
  @Output() readonly androidPlayStoreLinkUpdated = new EventEmitter<string>();
  @Output() readonly iOSAppStoreUpdated = new EventEmitter<string>();
  @Output() readonly iOSProtocolUpdated = new EventEmitter<string>();
  @Output() readonly useInAppBrowserUpdated = new EventEmitter<string>();
}

@NgModule({ declarations: [MpActionComponent], imports: [MpPanelModule], exports: [MpActionComponent] })
export class MpActionModule {}
