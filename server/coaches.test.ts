import type { AvailableSlot } from '@/services/records';
import { people, signedIn, testServer } from './testing';

const server = testServer();
const ANITA = '9000000101';
const KIRAN = '9000000201';
const DEVI = '9000000207';
const meera = 'coach-meera';

type Ask = Awaited<ReturnType<typeof signedIn>>;
const get = async <Body>(ask: Ask, url: string) => (await ask({ url })).json<Body>();
const counts = (ask: Ask) => get<Record<string, number>>(ask, `/appuser/coach/dashboard/counts?expertId=${meera}`);
const names = async (ask: Ask, group: string, size = 1000) => {
  const url = `/appuser/coach/dashboard/users?expertId=${meera}&${group}=true&size=${size}`;
  return (await get<{ content: { firstName: string }[] }>(ask, url)).content.map(({ firstName }) => firstName);
};

it('counts in each tile what its list shows', async () => {
  const coach = await signedIn(server.app, people.coach);
  const counted = await counts(coach);
  expect(await names(coach, 'allPatients')).toEqual(['Asha', 'Devi', 'Grace', 'Kavya', 'Kiran']);
  expect(await names(coach, 'allPatients', 2)).toEqual(['Asha', 'Devi']);
  expect(await names(coach, 'isCritical')).toEqual(['Devi']);
  expect(await names(coach, 'isActive')).toEqual(['Asha', 'Devi', 'Kavya']);
  const lists = await Promise.all(
    ['allPatients', 'hasUpdatedVitals', 'isCritical', 'isActive'].map((group) => names(coach, group)),
  );
  const unread = await coach({ method: 'POST', url: `/chat_v2/filterlist/${meera}`, payload: { unread: true } });
  expect(counted).toEqual({
    allPatientsCount: lists[0]?.length,
    vitalsUpdatedCount: lists[1]?.length,
    criticalPatientsCount: lists[2]?.length,
    activePatientCount: lists[3]?.length,
    unreadChatCount: unread.json<object[]>().length,
  });
  expect(counted.unreadChatCount).toBe(1);
});

it('lets a participant go from every list at once, also from the saved ones', async () => {
  const coach = await signedIn(server.app, people.coach);
  const url = '/chat_v2/broadcastUsers/_/coach-meera/ALL/_';
  const all = await get<{ userId: string }[]>(coach, url);
  // On two plans she can be picked twice, and still is one person.
  expect(all.map(({ userId }) => userId).filter((id) => id === 'participant-asha')).toHaveLength(2);
  const everybody = all.filter(({ userId }, place) => all.findIndex((one) => one.userId === userId) === place);
  const saved = await coach({
    method: 'POST',
    url: '/chat_v2/saveBroadcastList/',
    payload: {
      title: 'Walkers',
      navigatorId: meera,
      broadcastUsersList: [...all, { userId: 'participant-isha', userName: 'Isha' }, { userId: 'nobody' }],
    },
  });
  const list = saved.json<{ broadcastDTOList: { id: string; broadcastUsersList: object[] } }>().broadcastDTOList;
  expect(list.broadcastUsersList).toEqual(everybody);

  const devi = await signedIn(server.app, DEVI);
  const gone = await devi({
    method: 'POST',
    url: '/register_v2/deleteAccount?email=devi@tavo.example&deleted_by=devi@tavo.example',
  });
  expect(gone.statusCode).toBe(200);
  const isLeft = ({ userId }: { userId: string }) => userId !== 'participant-devi';
  expect(await get(coach, `/chat_v2/broadcastUsers/${list.id}`)).toEqual(everybody.filter(isLeft));
  expect(await get(coach, url)).toEqual(all.filter(isLeft));
  expect(await names(coach, 'allPatients')).toEqual(['Asha', 'Grace', 'Kavya', 'Kiran']);
  expect((await counts(coach)).criticalPatientsCount).toBe(0);
  expect((await coach({ url: '/microservice_v3/profile/devi@tavo.example' })).statusCode).toBe(403);
  const [row] = await get<{ count: number }[]>(coach, `/chat_v2/broadcastLists/${meera}`);
  expect(row?.count).toBe(4);
});

it('finds somebody of each kind and plan for a broadcast', async () => {
  const coach = await signedIn(server.app, people.coach);
  const found = async (choice: string, by = coach) =>
    (await get<{ userName: string }[]>(by, `/chat_v2/broadcastUsers/${choice}`)).map(({ userName }) => userName);
  expect(await found('_/coach-meera/SUBSCRIBED/false')).toEqual(['Grace Miller']);
  expect(await found('_/coach-meera/UNSUBSCRIBED/_')).toEqual(['Kiran Das']);
  const plans = await get<{ planId: string }[]>(coach, '/chat_v2/getAllPlans');
  const byPlan = await Promise.all(plans.map(({ planId }) => found(`${planId}/coach-meera/SUBSCRIBED/true`)));
  expect(byPlan.filter((on) => on.includes('Asha Raman'))).toHaveLength(2);

  // Once renewed, a plan isn't expired any more.
  const renewal = 'participantId=participant-grace&programCode=DIABETES';
  await coach({ method: 'POST', url: `/subscription_v2/autoassign/subscription?${renewal}` });
  expect(await found('_/coach-meera/SUBSCRIBED/false')).toEqual([]);
  expect((await found('_/coach-meera/ALL/_')).filter((name) => name === 'Grace Miller')).toHaveLength(1);

  // What was bought for a year is over after it.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 13 * 86_400_000);
  const later = await signedIn(server.app, people.coach);
  expect(await found('plan-yearly/coach-meera/SUBSCRIBED/false', later)).toEqual(['Asha Raman']);
  clock.mockRestore();
});

it('brings a broadcast to each member once, under the own name, and not again when the answer got lost', async () => {
  const [coach, asha] = [await signedIn(server.app, people.coach), await signedIn(server.app, people.asha)];
  const unread = async () =>
    (await get<{ unreadCount: number }>(asha, '/microservice_v3/profile/asha@tavo.example')).unreadCount;
  const before = await unread();
  const all = await get<{ userId: string }[]>(coach, '/chat_v2/broadcastUsers/_/coach-meera/ALL/_');
  const withoutKiran = all.filter(({ userId }) => userId !== 'participant-kiran');
  const ofKiran = all.filter(({ userId }) => userId === 'participant-kiran');
  await coach({
    method: 'POST',
    url: '/chat_v2/saveBroadcastList/',
    payload: { title: 'Kiran', navigatorId: meera, broadcastUsersList: ofKiran },
  });
  const saved = await coach({
    method: 'POST',
    url: '/chat_v2/saveBroadcastList/',
    payload: { title: '', navigatorId: meera, broadcastUsersList: withoutKiran },
  });
  const { id } = saved.json<{ broadcastDTOList: { id: string } }>().broadcastDTOList;
  const payload = {
    id,
    message: 'Good morning <customer name>!',
    attachmentURL: 'http://localhost/content/uploads/1/walk.jpg',
    attachmentType: 'img',
    navigatorId: meera,
    title: '',
  };
  const send = async () => (await coach({ method: 'POST', url: '/chat_v2/broadcastMessage', payload })).statusCode;
  expect([await send(), await send()]).toEqual([200, 200]);
  expect((await unread()) - before).toBe(2);
  // Kiran had been forgotten: the same words now reach him alone.
  const update = { id, broadcastUsersList: all };
  await coach({ method: 'PUT', url: '/chat_v2/updatBroadcastUserList/', payload: update });
  expect(await send()).toBe(200);
  expect((await unread()) - before).toBe(2);
  await coach({ method: 'POST', url: '/chat_v2/broadcastMessage', payload: { ...payload, message: 'Later' } });
  const recent = await get<{ broadcastDTOList: { message: string }; count: number }[]>(
    coach,
    `/chat_v2/returnBroadcastMessages/${meera}`,
  );
  expect(recent.map(({ broadcastDTOList, count }) => [broadcastDTOList.message, count])).toEqual([
    ['Later', 5],
    ['Good morning <customer name>!', 5],
  ]);
});

it('takes the times of a leave from everybody who books, until it is removed', async () => {
  const [coach, asha] = [await signedIn(server.app, people.coach), await signedIn(server.app, people.asha)];
  const [startDate, endDate] = [1, 8].map((days) => new Date(Date.now() + days * 86_400_000).toISOString());
  const free = async () => {
    const query = { coachIds: [meera], startDate, endDate, participantId: 'participant-asha' };
    const reply = await asha({
      method: 'POST',
      url: '/subscription_v2/slots/getAvailableSlotsAndOutOfOfficeInfo',
      payload: query,
    });
    return reply.json<{ availableSlots: AvailableSlot[] }>().availableSlots.filter(({ available }) => available).length;
  };
  const before = await free();
  expect(before).toBeGreaterThan(0);
  const leave = { navigatorId: meera, startTime: startDate, endTime: endDate, reason: '' };
  const enter = (ask: Ask, payload: object) => ask({ method: 'POST', url: '/subscription_v2/block/', payload });
  expect((await enter(coach, { ...leave, startTime: endDate, endTime: startDate })).statusCode).toBe(400);
  expect((await enter(coach, { ...leave, endTime: startDate })).statusCode).toBe(400);
  expect((await enter(asha, { ...leave, navigatorId: meera })).statusCode).toBeGreaterThanOrEqual(400);
  const [later, end] = [20, 21].map((days) => new Date(Date.now() + days * 86_400_000).toISOString());
  const holiday = (await enter(coach, { ...leave, startTime: later, endTime: end })).json<object>();
  const { id } = (await enter(coach, leave)).json<{ id: string }>();
  expect(await free()).toBe(0);

  const anita = await signedIn(server.app, ANITA);
  const remove = (ask: Ask) => ask({ method: 'DELETE', url: `/subscription_v2/block/${id}` });
  expect([(await remove(anita)).statusCode, (await remove(asha)).statusCode]).toEqual([403, 403]);
  expect((await remove(coach)).statusCode).toBe(200);
  expect(await free()).toBe(before);
  expect(await get(coach, '/subscription_v2/block/coach-meera')).toEqual([holiday]);
});

it('stars the conversation that was chosen', async () => {
  const coach = await signedIn(server.app, people.coach);
  await coach({ method: 'POST', url: `/chat_v2/thread/star/${meera}/participant-devi-${meera}` });
  const starred = await coach({ method: 'POST', url: `/chat_v2/filterlist/${meera}`, payload: { starred: true } });
  expect(starred.json()).toMatchObject([{ name: 'Devi Pillai' }]);
});

it.each([
  ['another coach', ANITA],
  ['a participant', people.asha],
  ['a participant without a plan', KIRAN],
])('tells %s nothing of a coach’s participants, lists and leave', async (_, mobile) => {
  const coach = await signedIn(server.app, people.coach);
  const saved = await coach({
    method: 'POST',
    url: '/chat_v2/saveBroadcastList/',
    payload: { title: 'Walkers', navigatorId: meera, broadcastUsersList: [{ userId: 'participant-devi' }] },
  });
  const { id } = saved.json<{ broadcastDTOList: { id: string } }>().broadcastDTOList;
  const ask = await signedIn(server.app, mobile);
  const statuses = await Promise.all(
    [
      `/appuser/coach/dashboard/counts?expertId=${meera}`,
      `/appuser/coach/dashboard/users?expertId=${meera}&allPatients=true&size=9`,
      '/microservice_v3/internal/navigator/meera@tavo.example',
      '/subscription_v2/block/coach-meera',
      '/chat_v2/broadcastUsers/_/coach-meera/ALL/_',
      `/chat_v2/broadcastUsers/${id}`,
      '/chat_v2/broadcastLists/coach-meera',
      '/chat_v2/returnBroadcastMessages/coach-meera',
    ].map(async (url) => (await ask({ url })).statusCode),
  );
  expect(statuses.filter((status) => status < 400)).toEqual([]);
  const stranger = { sender_id: 'participant-devi', receiver_id: mobile === ANITA ? 'coach-anita' : meera };
  expect((await ask({ method: 'POST', url: '/chat_v2/create_thread', payload: stranger })).statusCode).toBeGreaterThan(
    400,
  );
});
