import {
  ChangeDetectionStrategy,
  Component,
  EventEmitter,
  type OnDestroy,
  Output,
  ViewChild,
  ViewEncapsulation,
} from '@angular/core';
import { KvrDrawerComponent, KvrDrawerContainerComponent } from '../drawer';

/** A drawer with a logo and groups of links. */
@Component({
  selector: 'ostrel-side-nav',
  standalone: false,
  template: `
    <ostrel-drawer-container disableMobileDrawerExitIcon>
      <ostrel-drawer>
        <div class="row collapse kvr-c-side-nav__header">
          <div class="column shrink kvr-c-side-nav__close">
            <a uiPressable (click)="close()"><ostrel-icon icon="close" size="xlg" alt="Close" /></a>
          </div>
          <div class="column kvr-c-side-nav__logo"><ng-content select="ostrel-side-nav-logo" /></div>
        </div>
        <div class="kvr-c-side-nav__content"><ng-content /></div>
      </ostrel-drawer>
    </ostrel-drawer-container>
  `,
  styleUrl: './side-nav.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrSideNavComponent implements OnDestroy {
  // `open()` and `close()` emit these; a click outside, which closes the drawer, does not.
  @Output() readonly onOpen = new EventEmitter<true>();
  @Output() readonly onClose = new EventEmitter<true>();
  @Output() readonly onDestroy = new EventEmitter<true>();

  @ViewChild(KvrDrawerContainerComponent, { static: true }) private readonly container!: KvrDrawerContainerComponent;
  @ViewChild(KvrDrawerComponent, { static: true }) private readonly drawer!: KvrDrawerComponent;

  ngOnDestroy(): void {
    this.onDestroy.emit(true);
  }

  open(): void {
    this.move(true, this.onOpen);
  }

  close(): void {
    this.move(false, this.onClose);
  }

  private move(open: boolean, moved: EventEmitter<true>): void {
    if (this.container._drawerOpen === open) return;
    this.drawer.toggleDrawer();
    // The drawer ignores a toggle that follows right after another one.
    if (this.container._drawerOpen === open) moved.emit(true);
  }
}
