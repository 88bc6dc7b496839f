import {
  CdkDrag,
  CdkDragHandle,
  CdkDragPlaceholder,
  CdkDragPreview,
  CdkDropList,
  type CdkDragDrop,
} from '@angular/cdk/drag-drop';
import { ChangeDetectionStrategy, Component, inject, Input, ViewEncapsulation, type OnDestroy } from '@angular/core';
import { KvrIconModule } from '~/ui/ostrelos';
import { merge, tap } from 'rxjs';
import { createBlock, type Block } from '../blocks';
import {
  ConfigManagerService,
  QUARL_DRAG_DROP_REGISTRY,
  QuarlConfigService,
  shareOf,
  SlotComponent,
  type SlotEditing,
} from '../renderer';
import { AddBlockComponent } from './add-block.component';
import { BlockEditorComponent } from './block-editor.component';

/** A slot in edit mode: a list whose blocks can be moved, and into which others can be dropped. */
@Component({
  selector: 'quarl-slot-editor',
  imports: [AddBlockComponent, BlockEditorComponent, CdkDrag, CdkDragHandle, CdkDragPlaceholder, CdkDragPreview, KvrIconModule],
  templateUrl: './slot-editor.component.html',
  styleUrl: './slot-editor.component.scss',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  hostDirectives: [CdkDropList],
  host: { class: 'quarl-builder__slot' },
})
export class SlotEditorComponent implements SlotEditing, OnDestroy {
  private readonly slot = inject(SlotComponent);
  private readonly list = inject<CdkDropList<Block[]>>(CdkDropList);
  /** Informed when a block leaves for another page, such as one in a panel, since that page reports only its own changes. */
  protected readonly page = inject(ConfigManagerService);
  private readonly registry = inject(QUARL_DRAG_DROP_REGISTRY, { optional: true });
  private readonly around = inject(BlockEditorComponent, { optional: true });
  private readonly subscriptions = this.list.dropped.subscribe(event => this._drop({ ...event, currentIndex: this.seam }));
  private readonly element = this.list.element.nativeElement;
  /** Here, the width of an absolute block refers to the editor's element around it, which takes the share. */
  protected readonly shareOf = (block: Block) => shareOf(block, ['fixed']);
  private pointer = { x: 0, y: 0 };
  /** The position at which the dragged block would be inserted. */
  private seam = 0;

  @Input({ required: true })
  get blocks(): Block[] {
    return this.list.data;
  }
  set blocks(blocks: Block[]) {
    this.list.data = blocks;
  }

  constructor() {
    // The CDK's own sorting would swap a block with the one under the pointer, however high both are.
    this.list.sortingDisabled = true;
    this.list.enterPredicate = ({ data }: CdkDrag<Block | string>) => {
      // A block that is dropped into its own panel would be gone from the page.
      const isWelcome = typeof data === 'string' || !this.around?.isWithin(data);
      return isWelcome && !(this.isTaking && this.around?.isEdge(this.element, this.pointer));
    };
    const moves$ = inject(QuarlConfigService).hoverEvents$.pipe(tap(pointer => (this.pointer = pointer)));
    this.subscriptions.add(merge(moves$, this.list.entered).subscribe(() => this.showSeam()));
    this.subscriptions.add(this.list.entered.subscribe(() => this.enforceDragToSelf()));
    this.subscriptions.add(this.registry?.connectedDroplists$.subscribe(lists => (this.list.connectedTo = lists)));
    this.registry?.register(this.list);
    // Not before it is drawn with its blocks.
    const ready = setTimeout(() => this.slot.editing$.next(this));
    this.subscriptions.add(() => {
      clearTimeout(ready);
      this.slot.editing$.next(undefined);
    });
  }

  ngOnDestroy(): void {
    this.subscriptions.unsubscribe();
    this.registry?.unregister(this.list);
  }

  insertAfterId(id: string, type: string): void {
    this.write(inserted(this.blocks, this.slot.indexOfByBlockId(id) + 1, createBlock(type)));
  }

  remove(index: number): void {
    this.write(this.blocks.filter((_, position) => position !== index));
  }

  _componentAdd(type: string): void {
    this.write([...this.blocks, createBlock(type)]);
    this.slot._addToSlot.emit({ type, slotName: this.slot.name });
  }

  _readSlotConfig(): void {
    void navigator.clipboard.writeText(JSON.stringify(this.blocks, null, 2));
  }

  _drop({ item, previousContainer, currentIndex }: CdkDragDrop<Block[], Block[], Block | string>): void {
    const { data } = item;
    const block = typeof data === 'string' ? createBlock(data) : data;
    // Pages of the host may have things of their own that can be dragged.
    if (!block?.type) return;
    const from = previousContainer.data;
    // Removed in place, since the other slot is not informed.
    if (block === data && from.includes(block)) from.splice(from.indexOf(block), 1);
    // Stored pages can hold null in place of a block, which the position doesn't count.
    const others = this.blocks.filter(other => other && other !== block);
    this.write(inserted(others, currentIndex, block));
  }

  /**
   * The CDK leaves a list out of its own connected lists. Without this, a block that returns to its list would land in the
   * surrounding one.
   */
  enforceDragToSelf({ connectedTo, _dropListRef }: CdkDropList = this.list): void {
    setTimeout(() => _dropListRef.connectedTo((connectedTo as CdkDropList[]).map(list => list._dropListRef)));
  }

  /**
   * Whether a block is being dragged that may be dropped here. Before that, the list must accept it at any place, since the CDK
   * asks only once.
   */
  private get isTaking(): boolean {
    return this.list._dropListRef.isDragging() || this.list._dropListRef.isReceiving();
  }

  /** Moves the line between the two blocks that are nearest to the pointer. */
  protected showSeam(): void {
    const list = this.element;
    const line = list.querySelector(':scope > .cdk-drag-placeholder');
    if (!line) return;
    const { display, flexDirection } = getComputedStyle(list);
    const isRow = display === 'flex' && flexDirection.startsWith('row');
    const blocks = [...list.querySelectorAll(':scope > .quarl-builder__block')];
    const before = blocks.filter(block => {
      const { left, top, width, height } = block.getBoundingClientRect();
      return isRow ? left + width / 2 < this.pointer.x : top + height / 2 < this.pointer.y;
    });
    this.seam = before.length;
    list.insertBefore(line, blocks[this.seam] ?? null);
  }

  private write(blocks: Block[]): void {
    const { hostWidget, name } = this.slot;
    if (hostWidget) hostWidget.slotConfig[name] = blocks;
    this.slot.slotConfig = blocks;
  }
}

function inserted(blocks: Block[], index: number, block: Block): Block[] {
  return [...blocks.slice(0, index), block, ...blocks.slice(index)];
}
