import { Platform } from 'react-native';
import { requestPermission } from 'react-native-health-connect';
import { healthPlatform } from './index.native';

jest.mock('@kingstinct/react-native-healthkit', () => ({}));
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
