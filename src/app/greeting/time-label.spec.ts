import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { I18nActions } from '~/mobile-platform';
import { PlatformTestingModule } from '~/testing/platform';
import { TimeLabelModule } from './time-label.module';
import { timeLabelFeature } from './time-label.store';

beforeEach(() => localStorage.clear());
afterEach(() => vi.useRealTimers());

/** Starts the app at a time of day. `greeting` gives the text with which its pages greet. */
function startAt(hour: number, minute: number) {
  vi.useFakeTimers({ now: new Date(2024, 2, 4, hour, minute) });
  TestBed.configureTestingModule({ imports: [PlatformTestingModule, TimeLabelModule] });
  let label: string | undefined;
  TestBed.inject(Store)
    .select(timeLabelFeature.selectTimeLabel)
    .subscribe(value => (label = value));
  const loadTexts = async () => {
    await vi.advanceTimersByTimeAsync(0);
    const greetings = { 'good-morning': 'Morning', 'good-afternoon': 'Afternoon', 'good-evening': 'Evening' };
    TestBed.inject(HttpTestingController).expectOne('http://back.end/api/localization/en').flush({ greetings });
  };
  return { greeting: () => label, loadTexts };
}

it.each([
  [4, 59, 'Evening'],
  [5, 0, 'Morning'],
  [11, 59, 'Morning'],
  [12, 0, 'Afternoon'],
  [16, 59, 'Afternoon'],
  [17, 0, 'Evening'],
])('greets at %i:%i with "%s" as soon as there are texts', async (hour, minute, text) => {
  const { greeting, loadTexts } = startAt(hour, minute);
  expect(greeting()).toMatch(/^\[MISSING] good-/);
  await loadTexts();
  expect(greeting()).toBe(text);
});

it('notices that the morning is over', async () => {
  const { greeting, loadTexts } = startAt(11, 59);
  await loadTexts();
  vi.advanceTimersByTime(60_000);
  expect(greeting()).toBe('Afternoon');
});

it('greets anew when the texts of the same language have been loaded again', async () => {
  const { greeting, loadTexts } = startAt(8, 0);
  await loadTexts();
  const greetings = { 'good-morning': 'Hello' };
  TestBed.inject(Store).dispatch(I18nActions.loadSuccess({ language: 'en', data: { greetings } }));
  expect(greeting()).toBe('Hello');
});
