import { mount } from '~/testing';
import { KvrProgressBarComponent } from './progress-bar.component';
import { KvrProgressBarModule } from './progress-bar.module';

const draw = (inputs: Partial<KvrProgressBarComponent>) => {
  const drawn = mount(KvrProgressBarComponent, inputs, { imports: [KvrProgressBarModule] });
  const find = (part: string) => drawn.host.querySelector<HTMLElement>(`.kvr-c-progress-bar${part}`)!;
  const dividers = () => [...drawn.host.querySelectorAll<HTMLElement>('li')].map(divider => divider.style.left);
  return { ...drawn, find, dividers };
};

it('fills the bar as far as the marker stands', () => {
  const { find } = draw({ currentProgress: 40 });
  const { left, width } = find('').getBoundingClientRect();
  expect(find('__inner-bar').offsetWidth).toBeCloseTo(width * 0.4, 0);
  const marker = find('__progress-marker__content');
  expect(marker.textContent).toBe('40%');
  expect(marker.getBoundingClientRect().left + marker.offsetWidth / 2).toBeCloseTo(left + width * 0.4, 0);
  expect(marker.getBoundingClientRect().bottom).toBeLessThan(find('').getBoundingClientRect().top);
});

it.each([
  [{ markerPosition: 'above' }, ['margin-top-xlg']],
  [{ markerPosition: 'above', title: 'Upload' }, ['margin-top-xlg', 'margin-bottom-lg']],
  [{ markerPosition: 'below' }, ['margin-bottom-xxlg']],
  [{ markerPosition: 'below', textMarker: true, title: 'Upload' }, ['margin-bottom-lg']],
  [{ markerPosition: 'below', progressMarker: false }, []],
] as const)('%j leaves room for what stands around the bar', (inputs, spaces) => {
  const { find, host } = draw(inputs);
  const classes = [...find('__wrapper').classList];
  expect(classes.filter(name => name.startsWith('kvr-u-spacer'))).toEqual(spaces.map(space => `kvr-u-spacer--${space}`));
  expect(host.textContent!.includes('Upload')).toBe('title' in inputs && inputs.markerPosition === 'above');
});

it.each([
  [{ numOfSteps: 4 }, ['25%', '50%', '75%']],
  [{ numOfSteps: 1 }, ['100%']],
  [{ max: 200, numOfSteps: 4 }, ['50%', '100%', '150%']],
  [{}, []],
])('%j has dividers at %j', (inputs, expected) => {
  expect(draw(inputs).dividers()).toEqual(expected);
});

it('refuses a step count out of range, and keeps its first dividers', () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  const { component, dividers, show } = draw({ numOfSteps: 2 });
  show({ numOfSteps: 101 });
  expect([component.numOfSteps, warn.mock.calls.length]).toEqual([2, 1]);
  show({ numOfSteps: 3 });
  expect(dividers()).toEqual(['50%']);
});
