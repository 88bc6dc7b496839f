// Reads scripts as the app's bundler writes them.
import { parseAst } from 'rollup/parseAst';

/**
 * Gives a script's
 *   imports        its own name for each imported thing, with the script that exports it and the name there
 *   exports        each exported name, with the script's own name for it
 *   loads, later   the scripts that it loads at once, and by `import()`
 *   statements     each with the names that it mentions and writes; one that "acts" runs for its effect and declares nothing
 *   makers         each declared name, with the statement that declares it
 */
export function parse(name, code) {
  const script = { name, imports: new Map(), exports: new Map(), loads: [], later: [], statements: [], makers: new Map() };
  const expect = (isKnown, { start }) => {
    if (!isKnown) throw new Error(`${name} holds what no script of the bundler held so far: ${code.slice(start, start + 80)}`);
  };
  const add = (node, { makes = [], start = '' }) => {
    const text = `${start}${code.slice(node.start, node.end)};`;
    // With `__export(object, …)`, the bundler fills an object that stands for a whole package.
    const filled = /^__export\(([\w$]+)/.exec(text)?.[1];
    const { mentions, writes, later } = look(node);
    if (filled) writes.add(filled);
    const statement = { script, code: text, mentions, writes, acts: !makes.length && !filled };
    script.later.push(...later);
    script.statements.push(statement);
    for (const made of makes) {
      expect(!script.makers.has(made), node);
      script.makers.set(made, statement);
    }
  };

  for (const node of parseAst(code).body) {
    if (node.type === 'ImportDeclaration') {
      const from = fileOf(node.source);
      script.loads.push(from);
      for (const { type, local, imported } of node.specifiers) {
        expect(type === 'ImportSpecifier', node);
        script.imports.set(local.name, { from, name: imported.name });
      }
    } else if (['ExportNamedDeclaration', 'ExportAllDeclaration'].includes(node.type)) {
      expect(node.specifiers && !node.source && !node.declaration, node);
      for (const { local, exported } of node.specifiers) script.exports.set(exported.name, local.name);
    } else if (node.type === 'VariableDeclaration') {
      for (const one of node.declarations) add(one, { makes: namesOf(one.id), start: `${node.kind} ` });
    } else {
      add(node, { makes: node.id ? [node.id.name] : [] });
    }
  }
  return script;
}

const fileOf = ({ value }) => value.replace('./', '');

/** The names that the left side of a declaration declares. */
function namesOf(target) {
  switch (target?.type) {
    case 'Identifier':
      return [target.name];
    case 'ObjectPattern':
      return target.properties.flatMap(part => namesOf(part.value ?? part));
    case 'ArrayPattern':
      return target.elements.flatMap(namesOf);
    case 'AssignmentPattern':
      return namesOf(target.left);
    case 'RestElement':
      return namesOf(target.argument);
    default:
      return [];
  }
}

/** All names in a piece of code, including its local ones: a name too many only keeps statements together that could be separated. */
function look(piece) {
  const found = { mentions: new Set(), writes: new Set(), later: [] };
  const visit = (node, isWritten) => {
    if (Array.isArray(node)) for (const item of node) visit(item, isWritten);
    if (!node?.type) return;
    if (node.type === 'Identifier') found.mentions.add(node.name);
    if (node.type === 'Identifier' && isWritten) found.writes.add(node.name);
    if (node.type === 'ImportExpression' && node.source.type === 'Literal') found.later.push(fileOf(node.source));
    for (const [part, value] of Object.entries(node)) {
      if (typeof value !== 'object' || (['key', 'property'].includes(part) && !node.computed)) continue;
      const isTarget = /^(Assignment|Update|ForIn|ForOf)/.test(node.type) && ['left', 'argument'].includes(part);
      visit(value, isTarget || (isWritten && /Pattern|^Property|^RestElement/.test(node.type)));
    }
  };
  visit(piece, false);
  return found;
}
