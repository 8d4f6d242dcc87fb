import type { DishRecord, EnteredFoodItem, FavouriteRecord, FoodGraphRecord } from '@/services/records';
import { dishes } from './data/dishes';
import { dishTable } from './data/dishTable';
import { people, signedIn, testServer } from './testing';

const server = testServer();
type Ask = Awaited<ReturnType<typeof signedIn>>;

const lunch = '2024-03-05T07:30:00.000Z';
const midnight = Date.parse('2024-03-05T00:00:00+05:30');
const entry = (dietObjectId: string, quantity: number, facts: object = {}) => ({
  userId: 'participant-asha',
  dietGroup: 'Lunch',
  dietTime: lunch,
  insertedFor: lunch,
  size: 'Katori',
  dietObjectId,
  quantity,
  ...facts,
});
const log = (ask: Ask, ...payload: object[]) => ask({ method: 'POST', url: '/diet_v2/v2/user', payload });
const day = async (ask: Ask) =>
  (await ask({ url: `/diet_v2/user/data/v2/participant-asha/${midnight}/${midnight + 86_399_999}` })).json<
    EnteredFoodItem[]
  >();
const search = async (ask: Ask, key: string, userId = 'participant-asha') =>
  (await ask({ url: '/diet_v2/keyword', query: { category: 'Lunch', date: '2024-03-05', key, userId } })).json<
    DishRecord[]
  >();

test('each dish of the library agrees with itself: its energy comes from what it holds', () => {
  const odd = dishTable
    .split('\n')
    .filter((line) => line.includes('|'))
    .filter((line) => {
      const [calories = 0, carbs = 0, fat = 0, protein = 0] = (line.split('|')[1] ?? '').split(' ').map(Number);
      const held = carbs * 4 + fat * 9 + protein * 4;
      return !(carbs + fat + protein <= 100 && Math.abs(held - calories) <= 0.15 * Math.max(held, calories));
    });
  expect(odd).toEqual([]);
  expect(new Set(dishes.map(({ id }) => id)).size).toBe(dishes.length);
  const unusable = dishes.filter(
    ({ portions, meals }) => meals.length === 0 || portions.some(({ name, calories }) => !name || !(calories >= 0)),
  );
  expect(unusable).toEqual([]);
});

test('the search finds words by their beginnings, the dishes of the meal first', async () => {
  const asha = await signedIn(server.app, people.asha);
  await log(asha, entry('dish-toor-dal', 1.5));
  const found = await search(asha, 'dal');
  expect(found.length).toBeGreaterThan(8);
  expect(found.every(({ dishVariation }) => /\bdal/i.test(dishVariation ?? ''))).toBe(true);
  expect(found.find(({ dishVariation }) => dishVariation === 'Toor dal')).toMatchObject({
    selectedQuantity: 1.5,
    sizes: [{ name: 'Katori' }, { name: 'Bowl' }],
  });
  const usual = found.map(({ id }) => dishes.some((dish) => dish.id === id && dish.meals.includes('Lunch')));
  expect(usual).toEqual([...usual].sort((one, other) => Number(other) - Number(one)));
  expect((await search(asha, 'curry fish')).map(({ dishVariation }) => dishVariation)).toContain('Fish curry');
  expect(await search(asha, 'zzz')).toEqual([]);
  expect(await search(asha, '-')).toEqual([]);
  const own = await Promise.all(["Cow's milk", 'cows', 'low-fat paneer'].map((name) => search(asha, name)));
  expect(own.map(([first]) => first?.dishVariation)).toEqual(["Cow's milk", "Cow's milk", 'Low-fat paneer']);
});

test('an entry counts in the size it names, and is changed by its id', async () => {
  const asha = await signedIn(server.app, people.asha);
  await log(asha, entry('dish-toor-dal', 1, { size: 'Bowl' }), entry('dish-curd', 1));
  const calories = async () => {
    const url = `/diet_v2/user/graphData/v2/participant-asha/weekly/${midnight}/${midnight + 86_399_999}`;
    const { totalData, overviewResults } = (await asha({ url })).json<FoodGraphRecord>();
    expect(overviewResults?.[0]).toMatchObject({ key: 'Lunch', calories: totalData?.[0]?.calories });
    return totalData?.[0]?.calories?.value;
  };
  expect(await calories()).toBe(200 + 93);
  const [dal] = await day(asha);
  const change = await asha({ method: 'PUT', url: `/diet_v2/user/v2/${dal?.id}`, payload: entry('dish-toor-dal', 2) });
  expect(change.statusCode).toBe(200);
  expect(await calories()).toBe(240 + 93);
  expect(await day(asha)).toHaveLength(2);
});

test('nobody changes what somebody else has logged', async () => {
  const [asha, isha] = [await signedIn(server.app, people.asha), await signedIn(server.app, people.isha)];
  await log(asha, entry('dish-curd', 1));
  const [curd] = await day(asha);
  const own = { userId: 'participant-isha' };
  const photo = { ...entry('', 1, own), imageUrl: 'http://x', description: 'x', additionalComment: '' };
  const proposal = { createdBy: 'coach-meera', dishName: 'Spy stew', dietTime: lunch, dietGroup: 'Lunch', quantity: 1 };
  const replies = await Promise.all([
    isha({ method: 'PUT', url: `/diet_v2/user/v2/${curd?.id}`, payload: entry('dish-curd', 9, own) }),
    isha({ method: 'PUT', url: `/diet_v2/v2/user/${curd?.id}/`, payload: photo }),
    isha({ method: 'POST', url: '/diet_v2/v2/addFoodSuggestion/', payload: proposal }),
    isha({ method: 'DELETE', url: `/diet_v2/user/participant-isha/${curd?.id}` }),
  ]);
  expect(replies.map(({ statusCode }) => statusCode)).toEqual([403, 403, 403, 404]);
  expect(await day(asha)).toMatchObject([{ quantity: 1, dietObject: { dishVariation: 'Curd' } }]);
  const coach = await signedIn(server.app, people.coach);
  const changed = await coach({ method: 'PUT', url: `/diet_v2/user/v2/${curd?.id}`, payload: entry('dish-curd', 2) });
  expect(changed.statusCode).toBe(200);
});

test('a photo has an address, and what was written to it stays as it is, however it begins', async () => {
  const asha = await signedIn(server.app, people.asha);
  const [imageUrl, description] = ['/content/portions/thali.png', '/content/ with my sister'];
  const payload = { ...entry('', 1), imageUrl, description, additionalComment: '/site/' };
  await asha({ method: 'POST', url: '/diet_v2/v2/user/suggestion/imagebase/', payload });
  expect(await day(asha)).toMatchObject([
    {
      imageUrl: expect.stringMatching(/^http.*\/content\/portions\/thali\.png$/),
      description,
      additionalComment: '/site/',
    },
  ]);
});

test('a coach who changes what one participant has eaten leaves the others as they were', async () => {
  const [asha, devi, coach] = [
    await signedIn(server.app, people.asha),
    await signedIn(server.app, people.devi),
    await signedIn(server.app, people.coach),
  ];
  const logged = async (ask: Ask, id: string) =>
    (await ask({ url: `/diet_v2/user/data/v2/${id}/0/${Date.now()}` })).json<EnteredFoodItem[]>();
  const before = await logged(asha, 'participant-asha');
  const eaten = (await logged(devi, 'participant-devi')).at(-1);
  const change = (ask: Ask, quantity: number) =>
    ask({
      method: 'PUT',
      url: `/diet_v2/user/v2/${eaten?.id}`,
      payload: { ...eaten, dietObjectId: 'dish-idli', quantity },
    });
  expect((await change(devi, 7)).statusCode).toBe(200);
  expect((await change(coach, 9)).statusCode).toBe(200);
  expect((await logged(devi, 'participant-devi')).find(({ id }) => id === eaten?.id)?.quantity).toBe(9);
  expect(await logged(asha, 'participant-asha')).toEqual(before);
});

test('a proposed dish is logged at once, and only who proposed it finds it', async () => {
  const [asha, isha] = [await signedIn(server.app, people.asha), await signedIn(server.app, people.isha)];
  const propose = (dishName: string) =>
    asha({
      method: 'POST',
      url: '/diet_v2/v2/addFoodSuggestion/',
      payload: {
        createdBy: 'participant-asha',
        dishName,
        dietTime: lunch,
        dietGroup: 'Lunch',
        quantity: 2,
        size: 'Cup',
      },
    });
  expect((await propose(' toor DAL')).statusCode).toBe(300);
  expect((await propose('Zucchini stew')).json()).toMatchObject({
    dishVariation: 'Zucchini stew',
    sizes: [{ name: 'Cup' }],
  });
  expect(await day(asha)).toMatchObject([{ quantity: 2, size: 'Cup', dietObject: { foodStatus: 'USER_SUGGESTED' } }]);
  expect(await search(asha, 'zucchini')).toHaveLength(1);
  expect(await search(isha, 'zucchini', 'participant-isha')).toEqual([]);
});

test('an evening snack in any letters is one meal, and a favourite is marked in the log', async () => {
  const asha = await signedIn(server.app, people.asha);
  const snack = { dietGroup: 'Evening snack' };
  await log(asha, entry('dish-idli', 1, snack), entry('dish-idli', 2, { dietGroup: 'Evening Snack' }));
  expect(await day(asha)).toMatchObject([{ dietGroup: 'Evening Snack', quantity: 2, favourite: 1 }]);
  const favourites = async () =>
    (await asha({ url: '/diet_v2/favourite/participant-asha' }))
      .json<FavouriteRecord[]>()
      .map(({ dietObject }) => dietObject?.dishVariation);
  expect(await favourites()).toEqual(['Idli', 'Filter coffee without sugar', 'Sprouts salad']);
  await asha({ method: 'DELETE', url: '/diet_v2/favourite/participant-asha/dish-filter-coffee-without-sugar' });
  expect(await favourites()).toEqual(['Idli', 'Sprouts salad']);
});
