/*
 * Drives the slider as a user would, by key, mouse and finger, and compares the form control with
 * the ARIA attributes. Most tests start from `draw`, which binds a slider to a fresh control and
 * logs its `input` events. A drag reports through those events, while the control changes only on
 * release. After a change, `show` has to run before attributes or classes are read.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { userEvent } from 'vitest/browser';
import { mount, render } from '~/testing';
import type { SolvanceSliderValue } from './slider.component';
import { SolvanceSliderModule } from './slider.module';

const setup = { imports: [SolvanceSliderModule, ReactiveFormsModule] };

/**
 * Draws a slider of known width, so that places on the track can be worked out in pixels.
 */
function draw(value: SolvanceSliderValue, attributes = '') {
  const control = new FormControl<SolvanceSliderValue>(value);
  const heard: unknown[] = [];
  const page = render(
    `<div style="width: 216px"><solvance-slider ${attributes} [formControl]="control" (input)="heard.push($event.value)" /></div>`,
    { control, heard },
    setup,
  );
  const slider = page.host.querySelector<HTMLElement>('solvance-slider')!;
  // The track is 200 px long.
  const { left, top } = slider.querySelector('.solvance-slider__wrapper')!.getBoundingClientRect();
  // Takes a place in percent of the track, not a slider value: 12 lies 24 px from the left, which
  // is 0.12 when `max` is 1. Only the press goes to the slider; moves and the release go to the
  // document, as a drag may leave the element.
  const mouse = (type: string, value: number) =>
    (type === 'mousedown' ? slider : document).dispatchEvent(
      new MouseEvent(type, { clientX: left + value * 2, clientY: top, bubbles: true }),
    );
  return { ...page, control, heard, slider, mouse, left };
}

it.each([
  ['{ArrowRight}', 6],
  ['{ArrowUp}{ArrowUp}', 7],
  ['{ArrowLeft}', 4],
  ['{PageUp}', 10],
  ['{Home}', 0],
  ['{End}{ArrowDown}', 9],
])('%s leads from 5 to %i', async (keys, value) => {
  const { control, slider, show } = draw(5, 'max="10"');
  slider.focus();
  await userEvent.keyboard(keys);
  show();
  expect(control.value).toBe(value);
  expect(slider.getAttribute('aria-valuenow')).toBe(`${value}`);
});

// With a step of 0 there is no grid to count in, yet Home and End must still land exactly on 0 and
// 10.
it('reaches both ends by keyboard without steps, too', async () => {
  const { control, slider } = draw(5, 'max="10" step="0"');
  slider.focus();
  for (const [key, value] of [
    ['{End}', 10],
    ['{Home}', 0],
  ] as const) {
    await userEvent.keyboard(key);
    expect(control.value).toBe(value);
  }
});

it('follows the mouse in steps, and tells the form when it is let go', () => {
  const { control, heard, mouse, slider, show } = draw(0, 'step="0.1" max="1"');
  mouse('mousedown', 12);
  mouse('mousemove', 31);
  show();
  // The places 0.12 and 0.31 snap to 0.1 and 0.3. Both are heard as events, while the control
  // keeps its 0 until the release.
  expect([control.value, heard]).toEqual([0, [0.1, 0.3]]);
  expect(slider.className).toContain('solvance-slider--sliding-left');
  // 200 percent lies far beyond the track, so the value stops at the maximum of 1.
  mouse('mouseup', 200);
  expect(control.value).toBe(1);
  // Once the button is up the drag is over, and a further move must change nothing.
  mouse('mousemove', 0);
  expect(control.value).toBe(1);
});

it('takes the place where the last finger left', () => {
  const { control, slider, left } = draw(0);
  const finger = (value: number) => new Touch({ identifier: 1, target: slider, clientX: left + value * 2, clientY: 0 });
  slider.dispatchEvent(new TouchEvent('touchstart', { touches: [finger(10)], cancelable: true }));
  // When the last finger lifts, `touches` is empty and its place stands in `changedTouches` alone.
  // No `touchmove` came before, so 42 can only be read from there.
  document.dispatchEvent(new TouchEvent('touchend', { touches: [], changedTouches: [finger(42)] }));
  expect(control.value).toBe(42);
});

it('leaves a finger to the page that goes across the track', () => {
  const { control, heard, slider, left } = draw(10);
  const touch = (type: string, x: number, y: number) =>
    new TouchEvent(type, {
      changedTouches: [new Touch({ identifier: 1, target: slider, clientX: left + x * 2, clientY: y })],
      cancelable: true,
    });
  const swipe = (x: number, y: number) => {
    const start = touch('touchstart', 50, 0);
    slider.dispatchEvent(start);
    for (const type of ['touchmove', 'touchend']) document.dispatchEvent(touch(type, x, y));
    // A cancelled `touchstart` would keep the page from scrolling.
    expect(start.defaultPrevented).toBe(false);
  };
  // From 50 to 55 is 10 px along the track against 90 px across it, so the gesture belongs to the
  // page: no value, no event.
  swipe(55, 90);
  expect([control.value, heard]).toEqual([10, []]);
  // Here it is 40 px along against 30 px across, so the slider follows the finger to 70.
  swipe(70, 30);
  expect(control.value).toBe(70);
});

it('shows at once what the form writes', () => {
  @Component({
    imports: setup.imports,
    template: '<solvance-slider [formControl]="control" />',
    changeDetection: ChangeDetectionStrategy.OnPush,
  })
  class Host {
    readonly control = new FormControl(5);
  }
  const { host, component, fixture } = mount(Host);
  // Writing to a control does not mark an `OnPush` host for checking. The attribute follows only
  // if the slider asks for the check itself.
  component.control.setValue(60);
  fixture.detectChanges();
  expect(host.querySelector('solvance-slider')!.getAttribute('aria-valuenow')).toBe('60');
});

it('moves the nearer of two thumbs, never past the other', async () => {
  const { control, mouse, slider, show } = draw([20, 60]);
  const rightThumb = slider.querySelector<HTMLElement>('.solvance-slider__thumb-container-right')!;
  expect([slider.getAttribute('role'), rightThumb.tabIndex]).toEqual(['range', 0]);
  // 50 is 30 away from the left thumb and 10 from the right one, so the right one moves.
  mouse('mousedown', 50);
  mouse('mouseup', 50);
  show();
  expect(control.value).toEqual([20, 50]);
  expect(rightThumb.tabIndex).toBe(-1);

  slider.focus();
  // The keys now move the left thumb. End would take it to 100, but it stops at 50, where the
  // right one stands.
  await userEvent.keyboard('{End}');
  expect(control.value).toEqual([50, 50]);
});

it('keeps both thumbs when the form is reset, and tells it nothing until one is moved', () => {
  const { control, mouse, slider, show } = draw([20, 60], 'max="200"');
  control.reset();
  show();
  slider.focus();
  slider.blur();
  // A reset writes null: the slider then spans its whole range from 0 to 200, and focus and blur
  // alone must not write that back to the control.
  expect([slider.getAttribute('aria-valuenow'), control.value]).toEqual(['0,200', null]);
  // 20 percent of 200 is 40, which is nearer to the thumb at 0 than to the one at 200.
  mouse('mousedown', 20);
  mouse('mouseup', 20);
  expect(control.value).toEqual([40, 200]);
});

it('moves both thumbs together when asked to, as far as there is room', () => {
  const { control, mouse } = draw([20, 60], 'syncMovement');
  mouse('mousedown', 20);
  // The press takes hold of the left thumb at 20 and the release asks for 70 more. The right thumb
  // has room for only 40, so both move by 40 and keep their distance.
  mouse('mouseup', 90);
  expect(control.value).toEqual([60, 100]);
});

it('does nothing while disabled', async () => {
  const { control, mouse, slider, show } = draw(5);
  control.disable();
  show();
  mouse('mousedown', 50);
  mouse('mouseup', 50);
  slider.focus();
  await userEvent.keyboard('{ArrowUp}');
  expect(control.value).toBe(5);
});
