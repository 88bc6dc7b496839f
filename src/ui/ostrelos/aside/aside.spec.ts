/*
 * Checks what closes the panel, in which order its events come and where the focus goes. `draw`
 * renders a fresh aside and returns its instance, its panel and the events heard; the table then
 * tries the ways of closing, switched on and off. Polling waits for the slide animation, whose end
 * brings `asideOpened` or `asideClosed`.
 */
import { render } from '~/testing';
import { OstrelOSModule } from '../ostrelos.module';
import type { KvrAsideComponent } from './aside.component';

function draw(attributes = '') {
  const heard: string[] = [];
  const drawn = render(
    `<ostrel-aside ${attributes} (asideOpen)="log('open')" (asideOpened)="log('opened')" (asideClose)="log('close')"
      (asideClosed)="log('closed')"><button>Page</button><p ostrel-aside-content>Panel</p></ostrel-aside>`,
    { log: (event: string) => heard.push(event) },
    { imports: [OstrelOSModule.forRoot()] },
  );
  drawn.fixture.autoDetectChanges();
  const aside = drawn.fixture.debugElement.children[0].componentInstance as KvrAsideComponent;
  return { ...drawn, heard, aside, panel: () => drawn.host.querySelector('.kvr-c-aside--aside') };
}

const press = (key: string) => window.dispatchEvent(new KeyboardEvent('keydown', { key }));
const beside = () => document.body.click();
/**
 * The overlay lies within the host, so this is no click outside, and `closeOutside` does not react
 * to it.
 */
const overlay = () => document.querySelector<HTMLElement>('.kvr-c-aside--overlay')!.click();

it.each([
  ['Escape', '', () => press('Escape'), true],
  ['Esc', '', () => press('Esc'), true],
  ['another key', '', () => press('a'), false],
  ['a click outside', '[closeOnOverlay]="false"', beside, true],
  ['a click on the overlay', '[closeOutside]="false"', overlay, true],
  ['Escape, switched off', '[closeOnEscape]="false"', () => press('Escape'), false],
  ['a click outside, switched off', '[closeOutside]="false"', beside, false],
  ['a click on the overlay, switched off', '[closeOnOverlay]="false"', overlay, false],
  ['anything, all switched off', '[autoclose]="false"', () => (press('Escape'), beside(), overlay()), false],
])('knows %s', async (_, attributes, act, closes) => {
  const { aside, heard, panel, host } = draw(attributes);
  // This button becomes the opener, to which closing returns the focus.
  host.querySelector('button')!.focus();
  aside.open();
  // The second call finds the panel open and returns at once, so `open` is heard a single time.
  aside.open();
  await expect.poll(() => heard).toEqual(['open', 'opened']);
  expect(document.activeElement).toBe(panel());
  act();
  // The flag flips at once, while the panel stays in the page until its closing animation ends.
  expect(aside._showAside).toBe(!closes);
  if (!closes) return;
  expect(document.activeElement).toBe(host.querySelector('button'));
  await expect.poll(() => heard).toEqual(['open', 'opened', 'close', 'closed']);
  expect(panel()).toBeNull();
});

it('tells nothing of a toggle but its end', async () => {
  const { aside, heard } = draw();
  // `asideOpen` and `asideClose` are emitted by `open` and `close`, which this call bypasses; the
  // animation still reports its end.
  aside.toggle();
  await expect.poll(() => heard).toEqual(['opened']);
  aside.toggle();
  await expect.poll(() => heard).toEqual(['opened', 'closed']);
});
