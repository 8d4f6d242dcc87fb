/*
 * Checks on which date a planned dinner is logged when it is opened at one o'clock at night. A
 * small page opens the dinner through `useOpenEvent` and shows the meal chooser with the time that
 * `useMeal` gives. The test reads the date from the store after opening, and again after another
 * meal is chosen.
 */
import { screen } from '@testing-library/react-native';
import { Button } from '@/components/Button';
import type { LifePlanEvent } from '@/domain/day/lifePlanDay';
import { AddTypeModal } from '@/shared/food/AddTypeModal';
import { useMeal } from '@/shared/food/useMeal';
import { store } from '@/store';
import { addProfileDetails } from '@/store/actions';
import { connectAppAs, people, testServer } from '../../../server/testing';
import { press, showScreen } from '../../../tests/showScreen';
import { useOpenEvent } from './openEvent';

const server = testServer();
/**
 * Months count from 0, so 2 is March.
 */
const today = new Date(2026, 2, 5);
/**
 * The date inside `time` is in January, yet the test expects days in March: the entry lends its
 * hour, not its date.
 */
const dinner: LifePlanEvent = {
  name: 'dietRegime 19:30',
  data: [{ type: 'dietRegime', mealType: 'Dinner', time: '2026-01-01T19:30:00+00:00' }] as LifePlanEvent['data'],
};

function Page({ day }: { day?: Date }) {
  const openEvent = useOpenEvent();
  const [{ time }] = useMeal();
  return (
    <>
      <Button label="Open" onPress={() => openEvent(dinner, { day })} />
      <AddTypeModal showTypeModal date={time} handleModal={() => undefined} />
    </>
  );
}

/**
 * The day of the month, in local time, of the meal the store holds now.
 */
const logged = () => new Date(String(store.getState().foodLibrary.addFoodType.time)).getDate();

// Not yet asleep at one o'clock, people have dinner behind them, unless they have chosen a day's plan.
test.each([
  ['no day chosen', 4, undefined],
  ['today chosen', 5, today],
])('in the night, with %s, dinner and the meal chosen after it are of March %i', async (_, date, day) => {
  // The clock starts at 01:00 on March 5 and goes on by itself, since the awaited steps below
  // would otherwise wait on timers that stand still.
  jest.useFakeTimers({ now: new Date(2026, 2, 5, 1), advanceTimers: true });
  await connectAppAs(server.app, people.asha);
  store.dispatch(addProfileDetails({ id: 'participant-asha', email: 'asha@tavo.example', role: 'user' }));
  await showScreen(() => <Page day={day} />);
  await press('Open');
  expect(logged()).toBe(date);
  await screen.findByRole('button', { name: /^Bed Time/ });
  // Choosing another meal must keep the date: with no day chosen, it stays March 4 and does not
  // jump to the 5th.
  await press(/^Bed Time/);
  expect(logged()).toBe(date);
  jest.useRealTimers();
  jest.restoreAllMocks();
});
