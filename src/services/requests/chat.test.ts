import { connectAppAs, people, testServer } from '../../../server/testing';
import { getConversations, setStar } from './chat';

const server = testServer();
const coach = 'coach-meera';

const starred = async () => {
  const answer = await getConversations(coach, { starred: true, unread: false, sortByUserUpdatedAt: true });
  return answer.ok ? answer.body.map(({ name }) => name) : [];
};

it('a star that is set twice, here or on another device, is there', async () => {
  await connectAppAs(server.app, people.coach);
  const set = (wanted: boolean) => setStar(coach, 'participant-asha-coach-meera', wanted);
  await Promise.all([set(true), set(true)]);
  expect(await starred()).toContain('Asha Raman');
  await set(true);
  expect(await starred()).toContain('Asha Raman');
  await set(false);
  expect(await starred()).not.toContain('Asha Raman');
});
