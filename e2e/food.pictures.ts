import type { Page } from '@playwright/test';
import { people } from './harness';
import { photographAll, press, then } from './photographAll';
import type { Screen, Way } from './photographAll';

const tick =
  (...names: string[]): Way =>
  async (page) => {
    for (const name of names) await page.getByRole('checkbox', { name }).first().click();
  };
const type =
  (label: string, text: string): Way =>
  (page) =>
    page.getByRole('textbox', { name: label }).fill(text);
const see =
  (text: string | RegExp): Way =>
  (page) =>
    page.getByText(text).first().scrollIntoViewIfNeeded();
const choosePicture: Way = async (page: Page) => {
  const chooser = page.waitForEvent('filechooser');
  await press('Upload Photo')(page);
  await (await chooser).setFiles('server/content/portions/thali.png');
};

const toAverages: Way = (page) =>
  page.getByRole('heading', { name: 'Average consumption values' }).evaluate((heading) => heading.scrollIntoView());

const byText = press('Add Food Item', 'Track via Text', /^Lunch/);
const byPhoto = press('Add Food Item', 'Track via Photo', /^Dinner/);
const tracker: Way = (page) => page.getByRole('button', { name: 'View Details, food' }).click();
const yesterday = then(tracker, press(/^Day Selected/), async (page) => {
  const day = await page.evaluate(() => new Date(Date.now() - 86_400_000).getDate());
  await press(new RegExp(`, ${day} `), 'Confirm')(page);
});
const suggestion = then(byText, type('Search', 'Zebra pie'), see('No matching search result found'), (page) =>
  page.getByRole('link', { name: 'Suggest food item' }).click(),
);
const asha = (way: Way): Screen => ({ mobile: people.asha, way, hour: 21 });

photographAll({
  'food-ways': asha(press('Add Food Item')),
  'food-meals': asha(press('Add Food Item', 'Track via Text')),
  'food-search': asha(byText),
  'food-search-snack': asha(press('Add Food Item', 'Track via Text', /^Evening Snack/)),
  'food-favourites': asha(then(byText, press('Favorites'))),
  'food-found': asha(then(byText, type('Search', 'dal'), tick('Dal makhani'))),
  'food-confirm': asha(then(byText, tick('Select all: Meal Option 1'), press(/^View/))),
  'food-added': asha(then(byText, tick('Select all: Meal Option 1'), press(/^View/, 'Submit'))),
  'food-time': asha(then(byText, press(/^Date/))),
  'food-suggest': asha(suggestion),
  'food-suggest-picture': asha(then(suggestion, press('Choose Image'))),
  'food-suggested': asha(then(suggestion, type('Add Description', 'Striped'), press('Submit'))),
  'food-photo': asha(byPhoto),
  'food-photo-filled': asha(then(byPhoto, choosePicture, type('What Did You Have*', 'Salad from my own garden'))),
  'food-day': asha(tracker),
  'food-day-badges': asha(then(yesterday, see('Festival mixture'))),
  'food-day-photo': asha(then(yesterday, see(/^Thali/), press(/^Show the photo/))),
  'food-day-menu': asha(then(tracker, press('More for Soaked almonds'))),
  'food-edit': asha(then(tracker, press('More for Soaked almonds', 'Edit'))),
  'food-edit-size': asha(then(tracker, press('More for Soaked almonds', 'Edit', 'Show this size'))),
  'food-week': asha(then(tracker, press('Nutrition Data'))),
  'food-week-choice': asha(then(tracker, press('Nutrition Data', /^Week Selected/))),
  'food-month': asha(then(tracker, press('Nutrition Data', 'Month', 'Fat'))),
  'food-month-choice': asha(then(tracker, press('Nutrition Data', 'Month', /^Month Selected/))),
  'food-year': asha(then(tracker, press('Nutrition Data', 'Year'), toAverages)),
  'food-day-indigo': { mobile: '9000000202', way: tracker },
  'food-search-indigo': { mobile: '9000000202', way: byText },
  'food-activity': { mobile: '9000000206', way: then(yesterday, see('Activity')) },
  'food-goals-of-all': { mobile: '9000000206', way: then(tracker, press('Nutrition Data', 'Carbs')) },
});
