import * as device from '@/platform/device';
import { push } from '@/platform/push';
import { endPushToken, getfirebaseToken, getUserCountry } from './device';

test('a push service that fails gives an empty token', async () => {
  jest.spyOn(console, 'debug').mockImplementation(() => undefined);
  jest.spyOn(push, 'token').mockRejectedValueOnce(new Error('No Play services'));
  expect(await getfirebaseToken()).toBe('');
});

test('a push service that never answers keeps nobody from signing in', async () => {
  jest.useFakeTimers();
  jest.spyOn(push, 'token').mockReturnValueOnce(new Promise(() => undefined));
  const token = jest.fn();
  void getfirebaseToken().then(token);
  await jest.advanceTimersByTimeAsync(5000);
  expect(token).toHaveBeenCalledWith('');
  jest.useRealTimers();
});

test('a token that could not be ended without a connection is ended before the next person gets one', async () => {
  const steps: string[] = [];
  jest.spyOn(push, 'token').mockImplementation(async () => `new ${steps.push('token')}`);
  jest
    .spyOn(push, 'endToken')
    .mockImplementation(async () => void steps.push('end'))
    .mockRejectedValueOnce(new Error('No connection'));
  await expect(endPushToken()).rejects.toThrow();
  for (let time = 0; time < 2; time++) expect(await getfirebaseToken()).toMatch('new');
  expect(steps).toEqual(['end', 'token', 'token']);
});

test.each([
  ['America/Phoenix', 'US'],
  ['Europe/London', 'GB'],
  ['Asia/Kolkata', 'Unknown'],
])('%s lies in %s', (zone, country) => {
  jest.spyOn(device, 'timeZone').mockReturnValueOnce(zone);
  expect(getUserCountry()).toBe(country);
});
