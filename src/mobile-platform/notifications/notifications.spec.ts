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

it('registers the phone for every profile, but hears each event once', async () => {
  const phone = new FakePhone();
  const { current$, posted } = start(phone);
  expect(phone.pushed.observed).toBe(false);
  current$.next({});
  current$.next({});
  await vi.waitFor(() => expect(phone.registrations).toBe(2));

  phone.pushed.next({ type: 'registered', token: 'device' });
  const [post, ...others] = posted();
  expect([post.request.body, post.request.withCredentials, others]).toEqual([{ fcmToken: 'device' }, true, []]);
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

it('does not register where the member refuses', async () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const phone = new FakePhone();
  phone.mayReceive = false;
  start(phone).current$.next({});
  await vi.waitFor(() => expect(error).toHaveBeenCalled());
  expect(phone.registrations).toBe(0);
});

it('leaves a browser alone', () => {
  const { current$ } = start();
  current$.next({});
  expect(current$.observed).toBe(false);
});
