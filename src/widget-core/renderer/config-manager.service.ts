import { EventEmitter, Injectable } from '@angular/core';
import type { Widget } from './widget-base.component';

/** Knows the blocks of a page, and emits when the configuration of one of them changes. */
@Injectable()
export class ConfigManagerService {
  private readonly blocks = new Set<Widget>();
  readonly configEvent$ = new EventEmitter<void>();

  configChange(): void {
    this.configEvent$.emit();
  }

  registerBlock(block: Widget): void {
    this.blocks.add(block);
  }

  unregisterBlock(block: Widget): void {
    this.blocks.delete(block);
  }

  reset(): void {
    for (const block of [...this.blocks]) block.reset();
  }
}
