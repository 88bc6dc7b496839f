import { Location } from '@angular/common';
import { createEnvironmentInjector, EnvironmentInjector, runInInjectionContext } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormArray, FormControl, FormGroup } from '@angular/forms';
import { Store } from '@ngrx/store';
import { PersonProfileActions, PersonProfileStoreModule, SessionActions, type PersonProfile } from '~/mobile-platform';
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
      runInInjectionContext(injector, () => keepDraft(form));
      const type = (field: string, text: string) => {
        form.get(field)!.setValue(text);
        form.get(field)!.markAsDirty();
      };
      return { form, type, close: () => injector.destroy() };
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
