/*
 * Renders steppers in a host template and checks the marks, labels, line and bodies that follow
 * from the selected step and the window's width. `draw()` returns functions that query the page
 * anew at each call, so they can be used again after `show()`.
 */
import { render } from '~/testing';
import { OstrelOSModule } from '../ostrelos.module';

/**
 * `isVertical` reads `innerWidth` at each call, so replacing the getter is enough to change the
 * layout. At 1200 the steps lie in a row by default.
 */
const width = vi.spyOn(window, 'innerWidth', 'get');
beforeEach(() => void width.mockReturnValue(1200));

interface Step {
  name: string;
  sub?: boolean;
  off?: boolean;
  done?: boolean;
}

/**
 * Makes three groups: steps 0 and 1, steps 2 and 3, and step 4 alone. A sub-step and a main step
 * lack a title, because their labels differ once they are passed.
 */
const two: Step[] = [{ name: 'a' }, { name: '', sub: true }, { name: '' }, { name: 'd', sub: true }, { name: 'e' }];

function draw(attributes = '', steps = two, selected = 0) {
  // Both outputs write here, so one selection leaves two entries: `true`, then the index.
  const events: unknown[] = [];
  const drawn = render(
    `<ostrel-stepper ${attributes} [selectedIndex]="selected" (onChange)="log($event)" (selectedIndexChange)="log($event)">
      @for (step of steps; track step) {
        <ostrel-step [title]="step.name" [isSubStep]="!!step.sub" [isDisabled]="!!step.off" [isComplete]="!!step.done">Body {{ step.name }}</ostrel-step>
      }
    </ostrel-stepper>`,
    { steps, selected, log: (event: unknown) => events.push(event) },
    { imports: [OstrelOSModule.forRoot()] },
  );
  const buttons = () => [...drawn.host.querySelectorAll<HTMLElement>('.kvr-c-stepper__step')];
  // Gives the indices of the steps with the class; `flatMap` drops the empty arrays of the others.
  const marked = (name: string) =>
    buttons().flatMap((one, index) => (one.classList.contains(`kvr-c-stepper--${name}`) ? index : []));
  return {
    ...drawn,
    events,
    buttons,
    state: () => ({ active: marked('active'), complete: marked('complete') }),
    labels: () => buttons().map(one => one.querySelector('.kvr-c-stepper--title')?.textContent.trim()),
    // A hidden body leaves no text in a row, so its step drops out of the list.
    bodies: () => [...drawn.host.querySelectorAll('ostrel-step')].map(one => one.textContent.trim()).filter(Boolean),
  };
}

it.each([
  [0, '', { active: [0], complete: [] }],
  [1, '', { active: [0, 1], complete: [] }],
  [3, '', { active: [2, 3], complete: [0, 1] }],
  [3, '[isSequential]="false"', { active: [3], complete: [] }],
  [3, '[toggleActive]="false"', { active: [], complete: [0, 1] }],
])('marks the group of step %i, and those before it %s', (selected, attributes, expected) => {
  // With step 3 selected, its group spans 2 to 3 and both are active, while the group that ends at
  // 1 is passed. With step 1 selected, main step 0 stays active, as its group has not ended.
  expect(draw(attributes, two, selected).state()).toEqual(expected);
});

it('selects what is clicked or pressed, where it may, and shows its body alone', () => {
  const { buttons, events, bodies, show } = draw('allowNavigation', [{ name: 'a' }, { name: 'b' }, { name: 'c', off: true }]);
  buttons()[2].click();
  buttons()[1].dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter' }));
  show();
  // The first pair comes from the selection when the view is ready. The click on the disabled step
  // adds nothing, and Enter on step 1 adds the second pair.
  expect([events, bodies()]).toEqual([[true, 0, true, 1], ['Body b']]);
});

it('is no navigation unless it is told to be', () => {
  const { buttons, events } = draw();
  buttons()[2].click();
  expect(events).toEqual([true, 0]);
});

it('numbers main steps, and calls those without a title complete once they are passed', () => {
  const { host, labels } = draw('', two, 4);
  expect([...host.querySelectorAll('.kvr-c-stepper--num')].map(one => one.textContent)).toEqual(['1', '2', '3']);
  expect(labels()).toEqual(['a', '', 'Complete', 'd', 'e']);
});

// Five steps have four gaps of 25% each. For step 3 the group starts at step 2, so the line is
// complete up to 50% and active up to 75%.
it.each([
  [0, '0% 0%'],
  [1, '0% 25%'],
  [2, '50% 50%'],
  [3, '50% 75%'],
])('colours its line up to step %i', (selected, stops) => {
  const bar = draw('coloredBar', two, selected).host.querySelector<HTMLElement>('.kvr-c-stepper__bar')!;
  expect(bar.style.background).toContain(`${stops},`);
});

// Below 768 a column is used whatever the inputs say, and 1024 still counts as medium. In the
// fourth row `responsiveConfiguration` wins over `isVertical`.
it.each([
  [767, '[responsiveConfiguration]="{ md: false, lg: false }"', true],
  [768, '', true],
  [1024, '', true],
  [1024, 'isVertical [responsiveConfiguration]="{ md: false, lg: false }"', false],
  [1025, '', false],
  [1025, 'isVertical', true],
])('in a window of %i px %s, stands upright: %s', (pixels, attributes, upright) => {
  const { host, bodies, show } = draw(attributes);
  width.mockReturnValue(pixels);
  // Changing the mocked width notifies nobody; the stepper draws itself again because of this
  // event.
  window.dispatchEvent(new Event('resize'));
  show();
  expect(host.querySelector('.kvr-c-stepper--vertical') !== null).toBe(upright);
  expect(bodies().length).toBe(upright ? 5 : 1);
  if (!upright) return;
  // Each number stands beside its step.
  const tops = (selector: string) => [...host.querySelectorAll(selector)].map(one => Math.round(one.getBoundingClientRect().top));
  expect(tops('.kvr-c-stepper__step')).toEqual(tops('ostrel-step'));
});

it('shows one body after steps came or went', () => {
  // The template tracks steps by object, so reusing these objects keeps the components of steps
  // that stay, along with their `visible` state.
  const [a, b, c] = [{ name: 'a' }, { name: 'b' }, { name: 'c' }];
  const { bodies, show } = draw('', [a, b], 1);
  // The selection belongs to the index, not the step: index 1 is now `c`, and `b`, which was
  // visible, has to be hidden.
  show({ steps: [a, c, b] });
  expect(bodies()).toEqual(['Body c']);
  show({ steps: [a, b] });
  expect(bodies()).toEqual(['Body b']);
  // Index 1 has no step any more, so nothing is selected in its place and no body shows.
  show({ steps: [a] });
  expect(bodies()).toEqual([]);
});
