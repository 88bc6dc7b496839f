/*
 * Tests dialogs drawn from a template and dialogs opened by the service. `draw` renders one dialog
 * per attribute string and records what they emit as texts such as "0 close done"; `opened` and
 * `closed` wait for a dialog to arrive or leave, because drawing and closing take time after the
 * call returns. The stack of open dialogs is a constant of the component's file and outlives a
 * test, so a dialog left open would still count in the next one. Several tests therefore end by
 * checking that the page can scroll again.
 */
import { Component, inject, Injector } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { render } from '~/testing';
import { SolvanceModule } from '../solvance.module';
import { SolvanceModalComponent } from './modal.component';
import { SolvanceModalService } from './modal.service';

const setup = { imports: [SolvanceModule], providers: SolvanceModule.forRoot().providers };

/**
 * Bracket notation gets past TypeScript's access modifiers. Looking inside a dialog's own frame
 * keeps several open dialogs apart.
 */
const frame = (modal: SolvanceModalComponent) => modal['frame'];
const look = (modal: SolvanceModalComponent) => frame(modal).querySelector('.solvance-modal');
const opened = (modal: SolvanceModalComponent) => expect.poll(() => modal.visible && !!look(modal)).toBe(true);
/**
 * `visible` turns false as soon as a close begins; `toRender` follows when the dialog has really
 * gone.
 */
const closed = (modal: SolvanceModalComponent) => expect.poll(() => modal.toRender).toBe(false);
const isLocked = () => document.body.classList.contains('solvance-text-overflow--hidden');
/**
 * The event does not bubble: it reaches listeners on the body itself, and capturing ones further
 * up.
 */
const press = (key: string, keyCode: number) =>
  document.body.dispatchEvent(new KeyboardEvent('keydown', { key, keyCode } as KeyboardEventInit));

/** Dialogs of a template, each with its attributes, and what they tell. */
function draw(...attributes: string[]) {
  // An entry is the dialog's index, the event and, for a close, the result. A close without one
  // reads "0 close undefined", since the template joins strings.
  const events: string[] = [];
  const dialogs = attributes.map(
    (own, index) => `
    <solvance-modal ${own} (onOpen)="tell(${index} + ' open')" (onClose)="tell(${index} + ' close ' + $event)"
      (onConfirmedCloseAttempt)="tell(${index} + ' attempt')">
      <solvance-modal-content><button>Dialog ${index}</button></solvance-modal-content>
    </solvance-modal>`,
  );
  const { fixture, show } = render(dialogs.join(''), { tell: (event: string) => events.push(event) }, setup);
  // Lets the fixture redraw by itself, so that the polling helpers see a dialog appear without a
  // `detectChanges` in the tests.
  fixture.autoDetectChanges();
  const modals = fixture.debugElement.children.map(child => child.componentInstance as SolvanceModalComponent);
  return { modals, events, fixture, show };
}

it('stacks dialogs: only the top one has a backdrop and heeds clicks beside it', async () => {
  const { modals, events } = draw('', '', '');
  for (const modal of modals.slice(0, 2)) {
    modal.open();
    await opened(modal);
  }
  const [lower, upper, third] = modals;
  const layers = () => modals.map(modal => [modal.backdropZ, modal.modalZ, frame(modal).style.zIndex].join(' '));
  const backdrops = () => modals.map(modal => !!frame(modal).querySelector('.solvance-backdrop'));
  const clickBeside = (modal: SolvanceModalComponent) =>
    frame(modal).querySelector<HTMLElement>('.solvance-modal-wrapper')!.click();
  // Backdrop, dialog and frame, in that order. A dialog lies three above the one below it: 1002
  // becomes 1005, and 100 becomes 103.
  expect(layers().slice(0, 2)).toEqual(['1002 1003 100', '1005 1006 103']);
  expect(backdrops()).toEqual([false, true, false]);
  expect(upper['frame'].contains(document.activeElement)).toBe(true);

  clickBeside(lower);
  // This click lands on the dialog's box and bubbles to its wrapper, where it must not pass for a
  // click beside the box.
  look(upper)!.dispatchEvent(new MouseEvent('click', { bubbles: true }));
  expect([lower.visible, upper.visible]).toEqual([true, true]);
  clickBeside(upper);
  await closed(upper);
  // With the upper dialog gone, the lower one takes over the backdrop and the focus, and the page
  // stays locked because one dialog is still open.
  expect(backdrops()).toEqual([true, false, false]);
  expect(frame(lower).contains(document.activeElement)).toBe(true);
  expect(isLocked()).toBe(true);

  upper.open();
  await opened(upper);
  // Closes the lower dialog from under the upper one. The upper keeps its layer at 1005, and the
  // third goes above that, to 1008, instead of filling the gap.
  lower.close('done');
  await closed(lower);
  third.open();
  expect(layers().slice(1)).toEqual(['1005 1006 103', '1008 1009 106']);
  upper.close();
  await opened(third);
  third.close();
  await closed(third);
  expect(isLocked()).toBe(false);
  // Checks that these entries occur, whatever their order and whatever else was recorded.
  expect(events).toEqual(expect.arrayContaining(['0 close done', '1 close undefined', '2 close undefined']));
});

// The three outcomes of a row belong to the close button, a click beside the dialog and Escape;
// `undefined` means that nothing was emitted.
it.each([
  ['closes by all of them', 'escapable', ['close', 'close', 'close']],
  ['asks its owner first', 'escapable isConfirmedClose', ['attempt', 'attempt', 'attempt']],
  ['heeds Escape only when told', '', ['close', 'close', undefined]],
  ['needs a way out to be escapable', 'escapable [dismissable]="false"', [undefined, undefined, undefined]],
  ['may leave the backdrop out', '[backdropCloses]="false"', ['close', undefined, undefined]],
])('by close button, backdrop and Escape: %s', async (_, attributes, expected) => {
  const { modals, events } = draw(attributes);
  const [modal] = modals;
  const attempts = [
    () => frame(modal).querySelector<HTMLElement>('.solvance-modal__close')?.click(),
    () => frame(modal).querySelector<HTMLElement>('.solvance-modal-wrapper')!.click(),
    () => press('Escape', 27),
  ];
  const outcomes: (string | undefined)[] = [];
  for (const attempt of attempts) {
    modal.open();
    await opened(modal);
    // Emptied in place, because `tell` holds this very array. The opening is dropped with it, so
    // the first entry afterwards is the answer to the attempt.
    events.length = 0;
    attempt();
    // An ignored attempt, or one that merely asks the owner, leaves the dialog open, and waiting
    // for it to close would fail.
    if (!modal.visible) await closed(modal);
    // The second word is the event: "0 close undefined" yields "close", and an empty list yields
    // `undefined`.
    outcomes.push(events[0]?.split(' ')[1]);
  }
  expect(outcomes).toEqual(expected);
});

it('stays open when a text is selected and the button let go beside it, or the other way round', async () => {
  const { modals } = draw('');
  const [modal] = modals;
  modal.open();
  await opened(modal);
  const wrapper = frame(modal).querySelector<HTMLElement>('.solvance-modal-wrapper')!;
  const button = wrapper.querySelector('button')!;
  // A browser sends the click after a drag to the nearest element around both ends, here the
  // wrapper. The click alone thus looks like one beside the dialog, and the places of pressing and
  // letting go must decide.
  const drag = (from: Element, to: Element) => {
    from.dispatchEvent(new MouseEvent('mousedown', { bubbles: true }));
    to.dispatchEvent(new MouseEvent('mouseup', { bubbles: true }));
    wrapper.click();
  };
  drag(button, wrapper);
  drag(wrapper, button);
  expect(modal.visible).toBe(true);
  drag(wrapper, wrapper);
  expect(modal.visible).toBe(false);
});

it('ends a pending close before it opens again, and is stacked once', async () => {
  const { modals, events } = draw('');
  const [modal] = modals;
  modal.open();
  // A close straight after `open()` has no effect: the dialog still appears, and no event tells of
  // this result.
  modal.close('too early');
  await opened(modal);
  modal.close('first');
  modal.close('second');
  modal.open();
  // Opening again completes the pending close at once, with the first result; "second" came while
  // that close was under way and is dropped. The new opening is not reported yet.
  expect(events).toEqual(['0 open', '0 close first']);
  await opened(modal);
  modal.close();
  await closed(modal);
  // A single close has to unlock the page. Had reopening stacked the dialog twice, one entry would
  // be left and keep it locked.
  expect(isLocked()).toBe(false);
});

it('leaves nothing behind when its screen goes', async () => {
  const { modals, events, fixture } = draw('escapable');
  modals[0].open();
  await opened(modals[0]);
  fixture.destroy();
  // Destroying the screen reports the close at once, without waiting for an animation.
  expect(events).toEqual(['0 open', '0 close undefined']);
  expect(isLocked()).toBe(false);
  expect(document.querySelector('.solvance-modal-wrapper')).toBeNull();
  // A dialog whose screen is gone must not lock the page when somebody still calls `open()`.
  modals[0].open();
  expect(isLocked()).toBe(false);
  // Resetting destroys the injector together with its services, and the overlay container has to
  // go with them.
  TestBed.resetTestingModule();
  expect(document.querySelector('.solvance-modal__overlay-container')).toBeNull();
});

it('goes even when nobody draws its screen any more', async () => {
  const { modals, fixture } = draw('');
  modals[0].open();
  await opened(modals[0]);
  // From here on the fixture no longer redraws, so the dialog must see to its own removal.
  fixture.autoDetectChanges(false);
  modals[0].close();
  await expect.poll(() => look(modals[0])).toBeNull();
});

it('has a header bar for a header or a close button, and a footer bar unless told', async () => {
  const { fixture, show } = render(
    `<solvance-modal [dismissable]="dismissable" [hideFooter]="!footer" [size]="size">
       @if (header) {<solvance-modal-header>Title</solvance-modal-header>}
     </solvance-modal>`,
    { dismissable: false, header: false, footer: true, size: 'small' as const },
    setup,
  );
  fixture.autoDetectChanges();
  const modal = fixture.debugElement.children[0].componentInstance as SolvanceModalComponent;
  modal.open();
  await opened(modal);
  const bars = () => ['header', 'footer', 'close'].filter(part => look(modal)!.querySelector(`.solvance-modal__${part}`));
  expect(bars()).toEqual(['footer']);
  // No input of the dialog changes here. As it is `OnPush`, it learns of the new header through
  // its subscription to `headers.changes`.
  show({ header: true });
  expect(bars()).toEqual(['header', 'footer']);
  expect(document.getElementById(look(modal)!.getAttribute('aria-labelledby')!)!.textContent).toBe('Title');
  show({ header: false, dismissable: true, footer: false });
  // The header bar stays although the header has gone, because the close button stands in it.
  expect(bars()).toEqual(['header', 'close']);
});

it('is named by its heading, and takes the focus itself when nothing in it can', async () => {
  const { fixture } = render(
    `<solvance-modal [dismissable]="false"><solvance-modal-content><h2>Saved</h2>All is well.</solvance-modal-content></solvance-modal>`,
    {},
    setup,
  );
  fixture.autoDetectChanges();
  const modal = fixture.debugElement.children[0].componentInstance as SolvanceModalComponent;
  modal.open();
  await opened(modal);
  // Without a header the `h2` of the content gives the name. Nothing inside can be focused, as
  // `dismissable` is off and there is no button, so the dialog's own element takes the focus.
  const dialog = frame(modal).querySelector('[role=dialog]')!;
  expect(document.getElementById(dialog.getAttribute('aria-labelledby')!)!.textContent).toBe('Saved');
  expect(document.activeElement).toBe(dialog);
});

/**
 * A value that tells injectors apart: "spring" comes from the test module, "winter" from the
 * injector that a test hands over.
 */
class Season {
  name = 'spring';
}

@Component({ template: '{{ text }} in {{ season.name }}' })
class NoteComponent {
  readonly modal = inject(SolvanceModalComponent);
  readonly season = inject(Season);
  text = '';
}

describe('the modal service', () => {
  const start = () => {
    TestBed.configureTestingModule({ ...setup, providers: [setup.providers, Season] });
    const service = TestBed.inject(SolvanceModalService);
    const results: unknown[] = [];
    // Collects results of any dialog the service opened, unlike `onClose`, which belongs to a
    // single one.
    service.modalClose.subscribe(result => results.push(result));
    return { service, results };
  };

  it('shows a component in a dialog that the component can close', async () => {
    const { service, results } = start();
    const modal = service.open(NoteComponent, { text: 'Rain' }, { size: 'large', dismissable: false });
    await expect.poll(() => look(modal)?.textContent).toContain('Rain in spring');
    expect(look(modal)!.className).toContain('solvance-modal--large');
    const note = service.componentInstances[0].componentInstance as NoteComponent;
    expect(note.modal).toBe(modal);
    note.modal.close('read');
    // The result is held back until the dialog has finished closing, hence the polling in the next
    // step.
    expect(results).toEqual([]);
    await expect.poll(() => results).toEqual(['read']);
    expect(service.modalInstances).toEqual([]);
    expect(document.querySelector('.solvance-modal-wrapper')).toBeNull();
  });

  it.each([
    ['after inputs and options', [{ text: 'Snow' }, { size: 'large' }]],
    ['alone', []],
  ])('creates it with the module that comes last: %s', async (_, settings) => {
    const { service } = start();
    // Replaces `Season` alone; other requests go on to the parent.
    const injector = Injector.create({
      providers: [{ provide: Season, useValue: { name: 'winter' } }],
      parent: TestBed.inject(Injector),
    });
    // In the second row `settings` is empty, so the object with the injector stands where inputs
    // would. The service has to recognise it there as well.
    const modal = service.open(NoteComponent, ...settings, { injector });
    await expect.poll(() => look(modal)?.textContent).toContain('in winter');
  });

  it('closes at once, the newest first, without a word from the dialogs', async () => {
    const { service, results } = start();
    const modals = ['Rain', 'Wind'].map(text => service.open(NoteComponent, { text }));
    const heard: unknown[] = [];
    for (const modal of modals) modal.onClose.subscribe(() => heard.push(modal));
    await opened(modals[1]);
    // No dialog has index 5, so both stay open, yet the result is still sent to `modalClose`.
    service.close(5, 'nobody');
    expect(service.modalInstances).toEqual(modals);
    service.closeAll();
    // Read without waiting: `closeAll` finishes before it returns and sends one `undefined` per
    // dialog. The dialogs' own `onClose` stays silent.
    expect(results).toEqual(['nobody', undefined, undefined]);
    expect(isLocked()).toBe(false);
    expect(heard).toEqual([]);
  });
});
