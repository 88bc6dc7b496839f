import { cloneDeep, isEqual, omit, pick } from 'es-toolkit';
import { skip, Subscription, take } from 'rxjs';
import { BindableFormControl } from './bindable-form-control';
import { DataSource, type BlockBindings } from './bindings';
import type { CustomMethodsService } from './custom-methods.service';
import type { DataManagerService } from './data-manager.service';
import { writeValidators } from './write-validations';

const sources = [DataSource.ReadModel, DataSource.WriteModel, DataSource.CombinedModel];

/** What the controls need of the block that they belong to. */
export interface BoundBlock {
  readonly id: string;
  readonly bindings: BlockBindings | undefined;
  /** The block shows something else now. */
  redraw(): void;
}

/** The form controls of one block, one for each binding, kept in step with its configuration and with the page's data. */
export class BoundControls {
  /** By binding name; a new record whenever a control comes or goes. */
  map: Readonly<Record<string, BindableFormControl>> = Object.freeze({});
  /** The value of each control. Writing one acts like the member typing it. */
  readonly values: Record<string, unknown> = {};

  private known: BlockBindings = {};
  private readonly subscriptions = new Map<string, Subscription>();
  private following = new Subscription();

  constructor(
    private readonly block: BoundBlock,
    private readonly data: DataManagerService,
    private readonly customMethods: CustomMethodsService | undefined,
  ) {}

  /** Takes over the block's bindings as they are now. */
  update(): void {
    const before = this.known;
    // A copy, since configurations are also edited in place.
    const now = (this.known = cloneDeep(this.block.bindings ?? {}));
    if (isEqual(before, now)) return;

    const gone = Object.keys(before).filter(name => !(name in now));
    gone.forEach(name => this.remove(name));
    const controls: Record<string, BindableFormControl> = omit(this.map, gone);
    const fresh = Object.keys(now).filter(name => !(name in before) || !isEqual(before[name].read, now[name].read));
    for (const [name, binding] of Object.entries(now)) {
      const old = before[name];
      const control = (controls[name] ??= this.add(name));
      if (fresh.includes(name)) control.setValue(this.data.readBinding(binding));
      // After the value: what the page's data say is not found fault with before the member changes it.
      if (!isEqual(old?.writeValidations, binding.writeValidations)) {
        control.setAsyncValidators(writeValidators(binding.writeValidations, this.data, this.customMethods));
      }
    }
    this.map = Object.freeze(controls);
    this.follow(fresh);
    this.block.redraw();
  }

  /** Clears every value, then takes what the page's data say. */
  reset(): void {
    for (const control of Object.values(this.map)) control.reset();
    for (const source of sources) {
      const now$ = this.data.getBindingData$(source, this.block.bindings).pipe(take(1));
      now$.subscribe(values => this.take(values)).unsubscribe();
    }
    this.block.redraw();
  }

  destroy(): void {
    this.following.unsubscribe();
    this.subscriptions.forEach(subscription => subscription.unsubscribe());
    this.data._onFormControlRemove(this.block.id, Object.keys(this.known));
  }

  private add(name: string): BindableFormControl {
    const control = new BindableFormControl(this.data.nextTurn);
    const subscription = control.state$.subscribe(state => this.data._onFormStateChanged(this.block.id, name, state));
    subscription.add(control.valueChanges.subscribe(value => this.write(name, value)));
    // Rules find their errors later than the change, and one error may take the place of another.
    subscription.add(control.statusChanges.subscribe(() => this.block.redraw()));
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

  /** Lets the controls take what changes in the page's data. What the data say already is for the fresh ones only. */
  private follow(fresh: string[]): void {
    this.following.unsubscribe();
    this.following = new Subscription();
    let started = false;
    for (const source of sources) {
      const values$ = this.data.getBindingData$(source, this.block.bindings);
      this.following.add(values$.subscribe(values => this.take(started ? values : pick(values, fresh))));
    }
    started = true;
    for (const [name, { writeValidations }] of Object.entries(this.known)) this.checkAgain(name, writeValidations);
  }

  /** A rule may compare the value with others: when those change, what it found before may no longer be true. */
  private checkAgain(name: string, validations: Record<string, unknown> | undefined): void {
    const rules = Object.values(validations ?? {}).filter(rule => typeof rule === 'string');
    if (rules.length === 0) return;
    const changes$ = this.data.watch(DataSource.CombinedModel, () => rules).pipe(skip(1));
    // What the member has not filled in yet is not found fault with.
    this.following.add(changes$.subscribe(() => this.map[name].dirty && this.map[name].updateValueAndValidity()));
  }

  private take(values: Record<string, unknown>): void {
    for (const [name, value] of Object.entries(values)) {
      const control = this.map[name];
      if (control && !isEqual(control.value, value)) control.setValue(value);
    }
    this.block.redraw();
  }
}
