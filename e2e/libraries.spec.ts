import type { Page } from '@playwright/test';
import { button, expect, people, signIn, test } from './harness';

async function openLibrary(page: Page, title: string) {
  await page.getByRole('tab', { name: 'Libraries' }).click();
  await button(page, title).click();
}

test('a film is played, becomes a favourite and is found by search and filter', async ({ page, server }) => {
  await signIn(page, server, people.asha);
  await openLibrary(page, 'Yoga / Exercise');
  await button(page, 'Yoga').click();
  await expect(page.getByText('5 Classes of Asanas')).toBeVisible();
  await button(page, /^Standing/).click();
  await button(page, 'Trikonasana, Advanced').click();
  await button(page, 'Play Trikonasana').click();
  await expect(page.getByText('Slipped disc')).toBeVisible();
  await button(page, 'Continue').click();
  const film = page.locator('video');
  const played = () => film.evaluate((video: HTMLVideoElement) => video.currentTime);
  await expect.poll(played).toBeGreaterThan(0.3);
  await button(page, 'Back').click();
  await expect(film).toBeHidden();
  expect(await film.evaluate((video: HTMLVideoElement) => video.paused)).toBe(true);

  await button(page, 'Add to your favourites').click();
  await expect(page.getByText('Added to favourites list!')).toBeVisible();
  await page.reload();
  await openLibrary(page, 'Yoga / Exercise');
  await expect(button(page, 'Trikonasana')).toBeVisible();
  await button(page, 'Remove Trikonasana from your favourites').click();
  await expect(button(page, 'Trikonasana')).toBeHidden();

  await button(page, 'Search the library').click();
  await page.getByRole('textbox', { name: 'Search' }).fill('warm');
  await expect(page.getByText('5 results found')).toBeVisible();
  await expect(page.getByRole('button', { name: /lunges|circles|Marching/ }).first()).toHaveAccessibleName(
    'Warm lunges, Intermediate',
  );
  await button(page, 'Filter').click();
  await page.getByRole('checkbox', { name: 'Basic' }).click();
  await page.getByRole('checkbox', { name: 'Knee' }).click();
  await button(page, 'Apply').click();
  await expect(page.getByText('1 results found')).toBeVisible();
  await expect(button(page, 'Chair squats, Basic')).toBeVisible();
  await button(page, 'Filter, in force').click();
  await button(page, 'Clear').click();
  await button(page, 'Confirm').click();
  await expect(page.getByText('28 results found')).toBeVisible();
});

test('a recipe plays in the player of the video site, and says so when the site is away', async ({
  page,
  server,
  context,
}) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await signIn(page, server, people.asha);
  await button(page, 'Play Why sleep changes your glucose, Health TV').click();
  await expect(page.getByText('One short night can raise')).toBeVisible();
  await button(page, 'Back').click();

  await openLibrary(page, 'Healthy Bites');
  await button(page, /^Desserts/).click();
  await expect(page.getByText('Coming soon!')).toBeVisible();
  await button(page, /^Soups/).click();
  await button(page, 'Lentil soup, Basic').click();
  const film = page.frameLocator('iframe').frameLocator('iframe').locator('video');
  await expect.poll(() => film.evaluate((video: HTMLVideoElement) => video.currentTime)).toBeGreaterThan(0.3);
  await expect(page.getByText('Wash a cup of red lentils')).toBeVisible();
  await button(page, 'Share').click();
  await expect(page.getByText('The link was copied.')).toBeVisible();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toMatch(/recipe - .* ".*\/watch\?v=pot$/u);
  await button(page, 'Back').click();

  await server.fault({ path: '/outside/video-site', status: 503 });
  await button(page, 'Drumstick soup, Basic').click();
  await expect(page.getByText('Oops, something went wrong. Please try again.')).toBeVisible({ timeout: 15_000 });
  await button(page, 'Try again').click();
  await expect.poll(() => film.evaluate((video: HTMLVideoElement) => video.currentTime)).toBeGreaterThan(0.3);
});

test('a meditation is moved by its slider, skipped, and plays on while other pages open', async ({ page, server }) => {
  await page.addInitScript(() => {
    const made = window.Audio;
    window.Audio = class extends made {
      constructor() {
        super();
        Object.assign(window, { heard: this });
      }
    };
    // What the keys of a headset and the lock screen do.
    const keys: Record<string, unknown> = {};
    Object.assign(window, { keys });
    navigator.mediaSession.setActionHandler = (key, handler) => void (keys[key] = handler);
  });
  const heard = () =>
    page.evaluate(() => {
      const { src, paused, currentTime } = (window as unknown as { heard: HTMLAudioElement }).heard;
      return { track: src.split('/').at(-1), paused, at: Math.floor(currentTime) };
    });
  await signIn(page, server, people.asha);
  await openLibrary(page, 'Meditation');
  await button(page, 'Midnight Panic').click();
  await button(page, 'Play').click();
  await expect.poll(heard).toMatchObject({ track: 'midnight-panic.wav', paused: false });
  const slider = page.getByRole('slider', { name: 'Position' });
  await expect(page.getByText('0:01')).toBeVisible();
  const box = (await slider.boundingBox())!;
  await page.mouse.click(box.x + box.width / 2, box.y + box.height / 2);
  await expect.poll(async () => (await heard()).at).toBeGreaterThan(120);
  await button(page, 'Next').click();
  await expect.poll(heard).toMatchObject({ track: 'monday-meditation.wav', paused: false });

  await button(page, 'Back').click();
  await button(page, 'Back').click();
  await page.getByRole('tab', { name: 'Daily plan' }).click();
  expect(await heard()).toMatchObject({ paused: false });
  await page.evaluate(() => (window as unknown as { keys: { pause: () => void } }).keys.pause());
  expect(await heard()).toMatchObject({ paused: true });

  await server.push({
    messageId: 'calm',
    notification: { title: 'Time to breathe' },
    data: { type: 'meditationlibrary', name: 'gratitude meditation' },
  });
  await page.getByText('Time to breathe').click();
  await expect(page.getByRole('heading', { name: 'Gratitude Meditation' })).toBeVisible();
  await expect.poll(heard).toMatchObject({ track: 'gratitude-meditation.wav', paused: true });
  await button(page, 'Play').click();
  await expect.poll(heard).toMatchObject({ track: 'gratitude-meditation.wav', paused: false });
});
