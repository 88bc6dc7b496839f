import { mount } from '~/testing';
import { KvrProgressCircleComponent } from './progress-circle.component';
import { KvrProgressCircleModule } from './progress-circle.module';

it.each([
  [{ currentProgress: 50 }, '188, 188', '50%'],
  [{ currentProgress: 0 }, '0, 376', '0%'],
  [{ currentProgress: 100 }, '376, 0', '100%'],
  [{ currentProgress: 150 }, '564, -188', '100%'],
  [{ currentProgress: 5, min: 10, max: 20 }, '-188, 564', '-50%'],
  [{ currentProgress: 50, radius: 80 }, '251, 251', '50%'],
  [{}, '0, 376', '0%'],
  [{ currentProgress: 7, min: 7, max: 7 }, '0, 376', '0%'],
])('%j draws an arc of %s and says %s', (inputs, dashes, text) => {
  const { host } = mount(KvrProgressCircleComponent, inputs, { imports: [KvrProgressCircleModule] });
  expect(host.querySelector('[stroke-dasharray]')!.getAttribute('stroke-dasharray')).toBe(dashes);
  expect(host.textContent!.trim()).toBe(text);
});
