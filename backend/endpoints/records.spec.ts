import { backend } from '../testing';

it.each([
  ['appointment', 'providerName', { title: '', date: '2024-05-15T10:00:00.000Z', providerAddress: 'Main Street' }],
  ['task', 'title', { dueDate: '2024-05-15T10:00:00.000Z', notes: 'soon', location: '' }],
  ['note', 'title', { body: 'A lot', familyMemberId: null }],
])('keeps the fields of a %s that a change leaves out, and never loses its %s', async (kind, name, fields) => {
  const ask = await backend().signedIn();
  const added = (await ask(`POST /proxy/${kind}`, { ...fields, [name]: 'Old' })).body;
  expect(added).toMatchObject(fields);
  const changed = (await ask(`PATCH /proxy/${kind}`, { _id: added._id, [name]: 'New' })).body;
  expect(changed).toMatchObject({ ...fields, [name]: 'New', _id: added._id });
  expect((await ask(`GET /proxy/${kind}?id=${added._id}`)).body).toEqual(changed);

  expect((await ask(`PATCH /proxy/${kind}`, { _id: added._id, [name]: '' })).status).toBe(400);
  expect((await ask(`GET /proxy/${kind}?id=${added._id}`)).body[name]).toBe('New');
  expect((await ask(`DELETE /proxy/${kind}?id=${added._id}`)).body).toBeNull();
  expect((await ask(`PATCH /proxy/${kind}`, { _id: added._id })).status).toBe(404);
});

it('opens no finished task again when it is edited', async () => {
  const ask = await backend().signedIn();
  const task = (await ask('POST /proxy/task', { title: 'Run', dueDate: '2024-05-15', completed: true })).body;
  expect(task.completed).toBe(false);
  await ask('PATCH /proxy/task', { ...task, completed: true });
  expect((await ask('PATCH /proxy/task', { _id: task._id, title: 'Walk' })).body.completed).toBe(true);
});

it.each([
  ['appointments', ['eyes', 'dentist', 'annual']],
  ['tasks', ['insurance', 'prescription', 'blood-test']],
  ['notes', ['allergies', 'teeth', 'blood-pressure', 'eye-test']],
  ['notes?search=&sort=1', ['eye-test', 'blood-pressure', 'teeth', 'allergies']],
  ['notes?search=DR.%20&sort=-1', ['teeth', 'blood-pressure']],
  ['notes?search=robert', []],
])('lists %s in order', async (path, expected) => {
  const ask = await backend().signedIn();
  expect((await ask(`GET /proxy/${path}`)).body.map(({ _id }: { _id: string }) => _id)).toEqual(expected);
});

describe('a profile', () => {
  it('takes changes field by field, or as a whole', async () => {
    const ask = await backend().signedIn();
    const { metadata } = (await ask('GET /views/person-profile/current')).body;
    const change = { acceptedDocs: [{ type: 'b', version: '1', country: 'US' }], dob: null };
    const patched = (await ask('PATCH /person-profile/update/metadata', { metadata: change })).body;
    expect(patched).toEqual({ ...metadata, ...change });
    expect((await ask('PUT /person-profile/update/metadata', { metadata: change })).body).toEqual(change);
  });

  it('moves to another company, if that has a variation', async () => {
    const ask = await backend().signedIn();
    expect((await ask('POST /proxy/company/change', { companyCode: 'EMPTY' })).body).toEqual({ success: false });
    expect((await ask('POST /proxy/company/change', { companyCode: 'SSO' })).body).toEqual({ success: true });
    expect((await ask('GET /views/person-profile/current')).body).toMatchObject({
      variation: 'DE:SSO',
      metadata: { company: { code: 'SSO' }, country: { code: 'DE' } },
    });
  });

  it.each([
    ['ACME', 200, { variation: 'US:ACME' }],
    ['EMPTY', 200, {}],
    ['NONE', 400, { message: expect.any(String) }],
    ['', 400, { message: expect.any(String) }],
  ])('finds the variation of company %s', async (code, status, body) => {
    const headers = { 'x-kvr-secret': JSON.stringify({ company: { code } }) };
    expect(await backend().ask('GET /views/dimensions/secret/variation', undefined, headers)).toMatchObject({ status, body });
  });
});
