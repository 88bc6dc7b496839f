import { StatusChangeEvent, ValueChangeEvent } from '@angular/forms';
import { cloneDeep, isEqual, omit, omitBy } from 'es-toolkit';
import type { Subscription } from 'rxjs';
import { BindableFormControl } from './bindable-form-control';
import { DataSource, looksAtData, type BlockBindings } from './bindings';
import type { CustomMethodsService } from './custom-methods.service';
import type { BoundValues, DataManagerService } from './data-manager.service';
import { writeValidators } from './write-validations';

const sources = [DataSource.ReadModel, DataSource.WriteModel, DataSource.CombinedModel];

/** The parts of a block that its controls need. */
export interface BoundBlock {
  readonly id: string;
  readonly bindings: BlockBindings | undefined;
  /** Called when the block has to be drawn again. */
  redraw(): void;
}

/** The form controls of one block, one for each binding, kept in step with its configuration and with the page's data. */
export class BoundControls {
  /** The controls by binding name; a new record whenever one is added or removed. */
  map: Readonly<Record<string, BindableFormControl>> = Object.freeze({});
  /** The value of each control. Writing one acts like the member typing it. */
  readonly values: BoundValues = {};

  private known: BlockBindings = {};
  private readonly subscriptions = new Map<string, Subscription>();
  /** The values that the bindings have last read from the page's data, by binding name. */
  private read: BoundValues = {};
  private following: (() => void)[] = [];
  /** True while the controls take values from the page's data, so that these changes don't count as the member's. */
  private isTaking = false;

  constructor(
    private readonly block: BoundBlock,
    private readonly data: DataManagerService,
    private readonly customMethods: CustomMethodsService | undefined,
  ) {}

  /** Updates the controls after a change of the block's bindings. */
  update(): void {
    const before = this.known;
    // A copy, since configurations are also edited in place.
    const now = (this.known = cloneDeep(this.block.bindings ?? {}));
    if (isEqual(before, now)) return;

    const gone = Object.keys(before).filter(name => !(name in now));
    gone.forEach(name => this.remove(name));
    const controls: Record<string, BindableFormControl> = omit(this.map, gone);
    for (const name in now) controls[name] ??= this.add(name);
    this.map = Object.freeze(controls);
    this.follow();

    for (const name in now) {
      const { read, writeValidations } = now[name];
      if (!(name in before) || !isEqual(before[name].read, read)) {
        controls[name].setValue(name in this.read ? this.read[name] : null);
      }
      // The validators are set after the value, so that a value from the page's data shows no error before the member changes it.
      if (!isEqual(before[name]?.writeValidations, writeValidations)) {
        controls[name].setAsyncValidators(writeValidators(writeValidations, this.data, this.customMethods));
      }
    }
    this.block.redraw();
  }

  /** Clears every value, then reads the page's data again. */
  reset(): void {
    for (const control of Object.values(this.map)) control.reset();
    const { bindings } = this.block;
    for (const source of sources) {
      const now = this.data.readBindings(source, bindings);
      // Where an empty page would give the same values, they don't come from data and stay cleared.
      if (!isEqual(now, this.data.readBindings(source, bindings, {}))) this.take(now);
    }
    this.block.redraw();
  }

  destroy(): void {
    this.following.forEach(stop => stop());
    this.subscriptions.forEach(subscription => subscription.unsubscribe());
    this.data._onFormControlRemove(this.block.id, Object.keys(this.known));
  }

  private add(name: string): BindableFormControl {
    this.data.nextTurn.interrupt();
    const control = new BindableFormControl(this.data.nextTurn);
    const subscription = control.state$.subscribe(state => this.data._onFormStateChanged(this.block.id, name, state));
    const changes = control.events.subscribe(event => {
      if (event instanceof ValueChangeEvent) {
        if (!this.isTaking) this.data.nextTurn.interrupt();
        this.write(name, event.value);
      }
      // Drawn again here, too: validators report their errors later than the value changes, and one error may replace another.
      else if (event instanceof StatusChangeEvent) this.block.redraw();
    });
    subscription.add(changes);
    this.subscriptions.set(name, subscription);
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

  private remove(name: string): void {
    this.data._onFormControlRemove(this.block.id, [name]);
    this.subscriptions.get(name)?.unsubscribe();
    this.subscriptions.delete(name);
    delete this.values[name];
  }

  private write(name: string, value: unknown): void {
    const binding = this.block.bindings?.[name];
    if (binding) this.data.writeBinding(binding, value);
  }

  /** Makes the controls follow the page's data. */
  private follow(): void {
    this.following.forEach(stop => stop());
    this.following = [];
    this.read = {};
    const { bindings } = this.block;
    for (const source of sources) {
      const now = this.data.readBindings(source, bindings);
      if (Object.keys(now).length === 0) continue;
      Object.assign(this.read, now);
      this.following.push(this.data.follow(source, bindings, now, values => this.take(values)));
    }
    for (const name in this.known) this.checkAgain(name, this.known[name].writeValidations);
  }

  /** Validates a control again when other values change that its rules read, since its last result may be wrong by then. */
  private checkAgain(name: string, validations: Record<string, unknown> | undefined): void {
    const rules = Object.values(validations ?? {}).filter(rule => typeof rule === 'string');
    if (rules.length === 0) return;
    const check = (): void => {
      // A field that the member has not changed yet shows no error.
      if (this.map[name].dirty) this.map[name].updateValueAndValidity();
    };
    this.following.push(this.data.watch(DataSource.CombinedModel, rules, check));
  }

  private take(values: BoundValues): void {
    const { arriving, isAwaitingData } = this.data;
    const isTyped = (name: string): boolean => !!this.map[name]?.dirty;
    const isData = (name: string): boolean => !!arriving && looksAtData(this.known[name]);
    // Keeps what the member has typed as long as the data for it are still loading.
    const isAwaited = (value: unknown, name: string): boolean => isAwaitingData && (value === undefined || isData(name));
    // Also keeps it when data arrive for the first time, or when they are the same as before.
    const isOld = (value: unknown, name: string): boolean =>
      isEqual(value, this.read[name]) || (arriving === 'first' && isData(name));
    const said = omitBy(values, (value, name) => isTyped(name) && isAwaited(value, name));
    const news = omitBy(said, (value, name) => isTyped(name) && isOld(value, name));
    Object.assign(this.read, said);
    const wasTaking = this.isTaking;
    this.isTaking = true;
    for (const name in news) {
      const control = this.map[name];
      // Takes the latest value, not the one in `news`: the control before may have changed what this one reads.
      if (control && !isEqual(control.value, this.read[name])) control.setValue(this.read[name]);
    }
    this.isTaking = wasTaking;
    this.block.redraw();
  }
}
