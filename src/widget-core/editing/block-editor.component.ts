import { createDragRef, type DragRef } from '@angular/cdk/drag-drop';
import {
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  ElementRef,
  EventEmitter,
  inject,
  Injector,
  Input,
  NgZone,
  Output,
  ViewChild,
  ViewEncapsulation,
  type AfterViewInit,
  type OnDestroy,
} from '@angular/core';
import { distinctUntilChanged, filter, fromEvent, map, merge, share, Subscription } from 'rxjs';
import { KvrIconModule, KvrPopupModule, type KvrPopupContentComponent } from '~/ui/ostrelos';
import { PressableDirective } from '~/ui/core';
import type { Block, BlockOptions } from '../blocks';
import {
  ConfigManagerService,
  QUARL_CONFIG_OPTIONS,
  QuarlConfigService,
  QuarlModule,
  type WidgetOutletComponent,
} from '../renderer';
import { AddBlockComponent } from './add-block.component';
import { ConfigControllerComponent } from './config-controller.component';

/**
 * Elements that make a block visible without a text. Colours and borders are checked separately; empty slots have an outline of
 * their own.
 */
const pictures = 'img[src], svg *, input, textarea, [contenteditable], quarl-slot-editor';

/** The height that is kept free for a panel below the pointer, in pixels. The real one is unknown until the panel's bundle has loaded. */
const usualHeight = 500;

const shiftHeld$ = merge(
  fromEvent<KeyboardEvent>(window, 'keydown'),
  fromEvent<KeyboardEvent>(window, 'keyup'),
  // The key may be released in another window.
  fromEvent<FocusEvent>(window, 'blur'),
).pipe(
  map(event => 'shiftKey' in event && event.shiftKey),
  distinctUntilChanged(),
  share(),
);

/** A block in edit mode. Shift and a click open its panel; a button at its lower edge adds another one behind it. */
@Component({
  selector: 'quarl-block-editor',
  imports: [AddBlockComponent, ConfigControllerComponent, KvrIconModule, KvrPopupModule, PressableDirective, QuarlModule],
  templateUrl: './block-editor.component.html',
  styleUrl: './block-editor.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BlockEditorComponent implements AfterViewInit, OnDestroy {
  private readonly changeDetector = inject(ChangeDetectorRef);
  private readonly injector = inject(Injector);
  private readonly configManager = inject(ConfigManagerService);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly pointer$ = inject(QuarlConfigService).hoverEvents$;
  private readonly subscriptions = new Subscription();
  private readonly around = inject(BlockEditorComponent, { skipSelf: true, optional: true });

  @Input({ required: true }) block!: Block;

  @Output() readonly blockRemove = new EventEmitter<void>();
  /** Emits the type of a new block to be added behind this one, with the id of this one. */
  @Output() readonly blockAdd = new EventEmitter<{ id: string; type: string }>();
  @Output() readonly slotCopy = new EventEmitter<void>();

  @ViewChild('settings', { static: true }) private readonly settings!: KvrPopupContentComponent;
  private settingsDrag!: DragRef;

  /** When false, every block creates its panel at once. */
  protected readonly panelsWait = inject(QUARL_CONFIG_OPTIONS, { optional: true })?.enableExperimentalBindings;
  protected shiftHeld = false;
  protected hovering = false;
  protected choosing = false;
  protected configuring = false;

  ngAfterViewInit(): void {
    const title = this.settings.element.querySelector<HTMLElement>('.kvr-c-popup__title');
    this.settingsDrag = createDragRef(this.injector, this.settings.popupContainer).withHandles(title ? [title] : []);
    this.subscriptions.add(() => this.settingsDrag.dispose());

    // In the capture phase, before the block itself would follow its link.
    const clicks$ = fromEvent<MouseEvent>(this.element, 'click', { capture: true }).pipe(filter(event => this.isMeant(event)));
    this.subscriptions.add(clicks$.subscribe(event => this.openSettings(event)));
    // Shift and a click would select the text up to the pointer, and the next drag would carry that text instead of a block.
    const presses$ = fromEvent<MouseEvent>(this.element, 'mousedown').pipe(filter(event => this.isMeant(event)));
    this.subscriptions.add(presses$.subscribe(event => event.preventDefault()));
    this.injector.get(NgZone).runOutsideAngular(() => {
      const changes = new MutationObserver(() => this.markBlank());
      const everything = { attributes: true, characterData: true, childList: true, subtree: true };
      changes.observe(this.element.firstElementChild!, everything);
      this.subscriptions.add(() => changes.disconnect());
    });
    this.subscriptions.add(
      shiftHeld$.subscribe(held => {
        this.shiftHeld = held;
        this.changeDetector.markForCheck();
      }),
    );
    this.subscriptions.add(
      this.pointer$.subscribe(({ x, y }) => {
        const { left, right, top, bottom } = this.element.getBoundingClientRect();
        // The lower half of the button for adding a block lies outside the block.
        const onButton = this.element.querySelector(':scope > .qrl-c-preview-controller__hover-overlay > :hover');
        const hovering = (left <= x && x < right && top <= y && y < bottom) || !!onButton;
        if (hovering === this.hovering) return;
        this.hovering = hovering;
        this.changeDetector.markForCheck();
      }),
    );
  }

  ngOnDestroy(): void {
    this.subscriptions.unsubscribe();
  }

  /** Whether this editor belongs to the given block, or to one inside it or in its panel. */
  isWithin(block: Block): boolean {
    return this.block === block || !!this.around?.isWithin(block);
  }

  /**
   * Whether a point in one of the block's slots is so near the block's upper or lower edge that a block dropped there belongs
   * beside this one.
   */
  isEdge(slot: Element, { y }: { y: number }): boolean {
    const { top, bottom, height } = this.element.getBoundingClientRect();
    // Slots in the block's panel or dialog lie elsewhere.
    return this.element.contains(slot) && Math.min(y - top, bottom - y) < Math.min(8, height / 4);
  }

  protected configure(outlet: WidgetOutletComponent, config: BlockOptions): void {
    if (config === outlet.config) return;
    outlet.config = config;
    // The outlet reports the change only to the page whose data the block uses. In a panel, the edited page is another one.
    this.configManager.configChange();
  }

  /** Outlines a block that shows nothing yet. */
  private markBlank(): void {
    const block = this.element.firstElementChild!;
    const isBlank =
      !block.textContent?.trim() &&
      !block.querySelector(pictures) &&
      [...block.querySelectorAll('*')].every(part => {
        const { backgroundColor, backgroundImage, borderWidth } = getComputedStyle(part);
        return backgroundColor === 'rgba(0, 0, 0, 0)' && backgroundImage === 'none' && /^[0px ]+$/.test(borderWidth);
      });
    this.element.classList.toggle('quarl-builder__blank', isBlank);
  }

  private isMeant({ shiftKey, target }: MouseEvent): boolean {
    return shiftKey && (target as Element).closest('quarl-block-editor') === this.element;
  }

  private openSettings(event: MouseEvent): void {
    event.stopPropagation();
    event.preventDefault();
    // The panel opens centred below the pointer, but not beyond the edges of the window.
    const half = this.settings.defaultWidth / 2;
    const left = Math.max(half, Math.min(event.clientX, innerWidth - half));
    const top = Math.max(0, Math.min(event.clientY, innerHeight - usualHeight));
    this.settings.setPosition(new DOMRect(left, top));
    this.settingsDrag.reset();
    this.settings.toggle();
    // Also when that has closed the panel, which then opens sooner again.
    this.configuring = true;
    this.changeDetector.markForCheck();
  }
}
