import type { CdkDragDrop, CdkDropList } from '@angular/cdk/drag-drop';
import {
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  EventEmitter,
  forwardRef,
  inject,
  Input,
  Output,
  ViewEncapsulation,
  type OnDestroy,
  type Type,
} from '@angular/core';
import { BehaviorSubject, filter, take } from 'rxjs';
import type { Block } from '../blocks';
import { ConfigManagerService } from './config-manager.service';
import { QuarlConfigService } from './quarl-config.service';
import { shareOf } from './share';
import { QUARL_RENDERER, QUARL_SLOT } from './tokens';
import type { Widget } from './widget-base.component';

/** What a slot can do with its blocks while its page is edited. */
export interface SlotEditing {
  /** Adds a new block behind another, or at the top when there is no such block. */
  insertAfterId(id: string, type: string): void;
  remove(index: number): void;
  _drop(event: CdkDragDrop<Block[], Block[], Block | string>): void;
  _componentAdd(type: string): void;
  _readSlotConfig(): void;
  enforceDragToSelf(list?: CdkDropList): void;
}

/** A place in a block where other blocks stand. The block around it fills it, by its name. */
@Component({
  selector: 'quarl-slot, pwix-slot',
  standalone: false,
  template: `@for (block of drawn; track block) {
      <quarl-block-outlet [itemConfig]="block" [style]="shareOf(block)" />
    }
    @if (editor) {
      <ng-container *ngComponentOutlet="editor; inputs: { blocks: slotConfig }" />
    }`,
  styles: `
    .qrl-c-slot {
      min-width: 100%;
      max-width: 100%;
      overflow-wrap: break-word;
    }

    /* Keeps hidden blocks from taking a place in a flex box. */
    .qrl-c-slot > quarl-block-outlet:empty {
      display: none;
    }

    /* Blocks that fill the line have no width of their own, and would get none beside others. */
    .qrl-c-slot > :has(> :is(.qrl-c-line, .qrl-c-bar)) {
      width: 100%;
      min-width: 0;
    }

    .qrl-c-slot[style*='display: flex'] > [style*='--share'] {
      /* For blocks without margins, which would otherwise inherit those of a block around them. */
      --share-left: 0;
      --share-right: 0;

      width: var(--share);
      min-width: 0;
      margin-right: var(--share-right);
      margin-left: var(--share-left);
    }

    .qrl-c-slot[style*='display: flex'] > [style*='--share'] > * > * {
      width: 100% !important;
      margin-right: 0 !important;
      margin-left: 0 !important;
    }

    /* A bar, or what else fills a row, shrinks first, so that the blocks beside it keep the room that they need. */
    .qrl-c-slot[style*='display: flex'] > :has(> .qrl-c-bar),
    .qrl-c-slot[style*='display: flex']:not([style*='column'], .ostrel-row-widget__horizontal-scroll) > [style*='--share: 100%'] {
      --share: 100%;

      flex-shrink: 9999;
      min-width: min(64px, var(--share));
    }
  `,
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'qrl-c-slot', '[attr.name]': 'name' },
  providers: [{ provide: QUARL_SLOT, useExisting: forwardRef(() => SlotComponent), multi: true }],
})
export class SlotComponent implements SlotEditing, OnDestroy {
  private readonly changeDetector = inject(ChangeDetectorRef);
  private readonly configManager = inject(ConfigManagerService);
  private blocks: Block[] = [];
  protected drawn: Block[] = [];
  protected readonly shareOf = shareOf;
  /** The component that draws the blocks while their page is edited. */
  protected editor?: Type<unknown>;
  private readonly page = inject(QUARL_RENDERER, { optional: true })?.[0];
  private readonly editing = inject(QuarlConfigService).slotEditor$.subscribe(editor => {
    this.editor = this.page?.isEditable ? editor : undefined;
    this.chooseBlocks();
    this.changeDetector.markForCheck();
  });

  /** Members never load it. What is asked of the slot waits until it is there. */
  readonly editing$ = new BehaviorSubject<SlotEditing | undefined>(undefined);

  @Input() name = '';

  @Output() readonly _addToSlot = new EventEmitter<{ type: string; slotName: string }>();

  /** The block whose slot this is. */
  hostWidget?: Widget;

  @Input()
  get slotConfig(): Block[] {
    return this.blocks;
  }
  set slotConfig(blocks: Block[]) {
    if (blocks === this.blocks) return;
    this.blocks = blocks;
    this.chooseBlocks();
    this.configManager.configChange();
    this.changeDetector.detectChanges();
  }

  ngOnDestroy(): void {
    this.editing.unsubscribe();
  }

  indexOfByBlockId(id: string): number {
    return this.blocks.findIndex(block => block?.id === id);
  }

  insertAfterId(id: string, type: string): void {
    this.edit(editor => editor.insertAfterId(id, type));
  }

  remove(index: number): void {
    this.edit(editor => editor.remove(index));
  }

  _drop(event: CdkDragDrop<Block[], Block[], Block | string>): void {
    this.edit(editor => editor._drop(event));
  }

  _componentAdd(type: string): void {
    this.edit(editor => editor._componentAdd(type));
  }

  _readSlotConfig(): void {
    this.edit(editor => editor._readSlotConfig());
  }

  enforceDragToSelf(list?: CdkDropList): void {
    this.edit(editor => editor.enforceDragToSelf(list));
  }

  private edit(change: (editor: SlotEditing) => void): void {
    this.editing$.pipe(filter(Boolean), take(1)).subscribe(change);
  }

  private chooseBlocks(): void {
    // Stored pages can hold null in place of a block.
    this.drawn = this.editor ? [] : this.blocks.filter(Boolean);
  }
}
