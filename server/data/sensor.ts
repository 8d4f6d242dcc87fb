import { addMinutes } from 'date-fns/addMinutes';
import { setHours } from 'date-fns/setHours';
import { startOfDay } from 'date-fns/startOfDay';
import { subDays } from 'date-fns/subDays';
import type { Person } from '../people';
import { registered } from '../sensors';
import { keepInOrder } from '../timeline';

const DAYS = 5;
const STEP = 15;
const USUAL = 102;

/** A rise that is highest after three quarters of an hour and gone after three hours. */
const riseAfter = (minutes: number) => (minutes < 0 ? 0 : (minutes / 45) * Math.exp(1 - minutes / 45));

/**
 * Gives somebody a glucose sensor that measured every quarter of an hour for five days, up to
 * `until`. Its values rise after meals: once a dinner far too high, and one night falls too low.
 */
export function wearSensor(person: Person, until: Date, activated = startOfDay(subDays(until, DAYS - 1))) {
  const start = startOfDay(subDays(until, DAYS - 1));
  person.devices.push(
    registered({
      userId: person.profile.id,
      deviceId: 'E007A0000000DEMO',
      deviceType: 'TOLVIX',
      deviceName: '',
      deviceActivationDate: activated.toISOString(),
    }),
  );
  const [feast, lowPoint] = [addMinutes(start, 24 * 60 + 19 * 60 + 45), setHours(subDays(until, 2), 3)];
  const meals = [...new Set(person.food.map(({ insertedFor }) => insertedFor))]
    .map((time) => new Date(time).getTime())
    .filter((time) => time >= start.getTime());
  const minutesSince = (earlier: Date | number, time: Date) => (time.getTime() - Number(earlier)) / 60_000;

  const { history } = person;
  history.glucose = history.glucose.filter(({ time = 0 }) => new Date(time) < start || new Date(time) > until);
  for (let time = start; time <= until; time = addMinutes(time, STEP)) {
    const afterMeals = meals.reduce((rise, meal) => rise + 38 * riseAfter(minutesSince(meal, time)), 0);
    const afterFeast = 190 * riseAfter(minutesSince(feast, time));
    const fall = 46 * Math.exp(-((minutesSince(lowPoint, time) / 50) ** 2));
    const wave = 5 * Math.sin(minutesSince(start, time) / 67);
    const reading = Math.round(USUAL + wave + afterMeals + afterFeast - fall);
    keepInOrder(history.glucose, { time: time.toISOString(), testType: 'random', reading, src: 'nfc' });
  }
}
