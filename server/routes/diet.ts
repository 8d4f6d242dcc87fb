import { grouped } from '@/domain/basics/grouped';
import type { FoodEntry, FoodSuggestionRequest, PhotoFoodEntry } from '@/services/records';
import { dishesAt, measures, meals } from '../data/dishes';
import { dateIn, dayOf, daysLater, timeIn } from '../days';
import { changeFood, keepPhoto, loggedAt, logFood, proposeDish, searchDishes } from '../diary';
import { eatenByDate, eatenIn } from '../figures';
import { byDay, byMonth, dishRecord, enteredFood, favouritesOf, mealAverages, pictureOfMeasure } from '../foodRecords';
import { Refusal } from '../refusal';
import {
  done,
  open,
  parameter,
  personIn,
  query,
  recordIn,
  recordsIn,
  required,
  textOf,
  windowIn,
  zoneOf,
  type Service,
} from '../service';

const HISTORY_DAYS = 7;

/** Meal plans, the library of dishes, and what was eaten. */
export const diet: Service = (app, server) => {
  const { world, sessions } = server;

  /** The person whose entry the path names, if the signed-in one may change it. */
  const ownerOf = (request: Parameters<typeof parameter>[0]) => {
    const id = parameter(request, 'entry');
    const owner = world.people.find(({ food }) => food.some((entry) => entry.id === id));
    if (!owner) throw new Refusal(404, 'This food is not logged.');
    sessions.checkOwner(request, owner.profile.id);
    return owner;
  };

  app.get('//getMealPlansByStatus/:person/active', (request) => {
    const { plan } = personIn(server, request);
    const planned = plan.lifePlanRequests?.dietRegime;
    return planned ? [{ id: 'meal-plan', status: 'active', mealPlan: planned }] : [];
  });

  app.get('/v2/user/category/v2/:person', (request) => {
    const zone = zoneOf(request);
    const today = dateIn(zone, Date.now());
    return meals.map(({ category, clock }) => ({ name: category, category, time: timeIn(zone, today, clock) }));
  });

  app.get('/user/data/v2/:person/:start/:end', (request) => {
    const person = personIn(server, request);
    return eatenIn(person, windowIn(request), zoneOf(request)).map((food) => enteredFood(person, food));
  });

  app.get('/user/graphData/v2/:person/:span/:start/:end', (request) => {
    const [person, window, zone] = [personIn(server, request), windowIn(request), zoneOf(request)];
    const days = eatenByDate(person, window, zone);
    return {
      totalData: parameter(request, 'span') === 'yearly' ? byMonth(days, zone) : byDay(days),
      overviewResults: mealAverages(person, window, zone),
    };
  });

  app.get('/keyword', (request) => {
    const [meal, date] = [query(request, 'category'), query(request, 'date')];
    const person = world.get(query(request, 'userId'));
    return searchDishes(person, query(request, 'key'), meal).map((dish) =>
      dishRecord(dish, loggedAt(person, dish.id, meal, date)?.quantity),
    );
  });

  app.post('/v2/user', (request) => {
    for (const [userId, entries] of grouped(recordsIn<FoodEntry>(request.body), (entry) => entry.userId)) {
      logFood(world.get(userId), entries, zoneOf(request));
    }
    return done();
  });
  app.put('/user/v2/:entry', (request) => {
    changeFood(ownerOf(request), parameter(request, 'entry'), recordIn<FoodEntry>(request), zoneOf(request));
    return done();
  });
  app.delete('/user/:person/:entry', (request) => {
    const person = personIn(server, request);
    const left = person.food.filter(({ id }) => id !== parameter(request, 'entry'));
    if (left.length === person.food.length) throw new Refusal(404, 'This food is not logged.');
    person.food = left;
    return done();
  });

  app.post('/v2/user/suggestion/imagebase/', (request) => {
    required(request, 'description');
    keepPhoto(world.get(required(request, 'userId')), recordIn<PhotoFoodEntry>(request, 'imageUrl'), zoneOf(request));
    return done();
  });
  app.put('/v2/user/:entry/', (request) => {
    required(request, 'description');
    const entry = recordIn<PhotoFoodEntry>(request, 'imageUrl');
    keepPhoto(ownerOf(request), entry, zoneOf(request), parameter(request, 'entry'));
    return done();
  });

  app.post('/v2/user/suggestion/', (request) => {
    const person = world.get(required(request, 'userId'));
    const [meal, date] = [textOf(request.body, 'dietGroup'), textOf(request.body, 'date')];
    const recent = person.food
      .filter(({ dietGroup }) => dietGroup === meal)
      .map((food) => ({ food, dateString: dayOf(food, food.insertedFor) }))
      .filter(({ dateString }) => dateString < date && dateString >= daysLater(date, -HISTORY_DAYS))
      .sort((one, other) => other.dateString.localeCompare(one.dateString));
    return {
      dietGroupHistoryInRange: recent.map(({ food, dateString }) => ({
        dateString,
        dietObjectId: food.dishId,
        dietObject: enteredFood(person, food).dietObject,
      })),
      suggestedFoodList: dishesAt(meal).map((dish) =>
        dishRecord(dish, loggedAt(person, dish.id, meal, date)?.quantity),
      ),
    };
  });

  app.post('/v2/addFoodSuggestion/', (request, reply) => {
    const proposal = recordIn<FoodSuggestionRequest>(request, 'createdBy', 'dishName', 'dietTime', 'dietGroup');
    sessions.checkOwner(request, proposal.createdBy);
    const dish = proposeDish(world.get(proposal.createdBy), proposal, zoneOf(request));
    if (!dish) return reply.code(300).type('text/plain').send('This dish is in the library.');
    return dishRecord(dish, proposal.quantity);
  });

  app.get('/favourite/:person', (request) => favouritesOf(personIn(server, request)));
  app.post('/favourite/', (request) => {
    const person = world.get(required(request, 'userId'));
    person.favourites = [...new Set([...person.favourites, required(request, 'foodId')])];
    return done();
  });
  app.delete('/favourite/:person/:food', (request) => {
    const person = personIn(server, request);
    person.favourites = person.favourites.filter((id) => id !== parameter(request, 'food'));
    return done();
  });

  app.get('/dishSizes', open, () => ({
    dishNameAndSize: [...Object.keys(measures), 'Piece'].map((name) => ({ name, imageLink: pictureOfMeasure(name) })),
  }));
};
