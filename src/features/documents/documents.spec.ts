/*
 * Tests the three document pages through the real router and store, with HTTP requests answered by
 * hand. open() fills the store, navigates to an address and returns helpers for reading and
 * pressing. The tests follow the acceptance up to the next page, the loading of a document per
 * language, and the recovery of each page from a failed load.
 */
import { Location } from '@angular/common';
import { HttpTestingController } from '@angular/common/http/testing';
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { Store } from '@ngrx/store';
import { DocumentsActions, DocumentStoreModule } from '~/data/documents';
import {
  I18nActions,
  I18nFacadeService,
  PersonProfileActions,
  PersonProfileStoreModule,
  type PersonProfile,
} from '~/mobile-platform';
import { tryFeature } from '~/testing/feature';
import { userOf } from '~/testing/user';
import { DocumentsAcceptanceModule, LegalModule, SingleDocumentModule } from './index';

/**
 * Stands in for every address outside the document pages, so that a redirect has somewhere to
 * arrive.
 */
@Component({ template: 'another page' })
class AnotherPage {}

/**
 * The version is a number here, and the country is part of the variation. The stored form differs:
 * version 3 of US:ACME becomes version '3' with country 'US'.
 */
const terms = { type: 'terms-of-use', version: 3, variation: 'US:ACME' };
const privacy = { type: 'privacy-policy', version: 2, variation: 'US:ACME' };
/**
 * Holds an older acceptance that must be replaced, and a name that must survive the patch.
 */
const metadata = { firstName: 'Ada', acceptedDocs: [{ type: 'terms-of-use', version: '1', country: 'US' }] };

async function open(url: string, newest = [terms, privacy], state?: object) {
  TestBed.configureTestingModule({
    imports: [PersonProfileStoreModule],
    providers: [
      provideRouter([
        { path: 'documents-acceptance', loadChildren: () => DocumentsAcceptanceModule },
        { path: 'account/legal', loadChildren: () => LegalModule },
        { path: 'registration/single-document/:id', loadChildren: () => SingleDocumentModule },
        { path: '**', component: AnotherPage },
      ]),
    ],
  });
  const feature = tryFeature(DocumentStoreModule);
  TestBed.inject(I18nFacadeService).isReady$.next(true);
  const store = TestBed.inject(Store);
  // The store is filled before the navigation, because the acceptance page reads the newest
  // documents synchronously when it is created.
  store.dispatch(DocumentsActions.loadNewestDocumentsV2Success({ payload: newest }));
  store.dispatch(PersonProfileActions.loadCurrentSuccess({ data: { metadata } as PersonProfile }));

  const harness = await RouterTestingHarness.create();
  // The state ends up in the browser history, from where the acceptance page takes the address to
  // go on to.
  await TestBed.inject(Router).navigateByUrl(url, { state });
  const show = () => harness.detectChanges();
  show();
  const host = harness.fixture.nativeElement as HTMLElement;
  return { ...feature, ...userOf({ host, show }), host, show, store, path: () => TestBed.inject(Location).path() };
}

describe('the acceptance page', () => {
  const accept = (screen: Awaited<ReturnType<typeof open>>) => {
    // The button has to be locked until the box is ticked.
    expect(screen.canPress('document-acceptance: continue')).toBe(false);
    screen.host.querySelector<HTMLElement>('input[type=checkbox]')!.click();
    screen.show();
    screen.press('document-acceptance: continue');
  };

  it('records the newest documents in the form that the guard compares, then goes on to where the member was going', async () => {
    const screen = await open('/documents-acceptance', undefined, { urlToRedirectAfterward: '/tasks/list' });
    accept(screen);
    const [patch] = await vi.waitFor(() => {
      // match() removes the requests it returns from the open ones, so the patch is kept here to
      // be answered later.
      const patches = TestBed.inject(HttpTestingController).match(({ method }) => method === 'PATCH');
      expect(patches).toHaveLength(1);
      return patches;
    });
    const acceptedDocs = [
      { type: 'terms-of-use', version: '3', country: 'US' },
      { type: 'privacy-policy', version: '2', country: 'US' },
    ];
    expect(patch.request.body).toEqual({ metadata: { ...metadata, acceptedDocs } });
    // The answer is still outstanding, so the page must not have moved on yet.
    expect(screen.path()).toBe('/documents-acceptance');
    patch.flush({ ...metadata, acceptedDocs });
    await vi.waitFor(() => expect(screen.path()).toBe('/tasks/list'));
  });

  it('stays and says so when the acceptance could not be stored, and can be tried again', async () => {
    const screen = await open('/documents-acceptance', undefined, { urlToRedirectAfterward: '/tasks/list' });
    const patch = () => vi.waitUntil(() => TestBed.inject(HttpTestingController).match(({ method }) => method === 'PATCH')[0]);
    accept(screen);
    (await patch()).flush('', { status: 500, statusText: 'broken' });
    await vi.waitFor(() => expect(screen.noticed()).toContain('bad : something-went-wrong'));
    expect(screen.path()).toBe('/documents-acceptance');
    // The box is still ticked after the failure, so pressing the button again is enough to send a
    // second patch.
    screen.press('document-acceptance: continue');
    (await patch()).flush(metadata);
    await vi.waitFor(() => expect(screen.path()).toBe('/tasks/list'));
  });

  it('keeps what was accepted before when there is nothing to accept', async () => {
    const screen = await open('/documents-acceptance', []);
    accept(screen);
    // No target was given in the state, so this is the default page.
    await vi.waitFor(() => expect(screen.path()).toBe('/page/dashboard'));
    TestBed.inject(HttpTestingController).expectNone(({ method }) => method === 'PATCH');
  });
});

it.each([
  ['/registration/single-document/terms-of-use;variation=DE:SSO', 'DE:SSO'],
  ['/account/legal/single-document/terms-of-use', null],
])('shows the document at %s, and again in another language', async (url, variation) => {
  // The first address carries the variation as a matrix parameter, which has to arrive as a
  // header. The second has none, and the header must then be absent, which get() reports as null.
  const screen = await open(url);
  for (const language of ['en', 'de']) {
    const request = await vi.waitFor(() => {
      // Other GET requests may be taken along, so the one for the document is picked by the end of
      // its address.
      const [found] = screen.take('GET').filter(({ request }) => request.url.endsWith('/documents/item'));
      expect(found).toBeDefined();
      return found;
    });
    expect(request.request.params.toString()).toBe(`type=terms-of-use&language=${language}`);
    expect(request.request.headers.get('x-kvr-variation')).toBe(variation);
    request.flush({ body: `<p>Terms in ${language}</p>` });
    screen.show();
    expect(screen.text()).toContain('single-document: terms-of-use');
    expect(screen.text()).toContain(`Terms in ${language}`);
    // Switches the language to German. After the first round this causes the second request, which
    // the next round expects with language=de.
    screen.store.dispatch(I18nActions.loadSuccess({ language: 'de', data: { general: { ok: 'OK' } } }));
  }
});

it.each([
  { url: '/account/legal', path: '/item-types', answer: [{ code: 'privacy' }], text: 'legal: privacy' },
  { url: '/account/legal/single-document/terms', path: '/item', answer: { body: '<p>You agree.</p>' }, text: 'You agree.' },
  { url: '/documents-acceptance', path: '/items', answer: [terms], text: 'document-acceptance: terms-of-use' },
])('$url says that it could not be loaded, and tries again', async ({ url, path, answer, text }) => {
  const screen = await open(url, []);
  // Comparing the end of the address keeps the three endpoints apart, since /item is also the
  // start of /items and /item-types.
  const ask = () => vi.waitUntil(() => screen.take('GET').find(({ request }) => request.url.endsWith(`documents${path}`)));
  // The class of the acceptance page starts no load itself, so the test does it in its place.
  if (url === '/documents-acceptance') screen.store.dispatch(DocumentsActions.loadNewestV2Documents({ variation: '' }));
  // The request succeeds, but its body has the wrong shape. That has to count as a failed load as
  // well.
  (await ask()).flush({ unexpected: true });
  // Another page that closes now clears the store.
  screen.store.dispatch(DocumentsActions.documentTypeReset());
  screen.show();
  // The failure must still be visible after the reset above, which concerns the document types.
  expect(screen.text()).toContain('something-went-wrong');
  screen.host.querySelector<HTMLElement>('app-load-failed button')?.click();
  (await ask()).flush(answer);
  screen.show();
  expect(screen.text()).toContain(text);
});
