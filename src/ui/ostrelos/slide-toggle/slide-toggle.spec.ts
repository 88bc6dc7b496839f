import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { render } from '~/testing';
import { OstrelOSModule } from '../ostrelos.module';

function draw(attributes = '', text = 'Remind me') {
  const control = new FormControl<unknown>(null);
  const heard: unknown[] = [];
  control.valueChanges.subscribe(value => heard.push({ form: value }));
  const page = render(
    `<ostrel-slide-toggle ${attributes} (change)="heard.push($event)">{{ text }}</ostrel-slide-toggle>`,
    { control, heard, text },
    { imports: [OstrelOSModule.forRoot(), ReactiveFormsModule] },
  );
  page.fixture.autoDetectChanges();
  const find = <E extends HTMLElement>(part: string) => page.host.querySelector<E>(`.kvr-c-slide-toggle${part}`)!;
  return { ...page, control, heard, find, root: find(''), input: find<HTMLInputElement>('__input') };
}

it('tells the form, then the screen, once for each click on its text', () => {
  const { control, heard, input, find, show } = draw('[formControl]="control"');
  control.setValue('yes', { emitEvent: false });
  find('__content').click();
  find('__content').click();
  const record = (checked: boolean) => expect.objectContaining({ source: expect.anything(), checked });
  expect(heard).toEqual([{ form: false }, record(false), { form: true }, record(true)]);
  control.disable({ emitEvent: false });
  show();
  find('__content').click();
  expect([heard.length, input.disabled, control.touched]).toEqual([4, true, false]);
});

it.each([
  ['disabled checked', true, false],
  ['[checked]="0"', true, false],
  ['checked="false" [disabled]="true"', false, true],
  ['[checked]="null"', false, false],
])('reads %s', (attributes, checked, disabled) => {
  const { input } = draw(attributes);
  expect([input.checked, input.disabled]).toEqual([checked, disabled]);
});

it('keeps its ring until the member clicks or taps elsewhere', async () => {
  const { root, input, find } = draw();
  const ring = () => root.classList.contains('kvr-c-slide-toggle--focused');
  const touch = (...types: string[]) =>
    types.forEach(type => document.body.dispatchEvent(new TouchEvent(type, { bubbles: true })));
  const elsewhere = [() => document.body.click(), () => touch('touchstart', 'touchend')];
  for (const leave of elsewhere) {
    input.click();
    find('__bar').dispatchEvent(new MouseEvent('click', { cancelable: true, bubbles: true }));
    touch('touchstart', 'touchmove', 'touchend');
    await expect.poll(ring).toBe(true);
    leave();
    await expect.poll(ring).toBe(false);
  }
});

it('takes no space beside its bar without a text', () => {
  const { root, find, show, host } = draw('id="mine"', ' ');
  const bare = () => find('__bar').classList.contains('kvr-c-slide-toggle__bar-no-side-margin');
  expect([bare(), root.id, host.querySelectorAll('#mine').length]).toEqual([true, 'mine', 1]);
  show({ text: 'Remind me' });
  expect(bare()).toBe(false);
  const { left, right } = find('__bar').getBoundingClientRect();
  expect(find('__content').getBoundingClientRect().left).toBeGreaterThan(right);
  expect(left).toBe(root.getBoundingClientRect().left);
});
