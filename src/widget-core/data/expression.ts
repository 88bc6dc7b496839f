import { cloneDeep, groupBy, isPlainObject } from 'es-toolkit';
import jsonata from 'jsonata';
import { readsOf, type Path } from './reads';

/** A compiled JSONata text. */
export interface Expression {
  /** Where in its input it may look. Nothing else can change its result. */
  readonly reads: readonly Path[];
  evaluate(input: unknown): unknown;
}

type Outcome = { expression: Expression } | { error: unknown };

const outcomes = new Map<string, Outcome>();

/** Enough to look up each of 600 records among 100 others, and done before the member notices much. */
const mostSteps = 600_000;

/** The texts that were once given up. Should they really be endless, each further try is to cost less than the first. */
const suspects = new Set<string>();
const stepsOfSuspects = 200_000;

/**
 * Has an expression stop that would never end, or the app would stand still with it.
 * It counts steps and not time, since some expressions wait for the network. Gives how many there were.
 */
export function limitSteps(expression: jsonata.Expression, text: string): () => number {
  let steps = 0;
  const most = suspects.has(text) ? stepsOfSuspects : mostSteps;
  expression.assign('__evaluate_entry', () => {
    if (++steps > most) throw giveUp(text);
  });
  return () => steps;
}

function giveUp(text: string): Error {
  const error = new Error(`This expression does not end: ${text}`);
  console.error(error);
  // It isn't tried again on this page, which would stand still at each change that it looks at.
  outcomes.set(text, { error });
  suspects.add(text);
  return error;
}

/** To be called when a page opens: what was too much for the data of the one before may be little for this one's. */
export function retryExpressions(): void {
  suspects.forEach(text => outcomes.delete(text));
}

/** Compiles a text, the first time it is asked for; throws on a syntax error. */
export function compileExpression(text: string): Expression {
  let outcome = outcomes.get(text);
  if (!outcome) outcomes.set(text, (outcome = attempt(text)));
  if ('error' in outcome) throw outcome.error;
  return outcome.expression;
}

function attempt(text: string): Outcome {
  try {
    const compiled = jsonata(text);
    const reads = readsOf(compiled.ast());
    const evaluate = (input: unknown): unknown => {
      const steps = limitSteps(compiled, text);
      try {
        // Bindings of its own for each run, even if empty: variables would live on in the compiled expression.
        return compiled.evaluate(unharmed(input, text, reads), {});
      } catch (error) {
        // A function that calls itself may fill the stack before it has used up its steps. After a few, others have filled it.
        throw steps() > 500 && /call stack|recursion/.test(String(error)) ? giveUp(text) : error;
      }
    };
    return { expression: { reads, evaluate } };
  } catch (error) {
    return { error };
  }
}

/** What to evaluate a text on, so that it never changes the input: `list{…}` and `list.{…}` put an entry into an empty list. */
export function unharmed(input: unknown, text: string, reads = readsOfText(text)): unknown {
  return text.includes('{') ? copyAt(input, reads) : input;
}

/** The value with copies of what lies at the paths. All else is as it was, since it may be much. */
function copyAt(value: unknown, paths: readonly Path[]): unknown {
  if (!isPlainObject(value) || paths.some(path => path.length === 0)) return cloneDeep(value);
  const copy = { ...value };
  for (const [name, inside] of Object.entries(groupBy(paths, ([name]) => name))) {
    const inner = inside.map(([, ...path]) => path);
    if (name in copy) copy[name] = copyAt(copy[name], inner);
  }
  return copy;
}

/** Where a text may look in its input: nowhere, when it is no expression. */
export function readsOfText(text: string): readonly Path[] {
  try {
    return compileExpression(text).reads;
  } catch {
    return [];
  }
}

/** Whether a text cannot tell two inputs apart, neither of which is ever changed in place. */
export function looksSame(text: string, one: unknown, other: unknown): boolean {
  return readsOfText(text).every(path => valueAt(one, path) === valueAt(other, path));
}

/** The value at a path, or the list on the way to it: a text reads all its items. */
function valueAt(input: unknown, path: Path): unknown {
  let value = input;
  for (const name of path) {
    if (typeof value !== 'object' || value === null || Array.isArray(value)) break;
    value = (value as Record<string, unknown>)[name];
  }
  return value;
}
