import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { render } from '~/testing';
import { OstrelOSModule } from '../ostrelos.module';
import type { KvrToastComponent } from './toast.component';
import { KvrToastModule } from './toast.module';
import { KvrToastService } from './toast.service';

@Component({ template: '{{ message }}' })
class MessageComponent {
  id = '';
  message = '';
}

const shown = () => [...document.querySelectorAll<HTMLElement>('.kvr-c-toast')];
const texts = () => shown().map(toast => toast.querySelector('.kvr-c-toast__content')!.textContent);
const groups = () => [...document.querySelectorAll('.kvr-c-toast--group')].map(group => group.className);

function start() {
  TestBed.configureTestingModule({ imports: [OstrelOSModule.forRoot()] });
  const service = TestBed.inject(KvrToastService);
  const open = (message: string, options: Partial<KvrToastComponent> = {}, id = message) => {
    return service.open(MessageComponent, { id, message }, { stackable: true, locationY: 'top', ...options })!;
  };
  return { service, open };
}

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it('stacks toasts in one column for each place, whichever service opened them', () => {
  const { service, open } = start();
  const other = TestBed.runInInjectionContext(() => new KvrToastService());
  const first = open('one');
  other.open(MessageComponent, { id: 'two', message: 'two' }, { stackable: true, locationY: 'top' });
  open('three', { locationX: 'left' });
  expect(texts()).toEqual(['one', 'two', 'three']);
  expect(groups()).toEqual([
    'kvr-c-toast--group kvr-c-toast--top-center kvr-c-toast--fixed',
    'kvr-c-toast--group kvr-c-toast--top-left kvr-c-toast--fixed kvr-c-toast--stacked-side',
  ]);

  first.close();
  first.open();
  TestBed.tick();
  expect(texts()).toEqual(['two', 'one', 'three']);
  expect(shown().map(toast => toast.style.zIndex)).toEqual(['102', '103', '103']);

  expect([...service.toastInstances.keys()]).toEqual(['one', 'three']);
  service.removeAll();
  expect([texts(), groups().length]).toEqual([['two'], 1]);
  other.removeAll();
  expect([texts(), groups().length]).toEqual([[], 0]);
});

it('keeps one toast for each id, with its first content', () => {
  const { service, open } = start();
  const heard: string[] = [];
  const toast = open('old', {}, 'id');
  toast.onOpen.subscribe(() => heard.push('open'));
  toast.onClose.subscribe(() => heard.push('close'));
  expect(open('new', {}, 'id')).toBe(toast);
  toast.close();
  toast.close();
  open('new', {}, 'id');
  expect(texts()).toEqual(['old']);
  expect(heard).toEqual(['close', 'open']);

  service.removeAll();
  expect(open('new', {}, 'id')).not.toBe(toast);
  expect(texts()).toEqual(['new']);

  const log = vi.spyOn(console, 'log').mockReturnValue();
  expect(service.open(MessageComponent, { id: '' })).toBeUndefined();
  expect(log).toHaveBeenCalledWith('toasts need an unique ID');
});

it.each([
  ['no word of it', {}, 3000],
  ['a time', { dismissAfter: 50 }, 50],
  ['the key without a value', { autoDismiss: undefined }, Infinity],
])('goes by itself with %s', (_, options, time) => {
  const { open } = start();
  const toast = open('one', options);
  vi.advanceTimersByTime(Math.min(time, 1e6) - 1);
  expect(toast.isVisible).toBe(true);
  vi.advanceTimersByTime(1);
  expect(toast.isVisible).toBe(time === Infinity);
});

it.each([
  ['fixed', true, 601],
  ['fixed', false, 601],
  ['absolute', false, 101],
  ['relative', false, 101],
  ['absolute', true, 11],
] as const)('lies above an open dialog only if it is fixed to the screen: %s (stacked: %s)', (position, stackable, level) => {
  const { service, open } = start();
  document.body.classList.add('solvance-text-overflow--hidden');
  open('Saved', { position, stackable });
  const [box] = document.querySelectorAll(stackable ? '.kvr-c-toast--group' : '.kvr-c-toast');
  expect(getComputedStyle(box).zIndex).toBe(`${level}`);
  document.body.classList.remove('solvance-text-overflow--hidden');
  service.removeAll();
});

it('has a close button or buttons of its own', () => {
  const { fixture, host, show } = render(
    `<ostrel-toast locationX="right" [showCloseButton]="closes">
       Text<ostrel-toast-button><button>Undo</button></ostrel-toast-button>
     </ostrel-toast>`,
    { closes: false },
    { imports: [KvrToastModule, OstrelOSModule.forRoot()] },
  );
  const toast = fixture.debugElement.children[0].componentInstance as KvrToastComponent;
  toast.toggle();
  show();
  const place = ['kvr-c-toast--bottom-right', 'kvr-c-toast--fixed'];
  expect([...host.querySelector('.kvr-c-toast')!.classList]).toEqual(['kvr-c-toast', ...place]);
  expect([host.querySelector('button')?.textContent, host.querySelector('.kvr-c-toast__close')]).toEqual(['Undo', null]);
  show({ closes: true });
  expect(host.querySelector('button')).toBeNull();
  host.querySelector('.kvr-c-toast__close')!.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter' }));
  expect(toast.isVisible).toBe(false);
});
