import { people } from './harness';
import { photographAll, press } from './photographAll';
import type { Way } from './photographAll';
import { banner, waysToWeigh as hub } from './waysToWeigh';

const kavya = '9000000206';
const grace = '9000000205';
const isha = '9000000202';

const after =
  (way: Way, text: string | RegExp, ...names: (string | RegExp)[]): Way =>
  async (page) => {
    await way(page);
    await page.getByText(text).first().waitFor({ timeout: 20_000 });
    await press(...names)(page);
  };
const bca = 'Log via PowerMax BCA - 150';
const quenby = 'Log via Quenby';
const weighing = (address: string, ...names: string[]) => hub(address, bca, /SICTECH_BLE$/, 'Track Weight', ...names);
/** The last weighing on a scale that knows all figures. */
const opened =
  (name: string | RegExp): Way =>
  async (page) => {
    await page.goto('/');
    await press(banner, 'View History')(page);
    await page
      .getByRole('button', { name: /^Details of .*08:00 PM/ })
      .first()
      .click();
    const row = page.getByRole('button', { name });
    await row.scrollIntoViewIfNeeded();
    await row.click();
    await page
      .getByText(/^(Low|Ideal)$/)
      .last()
      .scrollIntoViewIfNeeded();
  };

interface Drawn {
  memoizedProps?: { value?: { navigation?: { navigate?: (route: string) => void } } };
  child?: Drawn;
  sibling?: Drawn;
}

/** Nothing in the app leads to the pages that try a scale out: what is drawn is searched for its navigation. */
const unlinked =
  (route: string, ...names: (string | RegExp)[]): Way =>
  async (page) => {
    await page.evaluate((name) => {
      const root = document.querySelector('#root') as unknown as Record<string, Drawn>;
      const waiting = Object.keys(root).flatMap((key) => (key.startsWith('__reactContainer') ? root[key] : []));
      for (let drawn = waiting.pop(); drawn; drawn = waiting.pop()) {
        const navigation = drawn.memoizedProps?.value?.navigation;
        if (navigation?.navigate) return navigation.navigate(name);
        waiting.push(...[drawn.sibling, drawn.child].flatMap((next) => next ?? []));
      }
    }, route);
    await press(...names)(page);
  };

photographAll({
  'weight-hub': { mobile: kavya, way: hub('/') },
  'weight-hub-indigo': { mobile: isha, way: hub('/') },
  'weight-method': { mobile: kavya, way: hub('/', `How this scale works: ${quenby}`) },
  'weight-no-bridge': { mobile: kavya, way: hub('/?bridge=none', quenby) },
  'weight-refused': { mobile: kavya, way: hub('/?platform=android&bluetooth=refused', bca) },
  'weight-scales': { mobile: kavya, way: hub('/', bca, /SICTECH_BLE$/, 'Menu of SICTECH_BLE') },
  'weight-searching': { mobile: kavya, way: hub('/?scale=none', bca, /^Pair New Devices/) },
  'weight-none-near': { mobile: kavya, way: after(hub('/?scale=none', bca, /^Pair New Devices/), 'Oops!') },
  'weight-found': { mobile: kavya, way: after(hub('/', bca, /^Pair New Devices/), 'New Devices') },
  'weight-stand': { mobile: kavya, way: weighing('/') },
  'weight-measuring': { mobile: kavya, way: after(weighing('/'), 'Measuring your weight...') },
  'weight-measured': { mobile: kavya, way: after(weighing('/'), '71.2 kg') },
  'weight-cheer': { mobile: kavya, way: after(hub('/', quenby), 'Save', 'Save') },
  'weight-failed': { mobile: kavya, way: after(hub('/?scale=lost', quenby), /^Oops!/) },
  'weight-details': { mobile: kavya, way: after(hub('/', quenby), 'Save', 'Save', 'Close') },
  'weight-bmi': { mobile: kavya, way: opened(/^BMI/) },
  'weight-muscle': { mobile: kavya, way: opened(/^Muscle mass \d/) },
  'weight-water': { mobile: kavya, way: opened(/^Body water/) },
  'weight-visceral': { mobile: kavya, way: opened(/^Visceral/) },
  'weight-trial': {
    mobile: kavya,
    way: after(after(unlinked('Devices', /^Scan Bluetooth/), /^Device Name/, 'Get Data'), /^Body age/),
  },
  'weight-trial-settings': {
    mobile: kavya,
    way: async (page) => {
      await unlinked('QuenbySettings')(page);
      await page.getByRole('checkbox', { name: 'Male', exact: true }).click();
    },
  },
  'weight-trial-bridge': {
    mobile: kavya,
    way: after(unlinked('QuenbySettings', 'Quenby Version 2'), /^Body BMI : \d/),
  },
  'weight-history': { mobile: kavya, way: press(banner, 'View History') },
  'weight-history-pounds': { mobile: grace, way: press(banner, 'View History') },
  'weight-details-pounds': { mobile: grace, way: press(banner, 'Last Entry') },
  'weight-details-indigo': { mobile: isha, way: press(banner, 'Last Entry') },
  'weight-history-coach': { mobile: people.coach, way: press(/^All Patients/, /^Asha/, 'Health Data', 'View History') },
});
