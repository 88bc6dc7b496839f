import { type FocusTrap, FocusTrapFactory } from '@angular/cdk/a11y';
import {
  type AfterViewInit,
  booleanAttribute,
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  ContentChild,
  ContentChildren,
  type ElementRef,
  inject,
  Input,
  NgZone,
  type OnDestroy,
  type QueryList,
  TemplateRef,
  ViewChild,
  ViewContainerRef,
  ViewEncapsulation,
} from '@angular/core';
import { autoUpdate, computePosition, flip, type Placement, shift } from '@floating-ui/dom';
import { Subscription } from 'rxjs';
import { SolvanceClickService, type SolvanceStyleMap, SolvanceTouchService, toCssVarMap } from '../styling';
import { SolvanceMenuItemComponent, SolvanceMenuLabelComponent } from './menu-parts.component';

/** A label that opens a panel of entries, drawn above the whole page. */
@Component({
  selector: 'solvance-menu',
  standalone: false,
  templateUrl: './menu.component.html',
  styleUrl: './menu.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SolvanceMenuComponent implements AfterViewInit, OnDestroy {
  private readonly changes = inject(ChangeDetectorRef);
  private readonly zone = inject(NgZone);
  private readonly trapFactory = inject(FocusTrapFactory);
  private readonly clicks = inject(SolvanceClickService).clickObservable$;
  private readonly touches = inject(SolvanceTouchService);

  /** The end of the label with which the panel lines up. */
  @Input() position: 'left' | 'right' = 'left';
  /** Opens under the pointer instead of by clicks. */
  @Input({ transform: booleanAttribute }) onHover = false;
  @Input({ transform: booleanAttribute }) closeOnClick = true;
  /** Opens upwards. */
  @Input({ transform: booleanAttribute }) reverseDirection = false;
  /** A bare panel, for round action buttons. */
  @Input({ transform: booleanAttribute }) fabMenu = false;
  /** The panel may go to the other side if it has no room. */
  @Input({ transform: booleanAttribute }) flip = false;
  /** The panel is as wide as the label. */
  @Input({ transform: booleanAttribute }) syncWidth = false;
  @Input({ transform: booleanAttribute }) expanded = false;
  @Input() color = 'background';
  @Input() onColor = 'on-background';
  @Input() padding = 'small-3';
  @Input() itemPadding = 'small-3';
  /** In pixels; a longer panel scrolls. */
  @Input() maxHeight?: number;

  @Input({ transform: booleanAttribute })
  get menuVisible(): boolean {
    return this.isOpen;
  }
  set menuVisible(visible: boolean) {
    if (visible === this.isOpen) return;
    this.isOpen = visible;
    if (this.viewReady) this.draw();
  }

  @ContentChild(SolvanceMenuLabelComponent) private readonly label?: SolvanceMenuLabelComponent;
  @ContentChildren(SolvanceMenuItemComponent) protected readonly items!: QueryList<SolvanceMenuItemComponent>;
  @ViewChild('container', { static: true }) private readonly container!: ElementRef<HTMLElement>;
  @ViewChild('panel', { static: true }) private readonly template!: TemplateRef<unknown>;
  @ViewChild('panel', { static: true, read: ViewContainerRef }) private readonly outlet!: ViewContainerRef;

  private readonly subscriptions = new Subscription();
  private viewReady = false;
  private isOpen = false;
  /** In the page from the opening to the end of the closing animation. */
  private panel?: HTMLElement;
  private stopPlacing?: () => void;
  private touchMoving = false;
  private trap?: FocusTrap;

  ngAfterViewInit(): void {
    this.viewReady = true;
    if (this.isOpen) this.draw();
    this.subscriptions.add(this.items.changes.subscribe(() => this.changes.markForCheck()));
    // Every click and scroll of the page comes by here, and few mean this menu.
    this.zone.runOutsideAngular(() => {
      this.subscriptions.add(this.clicks.subscribe(event => this.handle(event)));
      this.subscriptions.add(this.touches.touchmoveObservable$.subscribe(() => (this.touchMoving = true)));
      this.subscriptions.add(
        this.touches.touchendObservable$.subscribe(event => {
          this.handle(event);
          this.touchMoving = false;
        }),
      );
    });
  }

  ngOnDestroy(): void {
    this.subscriptions.unsubscribe();
    this.removePanel();
  }

  toggle(): void {
    this.menuVisible = !this.menuVisible;
  }

  open(): void {
    this.menuVisible = true;
  }

  close(): void {
    this.menuVisible = false;
  }

  protected get stateClasses(): Record<string, boolean> {
    const { isOpen, reverseDirection: reversed } = this;
    return {
      [`solvance-menu--${this.position}`]: !!this.position,
      'solvance-menu--open': isOpen && !reversed,
      'solvance-menu--close': !isOpen && !reversed,
      'solvance-menu--open-reverse': isOpen && reversed,
      'solvance-menu--close-reverse': !isOpen && reversed,
      'solvance-menu--up': reversed,
      'solvance-menu--fabMenu': this.fabMenu,
      'solvance-menu--max-height': !!this.maxHeight,
    };
  }

  protected get styles(): SolvanceStyleMap {
    return toCssVarMap({ padding: this.padding, background: this.color, color: this.onColor });
  }

  protected removeClosed({ target }: Event): void {
    if (target === this.panel && !this.isOpen) this.removePanel();
  }

  /** A click or the end of a touch, anywhere in the page. */
  private handle(event: Event): void {
    const target = event.target as Element;
    if (!this.onHover && this.label?.element.contains(target)) {
      // A tap ends with a click, which alone counts: otherwise it would close the menu and open it again.
      if (event.type !== 'click') return;
      this.zone.run(() => this.toggle());
      // A click by keyboard: the panel stands at the end of the page, far from the label.
      if (this.isOpen && (event as MouseEvent).detail === 0) this.focusPanel();
      return;
    }
    if (!this.isOpen || this.touchMoving || !this.closeOnClick || target.closest('.solvance-menu__item--remain-open')) return;
    this.zone.run(() => this.close());
  }

  private draw(): void {
    if (this.isOpen) this.panel ??= this.addPanel();
    else this.returnFocus();
    this.changes.detectChanges();
    this.place();
  }

  private addPanel(): HTMLElement {
    const panel = this.outlet.createEmbeddedView(this.template).rootNodes[0] as HTMLElement;
    return document.body.appendChild(panel);
  }

  private removePanel(): void {
    this.trap?.destroy();
    this.stopPlacing?.();
    this.stopPlacing = undefined;
    this.outlet.clear();
    this.panel = undefined;
  }

  private place(): void {
    const { panel, container } = this;
    if (!panel) return;
    const level = Number(findZIndex(container.nativeElement));
    // Above the dialog that holds the menu.
    if (level && level !== -1) panel.style.zIndex = `${level + 1}`;
    this.stopPlacing ??= this.zone.runOutsideAngular(() => autoUpdate(container.nativeElement, panel, () => this.move(panel)));
  }

  private async move(panel: HTMLElement): Promise<void> {
    const label = this.container.nativeElement;
    if (this.syncWidth) {
      Object.assign(panel.style, { width: `${label.getBoundingClientRect().width}px`, minWidth: '0', maxWidth: 'none' });
    }
    const placement: Placement = `${this.reverseDirection ? 'top' : 'bottom'}-${this.position === 'right' ? 'end' : 'start'}`;
    const middleware = [this.flip && flip(), shift()];
    const { x, y } = await computePosition(label, panel, { placement, middleware, strategy: 'fixed' });
    Object.assign(panel.style, { left: `${x}px`, top: `${y}px` });
  }

  private focusPanel(): void {
    if (!this.panel) return;
    this.trap = this.trapFactory.create(this.panel);
    this.trap.focusFirstTabbableElement();
  }

  private returnFocus(): void {
    this.trap?.destroy();
    this.trap = undefined;
    if (!this.panel?.contains(document.activeElement)) return;
    this.label?.element.querySelector<HTMLElement>('a, button, [tabindex]')?.focus();
  }
}

/** The nearest inline z-index around an element. */
function findZIndex(element: HTMLElement | null): string | undefined {
  for (; element; element = element.parentElement) if (element.style.zIndex) return element.style.zIndex;
  return undefined;
}
