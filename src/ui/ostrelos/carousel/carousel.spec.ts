import { render } from '~/testing';
import { OstrelOSModule } from '../ostrelos.module';
import type { KvrCarouselComponent } from './carousel.component';

const still = '[disableAutoRotate]="true"';

function draw(attributes = still, count = 5) {
  const events: unknown[] = [];
  const drawn = render(
    `<ostrel-carousel ${attributes} (onInit)="log('init')" (onChangeStart)="log('start')" (onChange)="log($event)">
      @for (name of names; track name) {
        <ostrel-carousel-slide><a href="#" [style]="{ display: 'block', height: 20 * (name + 1) + 'px' }">{{ name }}</a></ostrel-carousel-slide>
      }
    </ostrel-carousel>`,
    { names: Array.from({ length: count }, (_, index) => index), log: (event: unknown) => events.push(event) },
    { imports: [OstrelOSModule.forRoot()] },
  );
  drawn.host.style.cssText = 'display: block; width: 300px';
  const find = (name: string) => drawn.host.querySelector<HTMLElement>(`.kvr-c-carousel${name}`)!;
  /** The slides that can be seen, from left to right, once the row rests. */
  const seen = () => {
    if (find('__slide-track').getAnimations().length) return 'moving';
    const { left, right } = find('-content').getBoundingClientRect();
    return [...drawn.host.querySelectorAll('ostrel-carousel-slide')]
      .map(slide => ({ name: slide.textContent, box: slide.getBoundingClientRect() }))
      .filter(({ box }) => box.left < right - 1 && box.right > left + 1)
      .sort((one, other) => one.box.left - other.box.left)
      .map(({ name }) => name)
      .join('');
  };
  const rest = async (expected: string) => {
    await expect.poll(seen).toBe(expected);
    // The carousel accepts the next move only after the animation's `finish` event, one frame later.
    await new Promise(requestAnimationFrame);
  };
  return { ...drawn, events, find, seen, rest };
}

it.each([
  ['one by one', '', ['1', '2', '3', '4', '0'], ['4', '3']],
  ['page by page', '[slidesVisible]="2" [stepSize]="3"', ['23', '34', '01'], ['34', '23', '01']],
])('turns %s, round both ends', async (_, attributes, forward, back) => {
  const { find, rest } = draw(`${still} ${attributes}`);
  for (const expected of forward) {
    find('__next-inner').click();
    await rest(expected);
  }
  for (const expected of back) {
    find('__prev').click();
    await rest(expected);
  }
});

it('refuses a press during a move, tells where it goes, and marks the page', async () => {
  const { events, host, seen, show } = draw();
  await expect.poll(() => events).toEqual(['init']);
  const dots = host.querySelectorAll<HTMLElement>('.kvr-c-carousel__page');
  dots[3].click();
  dots[1].click();
  show();
  expect(dots[3].className).toContain('active');
  await expect.poll(seen).toBe('3');
  expect(events).toEqual(['init', 'start', 3]);
});

it('can be settled in the midst of a move', () => {
  const { find, seen, fixture } = draw();
  const carousel = fixture.debugElement.children[0].componentInstance as KvrCarouselComponent;
  for (const [settle, expected] of [
    [() => carousel.render(), '1'],
    [() => carousel.recalculateHeights(), '2'],
  ] as const) {
    find('__next').click();
    expect(seen()).toBe('moving');
    settle();
    expect(seen()).toBe(expected);
  }
});

it('does not start without a width, and fits a new one in the midst of a move', async () => {
  const { events, find, host, seen } = draw();
  host.style.display = 'none';
  find('__next').click();
  expect(events).not.toContain('start');
  host.style.display = 'block';
  find('__next').click();
  host.style.width = '200px';
  await expect.poll(seen).toBe('1');
});

it.each([
  [-31, 10, '1'],
  [31, 10, '4'],
  [31, 11, '0'],
  [30, 0, '0'],
])('is swiped by %i and %i px', async (x, y, expected) => {
  const { find, seen } = draw();
  const point = (clientX: number, clientY: number) => ({ clientX, clientY, isPrimary: true, bubbles: true });
  find('__width-limiter').dispatchEvent(new PointerEvent('pointerdown', point(100, 100)));
  document.dispatchEvent(new PointerEvent('pointerup', point(100 + x, 100 + y)));
  await expect.poll(seen).toBe(expected);
});

it('turns by itself, but not from under the focus', async () => {
  const { events, host } = draw('[slideDuration]="0.05"');
  host.querySelector<HTMLElement>('ostrel-carousel-slide a')!.focus();
  await new Promise(resolve => setTimeout(resolve, 150));
  expect(events).toEqual(['init']);
  (document.activeElement as HTMLElement).blur();
  await expect.poll(() => events.slice(0, 3)).toEqual(['init', 'start', 1]);
});

it.each([
  ['the highest slide', '', 100, 20],
  ['the highest slide, as all are', 'enableFixedHeight', 100, 100],
  ['what is in view', 'autoSlideHeight', 20, 20],
])('is as high as %s', async (_, attributes, height, slide) => {
  const { find, host } = draw(`${still} ${attributes}`);
  expect([find('').offsetHeight, host.querySelector<HTMLElement>('ostrel-carousel-slide')!.offsetHeight]).toEqual([
    height,
    slide,
  ]);
});

it('keeps to its slides when some go, and centres too few', () => {
  const { find, host, seen, show } = draw(`${still} [slidesVisible]="3"`);
  find('__prev').click();
  show({ names: [7] });
  expect(seen()).toBe('7');
  const offset =
    host.querySelector('ostrel-carousel-slide')!.getBoundingClientRect().left - find('').getBoundingClientRect().left;
  expect(Math.round(offset)).toBe(100);
  find('__next').click();
  expect(seen()).toBe('7');
});
