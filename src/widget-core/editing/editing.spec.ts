/*
 * Tests edit mode on drawn pages, with a few widgets defined here: a label, a box with a slot, and
 * a frame that draws a page held in its own options. The helper for pages draws one, turns edit
 * mode on and records what would be stored. The tests then call the slot editors directly or send
 * DOM events, and poll where editors, bundles or redraws arrive later. The last two do without a
 * page and test the host of a panel and the base class of panels.
 */
import { CdkDropList, type CdkDrag } from '@angular/cdk/drag-drop';
import {
  ChangeDetectionStrategy,
  Component,
  importProvidersFrom,
  NgModule,
  type ComponentFactory,
  type DebugElement,
  type Type,
} from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { cloneDeep } from 'es-toolkit';
import { NEVER, Subject, type Observable } from 'rxjs';
import { render } from '~/testing';
import { drawPage, typeInto, type DrawnPage, type Widgets } from '~/testing/page';
import { OstrelOSModule } from '~/ui/ostrelos';
import { DynamicComponentLoader, DynamicComponentLoaderModule, MetaHelperService, type Block, type SlotConfig } from '../blocks';
import {
  ConfiguratorBaseComponent,
  QUARL_CONFIG_OPTIONS,
  QUARL_DRAG_DROP_REGISTRY,
  QuarlConfigService,
  QuarlModule,
  SlotComponent,
  WidgetBaseComponent,
} from '../renderer';
import { ConfigControllerComponent } from './config-controller.component';
import { SharedDropLists } from './drop-list-registry';
import { SlotEditorComponent } from './slot-editor.component';

/**
 * Not standalone, because a bundle module declares these components. With OnPush, a change that
 * fails to mark its view shows up as a failing test.
 */
const onPush = { standalone: false, changeDetection: ChangeDetectionStrategy.OnPush } as const;

@Component({ template: '<a href="#elsewhere">{{ config["text"] }}</a>', ...onPush })
class LabelComponent extends WidgetBaseComponent {}

@Component({ template: '<quarl-slot name="inside" />', ...onPush })
class BoxComponent extends WidgetBaseComponent {
  override readonly __slottable = true;
}

/**
 * Typing changes the configuration object in place, so the panel has to call _changed for others
 * to hear of it.
 */
@Component({
  template: `<input class="text" #text [value]="config['text']" (input)="config['text'] = text.value; _changed()" />`,
  ...onPush,
})
class LabelPanelComponent extends ConfiguratorBaseComponent {}

@Component({ template: '<quarl-renderer [slotConfig]="content" />', ...onPush })
class FrameComponent extends WidgetBaseComponent {
  protected content: Block[] = [];

  /** Copies its content, as a repeater does for each element. The copy changes only with a new configuration. */
  protected override _applyConfig(): void {
    // The drawn blocks are therefore other objects than those in the options, and an edit in the
    // panel shows here only after the configuration is applied again. Missing content gives an
    // empty page.
    this.content = cloneDeep((this.config['content'] as Block[] | undefined) ?? []);
  }
}

@Component({
  template: `<quarl-renderer
    [useParent]="true"
    [slotConfig]="$any(config['content'])"
    (configChange)="config['content'] = $event['page']; _changed()"
  />`,
  ...onPush,
})
class FramePanelComponent extends ConfiguratorBaseComponent {}

/**
 * Wraps a component in a module of its own, so that the test widgets load the way separately
 * bundled blocks do.
 */
function bundle(component: Type<unknown>): Type<unknown> {
  @NgModule({ declarations: [component], imports: [DynamicComponentLoaderModule.forChild(component), QuarlModule] })
  class BundleModule {}
  return BundleModule;
}

/**
 * A label created without options reads "New", which is how the tests recognise an added one. The
 * box has no panel.
 */
const widgets: Widgets = {
  label: { module: bundle(LabelComponent), panel: bundle(LabelPanelComponent), initialConfig: { text: 'New' } },
  box: { module: bundle(BoxComponent) },
  frame: { module: bundle(FrameComponent), panel: bundle(FramePanelComponent) },
};

/**
 * The id equals the text, so lists of ids and lists of drawn texts can be compared with the same
 * words.
 */
const label = (text: string): Block => ({ id: text, type: 'label', options: { text }, items: {} });
/**
 * The key must match the name of the slot in the box's template.
 */
const box = (id: string, ...inside: Block[]): Block => ({ id, type: 'box', options: {}, items: { inside } });

interface EditedPage extends DrawnPage {
  /** The page as it would be stored. */
  stored(): SlotConfig;
  /**
   * Looks the editors up afresh at each call, in the order of the tree: 0 is the slot of the page,
   * and a slot inside a block comes after the one around it.
   */
  slot(index: number): SlotEditorComponent;
}

/** Draws a page, and then switches edit mode on. */
async function edit(...blocks: Block[]): Promise<EditedPage> {
  const page = drawPage(widgets, blocks, {}, [
    importProvidersFrom(OstrelOSModule.forRoot()),
    { provide: QUARL_CONFIG_OPTIONS, useValue: { enableExperimentalBindings: true } },
    { provide: QUARL_DRAG_DROP_REGISTRY, useClass: SharedDropLists },
  ]);
  let stored: SlotConfig = {};
  // Cloned at each event, since blocks are moved in place and a kept reference would change along
  // with the page. Until the first event the result is an empty object.
  page.renderer.configChange.subscribe(config => (stored = cloneDeep(config)));
  TestBed.inject(QuarlConfigService).editMode = true;
  // The editing code is imported on demand, so the editor appears some time after the switch.
  await expect.poll(() => page.host.querySelector('quarl-slot-editor')).not.toBeNull();
  const slots = () => page.fixture.debugElement.queryAll(By.directive(SlotEditorComponent));
  return { ...page, stored: () => stored, slot: index => slots()[index].componentInstance as SlotEditorComponent };
}

/**
 * A block with an empty id is listed by its type instead.
 */
const ids = (blocks: Block[] | undefined): string[] => (blocks ?? []).map(({ id, type }) => id || type);

/** The event of the drop list when a block, or the type of a new one, is dropped. */
const dropped = (data: Block | string, from: SlotEditorComponent, currentIndex: number) =>
  ({ item: { data }, previousContainer: { data: from.blocks }, currentIndex }) as unknown as Parameters<
    SlotEditorComponent['_drop']
  >[0];

/** Chooses a block type for the first empty slot in a part of the screen. */
async function add(type: string, part: HTMLElement): Promise<void> {
  part.querySelector<HTMLElement>('quarl-add-block button')?.click();
  // Searched in the whole document, not just in the given part. The text must match the type
  // exactly.
  const choice = (): HTMLElement | undefined =>
    [...document.querySelectorAll<HTMLElement>('button.quarl-builder__block-item')].find(
      ({ textContent }) => textContent === type,
    );
  await expect.poll(choice).toBeDefined();
  choice()?.click();
}

// Also runs after a failed test, so a replaced clipboard or console doesn't reach the next one.
afterEach(() => vi.restoreAllMocks());

it('moves blocks within a slot and between slots, and adds new ones where they are dropped', async () => {
  const [one, two, three] = ['one', 'two', 'three'].map(label);
  const page = await edit(one, two, box('box', three));
  await expect.poll(page.text).toContain('three');
  const [outer, inner] = [page.slot(0), page.slot(1)];
  const drawn = (): string[] =>
    [...page.host.querySelectorAll('a[href="#elsewhere"]')].map(({ textContent }) => textContent ?? '');

  // The dragged block is taken out before the position counts: [one, box] remains, and position 0
  // gives [two, one, box].
  outer._drop(dropped(two, outer, 0));
  expect(ids(page.renderer.slotConfig['page'])).toEqual(['two', 'one', 'box']);
  // The inner editor takes the block out of the outer array itself, which leaves [two, box] there,
  // and puts it behind "three".
  inner._drop(dropped(one, outer, 1));
  await expect.poll(drawn).toEqual(['two', 'three', 'one']);
  // A string stands for a new block of that type, so nothing is removed from the slot it came
  // from.
  inner._drop(dropped('label', inner, 0));
  await expect.poll(drawn).toEqual(['two', 'New', 'three', 'one']);

  await expect.poll(() => ids(page.stored()['page'])).toEqual(['two', 'box']);
  const { inside } = page.stored()['page'][1].items;
  // The new block gets an id of its own, at least five characters long, and the initial options of
  // its type.
  expect(inside[0]).toEqual({ id: expect.stringMatching(/.{5,}/), type: 'label', options: { text: 'New' }, items: {} });
  // A moved block keeps its id and options.
  expect(inside[2]).toEqual(one);
});

it('adds behind a block or into an empty slot, deletes, and copies a slot as JSON', async () => {
  const page = await edit(label('one'), label('two'), box('box'));
  await expect.poll(() => page.host.querySelectorAll('quarl-slot-editor')).toHaveLength(2);
  const blocks = (): string[] => page.renderer.slotConfig['page'].map(({ type }) => type);

  page.slot(0).insertAfterId('two', 'box');
  expect(blocks()).toEqual(['label', 'label', 'box', 'box']);
  // An unknown id counts as index -1, and the position after that is 0, so the new block lands at
  // the front.
  page.slot(0).insertAfterId('nobody', 'box');
  expect(blocks()).toEqual(['box', 'label', 'label', 'box', 'box']);
  page.slot(0).remove(1);
  expect(blocks()).toEqual(['box', 'label', 'box', 'box']);

  // Replaced, so that the test neither needs permission for the clipboard nor overwrites it.
  const write = vi.spyOn(navigator.clipboard, 'writeText').mockResolvedValue();
  page.show();
  // Editor 1 now belongs to the box just put at the front, which is still empty.
  page.slot(1)._readSlotConfig();
  expect(write).toHaveBeenCalledWith('[]');

  // The page is now [box, label, box, box], with one button for each of the three empty boxes.
  await expect.poll(() => page.host.querySelectorAll('quarl-add-block')).toHaveLength(3);
  // The block around may be a link, or open a dialog.
  const around = vi.fn();
  page.host.addEventListener('click', around);
  // The first button belongs to the box at the front, hence the check of block 0 below.
  await add('label', page.host);
  await expect.poll(() => page.renderer.slotConfig['page'][0].items['inside']?.map(({ type }) => type)).toEqual(['label']);
  expect(around).not.toHaveBeenCalled();
});

it('takes changes of a slot by its name, before its editor has come, and leaves alone what nobody can place', async () => {
  // Drawn without the edit helper, because the first change has to come while edit mode is still
  // off.
  const page = drawPage(widgets, [label('one'), label('two')], {}, [importProvidersFrom(OstrelOSModule.forRoot())]);
  await expect.poll(page.text).toBe('onetwo');
  const slot = page.fixture.debugElement.query(By.directive(SlotComponent)).componentInstance as SlotComponent;
  const added: unknown[] = [];
  slot._addToSlot.subscribe(event => added.push(event));
  // No editor exists yet, so the request has to be kept until one registers with the slot. The
  // event must still come just once.
  slot._componentAdd('box');
  // Nobody listens to the page, but it is no block's own.
  TestBed.inject(QuarlConfigService).editMode = true;
  const types = (): string[] => slot.slotConfig.map(({ type }) => type);
  await expect.poll(types).toEqual(['label', 'label', 'box']);
  expect(added).toEqual([{ type: 'box', slotName: 'page' }]);

  slot.insertAfterId('one', 'frame');
  // After the insertion the order is one, frame, two, box. "two" has index 2, so index 3 removes
  // the box.
  slot.remove(slot.indexOfByBlockId('two') + 1);
  expect(types()).toEqual(['label', 'frame', 'label']);
  // None of these values is a string or has a type, so the drop must end before it touches either
  // list.
  for (const data of [undefined, {}, 5]) {
    const blocks = { data: slot.slotConfig };
    slot._drop({ item: { data }, previousContainer: blocks, currentIndex: 0 } as unknown as Parameters<
      SlotComponent['_drop']
    >[0]);
  }
  expect(types()).toEqual(['label', 'frame', 'label']);
});

it('edits the page inside a block in its panel, and not where the block draws it', async () => {
  const page = await edit({ id: 'frame', type: 'frame', options: {}, items: {} });
  await expect.poll(() => page.host.querySelector('quarl-renderer quarl-renderer')).not.toBeNull();
  page.find('quarl-block-outlet').dispatchEvent(new MouseEvent('click', { shiftKey: true }));
  const panel = (): HTMLElement | null => document.querySelector('.kvr-c-popup quarl-slot-editor');
  await expect.poll(panel).not.toBeNull();
  await add('label', panel()!);
  await expect.poll(page.text).toContain('New');
  // The frame also draws the new label in the page, but only the outer slot may have an editor
  // there. The second one is in the popup.
  expect(page.host.querySelectorAll('quarl-slot-editor')).toHaveLength(1);
  await expect.poll(() => page.stored()['page'][0].options['content']).toEqual([expect.objectContaining({ type: 'label' })]);

  const frame = page.renderer.slotConfig['page'][0];
  // Nothing is being dragged here, so the pointer plays no part and the answer depends on the
  // block alone.
  const takes = (slot: DebugElement, data: Block) => slot.injector.get(CdkDropList).enterPredicate({ data } as CdkDrag, null!);
  const slots = page.fixture.debugElement.queryAll(By.directive(SlotEditorComponent));
  // The second slot lies in the frame's own panel. Taking the frame there would remove it from the
  // page that holds it.
  expect(slots.map(slot => takes(slot, frame))).toEqual([true, false]);
  expect(slots.map(slot => takes(slot, label('other')))).toEqual([true, true]);

  panel()!
    .querySelector('a[href]')!
    .dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true, shiftKey: true }));
  const text = (): HTMLInputElement | null => document.querySelector('.kvr-c-popup .text');
  await expect.poll(text).not.toBeNull();
  typeInto(text()!, 'changed');
  await expect.poll(page.text).toContain('changed');
  // The edit passes from the label's panel through the frame's panel to the outer page, so this
  // covers the whole chain.
  await expect.poll(() => page.stored()['page'][0].options['content']).toMatchObject([{ options: { text: 'changed' } }]);
});

it('opens the panel of the innermost block with Shift and a click, and follows no link then', async () => {
  const page = await edit(box('box', label('one')));
  await expect.poll(page.text).toContain('one');
  const panel = (): HTMLInputElement | null => document.querySelector('.kvr-c-popup .text');
  // Returns false when a listener has prevented the default action, which for a link means that it
  // is not followed.
  const click = (init: MouseEventInit): boolean =>
    page.find('a[href="#elsewhere"]').dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true, ...init }));

  // Keeps the plain click from following the link. It must listen once only, or the later check
  // for false would pass without the editor's doing.
  page.host.addEventListener('click', event => event.preventDefault(), { once: true });
  click({});
  expect(panel()).toBeNull();
  // Otherwise the browser would select text, which the next drag would carry instead of a block.
  const press = new MouseEvent('mousedown', { bubbles: true, cancelable: true, shiftKey: true });
  expect(page.find('a[href="#elsewhere"]').dispatchEvent(press)).toBe(false);
  expect(click({ shiftKey: true })).toBe(false);
  await expect.poll(panel).not.toBeNull();
  // The link lies within both the label and the box, yet one click may open just one panel.
  expect(document.querySelectorAll('.kvr-c-popup')).toHaveLength(1);
  expect(document.querySelector('.kvr-c-popup')?.textContent).toContain('Configure label');

  typeInto(panel()!, 'changed');
  await expect.poll(page.text).toContain('changed');
  expect(page.renderer.slotConfig['page'][0].items['inside'][0].options).toEqual({ text: 'changed' });
  click({ shiftKey: true });
  await expect.poll(panel).toBeNull();
});

it('changes nothing in a page by opening and closing edit mode', async () => {
  // This block lacks options and items, as a stored page may. It draws as "New" from the initial
  // options.
  const page = await edit(label('one'), box('box', { id: 'new', type: 'label' } as Block));
  await expect.poll(page.text).toContain('New');
  // A copy, since a change made in place would otherwise alter both sides of the comparison.
  const before = cloneDeep(page.renderer.slotConfig);
  TestBed.inject(QuarlConfigService).editMode = false;
  // The exact text also proves that nothing of the editors is left on the page.
  await expect.poll(page.text).toBe('oneNew');
  expect(page.host.querySelector('quarl-slot-editor')).toBeNull();
  expect(page.renderer.slotConfig).toEqual(before);
});

it('shows the newest panel alone, and says when one could not be loaded', () => {
  vi.spyOn(console, 'error').mockReturnValue();
  // These let the test decide when a load answers. "late" never does, and is there to show that
  // its subscription ends.
  const [late, failing] = [new Subject<ComponentFactory<unknown>>(), new Subject<never>()];
  const answers: Record<string, Observable<unknown>> = { late, failing, slow: NEVER };
  const { host, show } = render(
    '<quarl-config-controller [componentId]="id" componentType="label" />',
    { id: 'late' },
    {
      imports: [ConfigControllerComponent],
      providers: [
        { provide: DynamicComponentLoader, useValue: { getComponentFactory: (id: string) => answers[id] } },
        { provide: MetaHelperService, useValue: { getBlockConfig: () => undefined } },
      ],
    },
  );
  expect(late.observed).toBe(true);
  show({ id: 'failing' });
  expect(late.observed).toBe(false);
  failing.error(new Error('offline'));
  show();
  expect(host.querySelector('[role=alert]')?.textContent).toContain('could not be loaded');
  show({ id: 'slow' });
  // The message goes as soon as the next load starts, though that load never finishes.
  expect(host.querySelector('[role=alert]')).toBeNull();
});

it('gives a panel an entry for each binding, and tells of an edit with a copy', () => {
  TestBed.configureTestingModule({ declarations: [LabelPanelComponent] });
  const panel = TestBed.createComponent(LabelPanelComponent).componentInstance;
  const config = { text: 'one' };
  const heard: object[] = [];
  panel.configChanged.subscribe(change => heard.push(change));
  panel.config = config;
  // Setting the same object again must not emit, so one event is expected for two assignments.
  panel.config = config;
  expect(heard).toEqual([config]);
  panel.bindings = ['$main'];
  expect(panel.bindingsMap).toEqual({ $main: { read: '', writeValidations: {} } });
  // Reading the map twice must give the same entry, or what a panel writes into it would be lost.
  expect(panel.bindingsMap['$main']).toBe(panel.bindingsMap['$main']);
  panel._changed();
  expect(heard[1]).toEqual(config);
  // With a copy, the listener sees a new reference, although the panel edits its configuration in
  // place.
  expect(heard[1]).not.toBe(config);
});
