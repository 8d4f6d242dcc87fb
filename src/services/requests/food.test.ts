import { settings } from '@/platform/settings';
import * as requests from './food';

const fetched = jest.spyOn(global, 'fetch');
const period = { startTime: 1714933800000, endTime: 1715020199999 };
const lunch = { userId: 'asha', dietGroup: 'Lunch & more', date: new Date(2024, 4, 6, 23, 50) };

const cases: [ask: () => Promise<unknown>, method: string, path: string, body?: object][] = [
  [() => requests.getMealPlanByStatus({ userId: 'asha' }), 'GET', 'diet_v2//getMealPlansByStatus/asha/active'],
  [
    () => requests.getBurnedCalories({ email: 'asha@tavo.example', ...period }),
    'GET',
    'data_capture_v2/participant/burnedCalories/asha@tavo.example/1714933800000/1715020199999',
  ],
  [
    () => requests.searchFood({ ...lunch, text: 'Dal ?' }),
    'GET',
    'diet_v2/keyword?category=Lunch%20%26%20more&date=2024-05-06&key=dal%20%3F&userId=asha',
  ],
  [
    () => requests.getMealSuggestions(lunch),
    'POST',
    'diet_v2/v2/user/suggestion/',
    { userId: 'asha', dietGroup: 'Lunch & more', date: '2024-05-06' },
  ],
];

test.each(cases.map(([ask, method, path, body]) => ({ ask, method, path, body })))(
  '$method $path',
  async ({ ask, method, path, body }) => {
    fetched.mockResolvedValueOnce(new Response('[]', { status: 200 }));
    await ask();
    const [url, sent = {}] = fetched.mock.lastCall ?? [];
    expect([sent.method, url]).toEqual([method, `${settings.apiBaseUrl}/${path}`]);
    expect(sent.body ? JSON.parse(String(sent.body)) : undefined).toEqual(body);
  },
);

test('food is stored when the server says 200, and not with another good status', async () => {
  fetched.mockResolvedValueOnce(new Response('', { status: 200 }));
  expect(await requests.addFood([])).toMatchObject({ ok: true });
  fetched.mockResolvedValueOnce(new Response('Later', { status: 202 }));
  expect(await requests.addFood([])).toMatchObject({ ok: false, reason: 'Later' });
});

test.each<[body: unknown, ask: () => Promise<unknown>, answer: object]>([
  [
    [null, { id: '7' }],
    () => requests.getEnteredFoodItems({ userId: 'asha', ...period }),
    { ok: true, body: [{ id: '7' }] },
  ],
  [{ overviewResults: {} }, () => requests.getWeeklyFoodGraph({ userId: 'asha', ...period }), { ok: false }],
  [{ totalData: null }, () => requests.getWeeklyFoodGraph({ userId: 'asha', ...period }), { ok: true }],
  ['', () => requests.uploadFoodPicture('data:image/png;base64,AAAA', 'asha'), { ok: false }],
])('the odd reply %j harms nobody', async (body, ask, answer) => {
  fetched.mockImplementation(async () => new Response(JSON.stringify(body), { status: 200 }));
  expect(await ask()).toMatchObject(answer);
});
