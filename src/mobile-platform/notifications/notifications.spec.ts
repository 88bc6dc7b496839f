import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { NavController } from '@ionic/angular/nav-controller';
import { FakePhone } from '~/testing/device';
import { PlatformTestingModule } from '~/testing/platform';
import { BehaviorSubject } from 'rxjs';
import { PersonProfileFacadeService } from '../profile';
import { NotificationService } from './index';

function start(phone?: FakePhone) {
  const current$ = new BehaviorSubject<object | undefined>(undefined);
  TestBed.configureTestingModule({
    imports: [PlatformTestingModule],
    providers: [phone?.providers ?? [], { provide: PersonProfileFacadeService, useValue: { current$ } }],
  });
  const opened = vi.spyOn(TestBed.inject(NavController), 'navigateForward').mockResolvedValue(true);
  TestBed.inject(NotificationService).init();
  const posted = () => TestBed.inject(HttpTestingController).match('http://back.end/api/proxy/plugin/notification/fcm');
  return { current$, opened, posted };
}

it('tells the back end the phone’s token for every profile, but hears each event once', async () => {
  const phone = new FakePhone();
  const { current$, posted } = start(phone);
  expect(phone.pushed.observed).toBe(false);
  const bodies: unknown[] = [];
  for (const token of ['first', 'renewed']) {
    phone.pushToken = token;
    current$.next({});
    await vi.waitFor(() => {
      for (const { request } of posted()) bodies.push(request.withCredentials && request.body);
      expect(bodies.at(-1)).toEqual({ fcmToken: token });
    });
  }
  expect(bodies).toHaveLength(2);
  phone.pushed.next({ type: 'received', message: { title: 'Due' } });
  await vi.waitFor(() => expect(phone.shown).toHaveLength(1));
});

it('shows messages that arrive while the app is open, and opens what a tapped one links to', async () => {
  const phone = new FakePhone();
  const { current$, opened } = start(phone);
  current$.next({});
  phone.pushed.next({ type: 'received', message: { title: 'Due', data: { link: 'tasks/list' } } });
  phone.pushed.next({ type: 'received', message: { title: 'News', body: 'Read', data: {} } });
  phone.pushed.next({ type: 'received', message: { body: 'untitled', data: {} } });
  await vi.waitFor(() => expect(phone.shown.length).toBe(2));
  expect(phone.shown).toEqual([
    { title: 'Due', body: '', id: 0, extra: { link: 'tasks/list' } },
    { title: 'News', body: 'Read', id: 1, extra: { link: undefined } },
  ]);

  phone.tapped.next(phone.shown[0]);
  phone.pushed.next({ type: 'tapped', message: { data: { link: 'notes' } } });
  phone.pushed.next({ type: 'tapped', message: { data: {} } });
  expect(opened.mock.calls).toEqual([['tasks/list'], ['notes']]);
});

it.each([
  ['the member refuses', { mayReceive: false }, 'push notifications permission not granted'],
  ['the push service refuses', { pushToken: undefined }, 'Error on registration: {"error":"no service"}'],
])('tells the back end nothing where %s', async (_, refusal, message) => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const { current$, posted } = start(Object.assign(new FakePhone(), refusal));
  current$.next({});
  await vi.waitFor(() => expect(error.mock.calls.flat().join()).toContain(message));
  expect(posted()).toEqual([]);
});

it('leaves a browser alone', () => {
  const { current$ } = start();
  current$.next({});
  expect(current$.observed).toBe(false);
});
