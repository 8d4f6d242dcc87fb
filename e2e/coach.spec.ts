/*
 * Plays the coach's side of the app in a browser against a test server, often with a participant's
 * phone open in a second browser context, and checks that data stays with the person it belongs
 * to. Failures are ordered with server.fault before the step that should meet them, while hold
 * parks requests so that their replies come late. What the phone has stored is read through kept,
 * and namedFromNow gathers whose names the requests carry. Each test signs in anew and walks
 * mostly by the names of buttons.
 */
import { writeFileSync } from 'node:fs';
import type { Page, Request, Route } from '@playwright/test';
import { pdf } from '../server/files';
import { button, expect, openAt, people, signIn, test } from './harness';

/**
 * Clicks one button after another, so a whole path fits in one call. A click waits for its button
 * to appear, which is why no waiting is needed between pages. Where several buttons match, the
 * first is taken instead of failing.
 */
const press = async (page: Page, ...names: (string | RegExp)[]) => {
  for (const name of names) await button(page, name).first().click();
};
/**
 * Starts from the dashboard, since it needs the tile, and matches the beginning of the
 * participant's button.
 */
const patient = (page: Page, name: string) => press(page, /^All Patients/, new RegExp(`^${name}`));

/** What the phone keeps of the coach and of the participant. */
const kept = (page: Page) =>
  page.evaluate(() => {
    // The store is JSON within JSON: the field product of root is itself a string and needs a
    // second parse. If either is missing, an empty object stands in and the ids come out
    // undefined, which the tests read as nobody being opened.
    const root = JSON.parse(localStorage.getItem('root') ?? '{}') as { product?: string };
    const { profileDetails, productData, patientProfileDetails, patientProductData } = JSON.parse(
      root.product ?? '{}',
    ) as Record<string, { id?: string; email?: string }>;
    return { own: [profileDetails?.id, productData], opened: [patientProfileDetails?.id, patientProductData?.id] };
  });

/** Holds the replies of an address back until they are let go. */
async function hold(page: Page, address: RegExp, method = 'GET') {
  // Has to be awaited before the step that sends the request, or the request gets through before
  // the route stands. Requests with another method go on at once, so a held DELETE doesn't stop
  // the page from loading its list.
  const held: Route[] = [];
  let open = false;
  await page.route(address, (route) => {
    if (!open && route.request().method() === method) held.push(route);
    else void route.continue();
  });
  return {
    // Proves that a request is really on its way and parked. Without this, a test could go on
    // before anything was sent and show nothing about late replies.
    waits: () => expect.poll(() => held.length).toBeGreaterThan(0),
    release: async () => {
      // Opened before the parked requests are let go: one that arrives during the wait then passes
      // directly. Otherwise it would join a list that has already been worked through and hang.
      open = true;
      await Promise.all(held.map((route) => route.continue()));
    },
  };
}

/** Everybody whom the requests from now on name, but for the coach. */
function namedFromNow(page: Page) {
  // A set, so a name that occurs in many requests counts once. Requests sent before the listener
  // was added are not in it.
  const named = new Set<string>();
  page.on('request', (request: Request) => {
    if (request.url().includes('/content/')) return;
    // Decoded first, because an address may carry asha%40tavo.example, which the pattern below
    // would miss without its @.
    const text = `${decodeURIComponent(request.url())} ${request.postData() ?? ''}`;
    // A name counts only when @, a hyphen or a quotation mark follows it: "participant-kiran" at
    // the end of a JSON string yields kiran. The coach's own name isn't among the alternatives, so
    // her requests add nothing.
    for (const [, name = ''] of text.matchAll(/(asha|devi|grace|kavya|kiran|isha)(?:@|-|")/g)) named.add(name);
  });
  return named;
}

/** Through every page behind the cards; on each of them stands whose data these are. */
async function throughEveryPage(page: Page, name: string, isThere: (what: string) => Promise<void>) {
  // Looks for the name in the element around the visible heading, not anywhere on the page, so a
  // name left over elsewhere can't satisfy it.
  const isNamed = (title: string) =>
    expect(page.getByRole('heading', { name: title }).filter({ visible: true }).locator('..')).toContainText(name);
  // The walk begins on the participant's own page and the last Back returns there, so the caller
  // can go on pressing its buttons. At five stops it calls isThere, which lets the same walk check
  // for presence with one participant and for absence with the next.
  await press(page, 'Health Data');
  await isNamed('Your Goal Overview');
  await isThere('weight');
  await press(page, 'Pentagon');
  await isThere('pillars');
  await press(page, 'Back', 'Medication');
  await isNamed('Medication');
  await isThere('medicines');
  await press(page, 'Add a medicine');
  await isNamed('Medication');
  await press(page, 'Back', 'Back', 'Documents', 'View Records');
  await isNamed('View Health Records');
  await isThere('documents');
  await press(page, 'Back', 'Back', 'Chats');
  await expect(page.getByRole('textbox', { name: 'Message' })).toBeVisible();
  await expect(page.getByText(name).filter({ visible: true }).first()).toBeVisible();
  await isThere('chat');
  await press(page, 'Back');
}

test('nothing of one participant shows under the next, however late the replies are', async ({ page, server }) => {
  await signIn(page, server, people.coach);
  await patient(page, 'Asha');
  const before = await kept(page);
  // Early in the morning the day has no weight yet, but her goal always stands in the chart.
  const herGoal = page.getByLabel(/goal 60 kg/);
  await throughEveryPage(page, 'Asha Raman', async (what) => {
    if (what === 'weight') await expect(herGoal).toBeVisible();
    // Weight and pillars have no entry here, so for them no text is looked up; the weight is
    // checked by the goal above.
    const words: Record<string, string | RegExp> = {
      medicines: /^Telmisartan/,
      documents: /blood/i,
      chat: /You can read more/,
    };
    const word = words[what];
    if (word) await expect(page.getByText(word).filter({ visible: true }).first()).toBeVisible();
  });

  // Her medicine is still being deleted when the coach opens the next one.
  await press(page, 'Medication');
  // Holds back the DELETE alone. The coach can then leave the page with the deletion still
  // unanswered, and its reply arrives under the next participant.
  const deletion = await hold(page, /\/v2\/medication\//, 'DELETE');
  await press(page, /^Delete Telmisartan/, 'Yes');
  await deletion.waits();
  await press(page, 'Back', 'Back');
  // Both sources of what is kept about Kiran are held, which stretches the moment when she is
  // closed and he isn't open yet.
  const his = await hold(page, /(?:profile|pra_v2)\/kiran/);
  await press(page, /^Kiran/);
  await his.waits();
  // Listening starts after her deletion has been sent, so that request, which rightly belongs to
  // her, doesn't count.
  const named = namedFromNow(page);
  await expect(button(page, 'Medication')).toBeDisabled();
  await expect(page.getByText('Asha').filter({ visible: true })).toHaveCount(0);
  // Her ids must be gone before his arrive. If they stayed until then, something pressed in
  // between could go to her.
  expect((await kept(page)).opened).toEqual([undefined, undefined]);
  await deletion.release();
  // That nothing happens can't be polled for, so the late reply gets half a second to do its
  // damage before the store is read again.
  await page.waitForTimeout(500);
  expect((await kept(page)).opened).toEqual([undefined, undefined]);
  await his.release();

  await throughEveryPage(page, 'Kiran Das', async (what) => {
    if (what === 'medicines') await expect(page.getByText('No medication scheduled for today.')).toBeVisible();
    if (what === 'chat') await expect(page.getByText('when do I get my life plan?')).toBeVisible();
    // A count of zero would hold at once on a page that hasn't filled yet. The pause gives wrong
    // data time to appear.
    await page.waitForTimeout(300);
    await expect(herGoal).toHaveCount(0);
    for (const hers of [/Asha|Raman/, /^Latest: /, /Metformin|Telmisartan/, /blood-?test/i]) {
      await expect(page.getByText(hers).filter({ visible: true })).toHaveCount(0);
    }
  });
  // Exactly one name: his requests were seen, and none of the other listed participants was named
  // in them.
  expect([...named]).toEqual(['kiran']);
  const after = await kept(page);
  expect(after.opened).toEqual(['participant-kiran', 'participant-kiran']);
  // Opening two participants in turn must leave the coach's own profile id and product data as
  // they were at the start.
  expect(after.own).toEqual(before.own);
});

test('what belongs to a participant reaches that participant, after refusals too', async ({
  page,
  server,
  browser,
}) => {
  await signIn(page, server, people.coach);
  // A fault without a number of times is spent on one request. The first Try again therefore meets
  // the 401 ordered after it, and the second gets through.
  await server.fault({ path: '/microservice_v3/profile/kiran', status: 500 });
  await patient(page, 'Kiran');
  await expect(page.getByText('The server is having a bad moment.')).toBeVisible();
  await expect(button(page, 'Documents')).toBeDisabled();
  // Refused as if the session had ended, which the coach's own profile disproves.
  await server.fault({ path: '/microservice_v3/profile/kiran', status: 401 });
  await press(page, 'Try again');
  await expect(page.getByText(/^This participant can’t be opened/)).toBeVisible();
  await press(page, 'Try again');
  await expect(button(page, 'Documents')).toBeEnabled();

  // Whoever couldn't be opened without a connection is there once it is back.
  await press(page, 'Back');
  await page.context().setOffline(true);
  await press(page, /^Kiran/);
  await expect(page.getByText('Please check your network connection').last()).toBeVisible();
  await expect(button(page, 'Documents')).toBeDisabled();
  // Nothing is pressed between this and the next check: the page has to load him by itself once
  // the connection returns.
  await page.context().setOffline(false);
  await expect(button(page, 'Documents')).toBeEnabled();

  await press(page, 'Documents', 'Upload Reports');
  // The wait is set up before the click that opens the chooser and awaited afterwards; begun
  // later, it could miss the event. The same order is used for the other files picked here.
  const chooser = page.waitForEvent('filechooser');
  await press(page, 'Choose PDF');
  const file = { name: 'Of Kiran.pdf', mimeType: 'application/pdf', buffer: pdf('Of Kiran', ['Glucose: fine.']) };
  await (await chooser).setFiles(file);
  await press(page, 'Confirm', 'Ok', 'View Records');
  await expect(button(page, /Of Kiran/)).toBeVisible();
  await press(page, 'Back', 'Back', 'Back', /^Asha/, 'Documents', 'View Records');
  // First make sure that her own records are listed. Without that, the absence of his file could
  // merely mean that the list was still loading.
  await expect(button(page, /\.(?:pdf|png|jpg)/i).first()).toBeVisible();
  await expect(button(page, /Of Kiran/)).toHaveCount(0);

  // She deletes her account while the coach looks at her.
  const asha = await (await browser.newContext()).newPage();
  await signIn(asha, server, people.asha, server.url);
  await expect(asha.getByText('Welcome, Asha!')).toBeVisible();
  const address = `${server.url}/register_v2/deleteAccount?email=asha@tavo.example&deleted_by=asha@tavo.example`;
  // Sent through her own page, whose requests share the cookies of her browser context, not those
  // of the coach.
  expect((await asha.request.post(address)).ok()).toBe(true);
  // Three times Back leads from the records to the list, which was loaded before the deletion and
  // still shows her. Opening her is refused, and she disappears with the next refresh.
  await press(page, 'Back', 'Back', 'Back', /^Asha/);
  await expect(page.getByText(/^This participant can’t be opened/)).toBeVisible();
  await press(page, 'Back', 'Pull to refresh');
  await expect(button(page, /^Asha/)).toHaveCount(0);
  // The tiles count anew when one comes back to them.
  await press(page, 'Back');
  await expect(button(page, /^All Patients, 4/)).toBeVisible();
});

test('the health navigator shows, plans and logs for the chosen participant alone', async ({ page, server }) => {
  // Bodies of the food and exercise requests sent by this page, kept as text so that whose they
  // are can be checked further down.
  const logged: string[] = [];
  page.on('request', (request) => {
    if (request.method() === 'POST' && request.url().includes('/diet_v2/')) logged.push(request.postData() ?? '');
  });
  await signIn(page, server, people.coach);
  const choose = async (name: string) => {
    await press(page, 'Choose your participant');
    // Searches with two letters, "de" for Devi, and leaves it to the pattern on the next line to
    // pick the right one from what is found.
    await page.getByRole('textbox', { name: 'Search' }).fill(name.slice(0, 2).toLowerCase());
    await press(page, new RegExp(`^${name}`));
  };
  await press(page, /^Health Navigator/);
  await choose('Devi');
  // Devi's data is held until Asha's plan is on the screen, so that it arrives as late as it can
  // and would overwrite Asha's if replies weren't tied to a participant.
  const hers = await hold(page, /(?:profile|pra_v2)\/devi/);
  await press(page, 'Get Lifeplan');
  await hers.waits();
  // The next one doesn't wait for her, nor does what comes late show under the next name.
  await choose('Asha');
  const assessed = page.waitForRequest(/participant\/assessment/);
  await press(page, 'Get Assessment Data');
  await expect(page.getByText('Asha Raman Assessment')).toBeVisible();
  expect((await assessed).postDataJSON()).toMatchObject({ email: 'asha@tavo.example', weight: 78 });
  await press(page, 'Back', 'Get Lifeplan');
  await expect(page.getByRole('heading', { name: /^Asha Raman lifeplan for \w+day$/ })).toBeVisible();
  await hers.release();
  await page.waitForTimeout(500);
  await expect(page.getByText(/Neuropathy\s+Retinopathy/)).toBeVisible();
  await expect(page.getByText('1600 kcal')).toBeVisible();

  await press(page, 'Choose date');
  // Asking for a button that isn't disabled skips any Saturday that can't be chosen.
  await page.getByRole('button', { name: /^Saturday/, disabled: false }).click();
  await press(page, 'Confirm');
  await expect(page.getByRole('heading', { name: 'Asha Raman lifeplan for Saturday' })).toBeVisible();
  await press(page, /Lunch$/);
  await expect(page.getByRole('heading', { name: 'Add Food Items' }).locator('..')).toContainText('Asha Raman');
  await page.getByRole('checkbox').filter({ visible: true }).first().click();
  await press(page, /^View/, 'Submit');
  // Polled, because the request leaves some time after the click. One body with a dietObjectId
  // also means that Submit logged the dish once.
  await expect.poll(() => logged.filter((body) => body.includes('dietObjectId')).length).toBe(1);
  expect(logged.join()).toContain('participant-asha');
  expect(logged.join()).not.toMatch(/coach-meera|participant-devi/);
  // Takes the time out of the raw JSON. If there is none, the text "undefined" makes an invalid
  // date, and the comparison with Saturday fails instead of the line throwing.
  const [time] = /(?<="dietTime":")[^"]+/.exec(logged.join()) ?? [];
  // The weekday is read in India's time, whatever zone the test machine is in: 20:00 UTC on a
  // Friday is already 01:30 on Saturday there.
  const clock = { weekday: 'long', timeZone: 'Asia/Kolkata' } as const;
  expect(new Date(String(time)).toLocaleDateString('en', clock)).toBe('Saturday');
  await press(page, 'Awesome!');
  const tracker = page.getByRole('heading', { name: 'My Food Tracker' }).locator('..');
  await expect(tracker).toContainText('Asha Raman');
  await press(page, 'Back');

  await press(page, /Yoga$/);
  // A name given as a string also matches longer headings that contain it, hence exact.
  await expect(page.getByRole('heading', { name: 'Exercise', exact: true }).locator('..')).toContainText('Asha Raman');
  // The day was chosen for her alone.
  await press(page, 'Back');
  await choose('Devi');
  await press(page, 'Get Lifeplan');
  const today = new Date().toLocaleDateString('en', clock);
  await expect(page.getByRole('heading', { name: `Devi Pillai lifeplan for ${today}` })).toBeVisible();
  await choose('Asha');
  await press(page, 'Chat');
  await expect(page.getByText(/You can read more/)).toBeVisible();
});

test('a leave takes times away, and gives them back', async ({ page, server, browser }) => {
  const asha = await (await browser.newContext()).newPage();
  await signIn(asha, server, people.asha, server.url);
  await expect(asha.getByText('Welcome, Asha!')).toBeVisible();
  const day = 86_400_000;
  // Counts the times that Asha could book with this coach from now until eight days ahead, asking
  // the server directly. The leave below has to fall within these days to make a difference.
  const free = async () => {
    const [startDate, endDate] = [0, 8].map((days) => new Date(Date.now() + days * day).toISOString());
    const reply = await asha.request.post(`${server.url}/subscription_v2/slots/getAvailableSlotsAndOutOfOfficeInfo`, {
      data: { coachIds: ['coach-meera'], startDate, endDate, participantId: 'participant-asha' },
    });
    return ((await reply.json()) as { availableSlots: { available: boolean }[] }).availableSlots.filter(
      ({ available }) => available,
    ).length;
  };
  const before = await free();

  await signIn(page, server, people.coach);
  await press(page, /^Navigator Leave/);
  await expect(page.getByText('No Records')).toBeVisible();
  // Submitted untouched, the form must refuse, as its proposed end doesn't lie after its
  // beginning.
  await press(page, 'Add New', 'Update Leave');
  await expect(page.getByText(/^The leave must end after it begins/)).toBeVisible();
  // One step for the beginning and two for the end put the leave in order and keep it within the
  // eight days that free looks at.
  await press(page, /^From :/, 'Next day', 'Confirm', /^To :/, 'Next day', 'Next day', 'Confirm');
  await expect(page.getByText(/^The leave must end after it begins/)).toHaveCount(0);
  // Taken as the button shows it, since the saved leave has to repeat this very text in front of
  // its dash.
  const start = (await button(page, /^From :/).innerText()).trim();
  await page.getByRole('textbox', { name: 'Reason' }).fill('Family');
  await server.fault({ path: '/subscription_v2/block', method: 'POST', status: 500 });
  await press(page, 'Update Leave');
  await expect(page.getByText('The server is having a bad moment.')).toBeVisible();
  // After the refusal the form must still hold what was typed; the second Update Leave then
  // succeeds without filling anything in again.
  await expect(page.getByRole('textbox', { name: 'Reason' })).toHaveValue('Family');
  await press(page, 'Update Leave');
  await expect(page.getByText('Family', { exact: true })).toBeVisible();
  await expect(page.getByText(`${start} - `)).toBeVisible();
  expect(await free()).toBeLessThan(before);
  await press(page, /^Delete the leave/, 'Yes');
  await expect(page.getByText('No Records')).toBeVisible();
  // The same number as at the start, so deleting the leave returned all the times it had taken.
  expect(await free()).toBe(before);
});

test('a broadcast with a photo, refused once, reaches everybody on its list', async ({ page, server, browser }) => {
  await signIn(page, server, people.coach);
  await page.getByRole('tab', { name: /^Chat/ }).click();
  await press(page, 'Write to many', 'Add users', 'Create new list');
  await page.getByRole('textbox', { name: 'Enter the name of the list' }).fill('Walkers');
  await page.getByRole('textbox', { name: 'Search' }).fill('devi');
  await page.getByRole('checkbox', { name: /^Devi/ }).click();
  await press(page, 'Clear', 'Save List', 'Change Walkers', 'Add more users to list');
  // Whom the search hides stays on the list.
  await page.getByRole('textbox', { name: 'Search by user name' }).last().fill('asha');
  await press(page, 'Select All', 'Add');
  // Devi was the only one ticked before, so the three are Devi and the two whom Select All added.
  await expect(page.getByText('Showing list of 3 users')).toBeVisible();
  await press(page, 'Continue', 'Write to Walkers');

  const send = button(page, 'Broadcast message now');
  const message = page.getByRole('textbox', { name: 'Message' });
  // Blanks alone don't make a message, so sending stays disabled.
  await message.fill('   ');
  await expect(send).toBeDisabled();
  await message.fill('Good morning <customer name>!');
  const attach = async (file: string) => {
    await press(page, 'Include attachment');
    const chooser = page.waitForEvent('filechooser');
    await press(page, 'Choose from Gallery');
    await (await chooser).setFiles(`server/content/films/${file}`);
  };
  await server.fault({ path: '/microservice_v3/locker/broadcastAttachment', status: 500 });
  await attach('bowl.jpg');
  await expect(page.getByText('The server is having a bad moment.')).toBeVisible();
  // A refused upload must leave no attachment behind, or the broadcast would go out with a file
  // the server doesn't have.
  await expect(button(page, 'Remove the attachment')).toHaveCount(0);
  const upload = await hold(page, /broadcastAttachment/, 'POST');
  await attach('bowl.jpg');
  await upload.waits();
  // While the file is on its way the message can't be sent; it becomes possible once the upload is
  // released.
  await expect(send).toBeDisabled();
  await upload.release();
  await expect(send).toBeEnabled();
  // The connection breaks during sending, unlike the refusals by status above. The text stays in
  // the field, and the second attempt must leave a single broadcast, both in the coach's list and
  // in Asha's chat.
  await server.fault({ path: '/chat_v2/broadcastMessage', drop: true });
  await send.click();
  await press(page, 'Yes, broadcast now');
  await expect(page.getByText('Please check your network connection')).toBeVisible();
  await expect(message).toHaveValue('Good morning <customer name>!');
  await send.click();
  await press(page, 'Yes, broadcast now');
  await expect(page.getByRole('heading', { name: 'Recent Broadcasts' })).toBeVisible();
  await expect(page.getByText('Good morning <customer name>!').filter({ visible: true })).toHaveCount(1);
  await press(page, 'View more', 'Photo', 'Close', 'Back');
  await expect(page.getByText('(No persons added yet)')).toBeVisible();

  const asha = await (await browser.newContext()).newPage();
  await signIn(asha, server, people.asha, server.url);
  await asha.getByRole('tab', { name: /^Chat, \d+ unread/ }).click();
  await press(asha, /^Meera Krishnan.*2 unread/);
  // The placeholder is filled in for each recipient: <customer name> arrives at Asha as her full
  // name.
  await expect(asha.getByText('Good morning Asha Raman!')).toHaveCount(1);
  await expect(button(asha, 'Photo').last()).toBeVisible();
});

test('a message goes to the list that was chosen last, with the file that was picked last', async ({
  page,
  server,
  browser,
}) => {
  await signIn(page, server, people.coach);
  await page.getByRole('tab', { name: /^Chat/ }).click();
  await press(page, 'Write to many', 'Add users', 'Create new list');
  await page.getByRole('textbox', { name: 'Enter the name of the list' }).fill('Walkers');
  await page.getByRole('textbox', { name: 'Search' }).fill('devi');
  await page.getByRole('checkbox', { name: /^Devi/ }).click();
  await press(page, 'Clear', 'Save List', /^Add users without list/);
  const plan = async (name: string) => {
    await page.getByRole('combobox', { name: /^Select a plan/ }).click();
    await page.getByRole('radio', { name }).click();
  };
  await plan('Monthly care plan');
  await expect(page.getByRole('checkbox').filter({ visible: true })).toHaveCount(1);
  // Put back to Any so that the filter by user type is tried on its own, not on top of the plan.
  await plan('Any');
  const userType = async (name: string) => {
    await page.getByRole('combobox', { name: /^Select a user type/ }).click();
    await page.getByRole('radio', { name }).click();
  };
  await userType('Subscription expired (inactive)');
  await expect(page.getByRole('checkbox', { name: /^Grace/ })).toBeVisible();
  await expect(page.getByRole('checkbox', { name: /^Asha/ })).toHaveCount(0);
  await userType('All Users');
  await page.getByRole('checkbox', { name: /^Kiran/ }).click();
  // The new list is still being saved when the coach goes back and chooses Walkers. The late reply
  // may report its success but must not replace that choice.
  const save = await hold(page, /saveBroadcastList/, 'POST');
  await press(page, 'Done');
  await save.waits();
  await press(page, 'Back', 'Write to Walkers');
  await save.release();
  await expect(page.getByText('List saved successfully').last()).toBeVisible();
  await expect(page.getByText('Walkers').filter({ visible: true })).toBeVisible();

  /** How long a file takes is the line's affair. */
  const uploaded = () => page.waitForResponse(/broadcastAttachment/);
  // Waiting starts before the photo is taken, because the upload may be answered before its name
  // is checked.
  const photo = uploaded();
  await press(page, 'Include attachment', 'Open camera', 'Take photo', 'Use photo');
  await expect(page.getByText(/^\d+\.jpg$/)).toBeVisible();
  await photo;
  const send = button(page, 'Broadcast message now');
  await expect(send).toBeEnabled();

  const attach = async (size: number) => {
    const content = pdf('Walks', ['Twenty minutes after dinner.']);
    const file = test.info().outputPath('Walks.pdf');
    // Fills a small real PDF with line breaks up to exactly the wanted size. The size must not be
    // below that of the PDF itself, as a negative length makes Buffer.alloc throw.
    writeFileSync(file, Buffer.concat([content, Buffer.alloc(size - content.length, '\n')]));
    await press(page, 'Include attachment');
    const chooser = page.waitForEvent('filechooser');
    await press(page, 'Choose PDF');
    await (await chooser).setFiles(file);
  };
  // One byte over the limit is refused and the photo stays attached; exactly 10,000,000 bytes are
  // accepted and take its place.
  await attach(10_000_001);
  await expect(page.getByText('Maximum File Size Exceeded')).toBeVisible();
  await expect(page.getByText(/^\d+\.jpg$/)).toBeVisible();
  const largest = uploaded();
  await attach(10_000_000);
  await expect(page.getByText(/_Walks\.pdf$/)).toBeVisible();
  await largest;
  await expect(send).toBeEnabled();
  // Whoever doesn't wait for it goes on, and is told. It can't be sent again meanwhile.
  const text = page.getByRole('textbox', { name: 'Message' });
  await text.fill('A walk for you');
  const message = await hold(page, /broadcastMessage/, 'POST');
  await send.click();
  await press(page, 'Yes, broadcast now');
  await message.waits();
  await press(page, 'Close');
  await expect(button(page, 'Sending your broadcast')).toBeDisabled();
  await press(page, 'Back', 'Write to many');
  await expect(text).toHaveValue('A walk for you');
  // That a broadcast is under way must outlast leaving the page. If the button were enabled again
  // on return, the same message could go out twice.
  await expect(button(page, 'Sending your broadcast')).toBeDisabled();
  await message.release();
  await expect(page.getByText('Your broadcast has been sent.')).toBeVisible();
  await expect(text).toHaveValue('');
  await expect(page.getByText('(No persons added yet)')).toBeVisible();
  await press(page, 'Recent', 'View more', 'Document');
  await expect(page.getByRole('img', { name: 'Page 1' }).filter({ visible: true }).last()).toBeVisible();

  const devi = await (await browser.newContext()).newPage();
  await signIn(devi, server, '9000000207', server.url);
  await devi.getByRole('tab', { name: /^Chat, \d+ unread/ }).click();
  // Devi is on Walkers, the list chosen last, and gets the PDF, the file picked last.
  await press(devi, /^Meera Krishnan.*2 unread/, /Walks\.pdf$/);
  await expect(devi.getByRole('img', { name: 'Page 1' }).filter({ visible: true }).last()).toBeVisible();
});

test('the next coach on the same phone finds nothing of the one before', async ({ page, server }) => {
  await signIn(page, server, people.coach);
  await press(page, /^Health Navigator/, 'Choose your participant', /^Asha/, 'Get Lifeplan');
  await expect(page.getByText('Step 1')).toBeVisible();
  // The session ends: the coach's own profile is refused, too.
  await server.fault({ path: '/microservice_v3/profile/', status: 401, times: 2 });
  await press(page, 'Get Assessment Data');
  await expect(page.getByText('Your session has ended. Please sign in again.')).toBeVisible();
  await press(page, 'OK');

  // Signs in on the same page and not in a new context, so whatever the first coach left in the
  // phone's storage is still there to be found.
  await signIn(page, server, '9000000101');
  await expect(page.getByText('Welcome, Anita Joseph')).toBeVisible();
  await expect(button(page, /^All Patients, [1-9]/)).toBeVisible();
  expect((await kept(page)).opened).toEqual([undefined, undefined]);
  await press(page, /^Health Navigator/);
  await expect(button(page, 'Choose your participant')).toBeVisible();
  await expect(page.getByText('Asha Raman')).toHaveCount(0);
  await press(page, 'Choose your participant');
  // Isha's button shows that the new coach's list has loaded; only then does the absence of Devi
  // mean anything.
  await expect(button(page, /^Isha/)).toBeVisible();
  await expect(button(page, /^Devi/)).toHaveCount(0);
});

test('the tiles lead to those whom they count, and tell when they cannot count', async ({ page, server }) => {
  // Ordered before signing in, because the dashboard asks for the counts as soon as it opens.
  await server.fault({ path: '/appuser/coach/dashboard/counts', status: 500 });
  await signIn(page, server, people.coach);
  await expect(page.getByText("The numbers of your patients couldn't be loaded.")).toBeVisible();
  await press(page, 'Try again', /^Critical Patients, 1/);
  await expect(button(page, /^Devi Pillai, devi@tavo\.example \| 31 yrs/)).toBeVisible();
  // The tile said 1, so exactly one button with an address may be listed behind it.
  await expect(button(page, /@tavo\.example/)).toHaveCount(1);
  await server.fault({ path: '/appuser/coach/dashboard/users', status: 500 });
  await press(page, 'Pull to refresh');
  await expect(page.getByText("Your patients couldn't be loaded.")).toBeVisible();
  // A failed refresh reports itself but leaves the list that was loaded before.
  await expect(button(page, /^Devi/)).toBeVisible();
  await press(page, 'Back', /^Unread Chats, 1/);
  await expect(page.getByRole('heading', { name: 'Unread Chats' })).toBeVisible();
  await expect(button(page, /^Kiran Das, 1 unread/)).toBeVisible();
  await expect(button(page, /^Asha/)).toHaveCount(0);
  // The tile had narrowed the chats to the unread ones. Going there by the tab must show all
  // conversations again.
  await page.getByRole('tab', { name: 'Dashboard' }).click();
  await page.getByRole('tab', { name: /^Chat/ }).click();
  await expect(page.getByRole('heading', { name: 'Conversations' })).toBeVisible();
});

test('a medicine that the coach adds stands in the participant’s own plan', async ({ page, server, browser }) => {
  const devi = await (await browser.newContext()).newPage();
  // Her plan opens at what is due, and this is due before lunch.
  await openAt(devi, 10);
  await signIn(devi, server, '9000000207', server.url);
  await expect(devi.getByText('Welcome, Devi!')).toBeVisible();
  await signIn(page, server, people.coach);
  await patient(page, 'Devi');
  const before = await kept(page);
  await press(page, 'Health Data', 'Pentagon');
  // Measured against her own goals.
  await expect(page.getByText(/1600/).filter({ visible: true }).first()).toBeVisible();
  await press(page, 'Back', 'Medication', 'Add a medicine');
  await page.getByRole('textbox', { name: 'Medicine' }).fill('glim');
  await page.getByRole('radio', { name: 'Glimepiride' }).click();
  await press(page, 'Next');
  await page.getByRole('textbox').filter({ visible: true }).last().fill('2');
  await press(page, 'Next');
  await page.getByRole('checkbox', { name: 'Before lunch' }).click();
  await press(page, 'Next');
  // Strings match parts of names, so "No" needs exact; last takes the question asked most recently
  // should earlier ones still be on the page.
  for (const answer of ['Yes', 'No', 'No']) {
    await page.getByRole('radio', { name: answer, exact: true }).last().click();
    await press(page, 'Next');
  }
  await expect(page.getByText('Medications added successfully')).toBeVisible();
  await press(page, 'Okay');
  await expect(button(page, /^Delete Glimepiride 2 mg/)).toBeVisible();
  const after = await kept(page);
  expect(after.own).toEqual(before.own);
  expect(after.opened).toEqual(['participant-devi', 'participant-devi']);

  // Her phone has been open all the time.
  await devi.getByRole('tab', { name: 'Daily plan' }).click();
  await expect(devi.getByText(/Glimepiride 2 mg/).first()).toBeVisible();
  await devi.getByRole('tab', { name: 'Dashboard' }).click();
  await press(devi, 'Quick entries', 'Medicines');
  await expect(button(devi, /^Delete Glimepiride 2 mg/)).toBeVisible();
});

test('a dose that coach and participant both change is asked for once, though their phones show different dates', async ({
  server,
  browser,
}) => {
  // A whole day apart: the clocks show the same, and never the same date.
  const [grace, meera] = (await Promise.all(
    ['Pacific/Pago_Pago', 'Pacific/Apia'].map(async (timezoneId) =>
      (await browser.newContext({ timezoneId, viewport: { width: 375, height: 812 } })).newPage(),
    ),
  )) as [Page, Page];
  // Grace's phone runs at UTC-11 and the coach's at UTC+13, which is 24 hours apart: at noon UTC
  // both show 01:00, but the coach's date is one day later.
  await signIn(grace, server, '9000000205', server.url);
  await press(grace, 'Quick entries', 'Medicines');
  await signIn(meera, server, people.coach, server.url);
  await patient(meera, 'Grace');
  await press(meera, 'Medication');
  // The coach changes the dose first. Grace's list was loaded before that and still offers 500 mg,
  // so she makes the same change from an outdated page. Two entries of 850 mg must remain, not
  // four.
  for (const phone of [meera, grace]) {
    await press(phone, /^Change Metformin 500 mg/, 'Change 500 mg');
    await phone.getByRole('textbox', { name: 'Dosage' }).fill('850');
    await press(phone, 'Next', 'Next', 'Okay');
    await expect(button(phone, /^Delete Metformin 850 mg/)).toHaveCount(2);
  }
  // What the coach logs for today is for the participant's today, and there both find it.
  await press(meera, 'Back', 'Back', 'Back', /^Health Navigator/, 'Choose your participant', /^Grace/);
  await press(meera, 'Get Lifeplan', /Dinner$/);
  await meera.getByRole('textbox', { name: 'Search' }).fill('ghee roast');
  await meera.getByRole('checkbox', { name: /^Ghee roast/ }).click();
  await press(meera, /^View/, 'Submit', 'Awesome!');
  // Worked out in Grace's browser, so it is the date in her zone; the coach's page has to show
  // this one and not its own.
  const hers = await grace.evaluate(() => new Date().toLocaleDateString('en', { month: 'short', day: 'numeric' }));
  await expect(button(meera, new RegExp(`^Day Selected: ${hers},`))).toBeVisible();
  await expect(button(meera, 'More for Ghee roast dosa')).toBeVisible();

  // Moves her phone to the next day, when a change saved under the wrong date would show up as an
  // extra dose.
  await grace.clock.setSystemTime(Date.now() + 86_400_000);
  await press(grace, 'Back', 'Quick entries', 'Medicines');
  await expect(button(grace, /^Delete Metformin 850 mg/)).toHaveCount(2);
  // Without the strength in the pattern: two in total, both already found at 850 mg, so no entry
  // of 500 mg has survived.
  await expect(button(grace, /^Delete Metformin/)).toHaveCount(2);
});
