import {
  ChangeDetectionStrategy,
  ChangeDetectorRef,
  Component,
  EventEmitter,
  inject,
  Input,
  Output,
  ViewChildren,
  type AfterViewInit,
  type OnDestroy,
  type OnInit,
  type QueryList,
} from '@angular/core';
import { BehaviorSubject, Subscription } from 'rxjs';
import type { BlockOptions, SlotConfig } from '../blocks';
import {
  BoundControls,
  type BindableFormControl,
  type BlockBindings,
  type BoundBlock,
  type Current,
  type CustomMethodsService,
  type DataManagerService,
} from '../data';
import type { ConfigManagerService } from './config-manager.service';
import type { EventManagerService } from './event-manager.service';
import { SlotComponent } from './slot.component';

/** A block of any type. */
export type Widget = WidgetBaseComponent<object>;

/**
 * The base of every block. Three flags say what a block needs: slots for other blocks, values bound to the page's data, and
 * events. The outlet that creates the block sets the fields that begin with an underscore.
 */
@Component({ template: '', standalone: false, changeDetection: ChangeDetectionStrategy.OnPush })
export class WidgetBaseComponent<Config extends object = BlockOptions> implements BoundBlock, OnInit, AfterViewInit, OnDestroy {
  protected readonly changeDetector = inject(ChangeDetectorRef);

  readonly __slottable: boolean = false;
  readonly __databound: boolean = false;
  readonly __eventEmittable: boolean = false;

  id = '';
  type = '';
  _configManagerService?: ConfigManagerService;
  _dataManagerService?: DataManagerService;
  _eventManagerService?: Pick<EventManagerService, 'hasEvent' | 'emit'>;
  _customMethodsService?: CustomMethodsService;

  @ViewChildren(SlotComponent) protected slots?: QueryList<SlotComponent>;

  /** Emits when a block has changed its own slots. */
  @Output() readonly slotConfigChange = new EventEmitter<SlotConfig>();

  private readonly _config$ = new BehaviorSubject<object>({});
  private _slotConfig: SlotConfig = {};
  private _state: unknown = {};
  private controls?: BoundControls;
  protected readonly subscriptions = new Subscription();

  readonly config$ = this._config$ as Current<object> as Current<Config>;

  /** The form control of each binding, by its name. */
  get controlMap(): Readonly<Record<string, BindableFormControl>> {
    return this.controls?.map ?? {};
  }

  @Input()
  get config(): Config {
    return this.config$.value;
  }
  set config(config: Config) {
    if (config === this.config) return;
    this._config$.next(config);
    this._configManagerService?.configChange();
    this._applyConfig();
    this.redraw();
  }

  @Input()
  get slotConfig(): SlotConfig {
    return this._slotConfig;
  }
  set slotConfig(slotConfig: SlotConfig) {
    if (slotConfig === this._slotConfig) return;
    this._slotConfig = slotConfig;
    this.fillSlots();
    this._configManagerService?.configChange();
  }

  @Input()
  get state(): unknown {
    return this._state;
  }
  set state(state: unknown) {
    if (state === this._state) return;
    this._state = state;
    this._applyState();
    this.redraw();
  }

  /** Blocks built by others hand over their change detector. */
  // eslint-disable-next-line @angular-eslint/prefer-inject
  constructor(_changeDetector?: ChangeDetectorRef) {}

  get bindings(): BlockBindings | undefined {
    return (this.config as BlockOptions | undefined)?.['bindings'] as BlockBindings | undefined;
  }

  /** The value of each binding. Writing one acts like the member typing it. */
  get data(): Record<string, unknown> {
    return this.controls?.values ?? {};
  }

  ngOnInit(): void {
    this._configManagerService?.registerBlock(this);
    if (!this.__databound || !this._dataManagerService) return;
    const controls = new BoundControls(this, this._dataManagerService, this._customMethodsService);
    this.controls = controls;
    this.subscriptions.add(this.config$.subscribe(() => controls.update()));
  }

  ngAfterViewInit(): void {
    if (!this.__slottable) return;
    this.fillSlots();
    this.subscriptions.add(this.slots?.changes.subscribe(() => this.fillSlots()));
  }

  ngOnDestroy(): void {
    this.subscriptions.unsubscribe();
    this.controls?.destroy();
    this._configManagerService?.unregisterBlock(this);
  }

  /** Clears every bound value, then reads the page's data again. */
  reset(): void {
    this.controls?.reset();
  }

  redraw(): void {
    this.changeDetector.markForCheck();
  }

  /** Sends an event to the host of the page. The block's type must declare it. */
  emit(name: string, payload: unknown = {}): void {
    const { id, type } = this;
    const eventType = `${type}:${name}`;
    if (!this._eventManagerService?.hasEvent(eventType)) {
      throw new Error(`Event type \`${name}\` not found for block type \`${type}\``);
    }
    this._eventManagerService.emit({ id, type, instance: this, eventType, eventTypeUnique: `${eventType}:${id}`, payload });
  }

  /** Overridden by blocks that have to react to a new configuration. */
  protected _applyConfig(): void {}

  protected _applyState(): void {}

  private fillSlots(): void {
    // Before the view exists there are no slots; they are filled as soon as it does.
    for (const slot of (this.slotConfig && this.slots) ?? []) {
      slot.hostWidget = this;
      const blocks = this.slotConfig[slot.name];
      if (!Array.isArray(blocks)) continue;
      slot.slotConfig = blocks;
      this.redraw();
    }
  }
}
