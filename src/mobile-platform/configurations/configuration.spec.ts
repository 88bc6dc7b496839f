import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { PlatformTestingModule } from '~/testing/platform';
import { BehaviorSubject } from 'rxjs';
import { VARIATION_PROVIDER } from '../api/platform.config';
import { SessionActions } from '../session/session';
import { VariationsService } from '../variations/variations.service';
import { configOrError, ConfigurationFacadeService, readyConfig, type ConfigurationLookup, type Configurations } from './index';

const page: ConfigurationLookup = { feature: 'dashboard', type: 'page' };
const cached = (key: string): string | null => localStorage.getItem(`mp#c2#tallivo-care#${key}`);

let variation$: BehaviorSubject<string>;
let http: HttpTestingController;

function start({ variation = '' } = {}) {
  variation$ = new BehaviorSubject(variation);
  TestBed.configureTestingModule({
    imports: [PlatformTestingModule],
    providers: [{ provide: VARIATION_PROVIDER, useValue: { variation$: () => variation$ } }],
  });
  http = TestBed.inject(HttpTestingController);
  const facade = TestBed.inject(ConfigurationFacadeService);
  let configs: Configurations = {};
  facade.allConfigurations$.subscribe(all => (configs = all));
  return { facade, variations: TestBed.inject(VariationsService), configs: () => configs };
}

const asked = (lookup = page) =>
  http.expectOne(request => request.url.endsWith(`/configurations/my/${lookup.feature}/${lookup.type}`));
const watch = (variations: VariationsService, lookup = page): unknown[] => {
  const seen: unknown[] = [];
  variations
    .configuration$(lookup)
    .pipe(readyConfig())
    .subscribe(config => seen.push(config));
  return seen;
};

beforeEach(() => localStorage.clear());
afterEach(() => {
  vi.restoreAllMocks();
  localStorage.clear();
});

it('keeps one entry per lookup, in the store and on the phone', () => {
  const { facade, configs } = start({ variation: 'US:ACME' });

  facade.loadConfiguration({ ...page, key: 'a:b' });
  const request = asked();
  expect(request.request.params.get('key')).toBe('a:b');
  request.flush({ config: { title: 'A' } });
  expect(configs()).toEqual({ 'dashboard:page:a:b': { isLoading: false, error: undefined, config: { title: 'A' } } });
  expect(cached('dashboard:page:a:b')).toBe('{"title":"A"}');

  facade.loadConfiguration({ ...page, key: 'a:b' });
  asked().flush({ config: null });
  expect(configs()['dashboard:page:a:b'].config).toBeUndefined();
  expect(cached('dashboard:page:a:b')).toBeNull();
});

it('takes the answer to the newest of equal lookups, and those of different ones side by side', () => {
  const { facade, configs } = start();
  facade.loadConfiguration(page);
  const [first] = http.match(() => true);
  facade.loadConfiguration(page);
  facade.loadConfiguration({ feature: 'other', type: 'page' });

  expect(first.cancelled).toBe(true);
  asked({ feature: 'other', type: 'page' }).flush({ config: 2 });
  asked().flush({ config: 1 });
  expect(Object.values(configs()).map(({ config }) => config)).toEqual([2, 1].reverse());
});

it('sends the secret in its header', () => {
  start().facade.loadConfiguration({ ...page, secret: { company: { code: 'ACME' } } });
  expect(asked().request.headers.get('x-kvr-secret')).toBe('{"company":{"code":"ACME"}}');
});

it('does without a storage that is full', () => {
  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(function (this: Storage) {
    if (this === localStorage) throw new DOMException('full', 'QuotaExceededError');
  });
  const { variations } = start({ variation: 'US:ACME' });
  const seen = watch(variations);
  asked().flush({ config: 1 });
  expect(seen).toEqual([1]);
});

it('shows the last launch at once, and keeps it when the fresh load fails', () => {
  localStorage.setItem('mp#c2#tallivo-care#dashboard:page:', '{"title":"old"}');
  localStorage.setItem('mp#c2#tallivo-care#broken:page:', '{');
  localStorage.setItem('mp#c2#other-app#dashboard:page:', '{"title":"foreign"}');
  const { variations, configs } = start();
  expect(Object.keys(configs())).toEqual(['dashboard:page:']);

  const report = vi.fn();
  const seen: unknown[] = [];
  variations
    .configuration$(page)
    .pipe(configOrError(report))
    .subscribe(config => seen.push(config));
  expect(seen).toEqual([{ title: 'old' }]);

  asked().flush('', { status: 500, statusText: 'broken' });
  expect(seen).toEqual([{ title: 'old' }]);
  expect(report).not.toHaveBeenCalled();
});

it('shares one stream per lookup, and asks again only after a failure', () => {
  const { variations } = start();
  const first = variations.configuration$(page);
  expect(variations.configuration$({ ...page, secret: {} })).toBe(first);

  asked().flush('', { status: 404, statusText: 'none' });
  expect(variations.configuration$(page)).not.toBe(first);
  asked().flush({ config: 1 });
});

it('hands out copies that may be changed', () => {
  const { variations, configs } = start();
  const copy$ = variations.configuration$<{ title: string }>(page, true);
  asked().flush({ config: { title: 'A' } });
  copy$.value.config!.title = 'B';
  expect(configs()['dashboard:page:'].config).toEqual({ title: 'A' });
});

it('tells widget bundles who they work for', () => {
  start();
  const context = () => ['jwtPath', 'client', 'api', 'appId', 'variation'].map(key => sessionStorage.getItem(key));
  expect(context()).toEqual(['auth_token', 'app', 'http://back.end/api', 'tallivo-care', '']);
  variation$.next('US:ACME');
  expect(context()[4]).toBe('US:ACME');
});

it('never shows one company the pages of another', () => {
  const { variations, configs } = start({ variation: 'US:ACME' });
  const seen = watch(variations);
  asked().flush({ config: 'for ACME' });
  const left = { feature: 'left', type: 'page' };
  variations.configuration$(left);
  asked(left).flush({ config: 'for ACME, too' });

  variation$.next('DE:SSO');
  expect(seen.at(-1)).toBeUndefined();
  expect(Object.keys(configs())).toEqual(['dashboard:page:']);
  expect(cached('dashboard:page:')).toBeNull();
  asked().flush({ config: 'for SSO' });
  expect(seen.at(-1)).toBe('for SSO');

  expect(variations.configuration$(left).value).toEqual({ isLoading: true, error: undefined });
});

it('keeps no page on the phone before it is known whose company it is of', () => {
  const { facade } = start();
  const load = () => {
    facade.loadConfiguration(page);
    asked().flush({ config: 'for whom?' });
    return cached('dashboard:page:');
  };
  expect(load()).toBeNull();
  variation$.next('US:ACME');
  expect(load()).not.toBeNull();
  localStorage.clear();
  variation$.next('');
  expect(load()).toBeNull();
});

it('forgets a member who signs out, and what was still being loaded for them', () => {
  const { variations, configs } = start({ variation: 'US:ACME' });
  const seen = watch(variations);
  const late = asked();
  TestBed.inject(Store).dispatch(SessionActions.signedOut({}));
  expect(late.cancelled).toBe(true);
  expect(configs()).toEqual({});

  variation$.next('');
  variation$.next('US:ACME');
  asked().flush({ config: 'again' });
  expect(seen.at(-1)).toBe('again');
});
