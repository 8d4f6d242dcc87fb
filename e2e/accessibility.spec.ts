import axe from 'axe-core';
import type { Page } from '@playwright/test';
import { expect, openAt, people, signIn, test } from './harness';
import { press } from './photographAll';

declare global {
  interface Window {
    axe: typeof axe;
  }
}

/** What axe-core finds in what is in front: the rule, the part of the page, and what is wrong there. */
async function findings(page: Page) {
  // What scrolls can be reached once somebody uses the keys.
  await page.keyboard.press('Tab');
  await page.evaluate(axe.source);
  return page.evaluate(async () => {
    const { violations } = await window.axe.run(
      // What stands in a scale isn't read out: the scale tells its value.
      { exclude: ['[role=slider] *'] },
      // It takes two lines of a control for one word. `unspeakable` looks at names.
      { iframes: false, rules: { 'label-content-name-mismatch': { enabled: false } } },
    );
    return violations.flatMap(({ help, nodes }) =>
      nodes.map(({ html, failureSummary }) => `${help}\n${html}\n${failureSummary}`),
    );
  });
}

/** A single letter is a sign and no word. */
const wordsOf = (text: string): readonly string[] => text.toLowerCase().match(/[\p{L}\p{N}]{2,}/gu) ?? [];

/** Controls that can't be pressed by saying what stands on them, since their names lack words of it. */
async function unspeakable(page: Page) {
  const controls = await page.evaluate(() =>
    [...document.querySelectorAll(':is(a, button, [tabindex="0"])[aria-label]')]
      .filter((control) => !control.closest('[inert], [aria-hidden=true]'))
      .map((control) => ({
        name: control.ariaLabel ?? '',
        inView: [...control.querySelectorAll('[dir=auto]:not([aria-hidden=true])')].map((text) => text.textContent),
      })),
  );
  return controls.flatMap(({ name, inView }) => {
    const missing = inView.filter((text) => !wordsOf(text).every((word) => wordsOf(name).includes(word)));
    return missing.map((text) => `"${text}" stands on a control whose name is "${name}"`);
  });
}

/** Opens each place in turn and asks what is wrong there. */
async function lookAt(page: Page, places: Record<string, () => Promise<unknown>>) {
  for (const [place, open] of Object.entries(places)) {
    await open();
    // What slides in has other colours on its way.
    await page.waitForTimeout(500);
    const look = async () => [...(await findings(page)), ...(await unspeakable(page))];
    // What has only just come gets a second look.
    const found = (await look()).length > 0 ? await look() : [];
    expect.soft(found, place).toEqual([]);
  }
}

test('before somebody has signed in', async ({ page }) => {
  await lookAt(page, {
    'The first page': () => page.goto('/'),
    'The cities': () => press('No thanks')(page),
    'Signing in': () => press(/Chennai/)(page),
  });
});

test("a participant's pages and popups", async ({ page, server }) => {
  test.slow();
  // Before the day begins: what is over is paler.
  await openAt(page, 6);
  await signIn(page, server, people.asha);
  await lookAt(page, {
    Dashboard: () => page.getByText('Welcome, Asha!').waitFor(),
    'What to eat': () => press('Add Food Item')(page),
    'Quick entries': async () => {
      await page.keyboard.press('Escape');
      await press('Quick entries')(page);
    },
    Medicines: () => press('Medicines')(page),
    'A medicine to change': () => press(/^Change Telmisartan/)(page),
    'A challenge': () => press('Back', 'Back', 'Details, Steps together')(page),
    'Its targets': () => page.getByRole('link', { name: 'Daily targets' }).first().click(),
    Progress: () => press('Got it', 'Back', 'Progress', 'Got it')(page),
    'Daily plan': () => press('Daily plan')(page),
    Libraries: () => press('Libraries')(page),
    Chats: () => press(/^Chat/)(page),
    'A chat': async () => {
      await press(/^Meera Krishnan/)(page);
      await page.getByText(/^You can read more/).waitFor();
    },
    Profile: () => press('Back', 'Profile')(page),
  });
});

test("a coach's pages", async ({ page, server }) => {
  await signIn(page, server, people.coach);
  await lookAt(page, {
    Home: () => page.getByRole('button', { name: /^All Patients/ }).waitFor(),
    Patients: () => press(/^All Patients/)(page),
    'A patient': () => press(/^Asha/)(page),
    'Health data': () => press('Health Data')(page),
  });
});
