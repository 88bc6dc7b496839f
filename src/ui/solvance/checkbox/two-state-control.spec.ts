/*
 * Runs the checkbox and the slide toggle through the same cases, since both are on/off form
 * controls that must behave alike. The helper `draw` renders one of them bound to a `FormControl`
 * and collects what the form and the screen hear in a single list, so a case can check the order
 * as well as the content. After a write by the form, `show` comes before the look at the page.
 */
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { render } from '~/testing';
import { SolvanceSlideToggleModule } from '../slide-toggle';
import { SolvanceCheckboxModule } from './checkbox.module';

const setup = { imports: [SolvanceCheckboxModule, SolvanceSlideToggleModule, ReactiveFormsModule] };

it('numbers each kind, and points the labels to the native inputs', () => {
  const { host } = render(
    `<solvance-checkbox>A</solvance-checkbox><solvance-slide-toggle>B</solvance-slide-toggle><solvance-checkbox id="agree">C</solvance-checkbox>`,
    {},
    setup,
  );
  // An `id` on the element replaces the generated one: `agree` gives `agree-input`. The patterns
  // accept whatever number has been reached.
  expect([...host.querySelectorAll('label')].map(label => [label.textContent, label.control?.id])).toEqual([
    ['A', expect.stringMatching(/^solvance-checkbox-[1-9]\d*-input$/)],
    ['B', expect.stringMatching(/^solvance-slide-toggle-[1-9]\d*-input$/)],
    ['C', 'agree-input'],
  ]);
});

describe.each(['solvance-checkbox', 'solvance-slide-toggle'])('%s', tag => {
  function draw(attributes = '') {
    const control = new FormControl<unknown>(0);
    const heard: unknown[] = [];
    // Form values and `change` events land in the same array, which lets a case prove that the
    // form hears first.
    control.valueChanges.subscribe(value => heard.push({ form: value }));
    const page = render(
      `<${tag} ${attributes} [formControl]="control" (change)="changed($event)">Agree</${tag}>`,
      { control, changed: (event: { source: unknown; checked: boolean }) => heard.push({ change: event.checked }) },
      setup,
    );
    const input = page.host.querySelector('input')!;
    return { ...page, control, heard, input, element: page.host.querySelector<HTMLElement>(tag)! };
  }

  it('tells the form, then the screen, once for each click on the box or its label', () => {
    const { host, show, heard, input, element } = draw();
    input.click();
    show();
    expect(element.className).toContain(`${tag}--checked`);
    expect(input.getAttribute('aria-checked')).toBe('true');
    host.querySelector('label')!.click();
    expect(heard).toEqual([{ form: true }, { change: true }, { form: false }, { change: false }]);
  });

  it('shows what the form writes, without announcing it', () => {
    const { show, control, heard, input } = draw();
    for (const [value, checked] of [
      ['yes', true],
      ['', false],
      [1, true],
      [null, false],
    ] as const) {
      // Without `emitEvent: false` the test's own write would reach `heard` and hide whether the
      // control echoes it.
      control.setValue(value, { emitEvent: false });
      show();
      expect(input.checked).toBe(checked);
    }
    expect(heard).toEqual([]);
  });

  it('keeps the state that a listener puts back', () => {
    const { control, input } = draw();
    // The guard `value &&` ends the recursion: `true` sets `false`, and the `false` that this
    // emits causes no further write.
    control.valueChanges.subscribe(value => value && control.setValue(false));
    input.click();
    expect(input.checked).toBe(false);
  });

  it('is touched once the member has left it, not while its element hands on the focus', async () => {
    const { control, input, element } = draw('tabindex="3"');
    expect([element.tabIndex, input.tabIndex]).toEqual([-1, 3]);
    element.focus();
    expect(document.activeElement).toBe(input);
    // `blurred` reports in a microtask, so the check has to wait for one; otherwise it would pass
    // even if the hand-over counted as leaving.
    await Promise.resolve();
    expect(control.touched).toBe(false);
    input.blur();
    await Promise.resolve();
    expect(control.touched).toBe(true);
  });

  it('does not change while disabled', () => {
    const { host, show, control, heard, input } = draw();
    // Disabling a control emits on `valueChanges` by default, which would fill `heard` before the
    // clicks.
    control.disable({ emitEvent: false });
    show();
    input.click();
    host.querySelector('label')!.click();
    expect(heard).toEqual([]);
    expect(input.disabled).toBe(true);
  });
});

it('keeps the accessible names of a slide toggle on its native input', () => {
  const { host } = render(`<solvance-slide-toggle aria-label="Active" aria-describedby="x" />`, {}, setup);
  expect(host.querySelector('solvance-slide-toggle')!.matches('[aria-label], [aria-describedby]')).toBe(false);
  const input = host.querySelector('input')!;
  expect([input.getAttribute('aria-label'), input.getAttribute('aria-describedby')]).toEqual(['Active', 'x']);
});
