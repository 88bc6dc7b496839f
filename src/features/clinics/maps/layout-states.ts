import isMatch from 'es-toolkit/compat/isMatch';

/** The sizes that map and list can have on the screen. The style sheet sets them. */
export enum ClinicsAnimationState {
  EXPANDED = 'expanded',
  EXPANDED_ADD_SCROLL = 'expanded-add-scroll',
  EXPANDED_NO_FILTER = 'expanded-no-filter',
  COMPRESSED = 'compressed',
  COMPRESSED_NO_FILTER = 'compressed-no-filter',
  HIDDEN = 'hidden',
  COLLAPSED_TILL_TOP = 'collapsed-till-top',
  ONE_ITEM_LIST = 'one-item-list',
  ONE_ITEM_LIST_NO_FILTER = 'one-item-list-no-filter',
  EXPANDED_DUPLICATED_CLINICS_LIST = 'expanded-duplicated-clinics-list',
}

/** The state of the map page, from which the sizes of map and list follow. */
export interface ClinicsLayout {
  isPinHighLighted: boolean;
  expandMap: boolean;
  expandList: boolean;
  expandListNoScroll: boolean;
  /** How many clinics are at the chosen pin; 0 without one. */
  duplicatedClinicsCount: number;
  filtersLength: number;
}

interface Facts {
  pin: boolean;
  map: boolean;
  list: boolean;
  short: boolean;
  clinics: 'none' | 'one' | 'several';
  chips: boolean;
}

/** Conditions with the state that they lead to. The first row that fits counts. */
type Table = [Partial<Facts>, ClinicsAnimationState][];

const {
  EXPANDED,
  EXPANDED_ADD_SCROLL,
  EXPANDED_NO_FILTER,
  COMPRESSED,
  COMPRESSED_NO_FILTER,
  HIDDEN,
  COLLAPSED_TILL_TOP,
  ONE_ITEM_LIST,
  ONE_ITEM_LIST_NO_FILTER,
  EXPANDED_DUPLICATED_CLINICS_LIST,
} = ClinicsAnimationState;

const mapStates: Table = [
  [{ pin: true, map: true, list: false, clinics: 'one', chips: true }, ONE_ITEM_LIST],
  [{ pin: true, map: true, list: false, clinics: 'one' }, ONE_ITEM_LIST_NO_FILTER],
  [{ pin: true, map: true, list: false, chips: true }, COMPRESSED],
  [{ pin: true, map: true, list: true }, HIDDEN],
  [{ pin: true, chips: true }, ONE_ITEM_LIST],
  [{ pin: true, clinics: 'several' }, COMPRESSED],
  [{ pin: true }, ONE_ITEM_LIST_NO_FILTER],
  [{ list: true }, HIDDEN],
  [{ map: true, chips: true }, EXPANDED],
  [{ map: true }, EXPANDED_NO_FILTER],
  [{ clinics: 'one', chips: true }, ONE_ITEM_LIST],
  [{ clinics: 'one' }, ONE_ITEM_LIST_NO_FILTER],
  [{}, COMPRESSED],
];

const listStates: Table = [
  [{ list: true, short: true, clinics: 'several' }, EXPANDED_DUPLICATED_CLINICS_LIST],
  [{ list: true, short: true }, EXPANDED_ADD_SCROLL],
  [{ list: true }, EXPANDED],
  [{ pin: true, clinics: 'several', chips: false }, COMPRESSED_NO_FILTER],
  [{ pin: true, clinics: 'several' }, COMPRESSED],
  [{ pin: true }, COLLAPSED_TILL_TOP],
  [{ clinics: 'one' }, COLLAPSED_TILL_TOP],
  [{ chips: true }, COMPRESSED],
  [{}, COMPRESSED_NO_FILTER],
];

export const getClinicsMapAnimation = (layout: ClinicsLayout): ClinicsAnimationState => look(mapStates, layout);
export const getClinicsListAnimation = (layout: ClinicsLayout): ClinicsAnimationState => look(listStates, layout);

function look(table: Table, layout: ClinicsLayout): ClinicsAnimationState {
  const facts: Facts = {
    pin: layout.isPinHighLighted,
    map: layout.expandMap,
    list: layout.expandList,
    short: layout.expandListNoScroll,
    clinics: (['none', 'one'] as const)[layout.duplicatedClinicsCount] ?? 'several',
    // Chips are shown only for two providers or more. The first chip stands for all of them.
    chips: layout.filtersLength > 2,
  };
  return table.find(([row]) => isMatch(facts, row))![1];
}
