import { isEqual, omit } from 'es-toolkit';
import type { BindableFormControl } from './bindable-form-control';

export enum FormStatus {
  VALID = 'VALID',
  INVALID = 'INVALID',
  PENDING = 'PENDING',
  DISABLED = 'DISABLED',
}

export const FORM_CONTROL_STATE_KEYS = [
  'dirty',
  'disabled',
  'enabled',
  'errors',
  'invalid',
  'pristine',
  'status',
  'touched',
  'untouched',
  'valid',
  'value',
] as const;

export type ControlState = Pick<BindableFormControl, (typeof FORM_CONTROL_STATE_KEYS)[number]>;

/** The state of the bound controls of a page: of each, by block id and binding name, and of all together. */
export interface FormState {
  state: { dirty: boolean; touched: boolean; valid: boolean; status: FormStatus };
  blocks: Record<string, Record<string, ControlState>>;
}

export const INITIAL_FORM_STATE: FormState = {
  state: { dirty: false, touched: false, valid: true, status: FormStatus.VALID },
  blocks: {},
};

/** Keeps one form state up to date, in place. It counts controls as they come and go instead of walking them all. */
export class FormStateKeeper {
  readonly formState = structuredClone(INITIAL_FORM_STATE);
  private readonly counts = { all: 0, dirty: 0, touched: 0, VALID: 0, INVALID: 0, PENDING: 0, DISABLED: 0 };

  /** Gives whether anything has changed. */
  set(blockId: string, name: string, state: ControlState): boolean {
    const { blocks } = this.formState;
    const before = blocks[blockId]?.[name];
    if (isEqual(before, state)) return false;
    if (before) this.count(before, -1);
    this.count(state, 1);
    blocks[blockId] = { ...blocks[blockId], [name]: state };
    this.sumUp();
    return true;
  }

  remove(blockId: string, names: string[]): void {
    const { [blockId]: block = {}, ...others } = this.formState.blocks;
    const left = omit(block, names);
    for (const name of names) if (block[name]) this.count(block[name], -1);
    if (Object.keys(left).length) this.formState.blocks[blockId] = left;
    else this.formState.blocks = others;
    this.sumUp();
  }

  private count({ dirty, touched, status }: ControlState, by: 1 | -1): void {
    this.counts.all += by;
    this.counts[status] += by;
    if (dirty) this.counts.dirty += by;
    if (touched) this.counts.touched += by;
  }

  private sumUp(): void {
    const { all, dirty, touched, VALID, INVALID, PENDING, DISABLED } = this.counts;
    const status = DISABLED === all ? 'DISABLED' : PENDING ? 'PENDING' : INVALID ? 'INVALID' : 'VALID';
    this.formState.state = { dirty: dirty > 0, touched: touched > 0, valid: VALID === all, status: FormStatus[status] };
  }
}
