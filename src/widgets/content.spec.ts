import { drawPage, type DrawnPage } from '~/testing/page';
import type { BlockOptions } from '~/widget-core';
import dataTypeLabel from './data-type-label/manifest.json';
import { WidgetModule as DataTypeLabelModule } from './data-type-label/widget.module';
import icon from './icon/manifest.json';
import { WidgetModule as IconModule } from './icon/widget.module';
import label from './label/manifest.json';
import { WidgetModule as LabelModule } from './label/widget.module';

const widgets = {
  label: { module: LabelModule, ...label },
  icon: { module: IconModule, ...icon },
  'data-type-label': { module: DataTypeLabelModule, ...dataTypeLabel },
};

afterEach(() => (document.documentElement.lang = 'en'));

function draw(type: string, options: BlockOptions, data?: unknown): DrawnPage {
  return drawPage(widgets, [{ id: 'block', type, options, items: {} }], data);
}

it('a label shows its text in its style, and nothing that its options no longer hold', async () => {
  const { find, renderer, host } = draw('label', { labelText: 'Hi', marginTop: '4px' });
  await expect.poll(() => host.querySelector('p')?.textContent).toBe('Hi');
  expect(find('p').style.marginTop).toBe('4px');
  const [label] = [...renderer._configManagerService['blocks']].filter(({ type }) => type === 'label');
  label.config = {};
  await expect.poll(() => find('p').textContent).toBe('');
  expect(find('p').style.marginTop).toBe('');
});

it('an icon hands its names to the design system as they are', async () => {
  const { find, host } = draw('icon', { icon: 'arrow-left', iconSheet: 'system', size: 'medium-2', rotate: '45deg' });
  await expect.poll(() => host.querySelector('use')?.getAttribute('xlink:href')).toMatch(/system_icons\.svg#arrow-left$/);
  expect(find('svg').style.width).toBe('var(--medium-2)');
  expect(find('svg').style.fill).toBe('currentcolor');
  expect(find('solvance-icon').style.transform).toBe('rotate(45deg)');
});

describe('a value of the page data', () => {
  const date = { dataType: 'date', dateFormat: 'dd.MM.yyyy HH:mm' };
  it.each([
    ['text', {}, 'text'],
    [5.5, { dataType: 'text' }, '5.5'],
    [false, { dataType: 'strange' }, 'false'],
    ['<b>', {}, '<b>'],
    [{ name: 'Ann' }, {}, '{"name":"Ann"}'],
    [{ name: 'Ann' }, { dataType: 'number', numberFormat: '0' }, '{"name":"Ann"}'],
    [1234.5, { dataType: 'number', numberFormat: '#,##0.00' }, '1,234.50'],
    ['12', { dataType: 'number', numberFormat: '000' }, '012'],
    [7, { dataType: 'number' }, '7'],
    ['many', { dataType: 'number', numberFormat: '0' }, 'many'],
    ['2026-03-07', date, '07.03.2026 00:00'],
    ['2026-03-07T08:30', date, '07.03.2026 08:30'],
    ['2026-03-07T08:30:15.000', date, '07.03.2026 08:30'],
    ['March 7, 2026', date, '07.03.2026 00:00'],
    ['2026-03-07', { ...date, dateFormat: "DD.D.YY YYYY 'DD'" }, '07.7.26 2026 DD'],
    [0, date, ''],
    ['someday', date, 'Invalid date format'],
    [1772872200000, date, 'Invalid date format'],
  ])('%j with %j reads "%s"', async (value, options, text) => {
    const bindings = { $main: { read: 'value' } };
    const { host } = draw('data-type-label', { ...options, bindings }, { value });
    await expect.poll(() => host.querySelector('span')?.textContent).toBe(text);
  });

  it.each([
    ["EEEE, d. MMMM yyyy 'um' HH", 'Donnerstag, 5. März 2026 um 08'],
    ['EEE, do MMMM', 'Do, 5. März'],
    ['PPPP', 'Donnerstag, 5. März 2026'],
    ['Pp', '05.03.26, 08:30'],
    ['eeee cccc dddd', 'Donnerstag Donnerstag Donnerstag'],
    ['QQQQ yyyy G', '1. Quartal 2026 n. Chr.'],
    ['h B, h:mm A', '8 morgens, 8:30 AM'],
  ])('reads as people write it in the language of the app: %s', async (dateFormat, german) => {
    document.documentElement.lang = 'de';
    const options = { dataType: 'date', dateFormat, bindings: { $main: { read: 'value' } } };
    const { text } = draw('data-type-label', options, { value: '2026-03-05T08:30' });
    await expect.poll(text).toBe(german);
  });

  it.each([
    ['de-DE', 'en', 'p', '20:00'],
    ['de-DE', 'en', "EEE p 'Uhr'", 'Thu 20:00 Uhr'],
    ['de-DE', 'en', 'pp', '20:00:00'],
    ['de-DE', 'en', 'PPPp', 'March 5th, 2026 at 20:00'],
    ['fr-CA', 'en', 'p', '20 h 00'],
    ['en-US', 'en', 'Pp', '03/05/2026, 8:00 PM'],
    ['en-US', 'de', 'EEE p', 'Do 8:00 PM'],
    ['en-US', 'es', 'p', '8:00 p. m.'],
    ['C.UTF-8', 'en', 'p', '8:00 PM'],
  ])('counts hours as the phone does: on %s, in %s, %s reads "%s"', async (phone, app, dateFormat, time) => {
    vi.spyOn(navigator, 'language', 'get').mockReturnValue(phone);
    document.documentElement.lang = app;
    const options = { dataType: 'date', dateFormat, bindings: { $main: { read: 'value' } } };
    const { text } = draw('data-type-label', options, { value: '2026-03-05T20:00' });
    await expect.poll(text).toBe(time);
  });

  it('changes its words and separators with the language, and its hour with the time zone', async () => {
    const label = (id: string, options: BlockOptions) => ({ id, type: 'data-type-label', options, items: {} });
    const { text } = drawPage(
      widgets,
      [
        label('price', { dataType: 'number', numberFormat: '#,##0.00 ', bindings: { $main: { read: 'price' } } }),
        label('plain', { dataType: 'number', bindings: { $main: { read: 'price' } } }),
        label('day', { dataType: 'date', dateFormat: ' dddd HH:mm', bindings: { $main: { read: 'day' } } }),
      ],
      { price: 1234.5, day: '2026-03-05T08:30' },
    );
    await expect.poll(text).toBe('1,234.50 1234.5 Thursday 08:30');
    document.documentElement.lang = 'de';
    await expect.poll(text).toBe('1.234,50 1234,5 Donnerstag 08:30');

    vi.spyOn(Date.prototype, 'getHours').mockReturnValue(14);
    document.dispatchEvent(new Event('visibilitychange'));
    await expect.poll(text).toBe('1.234,50 1234,5 Donnerstag 14:30');
  });

  it('breaks a long word before it pushes the next block out of the line', async () => {
    const label = (id: string) => ({ id, type: 'data-type-label', options: { bindings: { $main: { read: id } } }, items: {} });
    const { host, find } = drawPage(widgets, [label('name'), label('dose')], { name: 'Levothyroxinnatriumhydrat', dose: '5 mg' });
    await expect.poll(() => host.querySelectorAll('span').length).toBe(2);
    const line = find('quarl-slot');
    line.style.cssText = 'display: flex; width: 150px; min-width: 0';
    expect(line.scrollWidth).toBe(150);
  });

  it('appears and goes with the value', async () => {
    const { host, show } = draw('data-type-label', { bindings: { $main: { read: 'value' } } }, { value: 'one' });
    const text = (): string | null | undefined => host.querySelector('span')?.textContent;
    await expect.poll(text).toBe('one');
    show({ data: { value: '' } });
    expect(text()).toBeUndefined();
    show({ data: { value: 'two' } });
    expect(text()).toBe('two');
  });
});
