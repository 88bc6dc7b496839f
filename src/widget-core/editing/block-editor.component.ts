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
  Output,
  ViewChild,
  ViewEncapsulation,
  type AfterViewInit,
  type OnDestroy,
} from '@angular/core';
import { distinctUntilChanged, fromEvent, map, merge, share, Subscription } from 'rxjs';
import { KvrIconModule, KvrPopupModule, type KvrPopupContentComponent } from '~/ui/ostrelos';
import { PressableDirective } from '~/ui/core';
import type { Block } from '../blocks';
import { QUARL_CONFIG_OPTIONS, QuarlConfigService, QuarlModule } from '../renderer';
import { AddBlockComponent } from './add-block.component';
import { ConfigControllerComponent } from './config-controller.component';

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
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly pointer$ = inject(QuarlConfigService).hoverEvents$;
  private readonly subscriptions = new Subscription();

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
    const clicks$ = fromEvent<MouseEvent>(this.element, 'click', { capture: true });
    this.subscriptions.add(clicks$.subscribe(event => this.clicked(event)));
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

  private clicked(event: MouseEvent): void {
    const innermost = (event.target as Element).closest('quarl-block-editor');
    if (!event.shiftKey || innermost !== this.element) return;
    event.stopPropagation();
    event.preventDefault();
    // The panel's middle stands at the pointer, unless a part of it would then lie outside the window.
    const half = this.settings.defaultWidth / 2;
    this.settings.setPosition(new DOMRect(Math.max(half, Math.min(event.clientX, innerWidth - half)), event.clientY));
    this.settingsDrag.reset();
    this.settings.toggle();
    this.configuring = this.settings.isVisible;
    this.changeDetector.markForCheck();
  }
}
