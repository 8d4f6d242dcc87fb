import type { Page } from '@playwright/test';
import { people } from './harness';
import { photographAll, press, then } from './photographAll';
import type { Screen, Way } from './photographAll';
import { answer, next, reachDiseaseHistory, tellAboutYou, tellHabitsAndSend } from './questionnaire';

const newcomer = '9000000403';
const longName = 'Annapoorneshwari Venkatanarasimharajuvaripeta Subramaniam';

const ring =
  (taps: number): Way =>
  async (page) => {
    for (let tap = 0; tap < taps; tap++) await next(page);
  };

const choose =
  (...choices: string[]): Way =>
  async (page) => {
    for (const choice of choices) await answer(page, choice);
  };

const named =
  (name: string): Way =>
  (page) =>
    tellAboutYou(page, name);

const about = then(ring(1), named('Pia Demo'));
const lifestyle = then(about, ring(1));
const upToSteps = then(lifestyle, choose('Moderate', 'Yoga'));
const upToSleep = then(upToSteps, choose('4k-6k', 'Evening', 'Veg', '1,750-2,000'));
const diabetes = then(reachDiseaseHistory, choose('Diabetic (T2)'));

const toReveal = then(choose('None of the above or Don`t know'), tellHabitsAndSend);
const reveal = then(reachDiseaseHistory, toReveal);
const refusal = (...conditions: string[]) => then(reachDiseaseHistory, (page: Page) => answer(page, ...conditions));

/** Every step, each kind of field, each page of the reveal and both refusals. */
const ways: Record<string, Way> = {
  welcome: async () => undefined,
  name: ring(1),
  'no-answer': ring(2),
  'body-mass': about,
  'long-name': then(ring(1), named(longName)),
  'change-height': then(about, press('Change 168cm')),
  'change-weight': then(about, press('Change 65KG')),
  'change-birth': then(about, press(/^Change \d+-\w+-1975/)),
  'change-mobile': then(about, press('Change +919000000403')),
  country: then(about, press('Change +919000000403'), (page) =>
    page.getByRole('combobox', { name: /Country/ }).click(),
  ),
  fitness: lifestyle,
  exercise: then(lifestyle, choose('Moderate')),
  steps: upToSteps,
  calories: then(upToSteps, choose('4k-6k', 'Evening', 'Veg')),
  sleep: upToSleep,
  source: then(upToSleep, ring(1)),
  clinic: then(upToSleep, ring(2)),
  conditions: reachDiseaseHistory,
  duration: diabetes,
  complications: then(diabetes, choose('2-10 years'), (page) =>
    page.getByRole('checkbox', { name: 'Other Conditions' }).click(),
  ),
  hba1c: then(diabetes, choose('2-10 years', 'Neuropathy')),
  pressure: then(reachDiseaseHistory, choose('Pre-hypertensive')),
  covid: then(reachDiseaseHistory, choose('Recovering from Covid-19')),
  medication: then(reachDiseaseHistory, choose('None of the above or Don`t know')),
  diagnosis: reveal,
  'diagnosis-long-name': then((page) => reachDiseaseHistory(page, longName), toReveal),
  assessment: then(reveal, press('View Assessment')),
  'daily-goals': then(reveal, press('View Assessment', 'View Goals'), (page) => page.waitForTimeout(4000)),
  'vital-goals': then(reveal, press('View Assessment', 'View Goals', 'Continue to View Your Goals'), (page) =>
    page.waitForTimeout(2000),
  ),
  'first-dashboard': then(
    reveal,
    press('View Assessment', 'View Goals', 'Continue to View Your Goals', 'Begin Your Quorvellin Journey'),
  ),
  'made-at-second-asking': then(
    reachDiseaseHistory,
    async (page) => {
      const path = '/onboarding_v2/v2/lifeplan/eligibility/content';
      await page.request.post(new URL('/test/faults', page.url()).href, { data: { path } });
    },
    toReveal,
  ),
  'refused-for-health': then(
    refusal('Hypertensive'),
    choose('2-10 years'),
    (page) => answer(page, 'Renal event', 'Cardiac event'),
    ring(1),
    tellHabitsAndSend,
  ),
  'refused-for-covid': then(refusal('Recovering from Covid-19'), choose('No'), tellHabitsAndSend),
};

const screens: Record<string, Screen> = {
  ...Object.fromEntries(Object.entries(ways).map(([name, way]) => [name, { mobile: newcomer, way }])),
  'of-risk-assessment': { mobile: people.withoutPlan, way: then(press('Unlock Now'), ring(1)) },
  'indigo-edition': { mobile: '9000000521', way: ring(1) },
  'indigo-lifestyle': { mobile: '9000000521', way: ring(4) },
  'partner-with-profile': { mobile: '9000000522', way: ring(5) },
  'travel-partner': { mobile: '9000000523', way: ring(1) },
};

photographAll(Object.fromEntries(Object.entries(screens).map(([name, screen]) => [`questionnaire-${name}`, screen])));
