/*
 * Sends the same request twice, as a client does when the answer got lost, and checks that the
 * server kept it once. A row of the first table says who asks, where, with what body, and which
 * address shows the result. The second table sends bodies that are refused, and checks that no
 * part of them stays behind. Both compare the server's answers from before and after, so they
 * don't depend on how it stores things.
 */
import { people, signedIn, testServer } from './testing';

const server = testServer();

/**
 * Taken once, so that both sends carry the same time, and the lists of meals and vitals can be
 * asked for just that moment.
 */
const now = new Date().toISOString();
const userId = 'participant-asha';
const meal = { userId, dietGroup: 'Lunch', dietTime: now, insertedFor: now };
const photo = { ...meal, imageUrl: 'http://localhost/lunch.jpg', description: 'Rice', additionalComment: '' };
const food = `/diet_v2/user/data/v2/${userId}/${Date.parse(now)}/${Date.parse(now)}`;
const navigatorId = 'coach-meera';
const vitals = `/data_capture_v2/data/${userId}/${Date.parse(now)}/${Date.parse(now)}/0/ALL`;
/**
 * The kind becomes the name of the reading, so one body serves for glucose and for weight.
 */
const typed = (kind: string) => ({
  email: 'asha@tavo.example',
  deviceReading: { [kind]: { reading: '70.2', testType: 'fasting', time: now, remark: '' } },
});
const weights = `/data_capture_v2/data/${userId}/-1/-1/0/BODY_WEIGHT`;

it.each<[string, string, string, object, string]>([
  ['a photographed meal', people.asha, '/diet_v2/v2/user/suggestion/imagebase/', photo, food],
  [
    'a dish that the library lacked',
    people.asha,
    '/diet_v2/v2/addFoodSuggestion/',
    { createdBy: userId, dishName: 'Ragi balls', dietTime: now, dietGroup: 'Lunch', quantity: 1 },
    food,
  ],
  [
    'a weighing',
    people.asha,
    '/data_capture_v2/participantMeasurements',
    { participantId: userId, weightInKg: 71.5, impedance: 500 },
    weights,
  ],
  ['a typed glucose value', people.asha, '/data_capture_v2/dataCapture', typed('bloodGlucoseTest'), vitals],
  ['a typed weight', people.asha, '/data_capture_v2/dataCapture', typed('bodyWeight'), weights],
  [
    'a nominee',
    people.asha,
    `/register_v2/createCorporateNominee/${userId}`,
    {
      officialEmailId: 'asha@tavo.example',
      nomineeName: 'Meena Raman',
      nomineeEmailId: 'meena@family.example',
      nomineeMobile: '9000000302',
      relationship: 'Parent',
    },
    `/register_v2/getCorporateNominee/${userId}`,
  ],
  [
    'a leave',
    people.coach,
    '/subscription_v2/block/',
    { navigatorId, startTime: now, endTime: '2099-01-01T00:00:00.000Z', reason: 'Holidays' },
    `/subscription_v2/block/${navigatorId}`,
  ],
  [
    'a list of participants',
    people.coach,
    '/chat_v2/saveBroadcastList/',
    { navigatorId, title: 'Walkers', broadcastUsersList: [{ userId, userName: 'Asha Raman' }] },
    `/chat_v2/broadcastLists/${navigatorId}`,
  ],
])('keeps %s once, also when it is sent again because the answer got lost', async (_, who, url, payload, list) => {
  const ask = await signedIn(server.app, who);
  const kept = async () => JSON.stringify((await ask({ url: list })).json());
  const before = await kept();
  expect((await ask({ method: 'POST', url, payload })).statusCode).toBe(200);
  const once = await kept();
  // Without this, a request that did nothing at all would pass, as the list would stay the same
  // throughout.
  expect(once).not.toBe(before);
  expect((await ask({ method: 'POST', url, payload })).statusCode).toBe(200);
  // The whole answer is compared, so a second entry shows, and so does a first one that the repeat
  // has changed.
  expect(await kept()).toBe(once);
});

// In the first body the known dish stands ahead of the unknown one, so keeping dishes one by one
// would leave it behind. In the second, 'soon' can't be read as a time.
it.each<[string, string, object]>([
  [
    'dishes of which one is not known',
    '/diet_v2/v2/user',
    [
      { ...meal, dietObjectId: 'dish-curd', quantity: 1 },
      { ...meal, dietObjectId: 'gone', quantity: 1 },
    ],
  ],
  [
    'a new dish at no time',
    '/diet_v2/v2/addFoodSuggestion/',
    { createdBy: userId, dishName: 'Ragi balls', dietTime: 'soon', dietGroup: 'Lunch', quantity: 1 },
  ],
])('keeps nothing of %s, which it refuses', async (_, url, payload) => {
  const asha = await signedIn(server.app, people.asha);
  // Looks at the meals and at the search for dishes, since a refused new dish could leave a trace
  // in either.
  const kept = async () => [
    (await asha({ url: food })).body,
    (await asha({ url: `/diet_v2/keyword?key=ragi balls&category=Lunch&userId=${userId}` })).body,
  ];
  const before = await kept();
  expect((await asha({ method: 'POST', url, payload })).statusCode).toBe(400);
  expect(await kept()).toEqual(before);
});
