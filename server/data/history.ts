import { addDays } from 'date-fns/addDays';
import { format } from 'date-fns/format';
import { startOfDay } from 'date-fns/startOfDay';
import { subDays } from 'date-fns/subDays';
import { isPlannedFor } from '@/domain/day/lifePlanDay';
import { markInstant } from '../days';
import { dosesOn } from '../doses';
import { noHistory, type EatenFood, type History, type Medicine } from '../people';
import { instantOfEntry } from '../timeline';
import { dishes, dishesAt, meals, type Dish } from './dishes';
import { fullPlan } from './plan';

const DAYS = 400;

/** In kg: what somebody weighed in the days when their plan began. */
export const FIRST_WEIGHT = 78.4;

/** The same numbers on every start, so that a screen looks the same twice. */
function numbers(seed: number) {
  let state = seed;
  return (from: number, to: number) => {
    state = (state * 1_103_515_245 + 12_345) % 2_147_483_648;
    return from + (state / 2_147_483_648) * (to - from);
  };
}

interface Past {
  history: History;
  food: EatenFood[];
}

/**
 * More than a year of a participant who gets better slowly and forgets things now and then.
 * The source is where sleep, steps and burnt calories come from.
 */
function pastOf(now: Date, medicines: readonly Medicine[], src: string): Past {
  const history = noHistory();
  const food: EatenFood[] = [];
  const between = numbers(7);
  const taste = numbers(11);
  const whole = (from: number, to: number) => Math.round(between(from, to));
  const tests = fullPlan(format(now, 'yyyy-MM-dd')).smregime ?? [];

  const table = meals.map(({ category, clock }) => {
    const usual = dishesAt(category).slice(0, 3);
    // A meal has one entry for each dish.
    const isOther = (dish: Dish) => dish.meals.includes(category) && !usual.some(({ id }) => id === dish.id);
    return { category, clock, usual, others: dishes.filter(isOther) };
  });

  for (let age = DAYS; age >= 0; age--) {
    const day = startOfDay(subDays(now, age));
    const date = format(day, 'yyyy-MM-dd');
    const progress = 1 - age / DAYS;
    const at = (hour: number, minute = 0) => {
      const time = new Date(day);
      time.setHours(hour, minute);
      return time;
    };
    /** Lists an entry unless it lies ahead or was forgotten. */
    const note = <Entry>(list: Entry[], time: Date, entry: (time: string) => Entry, forgotten = 0.1) => {
      const forgets = between(0, 1) < forgotten;
      if (!forgets && time <= now) list.push(entry(time.toISOString()));
    };

    note(history.sleep, at(6, whole(0, 40)), (wakeupTime) => ({
      sleepTime: new Date(addDays(at(22, whole(10, 59)), -1)).toISOString(),
      wakeupTime,
      averageHeartRate: whole(58, 68),
      averageBreathRate: whole(13, 17),
      src,
    }));
    for (const { category, clock, usual, others } of table) {
      const [hour = 0, minute = 0] = clock.split(':').map(Number);
      const eat = ({ id, portions }: Dish, quantity: number) => (insertedFor: string) => ({
        id: `${id}-${insertedFor}`,
        dishId: id,
        dietGroup: category,
        insertedFor,
        quantity,
        size: portions[0]?.name ?? '',
      });
      for (const dish of usual) note(food, at(hour, minute), eat(dish, dish.planned), 0.2);
      // Nobody eats the same every day.
      const other = others[Math.floor(taste(0, others.length))];
      const time = at(hour, minute + 5);
      if (other && age > 0 && taste(0, 1) < 0.3) food.push(eat(other, 1)(time.toISOString()));
    }
    if (age > 0) {
      note(history.steps, at(20), (time) => ({ time, stepsTaken: whole(3200, 5200 + 4000 * progress), src }));
      // Yesterday's are always there: the page of a day before has something to show.
      note(history.burned, at(20), (time) => ({ time, reading: whole(1500, 2100), src }), age === 1 ? 0 : 0.1);
      for (const { drugName, time = '' } of dosesOn(medicines, date)) {
        history.doses.push({ drugName, time: markInstant(time), adherence: between(0, 1) > 0.15 });
      }
      for (const { testName, testType, time } of tests.filter((test) => isPlannedFor(test, day))) {
        const planned = `${date}${time?.slice(10)}`;
        history.tests.push({ testName, testType: testType ?? undefined, date: markInstant(planned), status: between(0, 1) > 0.2 });
      }
    }

    const glucose = (testType: string, from: number, to: number) => (time: string) => ({
      time,
      testType,
      reading: whole(from - 12 * progress, to - 35 * progress),
      src: 'manual',
    });
    note(history.glucose, at(7), glucose('fasting', 104, 150), 0.3);
    note(history.glucose, at(12, 30), glucose('pre-lunch', 112, 158), 0.7);
    note(history.glucose, at(15), glucose('post-prandial', 142, 205), 0.5);
    note(history.glucose, at(19), glucose('pre-dinner', 110, 160), 0.8);
    note(history.glucose, at(17), glucose('random', 118, 190), 0.8);
    note(
      history.pressure,
      at(8, 15),
      (time) => ({ time, systolic: whole(122, 148 - 14 * progress), diastolic: whole(76, 94 - 8 * progress), src: 'manual' }),
      0.5,
    );
    if (age % 3 === 0) {
      const later = Math.round((FIRST_WEIGHT - 6.2 * progress + between(-0.5, 0.5)) * 10) / 10;
      const reading = age > DAYS - 10 ? FIRST_WEIGHT : later;
      const bodyFat = Math.round((34 - 3 * progress) * 10) / 10;
      note(
        history.weight,
        at(6, 45),
        (time) => ({ time, reading, bmi: Math.round((reading / 1.62 ** 2) * 10) / 10, bodyFat, bodyFatPercentage: bodyFat, src }),
        0,
      );
    }
    if (age % 7 === 2) {
      note(history.spO2, at(9), (time) => ({ time, reading: whole(96, 99), src: 'manual' }));
      note(history.heartRate, at(9), (time) => ({ time, reading: whole(64, 78), src: 'manual' }));
    }
    if (age % 30 === 5) note(history.waist, at(7), (time) => ({ time, reading: Math.round(whole(88, 94) - 4 * progress), src: 'manual' }), 0);
    if (age % 90 === 20) {
      note(history.hbA1c, at(10), (time) => ({ time, reading: Math.round((8.1 - 1.3 * progress) * 10) / 10, src: 'manual' }), 0);
      note(history.ldl, at(10), (time) => ({ time, reading: whole(96, 130), src: 'manual' }), 0);
    }
  }
  // The random readings of a day are worked out last.
  history.glucose.sort((one, other) => instantOfEntry(one) - instantOfEntry(other));
  return { history, food };
}

const pasts = new Map<string, Past>();

/** The same past for everybody of a source, worked out once a minute: each person gets entries of their own. */
export function seededPast(owner: string, now: Date, medicines: readonly Medicine[], src: string): Past {
  const key = JSON.stringify([Math.floor(now.getTime() / 60_000), src, medicines]);
  const past = pasts.get(key) ?? pastOf(now, medicines, src);
  // Those of earlier minutes are of no more use.
  if (!pasts.has(key) && pasts.size > 3) pasts.clear();
  pasts.set(key, past);
  const own = <Entry extends object>(list: readonly Entry[]) => list.map((entry) => ({ ...entry }));
  const history = Object.entries(past.history).map(([kind, list]) => [kind, own(list as object[])]);
  const food = past.food.map((entry) => ({ ...entry, id: `${owner}-${entry.id}` }));
  return { history: Object.fromEntries(history) as History, food };
}
