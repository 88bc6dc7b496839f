// Lists every icon that the sources name and no sheet has, since such an icon shows as an empty box: `npm run check:icons`.
// It reads names that are written out, in templates and in records; a name that is computed goes unseen.
import { existsSync, readFileSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import ts from 'typescript';
import { sheets, sprites } from './icons.mjs';

const nameKeys = ['icon', 'iconName', 'badgeIcon'];
const sheetKeys = ['collection', 'iconCollection', 'iconSheet'];
const ostrelSprites = { icon: 'icons/symbol-defs.svg', badgeIcon: 'svg/svg-defs.svg' };

const missing = ['src', 'gallery', 'backend']
  .filter(folder => existsSync(folder))
  .flatMap(folder => readdirSync(folder, { recursive: true }).map(file => join(folder, file)))
  .filter(file => /\.(html|json|ts)$/.test(file) && !file.endsWith('.spec.ts'))
  .flatMap(file => {
    const text = readFileSync(file, 'utf8');
    return (file.endsWith('.html') ? inTemplate(text) : inCode(file, text)).map(icon => `${file}: ${icon}`);
  });

if (missing.length) {
  console.error(`No sheet has these icons. Add them in scripts/assets/icons.mjs:\n${[...new Set(missing)].join('\n')}`);
  process.exitCode = 1;
}

/** Icons named in the attributes of elements. */
function inTemplate(text) {
  // Skips Ionic's elements (`ion-icon` and others), which take their icons from Ionic.
  return [...text.matchAll(/<(?!ion-)([a-z][\w-]*)((?:"[^"]*"|'[^']*'|[^"'>])*)>/g)].flatMap(([, tag, rest]) => {
    const attributes = Object.fromEntries(
      [...rest.matchAll(/([\w-]+)\]?\s*=\s*"([^"]*)"/g)].map(([whole, key, value]) => [
        key,
        whole.includes(']') ? literals(value) : [value],
      ]),
    );
    const ostrel = /(^|\s)ostrel-/.test(`${tag} ${rest}`);
    return unknownIcons(attributes, key => {
      if (tag === 'ostrel-vector-icon') return sprites['icons/vector-icon-defs.svg'];
      if (ostrel) return sprites[ostrelSprites[key]];
      return sheets[key === 'iconName' ? 'legacy_kvrui' : 'system'];
    });
  });
}

/** Icons named in records, and in the templates inside the code. */
function inCode(file, text) {
  const found = [];
  const visit = node => {
    if (ts.isObjectLiteralExpression(node)) {
      const record = node.properties
        .filter(ts.isPropertyAssignment)
        .map(({ name, initializer }) => [ts.isComputedPropertyName(name) ? '' : name.text, strings(initializer)]);
      found.push(...unknownIcons(Object.fromEntries(record), () => ({ ...sheets.legacy_kvrui, ...sheets.system })));
    } else if (ts.isStringLiteralLike(node) && node.text.includes('<')) {
      found.push(...inTemplate(node.text));
    }
    ts.forEachChild(node, visit);
  };
  visit(ts.createSourceFile(file, text, ts.ScriptTarget.Latest, true));
  return found;
}

/** The names without a drawing among the values of one element or record; `usual` gives the sheet where none is named. */
function unknownIcons(values, usual) {
  const sheetKey = sheetKeys.find(key => key in values);
  return nameKeys
    .filter(key => key in values)
    .flatMap(key => {
      const [sheet] = sheetKey ? values[sheetKey] : [];
      // The name of the sheet is computed at run time, so its icons can't be checked.
      if (sheetKey && !sheet) return [];
      const icons = sheet ? sheets[sheet] : usual(key);
      return values[key]
        .filter(name => /^[\w-]+$/.test(name) && !(icons && name in icons))
        .map(name => `${name}${sheet ? ` (${sheet})` : ''}`);
    });
}

/** The texts that an expression can give: itself, or the branches of its condition. */
function strings(node) {
  if (ts.isConditionalExpression(node)) return [node.whenTrue, node.whenFalse].flatMap(strings);
  return ts.isStringLiteralLike(node) ? [node.text] : [];
}

/** The texts that an expression in a template can give, also from the branches of a condition. */
function literals(expression) {
  return [...expression.matchAll(/(?:^|[?:])\s*(['"])([^'"]*)\1(?!\s*\+)/g)].map(match => match[2]);
}
