import { TestBed } from '@angular/core/testing';
import { I18nFacadeService, ToastService } from '../index';
import { LostScriptService } from './index';

const running = '<script src="main-OLDOLDOL.js" type="module"></script>';

it.each([
  { index: running.replace('OLDOLDOL', 'N-w_eRxx'), told: 'new-version' },
  { index: running.replace('OLDOLDOL', 'N-w_eRxx'), told: 'new-version', canDrawNotices: false },
  { index: running, told: 'something-went-wrong' },
  { index: undefined, told: 'something-went-wrong', canDrawNotices: false },
  { index: '<h1>Sign in to this network</h1>', told: 'something-went-wrong' },
  { index: undefined, told: 'something-went-wrong' },
])('with $index for its page, the app says $told', async ({ index, told, canDrawNotices = true }) => {
  const old = document.createElement('template');
  old.innerHTML = running;
  document.body.append(old);
  vi.spyOn(globalThis, 'fetch').mockImplementation(async () => {
    if (index === undefined) throw new TypeError('Failed to fetch');
    return new Response(index);
  });
  const tell = vi.fn();
  const notice = canDrawNotices ? async (text: string) => tell(text) : () => Promise.reject(new TypeError('Failed to fetch'));
  for (const own of ['alert', 'confirm'] as const) vi.spyOn(globalThis, own).mockImplementation((text?: string) => tell(text));
  TestBed.configureTestingModule({
    providers: [
      { provide: ToastService, useValue: { canDraw: async () => canDrawNotices, error: notice, warning: notice } },
      { provide: I18nFacadeService, useValue: { has: () => true, get: (_: string, key: string) => key } },
    ],
  });
  await TestBed.inject(LostScriptService).explain();
  expect(tell.mock.calls.map(([text]) => text)).toEqual([told]);
  old.remove();
});
