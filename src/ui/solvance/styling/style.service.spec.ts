/*
 * Checks how the spacing and typography services write their classes through one shared style
 * service: where the rules land, how a selector is matched, and what happens without a screen
 * sheet or a head. Each test hands the services a page of its own through `DOCUMENT`. Creating a
 * writing service is what fills the sheet, so a test injects it and then reads the rules back.
 */
import { DOCUMENT } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { SOLVANCE_LEGACY_TYPE_NAMES, SOLVANCE_TYPE_NAMES } from '../theme/type-names';
import { SolvanceSpacing } from './spacing';
import { SolvanceSpacingStyleService } from './spacing-style.service';
import { SolvanceStyleService } from './style.service';
import { SolvanceTypographyStyleService } from './typography-style.service';

/** Each step has a margin and a padding for all sides, one side or two opposite ones; each type name has one class. */
const written = 2 * 7 * Object.keys(SolvanceSpacing).length + SOLVANCE_LEGACY_TYPE_NAMES.length + SOLVANCE_TYPE_NAMES.length;

/** Writes all rules into a page that starts with the given head. */
function write(head: string): { page: Document; rules: () => CSSStyleRule[]; styles: SolvanceStyleService } {
  // An iframe has a document only while it stands in a page, so it is attached before
  // `contentDocument` is read.
  const frame = document.body.appendChild(document.createElement('iframe'));
  const page = frame.contentDocument!;
  page.head.innerHTML = head;
  TestBed.configureTestingModule({ providers: [{ provide: DOCUMENT, useValue: page }] });
  const styles = TestBed.inject(SolvanceStyleService);
  // Injected only for what the constructors write. Spacing goes first, so its rules start at index
  // 2 and a typography rule comes last.
  TestBed.inject(SolvanceSpacingStyleService);
  TestBed.inject(SolvanceTypographyStyleService);
  return { page, styles, rules: () => [...(styles.cssStyleSheet?.cssRules ?? [])] as CSSStyleRule[] };
}

afterEach(() => document.body.replaceChildren());

it('writes its rules behind those of the first screen sheet', () => {
  const { page, rules } = write('<style media="print">a {}</style><style>@media print { b {} } p {}</style><style>i {}</style>');
  expect([...page.styleSheets].map(sheet => sheet.cssRules.length)).toEqual([1, 2 + written, 1]);

  const text = rules().map(rule => rule.cssText);
  expect(text[2]).toBe('.solvance-margin-auto { margin: auto; }');
  expect(text).toContain('.solvance-margin-s0 { margin: 0px; }');
  expect(text).toContain('.solvance-margin-x-auto { margin-left: auto; margin-right: auto; }');
  expect(text).toContain('.solvance-padding-y-s192 { padding-top: 192px; padding-bottom: 192px; }');
  expect(text.join()).not.toContain('s96');
  expect(text.find(rule => rule.startsWith('.solvance-h1 '))).toContain('font-size: var(--h1-font-size)');
  expect(text.at(-1)).toContain('.solvance-typography-title-3 { font-family: var(--font-family-title-3)');
});

it('keeps one rule for a selector, whatever its letter case', () => {
  const { rules, styles } = write('<style>.Mine { top: 1px }</style>');
  // Taken before the calls below: `.mine` and `.MINE` both find `.Mine`, so `.new` alone adds a
  // rule.
  const count = rules().length;
  styles.setStyle('.mine', 'color', 'red');
  styles.setStyles('.MINE', { margin: '1px' });
  styles.setStyle('.new', 'color', 'red');
  expect(rules()[0].cssText).toBe('.Mine { top: 1px; color: red; margin: 1px; }');
  expect(rules()).toHaveLength(count + 1);
});

it('makes a sheet of its own where there is none for screens', () => {
  const { page, rules } = write('<style media="print">a {}</style>');
  expect(page.styleSheets).toHaveLength(2);
  expect(rules()).toHaveLength(written);
});

it('writes nothing into a page without a head', () => {
  const page = document.implementation.createHTMLDocument();
  page.head.remove();
  TestBed.configureTestingModule({ providers: [{ provide: DOCUMENT, useValue: page }] });
  // Without a head the sheet stays null, and `setStyle` then does nothing instead of failing.
  expect(() => TestBed.inject(SolvanceSpacingStyleService)).not.toThrow();
  expect(TestBed.inject(SolvanceStyleService).cssStyleSheet).toBeNull();
});
