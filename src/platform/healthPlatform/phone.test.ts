import {
  queryCorrelationSamples,
  queryQuantitySamples,
  queryStatisticsCollectionForQuantity,
} from '@kingstinct/react-native-healthkit';
import { Platform } from 'react-native';
import { requestPermission } from 'react-native-health-connect';
import { healthPlatform } from './index.native';

jest.mock('@kingstinct/react-native-healthkit', () => ({
  queryCorrelationSamples: jest.fn(),
  queryQuantitySamples: jest.fn(),
  queryStatisticsCollectionForQuantity: jest.fn(),
}));
jest.mock('react-native-health-connect', () => ({
  initialize: async () => true,
  getGrantedPermissions: async () => [],
  requestPermission: jest.fn(),
}));

test('only somebody who refuses everything gives no access', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  jest.mocked(requestPermission).mockResolvedValueOnce([{ accessType: 'read', recordType: 'Steps' }]);
  await healthPlatform.askForAccess({ again: true });
  jest.mocked(requestPermission).mockResolvedValueOnce([]);
  await expect(healthPlatform.askForAccess({ again: true })).rejects.toThrow();
});

test.each([
  ['mmHg', 121, 80],
  ['kPa', 16.1, 10.7],
])('blood pressure in %s arrives in mmHg', async (unit, systolic, diastolic) => {
  const [startDate, endDate] = [new Date(0), new Date(1)];
  const sample = (kind: string, quantity: number) => ({
    quantityType: `HKQuantityTypeIdentifierBloodPressure${kind}`,
    quantity,
    unit,
  });
  const objects = [sample('Diastolic', diastolic), sample('Systolic', systolic)];
  jest.mocked(queryCorrelationSamples).mockResolvedValueOnce([{ startDate, endDate, objects } as never]);
  const [pair] = await healthPlatform.readSamples('bloodPressure', '2026-03-05', '2026-03-06');
  expect(pair).toMatchObject({ systolic: 121, diastolic: 80 });
});

test('steps are those that Apple has counted once, well within their day and without what was typed in', async () => {
  const at = (hour: number, minute = 0) => new Date(2026, 2, 5, hour, minute);
  const hour = (from: number, quantity: number) => ({
    startDate: at(from),
    endDate: at(from + 1),
    sumQuantity: { unit: 'count', quantity },
    sources: [],
  });
  const sample = (minute: number, quantity: number, metadata = {}) => ({
    startDate: at(9, minute),
    quantity,
    metadata,
  });
  jest.mocked(queryStatisticsCollectionForQuantity).mockResolvedValueOnce([hour(0, 40), hour(9, 1700)]);
  const samples = [sample(5, 1200), sample(6, 1190), sample(30, 500, { HKWasUserEntered: true })];
  jest.mocked(queryQuantitySamples).mockResolvedValueOnce(samples as never);
  const steps = await healthPlatform.readSamples('walking', at(0).toISOString(), at(23).toISOString());
  expect(steps.map(({ value, startDate }) => [value, startDate])).toEqual([
    [40, at(0, 30).toISOString()],
    [1200, at(9, 30).toISOString()],
  ]);
});
