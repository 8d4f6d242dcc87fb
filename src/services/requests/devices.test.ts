import { sendLog } from '../errorLog';
import { setDevicePriorityList, submitHealthReadings } from './devices';

jest.mock('../errorLog', () => ({ sendLog: jest.fn(), logErrorToConsole: jest.fn() }));

const batch = { pastDate: '2026-01-05T00:00:00.000Z', currentDate: '2026-01-05T10:00:00.000Z' };

test.each([
  ['apple healthkit Api Error', () => submitHealthReadings(batch, 'asha')],
  ['Health Data Submit Api Error', () => submitHealthReadings({ ...batch, source: 'healthConnect' }, 'asha')],
  ['deivelist priority  Api Error', () => setDevicePriorityList([])],
])('without a connection "%s" is logged', async (title, send) => {
  jest.spyOn(global, 'fetch').mockRejectedValue(new TypeError('Network request failed'));
  expect((await send()).ok).toBe(false);
  expect(sendLog).toHaveBeenLastCalledWith(title, { error: expect.any(String) });
});
