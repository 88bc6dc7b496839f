import { add_deviceprint, encode_deviceprint, form_add_data, form_add_deviceprint, post_deviceprint } from './index';
import type { Platform } from './platform';

const plugins = (...names: string[]) => names.map(filename => ({ filename }));
const fields = (print: string): Record<string, string> =>
  Object.fromEntries(print.split('&').map(field => field.split(/=(.*)/s, 2)));
const read = (navigator: Platform['navigator'], rest: Partial<Platform> = {}) =>
  fields(add_deviceprint({ navigator, document: { cookie: '' }, ...rest }));

afterEach(() => {
  vi.restoreAllMocks();
});

it('is one text of letters, digits and percent signs, published to the page', () => {
  const print = (globalThis as { encode_deviceprint?(): string }).encode_deviceprint?.();
  expect(print).toBe(encode_deviceprint());
  expect(print).toMatch(/^version%3D3%2E5%2E1%5F4%26pm%5Ffpua%3D(?:[A-Za-z0-9]|%[0-9A-F]{2})+$/);
});

it('holds every field in its order, however little the browser tells', () => {
  expect(add_deviceprint({ navigator: {}, document: { cookie: '' } }).replace(/(pm_fptz=)[^&]*/, '$1')).toBe(
    'version=3.5.1_4&pm_fpua=||&pm_fpsc=&pm_fpsw=&pm_fptz=&pm_fpln=lang=|syslang=|userlang=&pm_fpjv=0&pm_fpco=1&pm_fpasw=' +
      '&pm_fpan=&pm_fpacn=&pm_fpol=&pm_fposp=&pm_fpup=&pm_fpsaw=&pm_fpspd=&pm_fpsbd=&pm_fpsdx=&pm_fpsdy=&pm_fpslx=&pm_fpsly=' +
      '&pm_fpsfse=&pm_fpsui=&pm_os=an unknown OS&pm_brmjv=NaN&pm_br=an unknown browser&pm_inpt=&pm_expt=',
  );
});

it.each([
  [
    { userAgent: 'Mozilla/5.0 (Linux; Android 10) AppleWebKit/537.36 Chrome/81.0.4044.138 Mobile', platform: 'Linux armv8l' },
    ['Chrome', '81', 'Android'],
  ],
  [{ userAgent: 'Mozilla/5.0 (Windows NT 10.0; Trident/7.0; rv:11.0)', platform: 'Win32' }, ['Explorer', '11', 'Windows']],
  [
    { userAgent: 'Mozilla/5.0 (iPhone) AppleWebKit', vendor: 'Apple Computer', platform: 'iPhone' },
    ['Safari', 'NaN', 'iPhone/iPod'],
  ],
  [{ userAgent: 'Mozilla/5.0 (X11; rv:120.0) Gecko Firefox/120.0', platform: 'Linux x86_64' }, ['Firefox', '120', 'Linux']],
])('names the browser of %o', (navigator, expected) => {
  const { pm_br, pm_brmjv, pm_os } = read(navigator);
  expect([pm_br, pm_brmjv, pm_os]).toEqual(expected);
});

it.each([
  [plugins('unknown', 'nppdf32.dll'), '|pdf', 'unknown|nppdf32'],
  [plugins('C:\\PluginsNPSWF32.dll', 'Other', 'nppdf32'), 'swf|pdf', 'npswf32|other|nppdf32'],
  [plugins('C:\\Plugins\\nppdf32.dll'), '', 'nppdf32'],
])('lists the plug-ins %o', (list, codes, names) => {
  expect(read({ plugins: list })).toMatchObject({ pm_fpsw: codes, pm_fpasw: names });
});

it('asks old desktop browsers for their components', () => {
  const versions: Record<string, string> = {
    '{89820200-ECBD-11CF-8B85-00AA005B4340}': '5,0',
    '{D27CDB6E-AE6D-11CF-96B8-444553540000}': '9,0',
  };
  const body = { addBehavior: () => undefined, getComponentVersion: (id: string) => versions[id] ?? '' };
  const userAgent = 'Mozilla/4.0 (compatible; MSIE 8.0)';
  expect(read({ userAgent }, { document: { cookie: '', body } })).toMatchObject({ pm_fpsw: '|wnt=5,0|swf=9,0', pm_brmjv: '8' });
});

it.each([
  ['five hours behind UTC', 300, 240, '-5'],
  ['five and a half hours ahead', -330, -330, '5.5'],
  ['at UTC', 0, 0, '0'],
  ['ahead, with summer in January', -600, -660, '10'],
])('gives the same time zone in summer and winter: %s', (_, winter, summer, hours) => {
  const southern = hours === '10';
  vi.spyOn(Date.prototype, 'getTimezoneOffset').mockImplementation(function (this: Date) {
    return this.getMonth() < 5 === southern ? summer : winter;
  });
  for (const day of ['2026-01-15T12:00', '2026-07-15T12:00']) {
    vi.useFakeTimers({ now: new Date(day) });
    expect(read({})['pm_fptz']).toBe(hours);
    vi.useRealTimers();
  }
});

it('travels in queries and forms too', () => {
  expect(form_add_data('', 'a', 'x y')).toBe('a=x%20y');
  expect(form_add_deviceprint('a=1', 'b', 'é€+')).toBe('a=1&bd=%E9%u20AC+');

  const form = document.createElement('form');
  form.innerHTML = '<input name="pm_fp" />';
  document.body.prepend(form);
  expect(post_deviceprint()).toBe(true);
  expect([...new FormData(form)]).toEqual([['pm_fp', encode_deviceprint()]]);
  form.remove();
});
