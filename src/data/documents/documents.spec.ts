import { HttpTestingController } from '@angular/common/http/testing';
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter, Router } from '@angular/router';
import { PlatformTestingModule } from '~/testing/platform';
import type { ToastButton } from '@ionic/core/components';
import { PersonProfileFacadeService, ToastService } from '~/mobile-platform';
import { DocumentFacadeService, DocumentsAcceptanceGuard, DocumentsAcceptanceGuardModule } from './index';

@Component({ template: '' })
class Page {}

const newest = [
  { type: 'terms-of-use', version: 3, variation: 'US:ACME' },
  { type: 'privacy-policy', version: '2', variation: 'US:ACME' },
];
const accepted = [
  { type: 'terms-of-use', version: '3', country: 'US' },
  { country: 'US', version: '2', type: 'privacy-policy' },
];

function start() {
  const tasks = { path: 'tasks', canActivateChild: [DocumentsAcceptanceGuard], children: [{ path: 'list', component: Page }] };
  TestBed.configureTestingModule({
    imports: [PlatformTestingModule, DocumentsAcceptanceGuardModule],
    providers: [
      provideRouter([tasks, { path: 'documents-acceptance', component: Page }, { path: '', pathMatch: 'full', component: Page }]),
    ],
  });
  const http = TestBed.inject(HttpTestingController);
  const profile = TestBed.inject(PersonProfileFacadeService);
  const loadProfile = (acceptedDocs?: unknown) => {
    profile.loadCurrent();
    const request = http.expectOne(({ url }) => url.endsWith('/views/person-profile/current'));
    request.flush({ metadata: { acceptedDocs } }, acceptedDocs ? undefined : { status: 500, statusText: 'broken' });
  };
  const documents = TestBed.inject(DocumentFacadeService);
  const items = () => http.expectOne(({ url }) => url.endsWith('/proxy/plugin/documents/items'));
  return { router: TestBed.inject(Router), http, loadProfile, documents, items };
}

it.each([
  { title: 'accepted', documents: newest, acceptedDocs: accepted, url: '/tasks/list?page=2' },
  { title: 'no documents', documents: [], acceptedDocs: accepted, url: '/tasks/list?page=2' },
  { title: 'another order', documents: newest, acceptedDocs: [...accepted].reverse(), url: '/documents-acceptance' },
  {
    title: 'an older version',
    documents: newest,
    acceptedDocs: [{ ...accepted[0], version: '2' }, accepted[1]],
    url: '/documents-acceptance',
  },
  {
    title: 'one more key',
    documents: newest,
    acceptedDocs: [{ ...accepted[0], _id: 1 }, accepted[1]],
    url: '/documents-acceptance',
  },
])('leads a member with $title to $url', async ({ documents: list, acceptedDocs, url }) => {
  const { router, loadProfile, documents, items } = start();
  const arrived = router.navigateByUrl('/tasks/list?page=2');
  documents.loadNewestDocumentsV2('');
  loadProfile(acceptedDocs);
  expect(router.url).toBe('/');
  const request = items();
  expect(request.request.headers.has('x-kvr-variation')).toBe(false);
  request.flush(list);

  await arrived;
  expect(router.url).toBe(url);
  if (url === '/documents-acceptance') {
    const { extras } = router.lastSuccessfulNavigation()!;
    expect(extras).toMatchObject({ replaceUrl: true, state: { urlToRedirectAfterward: '/tasks/list?page=2' } });
  }
});

it('tells of a profile that cannot be loaded, and goes on when the next try succeeds', async () => {
  const { router, http, loadProfile } = start();
  const toast = vi.spyOn(TestBed.inject(ToastService), 'error').mockResolvedValue();
  const arrived = router.navigateByUrl('/tasks/list');
  await vi.waitFor(() => {
    loadProfile();
    expect(toast).toHaveBeenCalled();
  });

  const [tryAgain] = toast.mock.lastCall?.[1]?.buttons as ToastButton[];
  tryAgain.handler?.();
  http.expectOne(({ url }) => url.endsWith('/views/person-profile/current')).flush({ metadata: {} });
  await arrived;
  expect(router.url).toBe('/tasks/list');
});

it('loads one document for requests of one tick, and keeps what it has after a failure', () => {
  vi.useFakeTimers();
  const { http, documents } = start();
  const shown = vi.fn();
  documents.documentV2$.subscribe(shown);
  const ask = (type: string) => {
    documents.loadDocumentV2(type, 'en', 'DE:SSO');
    vi.advanceTimersByTime(0);
  };
  documents.loadDocumentV2('privacy-policy', 'en', '');
  ask('terms-of-use');
  vi.advanceTimersByTime(101);
  const request = http.expectOne(({ url }) => url.endsWith('/proxy/plugin/documents/item'));
  expect(request.request.params.toString()).toBe('type=terms-of-use&language=en');
  expect(request.request.headers.get('x-kvr-variation')).toBe('DE:SSO');
  request.flush({ body: 'Terms' });

  ask('terms-of-use');
  vi.advanceTimersByTime(101);
  http.expectOne(({ url }) => url.endsWith('/proxy/plugin/documents/item')).flush('', { status: 500, statusText: 'broken' });
  expect(shown).toHaveBeenLastCalledWith(expect.objectContaining({ body: 'Terms' }));
  documents.resetDocumentData('terms-of-use', 'DE:SSO');
  expect(shown).toHaveBeenLastCalledWith(undefined);
  vi.useRealTimers();
});
