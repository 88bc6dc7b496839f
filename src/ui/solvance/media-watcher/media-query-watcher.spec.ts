/*
 * Runs the watcher against made-up media queries: `watch` puts one behind `MediaMatcher` before
 * the service is created, because the service asks for its query as it is built.
 */
import { MediaMatcher } from '@angular/cdk/layout';
import { TestBed } from '@angular/core/testing';
import { SolvanceMediaQueryWatcherService } from './media-query-watcher.service';

function watch(query: object) {
  TestBed.configureTestingModule({ providers: [{ provide: MediaMatcher, useValue: { matchMedia: () => query } }] });
  return TestBed.inject(SolvanceMediaQueryWatcherService);
}

it('keeps one listener a component until it disconnects', () => {
  const query = new EventTarget();
  const watcher = watch(query);
  const [page, first, second] = [{}, vi.fn(), vi.fn()];
  const change = () => query.dispatchEvent(new Event('change'));

  watcher.connect(page, first);
  // This second call must be ignored: were the listener replaced instead, the calls counted below
  // would be 0 and 2, not 1 and 1.
  watcher.connect(page, second);
  change();
  watcher.disconnect(page);
  watcher.disconnect(page);
  change();
  watcher.connect(page, second);
  change();
  expect([first, second].map(listener => listener.mock.calls.length)).toEqual([1, 1]);
});

it('makes do with the older call, or with none', () => {
  const addListener = vi.fn();
  const listener = vi.fn();
  watch({ addListener }).connect({}, listener);
  expect(addListener).toHaveBeenCalledWith(listener);

  TestBed.resetTestingModule();
  expect(() => watch({}).connect({}, listener)).not.toThrow();
});
