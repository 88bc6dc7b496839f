/*
 * Checks the module as a whole. The first test builds a root injector with `forRoot` and a child
 * injector without it, then compares their services and the number of CSS rules in the page. The
 * second reads component metadata, without drawing anything, to make sure that certain bindings
 * exist.
 */
import {
  EnvironmentInjector,
  createEnvironmentInjector,
  importProvidersFrom,
  reflectComponentType,
  type Type,
} from '@angular/core';
import { TestBed } from '@angular/core/testing';
import {
  SOLVANCE_DATE_FORMATS,
  SolvanceDateAdapter,
  SolvanceFooterComponent,
  SolvanceHeaderComponent,
  SolvanceMenuComponent,
  SolvanceModule,
  SolvanceThemeService,
} from './index';

it('gives the app one set of services, and a lazy module date services of its own', () => {
  // Importing `forRoot` twice must do no harm, as both lists of providers end up in one injector.
  TestBed.configureTestingModule({ imports: [SolvanceModule.forRoot(), SolvanceModule.forRoot()] });
  const rules = () => [...document.styleSheets].reduce((sum, sheet) => sum + sheet.cssRules.length, 0);
  // Creating the root injector writes the global style classes, so it has to come before the rules
  // are counted.
  const root = TestBed.inject(EnvironmentInjector);
  const before = rules();
  const lazy = createEnvironmentInjector([importProvidersFrom(SolvanceModule)], root);
  expect(rules()).toBe(before);
  expect(lazy.get(SolvanceThemeService)).toBe(root.get(SolvanceThemeService));
  expect(lazy.get(SolvanceDateAdapter)).not.toBe(root.get(SolvanceDateAdapter));

  // Months count from 0, so this is 7 March. The pattern accepts any separator but wants the month
  // first.
  const day = new Date(2027, 2, 7);
  expect(lazy.get(SolvanceDateAdapter).format(day, lazy.get(SOLVANCE_DATE_FORMATS).display.dateInput)).toMatch(/03.07/);
});

it.each<[Type<unknown>, string]>([
  [SolvanceFooterComponent, 'paddingTop paddingRight paddingBottom paddingLeft'],
  [SolvanceMenuComponent, 'theme isDisabled onOpen onClose formUpdated'],
  [SolvanceHeaderComponent, 'headerTheme onLogout onLinkClick'],
])('lets owners bind what has no effect: %o', (component, names) => {
  const { inputs, outputs } = reflectComponentType(component)!;
  expect([...inputs, ...outputs].map(({ templateName }) => templateName)).toEqual(expect.arrayContaining(names.split(' ')));
});
