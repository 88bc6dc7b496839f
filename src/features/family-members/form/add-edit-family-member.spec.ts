import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { ActivatedRoute } from '@angular/router';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { FamilyMembersFacadeService } from '~/data/family-members';
import { Camera, HardwareBack } from '~/device';
import { ModalDialogButtonAction, ModalDialogService } from '~/shared';
import { draw } from '~/testing';
import { tryFeature } from '~/testing/feature';
import { typeInto } from '~/testing/page';
import { EMPTY, Subscription } from 'rxjs';
import { FamilyMembersModule } from '../family-members.module';
import { AddEditFamilyMemberComponent } from './add-edit-family-member.component';

const { Remove, Upload } = ModalDialogButtonAction;
const mia = { firstName: 'Mia', lastName: 'Lee', relationship: 'child', gender: '', dob: '2016-09-03' };

/** Opens the form that changes Mia, on a phone whose back button and page stack are watched. */
function start() {
  const dialogs = { open: vi.fn() };
  const camera = { getPhoto: vi.fn(async () => ({ base64String: btoa('picture'), format: 'png' })) };
  const outlet = { nativeEl: { swipeGesture: true }, swipeGesture: true };
  const backHandlers = new Set<() => void>();
  const handle: HardwareBack['handle'] = (_, handler) => {
    const swallow = () => handler(() => undefined);
    backHandlers.add(swallow);
    return new Subscription(() => backHandlers.delete(swallow));
  };
  const route = { snapshot: { params: { id: 'mia' } }, params: EMPTY };
  TestBed.configureTestingModule({
    providers: [
      { provide: ActivatedRoute, useValue: route },
      { provide: IonRouterOutlet, useValue: outlet },
      { provide: ModalDialogService, useValue: dialogs },
      { provide: Camera, useValue: camera },
      { provide: HardwareBack, useValue: { handle } },
    ],
  });
  const feature = tryFeature(FamilyMembersModule);
  const { fixture, host } = draw(AddEditFamilyMemberComponent);
  fixture.autoDetectChanges();
  const field = (name: string) => host.querySelector<HTMLInputElement>(`[formControlName=${name}]`)!;
  return {
    ...feature,
    camera,
    host,
    outlet,
    backHandlers,
    field,
    save: () => host.querySelector<HTMLElement>('app-bottom-zone [tabindex]')!.click(),
    async changePhoto(action?: ModalDialogButtonAction) {
      dialogs.open.mockResolvedValueOnce({ action });
      host.querySelector<HTMLElement>('.photo button')!.click();
      await fixture.whenStable();
    },
    /** Answers the load of the person, who has a stored photo. */
    async answer(member: object = mia) {
      const load = await vi.waitUntil(() => feature.take('GET').find(({ request }) => request.url.endsWith('/family-member')));
      load.flush({ ...member, _id: 'mia', imageId: 'portrait' });
      await fixture.whenStable();
    },
  };
}

it.each([
  { photo: 'kept', changes: [], parts: ['data'], sent: {} },
  { photo: 'removed', changes: [Remove], parts: ['data'], sent: { imageId: null } },
  { photo: 'replaced', changes: [Upload], parts: ['file', 'data'], sent: {} },
  { photo: 'replaced, then removed', changes: [Upload, Remove], parts: ['data'], sent: { imageId: null } },
  { photo: 'kept after a sheet closed without a choice', changes: [undefined], parts: ['data'], sent: {} },
])('sends a photo that is $photo', async ({ changes, parts, sent }) => {
  const { answer, changePhoto, save, take } = start();
  await answer();
  for (const action of changes) await changePhoto(action);
  save();
  const form: FormData = take('PATCH')[0].request.body;
  expect([...form.keys()]).toEqual(parts);
  expect(JSON.parse(form.get('data') as string)).toEqual({ ...mia, _id: 'mia', ...sent });
  if (parts.includes('file'))
    expect(form.get('file')).toMatchObject({ type: 'image/png', name: expect.stringMatching(/^Lee\d+$/) });
});

it('stays on the page while the photo library is open, and changes nothing when it is closed again', async () => {
  const { answer, backHandlers, camera, changePhoto, outlet, save, take } = start();
  await answer();
  let cancel = () => {};
  camera.getPhoto.mockImplementationOnce(() => new Promise((_, reject) => (cancel = () => reject(new Error('cancelled')))));
  const changed = changePhoto(Upload);
  await vi.waitUntil(() => backHandlers.size);
  expect(outlet.swipeGesture).toBe(false);
  cancel();
  await changed;
  await vi.waitUntil(() => !backHandlers.size);
  expect(outlet.swipeGesture).toBe(true);
  save();
  expect([...(take('PATCH')[0].request.body as FormData).keys()]).toEqual(['data']);
});

it('makes one change of two taps, and keeps what was typed for another try', async () => {
  const { answer, field, noticed, save, take } = start();
  await answer();
  typeInto(field('firstName'), ' Maya ');
  save();
  save();
  const [first, ...others] = take('PATCH');
  expect(others).toEqual([]);
  first.flush('', { status: 500, statusText: 'broken' });
  expect(noticed()).toContain('bad family-members: update-family-member-failed');
  expect(field('firstName').value).toBe(' Maya ');
  save();
  expect((take('PATCH')[0].request.body as FormData).get('data')).toContain('"Maya"');
});

it('leaves typed text alone when the stored person comes again, and asks for what is missing', async () => {
  const { answer, field, noticed, save, take } = start();
  await answer();
  typeInto(field('firstName'), '  ');
  TestBed.inject(FamilyMembersFacadeService).loadFamilyMember('mia');
  await answer();
  expect(field('firstName').value).toBe('  ');
  save();
  expect(noticed()).toContain('bad family-members: fields-required');
  expect(take('PATCH')).toEqual([]);
});

it('asks again for choices that could not be loaded', async () => {
  const { answer, host } = start();
  await answer();
  const http = TestBed.inject(HttpTestingController);
  const lists = () => http.match(({ url }) => url.includes('value-list'));
  const retry = () => host.querySelector<HTMLElement>('app-load-failed button');
  const asked = await vi.waitUntil(() => (list => list.length && list)(lists()));
  for (const request of asked) request.flush('', { status: 500, statusText: 'broken' });
  (await vi.waitUntil(retry)).click();
  for (const request of lists()) request.flush(['child']);
  await vi.waitUntil(() => !retry());
});
