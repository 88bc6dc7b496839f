import { render } from '~/testing';
import { SolvanceModule } from '../solvance.module';

const bubble = () => document.querySelector<HTMLElement>('.solvance-tooltip');

function draw(scope: { off?: boolean; trigger?: boolean; text?: string; side?: string } = {}) {
  const { fixture, host, show } = render(
    `<span solvance-tooltip [solvance-tooltip-text]="text" [solvance-tooltip-position]="side" solvance-tooltip-delay="20"
       [solvance-tooltip-disabled]="off" [trigger]="trigger">?</span>`,
    { off: false, trigger: undefined as boolean | undefined, text: 'Help', side: 'bottom', ...scope },
    { imports: [SolvanceModule], providers: SolvanceModule.forRoot().providers },
  );
  const mark = host.querySelector('span')!;
  const tell = (type: string, target: EventTarget = mark) => target.dispatchEvent(new Event(type, { bubbles: true }));
  return { fixture, mark, show, tell };
}

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it('shows while the pointer rests on its host', () => {
  const { fixture, mark, tell } = draw({ text: '<b onclick="alert()">Help</b><script>alert()</script>' });
  tell('mouseenter');
  vi.advanceTimersByTime(19);
  tell('mouseleave');
  vi.advanceTimersByTime(99);
  expect(bubble()).toBeNull();

  tell('mouseenter');
  vi.advanceTimersByTime(20);
  expect(bubble()!.className).toBe('solvance-tooltip solvance-tooltip__bottom solvance-tooltip--medium solvance--fade-in');
  expect(bubble()!.querySelector('.solvance-tooltip-text')!.innerHTML).toBe('<b>Help</b>');
  const distance = () => bubble()!.getBoundingClientRect().top - mark.getBoundingClientRect().bottom;
  expect(distance()).toBeCloseTo(10);
  mark.style.marginTop = '50px';
  mark.style.display = 'inline-block';
  tell('resize', window);
  expect(distance()).toBeCloseTo(10);

  fixture.destroy();
  expect(bubble()).toBeNull();
  tell('resize', window);
  expect(bubble()).toBeNull();
});

it('keeps its width at the right edge of the page', () => {
  const { mark, tell } = draw({ text: 'A few words that explain', side: 'left' });
  mark.style.cssText = 'position: absolute; right: 0; top: 100px';
  tell('mouseenter');
  vi.advanceTimersByTime(20);
  const box = bubble()!.getBoundingClientRect();
  expect(bubble()!.className).toContain('__left');
  expect(mark.getBoundingClientRect().left - box.right).toBeCloseTo(10);
  expect(box.width).toBeGreaterThan(150);
});

it('obeys its trigger first, and a touch elsewhere always', () => {
  const { show, tell } = draw({ off: true });
  const shownAfter = (...events: Parameters<typeof tell>) => {
    tell(...events);
    vi.advanceTimersByTime(20);
    return !!bubble();
  };
  expect(shownAfter('mouseenter')).toBe(false);
  show({ trigger: true });
  expect(shownAfter('mouseleave')).toBe(true);
  expect(shownAfter('touchstart', document.body)).toBe(false);
  show({ trigger: false, off: false });
  expect(shownAfter('touchstart')).toBe(true);
  expect(shownAfter('mouseleave')).toBe(false);
});
