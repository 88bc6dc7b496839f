import { ChangeDetectionStrategy, Component, Injectable, ViewChild, ViewEncapsulation } from '@angular/core';
import { ModalHostDirective, ModalService } from '~/ui/core';
import { SolvanceModalComponent } from './modal.component';

/** The dialog that `SolvanceModalService` puts around a component. */
@Component({
  standalone: false,
  template: '<solvance-modal><div #content></div></solvance-modal>',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SolvanceServiceModalComponent extends ModalHostDirective<SolvanceModalComponent> {
  @ViewChild(SolvanceModalComponent, { static: true }) readonly modalInstance!: SolvanceModalComponent;
}

/** Opens any component in a dialog of the design system. */
@Injectable({ providedIn: 'root' })
export class SolvanceModalService extends ModalService<SolvanceModalComponent> {
  protected readonly host = SolvanceServiceModalComponent;
}
