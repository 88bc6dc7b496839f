/*
 * Checks what reaches the subscribers of a page's data after each kind of change. The tests of
 * page data and form state create DataManagerService directly, change it and compare the values
 * collected so far. Those of external sources take both services from TestBed, so that the loaded
 * values land in the same manager that the test reads. The last table checks how bindings are
 * filled up.
 */
import { HttpClient, provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { DataSource, normalizeBindings, type BlockBindings } from './bindings';
import { DataManagerService } from './data-manager.service';
import { ExternalManagerService } from './external-manager.service';
import { FormStatus, type ControlState } from './form-state';

const { ReadModel, WriteModel, CombinedModel } = DataSource;

function reading(read: BlockBindings[string]['read']): BlockBindings {
  return { $main: { read, writeValidations: {} } };
}

/**
 * The returned list keeps growing, since the subscription stays open. A test therefore calls this
 * before the changes that it wants to see.
 */
function followed(data: DataManagerService, source: DataSource, bindings: BlockBindings): unknown[] {
  const values: unknown[] = [];
  data.getBindingData$(source, bindings).subscribe(value => values.push(value));
  return values;
}

// Otherwise a silenced `console.error` would stay silent in the tests that follow.
afterEach(() => vi.restoreAllMocks());

describe('the page data', () => {
  it('reach a binding from its own model only, when its value differs', () => {
    const data = new DataManagerService();
    const fromRead = followed(data, ReadModel, reading('name'));
    const fromWrite = followed(data, WriteModel, reading({ source: WriteModel, query: 'address' }));
    const fromAll = followed(data, CombinedModel, reading({ source: CombinedModel, query: 'rate & input.name' }));

    data.data = { name: 'Ann', age: 4 };
    // Only the age differs, so neither the binding to `name` nor the combined one emits again.
    data.data = { name: 'Ann', age: 5 };
    data.writeData('address.city', 'Rome');
    data.writeData('address.city', 'Oslo');
    data.externalSources = { rate: 3 };

    expect(fromRead).toEqual([{ $main: 'Ann' }]);
    // Both writes change the same record in place. Rome is still here because `readCopy` clones
    // each value before it is emitted.
    expect(fromWrite).toEqual([{ $main: { city: 'Rome' } }, { $main: { city: 'Oslo' } }]);
    // JSONata joins a missing value as an empty text, so the first result is "Ann" until `rate`
    // arrives and makes it "3Ann".
    expect(fromAll).toEqual([{ $main: 'Ann' }, { $main: '3Ann' }]);
  });

  it('yield the current values at once, but not those that an empty page would give', () => {
    const data = new DataManagerService();
    data.data = { name: 'Ann' };
    expect(followed(data, ReadModel, reading('name'))).toEqual([{ $main: 'Ann' }]);
    // A constant gives the same over an empty page, so subscribing emits nothing.
    expect(followed(data, ReadModel, reading("'fixed'"))).toEqual([]);
  });

  it('see changes inside a bindings record', () => {
    const data = new DataManagerService();
    const bindings = reading('name');
    const values = followed(data, ReadModel, bindings);
    // Emits nothing by itself. The next data make `follow` compare the queries again, so it reads
    // `age` and no longer `name`.
    bindings['$main'].read = 'age';
    data.data = { name: 'Ann', age: 5 };
    expect(values).toEqual([{ $main: 5 }]);
  });

  it('put external sources beside the page, and never over it', () => {
    const data = new DataManagerService();
    data.data = { name: 'Ann' };
    data.externalSources = { input: 'hidden', rate: 3 };
    // The page's own models are assigned after the external sources, so the source called `input`
    // loses.
    expect(data.combinedData$.value).toEqual({ rate: 3, input: { name: 'Ann' }, output: {}, form: {} });
    // Without a context, the combined model consists of input and output alone. External sources
    // are found only when the whole record is passed in.
    expect(data.getData('rate', CombinedModel)).toBeUndefined();
    expect(data.getData('rate', CombinedModel, data.combinedData$.value)).toBe(3);
  });

  it('give null for a text that fails, which the raw form throws', () => {
    const data = new DataManagerService();
    // The first two texts fail to compile, while the third one compiles and fails when evaluated.
    for (const text of ['', '(', '1 + "a"']) {
      expect(data.getData(text, ReadModel)).toBeNull();
      expect(() => data.getDataRaw(text, ReadModel)).toThrow();
    }
  });

  it('run the transforms after each write, in order', () => {
    const data = new DataManagerService();
    data.transforms = [
      { query: 'price * 2', source: WriteModel, write: 'double' },
      { query: 'double + 1', source: WriteModel, write: 'more' },
      { query: 'price +', source: WriteModel, write: 'broken' },
    ];
    // The setter ignores whatever isn't an array, so the three transforms above stay in force.
    data.transforms = {} as never;
    const values = followed(data, WriteModel, reading({ source: WriteModel, query: 'more' }));
    data.writeData('price', 4);
    // Each transform sees the results of those before it: 4 * 2 gives 8, then 8 + 1 gives 9. The
    // invalid text writes null and doesn't stop the write.
    expect(data.combinedData$.value.output).toEqual({ price: 4, double: 8, more: 9, broken: null });
    // One value only, since the write and its transforms are published together at the end.
    expect(values).toEqual([{ $main: 9 }]);
  });

  it('keep written records apart from those that they came from', () => {
    const data = new DataManagerService();
    // Frozen, so that a write into this very record would fail. The model holds a clone, which can
    // be changed.
    const profile = Object.freeze({ name: 'Ann' });
    data.writeData('profile', profile);
    data.writeData('profile.name', 'Bo');
    expect(profile.name).toBe('Ann');
    expect(data.combinedData$.value.output).toEqual({ profile: { name: 'Bo' } });
  });

  it.each(['__proto__.evil', 'constructor.prototype.evil', 'a.__proto__.evil'])('refuse to write at %s', path => {
    new DataManagerService().writeData(path, true);
    // A new object would inherit `evil` if the write had reached the prototype that all plain
    // objects share.
    expect(({} as Record<string, unknown>)['evil']).toBeUndefined();
  });
});

describe('the form state', () => {
  const control = (state: Partial<ControlState>): ControlState =>
    ({ dirty: false, touched: false, status: 'VALID', value: '', ...state }) as ControlState;

  // PENDING outranks INVALID, which outranks VALID; DISABLED is left for forms without any other
  // status. `valid` doesn't follow from the status: one disabled control makes it false though the
  // status is VALID, and a form without controls is valid.
  it.each([
    [['VALID', 'DISABLED'], FormStatus.VALID, false],
    [['DISABLED'], FormStatus.DISABLED, false],
    [['VALID', 'INVALID', 'PENDING'], FormStatus.PENDING, false],
    [['VALID', 'INVALID'], FormStatus.INVALID, false],
    [['VALID', 'VALID'], FormStatus.VALID, true],
    [[], FormStatus.DISABLED, true],
  ])('of controls that are %j is %s', (statuses, status, valid) => {
    const data = new DataManagerService();
    let reports = 0;
    data.formState$.subscribe(() => reports++);
    // Dirty and invalid, so it would show in the final state if its removal left anything behind.
    data._onFormStateChanged('gone', '$main', control({ dirty: true, status: 'INVALID' }));
    statuses.forEach((status, index) => {
      // Touched, so that the next report differs even in the row where the status stays PENDING.
      data._onFormStateChanged(`block${index}`, '$main', control({ status: 'PENDING', touched: true }));
      data._onFormStateChanged(`block${index}`, '$main', control({ status: status as ControlState['status'] }));
      // The same state again, which must not be published.
      data._onFormStateChanged(`block${index}`, '$main', control({ status: status as ControlState['status'] }));
    });
    data._onFormControlRemove('gone', ['$main']);

    data.formState$.subscribe(({ state, blocks }) => {
      expect(state).toEqual({ dirty: false, touched: false, valid, status });
      expect(Object.keys(blocks)).toEqual(statuses.map((_, index) => `block${index}`));
    });
    // One on subscribing, one for the control that goes, two for each other control and one for
    // the removal: three statuses give 9.
    expect(reports).toBe(1 + 1 + 2 * statuses.length + 1);
  });
});

describe('external sources', () => {
  function create(): { data: DataManagerService; external: ExternalManagerService } {
    // The testing provider has to follow `provideHttpClient`, since it replaces the backend set up
    // there.
    const providers = [DataManagerService, ExternalManagerService, provideHttpClient(), provideHttpClientTesting()];
    TestBed.configureTestingModule({ providers });
    return { data: TestBed.inject(DataManagerService), external: TestBed.inject(ExternalManagerService) };
  }

  it('are values, functions and queries that may ask the back end', async () => {
    vi.spyOn(console, 'error').mockReturnValue();
    const { data, external } = create();
    // Comes before the sources, whose queries are evaluated when they are set and not again when
    // the data change.
    data.data = { id: 7, items: [] };
    external.sources = {
      plain: 5,
      nothing: null,
      late: { fn: () => Promise.resolve('now') },
      broken: {
        fn: () => {
          throw new Error('no');
        },
      },
      asked: { query: "$get('/users/' & input.id, {'params': {'full': 'yes'}}).name" },
      refused: { query: "$get('/gone')" },
      grouped: { query: 'input.items{kind: $count($)}' },
    };
    const http = TestBed.inject(HttpTestingController);
    // The query runs asynchronously, so the request isn't there yet when the setter returns;
    // `expectOne` is repeated until it is.
    (await vi.waitFor(() => http.expectOne('/users/7?full=yes'))).flush({ name: 'Ann' });
    (await vi.waitFor(() => http.expectOne('/gone'))).flush('', { status: 404, statusText: 'Not found' });
    const loaded = { plain: 5, nothing: null, late: 'now', broken: undefined, asked: 'Ann', refused: undefined, grouped: {} };
    // The sources are stored together once the last has settled, so none shows up before both
    // requests are answered.
    await expect.poll(() => data.externalSources).toEqual(loaded);
    // Only the failed query is logged. The function that throws just gives undefined.
    expect(vi.mocked(console.error).mock.calls).toEqual([[expect.objectContaining({ status: 404 })]]);
    // Grouping an empty list puts an entry into it, so this holds only because the query works on
    // a copy of `items`.
    expect(data.data).toEqual({ id: 7, items: [] });

    external.sources = null;
    await expect.poll(() => data.externalSources).toEqual({});
  });

  it('do without a client for the back end', async () => {
    vi.spyOn(console, 'error').mockReturnValue();
    // Must precede the first `inject`, after which TestBed accepts no overrides. `$get` then
    // throws, which costs only its own source its value.
    TestBed.overrideProvider(HttpClient, { useValue: null });
    const { data, external } = create();
    external.sources = { asked: { query: "$get('/users')" }, plain: 5 };
    await expect.poll(() => data.externalSources).toEqual({ asked: undefined, plain: 5 });
  });
});

// Missing bindings are created with an empty `read`, while existing ones keep theirs, even null,
// and gain `writeValidations`. `$other` isn't among the names and stays as it is.
it.each([
  [[], {}, {}],
  [['$main'], {}, { bindings: { $main: { read: '', writeValidations: {} } } }],
  [
    ['$main'],
    { bindings: { $main: { write: 'a', read: null }, $other: {} } },
    { bindings: { $main: { write: 'a', read: null, writeValidations: {} }, $other: {} } },
  ],
])('bindings for %j in %j become %j', (names, config, full) => {
  // The same object comes back, filled in place, so callers that hold the config see the additions
  // too.
  expect(normalizeBindings(names, config)).toBe(config);
  expect(config).toEqual(full);
});
