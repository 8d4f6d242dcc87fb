import { screen } from '@testing-library/react-native';
import { subDays } from 'date-fns/subDays';
import { useState } from 'react';
import { Button } from '@/components/Button';
import { store } from '@/store';
import { addProfileDetails } from '@/store/actions';
import { connectAppAs, people, testServer } from '../../../server/testing';
import { press, showScreen } from '../../../tests/showScreen';
import { DailyFoodView } from './DailyFoodView';

const server = testServer();
afterEach(() => jest.restoreAllMocks());

const today = new Date(2024, 2, 5, 14);
const fail = (path: string) =>
  server.app.inject({ method: 'POST', url: '/test/faults', payload: { path, status: 503, times: 1 } });
const log = (dietObjectId: string) =>
  fetch('/diet_v2/v2/user', {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify([
      { userId: 'participant-asha', dietGroup: 'Lunch', dietObjectId, insertedFor: today, quantity: 1, size: 'Katori' },
    ]),
  });

function Days() {
  const [day, setDay] = useState(today);
  return (
    <>
      <Button label="The day before" onPress={() => setDay(subDays(day, 1))} />
      <DailyFoodView date={day} />
    </>
  );
}

beforeEach(async () => {
  await connectAppAs(server.app, people.asha);
  store.dispatch(addProfileDetails({ id: 'participant-asha', email: 'asha@tavo.example', role: 'user' }));
  await log('dish-curd');
  await showScreen(Days);
  await screen.findByText('Curd');
});

it("never shows a day's food under another one, and says when that one can't be had", async () => {
  await fail('/diet_v2/user/data');
  await press('The day before');
  await screen.findByText("The food of this day couldn't be loaded.");
  expect(screen.queryByText('Curd')).toBeNull();
  expect(screen.queryByText('No records')).toBeNull();
  await press('Try again');
  await screen.findByText('No records');
});

it('keeps an entry that the server refuses to delete', async () => {
  await fail('/diet_v2/user/participant-asha');
  await press('More for Curd');
  await press('Delete');
  await screen.findByText('The server is having a bad moment.');
  expect(screen.getByText('Curd')).toBeTruthy();
  await press('More for Curd');
  await press('Delete');
  await screen.findByText('Curd deleted successfully');
  await screen.findByText('No records');
});
