// Takes out of the first load what only the blocks of designed pages may ask for. Blocks are built apart from the app, which hands them
// whole packages, such as @angular/core. The first screen uses a part of these, but the bundler divides no source file, and so the first
// load has them whole. This divides what the bundler wrote, statement by statement.
import { parse } from './parse.mjs';

/**
 * Takes and gives the code of scripts by name. What the first load, which begins with `begins`, holds for the script `late` alone moves
 * into scripts of the same names with the ending "?late".
 */
export function split(scripts, begins, late) {
  const parsed = new Map([...scripts].map(([name, code]) => [name, parse(name, code)]));
  const all = [...parsed.values()];
  const entries = new Set([...begins, ...all.flatMap(({ later }) => later)]);
  for (const name of entries) addExports(parsed.get(name));
  const statements = all.flatMap(script => script.statements);

  /** Where a name of a script comes from: the statement that makes it, and its name there. */
  const origin = (script, name) => {
    const source = script.imports.get(name);
    if (!source) return { maker: script.makers.get(name), name };
    const from = parsed.get(source.from);
    return origin(from, from.exports.get(source.name));
  };
  for (const one of statements) one.needs = [...one.mentions].map(name => origin(one.script, name).maker).filter(Boolean);
  // An imported variable can't be assigned, so statements that write a variable stay in the script that declares it.
  for (const one of statements) for (const name of one.writes) one.script.makers.get(name)?.needs.push(one);

  const loadedWith = names => reach(names, name => parsed.get(name).loads);
  const first = loadedWith(begins);
  const usual = loadedWith([...entries].filter(name => name !== late));
  const needed = start => reach(start, ({ needs }) => needs);
  const neededLate = needed(statements.filter(({ script }) => !usual.has(script.name)));
  const mayMove = one => first.has(one.script.name) && !one.acts && neededLate.has(one);
  // All that is needed by statements which can't move.
  const stays = needed(statements.filter(one => usual.has(one.script.name) && !mayMove(one)));

  const parts = new Map();
  const partOf = (script, ending = '') => {
    const name = script.name + ending;
    if (!parts.has(name)) parts.set(name, { name, script, statements: [], taken: [], given: new Set() });
    return parts.get(name);
  };
  for (const script of all) partOf(script);
  for (const one of statements) {
    one.home = partOf(one.script, mayMove(one) && !stays.has(one) ? '?late' : '');
    one.home.statements.push(one);
  }
  if (parts.size === parsed.size) throw new Error(`The first load holds nothing that only ${late} needs`);

  for (const part of parts.values()) {
    for (const name of new Set(part.statements.flatMap(({ mentions }) => [...mentions]))) {
      const { maker, name: named } = origin(part.script, name);
      if (!maker || maker.home === part) continue;
      maker.home.given.add(named);
      part.taken.push(`import { given$${named} as ${name} } from "./${maker.home.name}";`);
    }
  }
  return new Map([...parts].map(([name, part]) => [name, write(part)]));
}

/** The items of `start`, and all that `next` leads to from them. */
export function reach(start, next) {
  const found = new Set(start);
  for (const one of found) for (const other of next(one)) found.add(other);
  return found;
}

/**
 * Gives the code of a part. All statements still run in their order: scripts load each other as before, and what has moved comes
 * after the rest of its script.
 */
function write({ name, script, statements, taken, given }) {
  const loads = [...script.loads, ...(name === script.name ? [] : [script.name])];
  return [
    ...loads.map(other => `import "./${other}";`),
    ...taken,
    ...statements.map(({ code }) => code),
    `export { ${[...given].map(one => `${one} as given$${one}`).join(', ')} };`,
  ].join('\n');
}

/** Adds the exports of a script as one more statement, which needs all that it exports: other scripts load this one by `import()`. */
function addExports(script) {
  const names = [...script.exports];
  const code = `export { ${names.map(([name, own]) => `${own} as ${name}`).join(', ')} };`;
  script.statements.push({ script, code, mentions: new Set(names.map(([, own]) => own)), writes: new Set(), acts: true });
}
