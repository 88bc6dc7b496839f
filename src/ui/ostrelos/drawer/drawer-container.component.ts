import {
  afterNextRender,
  booleanAttribute,
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  type ElementRef,
  EventEmitter,
  inject,
  Injector,
  Input,
  numberAttribute,
  type OnDestroy,
  Output,
  ViewChild,
  ViewEncapsulation,
} from '@angular/core';
import { KvrOverlayService } from '../modal';

/** A page with a panel that slides in over it from an edge of the window. */
@Component({
  selector: 'ostrel-drawer-container',
  standalone: false,
  templateUrl: './drawer-container.component.html',
  styleUrl: './drawer-container.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrDrawerContainerComponent implements OnDestroy {
  private readonly overlay = inject(KvrOverlayService);
  private readonly changes = inject(ChangeDetectorRef);
  private readonly injector = inject(Injector);

  @Input({ transform: booleanAttribute }) openRight = false;
  /** In pixels. On narrow screens the panel is as wide as the window. */
  @Input({ transform: numberAttribute }) drawerWidth = 264;
  @Input({ transform: booleanAttribute }) disableMobileDrawerExitIcon = false;
  @Input({ transform: booleanAttribute }) disableOverlay = false;
  @Input({ transform: booleanAttribute }) ignoreOutsideClicks = false;

  @Output() readonly drawerOpen = new EventEmitter<true>();
  @Output() readonly drawerClose = new EventEmitter<true>();
  @Output() readonly drawerDestroy = new EventEmitter<true>();

  @ViewChild('panel', { static: true }) private readonly panel!: ElementRef<HTMLElement>;

  _drawerOpen = false;
  /** The element that had the focus when the panel was opened; closing gives it back. */
  private opener?: Element | null;

  ngOnDestroy(): void {
    this.overlay.hideBackdrop();
    this.drawerDestroy.emit(true);
  }

  open(): void {
    this._drawerOpen = true;
    if (!this.disableOverlay) this.overlay.showBackdrop();
    this.opener = document.activeElement;
    // The panel is still outside the window, and focusing it would scroll the window to it.
    afterNextRender(() => this.panel.nativeElement.focus({ preventScroll: true }), { injector: this.injector });
    this.changes.markForCheck();
    this.drawerOpen.emit(true);
  }

  close(): void {
    this._drawerOpen = false;
    if (!this.disableOverlay) this.overlay.hideBackdrop();
    if (this.panel.nativeElement.contains(document.activeElement)) (this.opener as HTMLElement | null)?.focus();
    this.changes.markForCheck();
    this.drawerClose.emit(true);
  }

  toggleDrawer(): void {
    if (this._drawerOpen) this.close();
    else this.open();
  }
}
