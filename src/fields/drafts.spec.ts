import { Location } from '@angular/common';
import { createEnvironmentInjector, EnvironmentInjector, runInInjectionContext } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormArray, FormControl, FormGroup } from '@angular/forms';
import { NavigationStart, Router, type Event, type Navigation } from '@angular/router';
import { Store } from '@ngrx/store';
import {
  DraftStorage,
  MaintenanceService,
  PersonProfileActions,
  PersonProfileStoreModule,
  SessionActions,
  ToastService,
  TrailService,
  type PersonProfile,
} from '~/mobile-platform';
import { PlatformTestingModule } from '~/testing/platform';
import type { Subject } from 'rxjs';
import { keepDraft } from './drafts.service';
import { fillPristine } from './fill-pristine';

const later = { byMember: false };

function start() {
  TestBed.configureTestingModule({ imports: [PlatformTestingModule, PersonProfileStoreModule] });
  const store = TestBed.inject(Store);
  const path = vi.spyOn(TestBed.inject(Location), 'path');
  return {
    /** The notice that a record may be stored already. */
    notice: vi.spyOn(TestBed.inject(ToastService), 'warning').mockResolvedValue(),
    signIn: (_id: string) => store.dispatch(PersonProfileActions.loadCurrentSuccess({ data: { _id } as PersonProfile })),
    signOut: (how: { byMember?: boolean }) => store.dispatch(SessionActions.signedOut(how)),
    /** Leaves the page on screen, which stays for as long as it takes to slide away. */
    leave: () => (TestBed.inject(Router).events as Subject<Event>).next(new NavigationStart(1, '/')),
    /** Opens a page with a form, in which somebody may type. */
    open(page: string, saving: Parameters<typeof keepDraft>[1] = { isSaving: false }) {
      path.mockReturnValue(page);
      const injector = createEnvironmentInjector([], TestBed.inject(EnvironmentInjector));
      const form = new FormGroup({
        title: new FormControl(''),
        doses: new FormArray([new FormControl(''), new FormControl('')]),
      });
      const dropOutdated = runInInjectionContext(injector, () => keepDraft(form, saving));
      const type = (field: string, text: string) => {
        form.get(field)!.setValue(text);
        form.get(field)!.markAsDirty();
      };
      const fill = (record: { title: string; doses: string[] }) => {
        dropOutdated(record);
        fillPristine(form, record);
      };
      return { form, type, fill, close: () => injector.destroy() };
    },
  };
}

it('brings back what was changed before and after the session ended, over what the record holds', () => {
  const { open, signIn, signOut } = start();
  signIn('ann');
  const before = open('/notes/edit/1');
  before.type('title', 'Rest');
  signOut(later);
  before.type('doses.1', '8:00');
  before.close();
  signIn('ann');
  expect(open('/notes/add').form.dirty).toBe(false);
  const { form, close } = open('/notes/edit/1');
  fillPristine(form, { title: 'stored', doses: ['7:00', '20:00'] });
  expect(form.value).toEqual({ title: 'Rest', doses: ['7:00', '8:00'] });
  close();
  expect(open('/notes/edit/1').form.dirty).toBe(false);
});

it.each([
  { after: 'a log-out', how: { byMember: true }, others: [] },
  { after: 'the sign-in of somebody else', how: later, others: ['tom'] },
])('keeps nothing after $after', ({ how, others }) => {
  const { open, signIn, signOut } = start();
  signIn('ann');
  const { type, close } = open('/notes/add');
  type('title', 'Rest');
  signOut(how);
  close();
  for (const member of [...others, 'ann']) signIn(member);
  expect(open('/notes/add').form.dirty).toBe(false);
});

it.each([
  { when: 'the member steps back to it', trigger: 'popstate', brings: true },
  { when: 'the member opens it anew', trigger: 'imperative', brings: false },
  { when: 'it is still being sent', trigger: 'popstate', isSaving: true, brings: false },
  { when: 'the member had left it by a step back', trigger: 'popstate', isBehind: false, brings: false },
] as const)('brings a form back that another page has closed: $brings when $when', ({ trigger, brings, ...rest }) => {
  const { isSaving, isBehind } = { isSaving: false, isBehind: true, ...rest };
  const { open } = start();
  vi.spyOn(TestBed.inject(TrailService), 'leadsTo').mockReturnValue(isBehind);
  vi.spyOn(TestBed.inject(Router), 'currentNavigation').mockReturnValue({ trigger } as Navigation);
  const { type, close } = open('/notes/add', { isSaving });
  type('title', 'Rest');
  close();
  expect(open('/notes/add').form.dirty).toBe(brings);
});

it('brings back what the member had left while it was being sent, but not before it is refused', () => {
  const { leave, open, signIn } = start();
  signIn('ann');
  const saving = { isSaving: true };
  const { type, close } = open('/notes/add', saving);
  type('title', 'Rest');
  leave();
  expect(open('/notes/add').form.dirty).toBe(false);
  saving.isSaving = false;
  close();
  expect(open('/notes/add').form.value.title).toBe('Rest');
});

it.each([
  { when: 'for no reason', title: '' },
  { when: 'in an outage, which hid it', isOut: true, title: 'Rest' },
  { when: 'to look whether it is stored', isAnswerLost: true, title: 'Rest' },
])(
  'holds "$title" when it is opened again, though it still slides away, if the member left it $when',
  ({ isOut = false, isAnswerLost, title }) => {
    const { leave, open, signIn } = start();
    signIn('ann');
    open('/notes/add', { isSaving: false, isAnswerLost }).type('title', 'Rest');
    TestBed.inject(MaintenanceService).isMaintenance$.next(isOut);
    leave();
    expect(open('/notes/add').form.value.title).toBe(title);
  },
);

describe('a change of a record', () => {
  const stored = { title: 'Flu', doses: ['7:00', '20:00'] };

  /** Interrupts a change of the title. */
  function change(isSaving = false) {
    const app = start();
    app.signIn('ann');
    const { type, fill, close } = app.open('/notes/edit/1', { isSaving });
    fill(stored);
    type('title', 'Rest');
    return { ...app, close };
  }

  it.each([
    { since: 'nothing has been saved', record: stored, title: 'Rest' },
    { since: 'another change has been saved', record: { ...stored, doses: ['8:00', '20:00'] }, title: 'Flu' },
  ])('holds "$title" when it comes back and $since', ({ record, title }) => {
    const { open, signIn, signOut, close } = change();
    signOut(later);
    close();
    signIn('ann');
    const { form, fill } = open('/notes/edit/1');
    fill(record);
    expect(form.value).toEqual({ ...record, title });
  });

  it('gives way to a later save of the record, but for what was typed since', () => {
    const { open, signOut } = change();
    signOut(later);
    const { form, type, fill } = open('/notes/edit/1');
    fill(stored);
    type('doses.0', '9:00');
    fill({ title: 'Cold', doses: ['8:00', '20:00'] });
    expect(form.value).toEqual({ title: 'Cold', doses: ['9:00', '20:00'] });
  });

  it('comes back after a reload, though nothing of the record stays in the storage', () => {
    change();
    dispatchEvent(new PageTransitionEvent('pagehide'));
    expect(JSON.stringify({ ...sessionStorage })).not.toContain('20:00');
    TestBed.resetTestingModule();
    const { open, signIn } = start();
    signIn('ann');
    const { form, fill } = open('/notes/edit/1');
    fill(stored);
    expect(form.value.title).toBe('Rest');
  });

  it('comes back each time until its answer is there', () => {
    const { leave, open, close } = change(true);
    leave();
    close();
    for (const _ of 'ab') {
      const again = open('/notes/edit/1');
      again.fill(stored);
      expect(again.form.value.title).toBe('Rest');
      again.close();
    }
  });
});

describe('once the member has left the app', () => {
  /** Ann's note is interrupted, and she leaves the app and comes back to it. */
  function leave() {
    const { open, signIn, signOut } = start();
    signIn('ann');
    const { type } = open('/notes/add');
    type('title', 'Rest');
    signOut(later);
    type('doses.0', '8:00');
    type('doses.1', 'data:image/png;base64,iVBORw0KGgo=');
    dispatchEvent(new PageTransitionEvent('pagehide'));
    return { open, signIn };
  }

  function startAnew() {
    TestBed.resetTestingModule();
    return start();
  }

  it('brings back all but photos, once', () => {
    leave();
    for (const title of ['Rest', '']) {
      const { open, signIn } = startAnew();
      signIn('ann');
      const doses = title ? ['8:00', ''] : ['', ''];
      expect(open('/notes/add').form.value).toEqual({ title, doses });
    }
  });

  it.each([
    { when: 'was reloaded', title: 'Rest' },
    { when: 'was reloaded while it was being sent', isSaving: true, title: '' },
    { when: 'was reloaded while it waited for the end of an outage', isSaving: true, isWaiting: true, title: 'Rest' },
    { when: 'lost its session while it was being sent', isSaving: true, ends: true, title: 'Rest' },
  ])('holds "$title" if the page $when', ({ isSaving = false, isWaiting, ends, title }) => {
    const { open, signIn, signOut } = start();
    signIn('ann');
    open('/notes/add', { isSaving, isWaiting }).type('title', 'Rest');
    if (ends) signOut(later);
    dispatchEvent(new PageTransitionEvent('pagehide'));
    const app = startAnew();
    app.signIn('ann');
    expect(app.open('/notes/add').form.value.title).toBe(title);
  });

  it('asks to look for a new record whose answer was lost each time that it comes back, until it is emptied', () => {
    let app = start();
    const open = (isAnswerLost?: boolean) => {
      app.notice.mockClear();
      app.signIn('ann');
      return app.open('/notes/add', { isSaving: false, isAnswerLost });
    };
    const reload = () => {
      dispatchEvent(new PageTransitionEvent('pagehide'));
      app = startAnew();
    };
    let { form, type } = open(true);
    type('title', 'Rest');
    for (const leave of [() => app.leave(), () => app.signOut(later), reload]) {
      leave();
      ({ form, type } = open());
      expect(form.value.title).toBe('Rest');
      expect(app.notice).toHaveBeenCalledOnce();
    }
    type('title', '');
    app.leave();
    expect(open().form.dirty).toBe(false);
    expect(app.notice).not.toHaveBeenCalled();
  });

  it.each<{ after: string; happens(app: ReturnType<typeof start>): void }>([
    { after: 'a log-out', happens: ({ signOut }) => signOut({ byMember: true }) },
    { after: 'a log-out in another tab', happens: () => new BroadcastChannel('log-out').postMessage('ann') },
    { after: 'the sign-in of somebody else', happens: ({ signIn }) => signIn('tom') },
  ])('keeps nothing after $after, though no form was opened', async ({ happens }) => {
    leave();
    happens(startAnew());
    await expect.poll(() => Object.values(sessionStorage).join()).not.toContain('Rest');
  });

  it.each([
    { isTaken: false, title: 'Rest' },
    { isTaken: true, title: '' },
  ])('holds "$title" when the browser brings the same page back, if the draft was taken: $isTaken', ({ isTaken, title }) => {
    const { open, signIn } = leave();
    if (isTaken) TestBed.inject(DraftStorage).take();
    dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true }));
    signIn('ann');
    expect(open('/notes/add').form.value.title).toBe(title);
  });
});
