/*
 * Tests the widgets that load, repeat or compose other blocks, by drawing their real modules on a
 * test page. HTTP requests end in a fake backend that records them in `sent` and leaves them
 * pending until a test answers through the stored subject. Tests can thus decide how answers,
 * failures and page changes follow one another. `sent`, the error mock and both browser storages
 * are shared, and hooks renew or empty them around the tests. Drawing is largely asynchronous, so
 * tests poll for a result and assert directly where it must already hold.
 */
import { HttpBackend, HttpErrorResponse, HttpResponse, type HttpRequest } from '@angular/common/http';
import { ErrorHandler, importProvidersFrom, NgModule, type Provider } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { OstrelOSModule } from 'ostrelos-ui-components';
import { SolvanceModule } from 'ostrelos-ui-components/experimental-solvance';
import { EMPTY, Subject } from 'rxjs';
import { drawPage, typeInto, type DrawnPage } from '~/testing/page';
import { PlatformTestingModule } from '~/testing/platform';
import { awaitRest, MEMBER_HTTP_CLIENT, QuarlConfigService, type Block, type BlockOptions } from '~/widget-core';
import { WidgetModule as CardModule } from './card/widget.module';
import composite from './composite/manifest.json';
import { WidgetModule as CompositeModule } from './composite/widget.module';
import dataProvider from './data-provider/manifest.json';
import { WidgetModule as DataProviderModule } from './data-provider/widget.module';
import dataTypeLabel from './data-type-label/manifest.json';
import { WidgetModule as DataTypeLabelModule } from './data-type-label/widget.module';
import input from './input/manifest.json';
import { WidgetModule as InputModule } from './input/widget.module';
import label from './label/manifest.json';
import { WidgetModule as LabelModule } from './label/widget.module';
import repeater from './repeater/manifest.json';
import { WidgetModule as RepeaterModule } from './repeater/widget.module';

/**
 * A request caught by the fake backend, with the subject that the asking code subscribes to.
 * `answer.observed` turns false when that code gives the request up.
 */
interface Sent {
  request: HttpRequest<unknown>;
  answer: Subject<HttpResponse<unknown>>;
}

let sent: Sent[];
/**
 * Nothing is emitted here, so a request stays pending for as long as a test needs. `sent` is
 * looked up at the time of the call, which is why a hook can simply assign a new array.
 */
const backend = {
  handle: (request: HttpRequest<unknown>) => {
    const answer = new Subject<HttpResponse<unknown>>();
    sent.push({ request, answer });
    return answer;
  },
};

/**
 * In Angular the providers of a module win over those of the modules it imports. Wrapping the
 * widget module therefore swaps the last link of its HTTP chain and leaves the rest of the client
 * in place.
 */
@NgModule({ imports: [DataProviderModule], providers: [{ provide: HttpBackend, useValue: backend }] })
class TestedProviderModule {}

@NgModule({ imports: [CompositeModule], providers: [{ provide: HttpBackend, useValue: backend }] })
class TestedCompositeModule {}

/**
 * Maps a block type to the module that draws it. The manifest is spread after `module`, so a key
 * of that name in a manifest would replace the module given here.
 */
const widgets = {
  card: { module: CardModule },
  composite: { module: TestedCompositeModule, ...composite },
  input: { module: InputModule, ...input },
  label: { module: LabelModule, ...label },
  'data-provider': { module: TestedProviderModule, ...dataProvider },
  repeater: { module: RepeaterModule, ...repeater },
  'data-type-label': { module: DataTypeLabelModule, ...dataTypeLabel },
};
/**
 * Provided as Angular's ErrorHandler in `draw`, so that tests can count the errors that get that
 * far.
 */
const handleError = vi.fn();

/**
 * Draws a page with a single block of the given type. The extra providers are put last because
 * Angular takes the last provider listed for a token.
 */
function draw(type: string, options: BlockOptions, data?: unknown, providers: Provider[] = []): DrawnPage {
  return drawPage(widgets, [{ id: 'block', type, options, items: {} }], data, [
    importProvidersFrom(PlatformTestingModule, SolvanceModule.forRoot(), OstrelOSModule.forRoot()),
    { provide: ErrorHandler, useValue: { handleError } },
    ...providers,
  ]);
}

/**
 * Content for a container widget: one label whose text is the expression `read`, evaluated on the
 * data that the container passes down. With `show('title')` and the answer { title: 'Second' } the
 * page reads "Second".
 */
function show(read: string): Block[] {
  return [{ id: 'value', type: 'data-type-label', options: { bindings: { $main: { read } } }, items: {} }];
}

/**
 * Completes after its one value, as a real HTTP response does; code that waits for completion
 * would otherwise hang.
 */
function answer({ answer }: Sent, body: unknown): void {
  answer.next(new HttpResponse({ body }));
  answer.complete();
}

// Without this, a replaced `toDateString` or `setItem` would stay in force for the tests that
// follow.
afterEach(() => vi.restoreAllMocks());

beforeEach(() => {
  sent = [];
  handleError.mockReset();
  sessionStorage.setItem('api', 'http://back.end');
});
// Tokens and copies of composite definitions are kept in localStorage, where the next test would
// find them.
afterEach(() => {
  sessionStorage.clear();
  localStorage.clear();
});

describe('a data provider', () => {
  it("asks a designer's proxy once its name is typed", async () => {
    const { renderer, host } = draw('data-provider', { apiProxy: 'n', queryMappings: [] }, { id: 1 });
    await expect.poll(() => sent).toHaveLength(1);
    // Edit mode comes on only after the request for 'n' has gone out, which keeps that request out
    // of the count below. The slot editor shows that the widget has been redrawn for editing.
    TestBed.inject(QuarlConfigService).editMode = true;
    await expect.poll(() => host.querySelector('quarl-slot-editor .data-provider-widget')).not.toBeNull();
    const provider = [...renderer._configManagerService['blocks']].find(({ type }) => type === 'data-provider')!;
    // Three names are set without a pause, as in quick typing, each time with a new config object.
    // Only 'notes' may lead to a request; 'no' and 'not' are passed over.
    for (const apiProxy of ['no', 'not', 'notes']) provider.config = { ...provider.config, apiProxy };
    await expect.poll(() => sent.slice(1).map(({ request }) => request.url)).toEqual(['http://back.end/proxy/notes?']);
  });

  it('asks once the page has data, and again when a value that it sends changes', async () => {
    // Two parameters come out of these six entries. ' id ' is trimmed, while entries that are null
    // or have a blank name are dropped before their binding matters, even one that cannot be
    // parsed. The later `id` replaces the earlier one but keeps its place in front of `q`, and
    // with id 1 it gives 1 + 1 = 2. The characters `&`, `=` and space in the value of `q` are
    // escaped, so they do not split the query.
    const queryMappings = [
      { queryParam: ' id ', binding: 'input.id' },
      { queryParam: 'q', binding: "'a&b=c d'" },
      { queryParam: ' ', binding: '((' },
      { queryParam: null, binding: null },
      null,
      { queryParam: 'id', binding: 'input.id + 1' },
    ];
    const page = draw('data-provider', { apiProxy: 'plugin:notes:all', queryMappings, content: show('title') });
    await expect.poll(() => page.host.querySelector('.data-provider-widget')).not.toBeNull();
    // The widget is drawn but the page has no data yet, so nothing may have been asked.
    expect(sent).toEqual([]);

    page.show({ data: { id: 1 } });
    expect(sent[0].request.urlWithParams).toBe('http://back.end/proxy/plugin/notes/all?id=2&q=a%26b%3Dc%20d');
    // `other` is not part of the query, so the parameters stay the same and no second request goes
    // out.
    page.show({ data: { id: 1, other: 2 } });
    expect(sent).toHaveLength(1);

    page.show({ data: { id: 2 } });
    // The id is now 2 and the first request is still pending. It has to be given up, or a late
    // answer to it could replace the newer record.
    expect(sent[0].answer.observed).toBe(false);
    answer(sent[1], { title: 'Second' });
    await expect.poll(page.text).toBe('Second');
  });

  it('follows what members write into the page', async () => {
    // Until something is written under `topic` the binding yields an empty text, which accounts
    // for the first request with `topic=`.
    const queryMappings = [{ queryParam: 'topic', binding: "output.topic ? output.topic : ''" }];
    const { renderer, host } = draw('data-provider', { apiProxy: 'news', queryMappings }, { any: 1 });
    await expect.poll(() => host.querySelector('.data-provider-widget')).not.toBeNull();
    // What is written appears under `output`, and the new request goes out during this very call;
    // the next line therefore needs no poll.
    renderer['dataManager'].writeData('topic', 'health');
    expect(sent.map(({ request }) => request.urlWithParams.split('?')[1])).toEqual(['topic=', 'topic=health']);
  });

  it('asks again when the member comes back to its screen', async () => {
    const { host, text } = draw('data-provider', { apiProxy: 'notes', queryMappings: [], content: show('title') }, { id: 1 });
    // The events below are dispatched on the host, which this class marks as an Ionic page.
    host.classList.add('ion-page');
    await expect.poll(() => sent.length).toBe(1);
    // Entering without having left causes no request, because the first load has only just been
    // made. Leaving and then entering does.
    host.dispatchEvent(new Event('ionViewWillEnter'));
    expect(sent).toHaveLength(1);
    host.dispatchEvent(new Event('ionViewDidLeave'));
    host.dispatchEvent(new Event('ionViewWillEnter'));
    answer(sent[1], { title: 'Changed' });
    await expect.poll(text).toBe('Changed');
    // The page is shown again, for instance after a night in the background.
    document.dispatchEvent(new Event('visibilitychange'));
    answer(sent[2], { title: 'Of today' });
    await expect.poll(text).toBe('Of today');
  });

  describe('over the record of one person', () => {
    // None of the records answered in this group has a `note`, so any text in this field was typed
    // by the test.
    const note = {
      id: 'note',
      type: 'input',
      options: { inputType: 'password', bindings: { $main: { read: 'note' } } },
      items: {},
    };
    // The list comes from the loaded record, and '$' stands for the element itself. Ann with her
    // friend Bea therefore reads "AnnBea".
    const friends = { id: 'friends', type: 'repeater', options: { dataSource: 'input.friends', content: show('$') }, items: {} };
    const content = [...show('name'), friends, note];
    const field = ({ find }: DrawnPage) => find<HTMLInputElement>('input');

    /** Ann's record, with a note that is typed and not sent yet. */
    async function openAnn(): Promise<DrawnPage> {
      const queryMappings = [{ queryParam: 'id', binding: 'input.id' }];
      const page = draw('data-provider', { apiProxy: 'people', queryMappings, content }, { id: 1 });
      page.host.classList.add('ion-page');
      await expect.poll(() => sent.length).toBe(1);
      answer(sent[0], { name: 'Ann', friends: ['Bea'] });
      await expect.poll(page.text).toBe('AnnBea');
      await expect.poll(() => page.host.querySelector('input')).not.toBeNull();
      // Typing waits until the answer has been drawn, so that the text belongs to Ann's record and
      // not to an empty page.
      typeInto(field(page), 'for Ann');
      return page;
    }

    it('shows nothing of hers under the next one, whose answer may be slow or fail', async () => {
      const page = await openAnn();
      const box = page.find('.data-provider-widget');
      page.show({ data: { id: 2 } });
      // Directly after the switch Ann's content is still there and visible. It is hidden only
      // after a delay, hence the poll that follows.
      expect([field(page).value, box.style.visibility]).toEqual(['for Ann', '']);
      await expect.poll(() => box.style.visibility).toBe('hidden');
      answer(sent[1], { name: 'Bo', friends: [] });
      await expect.poll(page.text).toBe('Bo');
      expect(box.style.visibility).toBe('');
      // Bo's record says nothing about a note, so the answer alone would not empty this field.
      // Without a reset, the text meant for Ann would stand under Bo's name.
      await expect.poll(() => field(page).value).toBe('');

      typeInto(field(page), 'for Bo');
      page.show({ data: { id: 3 } });
      // A failed load for another person must clear the page as well: Bo's name and note both go,
      // and the error is reported once. The provider stays usable, as the record of Cid shows
      // afterwards.
      sent[2].answer.error(new HttpErrorResponse({ status: 500 }));
      expect(handleError).toHaveBeenCalledOnce();
      await expect.poll(page.text).toBe('');
      await expect.poll(() => field(page).value).toBe('');
      page.show({ data: { id: 4 } });
      answer(sent[3], { name: 'Cid', friends: [] });
      await expect.poll(page.text).toBe('Cid');
    });

    it('keeps what was typed when the same record is loaded again, also when that fails', async () => {
      const page = await openAnn();
      page.host.dispatchEvent(new Event('ionViewDidLeave'));
      page.host.dispatchEvent(new Event('ionViewWillEnter'));
      answer(sent[1], { name: 'Anna', friends: [] });
      await expect.poll(page.text).toBe('Anna');
      // Coming back online makes the provider load the same record again, as `sent[2]`. Its
      // failure leaves both "Anna" and the typed note in place.
      window.dispatchEvent(new Event('online'));
      sent[2].answer.error(new HttpErrorResponse({ status: 500 }));
      // The member goes to the next person and back before there is an answer.
      page.show({ data: { id: 2 } });
      page.show({ data: { id: 1 } });
      // Person 2 was asked for in `sent[3]`, which never gets an answer, and the return to person
      // 1 is `sent[4]`. What is on the page still belongs to person 1, so this failure takes
      // nothing away.
      sent[4].answer.error(new HttpErrorResponse({ status: 500 }));
      page.show();
      expect([page.text(), field(page).value]).toEqual(['Anna', 'for Ann']);
      expect(page.find('.data-provider-widget').style.visibility).toBe('');
    });

    it('takes away what it loaded on an earlier day, before it has that of today', async () => {
      const page = await openAnn();
      // From here on any date gives 'tomorrow', which no real day text equals. The record already
      // loaded thus counts as one of another day.
      vi.spyOn(Date.prototype, 'toDateString').mockReturnValue('tomorrow');
      document.dispatchEvent(new Event('visibilitychange'));
      page.show();
      // The name and the friends are gone before there is an answer. The note stays, because the
      // page is still about the same person.
      expect([page.text(), field(page).value]).toEqual(['', 'for Ann']);
      answer(sent[1], { name: 'Ann, today', friends: [] });
      await expect.poll(page.text).toBe('Ann, today');
    });
  });

  it('overwrites nothing that was typed before there was an answer, or while it was loaded anew', async () => {
    // Each field reads one expression and writes what is typed under its own id. That is how
    // `copy` can read the text of `note` through `output.note`.
    const field = (id: string, read: unknown): Block => {
      const options = { inputType: 'password', bindings: { $main: { read, write: id } } };
      return { id, type: 'input', options, items: {} };
    };
    const content = [
      field('note', 'note'),
      field('greeting', "'Dear ' & name"),
      field('copy', { source: 'CombinedModel', query: 'output.note' }),
      field('city', 'city'),
    ];
    const page = draw('data-provider', { apiProxy: 'people', queryMappings: [], content }, { id: 1 });
    const fields = (): HTMLInputElement[] => [...page.host.querySelectorAll('input')];
    const texts = (): string[] => fields().map(({ value }) => value);
    const renew = (): unknown => window.dispatchEvent(new Event('online'));
    await expect.poll(fields).toHaveLength(4);
    // `city` is left alone on purpose: the answer may fill it with "Rome", but must not touch the
    // other three. That includes the greeting, whose expression now yields "Dear Ann".
    ['mine', 'Hello', 'old'].forEach((text, index) => typeInto(fields()[index], text));
    const ann = { note: null, name: 'Ann', city: 'Rome' };
    answer(sent[0], ann);
    await expect.poll(texts).toEqual(['mine', 'Hello', 'old', 'Rome']);

    // The change of day takes away the loaded record, so the untouched `city` becomes empty while
    // typed texts stay.
    vi.spyOn(Date.prototype, 'toDateString').mockReturnValue('tomorrow');
    renew();
    await expect.poll(texts).toEqual(['mine', 'Hello', 'old', '']);
    // Typing into `note` writes `output.note`, and the copy follows it from "old" to "new". A
    // typed text is thus kept only until the value bound to its field changes.
    typeInto(fields()[0], 'new');
    await expect.poll(texts).toEqual(['new', 'Hello', 'new', '']);
    // This is the same record as the first time. The expressions give what they gave before, so
    // nothing but the emptied `city` is filled.
    answer(sent[1], ann);
    await expect.poll(texts).toEqual(['new', 'Hello', 'new', 'Rome']);

    renew();
    // Now the record itself differs: the note goes from null to "theirs" and the name from Ann to
    // Bea. Changed values do replace typed text, and the copy follows the note again.
    answer(sent[2], { ...ann, note: 'theirs', name: 'Bea' });
    await expect.poll(texts).toEqual(['theirs', 'Dear Bea', 'theirs', 'Rome']);
  });

  it('leaves a refused session to the client of the page for members', async () => {
    // After the 401 the client for members is called with the same URL, and the refusal is not
    // reported as an error. EMPTY completes without a value, which will do, since only the call is
    // checked.
    const get = vi.fn(() => EMPTY);
    draw('data-provider', { apiProxy: 'notes', queryMappings: [] }, { id: 1 }, [
      { provide: MEMBER_HTTP_CLIENT, useValue: { get } },
    ]);
    await expect.poll(() => sent.length).toBe(1);
    sent[0].answer.error(new HttpErrorResponse({ status: 401 }));
    expect(get).toHaveBeenCalledExactlyOnceWith('http://back.end/proxy/notes?', expect.anything());
    expect(handleError).not.toHaveBeenCalled();
  });

  // A value that is undefined or a boolean, and a binding that fails to evaluate, all end as
  // `id=`. The parameter is sent empty rather than left out, with one message logged in each case.
  it.each([
    ['input.none', 'Invalid API param type "undefined", for query "input.none". Defaulting to ""'],
    ['true', 'Invalid API param type "boolean", for query "true". Defaulting to ""'],
    ['', 'Failed evaluating API param'],
  ])('sends a value that it cannot use empty: %j', async (binding, message) => {
    const error = vi.spyOn(console, 'error').mockReturnValue();
    draw('data-provider', { apiProxy: 'notes', queryMappings: [{ queryParam: 'id', binding }] }, { id: 1 });
    // The request may not exist yet during the first polls, hence the optional access.
    await expect.poll(() => sent[0]?.request.urlWithParams).toBe('http://back.end/proxy/notes?id=');
    expect(error.mock.calls.map(([text]) => text)).toEqual([message]);
  });

  // An empty list of mappings leads to a request without parameters, whose URL still ends in a
  // question mark. Without any list nothing is asked.
  it.each([
    [[], ['http://back.end/proxy/notes?']],
    [undefined, []],
  ])('with the mappings %j asks for %j', async (queryMappings, urls) => {
    const { host } = draw('data-provider', { apiProxy: 'notes', queryMappings }, { id: 1 });
    // Waiting for the widget gives the check its meaning: an empty `sent` would also be found
    // before the widget had a chance to ask.
    await expect.poll(() => host.querySelector('.data-provider-widget')).not.toBeNull();
    expect(sent.map(({ request }) => request.urlWithParams)).toEqual(urls);
  });
});

describe('a repeater', () => {
  // A single object is treated as a list of one, so `input.list[0]` draws just "Ann". With '$' the
  // label shows the element itself, which turns ['one', 'two'] into "onetwo".
  it.each([
    ['input.list', 'name', 'AnnBo'],
    ['input.list[0]', 'name', 'Ann'],
    ['input.words', '$', 'onetwo'],
  ])('over %j draws a page for each element', async (dataSource, read, text) => {
    const data = { list: [{ name: 'Ann' }, { name: 'Bo' }], words: ['one', 'two'] };
    const page = draw('repeater', { dataSource, childDisplay: 'flex', content: show(read) }, data);
    await expect.poll(page.text).toBe(text);
    expect(page.find('.repeater-widget > div').style.display).toBe('flex');
  });

  it('follows its content, also when that is changed in place', async () => {
    const content = show('$');
    const page = draw('repeater', { dataSource: 'input', content }, ['one']);
    await expect.poll(page.text).toBe('one');
    const [repeater] = [...page.renderer._configManagerService['blocks']].filter(({ type }) => type === 'repeater');
    // The array is extended in place and only the config object around it is new. Comparing the
    // old `content` with the new one by reference would find no change, and the second label,
    // "one!", would be missing.
    content.push(...show("$ & '!'"));
    repeater.config = { ...repeater.config };
    await expect.poll(page.text).toBe('oneone!');
  });

  it('keeps what is typed in an element whose list has changed', async () => {
    vi.spyOn(console, 'error').mockReturnValue();
    const note = {
      id: 'note',
      type: 'input',
      options: { inputType: 'password', bindings: { $main: { read: 'note' } } },
      items: {},
    };
    // One element has an `_id`, one an `id`, and the last two have neither. The two Cids are equal
    // in content but separate elements, and their notes must not be mixed up.
    const list = [{ _id: 'a', name: 'Ann' }, { id: 7, name: 'Bo' }, { name: 'Cid' }, { name: 'Cid' }];
    const page = draw('repeater', { dataSource: 'input.list', content: [...show('name'), note] }, { list });
    const fields = (): HTMLInputElement[] => [...page.host.querySelectorAll('input')];
    const typed = (): string[] => fields().map(({ value }) => value);
    await expect.poll(fields).toHaveLength(4);
    ['for Ann', 'for Bo', 'for Cid', 'for the other'].forEach((text, index) => typeInto(fields()[index], text));

    // The data are of an earlier day and not loaded anew yet.
    page.show({ data: awaitRest({ other: 1 }) });
    await expect.poll(page.text).toBe('');
    // While the list is awaited the fields are hidden rather than thrown away. Their texts are
    // needed again when the list comes back below.
    expect(fields().some(field => field.checkVisibility())).toBe(false);

    // Dee is new and starts with an empty field. Bob is found by id 7 despite his changed name,
    // the Cids keep their notes in order, and Ann is recognised by `_id` although she is a new
    // object at another place.
    page.show({ data: { list: [{ name: 'Dee' }, { id: 7, name: 'Bob' }, ...list.slice(2), { _id: 'a', name: 'Ann' }] } });
    await expect.poll(page.text).toBe('Dee Bob Cid Cid Ann');
    await expect.poll(typed).toEqual(['', 'for Bo', 'for Cid', 'for the other', 'for Ann']);
    // No earlier element is in this list, so their fields disappear and Cy inherits none of the
    // typed texts.
    page.show({ data: { list: [{ name: 'Cy' }] } });
    await expect.poll(page.text).toBe('Cy');
    expect(typed()).toEqual(['']);
  });

  it('keeps what is typed for one dose of a medication when another leaves the list', async () => {
    const remark: Block = { id: 'remark', type: 'input', options: { inputType: 'password' }, items: {} };
    // All doses share one `_id` and differ only in `eventId`, so `_id` alone does not tell them
    // apart.
    const doses = ['8:00', '12:00', '20:00'].map(eventId => ({ _id: 'ibuprofen', eventId }));
    const page = draw('repeater', { dataSource: 'input', content: [...show('eventId'), remark] }, doses);
    const fields = (): HTMLInputElement[] => [...page.host.querySelectorAll('input')];
    await expect.poll(fields).toHaveLength(3);
    doses.forEach(({ eventId }, index) => typeInto(fields()[index], `at ${eventId}`));
    // Removing the first dose moves the others up by one. If fields were matched by position, the
    // dose of 12:00 would now show "at 8:00".
    page.show({ data: doses.slice(1) });
    await expect.poll(page.text).toBe('12:00 20:00');
    expect(fields().map(({ value }) => value)).toEqual(['at 12:00', 'at 20:00']);
  });

  it('takes null for no list at all', async () => {
    const error = vi.spyOn(console, 'error').mockReturnValue();
    // A null source is reported once as a failed evaluation, while the box of the repeater is
    // drawn all the same.
    const page = draw('repeater', { dataSource: null, content: show('$') }, ['one']);
    await expect.poll(() => page.host.querySelector('.repeater-widget')).not.toBeNull();
    expect(error.mock.calls.map(([text]) => text)).toEqual(['Failed evaluating repeater data']);
  });

  it('draws nothing for any other value, and says so', async () => {
    const error = vi.spyOn(console, 'error').mockReturnValue();
    const page = draw('repeater', { dataSource: ' input.name ', content: show('$') }, { name: 'Ann' });
    // The query is trimmed in the message, and the value found is logged next to it. A text is not
    // wrapped into a list of one, unlike a single object.
    await expect.poll(() => error.mock.calls).toEqual([['Invalid repeater data, for query "input.name"', 'Ann']]);
    expect(page.host.querySelectorAll('.repeater-widget > *')).toHaveLength(0);
    // The refusal is not final: once the same query yields a list, it is drawn.
    page.show({ data: { name: ['Bo'] } });
    await expect.poll(page.text).toBe('Bo');
  });
});

describe('a composite', () => {
  const text = (id: string, labelText: string): Block => ({ id, type: 'label', options: { labelText }, items: {} });
  // A stored composite keeps its blocks as JSON text within the object, so they take a parse of
  // their own after the answer has been read.
  const definition = (...blocks: (Block | null)[]): object => ({ mappings: [], blocks: JSON.stringify(blocks) });
  // Replaces one value in the stored block `blockId`. The path starts at the block, so
  // 'options.labelText' leads to the text of a label.
  const mapping = (blockId: string, path: string, value: unknown): object => ({ slug: path, name: path, blockId, path, value });

  /** Draws a composite. Each test needs a feature of its own, since a loaded composite stays in memory. */
  function page(featureId: string, mappings: unknown = []): DrawnPage {
    return draw('composite', { featureId, mappings, marginTop: '4px' });
  }

  // Component ids in document order. A stored block gets the id of the block that holds it as a
  // prefix: 'hello' inside 'block' becomes "label:block-hello".
  const ids = ({ host }: DrawnPage): (string | null)[] =>
    [...host.querySelectorAll('[component-id]')].map(block => block.getAttribute('component-id'));

  it('draws stored blocks with the values of its page, as often as the page holds it', async () => {
    // The first three take effect, and the empty text counts as a value too: it wipes out
    // "Inside", which leaves "Hi Bye". The path through `constructor.prototype` must not reach the
    // prototype shared by all objects, and a mapping for an unknown block is passed over.
    const mappings = [
      mapping('hello', 'options.labelText', 'Hi '),
      mapping('inner', 'options.labelText', ''),
      mapping('hello', 'options.fontSize', '9px'),
      mapping('hello', 'constructor.prototype.evil', true),
      mapping('gone', 'options.labelText', 'Nobody'),
    ];
    const first = page('shared', mappings);
    await expect.poll(() => sent.length).toBe(1);
    expect(sent[0].request.url).toBe('http://back.end/configurations/my/shared/quarl-composite');
    // 'inner' sits in a slot of the card, which shows that mappings reach nested blocks as well.
    // The null in the answer below is skipped when drawing.
    const box = { ...text('box', ''), type: 'card', items: { 'card-content': [text('inner', 'Inside')] } };
    answer(sent[0], { config: definition(text('hello', 'Hello'), null, box, text('bye', 'Bye')) });
    await expect.poll(first.text).toBe('Hi Bye');
    await expect
      .poll(() => ids(first))
      .toEqual(['composite:block', 'label:block-hello', 'card:block-box', 'label:block-inner', 'label:block-bye']);
    expect(first.find('p').style.fontSize).toBe('9px');
    // Had the mapping reached Object.prototype, a fresh object literal would show the property.
    expect(({} as Record<string, unknown>)['evil']).toBeUndefined();

    // The reset gives the second page a new injector, yet the definition is still in memory and no
    // further request goes out. This page has no mappings and reads "HelloInsideBye", so the
    // values of the first page were not written into the kept definition.
    TestBed.resetTestingModule();
    const log = vi.spyOn(console, 'log').mockReturnValue();
    await expect.poll(page('shared').text).toBe('HelloInsideBye');
    expect(log).toHaveBeenCalledWith('Cache hit #shared#');
    expect(sent).toHaveLength(1);
  });

  it('shows the copy of the last start until the back end says something else', async () => {
    // The key is the feature id between two # signs. The copy holds the bare definition, without
    // the `config` property that wraps it in an answer.
    localStorage.setItem('#known#', JSON.stringify(definition(text('a', 'Old'))));
    const drawn = page('known');
    await expect.poll(drawn.text).toBe('Old');
    // The request goes out although a copy is already on the page. Its answer replaces both the
    // drawn blocks and the copy for the next start.
    answer(sent[0], { config: definition(text('a', 'New')) });
    await expect.poll(drawn.text).toBe('New');
    expect(localStorage.getItem('#known#')).toContain('New');
  });

  it('asks again when its definition was refused without a token, or lost', async () => {
    vi.spyOn(console, 'error').mockReturnValue();
    // `jwtPath` names the localStorage key of the token. Nothing is stored under that key yet when
    // the first request is refused.
    sessionStorage.setItem('jwtPath', 'token');
    const drawn = page('unsteady');
    await expect.poll(() => sent.length).toBe(1);
    sent[0].answer.error(new HttpErrorResponse({ status: 401 }));
    // A window gets no storage event for what it writes itself, so the token has to be found by
    // looking again; the next line polls for that.
    localStorage.setItem('token', 'back');
    await expect.poll(() => sent[1]?.request.headers.get('Authorization')).toBe('Bearer back');
    // Angular reports a request that got no response with status 0. Here the next attempt comes
    // with the `online` event and is there as soon as that has been dispatched.
    sent[1].answer.error(new HttpErrorResponse({ status: 0 }));
    window.dispatchEvent(new Event('online'));
    answer(sent[2], { config: definition(text('a', 'Here')) });
    await expect.poll(drawn.text).toBe('Here');
  });

  it('draws nothing inside itself, also by way of another one', async () => {
    const inner = (featureId: string): Block => ({
      id: featureId,
      type: 'composite',
      options: { featureId, mappings: [] },
      items: {},
    });
    const drawn = page('egg');
    await expect.poll(() => sent.length).toBe(1);
    // The definition holds itself directly and, by way of 'hen', once more. Only 'hen' is new, so
    // just one further request may follow.
    answer(sent[0], { config: definition(text('a', 'Egg'), inner('egg'), inner('hen')) });
    await expect.poll(() => sent.length).toBe(2);
    answer(sent[1], { config: definition(text('b', 'Hen'), inner('egg')) });
    await expect.poll(drawn.text).toBe('EggHen');
    // A nesting without end would go on after the poll has been satisfied. The pause gives further
    // blocks or requests the time to show up.
    await new Promise(resolve => setTimeout(resolve, 400));
    expect([drawn.text(), sent.length]).toEqual(['EggHen', 2]);
  });

  it('does without a storage that is full, and without one that is broken', async () => {
    vi.spyOn(console, 'error').mockReturnValue();
    // Replacing the method on the prototype affects localStorage and sessionStorage alike. The
    // hook has stored 'api' before this, so the URL can still be built, and the answer must be
    // drawn although no copy of it can be kept.
    vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
      throw new DOMException('full', 'QuotaExceededError');
    });
    const drawn = page('full');
    await expect.poll(() => sent.length).toBe(1);
    answer(sent[0], { config: definition(text('a', 'Here')) });
    await expect.poll(drawn.text).toBe('Here');
  });

  // A 404 passes without a message, while a 500 is logged once under 'Composite'. In both cases
  // the stored copy stays on the page.
  it.each([
    ['lost', 404, []],
    ['broken', 500, [['Composite', expect.anything()]]],
  ])('keeps what it shows when its definition is %s', async (feature, status, errors) => {
    const error = vi.spyOn(console, 'error').mockReturnValue();
    localStorage.setItem(`#${feature}#`, JSON.stringify(definition(text('a', 'Old'))));
    const drawn = page(feature);
    await expect.poll(drawn.text).toBe('Old');
    sent[0].answer.error(new HttpErrorResponse({ status }));
    expect(drawn.text()).toBe('Old');
    expect(error.mock.calls).toEqual(errors);
  });
});
