import { button, expect, people, signIn, test } from './harness';
import { answer, next, reachDiseaseHistory, tellAboutYou, tellHabitsAndSend, tellLifestyle } from './questionnaire';

const newcomer = '9000000403';
const create = '/onboarding_v2/v2/lifeplan/create';

test.beforeEach(() => test.setTimeout(90_000));

test('somebody without a plan answers the questions, sees the plan and begins with it', async ({ page, server }) => {
  await signIn(page, server, newcomer);
  await expect(page.getByText('Let’s begin the process of creating your "Life Plan!"')).toBeVisible();
  await next(page);
  await next(page);
  await expect(page.getByText('Please provide your answer')).toBeVisible();
  await button(page, 'Ok').click();
  await tellAboutYou(page);
  await expect(page.getByText('Your Body Mass Index (BMI) is 23.0 and you are healthy.')).toBeVisible();

  await button(page, 'Change Pia Demo').click();
  await page.getByRole('textbox', { name: 'Full name' }).fill('Pia Maria Demo');
  await next(page);
  await expect(button(page, 'Change Pia Maria Demo')).toBeVisible();
  // A walk would be quicker than the phone's storage.
  await expect.poll(() => page.evaluate(() => localStorage.getItem('root'))).toContain('Pia Maria Demo');
  await page.reload();
  await next(page);
  await expect(button(page, 'Change Pia Maria Demo')).toBeVisible();
  await expect(button(page, 'Change 168cm')).toBeVisible();
  await next(page);

  await tellLifestyle(page);
  await expect(page.getByText('your sleep of 8 hours is in the top 10 percentile.')).toBeVisible();
  await button(page, /^Change .*AM/).click();
  const hour = page.getByRole('slider', { name: 'Wake Up Time: hour' });
  await expect(async () => {
    if ((await hour.getAttribute('aria-valuetext')) === '07') await hour.press('ArrowUp');
    await expect(hour).toHaveAttribute('aria-valuetext', '06', { timeout: 500 });
  }).toPass();
  await button(page, 'Back').click();
  await expect(page.getByText('Step 1 of 3')).toBeVisible();
  await next(page);
  await expect(hour).toHaveAttribute('aria-valuetext', '06');
  await next(page);
  await expect(page.getByText(/^your sleep of 7 hours/)).toBeVisible();
  await next(page);
  await expect(page.getByText('Step 3 of 3')).toBeVisible();

  await page.reload();
  await expect(page.getByText('Let’s resume the process')).toBeVisible();
  await next(page);
  await answer(page, 'Diabetic (T2)');
  await answer(page, '2-10 years');
  // Nobody gives these answers twice.
  await page.reload();
  await next(page);
  await answer(page, 'Neuropathy');
  await button(page, 'Skip : HbA1C test Result').click();
  await expect(page.getByText("Don't know")).toBeVisible();
  await tellHabitsAndSend(page);

  await expect(page.getByRole('heading', { name: "Pia Maria Demo's Summary" })).toBeVisible();
  await page.goBack();
  await button(page, 'View Assessment').click();
  await button(page, 'View Goals').click();
  await expect(page.getByText('7 hrs sleep')).toBeVisible();
  await page.goBack();
  await button(page, 'View Goals').click();
  await button(page, 'Continue to View Your Goals').click();
  await button(page, 'Begin Your Quorvellin Journey').click();

  await expect(page.getByText('Welcome, Pia!')).toBeVisible();
  // Nobody has written yet: the conversation begins with the tap.
  await button(page, /^Chat, /).click();
  await expect(page.getByRole('textbox', { name: 'Message' })).toBeVisible();
  await page.reload();
  await expect(page.getByText('Welcome, Pia!')).toBeVisible();
  await page.getByRole('tab', { name: 'Daily plan' }).click();
  await expect(page.getByText("Pia's Daily Plan")).toBeVisible();
  // Late in the evening nothing is left of the day but its timeline.
  await button(page, 'Show the timeline').click();
  await expect(page.getByText('Dinner').first()).toBeAttached();
});

test('a plan that could not be made is told, and made at the second tap', async ({ page, server }) => {
  await signIn(page, server, newcomer);
  await reachDiseaseHistory(page);
  await answer(page, 'None of the above or Don`t know');
  await server.fault({ path: create });
  await tellHabitsAndSend(page);
  await expect(page.getByText('Oops, something went wrong.')).toBeVisible();
  await expect(button(page, "Change On most weeks it's adequate")).toBeVisible();

  await server.fault({ path: '/microservice_v3/pra_v2/', drop: true, times: 2 });
  await next(page);
  await button(page, 'View Assessment').click();
  await button(page, 'View Goals').click();
  await button(page, 'Continue to View Your Goals').click();
  await button(page, 'Begin Your Quorvellin Journey').click();
  await expect(page.getByText('Please check your network connection')).toBeVisible();
  await button(page, 'Begin Your Quorvellin Journey').click();
  await expect(page.getByText('Welcome, Pia!')).toBeVisible();
  await expect(button(page, 'Unlock Now')).toHaveCount(0);
});

test('who can have no plan yet learns why; a server that stumbles is asked again', async ({ page, server }) => {
  await signIn(page, server, newcomer);
  await reachDiseaseHistory(page);
  await answer(page, 'Hypertensive');
  await answer(page, 'Less than 2 years');
  await answer(page, 'Renal event', 'Cardiac event');
  await page.getByRole('slider', { name: 'Diastolic Pressure' }).press('ArrowUp');
  await expect(page.getByText('120/79 mm Hg')).toBeVisible();
  await next(page);
  await server.fault({ path: '/onboarding_v2/v2/lifeplan/eligibility/content', times: 2 });
  await tellHabitsAndSend(page);
  await expect(page.getByText('Oops, something went wrong.')).toBeVisible();
  await expect(button(page, 'Continue')).toHaveCount(0);
  await button(page, 'Try again').click();
  await expect(page.getByText('You are 75+ years old')).toBeVisible();
  await button(page, 'Log out').click();
  await expect(button(page, 'No thanks')).toBeVisible();
  expect(await page.evaluate(() => localStorage.getItem('root'))).not.toContain('Pia Demo');
});

test('a server that stumbles first and then says yes leads past its film into the app', async ({ page, server }) => {
  await signIn(page, server, newcomer);
  await reachDiseaseHistory(page);
  await answer(page, 'None of the above or Don`t know');
  await server.fault({ path: '/onboarding_v2/v2/lifeplan/eligibility/content' });
  await tellHabitsAndSend(page);
  await expect(page.getByText('Your life plan is ready!')).toBeVisible();
  await button(page, 'How Quorvellin Works').click();
  await expect(page.locator('video[controls]')).toBeVisible();
  await page.goBack();
  await button(page, 'Continue').click();
  await expect(page.getByText('Welcome, Pia!')).toBeVisible();
});

test('"Unlock Now" starts from what the risk assessment knows, and back leads through the steps', async ({
  page,
  server,
}) => {
  await signIn(page, server, people.withoutPlan);
  await button(page, 'Unlock Now').first().click();
  await next(page);
  await expect(button(page, 'Change Kiran Das')).toBeVisible();
  await next(page);
  await expect(page.getByText('1-2 days a week, light exercises')).toBeVisible();
  await answer(page, 'Yoga');
  await page.goBack();
  await expect(page.getByText('Step 1 of 3')).toBeVisible();
  await next(page);
  await expect(button(page, 'Change Yoga')).toBeVisible();
  await page.goBack();
  // A browser counts a second press of its button only after another touch.
  await page.getByText('Step 1 of 3').click();
  await page.goBack();
  await expect(page.getByText('Dr. Ondra')).toBeVisible();
  await button(page, 'Back').click();
  await expect(page.getByRole('tab', { name: 'Dashboard' })).toBeVisible();
});
