/*
 * Checks that the separately kept parts of the seed data fit together: page layouts, block types,
 * translations, legal documents and sample records. Most tests walk through the stored layouts
 * with the helpers below, which flatten a page into its nested objects, and compare what they find
 * with the other tables. The last two ask a test backend instead.
 */
import { get } from 'es-toolkit/compat';
import jsonata from 'jsonata';
import { backend } from '../testing';
import { configurations } from './configurations';
import { documentBody, documentTypes } from './documents';
import { languagePacks, languages } from './languages';
import { germanLayouts } from './languages/layouts.de';
import type { Block } from './layouts/blocks';
import { blockTypes } from './manifest';

/**
 * A layout may be stored as JSON text or as ready objects; both come out as blocks.
 */
const layout = (name: string): Block[] => {
  const stored = configurations.get(`${name}/quarl`);
  return typeof stored === 'string' ? JSON.parse(stored) : (stored as Block[]);
};
const layouts = [...configurations.keys()].filter(key => key.endsWith('/quarl')).map(key => key.split('/')[0]);

/** Every record at any depth. */
const records = (value: unknown): Record<string, unknown>[] =>
  typeof value !== 'object' || !value
    ? []
    : [...(Array.isArray(value) ? [] : [value as Record<string, unknown>]), ...Object.values(value).flatMap(records)];

it('draws pages of known block types, each block under an id of its own', () => {
  // Only objects with items count as blocks here. Their ids must be unique within a page, not
  // across pages, because a translation finds its block by page and id.
  const blocks = layouts.map(name => records(layout(name)).filter(record => 'items' in record));
  const types = new Set(blocks.flat().map(({ type }) => type));
  expect([...types].filter(type => !blockTypes().has(type as string))).toEqual([]);
  for (const each of blocks) expect(new Set(each.map(({ id }) => id)).size).toBe(each.length);
});

it('holds only expressions that can be read', () => {
  const queries = layouts
    .flatMap(name => records(layout(name)))
    .flatMap(record => [record['read'], record['hideIf'], record['dataSource']]);
  const texts = queries.filter(query => typeof query === 'string');
  // Keeps the test from passing on an empty list, for instance after one of the three fields is
  // renamed.
  expect(texts.length).toBeGreaterThan(20);
  for (const text of texts) expect(() => jsonata(text), text).not.toThrow();
});

it.each(Object.entries(germanLayouts))('translates texts that stand in %s', (name, texts) => {
  for (const key of Object.keys(texts)) {
    const [, id, path] = /^json-lookup:\/\/\[id=([\w-]+)\]\.(.+)$/.exec(key) ?? [];
    const place = records(layout(name)).find(record => record['id'] === id);
    expect.soft(get(place, path), key).toEqual(expect.any(String));
  }
});

/** The paths in a block at which texts stand, such as "options.labelText". */
const textPlaces = new Set(
  Object.values(germanLayouts)
    .flatMap(texts => Object.keys(texts))
    .map(key => key.slice(key.indexOf(']') + 2))
    .filter(path => !/bindings|dateFormat/.test(path)),
);

// The reverse of the test above. A place counts as text once any German layout translates it, so
// translating a new option on one page demands it on every page that fills it. Empty values are
// skipped.
it.each(Object.entries(germanLayouts))('leaves no text of %s untranslated', (name, texts) => {
  const keys = records(layout(name)).flatMap(block =>
    [...textPlaces].filter(path => get(block, path)).map(path => `json-lookup://[id=${block['id']}].${path}`),
  );
  expect(keys.filter(key => !(key in texts))).toEqual([]);
});

it.each(languages.filter(({ code }) => code !== 'en'))('has pages and legal documents in $title', ({ code }) => {
  const withTexts = layouts.filter(name => records(layout(name)).some(block => [...textPlaces].some(path => get(block, path))));
  expect(Object.keys(languagePacks.get(code) ?? {})).toEqual(expect.arrayContaining(withTexts));
  // A body equal to the English one would mean that the language has no text of its own.
  for (const { code: type } of documentTypes) expect(documentBody(type, code), type).not.toBe(documentBody(type, 'en'));
});

it('names two bundles for each block type', async () => {
  const { body } = await backend().ask('GET /widget/manifest?type=widget');
  expect(body).toHaveLength(2 * blockTypes().size);
  // Each type yields its widget and then its configurator, so index 1 is the second bundle of the
  // first type. A block type listed before accordion would change this result.
  expect(body[1]).toEqual({
    componentId: 'accordion-configurator',
    url: 'http://localhost:80/api/v1/main-be/widget/accordion-configurator',
  });
});

it('has something due on any day, and documents longer than a screen', async () => {
  const ask = await backend().signedIn();
  expect((await ask('GET /proxy/medications?familyMemberId=')).body.medications).toHaveLength(2);
  expect((await ask('GET /proxy/medications?date=7&withFilters=true&familyMemberId=')).body.medications.length).toBeGreaterThan(
    13,
  );
  for (const language of ['en', 'de', 'fr']) {
    const { body } = (await ask(`GET /proxy/plugin/documents/item?type=terms-of-use&language=${language}`)).body;
    expect(body.length).toBeGreaterThan(3000);
    // Collects the links of the contents, such as 3, as well as those inside paragraphs, such as
    // 2.1. Each needs an element with that id to scroll to.
    const targets = [...body.matchAll(/goto="([\d.]+)"/g)].map(([, id]) => id);
    expect(targets).toContain('2.1');
    for (const id of targets) expect(body).toContain(`id="${id}"`);
  }
});
