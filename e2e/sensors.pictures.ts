import { people } from './harness';
import { photographAll, press } from './photographAll';
import type { Way } from './photographAll';

const at =
  (address: string, ...names: (string | RegExp)[]): Way =>
  async (page) => {
    await page.goto(address);
    await press(...names)(page);
  };

photographAll({
  'sensor-activate': { mobile: people.asha, way: at('/?platform=android&nfc', 'Activate your Sensor') },
  'sensor-scan': { mobile: '9000000202', way: at('/?platform=android&nfc', 'Scan Sensor') },
  'sensor-value': {
    mobile: '9000000202',
    way: async (page) => {
      await at('/?platform=android&nfc&sensor=5000&glucose=65', 'Scan Sensor')(page);
      // The dashboard beneath has a button of the same name.
      await page.getByRole('dialog').getByRole('button', { name: 'Know more' }).click();
    },
  },
  'sensor-off': { mobile: '9000000202', way: at('/?platform=android&nfc=off', 'Scan Sensor') },
  'health-details': { mobile: people.asha, way: at('/?platform=android', 'About the health platform') },
  settings: {
    mobile: people.asha,
    way: async (page) => {
      await at('/?platform=android', 'About the health platform')(page);
      await page.getByRole('link', { name: 'Tap here' }).click();
      await press('Blood Glucose')(page);
    },
  },
  'settings-iphone': {
    mobile: '9000000206',
    way: async (page) => {
      await at('/?platform=ios', 'Update Health Summary')(page);
      await page.getByText('Track your sleep time.').click();
      await press('Change source')(page);
    },
  },
});
