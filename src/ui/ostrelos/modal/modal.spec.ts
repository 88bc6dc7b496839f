/*
 * Tests the dialog as it is really drawn, with its styles and overlay. `draw` opens one from a
 * template, records its events and finds parts of it; the tests then click, change inputs and read
 * classes, sizes or events. The last test opens its dialog through the service instead and presses
 * Escape.
 */
import { Component, inject } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { render } from '~/testing';
import { OstrelOSModule } from '../ostrelos.module';
import { KvrModalComponent } from './modal.component';
import { KvrModalService } from './modal.service';

const imports = [OstrelOSModule.forRoot()];

/** An open dialog with some attributes, the events that it tells, and a way to look for parts of it. */
async function draw<S extends object>(attributes: string, scope = {} as S) {
  // Filled by `tell` in the order of arrival, so a test can compare the whole sequence.
  const events: [string, unknown][] = [];
  // Names without their prefix: 'Close' becomes the binding `(onClose)="tell('Close', $event)"`.
  const outputs = ['EditToggle', 'EditSave', 'ActionPrint', 'ActionFavorite', 'Close', 'ConfirmedCloseAttempt'];
  const { fixture, show } = render(
    `<ostrel-modal ${attributes} ${outputs.map(name => `(on${name})="tell('${name}', $event)"`).join(' ')}>
       <ostrel-modal-content>Text</ostrel-modal-content>
     </ostrel-modal>`,
    { ...scope, tell: (name: string, value: unknown) => events.push([name, value]) },
    { imports },
  );
  // From here on the fixture redraws by itself, so waiting is enough to see what `open()` changes.
  fixture.autoDetectChanges();
  const modal = fixture.debugElement.children[0].componentInstance as KvrModalComponent;
  modal.open();
  // The dialog may not be ready when `open()` returns, so this waits for the flag first and then,
  // below, for the class on the drawn element.
  await expect.poll(() => modal.visible).toBe(true);
  // The part is appended to the class as it stands: an empty one finds the dialog, '__close' an
  // element in it, '-wrapper' the element that takes clicks beside it, and '.visible' the dialog
  // with a second class.
  const find = <E extends HTMLElement>(part: string) => modal['frame'].querySelector<E>(`.kvr-c-modal${part}`);
  await expect.poll(() => find('.visible')).not.toBeNull();
  return { modal, events, find, show: (changed?: Partial<S>) => show(changed as object) };
}

// Each row holds the attributes, some classes that the dialog must have, and the full lists for
// the close button's wrapper and the content wrapper. The second row asks for an outer close
// button and still expects the inner one, because the new design overrides that input.
it.each([
  [
    'theme="alert"',
    ['kvr-t-modal--alert', 'kvr-c-modal--border-top'],
    ['kvr-c-modal__close-wrapper--outer'],
    ['kvr-c-modal__content-wrapper'],
  ],
  [
    '[newDesign]="true" [outerCloseButton]="true"',
    ['kvr-t-modal--secondary'],
    ['kvr-c-modal__header--light-text', 'kvr-c-modal__close-wrapper--inner'],
    ['kvr-c-modal__content-wrapper', 'kvr-c-modal__header--light-text', 'kvr-c-modal__header--background-theme'],
  ],
])('looks as %s asks', async (attributes, dialog, close, content) => {
  const { find } = await draw(attributes);
  expect([...find('')!.classList]).toEqual(expect.arrayContaining(dialog));
  // `arrayContaining` would let an unwanted top border pass, so its absence is checked too.
  expect(find('')!.classList.contains('kvr-c-modal--border-top')).toBe(dialog.includes('kvr-c-modal--border-top'));
  // `slice(1)` drops the wrapper's base class, and sorting both sides makes the order irrelevant.
  expect([...find('__close-wrapper')!.classList].slice(1).sort()).toEqual([...close].sort());
  expect([...find('__content-wrapper')!.classList]).toEqual(content);
});

it.each(['', '[inFullScreen]="true"'])('stands below the notch of a phone %s', async attributes => {
  document.body.style.setProperty('--ion-safe-area-top', '47px');
  // The property sits on the body that other tests share, so it must go even if this test fails.
  onTestFinished(() => void document.body.style.removeProperty('--ion-safe-area-top'));
  const { find } = await draw(attributes);
  const { top, bottom } = find('')!.getBoundingClientRect();
  // The dialog must start right below the 47 pixels and reach the bottom of the window.
  expect([top, bottom]).toEqual([47, innerHeight]);
});

it('explains a title that is cut off', async () => {
  const attributes = 'size="sm" [newDesign]="true" [headerTitle]="title" subHeaderTitle="Short"';
  // 18 characters nine times make 162, too many for the small dialog.
  const { find } = await draw(attributes, { title: 'A very long title '.repeat(9) });
  const title = find('__header__title__main')!;
  expect([title.tagName, find('__header__title__subheader')!.className]).toEqual([
    'H4',
    expect.stringContaining('kvr-o-subheader-5'),
  ]);
  // Waits one timer turn for the bubble and keeps hold of it before the mouse leaves, so its text
  // can still be read and the next call starts afresh.
  const hover = async (part: string) => {
    find(part)!.dispatchEvent(new MouseEvent('mouseenter'));
    await new Promise(resolve => setTimeout(resolve));
    const bubble = document.querySelector('.kvr-c-tooltip');
    find(part)!.dispatchEvent(new MouseEvent('mouseleave'));
    return bubble?.textContent ?? 'nothing';
  };
  // The titles are measured only after a rendering, so the first hover may come too early; hence
  // the polling.
  await expect.poll(() => hover('__header__title__main')).toContain('A very long title');
  expect(await hover('__header__title__subheader')).toBe('nothing');
});

it('has actions and an edit mode, in which a click beside it does nothing', async () => {
  const attributes = `size="lg" headerTitle="Tablets" [newDesign]="true" [activeActions]="['favorite', 'print']" [isFavorited]="liked"`;
  const { modal, events, find, show } = await draw(attributes, { liked: false });
  const buttons = () => [...modal['frame'].querySelectorAll<HTMLElement>('.kvr-c-modal__action-button')];
  const names = () => buttons().map(button => button.textContent!.trim());
  expect(names()).toEqual(['Print', 'NotFavorited']);
  for (const button of buttons()) button.click();
  // Plays the caller's part: the label changes only through the input, not through the click.
  show({ liked: true });
  expect(names()).toEqual(['Print', 'Favorited']);

  find('__edit-button')!.click();
  // Redraws, so that the close button and the built-in header are gone before the next line looks
  // for them.
  show();
  expect([find('__close'), find('__header__built-in')]).toEqual([null, null]);
  // Edit mode fills the wrapper, so this click must do nothing; no 'Close' may appear in the
  // events below.
  find('-wrapper')!.click();
  // Skips the first button of the edit section and takes the second, which saves.
  const [, save] = modal['frame'].querySelectorAll<HTMLElement>('.kvr-c-modal__edit-section__button');
  save.click();
  expect(events).toEqual([
    ['ActionPrint', undefined],
    ['ActionFavorite', true],
    ['EditToggle', true],
    ['EditToggle', false],
    ['EditSave', undefined],
  ]);
  // Edit mode is over, so the same click now closes the dialog.
  find('-wrapper')!.click();
  expect(modal.visible).toBe(false);
});

@Component({ template: 'Sure?' })
class QuestionComponent {
  /**
   * Throws if the service does not offer the dialog to the component inside it, so each run checks
   * that as well.
   */
  readonly modal = inject(KvrModalComponent);
}

// Each row holds the options and whether the dialog is still open after Escape: `dismissable:
// false` wins over `escapable: true`.
it.each([
  [{ escapable: true }, false],
  [{ escapable: true, dismissable: false }, true],
])('closes by Escape as the options %j of the service say', async (options, stays) => {
  TestBed.configureTestingModule({ imports });
  const modal = TestBed.inject(KvrModalService).open(QuestionComponent, {}, options);
  await expect.poll(() => modal.visible).toBe(true);
  // Key code 27 is Escape. The event goes to the body, so the dialog must hear it without having
  // the focus.
  document.body.dispatchEvent(new KeyboardEvent('keydown', { keyCode: 27 } as KeyboardEventInit));
  expect(modal.visible).toBe(stays);
});
