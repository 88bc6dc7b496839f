import { cloneDeep, groupBy, isPlainObject } from 'es-toolkit';
import jsonata from 'jsonata';
import { readsOf, type Path } from './reads';

/** A compiled JSONata text. */
export interface Expression {
  /** The paths in the input that the expression may read. Nothing else can change its result. */
  readonly reads: readonly Path[];
  evaluate(input: unknown): unknown;
}

type Outcome = { expression: Expression } | { error: unknown };

const outcomes = new Map<string, Outcome>();

/** The most steps of an evaluation: enough to look up each of 600 records among 100 others, and over before the member notices much. */
const mostSteps = 600_000;

/** Texts whose evaluation was stopped before. They get fewer steps from then on, in case they really never end. */
const suspects = new Set<string>();
const stepsOfSuspects = 200_000;

/**
 * Stops an expression that would never end, since the app would freeze with it. Counts steps, not time, since some expressions
 * wait for the network. The function that it gives tells the number of steps.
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
  // Stores the error, so that the text is not evaluated again on this page, which would freeze at each change that it reads.
  outcomes.set(text, { error });
  suspects.add(text);
  return error;
}

/** Lets stopped expressions run again. To be called when a page opens, whose data may be less than those of the page before. */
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
        // A new record of variables for each run, even if empty: without one, variables would stay in the compiled expression.
        return compiled.evaluate(unharmed(input, text, reads), {});
      } catch (error) {
        // Endless recursion may fill the stack before the steps are used up. An overflow after only a few steps has another cause.
        throw steps() > 500 && /call stack|recursion/.test(String(error)) ? giveUp(text) : error;
      }
    };
    return { expression: { reads, evaluate } };
  } catch (error) {
    return { error };
  }
}

/** Copies the parts of the input that a text could change: `list{…}` and `list.{…}` put an entry into an empty list. */
export function unharmed(input: unknown, text: string, reads = readsOfText(text)): unknown {
  return text.includes('{') ? copyAt(input, reads) : input;
}

/** Copies only what lies at the paths, and shares the rest, which may be large. */
function copyAt(value: unknown, paths: readonly Path[]): unknown {
  if (!isPlainObject(value) || paths.some(path => path.length === 0)) return cloneDeep(value);
  const copy = { ...value };
  for (const [name, inside] of Object.entries(groupBy(paths, ([name]) => name))) {
    const inner = inside.map(([, ...path]) => path);
    if (name in copy) copy[name] = copyAt(copy[name], inner);
  }
  return copy;
}

/** The paths in the input that a text may read; none if it is no valid expression. */
export function readsOfText(text: string): readonly Path[] {
  try {
    return compileExpression(text).reads;
  } catch {
    return [];
  }
}

/** Whether a text gives the same result for two inputs. Compares them by identity, so they must never be changed in place. */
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
