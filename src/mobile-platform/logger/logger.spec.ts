import { TestBed } from '@angular/core/testing';
import { createAction, props, Store } from '@ngrx/store';
import { PlatformTestingModule } from '~/testing/platform';
import { blankSecrets, LOGGER_SETTINGS, MpLoggerService, type LoggerSettings } from './index';

function logger(level: LoggerSettings['level']) {
  const settings: LoggerSettings = { level, disableFileDetails: true, timestampFormat: 'HH:mm:ss.SSS' };
  TestBed.configureTestingModule({
    imports: [PlatformTestingModule],
    providers: [{ provide: LOGGER_SETTINGS, useValue: settings }],
  });
  return TestBed.inject(MpLoggerService);
}

it('writes the set level and above, with time, scope and extra values in order', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => undefined);
  const info = vi.spyOn(console, 'info').mockImplementation(() => undefined);
  const logs = logger('warn');

  logs.getInstance('Crew').warn('late', 1, { two: 2 });
  logs.getInstance('').warn('plain');
  logs.getInstance(new (class Crew {})()).warn('named');
  logs.getInstance('Crew').info('unseen');

  const time = expect.stringMatching(/^\d\d:\d\d:\d\d\.\d{3} WARN$/);
  expect(warn.mock.calls).toEqual([
    [time, '[Crew] late', 1, { two: 2 }],
    [time, 'plain'],
    [time, '[Crew] named'],
  ]);
  expect(info).not.toHaveBeenCalled();
});

it('logs each action once, with the state after it and without its secrets', () => {
  const info = vi.spyOn(console, 'info').mockImplementation(() => undefined);
  const enter = createAction('Enter', props<{ name: string; password: string }>());
  logger('info');
  TestBed.inject(Store).addReducer('crew', (state = '', action: ReturnType<typeof enter>) => action.name ?? state);

  TestBed.inject(Store).dispatch(enter({ name: 'Ada', password: 'hunter2' }));

  expect(info).toHaveBeenCalledExactlyOnceWith(expect.any(String), 'Redux Event: Enter', {
    action: { type: 'Enter', name: 'Ada', password: '***' },
    state: expect.objectContaining({ crew: 'Ada' }),
  });
});

it.each([
  [{ user: { refreshToken: 'r', codes: [{ code: 123456 }] } }, { user: { refreshToken: '***', codes: [{ code: '***' }] } }],
  [
    { countryCode: 'US', message: 'no' },
    { countryCode: 'US', message: 'no' },
  ],
  ['GET /verify?token=abc&user=ada', 'GET /verify?token=***&user=ada'],
  ['Bearer eyJhbGciOi.eyJzdWIi.c2ln failed', 'Bearer eyJ*** failed'],
  ['{"password": "a b"}', '{"password": "***"}'],
  [{ error: new DOMException('for token=abc', 'AbortError') }, { error: 'AbortError: for token=***' }],
  [{ action: { type: 'Set Token', payload: 'abc' } }, { action: { type: 'Set Token', payload: '***' } }],
  [
    { resetPassword: { id: 'abc' }, hasPassword: true },
    { resetPassword: '***', hasPassword: true },
  ],
  ['/osso/registration/verify?VerificationID=abc', '/osso/registration/verify?VerificationID=***'],
  [null, null],
])('blanks %j', (value, blanked) => expect(blankSecrets<unknown>(value)).toEqual(blanked));
