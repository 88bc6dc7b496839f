import { Location } from '@angular/common';
import { createEnvironmentInjector, EnvironmentInjector, runInInjectionContext } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormArray, FormControl, FormGroup } from '@angular/forms';
import { Router, type Navigation } from '@angular/router';
import { Store } from '@ngrx/store';
import {
  DraftStorage,
  PersonProfileActions,
  PersonProfileStoreModule,
  SessionActions,
  TrailService,
  type PersonProfile,
} from '~/mobile-platform';
import { PlatformTestingModule } from '~/testing/platform';
import { keepDraft } from './drafts.service';
import { fillPristine } from './fill-pristine';

const later = { byMember: false };

function start() {
  TestBed.configureTestingModule({ imports: [PlatformTestingModule, PersonProfileStoreModule] });
  const store = TestBed.inject(Store);
  const path = vi.spyOn(TestBed.inject(Location), 'path');
  return {
    signIn: (_id: string) => store.dispatch(PersonProfileActions.loadCurrentSuccess({ data: { _id } as PersonProfile })),
    signOut: (how: { byMember?: boolean }) => store.dispatch(SessionActions.signedOut(how)),
    /** Opens a page with a form, in which somebody may type. */
    open(page: string) {
      path.mockReturnValue(page);
      const injector = createEnvironmentInjector([], TestBed.inject(EnvironmentInjector));
      const form = new FormGroup({
        title: new FormControl(''),
        doses: new FormArray([new FormControl(''), new FormControl('')]),
      });
      const draft = runInInjectionContext(injector, () => keepDraft(form));
      const type = (field: string, text: string) => {
        form.get(field)!.setValue(text);
        form.get(field)!.markAsDirty();
      };
      const fill = (record: { title: string; doses: string[] }) => {
        draft.loaded(record);
        fillPristine(form, record);
      };
      return { form, type, fill, send: draft.sent, close: () => injector.destroy() };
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
  { when: 'it is still being sent', trigger: 'popstate', isSending: true, brings: false },
  { when: 'the member had left it by a step back', trigger: 'popstate', isBehind: false, brings: false },
] as const)('brings a form back that another page has closed: $brings when $when', ({ trigger, brings, ...rest }) => {
  const { isSending, isBehind } = { isSending: false, isBehind: true, ...rest };
  const { open } = start();
  vi.spyOn(TestBed.inject(TrailService), 'leadsTo').mockReturnValue(isBehind);
  vi.spyOn(TestBed.inject(Router), 'currentNavigation').mockReturnValue({ trigger } as Navigation);
  const { type, send, close } = open('/notes/add');
  type('title', 'Rest');
  if (isSending) send(() => true);
  close();
  expect(open('/notes/add').form.dirty).toBe(brings);
});

it('brings back what was sent and not stored, but not before it is refused, until the member leaves it', () => {
  const { open, signIn } = start();
  signIn('ann');
  let isSending = true;
  const { type, send, close } = open('/notes/add');
  type('title', 'Rest');
  send(() => isSending);
  expect(open('/notes/add').form.dirty).toBe(false);
  isSending = false;
  close();
  const again = open('/notes/add');
  expect(again.form.value.title).toBe('Rest');
  again.close();
  expect(open('/notes/add').form.dirty).toBe(false);
});

describe('a change of a record', () => {
  const stored = { title: 'Flu', doses: ['7:00', '20:00'] };

  /** Begins a change of the title. */
  function change() {
    const app = start();
    app.signIn('ann');
    const { type, fill, send, close } = app.open('/notes/edit/1');
    fill(stored);
    type('title', 'Rest');
    return { ...app, send, close };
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

  it('comes back each time until its answer is there', () => {
    const { open, send, close } = change();
    send(() => true);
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
    { when: 'was reloaded', isSending: false, ends: false, title: 'Rest' },
    { when: 'was reloaded while it was being sent', isSending: true, ends: false, title: '' },
    { when: 'lost its session while it was being sent', isSending: true, ends: true, title: 'Rest' },
  ])('holds "$title" if the page $when', ({ isSending, ends, title }) => {
    const { open, signIn, signOut } = start();
    signIn('ann');
    const { type, send } = open('/notes/add');
    type('title', 'Rest');
    if (isSending) send(() => true);
    if (ends) signOut(later);
    dispatchEvent(new PageTransitionEvent('pagehide'));
    const app = startAnew();
    app.signIn('ann');
    expect(app.open('/notes/add').form.value.title).toBe(title);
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
