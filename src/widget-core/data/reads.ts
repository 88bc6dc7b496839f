import type { ExprNode } from 'jsonata';

/** Names that lead into a record. Whoever reads at a path may read anything below it. */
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
}

const everything: Path = [];

/** Functions whose results depend on more than what they are given. */
const restless = new Set(['eval', 'millis', 'now', 'random', 'shuffle']);

/** With fewer arguments than this, a function takes the value at hand as its first one. For all others it is 1. */
const ownArguments = new Map([
  ...['contains', 'each', 'formatInteger', 'formatNumber', 'lookup', 'match', 'pad', 'parseInteger', 'power', 'sift'].map(
    name => [name, 2] as const,
  ),
  ...['split', 'substring', 'substringAfter', 'substringBefore'].map(name => [name, 2] as const),
  ['replace', 3],
]);

/**
 * Works out which parts of its input an expression may look at.
 * In doubt it names too much: that costs an evaluation, where too little would leave an old value on the screen.
 */
export function readsOf(ast: ExprNode): Path[] {
  const reads = new Map<string, Path>();

  /** `place` is where the value at hand lies; nothing, when it came out of values that are counted already. */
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
        if ((node.arguments?.length ?? 0) < (ownArguments.get(node.procedure?.value as string) ?? 1)) add(place);
        break;
      case 'lambda':
        if (node.signature) add(place);
        break;
    }
    for (const child of childrenOf(node)) visit(child, place);
  }

  function visitSteps(path: Node, place: Path | undefined): void {
    for (const step of path.steps ?? []) {
      if (step.type === 'name') place = place && [...place, step.value as string];
      else if (step.type === 'variable' && step.value === '$') place = everything;
      else if (step.type !== 'variable' || step.value !== '') {
        visit(step, place);
        if (step.type === 'sort') add(place);
        place = undefined;
      }
      // Which items a filter picks can depend on any of them, so what follows it is no narrower.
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
