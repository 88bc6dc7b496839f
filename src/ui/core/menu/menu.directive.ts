import { type FocusTrap, FocusTrapFactory } from '@angular/cdk/a11y';
import {
  type AfterViewInit,
  booleanAttribute,
  ChangeDetectorRef,
  ContentChild,
  ContentChildren,
  Directive,
  type ElementRef,
  EventEmitter,
  inject,
  Input,
  NgZone,
  type OnDestroy,
  Output,
  type QueryList,
  TemplateRef,
  ViewChild,
  ViewContainerRef,
} from '@angular/core';
import { merge, Subscription } from 'rxjs';
import { floatBeside, levelAbove } from '../panel';
import { taps, type WindowClicks, type WindowTouches } from '../window-events';
import { MenuItemDirective, MenuLabelDirective } from './menu-parts.directive';

/**
 * What the menus of both component sets do: a label opens a panel of entries, drawn above the whole page. A set draws the
 * label's box as `#container` and the panel as the template `#panel`, which calls `removeClosed` when an animation ends.
 */
@Directive()
export abstract class MenuDirective implements AfterViewInit, OnDestroy {
  protected readonly changes = inject(ChangeDetectorRef);
  private readonly zone = inject(NgZone);
  private readonly trapFactory = inject(FocusTrapFactory);

  protected abstract readonly clicks: WindowClicks;
  protected abstract readonly touches: WindowTouches;
  /** The class of the panel, with which its other class names begin. */
  protected abstract readonly block: string;
  /** Whether the panel traps the focus. A menu that no key closes must let it go on. */
  protected readonly holdsFocus: boolean = true;

  /** The end of the label with which the panel lines up. */
  @Input() position = 'left';
  /** Opens under the pointer instead of by clicks. */
  @Input({ transform: booleanAttribute }) onHover = false;
  @Input({ transform: booleanAttribute }) closeOnClick = true;
  /** Opens upwards. */
  @Input({ transform: booleanAttribute }) reverseDirection = false;
  /** A bare panel, for round action buttons. */
  @Input({ transform: booleanAttribute }) fabMenu = false;
  /** The panel may open on the other side if it has no room. */
  @Input({ transform: booleanAttribute }) flip = false;
  /** The panel is as wide as the label. */
  @Input({ transform: booleanAttribute }) syncWidth = false;
  @Input({ transform: booleanAttribute }) expanded = false;
  /** In pixels; a longer panel scrolls. */
  @Input() maxHeight?: number;

  // None of these three has an effect; existing callers still bind them.
  @Input() isDisabled = false;
  @Output() readonly onOpen = new EventEmitter<unknown>();
  @Output() readonly onClose = new EventEmitter<unknown>();

  @ContentChild(MenuLabelDirective) private readonly label?: MenuLabelDirective;
  @ContentChildren(MenuItemDirective) protected readonly items!: QueryList<MenuItemDirective>;
  @ViewChild('container', { static: true }) private readonly container!: ElementRef<HTMLElement>;
  @ViewChild('panel', { static: true }) private readonly template!: TemplateRef<unknown>;
  @ViewChild('panel', { static: true, read: ViewContainerRef }) private readonly outlet!: ViewContainerRef;

  private readonly subscriptions = new Subscription();
  private viewReady = false;
  private isOpen = false;
  /** The panel's element. It is in the page from the opening to the end of the closing animation. */
  private panel?: HTMLElement;
  private stopPlacing?: () => void;
  private trap?: FocusTrap;
  private wasOpenBeforeTap?: boolean;

  protected get visible(): boolean {
    return this.isOpen;
  }
  protected set visible(visible: boolean) {
    if (visible === this.isOpen) return;
    this.isOpen = visible;
    if (this.viewReady) this.draw();
  }

  ngAfterViewInit(): void {
    this.viewReady = true;
    if (this.isOpen) this.draw();
    this.subscriptions.add(this.items.changes.subscribe(() => this.changes.markForCheck()));
    // Outside Angular's zone: every click on the page comes by here, and few concern this menu.
    this.zone.runOutsideAngular(() => {
      this.subscriptions.add(merge(this.clicks.clickObservable$, taps(this.touches)).subscribe(event => this.handle(event)));
    });
  }

  ngOnDestroy(): void {
    this.subscriptions.unsubscribe();
    this.removePanel();
  }

  toggle(): void {
    this.visible = !this.visible;
  }

  open(): void {
    this.visible = true;
  }

  close(): void {
    this.visible = false;
  }

  protected get stateClasses(): string[] {
    const { reverseDirection: reversed, position, fabMenu, maxHeight } = this;
    const state = (this.isOpen ? 'open' : 'close') + (reversed ? '-reverse' : '');
    return [position, state, reversed && 'up', fabMenu && 'fabMenu', maxHeight && 'max-height']
      .filter(Boolean)
      .map(name => `${this.block}--${name}`);
  }

  protected get heightLimit(): string | null {
    return this.maxHeight ? `min(${this.maxHeight}px, var(--room, 100vh))` : null;
  }

  protected removeClosed({ target }: Event): void {
    if (target === this.panel && !this.isOpen) this.removePanel();
  }

  private handle(event: Event): void {
    const target = event.target as Element;
    const isOnLabel = !!this.label?.elementRef.nativeElement.contains(target);
    if (isOnLabel && event.type !== 'click') {
      // Only the click at the end of a tap counts, or the menu would close and open again. The state before the tap is kept,
      // since browsers first treat a tap as a pointer over the label.
      this.wasOpenBeforeTap = this.isOpen;
    } else if (isOnLabel && (!this.onHover || this.wasOpenBeforeTap !== undefined)) {
      this.pressLabel(event as MouseEvent);
    } else if (this.isOpen && this.closeOnClick && !target.closest(`.${this.block}__item--remain-open`)) {
      this.zone.run(() => this.close());
    }
  }

  private pressLabel({ detail }: MouseEvent): void {
    const opens = !(this.wasOpenBeforeTap ?? this.isOpen);
    this.wasOpenBeforeTap = undefined;
    this.zone.run(() => (this.visible = opens));
    // `detail` is 0 for a press by keyboard. The panel is at the end of the page, far from the label, and needs the focus.
    if (opens && detail === 0) this.focusPanel();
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
    const { panel, reverseDirection, position, flip: flips } = this;
    const anchor = this.container.nativeElement;
    if (!panel) return;
    panel.style.zIndex = levelAbove(anchor);
    const width = this.syncWidth ? 'same' : undefined;
    const placement = `${reverseDirection ? 'top' : 'bottom'}-${position === 'right' ? 'end' : 'start'}` as const;
    this.stopPlacing ??= this.zone.runOutsideAngular(() => floatBeside(anchor, panel, { placement, flips, width }));
  }

  private focusPanel(): void {
    if (!this.panel) return;
    this.trap = this.trapFactory.create(this.panel);
    this.trap.enabled = this.holdsFocus;
    this.trap.focusFirstTabbableElement();
  }

  private returnFocus(): void {
    this.trap?.destroy();
    this.trap = undefined;
    if (!this.panel?.contains(document.activeElement)) return;
    this.label?.elementRef.nativeElement.querySelector<HTMLElement>('a, button, [tabindex]')?.focus();
  }
}
