/*
 * Checks how texts are found, how a language is loaded, switched and forced, and how JSON
 * documents are translated, with HTTP answers given by hand. Time is faked, so after each switch
 * of language a test first advances the timers and then answers the request. The chosen language
 * lives in the local storage, which is cleared around each test so that no choice leaks into the
 * next.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { render } from '~/testing';
import { PlatformTestingModule } from '~/testing/platform';
import { I18N_PIPE_FEATURE, I18nFacadeService, I18nPipeModule } from './index';

/**
 * The key "title" stands in both groups with different texts, which shows the group that a lookup
 * took it from.
 */
const english = { notes: { title: 'Notes', empty: '' }, general: { yes: 'Yes', title: 'General' } };

async function start() {
  TestBed.configureTestingModule({ imports: [PlatformTestingModule] });
  const i18n = TestBed.inject(I18nFacadeService);
  const http = TestBed.inject(HttpTestingController);
  // Runs what is due at once, pending promises included, so that the request for the first pack
  // can be answered.
  await vi.advanceTimersByTimeAsync(0);
  const answer = (code: string, pack: object | null) => {
    // Fails unless exactly one such request is open, so each answer also checks that the pack was
    // asked for once.
    const request = http.expectOne(`http://back.end/api/localization/${code}`);
    if (pack) request.flush(pack);
    else request.flush('', { status: 404, statusText: 'none' });
  };
  return { i18n, http, answer };
}

beforeEach(() => {
  vi.useFakeTimers();
  localStorage.clear();
});
afterEach(() => {
  vi.useRealTimers();
  localStorage.clear();
});

it('finds a text in its group, then in the general one', async () => {
  const { i18n, answer } = await start();
  answer('en', english);
  // The group asked for wins: "title" gives "Notes", not "General". "yes" is missing in notes and
  // comes from general. "none" is in neither group and comes back marked as missing.
  const texts = [
    ['notes', 'title'],
    ['notes', 'yes'],
    ['notes', 'empty'],
    ['', 'title'],
    ['notes', 'none'],
  ].map(([feature, key]) => i18n.get(feature, key));
  expect(texts).toEqual(['Notes', 'Yes', '', 'General', '[MISSING] none']);
  expect([i18n.featureGetter('notes').has('yes'), i18n.has('notes', 'none')]).toEqual([true, false]);
});

it('shows nothing before the first texts, and follows the language', async () => {
  // Does without start(), since the view has to be drawn while the first pack is still
  // outstanding.
  TestBed.configureTestingModule({ imports: [PlatformTestingModule] });
  const feature = { provide: I18N_PIPE_FEATURE, useValue: 'notes' };
  const { host, show } = render(`{{ 'title' | i18n }}`, {}, { imports: [I18nPipeModule], providers: [feature] });
  const http = TestBed.inject(HttpTestingController);
  const i18n = TestBed.inject(I18nFacadeService);
  const load = async (code: string, pack: object) => {
    await vi.advanceTimersByTimeAsync(0);
    http.expectOne(`http://back.end/api/localization/${code}`).flush(pack);
    show();
  };
  expect(host.textContent).toBe('');

  const codes: string[] = [];
  // Reads a text at the moment a code is announced. The last check, "en: Notes", thus proves that
  // the texts are in place before their language is announced.
  i18n.currentLanguage$.subscribe(code => codes.push(`${code}: ${i18n.get('notes', 'title')}`));
  await load('en', english);
  expect(host.textContent).toBe('Notes');

  i18n.switchLanguage('de');
  await load('de', {});
  expect(host.textContent).toBe('Notes');
  // The empty pack left the old text on the screen. Picking the same code again must send a second
  // request, or load() would find none to answer.
  i18n.switchLanguage('de');
  await load('de', { notes: { title: 'Notizen' } });
  expect(host.textContent).toBe('Notizen');
  expect(localStorage.getItem('mp#language')).toBe('de');
  expect(codes[1]).toBe('en: Notes');
});

it('starts in the default language when the chosen one cannot be loaded', async () => {
  localStorage.setItem('mp#language', 'xx');
  const { i18n, answer } = await start();
  // The refusal of "xx" leads straight to the request for "en", with no timer to advance in
  // between.
  answer('xx', null);
  answer('en', english);
  expect([i18n.get('notes', 'title'), i18n.currentLanguage$.value]).toEqual(['Notes', 'en']);

  i18n.switchLanguage('yy');
  await vi.advanceTimersByTimeAsync(0);
  answer('yy', null);
  expect(i18n.get('notes', 'title')).toBe('Notes');
});

it('goes on to the language that the member has picked while another module loads', async () => {
  const { i18n, http } = await start();
  // Unlike expectOne, match() accepts several requests or none, and takes them off the list of
  // open ones. The pattern wants exactly two characters after the slash, so the list of languages
  // is left out.
  const languages = () => http.match(({ url }) => /localization\/..$/.test(url));
  languages()[0].flush(english);
  i18n.switchLanguage('de');
  await vi.advanceTimersByTimeAsync(0);
  // A second facade over the same store, as a lazy module creates one, while the request for "de"
  // is still open.
  TestBed.runInInjectionContext(() => new I18nFacadeService());
  await vi.advanceTimersByTimeAsync(0);
  // Flushing a cancelled request throws, and a newer load may have cancelled an older one.
  for (const request of languages()) if (!request.cancelled) request.flush({ notes: { title: 'Notizen' } });
  expect([i18n.get('notes', 'title'), i18n.currentLanguage$.value]).toEqual(['Notizen', 'de']);
});

it('lets a tester force a language', async () => {
  const { i18n, http, answer } = await start();
  answer('en', english);
  localStorage.setItem('mp-debug-language', 'de');
  await vi.advanceTimersByTimeAsync(1001);
  answer('de', { notes: {} });
  // The forced code is still stored, yet further waiting must not load its pack again. Nor may it
  // be saved as the member's own choice, hence the null below.
  await vi.advanceTimersByTimeAsync(2000);
  http.expectNone('http://back.end/api/localization/de');
  expect([i18n.currentLanguage$.value, localStorage.getItem('mp#language')]).toEqual(['de', null]);
});

// Undefined means that the document stays as it was. "[id=hero].title" searches down to the record
// in blocks and sets its title, while "[ id = hero ]" alone names the id itself, which becomes
// "Neu". "__proto__" is no own property and so names no place.
it.each([
  ['json-lookup://[id=hero].title', { blocks: [{ id: 'hero', title: 'Neu', sub: '' }] }],
  ['json-lookup://blocks.0.title', { blocks: [{ id: 'hero', title: 'Neu', sub: '' }] }],
  ['json-lookup://[ id = hero ]', { blocks: [{ id: 'Neu', title: 'Old', sub: '' }] }],
  ['json-lookup://[id=hero].sub', undefined],
  ['json-lookup://[id=villain].title', undefined],
  ['json-lookup://blocks..title', undefined],
  ['json-lookup://', undefined],
  ['json-lookup://__proto__.title', undefined],
  ['json-path://blocks.0.title', undefined],
  ['title', undefined],
])('translates a document at %j', async (key, translated) => {
  const json = { blocks: [{ id: 'hero', title: 'Old', sub: '' }] };
  const { i18n } = await start();
  // Compares with a fresh literal, because JsonLocator writes into the document it is given: a
  // comparison with json itself could miss an unwanted change.
  expect(i18n.translateJson(json, { [key]: 'Neu' })).toEqual(translated ?? { blocks: [{ id: 'hero', title: 'Old', sub: '' }] });
});
