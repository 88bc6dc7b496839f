import { defer, from, lastValueFrom, throwError, toArray } from 'rxjs';
import {
  distanceInKm,
  distinctUntilDeepChanged,
  emailPattern,
  firstDayOfWeek,
  fullName,
  getCountryFromVariation,
  initials,
  isPastDate,
  linkTo,
  mergeDateAndTime,
  namePattern,
  outdated$,
  parseJson,
  splitDateAndTime,
  pathJoin,
  sanitizeHtml,
  ROUTES,
  untilLoaded,
} from './index';

it.each([
  [['https://host/api/', '/proxy', 'tasks'], 'https://host/api/proxy/tasks'],
  [['', undefined, ' /a/b/ ', '/'], 'a/b'],
])('joins %j', (parts, address) => expect(pathJoin(...parts)).toBe(address));

it.each([
  ['Ann Lee', true],
  ['Ann-Lee', false],
  ["O'Neil", false],
  ['Zoë', false],
  ['R2', false],
])('takes the name %j: %s', (name, good) => expect(new RegExp(namePattern).test(name)).toBe(good));

it.each([
  ['ann.lee@acme.example', true],
  ['ann@почта.рф', true],
  ['ann@例子.中国', true],
  ['ann@127.0.0.1', true],
  ['ann@[127.0.0.1]', true],
  ['"ann 😀 lee"@acme.example', true],
  ['.ann@acme.example', false],
  ['ann..lee@acme.example', false],
  ['ann@-acme.example', false],
  ['ann@acme.e', false],
  ['ann@acme', false],
  ['ann😀@acme.example', false],
  ['ann@acme😀.example', false],
  [' ann@acme.example', false],
])('takes the address %j: %s', (address, good) => expect(new RegExp(emailPattern).test(address)).toBe(good));

it.each([
  ['2021-03-04', '10:30', new Date(2021, 2, 4, 10, 30).toISOString()],
  ['2021-03-04T23:00:00Z', '1999-01-01T10:30:15+05:00', new Date(2021, 2, 4, 10, 30, 15).toISOString()],
  ['2021-3-4', '10:30', ''],
  ['2021-02-31', '10:30', ''],
  ['2021-03-04', '10', ''],
])('puts %j and %j together', (date, time, instant) => expect(mergeDateAndTime(date, time)).toBe(instant));

it('keeps an instant whose day and time were not changed', () => {
  const before = new Date(2021, 2, 4, 10, 30, 15, 7).toISOString();
  const { date, time } = splitDateAndTime(before);
  expect([date, time]).toEqual(['2021-03-04', '10:30']);
  expect(mergeDateAndTime(date, time, before)).toBe(before);
  expect(mergeDateAndTime(date, '10:31', before)).toBe(new Date(2021, 2, 4, 10, 31).toISOString());
  expect(splitDateAndTime('soon')).toEqual({ date: '', time: '' });
});

it('tells past from future, and neither from nonsense', () => {
  expect(['2001-01-01T00:00', '2999-01-01', 'soon', null, 0, new Date(0)].map(isPastDate)).toEqual([
    true,
    ...Array(5).fill(false),
  ]);
});

it('measures Paris to Berlin', () => expect(distanceInKm(48.8566, 2.3522, 52.52, 13.405)).toBeCloseTo(877.46, 0));

it.each([
  ['US:ACME', 'US'],
  ['US', 'US'],
  [undefined, ''],
])('finds the country of %j', (variation, country) => expect(getCountryFromVariation(variation)).toBe(country));

it('falls back where a text is no JSON', () => {
  expect([parseJson('{"a":1}', {}), parseJson('{', 5), parseJson(null, 6)]).toEqual([{ a: 1 }, 5, 6]);
});

it('drops values that repeat the content of the last one', async () => {
  const values = from([{ a: [1] }, { a: [1] }, { a: [2] }]).pipe(distinctUntilDeepChanged(), toArray());
  expect(await lastValueFrom(values)).toEqual([{ a: [1] }, { a: [2] }]);
});

it.each([
  ['Ada', 'Lovelace', 'Ada Lovelace', 'AL'],
  ['ann', '', 'ann', 'a'],
  [undefined, '𐐨da', '𐐨da', '𐐨'],
])('calls %j %j "%s", in short "%s"', (first, last, full, short) => {
  expect([fullName(first, last), initials(first, last)]).toEqual([full, short]);
});

it('tells what is open of a new day, of a network that is back, and of nothing else', () => {
  vi.useFakeTimers({ now: new Date(2030, 0, 1, 23, 58, 30) });
  const seen = vi.fn();
  const subscription = outdated$.subscribe(seen);
  vi.advanceTimersByTime(60_000);
  expect(seen).not.toHaveBeenCalled();
  vi.advanceTimersByTime(60_000);
  expect(seen).toHaveBeenCalledTimes(1);
  dispatchEvent(new Event('online'));
  vi.advanceTimersByTime(600_000);
  expect(seen).toHaveBeenCalledTimes(2);
  subscription.unsubscribe();
  vi.useRealTimers();
});

it('tells a screen when to ask again for what it could not load', () => {
  vi.useFakeTimers();
  const screen = document.body.appendChild(document.createElement('div'));
  screen.className = 'ion-page';
  const tries = (error: unknown, seconds: number): number => {
    const ask = vi.fn(() => throwError(() => error));
    const subscription = defer(ask)
      .pipe(untilLoaded(screen, () => {}))
      .subscribe();
    vi.advanceTimersByTime(seconds * 1000);
    subscription.unsubscribe();
    return ask.mock.calls.length;
  };
  const outage = { status: 500 };
  expect([tries(outage, 10), tries(outage, 60), tries(outage, 3600), tries({ status: 404 }, 3600)]).toEqual([3, 6, 16, 1]);

  screen.classList.add('ion-page-hidden');
  expect(tries(outage, 3600)).toBe(1);
  expect(vi.getTimerCount()).toBe(0);
  screen.remove();
  vi.useRealTimers();
});

it('links to a route with its parameter as it stands', () => {
  expect([linkTo(ROUTES.MEDICATIONS), linkTo(ROUTES.MEDICATIONS.DETAILS, 'a$&b')]).toEqual(['/medications', '/medications/a$&b']);
});

it.each([
  ['<b>a</b><script>steal()</script><iframe src="https://evil.example"></iframe>', '<b>a</b>'],
  ['<img src="x" onerror="steal()">', '<img src="x">'],
  ['<a href="javascript:steal()">a</a><a href="data:text/html,a">a</a>', '<a>a</a><a>a</a>'],
  ['<a href="whatsapp://send?phone=1">a</a>', '<a href="whatsapp://send?phone=1">a</a>'],
  ['<p id="title" class="big" style="color: red">a</p>', '<p id="title" class="big" style="color: red">a</p>'],
  ['<img id="body" name="body">', '<img id="body">'],
  ['<a goto="2.1" other="x">a</a>', '<a goto="2.1">a</a>'],
  ['<a href="https://law.example" target="law">a</a>', '<a href="https://law.example" target="law" rel="noopener">a</a>'],
  ['<form action="https://evil.example"><p>Password <input><button>Send</button></p></form>', '<p>Password Send</p>'],
  ['<style>p { color: red } } body { color: red }</style>', '<style>@scope { p { color: red; } }</style>'],
  [
    String.raw`<style>p::after { content: "\3c/style>\3cimg src=x onerror=steal()>" }</style>`,
    String.raw`<style>@scope { p::after { content: "<\/style><img src=x onerror=steal()>"; } }</style>`,
  ],
])('takes from %s what runs or reaches out', (html, clean) => expect(sanitizeHtml(html, ['goto'])).toBe(clean));

it('cleans style elements also on iPhones that can’t construct style sheets', () => {
  vi.stubGlobal('CSSStyleSheet', undefined);
  expect(sanitizeHtml('<style>p { color: red }</style>')).toBe('<style>@scope { p { color: red; } }</style>');
  vi.unstubAllGlobals();
});

it('begins the week where people do', () => expect(['en-US', 'de-DE'].map(firstDayOfWeek)).toEqual([0, 1]));
