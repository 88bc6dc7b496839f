import type { ExprNode } from 'jsonata';

/** The names that lead to a value in a record. Reading at a path may read everything below it. */
export type Path = readonly string[];

/** A node of the parsed expression, with the fields that the published type leaves out. */
interface Node extends Omit<ExprNode, 'lhs' | 'arguments' | 'stages' | 'steps'> {
  arguments?: Node[];
  steps?: Node[];
  /** Filters, and the numbering of items. */
  stages?: Node[];
  predicate?: Node[];
  group?: { lhs: Node[][] };
  lhs?: Node | Node[][];
  signature?: object;
  /** Set where a step names its items or their parents. */
  tuple?: boolean;
  /** The name that a join gives to its items. */
  focus?: string;
}

const everything: Path = [];

/** Functions whose results depend on more than their arguments. */
const restless = new Set(['eval', 'millis', 'now', 'random', 'shuffle']);

/** Functions that take the present value as their first argument when they are given fewer than two. */
const lookInside = new Set(['each', 'lookup', 'sift']);

/**
 * Works out which parts of its input an expression may look at.
 * In doubt it names too much: that costs an evaluation, where too little would leave an old value on the screen.
 */
export function readsOf(ast: ExprNode): Path[] {
  const reads = new Map<string, Path>();
  let calls = false;

  /** `place` is the path of the present value; undefined if it comes from values whose paths are in the result already. */
  function visit(node: Node, place: Path | undefined): void {
    switch (node.type) {
      case 'path':
        return visitSteps(node, place);
      case 'wildcard':
      case 'descendant':
        add(place);
        break;
      case 'parent':
        add(everything);
        break;
      case 'variable':
        if (node.value === '') add(place);
        if (node.value === '$' || restless.has(node.value as string)) add(everything);
        break;
      case 'function':
        calls = true;
        if ((node.arguments?.length ?? 0) < (lookInside.has(node.procedure?.value as string) ? 2 : 1)) add(place);
        break;
      case 'lambda':
        if (node.signature) add(place);
        break;
    }
    for (const child of childrenOf(node)) visit(child, place);
  }

  function visitSteps(path: Node, place: Path | undefined): void {
    for (const [index, step] of (path.steps ?? []).entries()) {
      // After a join, the next names start again from where this step began.
      if (step.focus) add(everything);
      if (step.type === 'name') place = place && [...place, step.value as string];
      else if (step.type !== 'variable' || step.value !== '') {
        // Any other step is evaluated once for each item that the steps before it find, so their number matters.
        if (index > 0) add(place);
        const whole = step.type === 'variable' && step.value === '$';
        if (!whole) visit(step, place);
        place = whole ? everything : undefined;
      }
      // Which items a filter picks may depend on all of them, so the names after it can't narrow the path.
      const filters = [...(step.stages ?? []), ...(step.predicate ?? [])];
      if (filters.length || step.tuple) {
        add(place);
        for (const filter of filters) visit(filter, place);
        place = undefined;
      }
    }
    add(place);
    for (const child of path.group?.lhs.flat() ?? []) visit(child, place);
  }

  function add(path: Path | undefined): void {
    if (path) reads.set(path.join('\n'), path);
  }

  visit(ast as Node, everything);
  // "$substring(0, 1)" reads the input itself if that is a text.
  if (calls && reads.size === 0) add(everything);
  return [...reads.values()];
}

function childrenOf(node: Node): Node[] {
  return Object.values(node).flatMap(nodesIn);
}

/** Some nodes hold others inside plain records, such as the terms of a sort. */
function nodesIn(value: unknown): Node[] {
  if (typeof value !== 'object' || value === null) return [];
  return 'type' in value ? [value as Node] : Object.values(value).flatMap(nodesIn);
}
