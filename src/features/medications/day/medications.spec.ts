import type { TestRequest } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { I18nFacadeService, LoaderService, PersonProfileFacadeService } from '~/mobile-platform';
import { HeaderService, ModalDialogButtonAction, ModalDialogService, type HeaderAvatarButton } from '~/shared';
import { tryPage } from '~/testing/feature';
import { addDays } from 'date-fns';
import { of } from 'rxjs';
import { MedicationsModule } from '../medications.module';
import { MedicationsComponent } from './medications.component';

const time = new Date(2030, 0, 5, 8).toISOString();
const doses = (...events: object[]) => ({ medications: events.map(event => ({ name: 'Aspirin', time, ...event })), filters: [] });
const people = [
  { _id: null, first_name: 'Old', last_name: 'Name', status: { notTaken: 1 } },
  { _id: 'mia', first_name: 'Mia', last_name: 'Lee', image_id: 'portrait', status: null },
  { _id: 'tom', first_name: 'Tom', last_name: 'Lee', status: { notTaken: 0 } },
];
const todays = 'medications?familyMemberId=';
const status = 'medications/status/by-family';
const portrait = 'family-member/image?id=portrait';

function start() {
  const dialogs = { open: vi.fn().mockResolvedValue({}) };
  const profile = { _id: 'ann', metadata: { firstName: '$&Ann', lastName: 'Berg' } };
  TestBed.configureTestingModule({
    providers: [
      { provide: ModalDialogService, useValue: dialogs },
      { provide: PersonProfileFacadeService, useValue: { current$: of(profile) } },
    ],
  });
  const page = tryPage(MedicationsModule, MedicationsComponent);
  const pending = new Map<string, TestRequest>();
  let avatar: HeaderAvatarButton | undefined;
  TestBed.inject(HeaderService).avatarButton$.subscribe(button => (avatar = button));
  page.component.ionViewWillEnter();

  /** The page's request to a path, once it was sent. */
  const ask = (path: string): TestRequest => {
    vi.advanceTimersByTime(101);
    for (const request of page.take('GET')) pending.set(request.request.urlWithParams.split('/proxy/')[1], request);
    const request = pending.get(path);
    if (!request) throw new Error(`Asked only for ${[...pending.keys()].join(', ')}.`);
    return request;
  };
  const answer = (path: string, body: object): void => {
    ask(path).flush(body);
    page.show();
  };
  return {
    ...page,
    ask,
    answer,
    dialogs,
    avatar: () => avatar,
    async choose(row: string, action = ModalDialogButtonAction.Agree) {
      dialogs.open.mockResolvedValueOnce({ action, row });
      avatar?.emitter.emit();
      await vi.waitFor(() => expect(dialogs.open).toHaveReturned());
      await Promise.resolve();
      page.show();
    },
  };
}

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

const refuse = (request: TestRequest) => request.flush('', { status: 500, statusText: 'broken' });

it('marks a dose by what its row shows, and takes back only what was refused', () => {
  const { answer, component, host, show, take } = start();
  answer(todays, doses({ eventId: 'a', status: 'TAKEN' }));
  const isMarked = () => (show(), host.querySelector('[role=checkbox]')?.ariaChecked);
  const tick = () => {
    host.querySelector<HTMLElement>('[role=checkbox]')?.click();
    return isMarked();
  };
  expect(tick()).toBe('false');
  const [opened] = take('PATCH');
  expect(opened.request.body).toEqual({ status: null });
  // This list was requested before the mark was stored.
  component.ionViewWillEnter();
  answer(todays, doses({ eventId: 'a', status: 'TAKEN' }));
  expect(isMarked()).toBe('false');
  opened.flush({});

  expect(tick()).toBe('true');
  refuse(take('PATCH')[0]);
  expect(isMarked()).toBe('false');

  expect([tick(), tick(), tick()]).toEqual(['true', 'false', 'true']);
  refuse(take('PATCH')[0]);
  expect(isMarked()).toBe('true');
  take('PATCH')[0].flush({});
  const [last] = take('PATCH');
  expect(last.request.body).toEqual({ status: 'TAKEN' });
  refuse(last);
  expect(isMarked()).toBe('false');
});

it('says that there is nothing to take only when the back end does, and lets the member ask again', () => {
  const { ask, host, show } = start();
  show();
  expect(host.querySelector('app-no-data')).toBeNull();
  refuse(ask(todays));
  show();
  expect(host.textContent).toContain('something-went-wrong');
  host.querySelector<HTMLElement>('app-load-failed button')?.click();
  ask(todays).flush(doses());
  show();
  expect(host.textContent).toContain('no-scheduled-medications');
});

it('asks again when the app comes back to the screen', () => {
  const { answer, component, host } = start();
  answer(todays, doses({ eventId: 'a', name: 'Yesterday' }));
  document.dispatchEvent(new Event('visibilitychange'));
  answer(todays, doses({ eventId: 'b', name: 'Today' }));
  expect(host.textContent).toContain('Today');
  component.ionViewWillLeave();
  document.dispatchEvent(new Event('visibilitychange'));
  expect(() => answer(todays, doses())).toThrow();
});

it('covers the doses for nothing that the app loads by itself', () => {
  const { answer, ask, noticed } = start();
  const wake = () => document.dispatchEvent(new Event('visibilitychange'));
  answer(todays, doses({ eventId: 'a' }));
  answer(status, people);
  noticed();
  wake();
  ask(todays);
  expect(noticed()).toEqual([]);
  // Yesterday's list is gone, and there is nothing to read.
  vi.setSystemTime(addDays(new Date(), 1));
  wake();
  ask(todays);
  expect(noticed()).toEqual(['wait']);
});

it('takes the loader down when the app has loaded the doses by itself while it was up', () => {
  const { answer, ask, component } = start();
  answer(todays, doses({ eventId: 'a' }));
  answer(status, people);
  const loader = TestBed.inject(LoaderService);
  vi.mocked(loader.show).mockRestore();
  vi.mocked(loader.hide).mockRestore();
  component.ionViewWillEnter();
  ask(todays);
  expect(loader.isUp).toBe(true);
  document.dispatchEvent(new Event('visibilitychange'));
  answer(todays, doses({ eventId: 'a' }));
  answer(status, people);
  expect(loader.isUp).toBe(false);
});

it('names who has nothing to take, whatever the name', () => {
  const { answer, host } = start();
  vi.mocked(TestBed.inject(I18nFacadeService).get).mockReturnValue('%FIRST_NAME% is free.');
  answer(todays, doses());
  expect(host.textContent).toContain('$&Ann is free.');
});

it('shows avatar, name and doses of one person, also after a page with another choice', async () => {
  const { answer, avatar, choose, component, host } = start();
  answer(status, people);
  expect(avatar()).toMatchObject({ initials: '$B', imageUrl: undefined, showNotificationCircle: true });
  await choose('mia', ModalDialogButtonAction.Add);
  expect(avatar()?.initials).toBe('$B');

  await choose('mia');
  answer(`${todays}mia`, doses({ eventId: 'a', name: 'Vitamin' }));
  expect(avatar()).toMatchObject({ initials: 'ML', imageUrl: undefined });
  expect(host.textContent).toContain('Vitamin');
  await choose('tom');
  expect(host.textContent).not.toContain('Vitamin');
  // The picture comes too late, since Tom is chosen by now.
  answer(portrait, new Blob());
  expect(avatar()).toMatchObject({ initials: 'TL', imageUrl: undefined });

  // The page of a month begins with the member, and the choice made there holds here too.
  component.ionViewWillLeave();
  const month = TestBed.createComponent(MedicationsComponent);
  month.componentInstance.ionViewWillEnter();
  await choose('mia');
  component.ionViewWillEnter();
  month.destroy();
  answer(`${todays}mia`, doses({ eventId: 'a', name: 'Vitamin' }));
  expect(avatar()).toMatchObject({ initials: 'ML', imageUrl: expect.anything() });
  expect(host.textContent).toContain('Vitamin');
});

it('returns to the member when the person chosen was deleted elsewhere', async () => {
  const { answer, avatar, choose, component, host } = start();
  answer(status, people);
  await choose('mia');
  answer(`${todays}mia`, doses());
  component.ionViewWillEnter();
  answer(status, people.slice(0, 1));
  answer(todays, doses({ eventId: 'a', name: 'Aspirin' }));
  expect(avatar()).toMatchObject({ initials: '$B' });
  expect(host.textContent).toContain('Aspirin');
});

it('tells how many doses each person has left', async () => {
  const { answer, choose, dialogs } = start();
  answer(status, people);
  await choose('0');
  expect(dialogs.open.mock.calls[0][0].multilineButtons).toMatchObject([
    { id: '0', mainText: '$&Ann Berg', subTextContent: '1 medications: more medications: dose medications: today.' },
    { id: 'mia', mainText: 'Mia Lee', subText: 'medications: no-scheduled-medications-today' },
    { id: 'tom', mainText: 'Tom Lee', subText: 'medications: completed', subTextColor: '--success' },
  ]);
});

it('forgets on a new day how many doses were left', async () => {
  const { answer, avatar, choose, dialogs } = start();
  answer(status, people);
  expect(avatar()?.showNotificationCircle).toBe(true);
  vi.setSystemTime(addDays(new Date(), 1));
  document.dispatchEvent(new Event('visibilitychange'));
  expect(avatar()?.showNotificationCircle).toBe(false);
  await choose('0');
  const [ann, , tom] = dialogs.open.mock.calls[0][0].multilineButtons;
  expect([ann.subTextContent, tom.subText]).toEqual([undefined, undefined]);
});

it('opens the choice of person again, once, for who comes back from adding somebody', async () => {
  const { answer, component, dialogs } = start();
  answer(status, people);
  component.ionViewWillLeave();
  const previousNavigation = { finalUrl: { toString: () => '/account/family-members/add-family-member' } };
  Object.defineProperty(TestBed.inject(Router), 'lastSuccessfulNavigation', { value: () => ({ previousNavigation }) });
  component.ionViewWillEnter();
  expect(dialogs.open).not.toHaveBeenCalled();
  answer(status, [...people, { _id: 'new', first_name: 'Noa', last_name: '', status: null }]);
  await vi.waitFor(() => expect(dialogs.open).toHaveBeenCalledOnce());
  expect(dialogs.open.mock.calls[0][0].multilineButtons).toHaveLength(4);
  answer(todays, doses());
  answer(status, people);
  await Promise.resolve();
  expect(dialogs.open).toHaveBeenCalledOnce();
});
