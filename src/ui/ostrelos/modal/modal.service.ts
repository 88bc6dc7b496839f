/*
 * Opens a given component in a dialog: the service names a host component, the host's template
 * supplies the dialog, and the base classes do the rest.
 */
import { ChangeDetectionStrategy, Component, Injectable, ViewChild, ViewEncapsulation } from '@angular/core';
import { ModalHostDirective, ModalService } from '~/ui/core';
import { KvrModalComponent } from './modal.component';

/** The dialog that `KvrModalService` puts around a component. */
@Component({
  standalone: false,
  template: '<ostrel-modal><div #content></div></ostrel-modal>',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrModalHostComponent extends ModalHostDirective<KvrModalComponent> {
  /**
   * A static query is filled when the host is created, before its first change detection, so
   * options can be set at once.
   */
  @ViewChild(KvrModalComponent, { static: true }) readonly modalInstance!: KvrModalComponent;

  /**
   * The options go to the base class first, so that listening for Escape starts with them in
   * place.
   */
  override setModalOptions(options?: Partial<KvrModalComponent>): KvrModalComponent {
    const modal = super.setModalOptions(options);
    modal.listenForEscape();
    return modal;
  }
}

/** Opens any component in a dialog of the older library. */
@Injectable({ providedIn: 'root' })
export class KvrModalService extends ModalService<KvrModalComponent> {
  protected readonly host = KvrModalHostComponent;
}
