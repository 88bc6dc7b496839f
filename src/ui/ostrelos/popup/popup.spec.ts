import { render } from '~/testing';
import { OstrelOSModule } from '../ostrelos.module';

const popup = () => document.querySelector<HTMLElement>('.kvr-c-popup');

function draw(attributes = '') {
  const heard: unknown[] = [];
  const page = render(
    `@if (there) {
      <a ostrel-popup tabindex="0" style="position: fixed; left: 20px; top: 400px">
        <ostrel-popup-content popupTitle="Blocks" ${attributes} (hidePopup)="heard.push($event)"><i>Text</i></ostrel-popup-content>
      </a>
    }`,
    { there: true, heard },
    { imports: [OstrelOSModule.forRoot()] },
  );
  return { ...page, heard, trigger: page.host.querySelector('a')! };
}

const wide = (width: number) => {
  vi.spyOn(window, 'innerWidth', 'get').mockReturnValue(width);
  vi.spyOn(document.documentElement, 'clientWidth', 'get').mockReturnValue(width);
  vi.spyOn(screen, 'width', 'get').mockReturnValue(width);
};

afterEach(() => vi.restoreAllMocks());

it.each([
  ['a second click', (trigger: HTMLElement) => trigger.click()],
  ['Escape', () => window.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }))],
  ['a click elsewhere', () => document.body.click()],
  ['its X', () => document.querySelector<HTMLElement>('.kvr-c-popup__title a')!.click()],
  ['a new width of the window', () => window.dispatchEvent(new Event('resize'))],
])('stands in the page only while shown, until %s', (_, act) => {
  wide(1280);
  const { heard, trigger, show } = draw();
  // Callers rely on `hidePopup` being emitted once at the start.
  expect([popup(), heard]).toEqual([null, [true]]);
  trigger.click();
  show();
  expect(popup()!.parentElement!.parentElement).toBe(document.body);
  document.querySelector<HTMLElement>('.kvr-c-popup i')!.click();
  expect(popup()).not.toBeNull();
  act(trigger);
  expect([popup(), heard]).toEqual([null, [true, true]]);
});

it.each([
  [400, '15px', '370px'],
  [800, '182.5px', '435px'],
])('stands in the middle of a screen of %i px, and stays there when that turns', (width, left, own) => {
  wide(width);
  const { trigger, show } = draw();
  trigger.click();
  window.dispatchEvent(new Event('resize'));
  show();
  expect([popup()!.style.left, popup()!.style.width]).toEqual([left, own]);
  expect(popup()!.className).toContain('kvr-c-popup--responsive');
});

it('leaves the page with its screen, and gives the focus back', () => {
  wide(1280);
  const { trigger, show } = draw();
  trigger.focus();
  trigger.click();
  expect(document.activeElement).toBe(popup());
  trigger.click();
  expect(document.activeElement).toBe(trigger);
  trigger.click();
  show({ there: false });
  expect(popup()).toBeNull();
});

it('lies below a menu that opens from it', () => {
  const { host, show } = render(
    `<a ostrel-popup tabindex="0">
      <ostrel-popup-content popupTitle="Blocks">
        <ostrel-dropdown>
          <ostrel-dropdown-label><button>More</button></ostrel-dropdown-label>
          <ostrel-dropdown-item><i>Print</i></ostrel-dropdown-item>
        </ostrel-dropdown>
      </ostrel-popup-content>
    </a>`,
    {},
    { imports: [OstrelOSModule.forRoot()] },
  );
  host.querySelector('a')!.click();
  show();
  popup()!.querySelector('button')!.click();
  show();
  const [menu, below] = [document.querySelector('.kvr-c-dropdown')!, popup()!].map(panel =>
    Number(getComputedStyle(panel).zIndex),
  );
  expect(menu).toBeGreaterThan(below);
});
