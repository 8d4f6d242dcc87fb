import { button, expect, people, signIn, test } from './harness';

test('a step challenge, from joining to the ranking of one that runs', async ({ page, server }) => {
  await signIn(page, server, people.asha);
  await button(page, 'Details, Steps together').click();
  await page.getByRole('link', { name: 'Daily targets' }).first().click();
  // Each of its thirty days has a target, the last one too.
  await expect(page.getByText('8,000', { exact: true })).toHaveCount(30);
  await button(page, 'Got it').press('Enter');
  await button(page, 'Join the challenge').click();
  await expect(page.getByText('Congratulations!')).toBeVisible();
  await button(page, 'Got it').press('Enter');
  await expect(button(page, /^Leaderboard, /)).toHaveCount(2);
  await button(page, 'Leaderboard, Monsoon walk').click();
  await expect(page.getByText('You', { exact: true })).toBeVisible();
  await button(page, /^1, /).click();
  await expect(page.getByText('Challenge Stats')).toBeVisible();
});

test('an answer to the question of the week stands in the chat', async ({ page, server }) => {
  await signIn(page, server, people.asha);
  await button(page, 'Question of the week').click();
  await page.getByRole('textbox', { name: 'Your answer' }).fill('Lunch: dal and beans');
  await server.fault({ path: '/microservice_v3/quizMessage', lose: true });
  await button(page, 'Send').click();
  await expect(page.getByText('Please check your network connection')).toBeVisible();
  await button(page, 'Send').click();
  await expect(page.getByText('Lunch: dal and beans')).toHaveCount(1);
});

test('a weight challenge wants all answers', async ({ page, server }) => {
  await signIn(page, server, '9000000206');
  await button(page, 'Register, Lighter together').click();
  await button(page, 'Submit').click();
  await expect(page.getByText('Hold on!')).toBeVisible();
  await button(page, 'Close').press('Enter');
  for (const [name, choice] of [
    [/^Preferred day/, 'Tuesday'],
    [/^Can we share/, 'No'],
    [/^How did you hear/, 'health Coach'],
    [/^Your coach/, 'Anita Joseph'],
  ] as const) {
    await page.getByRole('combobox', { name }).click();
    await page.getByRole('radio', { name: choice }).click();
  }
  await server.fault({ path: '/microservice_v3/challenge/userChallengeMapV2', lose: true });
  await button(page, 'Submit').click();
  await expect(page.getByText('Registration Successful')).toBeVisible();
  await expect(page.getByText(/^Failed to register/)).toHaveCount(0);
  await button(page, 'Back to Home').press('Enter');
  await expect(button(page, 'Leaderboard, Lighter together')).toBeVisible();
});

test('a food challenge leads to the nutritionist, from its card and from its page', async ({ page, server }) => {
  await page.setViewportSize({ width: 320, height: 568 });
  await signIn(page, server, '9000000202');
  // Where there is little room for them, the dates get smaller and aren't cut.
  const dates = page.getByText(/^Five colours a day/);
  await expect.poll(() => dates.evaluate((text) => text.scrollWidth <= text.clientWidth)).toBe(true);
  await expect(button(page, 'Know more, The colourful plate')).toBeVisible();
  await button(page, 'Chat, The colourful plate').click();
  await expect(page.getByText('Arjun Nair').filter({ visible: true }).first()).toBeVisible();
  await button(page, 'Back').click();
  await button(page, 'Know more, The colourful plate').click();
  await button(page, 'Start Chat with Nutritionist').click();
  await expect(page.getByText('Arjun Nair').filter({ visible: true }).first()).toBeVisible();
});

test('what could not be loaded is told and tried again; links lead outside', async ({ page, server }) => {
  await signIn(page, server, people.asha);
  await server.fault({ path: '/microservice_v3/challenge/findChallenge', status: 500 });
  await button(page, 'Details, Steps together').click();
  await expect(page.getByText("This challenge couldn't be loaded.")).toBeVisible();
  await expect(button(page, 'Join the challenge')).toBeHidden();
  await button(page, 'Try again').click();
  await expect(page.getByText('Rules of challenge')).toBeVisible();
  const opened = page.waitForEvent('popup');
  await page.getByRole('link', { name: 'Read more' }).click();
  expect((await opened).url()).toContain('/site/steps');
  await button(page, 'Back').click();

  await server.fault({ path: '/microservice_v3/challenge/challengeRanking', drop: true });
  await button(page, 'Details, Monsoon walk').click();
  await page.getByRole('tab', { name: 'FAQ' }).click();
  await button(page, 'Leaderboard').click();
  await expect(page.getByText("The leaderboard couldn't be loaded.")).toBeVisible();
  await button(page, 'Try again').click();
  await expect(page.getByText('You', { exact: true })).toBeVisible();
  // Whoever comes back from the rules finds the ranking as it was.
  await server.fault({ path: '/microservice_v3/challenge/challengeRanking', hang: true });
  await button(page, 'Check Rules').click();
  await expect(page.getByText('Rules of challenge').filter({ visible: true })).toBeVisible();
  await button(page, 'Back').click();
  await expect(button(page, /^1, /)).toBeVisible();
});

test('without its details a weight challenge is registered for all the same, with the coach of the last answer', async ({
  page,
  server,
}) => {
  const choose = async (name: RegExp, choice: string) => {
    await page.getByRole('combobox', { name }).click();
    await page.getByRole('radio', { name: choice }).click();
  };
  await signIn(page, server, '9000000206');
  await server.fault({ path: '/microservice_v3/challenge/findChallenge', status: 500 });
  await button(page, 'Register, Lighter together').click();
  await choose(/^Preferred day/, 'Tuesday');
  await choose(/^Can we share/, 'Yes');
  await choose(/^How did you hear/, 'health Coach');
  await choose(/^Your coach/, 'Anita Joseph');
  await choose(/^How did you hear/, 'nutritionist');
  await button(page, 'Submit').click();
  await expect(page.getByText('Hold on!')).toBeVisible();
  await button(page, 'Close').press('Enter');
  await choose(/^Your coach/, 'Arjun Nair');
  const sent = page.waitForRequest(/userChallengeMapV2/);
  await button(page, 'Submit').click();
  expect((await sent).url()).toContain('/lighter-together/participant-kavya');
  expect((await sent).postDataJSON()).toMatchObject({ coachType: 'nutritionist', coachName: 'Arjun Nair' });
  await expect(page.getByText('Registration Successful')).toBeVisible();
});
