/*
 * Tests the family routes and the company pictures through a signed-in member. Each test makes its
 * own backend, so changes such as a deleted person don't reach the others. The form helper
 * produces real multipart bytes, so that the body parsing is tested along with the routes.
 */
import { backend } from '../testing';

/**
 * Holds a zero, a line break and bytes that are not valid UTF-8, so a picture that passed through
 * text on its way would come back changed.
 */
const PHOTO = Buffer.from([0xff, 0xd8, 0, 13, 10, 0xff]);

/** The form as the app sends it: the picture first, when there is one. */
async function form(data: object, photo?: Buffer, type = 'image/jpeg') {
  const parts = new FormData();
  if (photo) parts.append('file', new Blob([new Uint8Array(photo)], { type }), 'photo');
  parts.append('data', JSON.stringify(data));
  // `Response` does the encoding: it yields the multipart bytes and a content type with the
  // matching boundary, without which the form can't be split.
  const request = new Response(parts);
  const headers = { 'content-type': String(request.headers.get('content-type')) };
  return [Buffer.from(await request.arrayBuffer()), headers] as const;
}

const tom = { firstName: 'Tom', lastName: 'Lee', relationship: 'sibling', gender: '', dob: '' };

it('keeps, changes and removes the picture of a person', async () => {
  const server = backend();
  const ask = await server.signedIn();
  const added = (await ask('POST /proxy/family-member', ...(await form(tom, PHOTO)))).body;
  expect(added).toEqual({ ...tom, _id: expect.any(String), imageId: expect.any(String) });

  // Injected directly, because the comparison needs the raw bytes of the answer.
  const picture = await server.server.inject({
    url: `/api/v1/main-be/proxy/family-member/image?id=${added.imageId}`,
    headers: { authorization: `Bearer ${ask.token}` },
  });
  expect(picture.headers['content-type']).toBe('image/jpeg');
  expect(picture.rawPayload).toEqual(PHOTO);

  const change = async (fields: object, photo?: Buffer) =>
    (await ask('PATCH /proxy/family-member', ...(await form({ _id: added._id, ...fields }, photo)))).body;
  // Fields that are left out keep their stored values, the picture included.
  expect(await change({ firstName: 'Tim' })).toEqual({ ...added, firstName: 'Tim' });
  // A new picture gets a new id instead of overwriting the old one.
  expect((await change({}, PHOTO)).imageId).not.toBe(added.imageId);
  expect(await change({ imageId: null })).not.toHaveProperty('imageId');

  const [logged] = (await ask('GET /local/requests')).body.filter(({ method }: { method: string }) => method === 'POST');
  expect(logged.body).toEqual([
    { name: 'file', filename: 'photo', type: 'image/jpeg', size: PHOTO.length },
    { name: 'data', size: JSON.stringify(tom).length, text: JSON.stringify(tom) },
  ]);
});

it('takes nothing but pictures of people with a name', async () => {
  const ask = await backend().signedIn();
  expect((await ask('POST /proxy/family-member', ...(await form(tom, PHOTO, 'text/html')))).status).toBe(400);
  // The last name is missing here.
  expect((await ask('POST /proxy/family-member', ...(await form({ firstName: 'Tom' })))).status).toBe(400);
});

it('still knows a deleted person by id', async () => {
  const ask = await backend().signedIn();
  expect((await ask('DELETE /proxy/family-member?id=mia')).body).toBeNull();
  expect((await ask('GET /proxy/family-members')).body).toHaveLength(1);
  expect((await ask('GET /proxy/family-member?id=mia')).body.firstName).toBe('Mia');
  const managed = (await ask('GET /proxy/medications/list/manage')).body;
  // The order is the member, the deleted Mia, then the other relative. The management list keeps
  // deleted people, while the status list below drops them and has two entries.
  expect(managed.map(({ deleted_at }: { deleted_at: string | null }) => !!deleted_at)).toEqual([false, true, false]);
  expect((await ask('GET /proxy/medications/status/by-family')).body).toHaveLength(2);
});

it.each([
  ['/proxy/company/image?url=/uploads/medium_acme.svg', 200],
  ['/image/strapi?url=%2Fuploads%2Fthumbnail_acme.svg', 200],
  ['/proxy/company/image?url=/uploads/other.svg', 404],
  ['/proxy/company/image/by-code?code=CUSTOM', 200],
  ['/proxy/company/image/by-code?code=NONE', 404],
])('%s answers %i', async (path, status) => {
  const ask = await backend().signedIn();
  const answer = await ask(`GET ${path}`);
  expect(answer.status).toBe(status);
  if (status === 200)
    expect(answer).toMatchObject({ headers: { 'content-type': 'image/svg+xml' }, body: expect.stringContaining('<svg') });
});
