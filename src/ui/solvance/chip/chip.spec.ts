/*
 * Checks what the chip reports to its owner: requests to be dismissed, and changes of focus.
 */
import { mount } from '~/testing';
import { SolvanceChipComponent } from './chip.component';
import { SolvanceChipModule } from './chip.module';

const draw = (inputs: Partial<SolvanceChipComponent> = {}) =>
  mount(SolvanceChipComponent, inputs, { imports: [SolvanceChipModule] });

it('asks to be dismissed, by mouse and by keyboard, and stays', () => {
  const { component, host } = draw({ isRemovable: true, isDisabled: true });
  const dismissed = vi.fn();
  component.onDismissClick.subscribe(dismissed);
  const button = host.querySelector<HTMLElement>('.solvance-chip__dismiss');
  button?.click();
  // A dispatched keydown makes no browser click, so the second call must come from the chip's own
  // key handling.
  button?.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter' }));
  expect(dismissed.mock.calls).toEqual([[true], [true]]);
  expect(host.querySelector('.solvance-chip')).not.toBeNull();
});

it('tells each change of its focus once', () => {
  const { component, host, show } = draw();
  const changed = vi.fn();
  component.stateChanges.subscribe(changed);
  // The second `focus` repeats the state and stays silent: four events, three notices.
  for (const type of ['focus', 'focus', 'blur', 'focus']) host.dispatchEvent(new Event(type));
  show();
  expect(changed).toHaveBeenCalledTimes(3);
  expect(host.className).toContain('solvance-chip--focused');
});
