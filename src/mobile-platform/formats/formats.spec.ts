import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl } from '@angular/forms';
import { TestBed } from '@angular/core/testing';
import { draw } from '~/testing';
import { moveTo } from '~/testing/time-zone';
import { PlatformTestingModule } from '~/testing/platform';
import { addDays, parseISO, startOfDay } from 'date-fns';
import { BehaviorSubject } from 'rxjs';
import { I18nFacadeService } from '../translations';
import { LocalizationService, MpDatePipe, MpNumberPipe, TCDatePipe, TCDatePipeModule, type LongDateFormat } from './index';

/** A phone set to one language, with the app in another. */
function start(phone: string, app = 'en') {
  vi.spyOn(navigator, 'language', 'get').mockReturnValue(phone);
  const words: Record<string, string> = { today: 'Today', tomorrow: 'Tomorrow', yesterday: 'Yesterday', at: 'at' };
  const i18n = { currentLanguage$: new BehaviorSubject(app), get: (_: string, key: string) => words[key] };
  TestBed.configureTestingModule({
    imports: [PlatformTestingModule],
    providers: [MpDatePipe, MpNumberPipe, TCDatePipe, { provide: I18nFacadeService, useValue: i18n }],
  });
  return { formats: TestBed.inject(LocalizationService), words };
}

it.each([
  { phone: 'en-US', token: 'L', pattern: 'MM/DD/YYYY' },
  { phone: 'en-US', token: 'LL', pattern: 'MMMM D, YYYY' },
  { phone: 'en-US', token: 'll', pattern: 'MMM D, YYYY' },
  { phone: 'en-US', token: 'LT', pattern: 'h:mm A' },
  { phone: 'en-US', token: 'LLLL', pattern: 'dddd, MMMM D, YYYY h:mm A' },
  { phone: 'de-DE', token: 'L', pattern: 'DD.MM.YYYY' },
  { phone: 'de-DE', token: 'l', pattern: 'D.M.YYYY' },
  { phone: 'de-DE', token: 'LL', pattern: 'D. MMMM YYYY' },
  { phone: 'de-DE', token: 'LTS', pattern: 'HH:mm:ss' },
  { phone: 'es-ES', token: 'LL', pattern: 'D [de] MMMM [de] YYYY' },
  { phone: 'ja-JP', token: 'LL', pattern: 'YYYY[年]M[月]D[日]' },
  { phone: 'th-TH', token: 'L', pattern: 'DD/MM/YYYY' },
  { phone: 'ar-EG', token: 'L', pattern: 'DD/MM/YYYY' },
  { phone: 'en_GB', token: 'L', pattern: 'DD/MM/YYYY' },
  { phone: 'C.UTF-8', token: 'L', pattern: 'MM/DD/YYYY' },
])('writes $token on a $phone phone as $pattern', ({ phone, token, pattern }) => {
  expect(start(phone).formats.getFormat(token as LongDateFormat)).toBe(pattern);
});

it.each([
  { phone: 'de-DE', app: 'en', format: 'L', text: '04.03.2024' },
  { phone: 'de-DE', app: 'en', format: 'LL', text: '4. March 2024' },
  { phone: 'en-US', app: 'de', format: 'dddd, MMMM D', text: 'Montag, März 4' },
  { phone: 'en-US', app: 'de', format: 'dddd, LL', text: 'Montag, 4. März 2024' },
  { phone: 'en-US', app: 'en', format: 'LT', text: '3:05 PM' },
  { phone: 'en-US', app: 'ru', format: 'D MMMM', text: '4 марта' },
  { phone: 'en-US', app: 'ru', format: 'MMMM YYYY', text: 'март 2024' },
  { phone: 'en-US', app: 'de_DE', format: 'dddd, LL', text: 'Montag, 4. März 2024' },
  { phone: 'en-US', app: 'pt_BR', format: 'MMMM', text: 'março' },
  { phone: 'en-US', app: 'C.UTF-8', format: 'MMMM', text: 'March' },
])('writes a date in the words of $app and the patterns of $phone: $text', ({ phone, app, format, text }) => {
  start(phone, app);
  const date = new Date(2024, 2, 4, 15, 5);
  expect(TestBed.inject(MpDatePipe).transform(date, format)).toBe(text);
});

it('speaks of a day on screen by another name on the next day', () => {
  vi.useFakeTimers({ now: new Date(2030, 0, 4, 9) });
  start('en-US');
  @Component({
    template: `{{ '2030-01-05T15:30' | dateTC }}`,
    imports: [TCDatePipeModule],
    changeDetection: ChangeDetectionStrategy.OnPush,
  })
  class PageComponent {}
  const { host, show } = draw(PageComponent);
  expect(host.textContent).toBe('Tomorrow at 3:30 PM');
  vi.setSystemTime(new Date(2030, 0, 5, 9));
  document.dispatchEvent(new Event('visibilitychange'));
  show();
  expect(host.textContent).toBe('Today at 3:30 PM');
  vi.useRealTimers();
});

it('speaks of near days by name', () => {
  const { words } = start('en-US');
  vi.useFakeTimers({ now: new Date(2024, 2, 4, 23, 59) });
  const text = (...date: [number, number, number, number, number]) => TestBed.inject(TCDatePipe).transform(new Date(...date));
  expect([text(2024, 2, 4, 0, 0), text(2024, 2, 3, 15, 5), text(2024, 2, 5, 15, 5)]).toEqual([
    'Today at 12:00 AM',
    'Yesterday at 3:05 PM',
    'Tomorrow at 3:05 PM',
  ]);
  expect([text(2024, 4, 6, 9, 0), text(2025, 4, 6, 9, 0)]).toEqual([
    'Monday, May 6 at 9:00 AM',
    'Tuesday, May 6, 2025 at 9:00 AM',
  ]);
  words['at'] = '';
  expect(text(2024, 2, 4, 15, 5)).toBe('Today 3:05 PM');
  vi.useRealTimers();
});

it.each([
  ['America/Santiago', '2024-09-08'],
  ['Asia/Beirut', '2024-03-31'],
  ['America/Havana', '2024-03-10'],
  ['Africa/Cairo', '2024-04-26'],
])('counts days, not hours, where the day begins at one: %s', async (timeZone, firstOfSummer) => {
  await moveTo(timeZone);
  start('en-US');
  const at = (days: number) => addDays(parseISO(`${firstOfSummer}T09:00`), days);
  expect(startOfDay(at(0)).getHours()).toBe(1);
  const read = (now: number, date: number): string => {
    vi.useFakeTimers({ now: at(now) });
    return TestBed.inject(TCDatePipe).transform(at(date));
  };
  expect([read(0, 1), read(1, 0), read(-1, 0), read(0, -1), read(0, 0)]).toEqual(
    ['Tomorrow', 'Yesterday', 'Tomorrow', 'Yesterday', 'Today'].map(day => `${day} at 9:00 AM`),
  );
  vi.useRealTimers();
});

it.each([undefined, null, 'soon'])('calls %j no date', value => {
  start('en-US');
  expect(TestBed.inject(MpDatePipe).transform(value)).toBe('Invalid Date');
});

it.each([
  { phone: 'de-DE', text: '1.234,5', number: 1234.5 },
  { phone: 'en-US', text: '1,234.5', number: 1234.5 },
  { phone: 'fr-FR', text: '1 234,5', number: 1234.5 },
  { phone: 'de-CH', text: "1'234.5", number: 1234.5 },
  { phone: 'de-CH', text: '1’234.5', number: 1234.5 },
  { phone: 'en-US', text: '', number: 0 },
  { phone: 'en-US', text: '12a', number: NaN },
  { phone: 'de-DE', text: '1.5', number: NaN },
  { phone: 'en-US', text: '0,125', number: NaN },
  { phone: 'es-ES', text: '10.000', number: 10000 },
  { phone: 'es-ES', text: '1234,5', number: 1234.5 },
  { phone: 'en-IN', text: '12,34,567.8', number: 1234567.8 },
])('reads $text on a $phone phone as $number', ({ phone, text, number }) => {
  const { formats } = start(phone);
  expect(formats.parseNumberByLocale(text)).toBe(number);
  expect(formats.localizedNumberValidator()(new FormControl(text))).toEqual(
    Number.isNaN(number) ? { invalidNumber: true } : null,
  );
});

it.each(['ar-EG', 'fa-IR', 'he-IL', 'fi-FI', 'sv-SE', 'bn-BD'])('reads on a %s phone what it has written', phone => {
  const { formats } = start(phone);
  for (const number of [-1234.5, 0.25, 500]) expect(formats.parseNumberByLocale(formats.formatNumber(number))).toBe(number);
  expect(formats.parseNumberByLocale('500')).toBe(500);
});

it('writes numbers with the separators of the phone', () => {
  start('de-DE');
  const pipe = TestBed.inject(MpNumberPipe);
  expect([pipe.transform(1234.5), pipe.transform('1234.5'), pipe.transform('x')]).toEqual(['1.234,5', '1.234,5', '']);
});
