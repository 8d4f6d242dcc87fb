import {
  dayOfOwner,
  dayGoesOn,
  eventDueNext,
  eventDueNow,
  eventsOf,
  isOverdue,
  loggingTime,
  medicineRow,
  remarksOf,
  shortened,
  standingOf,
} from './lifePlanDay';
import type { LifePlanEvent, PlanEntry } from './lifePlanDay';

const wednesday = (clock: string) => new Date(`2024-05-01T${clock}`);
const at = (clock: string) => `2023-01-02T${clock}:00+00:00`;
const event = (clock: string, regime = 'dietRegime'): LifePlanEvent => ({
  name: `${regime} ${at(clock)}`,
  data: [{ type: regime, time: at(clock) } as PlanEntry],
});
const clocks = (events: LifePlanEvent[]) => events.map(({ name }) => name.replace(/ .*T(..:..).*/, ' $1'));

const plan = {
  rxRegime: [
    { drugName: 'Metfor', strength: '500', drugMeasure: 'mg', time: at('08:00'), day: 'Wednesday' },
    { drugName: 'Atorva', strength: '0', drugMeasure: 'mg', time: at('08:00'), scheduleDay: true, day: 'Friday' },
    { drugName: 'Later', time: null, day: 'Wednesday' },
    { drugName: 'Other', time: at('07:00'), day: 'wednesday' },
  ],
  dietRegime: [
    { mealType: 'Dinner', time: at('20:00'), day: 'Wednesday' },
    { mealType: 'Breakfast', time: at('08:00'), day: 'Wednesday' },
  ],
  smregime: null,
  dietGoal: [{ kpi: 'x' }],
};

test('a day holds the items of its weekday and of every day, by time, those without a time last', () => {
  const before = JSON.stringify(plan);
  const events = eventsOf(plan, wednesday('12:00'));
  expect(clocks(events)).toEqual(['rxRegime 08:00', 'dietRegime 08:00', 'dietRegime 20:00', 'rxRegime ']);
  expect(remarksOf(events[0]!)).toBe('Metfor 500 mg, Atorva mg');
  expect(clocks(eventsOf(plan, new Date(2024, 4, 2)))).toEqual(['rxRegime 08:00']);
  expect(clocks(eventsOf(plan, wednesday('12:00'), 'dietRegime'))).toHaveLength(2);
  expect(eventsOf(null, wednesday('12:00'))).toEqual([]);
  expect(JSON.stringify(plan)).toBe(before);
});

// The card of what is due now, and the card that a strip opens at.
test.each([
  ['08:10', ['08:00', '08:15'], '08:15', '08:15'],
  ['09:00', ['08:00', '11:00'], undefined, '11:00'],
  ['07:30:30', ['08:00'], '08:00', '08:00'],
  ['08:29:29', ['08:00'], '08:00', '08:00'],
  ['08:29:30', ['08:00'], undefined, undefined],
])('at %s with events at %j', (now, planned, dueNow, dueNext) => {
  const events = planned.map((clock) => event(clock));
  const clock = (found?: LifePlanEvent) => found && clocks([found])[0]?.slice(11);
  expect([clock(eventDueNow(events, wednesday(now))), clock(eventDueNext(events, wednesday(now)))]).toEqual([
    dueNow,
    dueNext,
  ]);
});

// The badge goes by clock numbers: 8:30 to 9:00 are 70 apart.
test.each([
  ['08:00', '08:45', 'upcoming'],
  ['08:30', '09:00', 'upcoming'],
  ['08:29', '09:00', 'plain'],
  ['09:10', '09:00', 'faded'],
  ['09:30', '09:00', 'over'],
])('at %s an event of %s is %s', (now, planned, standing) =>
  expect(standingOf(event(planned), wednesday(now))).toBe(standing),
);

test('an item without a time is never due, past or overdue', () => {
  const timeless = { name: 'rxRegime ', data: [{ type: 'rxRegime', time: null } as PlanEntry] };
  const now = wednesday('12:00');
  expect([eventDueNext([timeless], now), standingOf(timeless, now), isOverdue(timeless, now)]).toEqual([
    undefined,
    'plain',
    false,
  ]);
  expect(dayGoesOn([event('11:00')], now)).toBe(false);
});

test.each([
  ['2024-04-30', 30],
  ['2024-05-01', 1],
  ['2024-05-02', 2],
  // Dated once and for all, it says nothing of today.
  ['2024-05-15', 1],
])('on 1 May a plan dated %s is lived on the %i.', (date, day) => {
  const plan = { dietRegime: [{ time: `${date}T08:30:00+00:00` }] };
  expect(dayOfOwner(plan, wednesday('09:15')).getDate()).toBe(day);
});

test('a meal is logged on the day shown at its written clock, also in the evening', () => {
  expect(loggingTime({ time: at('20:00') }, wednesday('09:15'))).toBe('2024-05-01T20:00:00+05:30');
});

test.each([
  [{ drugType: 'Tablet', drugName: 'A', strength: '500', drugMeasure: 'mg' }, 'Tablet - A 500 mg'],
  [{ drugType: 'Tablet', drugName: 'A', strength: '500', drugMeasure: '0' }, 'Tablet - A'],
  [{ drugType: 'Tablet', drugName: 'A', strength: '0', drugMeasure: 'mg' }, 'Tablet - A mg'],
  [{ drugType: null, drugName: 'A', drugMeasure: ' ' }, 'A'],
  [{ drugType: 'Syrup', drugName: 'B', strength: 5 as unknown as string, drugMeasure: 'ml' }, 'Syrup - B 5 ml'],
])('%j reads %s', (item, text) => expect(medicineRow({ ...item, type: 'rxRegime' })).toBe(text));

test('a remark of 35 characters is cut, one of 34 is not', () => {
  expect(shortened('x'.repeat(34))).toBeUndefined();
  expect(shortened('x'.repeat(35))).toBe(`${'x'.repeat(25)}... `);
});
