import { render } from '~/testing';
import { FilterModule } from './filter.module';

function draw(initial?: string) {
  const changed = vi.fn();
  const selection = ['today', 'past'].map(value => ({ label: value.toUpperCase(), value }));
  const { host, show } = render(
    `<app-filter [selection]="selection" [initial]="initial" (filterChange)="changed($event)" />`,
    { selection, initial, changed },
    { imports: [FilterModule] },
  );
  const active = () => host.querySelector('[aria-pressed=true]')?.textContent?.trim();
  const press = (index: number) => {
    host.querySelectorAll('button')[index].dispatchEvent(new MouseEvent('mousedown'));
    show();
  };
  return { changed, active, press };
}

it('tells its first choice at once, and each new one as soon as it is pressed', () => {
  const { changed, active, press } = draw('today');
  expect(active()).toBe('TODAY');
  press(0);
  press(1);
  expect(active()).toBe('PAST');
  expect(changed.mock.calls).toEqual([['today'], ['past']]);
});

it('starts without a choice where none is given', () => {
  const { changed, active } = draw();
  expect(active()).toBeUndefined();
  expect(changed).not.toHaveBeenCalled();
});
