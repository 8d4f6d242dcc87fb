import { codeFor, people, sessionFor, signedIn, testServer } from './testing';

const server = testServer();

const email = 'asha@tavo.example';
const plan = { url: `/microservice_v3/pra_v2/${email}` };
const account = (path: string) => ({ url: `/register_v2/${path}?email=${email}&deleted_by=${email}` });
const post = (path: string) => ({ method: 'POST', ...account(path) }) as const;

const picture = (name = 'file') => ({
  method: 'POST' as const,
  url: `/microservice_v3/locker/picture?email=${email}`,
  headers: { 'content-type': 'multipart/form-data; boundary=end' },
  payload: Buffer.from(
    `--end\r\nContent-Disposition: form-data; name="${name}"; filename="me.jpg"\r\nContent-Type: image/jpg\r\n\r\n\xff\xd8\xff\xe0 …\r\n--end--\r\n`,
    'latin1',
  ),
});
const names = { firstName: 'Asha', middleName: '', lastName: 'Menon' };
const edit = (mobileNumber: string) => ({
  method: 'PUT' as const,
  url: `/microservice_v3/participant/${email}`,
  payload: { ...names, mobileNumber },
});

it('leaves an account to its owner', async () => {
  const coach = await signedIn(server.app, people.coach);
  const password = { email, newPassword: 'new', currentPassword: '' };
  const refused = await Promise.all(
    [
      edit('9000000100'),
      picture(),
      { method: 'DELETE' as const, url: picture().url },
      { method: 'POST' as const, url: '/register_v2/changePasswordV2', payload: password },
      ...['suspendAccount', 'deleteAccount', 'deleteSuspendedAccount'].map(post),
      account('reactiveSuspendAccount'),
      { method: 'POST' as const, url: '/microservice_v3/v1/consent', payload: { email, is_accepted: true } },
    ].map(async (request) => (await coach(request)).statusCode),
  );
  expect(refused).toEqual(refused.map(() => 403));
  expect((await coach(plan)).statusCode).toBe(200);
});

it('shows a typed number and picture, and signs nobody in with the number', async () => {
  const asha = await signedIn(server.app, people.asha);
  expect((await asha(edit(people.isha))).statusCode).toBe(200);
  expect((await asha(picture())).statusCode).toBe(200);
  const profile = (await asha({ url: `/microservice_v3/profile/${email}` })).json<Record<string, string>>();
  expect(profile).toMatchObject({ lastName: 'Menon', mobile: people.isha, bmi: 29.9, bmr: 1396 });
  const coach = await signedIn(server.app, people.coach);
  const [row] = (await coach({ url: '/chat_v2/list/coach-meera/1' }))
    .json<{ id: string; user_image: string }[]>()
    .filter(({ id }) => id === 'participant-asha');
  expect(row?.user_image).toBe(profile.profilePictureURL);

  const isha = await signedIn(server.app, people.isha);
  expect((await isha({ url: '/microservice_v3/profile/isha@tavo.example' })).json()).toMatchObject({
    firstName: 'Isha',
  });
});

it('changes a password for whoever knows the current one', async () => {
  const asha = await signedIn(server.app, people.asha);
  await server.app.inject(`/register_v2/generateOtp?email=${email}`);
  const otp = await codeFor(server.app, email);
  await server.app.inject({
    method: 'POST',
    url: '/register_v2/validateOtp',
    payload: { email, password: ' old ', otp },
  });
  const change = async (currentPassword: string) => {
    const payload = { email, newPassword: 'new', currentPassword };
    return (await asha({ method: 'POST', url: '/register_v2/changePasswordV2', payload })).statusCode;
  };
  expect([await change('old'), await change(''), await change(' old '), await change(' old ')]).toEqual([
    401, 401, 200, 401,
  ]);
});

it('keeps a plan on hold until its owner brings it back, and signs every phone out', async () => {
  const [phone, tablet] = [await signedIn(server.app, people.asha), await signedIn(server.app, people.asha)];
  await phone(post('suspendAccount'));
  expect([(await phone(plan)).statusCode, (await tablet(plan)).statusCode]).toEqual([401, 401]);
  const again = await signedIn(server.app, people.asha);
  expect((await again(plan)).statusCode).toBe(503);
  expect((await again(account('reactiveSuspendAccount'))).statusCode).toBe(200);
  expect((await again(plan)).json()).toHaveProperty('lifePlanRequests.dietRegime');
  // "No" after "Yes" comes too late.
  expect((await again(post('deleteSuspendedAccount'))).statusCode).toBe(409);
  expect((await again(plan)).statusCode).toBe(200);
});

it('begins anew without the data on hold, twice asked the same', async () => {
  await (
    await signedIn(server.app, people.asha)
  )(post('suspendAccount'));
  const asha = await signedIn(server.app, people.asha);
  for (let time = 0; time < 2; time++) expect((await asha(post('deleteSuspendedAccount'))).statusCode).toBe(200);
  expect((await asha(plan)).statusCode).toBe(203);
  const consent = { method: 'POST', url: '/microservice_v3/v1/consent', payload: { id: 1, email } } as const;
  expect((await asha(consent)).statusCode).toBe(200);
  expect((await asha(plan)).statusCode).toBe(403);
  expect(await sessionFor(server.app, people.asha)).not.toBe('undefined');
});

it('leaves nothing of a deleted account', async () => {
  const asha = await signedIn(server.app, people.asha);
  await asha(picture());
  const { profilePictureURL } = (await asha({ url: `/microservice_v3/profile/${email}` })).json<
    Record<string, string>
  >();
  const { pathname } = new URL(profilePictureURL ?? '');
  expect((await server.app.inject(pathname)).statusCode).toBe(200);
  const coach = await signedIn(server.app, people.coach);
  await asha(post('deleteAccount'));
  expect((await server.app.inject(pathname)).statusCode).toBe(404);
  const asked = {
    method: 'POST',
    url: '/register_v2/mobile/generateOtp',
    payload: { mobileNumber: people.asha },
  } as const;
  expect((await server.app.inject(asked)).statusCode).toBe(404);
  for (const url of ['/chat_v2/list/coach-meera/1', '/subscription_v2/slotHistoryNavigator/upcoming/coach-meera/0']) {
    const left = await coach({ url });
    expect([left.statusCode, left.body.includes('Asha')]).toEqual([200, false]);
  }
});

it('leaves others the picture that a coach has sent to many, when one of them deletes the account', async () => {
  const [asha, coach] = [await signedIn(server.app, people.asha), await signedIn(server.app, people.coach)];
  const sent = await coach({ ...picture(), url: '/microservice_v3/locker/broadcastAttachment' });
  const list = await coach({
    method: 'POST',
    url: '/chat_v2/saveBroadcastList/',
    payload: { title: 'Both', broadcastUsersList: [{ userId: 'participant-asha' }, { userId: 'participant-devi' }] },
  });
  const { id } = list.json<{ broadcastDTOList: { id: string } }>().broadcastDTOList;
  const broadcast = { id, message: '', attachmentURL: sent.body, attachmentType: 'img' };
  expect((await coach({ method: 'POST', url: '/chat_v2/broadcastMessage', payload: broadcast })).statusCode).toBe(200);
  expect((await asha(post('deleteAccount'))).statusCode).toBe(200);
  expect((await server.app.inject(new URL(sent.body).pathname)).statusCode).toBe(200);
});

it('keeps an account on hold out of its coach’s lists and broadcasts', async () => {
  const [asha, coach] = [await signedIn(server.app, people.asha), await signedIn(server.app, people.coach)];
  const read = async <Body>(url: string) => (await coach({ url })).json<Body>();
  const listed = () => read<{ userId: string }[]>('/chat_v2/broadcastUsers/_/coach-meera/ALL/_');
  const everybody = await listed();
  const isInChats = async () =>
    (await read<{ id: string }[]>('/chat_v2/list/coach-meera/1')).some((row) => row.id === 'participant-asha');
  expect(await isInChats()).toBe(true);
  const list = { title: 'All', navigatorId: 'coach-meera', broadcastUsersList: everybody };
  const saved = await coach({ method: 'POST', url: '/chat_v2/saveBroadcastList/', payload: list });
  const { id } = saved.json<{ broadcastDTOList: { id: string } }>().broadcastDTOList;

  await asha(post('suspendAccount'));
  expect((await listed()).map(({ userId }) => userId)).toEqual(
    everybody.map(({ userId }) => userId).filter((userId) => userId !== 'participant-asha'),
  );
  expect(await isInChats()).toBe(false);
  await coach({ method: 'POST', url: '/chat_v2/broadcastMessage', payload: { id, message: 'Good morning' } });
  const [sent] = await read<{ count: number }[]>('/chat_v2/returnBroadcastMessages/coach-meera');
  expect(sent?.count).toBe(new Set(everybody.map(({ userId }) => userId)).size - 1);

  const again = await signedIn(server.app, people.asha);
  await again(account('reactiveSuspendAccount'));
  expect(await listed()).toEqual(everybody);
  expect(await isInChats()).toBe(true);
});
