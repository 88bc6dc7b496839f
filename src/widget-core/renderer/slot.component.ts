import {
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  forwardRef,
  inject,
  Input,
  ViewEncapsulation,
} from '@angular/core';
import type { Block } from '../blocks';
import { ConfigManagerService } from './config-manager.service';
import { QUARL_SLOT } from './tokens';
import type { Widget } from './widget-base.component';

/** A place in a block where other blocks stand. The block around it fills it, by its name. */
@Component({
  selector: 'quarl-slot, pwix-slot',
  standalone: false,
  template: `@for (block of drawn; track block) {
    <quarl-block-outlet [itemConfig]="block" />
  }`,
  styles: '.qrl-c-slot { min-width: 100%; overflow-wrap: break-word; }',
  encapsulation: ViewEncapsulation.None,
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'qrl-c-slot' },
  providers: [{ provide: QUARL_SLOT, useExisting: forwardRef(() => SlotComponent), multi: true }],
})
export class SlotComponent {
  private readonly changeDetector = inject(ChangeDetectorRef);
  private readonly configManager = inject(ConfigManagerService);
  private blocks: Block[] = [];
  protected drawn: Block[] = [];

  @Input() name = '';

  /** The block whose slot this is. */
  hostWidget?: Widget;

  @Input()
  get slotConfig(): Block[] {
    return this.blocks;
  }
  set slotConfig(blocks: Block[]) {
    if (blocks === this.blocks) return;
    this.blocks = blocks;
    // Stored pages can hold gaps.
    this.drawn = blocks.filter(Boolean);
    this.configManager.configChange();
    this.changeDetector.detectChanges();
  }
}
