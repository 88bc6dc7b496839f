/*
 * Checks the three effects by the inline styles and elements they leave in the page. Sizes and
 * scroll offsets that the results depend on are replaced by spies, which are restored at the end
 * of a test.
 */
import { render } from '~/testing';
import { OstrelOSModule } from '../ostrelos.module';

const setup = { imports: [OstrelOSModule.forRoot()] };

it('equalises its marked descendants, and stops with them', async () => {
  const { host, fixture } = render(
    `<div ostrel-equalizer="a">
       <p ostrel-equalizer-child="a" style="margin: 0; line-height: 10px">1</p>
       <p ostrel-equalizer-child="a" style="margin: 0; line-height: 10px">1<br />2</p>
       <p ostrel-equalizer-child="b">1</p>
     </div>`,
    {},
    setup,
  );
  vi.spyOn(window, 'innerWidth', 'get').mockReturnValue(1000);
  // The lines are 10 pixels high, so the taller box of group "a" has 20 and its neighbour is
  // raised to that. The box of group "b" is not named by the container and keeps no inline height.
  await expect.poll(() => [...host.querySelectorAll('p')].map(box => box.style.height)).toEqual(['20px', '20px', '']);
  expect(host.querySelectorAll('.kvr-u-equalizer')).toHaveLength(2);
  fixture.destroy();
  vi.restoreAllMocks();
});

it('draws one ripple where it was clicked, and clears it away', async () => {
  const { host } = render('<button ostrel-ripple style="width: 100px; height: 50px"></button>', {}, setup);
  const button = host.querySelector('button')!;
  const { left, top } = button.getBoundingClientRect();
  button.dispatchEvent(new MouseEvent('click', { clientX: left + 30, clientY: top + 20 }));
  const ripple = button.querySelector<HTMLElement>('.waves-ripple')!;
  expect([ripple.style.left, ripple.style.top]).toEqual(['30px', '20px']);
  // Skips the 750 milliseconds of the animation. The circle is removed in a promise callback,
  // hence the poll.
  ripple.getAnimations()[0].finish();
  await expect.poll(() => button.childElementCount).toBe(0);
});

it('moves the background of a hero by part of its way out of the window', async () => {
  const picture = 'data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg" width="1" height="1"/>';
  const { host } = render(
    `<div ostrelParallax [backgroundUrl]="picture" style="position: absolute; top: 0; height: 400px"><div class="kvr-c-hero__background"></div></div>`,
    { picture },
    setup,
  );
  const hero = host.firstElementChild as HTMLElement;
  const { style } = host.querySelector<HTMLElement>('.kvr-c-hero__background')!;
  vi.spyOn(window, 'innerHeight', 'get').mockReturnValue(800);
  // Waits until the picture has loaded and the background is fitted: 400 pixels plus 0.3 times
  // 400.
  await expect.poll(() => style.height).toBe('520px');
  expect([style.bottom, style.top]).toEqual(['0px', 'auto']);

  const scroll = (offset: number) => {
    vi.spyOn(window, 'scrollY', 'get').mockReturnValue(offset);
    // The top moves up by as much as `scrollY` grows, so the hero's place on the page stays 0.
    vi.spyOn(hero, 'getBoundingClientRect').mockReturnValue(new DOMRect(0, -offset, 100, 400));
    window.dispatchEvent(new Event('scroll'));
    return style.transform;
  };
  // The background has 120 pixels to spare. At 200 half of the hero is gone, which gives 60; at
  // 400 all of it, which gives 120. At 600 it is more than 25 pixels outside, so the last value
  // stays.
  expect([0, 200, 400, 600].map(scroll)).toEqual([
    'translateY(0px)',
    'translateY(60px)',
    'translateY(120px)',
    'translateY(120px)',
  ]);
  vi.restoreAllMocks();
});
