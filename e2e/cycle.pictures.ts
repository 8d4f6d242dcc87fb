import type { Page } from '@playwright/test';
import { addDays } from 'date-fns/addDays';
import { format } from 'date-fns/format';
import { dateIn } from '../server/days';
import { photographAll, press, then } from './photographAll';
import type { Screen, Way } from './photographAll';

const devi = '9000000207';
const lila = '9000000225';

/** The name of a day in India, so many days from now. */
const dayNamed = (days: number) =>
  new RegExp(`^\\w+, ${format(addDays(new Date(`${dateIn('Asia/Kolkata', Date.now())}T12:00`), days), 'd MMMM yyyy')}`);

/** Chooses a day of the month in view. */
const day = (days: number) => press(dayNamed(days));
const find =
  (days: number, arrow: string): Way =>
  async (page) => {
    const name = dayNamed(days);
    const wanted = page.getByRole('button', { name }).filter({ visible: true });
    while (!(await wanted.isVisible())) await press(arrow)(page);
    await wanted.click();
  };
const turn = (page: Page) => page.getByRole('switch').filter({ visible: true }).first().click();
const tick =
  (name: string): Way =>
  (page) =>
    page.getByRole('checkbox', { name, exact: true }).click();

const tracker = press('Track your period');
const month = then(tracker, press('Show the month'));
const log = then(tracker, press('How does your body feel today?'));
const setUp = then(press(/^Setup your period tracker/), day(0));
const confirmed = then(setUp, press('Next', 'Next', 'Next', 'Confirm'));

/** A newcomer whose last period began so many days ago. */
const since = (days: number) =>
  then(
    press(/^Setup your period tracker/),
    (page) => page.getByText('1/5').waitFor(),
    find(-days, 'Previous month'),
    press('Next', 'Next', 'Next', 'Confirm', 'Next', 'Next'),
  );

const screens: Record<string, Screen> = {
  'cycle-card': { mobile: devi, way: (page) => page.getByText('Track your period').scrollIntoViewIfNeeded() },
  'cycle-card-new': {
    mobile: lila,
    way: (page) => page.getByText('Setup your period tracker').scrollIntoViewIfNeeded(),
  },
  'cycle-day': { mobile: devi, way: tracker },
  'cycle-day-ordinary': { mobile: devi, way: then(tracker, day(-1)) },
  'cycle-day-ovulation': { mobile: devi, way: then(month, find(5, 'Next month'), press('Show the day')) },
  'cycle-day-predicted': { mobile: devi, way: then(month, find(20, 'Next month'), press('Show the day')) },
  'cycle-day-unknown': { mobile: devi, way: then(month, find(-100, 'Previous month'), press('Show the day')) },
  'cycle-month': { mobile: devi, way: month },
  'cycle-month-ovulation': { mobile: devi, way: then(month, find(5, 'Next month')) },
  'cycle-month-predicted': { mobile: devi, way: then(month, find(20, 'Next month')) },
  'cycle-month-unknown': { mobile: devi, way: then(month, find(-100, 'Previous month')) },
  'cycle-start': { mobile: devi, way: then(tracker, turn) },
  'cycle-end': { mobile: lila, way: then(since(3), turn) },
  'cycle-forgotten-end': { mobile: lila, way: then(since(33), turn) },
  'cycle-other-end': { mobile: devi, way: then(month, find(-6, 'Previous month'), turn) },
  'cycle-removal': { mobile: devi, way: then(month, find(-10, 'Previous month'), turn) },
  'cycle-length': { mobile: devi, way: then(tracker, press('Change the cycle length')) },
  'cycle-log-general': { mobile: devi, way: log },
  'cycle-log-period': { mobile: devi, way: then(month, find(-10, 'Previous month'), press('Change what you noted')) },
  'cycle-log-full': { mobile: devi, way: then(tracker, day(-1), press('Change what you noted')) },
  'cycle-log-symptoms': { mobile: devi, way: then(log, press('Symptoms'), tick('Bloating')) },
  'cycle-log-moods': { mobile: devi, way: then(log, press('Moods'), tick('Others')) },
  'cycle-set-up-start': { mobile: lila, way: setUp },
  'cycle-set-up-length': { mobile: lila, way: then(setUp, press('Next')) },
  'cycle-set-up-bleeding': { mobile: lila, way: then(setUp, press('Next', 'Next')) },
  'cycle-set-up-confirmation': { mobile: lila, way: then(setUp, press('Next', 'Next', 'Next')) },
  'cycle-set-up-symptoms': { mobile: lila, way: then(confirmed, press('Symptoms'), tick('Acne')) },
  'cycle-set-up-medicines': { mobile: lila, way: then(confirmed, press('Next'), tick('Estradiol')) },
  'cycle-removed': { mobile: lila, way: then(confirmed, press('Next', 'Next'), turn, press('Confirm')) },
};

photographAll(screens);
