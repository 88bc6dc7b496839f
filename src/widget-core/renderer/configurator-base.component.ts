import {
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  EventEmitter,
  inject,
  Input,
  Output,
  type OnInit,
} from '@angular/core';
import type { BlockOptions } from '../blocks';
import { normalizeBindings, type BlockBindings } from '../data';

/** The base of all panels in which designers set up a block. It changes the block's configuration in place. */
@Component({ template: '', standalone: false, changeDetection: ChangeDetectionStrategy.OnPush })
export class ConfiguratorBaseComponent<Config extends object = BlockOptions> implements OnInit {
  protected readonly changeDetector = inject(ChangeDetectorRef);
  private record = {} as Config;

  /** Whether the panel needs an entry for each binding as soon as it opens. */
  readonly __databound: boolean = false;
  /** Names of the bindings that the panel edits: those of the block's type, unless the panel names its own. */
  bindings: string[] = [];

  @Output() readonly configChanged = new EventEmitter<Config>();

  @Input()
  get config(): Config {
    return this.record;
  }
  set config(config: Config) {
    if (config === this.record) return;
    this.record = config;
    this.configChanged.emit(config);
    this.changeDetector.markForCheck();
  }

  /** Panels built by others hand over their change detector. */
  // eslint-disable-next-line @angular-eslint/prefer-inject
  constructor(_changeDetector?: ChangeDetectorRef) {}

  /** The configuration's bindings, with an entry for each name. */
  get bindingsMap(): BlockBindings {
    return normalizeBindings(this.bindings, this.config as BlockOptions)['bindings'] as BlockBindings;
  }

  ngOnInit(): void {
    if (this.__databound) normalizeBindings(this.bindings, this.config as BlockOptions);
  }

  /** To be called after every edit. Emits a copy, since a block ignores a record that it has already. */
  _changed(): void {
    this.configChanged.emit({ ...this.config });
  }
}
