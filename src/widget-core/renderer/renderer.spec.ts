/*
 * Tests the renderer from outside: small blocks are put on a page, and the tests compare its text,
 * its inputs and what the host receives. The helpers build the stored form of blocks, and `page`
 * draws them with the block types in `widgets`. Blocks appear some time after the page is created,
 * and reports to the host wait for a pause, so tests poll for these; a plain `expect` after typing
 * or `show` asserts that the effect is immediate.
 */
import { ChangeDetectionStrategy, ChangeDetectorRef, Component, NgModule, type Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ReactiveFormsModule } from '@angular/forms';
import { drawPage, typeInto, type DrawnPage, type Widgets } from '~/testing/page';
import { DYNAMIC_COMPONENT_NAME, DynamicComponentLoaderModule, type Block } from '../blocks';
import { awaitRest, DataManagerService, DataSource, retryExpressions } from '../data';
import { QuarlModule } from './quarl.module';
import { WidgetBaseComponent, type Widget } from './widget-base.component';

const onPush = { standalone: false, changeDetection: ChangeDetectionStrategy.OnPush } as const;

@Component({ template: '{{ config["text"] }}', ...onPush })
class LabelComponent extends WidgetBaseComponent {}

/**
 * The control is missing until the block has a binding named `$main`, hence the condition. Each
 * failed validation appears as one `<i>` with the name of its rule, which the validation tests
 * read and count.
 */
@Component({
  template: `@if (controlMap['$main']; as control) {
      <input [formControl]="$any(control)" />
    }
    @for (error of errors; track error) {
      <i>{{ error }}</i>
    }`,
  ...onPush,
})
class FieldComponent extends WidgetBaseComponent {
  override readonly __databound = true;
  protected get errors(): string[] {
    return Object.keys(this.controlMap['$main']?.errors ?? {});
  }
}

/**
 * The second slot exists only while `open` is set, so a test can make a slot appear after its
 * blocks are already known.
 */
@Component({ template: '<quarl-slot name="first" />@if (config["open"]) { <quarl-slot name="second" /> }', ...onPush })
class BoxComponent extends WidgetBaseComponent {
  override readonly __slottable = true;
}

@Component({ template: '<button (click)="emit($any(config)[\'event\'], 5)">Go</button>', ...onPush })
class ButtonComponent extends WidgetBaseComponent {
  override readonly __eventEmittable = true;
}

/**
 * Its blocks lie in the options, not in `items`. The renderer around it therefore doesn't find
 * their events when it walks through its own blocks, and depends on the nested renderer to lend
 * them.
 */
@Component({ template: '<quarl-renderer [useParent]="true" [slotConfig]="$any(config[\'content\'])" />', ...onPush })
class DialogComponent extends WidgetBaseComponent {}

/**
 * Makes a new module class at each call, since Angular allows a component to be declared in one
 * module only. The provided name tells the loader which component the module is for.
 */
function widget(component: Type<WidgetBaseComponent>): Type<unknown> {
  @NgModule({
    declarations: [component],
    imports: [DynamicComponentLoaderModule.forChild(component), QuarlModule, ReactiveFormsModule],
    providers: [{ provide: DYNAMIC_COMPONENT_NAME, useValue: component }],
  })
  class WidgetModule {}
  return WidgetModule;
}

const widgets: Widgets = {
  label: { module: widget(LabelComponent), initialConfig: { text: 'New' } },
  field: { module: widget(FieldComponent), bindings: ['$main'] },
  box: { module: widget(BoxComponent) },
  button: { module: widget(ButtonComponent), events: ['tap'] },
  dialog: { module: widget(DialogComponent) },
};

const page = (blocks: unknown, data?: unknown): DrawnPage => drawPage(widgets, blocks, data);

/**
 * The id is the type unless a test gives one, so two labels on a page share the id `label`. Tests
 * that look for a single block by id have to name it. The options are copied, so that replacing a
 * top-level option in a block leaves the object of the caller alone.
 */
function block(type: string, options: object = {}, items: Block['items'] = {}, id = type): Block {
  return { id, type, options: { ...options }, items };
}

function field(id: string, binding: object): Block {
  return block('field', { bindings: { $main: binding } }, {}, id);
}

// Several tests count calls of the console; a spy left over from an earlier one would spoil their
// numbers.
afterEach(() => vi.restoreAllMocks());

it('draws blocks with their starting configuration under their own, and blocks inside blocks', async () => {
  const { host, text, show } = page([
    block('label'),
    block(
      'box',
      { open: true },
      { first: [block('label', { text: 'one' })], second: [{ ...block('label', { text: 'two' }), id: '' }] },
    ),
  ]);
  // The first label has no text of its own and shows "New" from `initialConfig`; the others
  // override it with "one" and "two".
  await expect.poll(text).toBe('Newonetwo');
  const names = [...host.querySelectorAll('[component-id]')].map(element => element.getAttribute('component-id'));
  expect(names).toEqual(['label:label', 'box:box', 'label:label', expect.stringMatching(/^label:label:.{5,}$/)]);

  // Null is ignored and the old blocks stay, whereas a page with an empty list is a valid page and
  // clears the text.
  show({ blocks: null });
  expect(text()).toBe('Newonetwo');
  show({ blocks: { page: [] } });
  expect(text()).toBe('');
});

it('fills a slot that appears later', async () => {
  const { renderer, text } = page([block('box', {}, { first: [], second: [block('label', { text: 'two' })] })]);
  // The brackets reach a private member, which TypeScript permits in this notation. The list holds
  // the living components, so a test can act on a block as its own code would.
  const box = (): Widget | undefined => [...renderer._configManagerService['blocks']].find(({ id }) => id === 'box');
  await expect.poll(box).toBeDefined();
  expect(text()).toBe('');
  // Assigning runs the setter of `config`. The box then draws its second slot, which has to find
  // the label that was stored for it from the start.
  Object.assign(box()!, { config: { open: true } });
  await expect.poll(text).toBe('two');
});

it('reports a block type that nobody knows, and draws the others', async () => {
  const error = vi.spyOn(console, 'error').mockReturnValue();
  const { text } = page([block('ghost'), block('label')]);
  await expect.poll(text).toBe('New');
  // The loader looks for the block type with "-widget" added, so the message names `ghost-widget`.
  // One unknown block costs one message, and the label beside it still appears.
  expect(error).toHaveBeenCalledExactlyOnceWith('DynamicComponentLoader: Unknown componentId "ghost-widget"');
});

it('draws what stands beside gaps, and knows its events', async () => {
  // Null stands for a missing block, once on the page and once inside a slot. A text of null
  // counts as not set, so the label falls back to "New".
  const { renderer, text } = page([
    null,
    block('label', { text: null }),
    block('box', {}, { first: [null, block('button')] } as never),
  ]);
  await expect.poll(text).toBe('NewGo');
  await expect.poll(() => renderer.getRegisteredEvents()).toEqual(new Set(['button:tap']));
});

// Two kinds of endless recursion: the first calls itself as its last step and needs no deeper
// stack, while the second still has to add after each return and so nests ever deeper. Both have
// to be stopped, and reported in the same way.
it.each(['$f($x)', '1 + $f($x)'])('goes on beside an expression that never ends, and tries it once: %s', async call => {
  const error = vi.spyOn(console, 'error').mockReturnValue();
  const endless = `($f := function($x) { ${call} }; $f(name))`;
  const { host, show } = page([field('endless', { read: endless }), field('name', { read: 'name' })], { name: 'Ann' });
  const values = (): string[] => [...host.querySelectorAll('input')].map(({ value }) => value);
  await expect.poll(values).toEqual(['', 'Ann']);
  show({ data: { name: 'Bo' } });
  expect(values()).toEqual(['', 'Bo']);
  const message = `This expression does not end: ${endless}`;
  // One message in spite of two evaluations' worth of data: after the first failure the expression
  // is left alone, so its field stays blank when the name changes to "Bo".
  expect(error).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ message }));
});

it('looks up hundreds of records, and tries a text that was too much again when a page opens, but not before', async () => {
  const error = vi.spyOn(console, 'error').mockReturnValue();
  const records = (count: number): object => ({
    records: Array.from({ length: count }, (_, id) => ({ id, category: id % 100 })),
    categories: Array.from({ length: 100 }, (_, id) => ({ id, name: `c${id}` })),
  });
  // Each record is compared with all 100 categories, so 600 records take 60,000 comparisons and
  // 2,000 take 200,000. The first is within the limit, the second isn't. The variable is needed
  // because names inside the brackets refer to the category, not to the record.
  const query = '$count(records.($category := category; $$.categories[id = $category].name))';
  const { host, show } = page([field('count', { read: query })], records(600));
  const value = (): string | undefined => host.querySelector('input')?.value;
  await expect.poll(value).toBe('600');
  show({ data: records(2000) });
  expect(value()).toBe('');
  show({ data: records(5) });
  // Five records would be easy, but the text of the query is remembered as too much, whatever the
  // data. Only `retryExpressions` makes it count again, as the next step shows with six.
  expect(value()).toBe('');
  expect(error).toHaveBeenCalledOnce();

  retryExpressions();
  show({ data: records(6) });
  expect(value()).toBe('6');
});

// Each of these fields reads a model that contains its own value, so every result changes the
// input of the next evaluation. The last one makes this plain: a value of 1 gives 2, which gives
// 3, and so on without end.
it.each([
  ['one field', 1, '$', undefined],
  ['five fields', 5, '$string($)', undefined],
  ['a field that is written back', 1, '$', 'all'],
  ['a field that counts on', 1, '$sum([0, form.all0.`$main`.value]) + 1', undefined],
])('ends %s over all of the page, their own values included, and lets the others go on', async (_, count, query, write) => {
  const error = vi.spyOn(console, 'error').mockReturnValue();
  const everything = { read: { source: DataSource.CombinedModel, query }, write };
  const visits = { source: DataSource.CombinedModel, query: '$count(form.*.`$main`[dirty])' };
  const blocks = Array.from({ length: count }, (_, index) => field(`all${index}`, everything));
  const { host } = page([...blocks, field('name', { read: 'name' }), field('visits', { read: visits })], { name: 'Ann' });
  // One message for each field that had to be stopped. The same number is expected again at the
  // end, which proves that typing elsewhere doesn't start them anew.
  await expect.poll(() => error.mock.calls.length).toBe(count);
  // The last two inputs are the name and the counter of dirty fields, whatever number of endless
  // fields stands before them.
  const name = [...host.querySelectorAll('input')].at(-2)!;
  for (let letter = 0; letter < 15; letter++) {
    typeInto(name, `${name.value}x`);
    // Lets pending work run after each letter; otherwise the fifteen letters could be handled as
    // one change.
    await new Promise(resolve => setTimeout(resolve));
  }
  // Only the name was typed into. Values that the endless fields received from their expressions
  // don't make them dirty, so the counter shows 1.
  await expect.poll(() => [...host.querySelectorAll('input')].at(-1)?.value).toBe('1');
  expect(error).toHaveBeenCalledTimes(count);
});

it('draws on after a field that reads a record', async () => {
  const { host, text } = page([field('record', { read: "{'name': name}" }), block('label')], { name: 'Ann' });
  await expect.poll(text).toBe('New');
  // An input turns an object into this text. What matters is that such a value doesn't stop the
  // drawing of the blocks that follow.
  expect(host.querySelector('input')?.value).toBe('[object Object]');
});

describe('a block with a hide rule', () => {
  it('goes while the rule holds, and comes back as a new component', async () => {
    const { text, show, host } = page([block('label', { text: 'Secret', hideIf: ' input.hidden ' })], { hidden: true });
    await Promise.resolve();
    expect(text()).toBe('');
    // The result counts as it would in a JavaScript condition: an empty list and 1 hide the block,
    // while 0 and a missing value show it.
    show({ data: { hidden: [] } });
    expect(text()).toBe('');
    show({ data: { hidden: 0 } });
    await expect.poll(text).toBe('Secret');
    const first = host.querySelector('quarl-block-outlet > *');
    show({ data: { hidden: 1 } });
    expect(text()).toBe('');
    show({ data: {} });
    await expect.poll(text).toBe('Secret');
    // A different element proves that the component was destroyed and created again, so whatever
    // it kept in its own fields is gone after hiding.
    expect(host.querySelector('quarl-block-outlet > *')).not.toBe(first);
  });

  it('is shown when the rule is blank or broken', async () => {
    const warn = vi.spyOn(console, 'warn').mockReturnValue();
    const { text } = page([block('label', { text: 'One', hideIf: '  ' }), block('label', { text: 'Two', hideIf: '((' })]);
    await expect.poll(text).toBe('OneTwo');
    // The blank rule causes no warning; the one message comes from `((`, which can't be parsed. A
    // rule that fails must not make content disappear.
    expect(warn).toHaveBeenCalledExactlyOnceWith('Hide query failed to evaluate', expect.anything());
  });
});

describe('a bound block', () => {
  it('shows the page data, writes what is typed, and tells how it stands', async () => {
    const { host, find, show, component } = page(
      [
        field('name', { read: 'name', write: 'person.name' }),
        field('echo', { read: { source: DataSource.WriteModel, query: 'person.name' } }),
      ],
      { name: 'Ann' },
    );
    const values = (): string[] => [...host.querySelectorAll('input')].map(({ value }) => value);
    // The second field reads what the first one writes. It shows "Ann" before anything is typed,
    // so a value read from the page data is also written at once.
    await expect.poll(values).toEqual(['Ann', 'Ann']);

    typeInto(find<HTMLInputElement>('input'), 'Bo');
    expect(values()).toEqual(['Bo', 'Bo']);
    // The inputs follow immediately, but the host is told only after the pause of
    // `writeDataChange`, so this has to be polled.
    await expect.poll(() => component.written.at(-1)).toEqual({ person: { name: 'Bo' } });
    expect(component.forms.at(-1)).toMatchObject({ dirty: true, touched: false });

    host.querySelector('input')?.dispatchEvent(new Event('blur'));
    await expect.poll(() => component.forms.at(-1)).toMatchObject({ touched: true });

    // New page data win over what was typed, and the written value changes with them, as the
    // second input shows.
    show({ data: { name: 'Cy' } });
    expect(values()).toEqual(['Cy', 'Cy']);
  });

  it('keeps what was typed while data of an earlier day are loaded anew, unless they come back as others', async () => {
    const ids = ['typed', 'empty', 'other', 'untouched'];
    const blocks = ids.map(id => field(id, { read: `ann.${id}`, write: id }));
    const ann = { typed: 'a', empty: null, other: 'c', untouched: 'd' };
    const { host, show } = page(blocks, { ann });
    const inputs = (): HTMLInputElement[] => [...host.querySelectorAll('input')];
    const values = (): string[] => inputs().map(({ value }) => value);
    await expect.poll(values).toEqual(['a', '', 'c', 'd']);
    // Types into all but the last field, which shows what happens to a value that nobody touched.
    inputs()
      .slice(0, 3)
      .forEach(input => typeInto(input, 'new'));

    // `awaitRest` marks data as incomplete, so a missing value doesn't mean that it was removed:
    // typed texts stay, and only the untouched field goes blank.
    show({ data: awaitRest({ ann: undefined }) });
    expect(values()).toEqual(['new', 'new', 'new', '']);
    // The complete data decide. `typed` and `empty` come back as they were, "a" and null, and keep
    // "new"; `other` changed from "c" to "C" and takes the new value.
    show({ data: { ann: { ...ann, other: 'C' } } });
    expect(values()).toEqual(['new', 'new', 'C', 'd']);
    // The same gap without `awaitRest` is taken as final and clears the typed texts, too.
    show({ data: {} });
    expect(values()).toEqual(['', '', '', '']);
  });

  it('follows its configuration', async () => {
    const { renderer, host, show } = page([field('name', { read: 'name', write: 'name' })], { name: 'Ann', nick: 'A' });
    await expect.poll(() => host.querySelector('input')?.value).toBe('Ann');
    const output = renderer['dataManager'].combinedData$;
    const widget = [...renderer._configManagerService['blocks']].find(({ id }) => id === 'name')!;
    const main = widget.controlMap['$main'];

    // `$main` now reads and writes another path, and `$more` is added. The control of `$main` has
    // to remain the same object, since the input in the template is attached to it.
    widget.config = { bindings: { $main: { read: 'nick', write: 'nick' }, $more: { read: 'name' } } };
    expect(widget.data).toEqual({ $main: 'A', $more: 'Ann' });
    expect(widget.controlMap['$main']).toBe(main);
    show({ data: { name: 'Bo', nick: 'B' } });
    expect(widget.data).toEqual({ $main: 'B', $more: 'Bo' });
    // `name` keeps "Ann", which was written before the change: no binding writes to that path now,
    // and `$more` only reads. "B" arrives through the new path.
    expect(output.value.output).toEqual({ name: 'Ann', nick: 'B' });

    await expect.poll(() => Object.keys(output.value.form['name'])).toEqual(['$main', '$more']);
    // A binding that is left out loses its control, its entry in the form state and its value,
    // without waiting.
    widget.config = { bindings: { $more: { read: 'name' } } };
    expect(Object.keys(widget.controlMap)).toEqual(['$more']);
    expect(Object.keys(output.value.form['name'])).toEqual(['$more']);
    expect(widget.data).toEqual({ $more: 'Bo' });
  });

  it('is cleared by a reset, then takes the page data again', async () => {
    const { renderer, host } = page(
      [field('name', { read: 'name', write: 'name' }), field('free', { read: '', write: 'free' })],
      { name: 'Ann' },
    );
    await expect.poll(() => host.querySelectorAll('input')[1]).toBeDefined();
    const [name, free] = host.querySelectorAll('input');
    typeInto(name, 'Bo');
    typeInto(free, 'x');
    renderer.resetDatabindings();
    expect([name.value, free.value]).toEqual(['Ann', '']);
    // The reset also undoes what was written: `name` returns to the page's value, and `free` stays
    // in the output as null instead of vanishing.
    expect(renderer['dataManager'].combinedData$.value.output).toEqual({ name: 'Ann', free: null });
  });

  it('is validated against the whole page, by rules and by methods of the host', async () => {
    const warn = vi.spyOn(console, 'warn').mockReturnValue();
    const error = vi.spyOn(console, 'error').mockReturnValue();
    // The key names the error. A rule fails when its query gives true or a text, which becomes the
    // message; 0 or no result passes. A list holds arguments for a method that returns the
    // validator, as with `atLeast`, while `true` passes the value to the method itself, as with
    // `odd`. The last four must never invalidate the field, though three of them are reported.
    const writeValidations = {
      differs: 'value != output.first',
      short: '$length(value) < 3 ? "too short"',
      atLeast: [5],
      odd: true,
      unknown: [1],
      broken: '((',
      failing: 'value + 1',
      never: "value = 'x' ? 0",
    };
    const { renderer, host } = page([field('first', { write: 'first' }), field('second', { write: 'second', writeValidations })]);
    renderer.customMethods = {
      atLeast: length => (value: unknown) => (String(value).length < Number(length) ? { atLeast: true } : null),
      odd: value => Promise.resolve(String(value).length % 2 ? { odd: true } : null),
    };
    const errors = (): (string | null)[] => [...host.querySelectorAll('i')].map(({ textContent }) => textContent);
    await expect.poll(() => host.querySelectorAll('input')[1]).toBeDefined();
    const [first, second] = host.querySelectorAll('input');
    typeInto(second, 'x');
    // "x" differs from the first field, has fewer than three and fewer than five characters, and
    // its length is odd. `never` gives 0 for it, which is no error.
    await expect.poll(errors).toEqual(['differs', 'short', 'atLeast', 'odd']);
    expect(renderer['dataManager'].combinedData$.value.form['second']['$main'].errors).toMatchObject({
      short: { validationError: 'too short' },
    });
    // "secret" in both fields satisfies all: the values are equal, and six characters are enough
    // and even in number.
    typeInto(first, 'secret');
    typeInto(second, 'secret');
    await expect.poll(errors).toEqual([]);
    expect(warn).toHaveBeenCalledWith('Validation function unknown does not exist.');
    expect(error).toHaveBeenCalledWith('Invalid validation query in broken', expect.anything());
    expect(error).toHaveBeenCalledWith(
      'Invalid validation query in failing',
      expect.objectContaining({ expression: 'value + 1' }),
    );
  });
});

it('checks a filled-in field again when another one changes that its rule looks at', async () => {
  // The first half keeps a field valid as long as the other one is empty, so an error can appear
  // only when both are filled in.
  const rule = (other: string): object => ({ differs: `output.${other} and value != output.${other}` });
  const { host } = page([
    field('first', { write: 'first', writeValidations: rule('second') }),
    field('second', { write: 'second', writeValidations: rule('first') }),
  ]);
  const errors = (): number => host.querySelectorAll('i').length;
  await expect.poll(() => host.querySelectorAll('input')).toHaveLength(2);
  const [first, second] = host.querySelectorAll('input');
  typeInto(first, 'a');
  typeInto(second, 'b');
  // Typing "b" makes the second field wrong, and the first one, too, although its own value "a"
  // didn't change. Two errors therefore prove the second check; afterwards one "b" in the first
  // field clears both.
  await expect.poll(errors).toBe(2);
  typeInto(first, 'b');
  await expect.poll(errors).toBe(0);
});

describe('an event of a block', () => {
  it('reaches the host when the block type declares it, and is refused otherwise', async () => {
    const { renderer, component } = page([block('box', {}, { first: [block('button', { event: 'tap' })] })]);
    const button = (): Widget | undefined => [...renderer._configManagerService['blocks']].find(({ type }) => type === 'button');
    await expect.poll(button).toBeDefined();
    // Has to come before `emit`: the known events are collected only after the configuration has
    // settled, and until then `tap` would be refused like `shake`.
    await expect.poll(() => renderer.getRegisteredEvents()).toEqual(new Set(['button:tap']));
    button()?.emit('tap', 5);
    expect(() => button()?.emit('shake')).toThrow('Event type `shake` not found for block type `button`');
    const sent = { id: 'button', type: 'button', eventType: 'button:tap', eventTypeUnique: 'button:tap:button', payload: 5 };
    expect(component.events).toEqual([expect.objectContaining(sent)]);
  });

  it('reaches the host also from a nested renderer that works on the page', async () => {
    // Two dialogs give two nested renderers, so the event has to pass over the one in the middle
    // to the page.
    const inner = block('dialog', { content: [block('button', { event: 'tap' })] });
    const { renderer, host, component } = page([block('dialog', { content: [inner] })]);
    await expect.poll(() => renderer['events'].hasEvent('button:tap')).toBe(true);
    host.querySelector('button')?.click();
    // One event, not one for each level, since blocks emit directly in the renderer that serves
    // them.
    expect(component.events).toHaveLength(1);
    // The page accepts `button:tap` because it was lent, yet its own list stays empty: its blocks
    // are dialogs, which declare no events.
    expect(renderer.getRegisteredEvents()).toEqual(new Set());
  });
});

it('lets the blocks of a nested renderer work on the page around it, through any number of them', async () => {
  const inner = block('dialog', { content: [field('deep', { read: 'name', write: 'deep' })] });
  const { renderer, host, find } = page([block('dialog', { content: [inner] })], { name: 'Ann' });
  await expect.poll(() => host.querySelector('input')?.value).toBe('Ann');
  typeInto(find<HTMLInputElement>('input'), 'Bo');
  // The value arrives in the outermost renderer's output, although the field is drawn two
  // renderers further in.
  expect(renderer['dataManager'].combinedData$.value.output).toEqual({ deep: 'Bo' });
});

it('evaluates only what a typed letter can change, however long the page is', async () => {
  const evaluate = vi.spyOn(DataManagerService.prototype, 'getDataRaw');
  const counts: number[] = [];
  for (const pairs of [2, 100]) {
    // Each label depends on the field before it and on no other, so a letter in one field concerns
    // a single rule, however many pairs there are.
    const blocks = Array.from({ length: pairs }, (_, index) => [
      field(`field${index}`, { read: 'name', write: `form.field${index}` }),
      block('label', { text: 'Hint', hideIf: `output.form.field${index} = 'hide' or input.none` }, {}, `label${index}`),
    ]);
    const { host, text, renderer } = page(blocks.flat(), { name: 'Ann' });
    await expect.poll(text).toBe('Hint'.repeat(pairs));
    // All fields must have joined the form before counting starts, or their arrival would be
    // counted as an effect of typing.
    await expect.poll(() => Object.keys(renderer['dataManager'].combinedData$.value.form)).toHaveLength(pairs);

    evaluate.mockClear();
    typeInto(host.querySelector('input')!, 'hide');
    // Only the first label goes: one of 2 or 99 of 100 remain.
    await expect.poll(text).toBe('Hint'.repeat(pairs - 1));
    counts.push(evaluate.mock.calls.length);
    // The loop draws a second page within the same test, which needs a testing module that isn't
    // in use yet.
    TestBed.resetTestingModule();
  }
  // One evaluation for the short page and one for the long one; a number that grew with the pairs
  // would make typing slow on long pages.
  expect(counts).toEqual([1, 1]);
});

it('takes blocks of others: one hands over its change detector, and does with a stand-in for the events of a page', () => {
  @Component({ template: '', ...onPush })
  class OtherComponent extends WidgetBaseComponent {
    // eslint-disable-next-line @angular-eslint/prefer-inject
    constructor(changeDetector: ChangeDetectorRef) {
      super(changeDetector);
    }
  }
  TestBed.configureTestingModule({ declarations: [OtherComponent] });
  // Created without any renderer around it, so the constructor of the base class has to cope with
  // missing page services.
  const block = TestBed.createComponent(OtherComponent).componentInstance;
  const emit = vi.fn();
  // `emit` needs just these two methods of the event manager, and builds `other:tap:one` from the
  // type, the event and the id set here.
  Object.assign(block, { id: 'one', type: 'other', _eventManagerService: { hasEvent: () => true, emit } });
  block.emit('tap', 5);
  expect(emit).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ eventTypeUnique: 'other:tap:one', payload: 5 }));
});
