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

/** What can be seen of a block without text, but for colours and lines. The slots of its own have an outline while they are empty. */
const pictures = 'img[src], svg *, input, textarea, [contenteditable], quarl-slot-editor';

/** Room that a panel takes below the pointer. It is not known until the panel's bundle has come. */
const usualHeight = 500;

const shiftHeld$ = merge(
  fromEvent<KeyboardEvent>(window, 'keydown'),
  fromEvent<KeyboardEvent>(window, 'keyup'),
  // The key may be let go in another window.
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
  /** A block type that is to stand behind this block, and the id that this one goes by. */
  @Output() readonly blockAdd = new EventEmitter<{ id: string; type: string }>();
  @Output() readonly slotCopy = new EventEmitter<void>();

  @ViewChild('settings', { static: true }) private readonly settings!: KvrPopupContentComponent;
  private settingsDrag!: DragRef;

  /** Without it, every block makes its panel at once. */
  protected readonly panelsWait = inject(QUARL_CONFIG_OPTIONS, { optional: true })?.enableExperimentalBindings;
  protected shiftHeld = false;
  protected hovering = false;
  protected choosing = false;
  protected configuring = false;

  ngAfterViewInit(): void {
    const title = this.settings.element.querySelector<HTMLElement>('.kvr-c-popup__title');
    this.settingsDrag = createDragRef(this.injector, this.settings.popupContainer).withHandles(title ? [title] : []);
    this.subscriptions.add(() => this.settingsDrag.dispose());

    // Ahead of the block itself, which would follow its link.
    const clicks$ = fromEvent<MouseEvent>(this.element, 'click', { capture: true }).pipe(filter(event => this.isMeant(event)));
    this.subscriptions.add(clicks$.subscribe(event => this.openSettings(event)));
    // Shift and a click select text up to the pointer, and the next drag would then carry that text.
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
        // Half of the button for more blocks lies below the block.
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

  /** Whether this is the editor of that block, or of one inside it, be it in its panel. */
  isWithin(block: Block): boolean {
    return this.block === block || !!this.around?.isWithin(block);
  }

  /** Whether a point in one of the block's slots lies so near its upper or lower edge that something dropped there is to stand beside the block. */
  isEdge(slot: Element, { y }: { y: number }): boolean {
    const { top, bottom, height } = this.element.getBoundingClientRect();
    // Slots in the block's panel or dialog lie elsewhere.
    return this.element.contains(slot) && Math.min(y - top, bottom - y) < Math.min(8, height / 4);
  }

  protected configure(outlet: WidgetOutletComponent, config: BlockOptions): void {
    if (config === outlet.config) return;
    outlet.config = config;
    // The block tells the page whose data it works on, and that is another one where a page is edited in a panel.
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
    // The panel's middle stands at the pointer, unless a part of it would then lie outside the window.
    const half = this.settings.defaultWidth / 2;
    const left = Math.max(half, Math.min(event.clientX, innerWidth - half));
    const top = Math.max(0, Math.min(event.clientY, innerHeight - usualHeight));
    this.settings.setPosition(new DOMRect(left, top));
    this.settingsDrag.reset();
    this.settings.toggle();
    this.configuring = this.settings.isVisible;
    this.changeDetector.markForCheck();
  }
}
