import { people, signIn } from '../e2e/harness';
import { framesOf, measureApp, middle, slowDown } from './slowPhone';

/**
 * The ranking of a challenge, in a browser slowed down to a modest phone: how long one of 50 and one of 5,000
 * take to open, how evenly the long one scrolls, and how long somebody's days take.
 */

const DAY = 24 * 60 * 60 * 1000;
const TRIES = 5;

function rankingOf(many: number) {
  const days = Array.from({ length: 9 }, (_, place) => new Date(Date.now() - (9 - place) * DAY).toISOString());
  const otherParticipants = Array.from({ length: many }, (_, place) => ({
    name: `Walker ${place + 1}`,
    userImage: null,
    totalStepsTaken: 9 * (12_000 - place),
    steps: days.map((date) => ({ date, stepsTaken: 12_000 - place })),
  }));
  return {
    stepResponse: { participantRank: 7, dropdownCLick: true, dailyStepMinCount: 6000, otherParticipants },
    weightResponse: {},
  };
}

void measureApp(async (browser, server) => {
  const context = await browser.newContext({ baseURL: server.url, viewport: { width: 375, height: 812 } });
  const page = await context.newPage();
  let ranking = '';
  await page.route('**/challengeRanking/V2**', (route) =>
    route.fulfill({ contentType: 'application/json', body: ranking }),
  );
  await signIn(page, server, people.asha);
  const press = (name: string | RegExp) => page.getByRole('button', { name }).filter({ visible: true }).last().click();
  const firstRow = page.getByText('Walker 1', { exact: true }).filter({ visible: true });
  await page.getByRole('button', { name: 'Leaderboard' }).first().scrollIntoViewIfNeeded();
  await slowDown(page);

  for (const many of [50, 5000]) {
    ranking = JSON.stringify(rankingOf(many));
    const delays: number[] = [];
    // The first time also loads the page's code.
    for (let time = 0; time <= TRIES; time++) {
      const start = performance.now();
      await press('Leaderboard');
      await firstRow.waitFor();
      if (time > 0) delays.push(performance.now() - start);
      if (time < TRIES) await press('Back');
      await page.waitForTimeout(500);
    }
    const answered = await page.evaluate(async () => {
      const begin = performance.now();
      await (await fetch('/microservice_v3/challenge/challengeRanking/V2')).json();
      return performance.now() - begin;
    });
    const [opened, loaded] = [middle(delays), answered].map(Math.round);
    console.log(`a ranking of ${many}: opens within ${opened} ms, of which its answer takes ${loaded} ms`);
    if (many === 5000) {
      console.log(`it scrolls: ${await framesOf(page)}`);
      const start = performance.now();
      await press(/^\d+, Walker/);
      await page.getByText('Challenge Stats').waitFor();
      console.log(`somebody's days: show after ${Math.round(performance.now() - start)} ms`);
    }
    await press('Back').catch(() => undefined);
  }
});
