import { changesUnderWay } from './changesUnderWay';
import { endSession } from './session';

test('lists wait for changes, but not for those of somebody who has signed out', async () => {
  const changes = changesUnderWay();
  const ended = jest.fn();
  const wait = async () => {
    ended.mockClear();
    void changes.arrived().then(ended);
    await new Promise((resolve) => setTimeout(resolve, 5));
  };
  changes.add(new Promise(() => undefined));
  await wait();
  expect(ended).not.toHaveBeenCalled();
  await endSession();
  await wait();
  expect(ended).toHaveBeenCalled();

  let arrive = () => {};
  changes.add(new Promise<void>((resolve) => (arrive = resolve)));
  await wait();
  expect(ended).not.toHaveBeenCalled();
  arrive();
  await wait();
  expect(ended).toHaveBeenCalled();
});
