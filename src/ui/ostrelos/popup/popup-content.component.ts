import {
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  ElementRef,
  EventEmitter,
  inject,
  Input,
  type OnDestroy,
  type OnInit,
  Output,
  ViewChild,
} from '@angular/core';
import { nanoid } from 'nanoid';
import type { Subscription } from 'rxjs';
import { lift } from '~/ui/core';
import { KvrWindowResizeService } from '../foundation';
import { type KvrPopupSide, placePopup, type Rect } from './place-popup';

/** A panel with a title that stands beside what opened it, or in the middle of a narrow screen. It is in the page only while shown. */
@Component({
  selector: 'ostrel-popup-content',
  standalone: false,
  templateUrl: './popup-content.component.html',
  styleUrl: './popup-content.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class KvrPopupContentComponent implements OnInit, OnDestroy {
  readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly changes = inject(ChangeDetectorRef);
  private readonly resizes: Subscription;

  @Input() popupTitle?: string;
  /** The panel always opens on this side, even without enough room. */
  @Input() position?: KvrPopupSide;
  @Input() theme = 'default';
  @Input() showCloseButton = true;
  @Input() backButton = false;
  /** Shows the panel without a title, and lays it over what opened it. */
  @Input() isDropdownVariant = false;
  @Input() defaultWidth = 435;
  /** On screens narrower than this, the panel is centred. */
  @Input() responsiveWidth = 1024;

  @Output() readonly hidePopup = new EventEmitter<true>();
  @Output() readonly goBackEvent = new EventEmitter<void>();

  @ViewChild('box', { static: true }) readonly popupContainer!: ElementRef<HTMLElement>;

  protected side: KvrPopupSide | 'responsive' = 'right';
  private visible = true;
  protected readonly titleId = `kvr-popup-${nanoid()}`;
  private trigger: Rect = new DOMRect();
  /** The element in which the page declared the panel. */
  private home?: HTMLElement | null;
  /** The element that had the focus when the panel was shown; hiding gives it back. */
  private opener?: Element | null;

  constructor() {
    this.resizes = inject(KvrWindowResizeService).resizeObservable$.subscribe(() => this.resized());
  }

  ngOnInit(): void {
    if (this.position) this.side = this.position;
    this.home = this.element.parentElement;
    this.hide();
  }

  ngOnDestroy(): void {
    this.resizes.unsubscribe();
    // `show()` has moved the panel to the end of the page, where it would outlast its screen.
    this.element.remove();
  }

  get isVisible(): boolean {
    return this.visible;
  }

  /** Sets the rectangle, relative to the window, beside which the panel opens. */
  setPosition(trigger: Rect): void {
    this.trigger = trigger;
  }

  toggle(): void {
    if (this.visible) this.hide();
    else this.show();
  }

  show(): void {
    if (!this.visible) this.opener = document.activeElement;
    this.visible = true;
    this.element.hidden = false;
    document.body.append(this.element);
    // Inline, where menus that open from the popup look for the level above which they must lie.
    this.popupContainer.nativeElement.style.zIndex = '300';
    if (this.home) lift(this.popupContainer.nativeElement, this.home);
    if (screenSize().width < this.responsiveWidth) this.centre();
    else this.placeBesideTrigger();
    this.changes.markForCheck();
  }

  hide(): void {
    if (!this.visible) return;
    const hadFocus = this.element.contains(document.activeElement);
    this.visible = false;
    // Stays hidden even if a screen puts the element back into the page.
    this.element.hidden = true;
    this.element.remove();
    this.popupContainer.nativeElement.style.width = `${this.defaultWidth}px`;
    if (hadFocus) (this.opener as HTMLElement | null)?.focus();
    this.hidePopup.emit(true);
    this.changes.markForCheck();
  }

  goBack(event: Event): void {
    event.stopPropagation();
    this.goBackEvent.emit();
  }

  private resized(): void {
    if (!this.visible) return;
    if (screenSize().width >= this.responsiveWidth) return this.hide();
    this.centre();
    this.changes.markForCheck();
  }

  private placeBesideTrigger(): void {
    const { clientWidth, clientHeight } = document.documentElement;
    const { width, height } = this.size;
    const window = { width: Math.max(clientWidth, innerWidth), height: Math.max(clientHeight, innerHeight) };
    const options = { side: this.position, overlaid: this.isDropdownVariant };
    const place = placePopup(this.trigger, new DOMRect(0, 0, width, height), window, options);
    this.side = place.side;
    this.move(place.left + scrollX, place.top + scrollY, this.defaultWidth);
  }

  private centre(): void {
    const screen = screenSize();
    const { width, height } = this.size;
    const top = height <= 0.6 * screen.height ? (screen.height - height) / 2 : 0.05 * screen.height;
    this.side = 'responsive';
    if (screen.width > this.defaultWidth) this.move((screen.width - this.defaultWidth) / 2, top + scrollY, this.defaultWidth);
    else if (screen.width > width) this.move((screen.width - width) / 2, top + scrollY, width);
    else this.move(15, top + scrollY, screen.width - 30);
  }

  private get size(): { width: number; height: number } {
    const { clientWidth: width, clientHeight: height } = this.popupContainer.nativeElement;
    return { width, height };
  }

  private move(left: number, top: number, width: number): void {
    Object.assign(this.popupContainer.nativeElement.style, { left: `${left}px`, top: `${top}px`, width: `${width}px` });
  }
}

function screenSize(): { width: number; height: number } {
  const { clientWidth, clientHeight } = document.documentElement;
  return { width: Math.min(screen.width, innerWidth, clientWidth), height: Math.min(screen.height, innerHeight, clientHeight) };
}
