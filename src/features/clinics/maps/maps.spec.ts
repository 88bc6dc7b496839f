/*
 * Tests the clinics page in a real module with a simulated map, clock and device position. open()
 * creates the page, answers its request and returns helpers that read the drawn page or play the
 * member's part. Time passes only when a test lets it, so each expected map movement belongs to a
 * known stretch of milliseconds. The tests check which clinics and chips appear, when the map is
 * fitted to new bounds, and when the page keeps or drops its state.
 */
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import type { Clinic } from '~/data/clinics';
import { Position, type GeoPoint } from '~/device';
import { PersonProfileFacadeService } from '~/mobile-platform';
import { tryPage } from '~/testing/feature';
import { of } from 'rxjs';
import { ClinicsModule } from '../clinics.module';
import { MapViewComponent } from '../map-view/map-view.component';
import { MapsComponent } from './maps.component';

/**
 * Every clinic lies on the equator, so only the longitude decides distances and bounds. One degree
 * there is about 111.19 km.
 */
const clinic = (id: string, provider: string, lng: number): Clinic => ({
  id,
  clinicName: id,
  address: 'Main Street',
  phone: '',
  geolocation: { lat: 0, lng },
  provider: { extSourceId: provider, title: `Provider ${provider}` },
});
/**
 * The providers are two integer-like ids and a letter, because a JavaScript object lists
 * integer-like keys first and in ascending order, whatever the order of insertion.
 */
const [near, far, other] = [clinic('near', 'x', 1), clinic('far', '20', 3), clinic('other', '3', 2)];

/** Opens the page with the answer to its request, at a map of 400 × 300 pixels. */
function open(clinics: Clinic[], visibleClinics?: string[], provider?: string) {
  // Does nothing until the page asks for a position. From then on it holds the resolver of the
  // latest request, so a test decides when the position arrives.
  let locate: (here: GeoPoint) => void = () => {};
  const position = { getCurrentPosition: () => new Promise<GeoPoint>(resolve => (locate = resolve)) };
  TestBed.configureTestingModule({
    providers: [
      { provide: Position, useValue: position },
      { provide: PersonProfileFacadeService, useValue: { current$: of({ metadata: { visibleClinics } }) } },
    ],
  });
  const page = tryPage(ClinicsModule, MapsComponent, {}, { clinic: provider });
  const { host, fixture, component, show, take } = page;
  const map: MapViewComponent = fixture.debugElement.query(By.directive(MapViewComponent)).componentInstance;
  // The zoom expected by the tests depends on this size. With the usual 256-pixel tiles, two
  // degrees take about 364 pixels at zoom 8 and would exceed the 400 at zoom 9.
  vi.spyOn(map, 'size', 'get').mockReturnValue({ width: 400, height: 300 });
  const fit = vi.spyOn(map, 'fit').mockReturnValue();
  // Plays one entry to the page: the lifecycle hook, 101 ms of waiting, then the answer to the
  // first GET request found. Tests call it again to simulate a return with a fresh answer.
  const enter = (answer: Clinic[]): void => {
    component.ionViewWillEnter();
    vi.advanceTimersByTime(101);
    take('GET')[0].flush(answer);
    show();
  };
  map.visible.emit(true);
  enter(clinics);
  const texts = (selector: string) => [...host.querySelectorAll(selector)].map(({ textContent }) => textContent?.trim());
  return {
    map,
    enter,
    chips: () => texts('.tc-c-filter-item'),
    rows: () => texts('.app-clinics-list__clinic'),
    state: () => host.querySelector('.app-maps__map')?.getAttribute('data-state'),
    tap(selector: string) {
      host.querySelector<HTMLElement>(selector)?.click();
      show();
    },
    /** Scrolls to the end of the rows that are drawn. */
    scroll() {
      const list = host.querySelector('.app-clinics-list')!;
      list.scrollTop = list.scrollHeight;
      list.dispatchEvent(new Event('scroll'));
      show();
    },
    /** Lets time pass, and gives the bounds to which the map was fitted meanwhile. */
    wait(milliseconds: number) {
      // Earlier fits are forgotten first, so the result covers just this stretch of time.
      // Latitudes are left out of it, as they are all 0.
      fit.mockClear();
      vi.advanceTimersByTime(milliseconds);
      show();
      return fit.mock.calls.map(([{ east, west }, zoom]) => [west, east, zoom]);
    },
    async locate(here: GeoPoint) {
      // The page continues in promise callbacks, which fake timers do not run. The two awaits let
      // these callbacks finish before the page is drawn.
      locate(here);
      await Promise.resolve();
      await Promise.resolve();
      show();
    },
    setVisible(isVisible: boolean) {
      map.visible.emit(isVisible);
      TestBed.tick();
    },
    emit(event: 'centerChange' | 'mapClick') {
      map[event].emit();
      show();
    },
    choose(id: string) {
      map.pinClick.emit(id);
      show();
    },
  };
}

const defaultPosition = '.app-maps__default-position';

// The fake clock has to be in place before open() creates the page, or its timers would run in
// real time.
beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

it.each([
  {
    what: 'chips in the order of a record',
    visible: ['x', '20', '3'],
    chips: ['clinics: all', 'Provider 3', 'Provider 20', 'Provider x'],
    rows: ['near', 'far', 'other'],
  },
  { what: 'the provider of the address', visible: ['x', '20'], provider: '20', chips: 3, rows: ['far'] },
  { what: 'no choice of one provider', visible: ['x', '7'], provider: '20', chips: 0, rows: ['near'] },
  { what: 'nothing of a provider that is not visible', visible: ['x', '20'], provider: '3', chips: 3, rows: [] },
  { what: 'nothing to somebody without providers', visible: undefined, chips: 0, rows: [] },
])('shows $what', ({ visible, provider, chips, rows }) => {
  // In the third case provider 7 has no clinic, which leaves one provider: no chips appear, and
  // the choice of 20 from the address has no effect. In the fourth, provider 3 exists but is not
  // visible, so the list stays empty rather than falling back to all.
  const page = open([near, far, other], visible, provider);
  if (typeof chips === 'number') expect(page.chips()).toHaveLength(chips);
  else expect(page.chips()).toEqual(chips);
  expect(page.rows().map(row => row?.replace('Main Street', ''))).toEqual(rows);
  expect(page.state()).toMatch(rows.length ? 'compressed' : 'expanded');
});

it('leaves out clinics without a place or a provider alone', () => {
  const { geolocation: _, ...placeless } = clinic('placeless', 'x', 0);
  const { provider: __, ...ownerless } = clinic('ownerless', 'x', 0);
  // A geolocation without coordinates has to be treated like a missing one.
  const nowhere = { ...far, geolocation: {} };
  const { rows } = open([placeless, ownerless, nowhere, near] as Clinic[], ['x', '20']);
  expect(rows()).toEqual(['nearMain Street']);
});

it('takes a move of the map for one of the member, unless it comes soon after the page has centred it', () => {
  const { wait, emit, state, tap, map } = open([near, far], ['x', '20']);
  // The fit falls within these first 600 ms. The first move therefore comes at least 500 ms after
  // it and is ignored, while the second, 200 ms later, counts as the member's own.
  wait(600);
  wait(500);
  emit('centerChange');
  expect(state()).toBe('compressed');
  wait(200);
  emit('centerChange');
  expect(state()).toBe('expanded');
  expect(wait(600)).toEqual([]);

  tap(defaultPosition);
  expect(map.fit).toHaveBeenCalledOnce();
  // The map is already back at its default, so a second tap must not fit it again.
  tap(defaultPosition);
  expect(map.fit).toHaveBeenCalledOnce();
});

describe('a position that comes late', () => {
  const here = { lat: 0, lng: 4 };

  it('brings distances, the nearest first, and moves the map', async () => {
    const { wait, locate, rows } = open([near, far], ['x', '20']);
    expect(wait(600)).toEqual([[1, 3, 8]]);
    expect(rows()).toEqual(['nearMain Street', 'farMain Street']);
    await locate(here);
    expect(rows()).toEqual(['farMain Street · 111.19km', 'nearMain Street · 333.58km']);
    // The position at 4 becomes the centre. The farthest clinic is 3 degrees away, which gives 4 −
    // 3 = 1 to 4 + 3 = 7. These six degrees need the lower zoom 6.
    expect(wait(600)).toEqual([[1, 7, 6]]);
  });

  it('moves the map when the member comes back to it', async () => {
    const { wait, locate, setVisible } = open([near, far], ['x', '20']);
    wait(600);
    setVisible(false);
    await locate(here);
    // A hidden map is not fitted. The movement is made up for once the map is visible again.
    expect(wait(600)).toEqual([]);
    setVisible(true);
    expect(wait(600)).toEqual([[1, 7, 6]]);
  });

  it('moves the map with a chosen pin, too', async () => {
    const { wait, choose, locate, state } = open([near, far], ['x', '20']);
    wait(600);
    choose('near');
    expect(wait(600)).toEqual([[1, 3, 8]]);
    await locate(here);
    expect(wait(600)).toEqual([[1, 7, 6]]);
    expect(state()).toBe('one-item-list');
  });

  it('leaves the map where the member has moved it', async () => {
    const { wait, emit, locate, state } = open([near, far], ['x', '20']);
    wait(600);
    emit('mapClick');
    await locate(here);
    expect(wait(600)).toEqual([]);
    expect(state()).toBe('expanded');
  });
});

it('draws a long list as far as it is scrolled', () => {
  const { rows, scroll } = open(
    Array.from({ length: 120 }, (_, index) => clinic(String(index), 'x', index)),
    ['x'],
  );
  const drawn = rows().length;
  expect(drawn).toBeLessThan(120);
  // The size of a portion is left open. The test only asks that two scrolls are enough for 120
  // rows.
  scroll();
  expect(rows().length).toBeGreaterThan(drawn);
  scroll();
  expect(rows()).toHaveLength(120);
});

it('starts afresh with another list, but not with the same one', () => {
  const { enter, wait, choose, state } = open([near, far], ['x', '20']);
  choose('near');
  wait(600);
  // The copies are new objects with equal content, so the comparison must not rest on identity, or
  // the chosen pin would be lost.
  enter([{ ...near }, { ...far }]);
  expect(state()).toBe('one-item-list');
  enter([far]);
  expect(state()).toBe('compressed');
  // A single clinic gives bounds without width, from 3 to 3, and the expected zoom is 21.
  expect(wait(600)).toEqual([[3, 3, 21]]);
});
