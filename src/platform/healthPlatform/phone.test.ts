import { queryCorrelationSamples } from '@kingstinct/react-native-healthkit';
import { Platform } from 'react-native';
import { requestPermission } from 'react-native-health-connect';
import { healthPlatform } from './index.native';

jest.mock('@kingstinct/react-native-healthkit', () => ({ queryCorrelationSamples: jest.fn() }));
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
