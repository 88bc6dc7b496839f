/*
 * Tests the autofill directive and the blank class of the animated input. The first part replaces
 * the AutofillMonitor with a subject, so a test plays the browser's reports itself, and fakes the
 * timers that the directive uses to wait for a key press. The second part changes the value by
 * key, by control and by a change of control, and looks at the class after each step.
 */
import { AutofillMonitor } from '@angular/cdk/text-field';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { Subject } from 'rxjs';
import { render } from '~/testing';
import { OstrelOSModule } from '../ostrelos.module';

describe('an input that watches for values nobody typed', () => {
  const watch = () => {
    const monitored = new Subject<unknown>();
    const filled = vi.fn();
    const { host } = render(
      '<input kvrAutofill (kvrAutofilled)="filled($event)" />',
      { filled },
      {
        imports: [OstrelOSModule.forRoot()],
        providers: [{ provide: AutofillMonitor, useValue: { monitor: () => monitored, stopMonitoring: () => undefined } }],
      },
    );
    const input = host.querySelector('input')!;
    // Sends bare events in the given order; the directive looks at their type only.
    const send = (...types: string[]) => types.forEach(type => input.dispatchEvent(new Event(type)));
    return { filled, monitored, send };
  };

  // Has to come before the first input event, whose timer would otherwise be a real one.
  beforeEach(() => vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] }));
  afterEach(() => vi.useRealTimers());

  it('stays silent about typing', () => {
    const { filled, send } = watch();
    // The key press comes first and marks the value as typed, so the input events after it start
    // no timer.
    send('keydown', 'input', 'input');
    vi.runAllTimers();
    expect(filled).not.toHaveBeenCalled();
  });

  it('tells once of a value without a key, and of everything that the browser reports', () => {
    const { filled, monitored, send } = watch();
    send('input');
    vi.runAllTimers();
    // The first emission has already set the mark that a key press would set, so this event is
    // ignored.
    send('input');
    vi.runAllTimers();
    monitored.next({ isAutofilled: true });
    monitored.next({ isAutofilled: false });
    monitored.next({ isAutofilled: true });
    // The undefined comes from the input without a key. The mark doesn't hold back the monitor, so
    // both of its reports with isAutofilled true arrive, and the one with false is dropped.
    expect(filled.mock.calls).toEqual([[undefined], [{ isAutofilled: true }], [{ isAutofilled: true }]]);
  });
});

it('marks an animated input as blank while it has no value, typed or set', () => {
  const control = new FormControl('');
  const { host, show } = render(
    '<div><input ostrelInput [animatedInput]="true" [formControl]="control" /></div>',
    { control },
    {
      imports: [OstrelOSModule.forRoot(), ReactiveFormsModule],
    },
  );
  const input = host.querySelector('input')!;
  const isBlank = () => input.classList.contains('kvr-u-input--animated-input--blank');
  expect(input.classList).toContain('kvr-u-input--animated-input');
  expect(input.parentElement!.className).toBe('kvr-u-input--animated');
  expect(isBlank()).toBe(true);

  input.value = 'a';
  // Setting value from code fires no event, so the directive learns of it only through this keyup.
  input.dispatchEvent(new Event('keyup'));
  expect(isBlank()).toBe(false);
  // Travels through valueChanges, without any event on the input.
  control.setValue('');
  expect(isBlank()).toBe(true);

  const next = new FormControl('b');
  show({ control: next });
  expect(isBlank()).toBe(false);
  control.setValue('');
  // The directive has left the first control, so emptying that one doesn't make the input blank.
  expect(isBlank()).toBe(false);
});
