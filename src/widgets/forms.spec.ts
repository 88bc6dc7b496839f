/*
 * Draws button, input, label, icon, container and modal blocks through their real widget modules,
 * then acts on them as a member would. `draw` swaps the router, back navigation, platform, in-app
 * browser and `window.open` for recorders that write to one shared mock, `went`, so a test can
 * compare every way out of the page as one ordered list. That mock belongs to the module and is
 * emptied before each test, while spies are restored after each. Widgets appear asynchronously, so
 * tests poll for the drawn state before they act on it. Values that a field writes are read back
 * from the renderer's combined output.
 */
import { importProvidersFrom } from '@angular/core';
import { Router } from '@angular/router';
import { NavController, Platform } from '@ionic/angular';
import { provideIonicAngular } from '@ionic/angular/provide';
import { InAppBrowser } from 'in-app-browser';
import { SolvanceModule } from 'ostrelos-ui-components/experimental-solvance';
import { EMPTY } from 'rxjs';
import { drawPage, typeInto, type DrawnPage } from '~/testing/page';
import { PlatformTestingModule } from '~/testing/platform';
import type { Block, BlockOptions } from '~/widget-core';
import button from './button/manifest.json';
import type { ButtonWidgetComponent } from './button/widget.component';
import { WidgetModule as ButtonModule } from './button/widget.module';
import container from './container/manifest.json';
import { WidgetModule as ContainerModule } from './container/widget.module';
import icon from './icon/manifest.json';
import { WidgetModule as IconModule } from './icon/widget.module';
import input from './input/manifest.json';
import { WidgetModule as InputModule } from './input/widget.module';
import label from './label/manifest.json';
import { WidgetModule as LabelModule } from './label/widget.module';
import modal from './modal/manifest.json';
import { WidgetModule as ModalModule } from './modal/widget.module';

/**
 * The keys are what a block's `type` refers to. Each manifest is spread after `module`, so a
 * manifest with a key of that name would replace the class.
 */
const widgets = {
  button: { module: ButtonModule, ...button },
  container: { module: ContainerModule, ...container },
  icon: { module: IconModule, ...icon },
  input: { module: InputModule, ...input },
  label: { module: LabelModule, ...label },
  modal: { module: ModalModule, ...modal },
};
/**
 * The first argument tells the way out, such as 'route' or 'browser', which keeps the order of
 * calls even across different services.
 */
const went = vi.fn();

/**
 * `data` is what binding expressions can read, `phone` is the one platform name to which `is`
 * answers true, and `known` lets a test change a manifest. The spy on `window.open` has to be set
 * at each drawing because it is restored after each test.
 */
function draw(blocks: Block[], data?: unknown, phone = 'android', known = widgets): DrawnPage {
  vi.spyOn(window, 'open').mockImplementation((address, target) => went('window', address, target));
  return drawPage(known, blocks, data, [
    importProvidersFrom(PlatformTestingModule, SolvanceModule.forRoot()),
    provideIonicAngular(),
    { provide: Router, useValue: { events: EMPTY, navigateByUrl: (url: string) => went('route', url) } },
    { provide: NavController, useValue: { back: () => went('back') } },
    { provide: Platform, useValue: { is: (name: string) => name === phone } },
    { provide: InAppBrowser, useValue: { show: (address: string) => went('browser', address) } },
  ]);
}

/**
 * The id falls back to the type, which is enough for a single block of its kind. It also ends the
 * event name, as in 'button:buttonClick:button', so blocks of one type need ids of their own if
 * they are to be told apart.
 */
function block(type: string, options: BlockOptions, id = type, items: Block['items'] = {}): Block {
  return { id, type, options, items };
}

/**
 * Turns `{ $main: "'tasks'" }` into `{ bindings: { $main: { read: "'tasks'" } } }`. The text is an
 * expression: inner quotes make it a literal, while a bare word such as `off` reads that field of
 * the page data. Spread into other options, the result replaces `bindings` that were set before
 * it.
 */
function reading(bindings: Record<string, string>): BlockOptions {
  return { bindings: Object.fromEntries(Object.entries(bindings).map(([name, read]) => [name, { read }])) };
}

afterEach(() => vi.restoreAllMocks());

// The tests compare the full list of calls, so one left over from an earlier test would make the
// next one fail.
beforeEach(() => {
  went.mockReset();
});

describe('a button', () => {
  const stores = { $androidPlayStoreLink: "'https://play'", $iOSAppStoreLink: "'https://apple'", $iOSProtocol: "'app://'" };
  // Each row gives the options, the binding expressions, the phone and the exact calls expected,
  // in order; an empty list means that nothing was opened or logged. With an external app, iOS
  // tries the app's own protocol and then its store in the same click, while Android goes straight
  // to its store. The `javascript:` address is logged as refused and never gets to the browser
  // recorder.
  it.each<[BlockOptions, Record<string, string>, string, unknown[][]]>([
    [{}, { $main: "'tasks'" }, 'ios', []],
    [{ linkType: 'back-button' }, {}, 'ios', [['back']]],
    [{ linkType: 'url' }, { $main: "'tasks'" }, 'ios', [['route', 'tasks']]],
    [{ linkType: 'url' }, { $main: "'https://a'" }, 'ios', [['window', 'https://a', '_system']]],
    [{ linkType: 'url' }, {}, 'ios', [['missing url']]],
    [{ linkType: 'url', isExternal: true }, { $main: "'https://a'" }, 'ios', [['window', 'https://a', '_system']]],
    [
      { linkType: 'url', isExternal: true },
      { $main: "'https://a'", $useInAppBrowser: 'true' },
      'ios',
      [['browser', 'https://a']],
    ],
    [
      { linkType: 'url', isExternal: true },
      { $main: "'javascript:alert(1)'", $useInAppBrowser: 'true' },
      'ios',
      [['address refused']],
    ],
    [{ linkType: 'phone-call' }, { $phoneNumber: "'+1 555'" }, 'ios', [['window', 'tel:+1 555', undefined]]],
    [{ linkType: 'phone-call' }, {}, 'ios', []],
    [
      { linkType: 'external-app' },
      stores,
      'ios',
      [
        ['window', 'app://', '_system'],
        ['window', 'https://apple', '_system'],
      ],
    ],
    [{ linkType: 'external-app' }, stores, 'android', [['window', 'https://play', '_system']]],
    [{ linkType: 'external-app' }, { ...stores, $iOSAppStoreLink: '' }, 'android', [['missing external app data']]],
  ])('with %j and %j on %s tells its page, then does %j', async (options, bindings, phone, done) => {
    // Logged errors go to the same recorder, so 'missing url' shows up as a call with one
    // argument. An error that the row doesn't expect makes it fail as well.
    vi.spyOn(console, 'error').mockImplementation(went);
    const { renderer, find, host, component } = draw([block('button', { ...options, ...reading(bindings) })], {}, phone);
    // A missing or empty set of registered events is falsy, so the poll goes on until the page has
    // events as well as a button. The click below is checked by what the page was told, which
    // needs both.
    await expect.poll(() => renderer.getRegisteredEvents()?.size && host.querySelector('button')).toBeTruthy();
    find('button').dispatchEvent(new MouseEvent('click', { clientX: 3, clientY: 4 }));
    // Exactly one event is told in each row, even in those where the click opens nothing. The
    // payload holds the position of the mouse.
    expect(component.events).toEqual([
      expect.objectContaining({ eventTypeUnique: 'button:buttonClick:button', payload: { x: 3, y: 4 } }),
    ]);
    // Compared right after the click without waiting, so the widget has to open its target within
    // the click itself.
    expect(went.mock.calls).toEqual(done);
  });

  it('whose event the page does not know goes nowhere', async () => {
    // Copies the button's entry with no events, which leaves the shared `widgets` as it is for the
    // other tests.
    const known = { ...widgets, button: { ...widgets.button, events: [] } };
    const { renderer } = draw([block('button', { linkType: 'back-button' })], {}, 'ios', known);
    const button = (): unknown => [...renderer._configManagerService['blocks']].find(({ type }) => type === 'button');
    await expect.poll(button).toBeDefined();
    // Calls the method directly because an error thrown inside a DOM listener doesn't come back
    // out of `dispatchEvent`, and `toThrow` would see nothing.
    const tap = (): void => (button() as ButtonWidgetComponent).doClick(new MouseEvent('click'));
    expect(tap).toThrow('Event type `buttonClick` not found for block type `button`');
    // With a known event this link type records 'back', as in the table above. No call here means
    // that the event is told before the link is followed, and that the throw stops the rest.
    expect(went).not.toHaveBeenCalled();
  });

  // The rule is not plain truthiness: the text 'false' leaves the button enabled, and the number 0
  // disables it.
  it.each([
    [undefined, false],
    [null, false],
    [false, false],
    ['false', false],
    [true, true],
    [0, true],
    ['', true],
  ])('for which the page says %j is disabled: %s', async (secondary, disabled) => {
    const { host } = draw([block('button', { buttonText: 'Go', ...reading({ $secondary: 'off' }) })], { off: secondary });
    // Until the button is drawn, `?.` gives undefined, which equals neither true nor false, so the
    // poll can't pass too early.
    await expect.poll(() => host.querySelector('button')?.disabled).toBe(disabled);
  });

  it('draws an icon only on a side', async () => {
    const options = { icon: 'add', buttonText: 'Go', variant: 'basic' };
    const { host } = draw([block('button', options), block('button', { ...options, iconPosition: 'right' }, 'right')]);
    await expect
      .poll(() => [...host.querySelectorAll('button')].map(({ textContent }) => textContent?.trim()))
      .toEqual(['Go', 'Go']);
    // Both blocks name the same icon, but only the one with an `iconPosition` draws it.
    expect([...host.querySelectorAll('button')].map(button => button.querySelectorAll('solvance-icon').length)).toEqual([0, 1]);
  });

  it.each(['regular', 'inline-text'])('of the type %s breaks a word that is longer than the screen', async type => {
    // The word has 19 letters, so this makes 380 letters in a row without a space where a line
    // could break.
    const { host } = draw([block('button', { type, buttonText: 'Krankenversicherung'.repeat(20) })]);
    await expect.poll(() => host.querySelector('button')?.textContent).toContain('Kranken');
    // `scrollWidth` counts content that sticks out as well, so it would exceed the host's width if
    // the word were not broken.
    expect(host.querySelector('button')!.scrollWidth).toBeLessThanOrEqual(host.clientWidth);
  });

  it('as a checkbox tells of each tick, and opens nothing', async () => {
    const { renderer, host, component } = draw([block('button', { type: 'checkbox', linkType: 'back-button' })]);
    await expect.poll(() => renderer.getRegisteredEvents()?.size && host.querySelector('input')).toBeTruthy();
    host.querySelector('input')?.click();
    host.querySelector('input')?.click();
    // Ticking and unticking both count, which makes two events. `toEqual` treats an undefined key
    // like a missing one, so an empty payload would pass too. The back link in the options is not
    // followed.
    expect(component.events.map(({ payload }) => payload)).toEqual(Array(2).fill({ x: undefined, y: undefined }));
    expect(went).not.toHaveBeenCalled();
  });
});

describe('an input', () => {
  it('shows one message, and only once the member has left the field', async () => {
    // A validation expression says when a value is wrong, not when it is right. The texts and the
    // expressions use the same keys but list them in a different order.
    const options = {
      label: 'Code',
      hintText: 'Four letters',
      required: true,
      requiredErrorText: 'Enter a code',
      validationErrorTextMap: { Zk3: 'Too short', a9: 'Not ours' },
      bindings: { $main: { write: 'code', writeValidations: { a9: "value != 'ABCD'", Zk3: '$length(value) < 4' } } },
    };
    const { find, host, text } = draw([block('input', options)]);
    // The field is already empty and required here, yet the hint still shows because nobody has
    // left the field.
    await expect.poll(text).toBe('* Code Four letters');
    const input = find<HTMLInputElement>('input');
    expect(host.querySelector('label')?.htmlFor).toBe(input.id);
    // Two spaces count as filled in, so the required text gives way to the rules. Both rules then
    // hold, as the length is 2 and the value isn't 'ABCD', but only 'Too short' is shown although
    // `a9` is the first expression. 'ABCE' has four letters and breaks `a9` alone. 'ABCD' breaks
    // nothing, which brings the hint back.
    for (const [typed, message] of [
      ['', 'Enter a code'],
      ['  ', 'Too short'],
      ['ABCE', 'Not ours'],
      ['ABCD', 'Four letters'],
    ]) {
      typeInto(input, typed);
      input.dispatchEvent(new Event('blur'));
      await expect.poll(text).toBe(`* Code ${message}`);
    }
  });

  it('says what is wrong now, when one rule takes the place of another', async () => {
    // Both rules look at what the other field writes and ignore the value of `code`. With 'x'
    // there the first one holds, with 'y' the second.
    const options = {
      validationErrorTextMap: { first: 'Like the first', second: 'Like the second' },
      bindings: {
        $main: { write: 'code', writeValidations: { first: "output.other = 'x'", second: "output.other = 'y'" } },
      },
    };
    const other = block('input', { bindings: { $main: { write: 'other' } } }, 'other');
    const { host, find } = draw([block('input', options), other]);
    await expect.poll(() => host.querySelectorAll('input')).toHaveLength(2);
    const [code, second] = host.querySelectorAll('input');
    typeInto(second, 'x');
    typeInto(code, 'a');
    code.dispatchEvent(new Event('blur'));
    await expect.poll(() => find('solvance-error').textContent).toBe('Like the first');
    // Only the other field changes. `code` keeps its value and stays invalid with one broken rule,
    // so a widget that watched only for a change between valid and invalid would go on showing the
    // old text.
    typeInto(second, 'y');
    await expect.poll(() => find('solvance-error').textContent).toBe('Like the second');
  });

  it('drawn several times has a label of its own each time', async () => {
    const options = { label: 'Name', bindings: { $main: { write: 'name' } } };
    // Both blocks have the id 'name' on purpose. A label is tied to the first element with its id,
    // so without the suffix '-2' the second label would lead to the first input.
    const { host } = draw([block('input', options, 'name'), block('input', options, 'name')]);
    await expect.poll(() => [...host.querySelectorAll('label')].map(({ htmlFor }) => htmlFor)).toEqual(['name', 'name-2']);
    expect([...host.querySelectorAll('input')].map(({ id }) => id)).toEqual(['name', 'name-2']);
  });

  it('offers one option for each line', async () => {
    // Both kinds of line end separate options, and the one that closes the text gives a third,
    // blank option.
    const options = { inputType: 'select', options: 'Yes\r\nNo\n', bindings: { $main: { write: 'answer' } } };
    const { find, host, renderer } = draw([block('input', options)]);
    await expect.poll(() => host.querySelector('solvance-select')?.textContent).toContain('Select');
    find('solvance-select [role=button], solvance-select .solvance-select__trigger').click();
    // Looks through the whole document, since the open list need not be inside the host.
    const shown = (): HTMLElement[] => [...document.querySelectorAll<HTMLElement>('solvance-option')];
    await expect.poll(() => shown().map(({ textContent }) => textContent?.trim())).toEqual(['Yes', 'No', '']);
    shown()[1].click();
    expect(renderer['dataManager'].combinedData$.value.output).toEqual({ answer: 'No' });
  });

  it('hides a password until it is asked to show it', async () => {
    // Reading and writing the same name starts the field with the value from the page data.
    const options = { inputType: 'password', label: 'Password', bindings: { $main: { read: 'secret', write: 'secret' } } };
    const { find, host } = draw([block('input', options)], { secret: 'abc' });
    await expect.poll(() => host.querySelector('input')?.value).toBe('abc');
    const input = find<HTMLInputElement>('input');
    expect(input.type).toBe('password');
    find('.passwordIcon').click();
    await expect.poll(() => input.type).toBe('text');
    find('.passwordIcon').click();
    await expect.poll(() => input.type).toBe('password');
  });

  it('shows a date, or how one is written', async () => {
    // Fixes the language, as the order of day and month would otherwise depend on the browser that
    // runs the test.
    vi.spyOn(navigator, 'language', 'get').mockReturnValue('en-US');
    const date = (read: string): BlockOptions => ({ inputType: 'date', bindings: { $main: { read } } });
    // The data has no field `none`, so the second input has no date and shows the pattern instead.
    const { host } = draw([block('input', date('dob'), 'one'), block('input', date('none'), 'two')], { dob: '1990-05-06' });
    const texts = (): string[] => [...host.querySelectorAll('mp-date-field')].map(({ textContent }) => textContent?.trim() ?? '');
    await expect.poll(texts).toEqual(['05/06/1990', 'MM/DD/YYYY']);
  });
});

it('a dialog belongs to the page around it, and closes by its own button only', async () => {
  const field = block('input', { bindings: { $main: { write: 'name' } } }, 'name');
  const options = { closeText: 'Done', modalQuarlConfig: [field] };
  const trigger = [block('button', { buttonText: 'Open' })];
  const { find, renderer } = draw([block('modal', options, 'dialog', { trigger })]);
  const open = (): boolean => document.querySelector('.solvance-modal input') !== null;

  // The field in the dialog has its place in the page's output before the dialog was ever opened.
  // What is typed there later lands in that same output.
  await expect.poll(() => 'name' in renderer['dataManager'].combinedData$.value.output).toBe(true);
  expect(open()).toBe(false);
  // A trigger with a button in it needs no tab stop of its own.
  expect(find('a').hasAttribute('tabindex')).toBe(false);
  find('a button').click();
  await expect.poll(open).toBe(true);
  typeInto(document.querySelector<HTMLInputElement>('.solvance-modal input')!, 'Ann');
  expect(renderer['dataManager'].combinedData$.value.output).toEqual({ name: 'Ann' });

  document.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true }));
  document.querySelector<HTMLElement>('.solvance-modal-wrapper')?.click();
  // The dialog is open already, so a poll would pass at once and prove nothing. The pause gives a
  // wrongly started closing time to take effect.
  await new Promise(resolve => setTimeout(resolve, 200));
  expect(open()).toBe(true);

  document.querySelector<HTMLElement>('.solvance-modal__footer button')?.click();
  await expect.poll(open).toBe(false);
  find('a button').click();
  // The name was written to the page's output, so it outlasts the closed dialog and fills the
  // field when it opens again.
  await expect.poll(() => document.querySelector<HTMLInputElement>('.solvance-modal input')?.value).toBe('Ann');
});

// Neither a text nor an icon can be pressed by key on its own, so here the link around it takes
// the role of a button.
it.each([
  ['a text', block('label', { labelText: 'More' })],
  ['an icon', block('icon', { icon: 'add' })],
])('a dialog opens by keyboard even from %s, and closes when its screen is left', async (_, first) => {
  const trigger = [first];
  const { host, find } = draw([block('modal', {}, 'dialog', { trigger })]);
  // Ionic fires its view events on the element with this class. The event below doesn't bubble, so
  // it has to be sent to that very element.
  host.classList.add('ion-page');
  const shown = (): boolean => document.querySelector('.solvance-modal__footer') !== null;
  await expect.poll(() => host.querySelector('a[role=button]')).not.toBeNull();
  // A key event made by script doesn't cause a click in the browser, so the dialog opens only if
  // the widget handles the key itself.
  find('a').dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter' }));
  await expect.poll(shown).toBe(true);
  // Lets tasks that were queued by the opening run before the screen is left.
  await new Promise(resolve => setTimeout(resolve));
  host.dispatchEvent(new Event('ionViewWillLeave'));
  await expect.poll(shown).toBe(false);
});

describe('side by side in a flex box', () => {
  const line = (blocks: Block[]): DrawnPage =>
    draw([block('container', { display: 'flex', width: '400px' }, 'box', { content: blocks })]);
  const widths = (host: Element, selector: string): number[] =>
    [...host.querySelectorAll<HTMLElement>(selector)].map(({ offsetWidth }) => offsetWidth);

  // Worked out for a box of 400px. With room between them, 192 + 16 + 192 fills the line exactly.
  // In the third row 200 + 16 + 200 makes 416, so each button gives up 8px and the auto margin
  // gets nothing. In the last row 30% is 120px, and the buttons don't grow into the space left
  // over.
  it.each<[string, BlockOptions, BlockOptions, number[]]>([
    ['halves', { width: '50%' }, { width: '50%' }, [200, 200]],
    ['room between them', { width: 'calc(50% - 8px)', marginRight: '16px' }, { width: 'calc(50% - 8px)' }, [192, 192]],
    ['more than there is', { width: '50%', marginRight: '16px' }, { width: '50%', marginLeft: 'auto' }, [192, 192]],
    ['a part of the line', { width: '30%' }, { width: '100px' }, [120, 100]],
  ])('two buttons have their shares: %s', async (_, one, two, expected) => {
    const { host } = line(
      [one, two].map((options, index) => block('button', { ...options, buttonText: 'Go' }, `button${index}`)),
    );
    await expect.poll(() => widths(host, 'button')).toEqual(expected);
  });

  it.each([{}, { width: '20%' }, { width: '50%' }])('lists of options with %j show their choice', async options => {
    const choice = { inputType: 'select', options: 'Switzerland', ...reading({ $main: "'Switzerland'" }), ...options };
    const { host } = line(['one', 'two'].map(id => block('input', choice, id)));
    // The theme sets this width of an icon.
    host.style.setProperty('--small-5', '24px');
    const values = () => [...host.querySelectorAll('.solvance-select__value')];
    await expect.poll(() => values().map(({ textContent }) => textContent?.trim())).toEqual(['Switzerland', 'Switzerland']);
    // A value that is cut off has a `scrollWidth` larger than its `clientWidth`.
    for (const { scrollWidth, clientWidth } of values()) expect(clientWidth).toBeGreaterThanOrEqual(scrollWidth);
    // 200px is half of the box, so two lists fit next to each other whatever width was asked for.
    expect(Math.max(...widths(host, 'solvance-control'))).toBeLessThanOrEqual(200);
  });
});
