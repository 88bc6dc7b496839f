import { render } from '~/testing';
import { SteadyNumberDirective } from './steady-number.directive';

function turnWheel() {
  const { host } = render('<input uiSteadyNumber type="number" />', {}, { imports: [SteadyNumberDirective] });
  const field = host.querySelector('input')!;
  field.focus();
  field.dispatchEvent(new WheelEvent('wheel'));
  return field;
}

it('takes a key that is pressed while the wheel turns', () => {
  const field = turnWheel();
  field.dispatchEvent(new KeyboardEvent('keydown'));
  document.execCommand('insertText', false, '7');
  expect(field.value).toBe('7');
});

it('stays read-only if its owner says so while the wheel turns', async () => {
  const field = turnWheel();
  field.readOnly = true;
  await new Promise(requestAnimationFrame);
  expect(field.readOnly).toBe(true);
});
