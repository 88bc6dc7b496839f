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
import { cloneDeep, isEqual } from 'es-toolkit';
import { BehaviorSubject, filter, map, pairwise, startWith, Subscription, take } from 'rxjs';
import type { BlockOptions, SlotConfig } from '../blocks';
import {
  BindableFormControl,
  DataSource,
  type BlockBindings,
  type Current,
  type CustomMethodsService,
  type DataManagerService,
} from '../data';
import { writeValidators } from '../data/write-validations';
import type { ConfigManagerService } from './config-manager.service';
import type { EventManagerService } from './event-manager.service';
import { SlotComponent } from './slot.component';

const sources = [DataSource.ReadModel, DataSource.WriteModel, DataSource.CombinedModel];

/**
 * What every block is built on. A block says by its three flags what it needs: slots for other blocks, values bound to the
 * page's data, events. The outlet that creates it sets the fields that begin with an underscore.
 */
@Component({ template: '', standalone: false, changeDetection: ChangeDetectionStrategy.OnPush })
export class WidgetBaseComponent<Config extends object = BlockOptions> implements OnInit, AfterViewInit, OnDestroy {
  protected readonly changeDetector = inject(ChangeDetectorRef);

  readonly __slottable: boolean = false;
  readonly __databound: boolean = false;
  readonly __eventEmittable: boolean = false;

  id = '';
  type = '';
  _configManagerService?: ConfigManagerService;
  _dataManagerService?: DataManagerService;
  _eventManagerService?: EventManagerService;
  _customMethodsService?: CustomMethodsService;

  @ViewChildren(SlotComponent) protected slots?: QueryList<SlotComponent>;

  /** For blocks that change their own slots. */
  @Output() readonly slotConfigChange = new EventEmitter<SlotConfig>();

  private readonly _config$ = new BehaviorSubject({} as Config);
  private _slotConfig: SlotConfig = {};
  private _state: unknown = {};
  private readonly values: Record<string, unknown> = {};
  private readonly controlSubscriptions = new Map<string, Subscription>();
  protected readonly subscriptions = new Subscription();
  private modelSubscriptions = new Subscription();

  readonly config$: Current<Config> = this._config$;

  /** The form control of each binding, by its name. */
  controlMap: Readonly<Record<string, BindableFormControl>> = Object.freeze({});

  @Input()
  get config(): Config {
    return this._config$.value;
  }
  set config(config: Config) {
    if (config === this.config) return;
    this._config$.next(config);
    this._configManagerService?.configChange();
    this._applyConfig();
    this.changeDetector.markForCheck();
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
    this.changeDetector.markForCheck();
  }

  get bindings(): BlockBindings | undefined {
    return (this.config as BlockOptions | undefined)?.['bindings'] as BlockBindings | undefined;
  }

  /** The value of each binding. Writing one acts like the member typing it. */
  get data(): Record<string, unknown> {
    return this.values;
  }

  ngOnInit(): void {
    this._configManagerService?.registerBlock(this as unknown as WidgetBaseComponent);
    if (!this.__databound || !this._dataManagerService) return;
    const bindingChanges$ = this.config$.pipe(
      map(() => cloneDeep(this.bindings ?? {})),
      startWith({} as BlockBindings),
      pairwise(),
      filter(([before, now]) => !isEqual(before, now)),
    );
    this.subscriptions.add(bindingChanges$.subscribe(([before, now]) => this.updateControls(before, now)));
    this.followModels();
  }

  ngAfterViewInit(): void {
    if (!this.__slottable) return;
    this.fillSlots();
    this.subscriptions.add(this.slots?.changes.subscribe(() => this.fillSlots()));
  }

  ngOnDestroy(): void {
    this.subscriptions.unsubscribe();
    this.modelSubscriptions.unsubscribe();
    this.controlSubscriptions.forEach(subscription => subscription.unsubscribe());
    if (this.__databound) this._dataManagerService?._onFormControlRemove(this.id, Object.keys(this.bindings ?? {}));
    this._configManagerService?.unregisterBlock(this as unknown as WidgetBaseComponent);
  }

  /** Clears every bound value, then takes what the page's data say. */
  reset(): void {
    for (const control of Object.values(this.controlMap)) control.reset();
    for (const source of this.__databound ? sources : []) {
      this._dataManagerService
        ?.getBindingData$(source, this.bindings)
        .pipe(take(1))
        .subscribe(values => this.take(values))
        .unsubscribe();
    }
    this.changeDetector.markForCheck();
  }

  /** Tells the host of the page. The event must be declared by the block's type. */
  emit(name: string, payload: unknown = {}): void {
    const { id, type } = this;
    const eventType = `${type}:${name}`;
    if (!this._eventManagerService?.hasEvent(eventType)) {
      throw new Error(`Event type \`${name}\` not found for block type \`${type}\``);
    }
    const instance = this as unknown as WidgetBaseComponent;
    this._eventManagerService.next({ id, type, instance, eventType, eventTypeUnique: `${eventType}:${id}`, payload });
  }

  /** For blocks that do something of their own with a new configuration. */
  protected _applyConfig(): void {}

  protected _applyState(): void {}

  private fillSlots(): void {
    // Before the view exists there are no slots; they are filled as soon as it does.
    for (const slot of (this.slotConfig && this.slots) ?? []) {
      slot.hostWidget = this as unknown as WidgetBaseComponent;
      const blocks = this.slotConfig[slot.name];
      if (!blocks) continue;
      slot.slotConfig = blocks;
      this.changeDetector.markForCheck();
    }
  }

  private updateControls(before: BlockBindings, now: BlockBindings): void {
    const controls = { ...this.controlMap };
    for (const name of Object.keys(before).filter(name => !(name in now))) {
      delete controls[name];
      this.removeControl(name);
    }
    for (const [name, binding] of Object.entries(now)) {
      const old = before[name];
      const control = (controls[name] ??= this.addControl(name));
      if (!old || !isEqual(old.read, binding.read)) control.setValue(this._dataManagerService?.readBinding(binding));
      // After the value: what the page's data say is not found fault with before the member changes it.
      if (!isEqual(old?.writeValidations, binding.writeValidations)) this.validate(control, binding.writeValidations);
    }
    this.controlMap = Object.freeze(controls);
    if (Object.keys(before).length) this.followModels(true);
    this.changeDetector.markForCheck();
  }

  private addControl(name: string): BindableFormControl {
    const dataManager = this._dataManagerService;
    const control = new BindableFormControl(dataManager?.nextTurn);
    const subscription = control.state$.subscribe(state => dataManager?._onFormStateChanged(this.id, name, state));
    subscription.add(control.valueChanges.subscribe(value => this.write(name, value)));
    this.controlSubscriptions.set(name, subscription);
    Object.defineProperty(this.values, name, {
      configurable: true,
      enumerable: true,
      get: () => control.value,
      set: (value: unknown) => {
        control.setValue(value);
        control.markAsDirty();
      },
    });
    return control;
  }

  private removeControl(name: string): void {
    this._dataManagerService?._onFormControlRemove(this.id, [name]);
    this.controlSubscriptions.get(name)?.unsubscribe();
    this.controlSubscriptions.delete(name);
    delete this.values[name];
  }

  private validate(control: BindableFormControl, validations: Record<string, unknown> | undefined): void {
    if (!this._dataManagerService || !this._customMethodsService) return;
    control.setAsyncValidators(writeValidators(validations, this._dataManagerService, this._customMethodsService));
  }

  private write(name: string, value: unknown): void {
    const binding = this.bindings?.[name];
    if (binding) this._dataManagerService?.writeBinding(binding, value);
  }

  /** Lets the controls take what changes in the page's data; with `quiet`, only what changes from now on. */
  private followModels(quiet = false): void {
    this.modelSubscriptions.unsubscribe();
    this.modelSubscriptions = new Subscription();
    let listening = !quiet;
    for (const source of sources) {
      const values$ = this._dataManagerService?.getBindingData$(source, this.bindings);
      this.modelSubscriptions.add(values$?.subscribe(values => listening && this.take(values)));
    }
    listening = true;
  }

  private take(values: Record<string, unknown>): void {
    for (const [name, value] of Object.entries(values)) {
      const control = this.controlMap[name];
      if (control && !isEqual(control.value, value)) control.setValue(value);
    }
    this.changeDetector.markForCheck();
  }
}
