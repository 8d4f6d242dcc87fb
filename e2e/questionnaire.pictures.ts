import type { Page } from '@playwright/test';
import { people } from './harness';
import { photographAll, press } from './photographAll';
import type { Screen, Way } from './photographAll';
import { answer, next, reachDiseaseHistory, tellAboutYou, tellHabitsAndSend } from './questionnaire';

const newcomer = '9000000403';
const longName = 'Annapoorneshwari Venkatanarasimharajuvaripeta Subramaniam';

const ring =
  (taps: number): Way =>
  async (page) => {
    for (let tap = 0; tap < taps; tap++) await next(page);
  };

const inOrder =
  (...ways: Way[]): Way =>
  async (page) => {
    for (const way of ways) await way(page);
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

const about = inOrder(ring(1), named('Pia Demo'));
const lifestyle = inOrder(about, ring(1));
const upToSteps = inOrder(lifestyle, choose('Moderate', 'Yoga'));
const upToSleep = inOrder(upToSteps, choose('4k-6k', 'Evening', 'Veg', '1,750-2,000'));
const diabetes = inOrder(reachDiseaseHistory, choose('Diabetic (T2)'));

const toReveal = inOrder(choose('None of the above or Don`t know'), tellHabitsAndSend);
const reveal = inOrder(reachDiseaseHistory, toReveal);
const refusal = (...conditions: string[]) => inOrder(reachDiseaseHistory, (page: Page) => answer(page, ...conditions));

/** Every step, each kind of field, each page of the reveal and both refusals. */
const ways: Record<string, Way> = {
  welcome: async () => undefined,
  name: ring(1),
  'no-answer': ring(2),
  'body-mass': about,
  'long-name': inOrder(ring(1), named(longName)),
  'change-height': inOrder(about, press('Change 168cm')),
  'change-weight': inOrder(about, press('Change 65KG')),
  'change-birth': inOrder(about, press(/^Change \d+-\w+-1975/)),
  'change-mobile': inOrder(about, press('Change +919000000403')),
  country: inOrder(about, press('Change +919000000403'), (page) =>
    page.getByRole('combobox', { name: /Country/ }).click(),
  ),
  fitness: lifestyle,
  exercise: inOrder(lifestyle, choose('Moderate')),
  steps: upToSteps,
  calories: inOrder(upToSteps, choose('4k-6k', 'Evening', 'Veg')),
  sleep: upToSleep,
  source: inOrder(upToSleep, ring(1)),
  clinic: inOrder(upToSleep, ring(2)),
  conditions: reachDiseaseHistory,
  duration: diabetes,
  complications: inOrder(diabetes, choose('2-10 years'), (page) =>
    page.getByRole('checkbox', { name: 'Other Conditions' }).click(),
  ),
  hba1c: inOrder(diabetes, choose('2-10 years', 'Neuropathy')),
  pressure: inOrder(reachDiseaseHistory, choose('Pre-hypertensive')),
  covid: inOrder(reachDiseaseHistory, choose('Recovering from Covid-19')),
  medication: inOrder(reachDiseaseHistory, choose('None of the above or Don`t know')),
  diagnosis: reveal,
  'diagnosis-long-name': inOrder((page) => reachDiseaseHistory(page, longName), toReveal),
  assessment: inOrder(reveal, press('View Assessment')),
  'daily-goals': inOrder(reveal, press('View Assessment', 'View Goals'), (page) => page.waitForTimeout(4000)),
  'vital-goals': inOrder(reveal, press('View Assessment', 'View Goals', 'Continue to View Your Goals'), (page) =>
    page.waitForTimeout(2000),
  ),
  'first-dashboard': inOrder(
    reveal,
    press('View Assessment', 'View Goals', 'Continue to View Your Goals', 'Begin Your Quorvellin Journey'),
  ),
  'made-at-second-asking': inOrder(
    reachDiseaseHistory,
    async (page) => {
      const path = '/onboarding_v2/v2/lifeplan/eligibility/content';
      await page.request.post(new URL('/test/faults', page.url()).href, { data: { path } });
    },
    toReveal,
  ),
  'refused-for-health': inOrder(
    refusal('Hypertensive'),
    choose('2-10 years'),
    (page) => answer(page, 'Renal event', 'Cardiac event'),
    ring(1),
    tellHabitsAndSend,
  ),
  'refused-for-covid': inOrder(refusal('Recovering from Covid-19'), choose('No'), tellHabitsAndSend),
};

const screens: Record<string, Screen> = {
  ...Object.fromEntries(Object.entries(ways).map(([name, way]) => [name, { mobile: newcomer, way }])),
  'of-risk-assessment': { mobile: people.withoutPlan, way: inOrder(press('Unlock Now'), ring(1)) },
  'indigo-edition': { mobile: '9000000521', way: ring(1) },
  'indigo-lifestyle': { mobile: '9000000521', way: ring(4) },
  'partner-with-profile': { mobile: '9000000522', way: ring(5) },
  'travel-partner': { mobile: '9000000523', way: ring(1) },
};

photographAll(Object.fromEntries(Object.entries(screens).map(([name, screen]) => [`questionnaire-${name}`, screen])));
