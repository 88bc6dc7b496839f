import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { NavController } from '@ionic/angular/nav-controller';
import { Store } from '@ngrx/store';
import { PersonProfileActions, type PersonProfile } from '~/mobile-platform';
import { tryPage } from '~/testing/feature';
import { userOf } from '~/testing/user';
import { PersonalInformationComponent } from './personal-information.component';
import { PersonalInformationModule } from './personal-information.module';

const stored = { firstName: 'Ann', lastName: 'Lee', address1: '1 Elm Road', zip: ' 10036 ', dob: '1986-04-12', gender: 'female' };
// Ten o'clock in UTC, since midnight would be the day before in some time zones.
const sent = { ...stored, apt: '', city: '', state: '', zip: '10036', dob: '1986-04-12T10:00:00.000Z' };

// The settings of one company would be kept for the next.
beforeEach(() => localStorage.clear());

function start(fields: Record<string, string>) {
  const page = tryPage(PersonalInformationModule, PersonalInformationComponent);
  const http = TestBed.inject(HttpTestingController);
  const back = vi.spyOn(TestBed.inject(NavController), 'back').mockImplementation(() => undefined);
  const load = (metadata: object) => {
    TestBed.inject(Store).dispatch(PersonProfileActions.loadCurrentSuccess({ data: { metadata } as PersonProfile }));
    page.show();
  };
  http.expectOne(({ url }) => url.endsWith('default/profile-fields')).flush({ config: fields });
  page.show();
  return { ...page, ...userOf(page), back, load, patch: () => http.expectOne(({ method }) => method === 'PATCH') };
}

it.each<{ about: string; fields: Record<string, string>; change: object; body: object }>([
  { about: 'all that the member may change', fields: { email: 'read-only', zip: 'editable' }, change: {}, body: sent },
  {
    about: 'nothing that the company keeps',
    fields: { firstName: 'read-only', lastName: 'read-only', zip: 'read-only', dob: 'read-only', gender: 'read-only' },
    change: {},
    body: { address1: '1 Elm Road', apt: '', city: '', state: '' },
  },
  {
    about: 'nothing at all where everything is kept',
    fields: Object.fromEntries(Object.keys(sent).map(name => [name, 'read-only'])),
    change: {},
    body: {},
  },
  { about: 'an empty ZIP code for none', fields: {}, change: { zip: null }, body: { ...sent, zip: '' } },
  { about: 'no birthday for one that was taken away', fields: {}, change: { dob: null }, body: { ...sent, dob: null } },
  { about: 'no birthday over one that cannot be read', fields: {}, change: { dob: 'T?' }, body: { ...sent, dob: undefined } },
])('sends $about, and steps back', async ({ fields, change, body }) => {
  const { back, load, patch, press } = start(fields);
  load({ ...stored, ...change });
  press('personal-information: save');
  const sent = patch();
  expect(sent.request.body).toEqual({ metadata: body });
  sent.flush(stored);
  await vi.waitFor(() => expect(back).toHaveBeenCalledOnce());
});

it('offers to ask again which details may change, unless the company has said nothing about it', () => {
  const { host, show } = tryPage(PersonalInformationModule, PersonalInformationComponent);
  const { press, text } = userOf({ host, show });
  const answer = (body: object, status: number): void => {
    const [request] = TestBed.inject(HttpTestingController).match(({ url }) => url.endsWith('default/profile-fields'));
    request.flush(body, { status, statusText: 'answered' });
    show();
  };
  const isWaiting = () => !!host.querySelector('ion-spinner');
  expect(isWaiting()).toBe(true);
  answer({}, 500);
  expect(isWaiting()).toBe(false);
  press('personal-information: try-again');
  answer({}, 404);
  expect(isWaiting()).toBe(false);
  expect(text()).toBe('personal-information: personal-information');
});

it('leaves typed text alone when the profile comes late, and stays until a save has succeeded', async () => {
  const { back, field, load, noticed, patch, press, type } = start({});
  type('personal-information: address', '2 Oak Street');
  load(stored);
  expect(field('personal-information: address').value).toBe('2 Oak Street');
  expect(field('personal-information: zip-code').value).toBe(' 10036 ');

  press('personal-information: save');
  press('personal-information: save');
  patch().flush('', { status: 500, statusText: 'broken' });
  const told: string[] = [];
  await vi.waitFor(() => {
    told.push(...noticed());
    expect(told).toEqual(['wait', 'go on', 'bad : something-went-wrong']);
  });
  expect(back).not.toHaveBeenCalled();

  press('personal-information: save');
  patch().flush(stored);
  await vi.waitFor(() => expect(back).toHaveBeenCalledOnce());
  expect(noticed()).toEqual(['wait', 'go on', 'good personal-information: updated-successfully']);
});
