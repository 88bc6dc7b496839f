import { Directive, EventEmitter, Input, Output } from '@angular/core';

/** Edits one group of the appearance keys that block types share, in the block's own record. */
@Directive()
export abstract class MpPropertyBaseComponent<Config extends object> {
  @Input({ required: true }) config!: Config;
  @Output() readonly changed = new EventEmitter<void>();
}
