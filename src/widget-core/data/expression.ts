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

/** Compiles a text, the first time it is asked for; throws on a syntax error. */
export function compile(text: string): Expression {
  let outcome = outcomes.get(text);
  if (!outcome) outcomes.set(text, (outcome = attempt(text)));
  if ('error' in outcome) throw outcome.error;
  return outcome.expression;
}

function attempt(text: string): Outcome {
  try {
    const compiled = jsonata(text);
    // Bindings of its own for each run, even if empty: variables would live on in the compiled expression.
    return { expression: { reads: readsOf(compiled.ast()), evaluate: input => compiled.evaluate(input, {}) as unknown } };
  } catch (error) {
    return { error };
  }
}
