/*
 * Checks the two state tables row by row, with the layout written as a few words and two counts.
 */
import { getClinicsListAnimation, getClinicsMapAnimation } from './layout-states';

/**
 * Looks for parts of the string, which works because none of the four words contains another.
 */
const flags = (set: string) => ({
  isPinHighLighted: set.includes('pin'),
  expandMap: set.includes('map'),
  expandList: set.includes('list'),
  expandListNoScroll: set.includes('short'),
});

// A count of 3 chips means that chips are shown, 2 that they are not. Several rows depend on the
// order of the table: "pin list" with 3 chips gives "one-item-list", because the conditions with a
// pin are tried before the one that hides the map for an expanded list.
it.each([
  ['pin map', 1, 3, 'one-item-list'],
  ['pin map', 1, 2, 'one-item-list-no-filter'],
  ['pin map', 3, 3, 'compressed'],
  ['pin map list', 1, 3, 'hidden'],
  ['pin map list', 3, 2, 'hidden'],
  ['pin', 3, 3, 'one-item-list'],
  ['pin list', 1, 3, 'one-item-list'],
  ['pin map', 3, 2, 'compressed'],
  ['pin list', 3, 2, 'compressed'],
  ['pin', 1, 2, 'one-item-list-no-filter'],
  ['list', 0, 3, 'hidden'],
  ['map list', 1, 2, 'hidden'],
  ['map', 1, 3, 'expanded'],
  ['map', 0, 2, 'expanded-no-filter'],
  ['', 1, 3, 'one-item-list'],
  ['', 1, 2, 'one-item-list-no-filter'],
  ['', 0, 3, 'compressed'],
  ['', 2, 2, 'compressed'],
])('%j with %i clinics at the pin and %i chips gives the map "%s"', (set, duplicatedClinicsCount, filtersLength, state) =>
  expect(getClinicsMapAnimation({ ...flags(set), duplicatedClinicsCount, filtersLength })).toBe(state),
);

// Here the expanded list is tried first, so it wins over a pin. "short" matters only together with
// "list", and "map" doesn't change the result: "pin map" with one clinic collapses the list just
// as "pin" does.
it.each([
  ['list short', 2, 3, 'expanded-duplicated-clinics-list'],
  ['pin list short', 3, 2, 'expanded-duplicated-clinics-list'],
  ['list short', 0, 3, 'expanded-add-scroll'],
  ['pin list short', 1, 2, 'expanded-add-scroll'],
  ['pin list', 3, 3, 'expanded'],
  ['list', 0, 2, 'expanded'],
  ['pin map short', 3, 2, 'compressed-no-filter'],
  ['pin map', 3, 3, 'compressed'],
  ['pin map', 1, 3, 'collapsed-till-top'],
  ['pin', 0, 2, 'collapsed-till-top'],
  ['short', 1, 3, 'collapsed-till-top'],
  ['', 0, 3, 'compressed'],
  ['map', 3, 2, 'compressed-no-filter'],
])('%j with %i clinics at the pin and %i chips gives the list "%s"', (set, duplicatedClinicsCount, filtersLength, state) =>
  expect(getClinicsListAnimation({ ...flags(set), duplicatedClinicsCount, filtersLength })).toBe(state),
);
