import { mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { split } from './split.mjs';

// Scripts in the form in which the bundler writes them.
const scripts = {
  'main.js': `
    import { add } from "./library.js";
    var sum = add(1), later = { screen: () => import("./screen.js"), widgets: () => import("./widgets.js") };
    export { sum, later };`,
  'screen.js': `
    import { half } from "./library.js";
    var screen = half(4);
    export { screen };`,
  'widgets.js': `
    import { all, reset } from "./library.js";
    export { all, reset };`,
  'library.js': `
    var __export = (target, getters) => { for (const name in getters) Object.defineProperty(target, name, { get: getters[name] }); };
    var all = {};
    __export(all, { add: () => add, counted: () => counted, twice: () => twice, started: () => started });
    var count = 0, started = false;
    started = true;
    function add(number) { return count += number; }
    function reset() { count = 0; }
    var counted = () => count, twice = number => add(number) + add(number), half = number => number / 2;
    export { all, add, reset, half };`,
};

it('moves what the late script alone names out of the first load, and all still share their state', async () => {
  const files = split(new Map(Object.entries(scripts)), ['main.js'], 'widgets.js');
  expect(files.get('library.js')).toMatch(/started[^]*add[^]*reset[^]*half/);
  expect(files.get('library.js')).not.toMatch(/twice|counted/);

  const folder = mkdtempSync(join(tmpdir(), 'split-'));
  const named = (text: string) => text.replaceAll('.js?late', '-late.mjs').replaceAll('.js"', '.mjs"');
  for (const [name, code] of files) writeFileSync(join(folder, named(`${name}"`).slice(0, -1)), named(code));
  const { sum, later } = await import(join(folder, 'main.mjs'));
  const { all, reset } = await later.widgets();
  expect([sum, (await later.screen()).screen, all.twice(2), all.counted(), all.started]).toEqual([1, 2, 8, 5, true]);
  reset();
  expect(all.counted()).toBe(0);
});

it.each([
  ['a new way to export', { 'library.js': 'export const add = 1;' }, 'library.js holds what no script'],
  ['a new way to import', { 'main.js': 'import * as library from "./library.js";' }, 'main.js holds what no script'],
  ['another name for its helper', { 'library.js': scripts['library.js'].replaceAll('__export', 'fill') }, 'holds nothing'],
])('says when the bundler has taken to %s', (_, changed, message) => {
  expect(() => split(new Map(Object.entries({ ...scripts, ...changed })), ['main.js'], 'widgets.js')).toThrow(message);
});
