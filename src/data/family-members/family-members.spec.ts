import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { SessionActions } from '~/mobile-platform';
import { tryFeature } from '~/testing/feature';
import { of } from 'rxjs';
import {
  convertB64toBlob,
  FamilyMembersFacadeService,
  FamilyMembersStoreModule,
  generateImageName,
  toMemberForm,
  type FamilyMember,
} from './index';

const tom = { firstName: ' Tom ', lastName: 'Lee ', relationship: 'child', gender: '', dob: '2015-03-04' };
const stored: FamilyMember = { ...tom, _id: 'tom', firstName: 'Tom', lastName: '' };

function start() {
  const feature = tryFeature(FamilyMembersStoreModule);
  const family = TestBed.inject(FamilyMembersFacadeService);
  const held: { list?: FamilyMember[]; one?: FamilyMember | null; tom?: FamilyMember | null; isLoading?: boolean } = {};
  family.familyMembers$.subscribe(list => (held.list = list));
  family.familyMember$.subscribe(one => (held.one = one));
  family.familyMemberWithId$('tom').subscribe(one => (held.tom = one));
  family.familyMembersIsLoading$.subscribe(isLoading => (held.isLoading = isLoading));
  return { ...feature, family, held };
}

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

it.each([
  { write: 'add', method: 'POST', told: 'Tom family-members: family-member-has-been-added' },
  { write: 'edit', method: 'PATCH', told: 'Tom family-members: family-member-has-been-updated' },
  { write: 'delete', method: 'DELETE', told: 'family-members: family-member-has-been-deleted' },
])('tells of a success to $write, steps back and loads the list again', ({ write, method, told }) => {
  const { family, held, take, noticed } = start();
  const form = toMemberForm(tom);
  if (write === 'add') family.addNewFamilyMember(form);
  else if (write === 'edit') family.editFamilyMember(form);
  else family.deleteFamilyMember('tom');
  const [request] = take(method);
  if (write !== 'delete') expect(request.request.body).toBe(form);
  request.flush(write === 'delete' ? null : stored);
  expect(noticed()).toEqual(['wait', `good ${told}`, 'go on', 'step -1']);
  expect(held.one).toEqual(write === 'edit' ? stored : null);

  vi.advanceTimersByTime(101);
  take('GET')[0].flush([stored]);
  expect(held).toMatchObject({ list: [stored], isLoading: false });
});

it.each([
  { ask: 'add', method: 'POST', outcome: ['wait', 'go on', 'bad family-members: add-family-member-failed'] },
  { ask: 'edit', method: 'PATCH', outcome: ['wait', 'go on', 'bad family-members: update-family-member-failed'] },
  { ask: 'delete', method: 'DELETE', outcome: ['wait', 'go on', 'bad family-members: delete-family-member-failed'] },
  { ask: 'one', method: 'GET', outcome: ['wait', 'go on', 'bad family-members: load-family-member-failed', 'step -1'] },
  { ask: 'list', method: 'GET', outcome: ['wait', 'go on'] },
])('stays usable after a failure of "$ask"', ({ ask, method, outcome }) => {
  const { family, held, take, noticed } = start();
  let mayTryAgain = false;
  family.saveFailed$.subscribe(() => (mayTryAgain = true));
  const calls: Record<string, () => void> = {
    add: () => family.addNewFamilyMember(toMemberForm(tom)),
    edit: () => family.editFamilyMember(toMemberForm(tom)),
    delete: () => family.deleteFamilyMember('tom'),
    one: () => family.loadFamilyMember('tom'),
    list: () => family.loadFamilyMembers(),
  };
  for (let attempt = 1; attempt <= 2; attempt++) {
    calls[ask]();
    vi.advanceTimersByTime(101);
    take(method)[0].flush('', { status: 500, statusText: 'broken' });
    expect(noticed()).toEqual(outcome);
    expect(held.isLoading).toBe(false);
  }
  expect(mayTryAgain).toBe(method !== 'GET');
  expect(take('GET')).toEqual([]);
});

it('gives a person out only under their own id, and forgets them when asked to or when the member signs out', () => {
  const { family, held, take } = start();
  const load = (member: FamilyMember) => {
    family.loadFamilyMember(member._id);
    vi.advanceTimersByTime(101);
    take('GET')[0].flush(member);
  };
  load({ ...stored, _id: 'mia' });
  expect([held.one?._id, held.tom]).toEqual(['mia', null]);
  load(stored);
  expect(held.tom).toEqual(stored);

  family.loadFamilyMembers();
  vi.advanceTimersByTime(101);
  take('GET')[0].flush([stored]);
  family.resetFamilyMemberData('tom');
  expect(held).toMatchObject({ list: [stored], one: null });
  TestBed.inject(Store).dispatch(SessionActions.signedOut({}));
  expect(held.list).toEqual([]);
});

it('sends a chosen photo before the data, and names without the blanks around them', async () => {
  const photo = { imageFile: convertB64toBlob(btoa('picture'), 'image/png'), imageName: 'Lee 1' };
  const form = toMemberForm({ ...tom, _id: 'tom' }, photo);
  expect([...form.keys()]).toEqual(['file', 'data']);
  expect(form.get('file')).toMatchObject({ name: 'Lee 1', type: 'image/png', size: 7 });
  expect(JSON.parse(form.get('data') as string)).toEqual({ ...tom, _id: 'tom', firstName: 'Tom', lastName: 'Lee' });

  const removed = toMemberForm({ ...tom, _id: 'tom', imageId: null });
  expect([...removed.keys()]).toEqual(['data']);
  expect(removed.get('data')).toContain('"imageId":null');
});

it.each([0, 511, 1000])('keeps each of %i bytes of a photo', async length => {
  const bytes = Uint8Array.from({ length }, (_, index) => index);
  const blob = convertB64toBlob(btoa(String.fromCharCode(...bytes)), 'image/jpeg');
  expect(blob.type).toBe('image/jpeg');
  expect(new Uint8Array(await blob.arrayBuffer())).toEqual(bytes);
});

it('names photos by digits after the prefix', () => {
  expect(generateImageName()).toMatch(/^\d{1,12}$/);
  expect(generateImageName('Lee')).toMatch(/^Lee\d{1,12}$/);
});

it.each([
  { answers: 200, offered: [['Ida'], ['Ida', 'Tom']] },
  { answers: 404, offered: [['Ida']] },
])('names whom a form was kept for also when they are no longer listed ($answers)', ({ answers, offered }) => {
  const { family, take } = start();
  const seen: string[][] = [];
  family.familyMembersFor$(of({ familyMemberId: 'tom' })).subscribe(list => seen.push(list.map(({ firstName }) => firstName)));
  family.loadFamilyMembers();
  vi.advanceTimersByTime(101);
  expect(seen.flat()).toEqual([]);
  take('GET')[0].flush([{ ...stored, _id: 'ida', firstName: 'Ida' }]);
  take('GET')[0].flush(stored, { status: answers, statusText: 'answered' });
  expect(seen.filter(names => names.length)).toEqual(offered);
});
