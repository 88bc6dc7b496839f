import { TestBed } from '@angular/core/testing';
import { page } from 'vitest/browser';
import { SolvanceModule, SolvanceThemeService } from '~/ui/solvance';

beforeEach(() => {
  TestBed.configureTestingModule({ imports: [SolvanceModule.forRoot()] });
  TestBed.inject(SolvanceThemeService).setActiveTheme('solvanceLight', document.body);
});

afterEach(() => {
  document.body.replaceChildren();
  document.body.removeAttribute('style');
});

/** The value of a property on the innermost element of a piece of markup. */
async function read(markup: string, property: string, width: number): Promise<string> {
  await page.viewport(width, 800);
  document.body.innerHTML = markup;
  let element = document.body.firstElementChild!;
  while (element.firstElementChild) element = element.firstElementChild;
  return getComputedStyle(element).getPropertyValue(property);
}

it.each([
  // Colour utilities override every other rule.
  ['<p class="kvr-u-color-bg--warning kvr-t-circle--success"></p>', 'background-color', 400, 'rgb(251, 174, 23)'],
  ['<p class="kvr-c-circle--lg kvr-t-circle--success"></p>', 'width', 400, '48px'],
  ['<p class="kvr-c-circle--border kvr-t-circle--border-alert"></p>', 'border', 400, '1px solid rgb(239, 78, 69)'],
  ['<p class="kvr-u-border--md kvr-u-border--top-md-none"></p>', 'border-width', 400, '0px 2px 2px'],
  ['<p class="kvr-u-spacer--margin-md kvr-u-medium-spacer--margin-none"></p>', 'margin', 767, '16px'],
  ['<p class="kvr-u-spacer--margin-md kvr-u-medium-spacer--margin-none"></p>', 'margin', 768, '0px'],
  ['<div class="kvr-o-h2"></div>', 'font-size', 767, '24px'],
  ['<div class="kvr-o-h2"></div>', 'font-size', 768, '30px'],
  ['<table class="kvr-u-table--responsive"><tbody><tr><td></td></tr></tbody></table>', 'display', 600, 'block'],
  ['<table class="kvr-u-table--responsive"><tbody><tr><td></td></tr></tbody></table>', 'display', 800, 'table-cell'],
  // The rule of the larger step stands later and wins.
  ['<p class="solvance-spacer--margin-small-3 solvance-spacer--margin-top-small-4"></p>', 'margin', 375, '16px 8px 8px'],
  ['<p class="solvance-spacer--margin-small-4 solvance-spacer--margin-top-small-3"></p>', 'margin', 375, '16px'],
  ['<div class="solvance-spacer--padding-small-3"></div>', 'padding', 360, '0px'],
  ['<div class="solvance-xsmall-spacer--padding-small-3"></div>', 'padding', 360, '8px'],
  ['<div class="row" style="width: 300px"><div class="columns small-4"></div></div>', 'width', 400, '100px'],
  ['<div class="row"><div class="columns small-12"></div></div>', 'flex-basis', 360, '100%'],
  ['<div class="row"><div class="columns small-12 xsmall-6"></div></div>', 'flex-basis', 360, '50%'],
  ['<div class="row collapse"><div class="columns small-4"></div></div>', 'padding', 400, '0px'],
  ['<p class="hide-medium-up"></p>', 'display', 768, 'none'],
  ['<p class="hide-for-medium"></p>', 'display', 768, 'none'],
  ['<p class="hide-for-medium"></p>', 'display', 767, 'block'],
  ['<p class="show-for-medium"></p>', 'display', 767, 'none'],
  // The design system has the last word on bare elements.
  ['<p></p>', 'font-family', 400, '"Noto Sans"'],
  ['<h1></h1>', 'font-size', 400, '32px'],
  ['<i style="color: var(--helper-text-2)"></i>', 'color', 400, 'rgb(108, 114, 120)'],
])('%s has %s at %i px: %s', async (markup, property, width, expected) => {
  expect(await read(markup, property, width)).toBe(expected);
});
