import { Injectable, type OnDestroy } from '@angular/core';
import { cloneDeep, isEqual, omit, pick } from 'es-toolkit';
// Imported one by one, since their common index would bring the whole package along.
import get from 'es-toolkit/compat/get';
import set from 'es-toolkit/compat/set';
import toPath from 'es-toolkit/compat/toPath';
import { BehaviorSubject, Observable } from 'rxjs';
import { DataSource, queryFor, type BlockBinding, type BlockBindings } from './bindings';
import { compileExpression, readsOfText } from './expression';
import { FormStateKeeper, type ControlState, type FormState } from './form-state';
import { ChainOfChanges, NextTurn } from './next-turn';
import { Readers } from './readers';
import type { Path } from './reads';

/** The data that the expressions of a page can read: external sources at the top level, beside the page's own models. */
export interface CombinedData {
  [externalSource: string]: unknown;
  input: unknown;
  output: Record<string, unknown>;
  form: FormState['blocks'];
}

/** Values of a block's bindings, by name. */
export type BoundValues = Record<string, unknown>;

/** Derives a value of the write model from the others after each write. */
export interface DataTransform {
  query: string;
  source: DataSource;
  write: string;
}

const incomplete = new WeakSet();

/**
 * Marks the data of a page as incomplete, since some are still loading: for the first time, or because the last ones are of an
 * earlier day.
 */
export function awaitRest<Data extends object>(data: Data): Data {
  incomplete.add(data);
  return data;
}

/** A stream whose latest value can be read at any time. */
export type Current<T> = Observable<T> & { readonly value: T };

const places: Record<DataSource, Path> = {
  [DataSource.ReadModel]: ['input'],
  [DataSource.WriteModel]: ['output'],
  [DataSource.CombinedModel]: [],
};

/**
 * The data of one page: what it shows, what its blocks write, and how its form stands.
 * A change reaches only the expressions that read there, so a typed letter costs the same on a long page as on a short one.
 */
@Injectable()
export class DataManagerService implements OnDestroy {
  /** Shared by the page's controls, which all report on the next turn. */
  readonly nextTurn = new NextTurn();

  /** Set while new data are handed to the page's controls: "first" for the first complete data, "later" for all others. */
  arriving?: 'first' | 'later';

  private readonly form = new FormStateKeeper();
  private readonly readers = new Readers();
  private _transforms: DataTransform[] = [];
  private wasWhole = false;

  private readonly read$ = new BehaviorSubject<unknown>({});
  private readonly write$ = new BehaviorSubject<Record<string, unknown>>({});
  private readonly form$ = new BehaviorSubject(this.form.formState);
  private readonly external$ = new BehaviorSubject<Record<string, unknown>>({});
  private readonly combined$ = new BehaviorSubject(this.combine());

  readonly data$: Observable<unknown> = this.read$;
  /** Emits the same record each time: every write changes it in place. */
  readonly writeData$: Observable<Record<string, unknown>> = this.write$;
  /** Emits the same record each time: every change of a control changes it in place. */
  readonly formState$: Observable<FormState> = this.form$;
  readonly externalSources$: Observable<Record<string, unknown>> = this.external$;
  readonly combinedData$: Current<CombinedData> = this.combined$;

  get data(): unknown {
    return this.read$.value;
  }
  set data(data: unknown) {
    this.nextTurn.interrupt();
    const isWhole = !incomplete.has(data as object);
    this.arriving = isWhole && !this.wasWhole ? 'first' : 'later';
    this.wasWhole ||= isWhole;
    try {
      this.publish(this.read$, data, [places.ReadModel]);
    } finally {
      this.arriving = undefined;
    }
  }

  get isAwaitingData(): boolean {
    return incomplete.has(this.data as object);
  }

  get externalSources(): Record<string, unknown> {
    return this.external$.value;
  }
  set externalSources(sources: Record<string, unknown>) {
    this.nextTurn.interrupt();
    this.publish(this.external$, sources, [[]]);
  }

  get transforms(): DataTransform[] {
    return this._transforms;
  }
  set transforms(transforms: DataTransform[]) {
    if (Array.isArray(transforms)) this._transforms = transforms;
  }

  ngOnDestroy(): void {
    this.combined$.complete();
  }

  /**
   * Evaluates an expression over `context`, or else over the model of the source. Throws when the text is invalid or its
   * evaluation fails.
   */
  getDataRaw(text: string, source: DataSource, context?: unknown): unknown {
    return compileExpression(text).evaluate(context || this.modelOf(source));
  }

  /** Like `getDataRaw`, but gives null instead of throwing an error. */
  getData(text: string, source: DataSource, context?: unknown): unknown {
    try {
      return this.getDataRaw(text, source, context);
    } catch {
      return null;
    }
  }

  writeDataRaw(path: string, value: unknown): void {
    // Copied, so that a later write into the record doesn't change the control's value, or the page's data, that it came from.
    set(this.write$.value, path, cloneDeep(value));
  }

  writeData(path: string, value: unknown): void {
    this.writeDataRaw(path, value);
    for (const { query, source, write } of this.transforms) this.writeDataRaw(write, this.getData(query, source));
    const written = [path, ...this.transforms.map(({ write }) => write)];
    this.publish(
      this.write$,
      this.write$.value,
      written.map(path => [...places.WriteModel, ...toPath(path)]),
    );
  }

  /** Calls `changed` after every change that can alter the result of one of the texts. The function that it gives ends this. */
  watch(source: DataSource, texts: string[], changed: () => void): () => void {
    const paths = texts.flatMap(readsOfText).map(path => [...places[source], ...path]);
    return this.readers.add(paths, changed);
  }

  /** The values that a block's bindings read from a source now, by binding name. */
  readBindings(source: DataSource, bindings: BlockBindings | undefined, model = this.modelOf(source, true)): BoundValues {
    const values: BoundValues = {};
    for (const name in bindings) {
      const query = queryFor(bindings[name], source);
      if (query) values[name] = this.readCopy(query, source, model);
    }
    return values;
  }

  /**
   * Calls `take` with the values of the bindings whenever one of them has changed. A binding that changes without end, since it
   * reads what it changes itself, is given up.
   */
  follow(
    source: DataSource,
    bindings: BlockBindings | undefined,
    last: BoundValues,
    take: (values: BoundValues) => void,
  ): () => void {
    let texts: string[] = [];
    let stop = (): void => {};
    const chain = new ChainOfChanges(this.nextTurn);
    // Follows other queries when the bindings have been changed in place.
    const listen = (): void => {
      const current = Object.values(bindings ?? {}).flatMap(binding => queryFor(binding, source) ?? []);
      if (isEqual(current, texts)) return;
      texts = current;
      stop();
      stop = this.watch(source, texts, () => {
        listen();
        const values = this.readBindings(source, bindings);
        if (isEqual(values, last)) return;
        const isGrowing = (): boolean => Object.keys(values).some(name => holds(values[name], last[name]));
        if (chain.add(() => take((last = values)), isGrowing)) return;
        const restless = Object.keys(values).filter(name => !isEqual(values[name], last[name]));
        console.error('A binding changes without end, since it reads what it changes', pick(bindings ?? {}, restless));
        bindings = omit(bindings ?? {}, restless);
        listen();
      });
    };
    listen();
    return () => stop();
  }

  /** Emits the values that a block's bindings read from a source: now, unless an empty page would give the same, and after each change. */
  getBindingData$(source: DataSource, bindings: BlockBindings | undefined): Observable<BoundValues> {
    return new Observable(subscriber => {
      const now = this.readBindings(source, bindings);
      const stop = this.follow(source, bindings, now, values => subscriber.next(values));
      if (!isEqual(now, this.readBindings(source, bindings, {}))) subscriber.next(now);
      return stop;
    });
  }

  /** Writes a binding's value to its place, unless it stands there already. */
  writeBinding({ write }: BlockBinding, value: unknown): void {
    if (write && !isEqual(get(this.write$.value, write), value)) this.writeData(write, value);
  }

  _onFormStateChanged(blockId: string, name: string, state: ControlState): void {
    if (this.form.set(blockId, name, state)) this.publishForm(blockId);
  }

  _onFormControlRemove(blockId: string, names: string[]): void {
    this.form.remove(blockId, names);
    this.publishForm(blockId);
  }

  /** Gives a copy, so that neither a control nor a later write can change the page's data. */
  private readCopy(text: string, source: DataSource, model: unknown): unknown {
    const value = this.getData(text, source, model);
    if (typeof value !== 'object') return value;
    try {
      // JSONata makes records without a prototype, which can't be turned into text. Their clones can.
      return structuredClone(value);
    } catch {
      return null;
    }
  }

  private publishForm(blockId: string): void {
    this.publish(this.form$, this.form.formState, [['form', blockId]]);
  }

  private publish<T>(model$: BehaviorSubject<T>, value: T, changed: Path[]): void {
    model$.next(value);
    this.combined$.next(this.combine());
    this.readers.notify(changed);
  }

  private combine(): CombinedData {
    const own = { input: this.read$.value, output: this.write$.value, form: this.form.formState.blocks };
    // Not a spread, since the build turns that into slow code, and this runs at every change.
    return Object.assign({}, this.external$.value, own);
  }

  private modelOf(source: DataSource, whole = false): unknown {
    if (source === DataSource.WriteModel) return this.write$.value;
    if (source !== DataSource.CombinedModel) return this.read$.value;
    return whole ? this.combined$.value : { input: this.read$.value, output: this.write$.value };
  }
}

/** Whether a value contains the one before it. Short ones don't count, since they may be in it by chance. */
function holds(value: unknown, before: unknown): boolean {
  const part = JSON.stringify(before) ?? '';
  return part.length > 40 && (typeof value === 'string' ? value : (JSON.stringify(value) ?? '')).includes(part);
}
