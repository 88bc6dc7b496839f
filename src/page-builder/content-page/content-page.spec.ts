/*
 * Opens the content page at real router addresses, answers its requests by hand, and checks what
 * it draws and when it asks again. Most tests call `open`, then answer the page's configuration
 * first and the layout second, because the layout's address comes from the `featureId` in the
 * first answer. Drawing settles asynchronously, so outcomes are polled, while requests are mostly
 * checked at once. `http` and `harness` are shared by the helpers and hold the current test's
 * objects, so a helper that reads them works only after they are set. The last test sets them
 * itself, since it must act before the page's code has arrived.
 */
import { HttpTestingController, type TestRequest } from '@angular/common/http/testing';
import { Component, importProvidersFrom, NgModule } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router, type Route } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { provideIonicAngular } from '@ionic/angular/provide';
import { createReducer, on, Store, StoreModule } from '@ngrx/store';
import { I18nActions, PluginsActions, PluginsStoreModule, reloadContentPage, VARIATION_PROVIDER } from '~/mobile-platform';
import { PlatformTestingModule } from '~/testing/platform';
import { OstrelOSModule } from '~/ui/ostrelos';
import { IN_BACKGROUND } from '~/util';
import { DynamicComponentLoaderModule, QuarlManifestManagerService, QuarlModule, type PageComponent } from '~/widget-core';
import { BehaviorSubject } from 'rxjs';
import { By } from '@angular/platform-browser';
import { loadContentPageModule, PagePreparationService } from '../index';
import type { PageConfig } from './page-config';

/**
 * Gives the queries a store to read: `weather.now` is 'sun' until a `reloadContentPage` action
 * changes it.
 */
const weather = createReducer(
  { now: 'sun' },
  on(reloadContentPage, () => ({ now: 'rain' })),
);

@Component({ template: 'A card' })
class Card {}

/**
 * The module that a manifest's `loadChildren` resolves to. `forChild` ties it to `Card`, whose
 * text 'A card' shows that the block was really drawn.
 */
@NgModule({ imports: [DynamicComponentLoaderModule.forChild(Card)] })
class CardBundle {}

let http: HttpTestingController;
let harness: RouterTestingHarness;

/**
 * Must run before the first `TestBed.inject`, since the testing module can't be configured once it
 * has been instantiated. The route is a parameter so that a test can delay the page's code.
 */
function configure(route: Route): void {
  TestBed.configureTestingModule({
    imports: [PlatformTestingModule, PluginsStoreModule, StoreModule.forFeature('weather', weather)],
    providers: [
      provideIonicAngular(),
      provideRouter([route]),
      importProvidersFrom(OstrelOSModule.forRoot(), QuarlModule.forRoot(), DynamicComponentLoaderModule.forRootDeferred()),
    ],
  });
}

/**
 * Returns when the navigation has ended. Requests sent by then wait in the testing controller, so
 * fetching it last loses none. Without `autoDetectChanges`, later answers would not be drawn.
 */
async function open(path: string): Promise<void> {
  configure({ path: 'page', loadChildren: loadContentPageModule });
  harness = await RouterTestingHarness.create(path);
  harness.fixture.autoDetectChanges();
  http = TestBed.inject(HttpTestingController);
}

/**
 * Layouts name this block by the type `card`, while its manifest is registered as `card-widget`.
 * Needs a configured TestBed; another loader can be passed to count calls or to fail.
 */
function addCard(loadChildren = () => Promise.resolve(CardBundle)): void {
  const widgets = TestBed.inject(QuarlManifestManagerService);
  widgets.registerManifest({ componentId: 'card-widget', path: 'card-widget', loadChildren });
  widgets.doneLoading();
}

/**
 * Fails unless exactly one open request ends in `path`, query included, so it also rules out
 * duplicates. The request found is taken off the list: a second call for the same path succeeds
 * only if the page has asked again.
 */
function asked(path: string): TestRequest {
  return http.expectOne(({ urlWithParams }) => urlWithParams.endsWith(path));
}

const missing = { status: 404, statusText: 'Not found' };
/**
 * These three are functions because the page replaces its elements as it changes; `expect.poll`
 * calls them afresh until the outcome is right.
 */
const text = (): string | undefined => harness.routeNativeElement?.textContent?.trim();
const spacer = () => harness.routeNativeElement?.querySelector<HTMLElement>('.content-page__safe-area');
const renderer = (): PageComponent | undefined =>
  harness.fixture.debugElement.query(By.css('quarl-renderer'))?.componentInstance as PageComponent | undefined;

beforeEach(() => localStorage.clear());

// Each row holds a name, the configured `data` and the value the renderer must get. With `?id=7`,
// the query `id & "!"` gives '7!', and `none` finds nothing, which becomes an empty record. Among
// several sources, '((' doesn't compile and gives {}, a plug-in that is off gives undefined
// without a request, and sources without a type to load give null.
it.each<[string, PageConfig['data'], unknown]>([
  ['nothing', undefined, {}],
  ['null', null as never, {}],
  ['no data', { type: 'none' }, {}],
  ['the app state', { type: 'state', stateQuery: 'weather.now' }, 'sun'],
  ['the address', { type: 'params', urlQuery: 'id & "!"' }, '7!'],
  ['what the address lacks', { type: 'params', urlQuery: 'none' }, {}],
  ['no sources', { type: 'advanced' }, {}],
  [
    'several sources',
    {
      type: 'advanced',
      sources: [
        { key: 'weather', data: { type: 'state', stateQuery: 'weather' } },
        { key: 'broken', data: { type: 'params', urlQuery: '((' } },
        { key: 'off', data: { type: 'api', proxy: 'a', queryParams: null as never, enabledForPlugins: ['social'] } },
        { key: 'gone', data: { type: 'configuration', configType: 'value-list', featureId: 'none' } },
        { key: 'other', data: { type: 'none' } },
        { key: 'empty', data: null as never },
      ],
    },
    { weather: { now: 'sun' }, broken: {}, off: undefined, gone: undefined, other: null, empty: null },
  ],
])('draws a page over %s', async (_, data, expected) => {
  await open('/page/home?id=7');
  asked('/home/page').flush({ config: { featureId: 'layout', data } });
  // Only the row with the `gone` source asks for this, so `match` is used, which accepts zero
  // requests where `asked` would fail.
  http.match(({ url }) => url.endsWith('/none/value-list')).forEach(request => request.flush('', missing));
  // The layout comes as JSON text here and as a list in other tests; both forms are accepted. An
  // empty one is still drawn, since waiting is told by the identity of `awaitedLayout`, not by its
  // length.
  asked('/layout/quarl').flush({ config: '[]' });
  await expect.poll(renderer).toBeDefined();
  expect(renderer()?.data).toEqual(expected);
});

it('asks the proxy when its plug-in is switched on, and does without an answer', async () => {
  await open('/page/home?id=7');
  // With `?id=7` the second query has no result, so `x` is left out and the address ends in
  // `?id=7`.
  const queryParams = [
    { param: 'id', query: 'id' },
    { param: 'x', query: 'none' },
  ];
  // The nulls in both lists must not keep the request from being made. The colons in `proxy`
  // become slashes: `a:b:c` is asked for as `a/b/c`.
  const data = { type: 'api', proxy: 'a:b:c', queryParams: [null, ...queryParams], enabledForPlugins: [null, 'social'] };
  asked('/home/page').flush({ config: { featureId: 'layout', data: { type: 'advanced', sources: [{ key: 'news', data }] } } });
  asked('/layout/quarl').flush({ config: [] });
  const store = TestBed.inject(Store);
  store.dispatch(PluginsActions.loadStatusSuccess({ data: { social: true } }));
  expect(asked('/api/proxy/a/b/c?id=7').request.headers.get('x-kvr-app-id')).toBe('tallivo-care');
  // Any change of the plug-in status starts the source anew and drops its unanswered request, so
  // the same address is asked for a second time.
  store.dispatch(PluginsActions.loadStatusSuccess({ data: { social: true, faq: true } }));
  asked('/api/proxy/a/b/c?id=7').flush('', missing);
  await expect.poll(renderer).toBeDefined();
  expect(renderer()?.data).toEqual({ news: undefined });
});

it('shows the layout in the language of the member, also after a switch', async () => {
  await open('/page/home');
  asked('/home/page').flush({ config: { featureId: 'layout', partialPage: true, class: 'wide' } });
  addCard();
  const card = { id: 'hello', type: 'card', options: { title: 'Hello' }, items: {} };
  asked('/layout/quarl').flush({ config: [card] });
  const shown = (): unknown => renderer()?.slotConfig['page'][0].options['title'];
  await expect.poll(shown).toBe('Hello');
  expect(harness.routeNativeElement?.querySelector('.wide')).not.toBeNull();
  expect(spacer()).toBeNull();

  const store = TestBed.inject(Store);
  // Both packs carry the same language code, so the new texts alone must change the title. The
  // second round also shows that translation starts from the configured layout, not from the text
  // put in before.
  for (const hello of ['Hallo', 'Bonjour']) {
    const terms = { layout: { 'json-lookup://[id=hello].options.title': hello } };
    store.dispatch(I18nActions.loadSuccess({ data: terms, language: 'xx' }));
    await expect.poll(shown).toBe(hello);
  }
});

it('begins below the status bar in its own colour, unless the header does', async () => {
  document.body.style.setProperty('--ion-safe-area-top', '47px');
  await open('/page/home');
  asked('/home/page').flush({ config: { featureId: 'layout', style: 'background: rgb(1, 2, 3)' } });
  asked('/layout/quarl').flush({ config: [] });
  await expect.poll(() => spacer()?.offsetHeight).toBe(47);
  expect(getComputedStyle(spacer()!.parentElement!).backgroundColor).toBe('rgb(1, 2, 3)');

  // The header stands outside the page, and the height is read at once, without a poll: the room
  // must vanish as soon as a header is there.
  const app = harness.fixture.nativeElement as HTMLElement;
  app.insertAdjacentHTML('beforebegin', '<app-header><ion-header></ion-header></app-header>');
  expect(spacer()?.offsetHeight).toBe(0);
  // Header and property lie outside the fixture, so TestBed would leave them behind for later
  // tests.
  document.querySelector('app-header')?.remove();
  document.body.style.removeProperty('--ion-safe-area-top');
});

it('says what failed, until a reload succeeds', async () => {
  await open('/page/home');
  const store = TestBed.inject(Store);
  asked('/home/page').flush('', missing);
  await expect.poll(text).toBe('Page not found');

  // A reload that names another page must leave this one alone; one without a name applies to the
  // page that is open.
  store.dispatch(reloadContentPage('other'));
  http.expectNone(({ url }) => url.endsWith('/home/page'));
  store.dispatch(reloadContentPage());
  asked('/home/page').flush({ config: { featureId: 'layout' } });
  asked('/layout/quarl').flush('', { status: 500, statusText: 'broken' });
  await expect.poll(text).toBe('Something went wrong');

  // The router harness doesn't run Ionic's page lifecycle, so the hook is called by hand. Entering
  // the page again must repeat the failed layout request.
  harness.fixture.debugElement.query(By.css('mp-content-page')).componentInstance.ionViewWillEnter();
  asked('/layout/quarl').flush({ config: [] });
  await expect.poll(renderer).toBeDefined();
  expect(text()).toBe('');
});

it('asks by itself for what failed, unseen, and only while it is in front', async () => {
  await open('/page/home');
  const page = harness.routeNativeElement!;
  // Ionic's own outlet would set this class; the harness uses Angular's, so the test sets it
  // before it sends lifecycle events.
  page.classList.add('ion-page');
  const news = { key: 'news', data: { type: 'api' as const, proxy: 'news' } };
  // A source that starts anew cancels its unanswered request, which `match` would still list.
  // Leaving those out keeps the counts to requests that are really awaited.
  const requests = (path: string): TestRequest[] =>
    http.match(({ url }) => url.endsWith(path)).filter(({ cancelled }) => !cancelled);
  const broken = { status: 500, statusText: 'broken' };
  // Listed in the order in which they can be answered, as layout and data are asked for only once
  // the configuration is known. Each request fails twice and succeeds at the third try.
  for (const [path, answer] of [
    ['/home/page', { config: { featureId: 'layout', data: { type: 'advanced', sources: [news] } } }],
    ['/layout/quarl', { config: [] }],
    ['/proxy/news', { title: 'Sun' }],
  ] as const) {
    const [first] = requests(path);
    expect(first.request.context.get(IN_BACKGROUND)).toBe(false);
    first.flush('', broken);

    // Once the page is left, a returning network must not trigger a request. Entering again
    // triggers exactly one, in the background, and after another failure the network's return is
    // enough, as the page is in front.
    page.dispatchEvent(new Event('ionViewDidLeave'));
    window.dispatchEvent(new Event('online'));
    expect(requests(path)).toEqual([]);
    page.dispatchEvent(new Event('ionViewWillEnter'));
    const [second, ...more] = requests(path);
    expect([second.request.context.get(IN_BACKGROUND), more]).toEqual([true, []]);
    second.flush('', broken);
    window.dispatchEvent(new Event('online'));
    requests(path)[0].flush(answer);
  }
  await expect.poll(() => renderer()?.data).toEqual({ news: { title: 'Sun' } });
});

it('shows that it waits for its layout, and says when an answer holds none', async () => {
  await open('/page/home');
  asked('/home/page').flush({ unexpected: true });
  await expect.poll(text).toBe('Something went wrong');

  TestBed.inject(Store).dispatch(reloadContentPage());
  asked('/home/page').flush({ config: { featureId: 'layout' } });
  const waits = (): unknown => harness.routeNativeElement?.querySelector('ostrel-icon');
  await expect.poll(waits).not.toBeNull();
  asked('/layout/quarl').flush({ unexpected: true });
  await expect.poll(text).toBe('Something went wrong');
});

it('says that there are no blocks to draw with, until there are', async () => {
  await open('/page/home');
  asked('/home/page').flush({ config: { featureId: 'layout' } });
  asked('/layout/quarl').flush({ config: [] });
  await expect.poll(renderer).toBeDefined();
  const widgets = TestBed.inject(QuarlManifestManagerService);
  // The list of widgets fails after the page was drawn, so the message must replace the drawing;
  // `doneLoading` brings it back without any new answer from the back end.
  widgets.failLoading({ status: 500 });
  await expect.poll(text).toBe('Something went wrong');
  widgets.doneLoading();
  await expect.poll(renderer).toBeDefined();
});

it('says that none of its blocks came, until the network is back', async () => {
  await open('/page/home');
  let isOnline = false;
  // Reads `isOnline` at every call, so a repeated attempt can succeed where the first was
  // rejected.
  addCard(() => (isOnline ? Promise.resolve(CardBundle) : Promise.reject(new Error('No network'))));
  asked('/home/page').flush({ config: { featureId: 'layout' } });
  asked('/layout/quarl').flush({ config: [{ id: 'a', type: 'card', options: {} }] });
  await expect.poll(text).toBe('Something went wrong');

  isOnline = true;
  window.dispatchEvent(new Event('online'));
  await expect.poll(text).toBe('A card');
});

it('draws nothing of the page before', async () => {
  await open('/page/home');
  asked('/home/page').flush({ config: { featureId: 'layout' } });
  asked('/layout/quarl').flush({ config: [] });
  await expect.poll(renderer).toBeDefined();
  await TestBed.inject(Router).navigateByUrl('/page/other');
  // The request may come a little after the navigation has ended; `asked` throws until it is
  // there, and `waitFor` tries again. The answer names no feature, so a renderer that remained
  // could only show the former page.
  (await vi.waitFor(() => asked('/other/page'))).flush({ config: {} });
  await expect.poll(renderer).toBeUndefined();
});

it('asks for a page once its member has signed in, while profile and code are on their way, and again when the company is known', async () => {
  const variation$ = new BehaviorSubject('');
  const isSignedIn$ = new BehaviorSubject(false);
  let arrive = (): void => undefined;
  // Takes the resolver out of the promise, so that the test decides when the page's code arrives.
  const code = new Promise<void>(done => (arrive = done));
  TestBed.overrideProvider(VARIATION_PROVIDER, { useValue: { variation$: () => variation$ } });
  configure({ path: 'page', loadChildren: () => code.then(loadContentPageModule) });
  http = TestBed.inject(HttpTestingController);
  const loadCard = vi.fn(() => Promise.resolve(CardBundle));
  addCard(loadCard);
  // Must come before the navigation, whose `NavigationStart` event would otherwise be missed.
  TestBed.inject(PagePreparationService).start(isSignedIn$);
  // Not awaited here: the navigation can't end before `arrive` is called, and all preparation is
  // checked in between.
  const opened = RouterTestingHarness.create('/page/home');

  http.expectNone(({ url }) => url.includes('/configurations/'));
  isSignedIn$.next(true);
  const page = { config: { featureId: 'layout' } };
  const layout = { config: [{ id: 'a', type: 'card', options: {} }] };
  asked('/home/page').flush(page);
  asked('/layout/quarl').flush(layout);
  expect(loadCard).toHaveBeenCalledOnce();

  // The shared layout stream is still subscribed and asks again for the new company. The
  // configuration is asked for again only when the page itself opens, because preparation stopped
  // listening after its first value.
  variation$.next('US:ACME');
  asked('/layout/quarl').flush(layout);
  arrive();
  harness = await opened;
  harness.fixture.autoDetectChanges();
  asked('/home/page').flush(page);
  await expect.poll(renderer).toBeDefined();
  // The opened page must take over the layout that is already loaded instead of asking for it a
  // third time.
  http.expectNone(({ url }) => url.includes('/configurations/'));
});
