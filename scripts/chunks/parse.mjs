// Reads scripts as the app's bundler writes them.
import { parseAst } from 'rollup/parseAst';

/**
 * What a script takes from others (`imports`: from which script, and the name there) and gives to them (`exports`: its own name for it),
 * which scripts it loads at once and which `later`, and its statements, for each name also the one that makes it (`makers`). Of a
 * statement, `mentions` and `writes` are names, and it `acts` when it is there for what it does, not for what it makes.
 */
export function parse(name, code) {
  const script = { name, imports: new Map(), exports: new Map(), loads: [], later: [], statements: [], makers: new Map() };
  const add = (node, { makes = [], start = '' }) => {
    const text = `${start}${code.slice(node.start, node.end)};`;
    // The bundler's way to fill an object that stands for a whole package.
    const filled = /^__export\(([\w$]+)/.exec(text)?.[1];
    const { mentions, writes, later } = look(node);
    if (filled) writes.add(filled);
    const statement = { script, code: text, mentions, writes, acts: !makes.length && !filled };
    script.later.push(...later);
    script.statements.push(statement);
    for (const made of makes) {
      expect(!script.makers.has(made), name, node, code);
      script.makers.set(made, statement);
    }
  };

  for (const node of parseAst(code).body) {
    if (node.type === 'ImportDeclaration') {
      const from = fileOf(node.source);
      script.loads.push(from);
      for (const { type, local, imported } of node.specifiers) {
        expect(type === 'ImportSpecifier', name, node, code);
        script.imports.set(local.name, { from, name: imported.name });
      }
    } else if (['ExportNamedDeclaration', 'ExportAllDeclaration'].includes(node.type)) {
      expect(node.specifiers && !node.source && !node.declaration, name, node, code);
      for (const { local, exported } of node.specifiers) script.exports.set(exported.name, local.name);
    } else if (node.type === 'VariableDeclaration') {
      for (const one of node.declarations) add(one, { makes: namesOf(one.id), start: `${node.kind} ` });
    } else {
      add(node, { makes: node.id ? [node.id.name] : [] });
    }
  }
  return script;
}

function expect(isKnown, name, { start }, code) {
  if (!isKnown) throw new Error(`${name} holds what no script of the bundler held so far: ${code.slice(start, start + 80)}`);
}

const fileOf = ({ value }) => value.replace('./', '');

/** The names that the left side of a declaration makes. */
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

/** All names in a piece of code, also those that mean something of its own: too many only keep together what could part. */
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
