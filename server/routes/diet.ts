import { randomUUID } from 'node:crypto';
import { grouped } from '@/domain/grouped';
import { dishes, dishesAt, meals, type Dish } from '../data/dishes';
import { mealPlan } from '../data/plan';
import { dateIn, timeIn } from '../days';
import { eatenByDate, isWithin, type Nutrients } from '../figures';
import type { EatenFood, Person } from '../people';
import { Refusal } from '../refusal';
import {
  done,
  open,
  parameter,
  personIn,
  recordsIn,
  required,
  textOf,
  windowIn,
  zoneOf,
  type Service,
} from '../service';

interface FoodRecord {
  dietGroup: string;
  dietObjectId: string;
  insertedFor: string;
  quantity: number;
  size?: string;
  userId: string;
}

/** A dish as the app reads it. */
const dishRecord = ({ size, planned: _, calories, ...dish }: Dish) => ({
  ...dish,
  sizes: [{ name: size, count: 1, calories: { value: calories, unit: 'kcal' } }],
});

const entryOf = ({ profile, favourites }: Person, food: EatenFood) => ({
  ...food,
  userId: profile.id,
  isFavourite: favourites.includes(food.dishId),
  dietObject: dishes.filter(({ id }) => id === food.dishId).map(dishRecord)[0] ?? null,
  description: null,
});

/** Logs a portion. The same dish at the same meal is changed, and gone when none of it is left. */
function log(person: Person, record: FoodRecord, zone: string) {
  const date = dateIn(zone, Date.parse(record.insertedFor));
  const isSame = (food: EatenFood) =>
    food.dishId === record.dietObjectId &&
    food.dietGroup === record.dietGroup &&
    dateIn(zone, Date.parse(food.insertedFor)) === date;
  const before = person.food.find(isSame);
  person.food = person.food.filter((food) => food !== before);
  if (record.quantity <= 0) return;
  person.food.push({
    id: before?.id ?? randomUUID(),
    dishId: record.dietObjectId,
    dietGroup: record.dietGroup,
    insertedFor: record.insertedFor,
    quantity: record.quantity,
    size: record.size ?? '',
  });
}

const amounts = ({ calories, carbs, fat, protein }: Nutrients) => ({
  calories: { value: calories, unit: 'kcal' },
  carbs: { value: carbs, unit: 'gms' },
  fat: { value: fat, unit: 'gms' },
  protein: { value: protein, unit: 'gms' },
});

/** An average day of each month. */
function monthly(days: ReturnType<typeof eatenByDate>, zone: string) {
  const months = grouped(days, ({ time }) => dateIn(zone, Date.parse(time)).slice(0, 7));
  return [...months.values()].map((ofMonth) => {
    const mean = (nutrient: keyof Nutrients) =>
      ofMonth.reduce((sum, { total }) => sum + total[nutrient], 0) / ofMonth.length;
    return {
      time: ofMonth[0]?.time ?? '',
      total: { calories: mean('calories'), carbs: mean('carbs'), fat: mean('fat'), protein: mean('protein') },
    };
  });
}

/** Meal plans and eaten food. */
export const diet: Service = (app, server) => {
  app.get('//getMealPlansByStatus/:person/active', (request) => {
    const { plan } = personIn(server, request);
    const date = dateIn(zoneOf(request), Date.now());
    return plan.lifePlanRequests?.dietRegime ? [{ id: 'meal-plan', status: 'active', mealPlan: mealPlan(date) }] : [];
  });

  app.get('/v2/user/category/v2/:person', (request) => {
    const zone = zoneOf(request);
    const today = dateIn(zone, Date.now());
    return meals.map(({ category, clock }) => ({ name: category, category, time: timeIn(zone, today, clock) }));
  });

  app.get('/user/data/v2/:person/:start/:end', (request) => {
    const person = personIn(server, request);
    return person.food
      .filter(({ insertedFor }) => isWithin(insertedFor, windowIn(request)))
      .map((food) => entryOf(person, food));
  });

  app.get('/user/graphData/v2/:person/:span/:start/:end', (request) => {
    const zone = zoneOf(request);
    const days = eatenByDate(personIn(server, request), windowIn(request), zone);
    const entries = parameter(request, 'span') === 'yearly' ? monthly(days, zone) : days;
    return { totalData: entries.map(({ time, total }) => ({ time, ...amounts(total) })) };
  });

  app.post('/v2/user', (request) => {
    const records = recordsIn<FoodRecord>(request.body);
    const isReadable = ({ dietObjectId, insertedFor, quantity }: FoodRecord) =>
      dishes.some(({ id }) => id === dietObjectId) &&
      !Number.isNaN(Date.parse(insertedFor)) &&
      Number.isFinite(quantity);
    if (!records.every(isReadable)) throw new Refusal(400, 'This food could not be read.');
    for (const record of records) log(server.world.get(record.userId), record, zoneOf(request));
    return done();
  });

  app.post('/v2/user/suggestion/', (request) => {
    const person = server.world.get(required(request, 'userId'));
    const [meal, date] = [textOf(request.body, 'dietGroup'), textOf(request.body, 'date')];
    const quantityOf = ({ id }: Dish) =>
      person.food.find(
        (food) =>
          food.dishId === id &&
          food.dietGroup === meal &&
          dateIn(zoneOf(request), Date.parse(food.insertedFor)) === date,
      )?.quantity ?? null;
    return {
      suggestedFoodList: dishesAt(meal).map((dish) => ({ ...dishRecord(dish), selectedQuantity: quantityOf(dish) })),
    };
  });

  app.delete('/user/:person/:entry', (request) => {
    const person = personIn(server, request);
    const left = person.food.filter(({ id }) => id !== parameter(request, 'entry'));
    if (left.length === person.food.length) throw new Refusal(404, 'This food is not logged.');
    person.food = left;
    return done();
  });

  app.post('/favourite/', (request) => {
    const person = server.world.get(required(request, 'userId'));
    person.favourites = [...new Set([...person.favourites, required(request, 'foodId')])];
    return done();
  });
  app.delete('/favourite/:person/:food', (request) => {
    const person = personIn(server, request);
    person.favourites = person.favourites.filter((id) => id !== parameter(request, 'food'));
    return done();
  });

  app.get('/dishSizes', open, () => ({
    dishNameAndSize: ['cup', 'glass', 'katori', 'bowl'].map((name) => ({
      name,
      imageLink: '/content/pictures/millets.svg',
    })),
  }));
};
