/*
 * Follows lists of choices from the server's answer to the finished items, and checks what ends
 * such a stream and what does not. HTTP answers are given by hand, while the language pack or an
 * outage is fed straight into the facade or the store.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { PlatformTestingModule } from '~/testing/platform';
import { MAINTENANCE_ERROR } from '~/util';
import { ConfigurationActions } from '../configurations';
import { I18nFacadeService } from '../translations';
import { ValueListService } from './index';

function start() {
  localStorage.clear();
  TestBed.configureTestingModule({ imports: [PlatformTestingModule] });
  // Takes the one open request for the list. A second call succeeds only if a new request has gone
  // out since.
  const answer = () =>
    TestBed.inject(HttpTestingController).expectOne(request => request.url.endsWith('/gender-list/value-list'));
  return { lists: TestBed.inject(ValueListService), i18n: TestBed.inject(I18nFacadeService), answer };
}

it('gives the keys of the back end the texts of the language', () => {
  const { lists, i18n, answer } = start();
  const seen: unknown[] = [];
  lists.list$('gender-list').subscribe(items => seen.push(items));
  const other = vi.fn();
  // Asks for the same list again. As answer() accepts just one request, this also proves that both
  // subscribers share it.
  lists.listValue$('gender-list', 'other').subscribe(other);
  answer().flush({ config: ['female', 'other'] });
  // Has no text for "other", so that item falls back to its key.
  i18n.languagePack$.next({ 'gender-list': { female: 'Weiblich' } });

  expect(seen[0]).toEqual([]);
  expect(seen.at(-1)).toEqual([
    { key: 'female', value: 'Weiblich' },
    { key: 'other', value: 'other' },
  ]);
  expect(other).toHaveBeenLastCalledWith('other');
});

// The second answer succeeds as a request, but its config is an object and no array, which the
// service turns into a TypeError.
it.each([
  { answered: 'a refusal', status: 404, body: '' },
  { answered: 'no list', status: 200, body: { config: { female: 1 } } },
])('fails after $answered, and tries again for who asks later', ({ status, body }) => {
  const { lists, answer } = start();
  const failed = vi.fn();
  const later = vi.fn();
  lists.list$('gender-list').subscribe({ error: failed });
  answer().flush(body, { status, statusText: `${status}` });
  expect(failed).toHaveBeenCalledOnce();
  // The failed subject can emit nothing more, so the service puts a new one in its place and
  // passes over the cached configuration.
  lists.list$('gender-list').subscribe(later);
  answer().flush({ config: ['other'] });
  expect(later).toHaveBeenLastCalledWith([{ key: 'other', value: 'other' }]);
});

it('survives an outage', () => {
  const { lists } = start();
  const seen = vi.fn();
  const failed = vi.fn();
  lists.list$('gender-list').subscribe({ next: seen, error: failed });
  const lookup = { feature: 'gender-list', type: 'value-list' };
  const store = TestBed.inject(Store);
  // Unlike the 404 above, this error must not reach the list: once failed, its subject could not
  // deliver the success that follows.
  store.dispatch(ConfigurationActions.loadFailed({ lookup, error: MAINTENANCE_ERROR }));
  store.dispatch(ConfigurationActions.loadSuccess({ lookup, config: { config: ['other'] } }));
  expect(failed).not.toHaveBeenCalled();
  expect(seen).toHaveBeenLastCalledWith([{ key: 'other', value: 'other' }]);
});
