import { rounded } from '../basics/units';

export const hours = ['01', '02', '03', '04', '05', '06', '07', '08', '09', '10', '11', '12'] as const;
export const quarters = ['00', '15', '30', '45'] as const;
export const halves = ['am', 'pm'] as const;

/** What a person's clocks say: "07:00 AM". */
interface SleepTimes {
  wakeUp: string;
  sleep: string;
}

export const usualSleep: SleepTimes = { wakeUp: '07:00 AM', sleep: '11:00 PM' };

export const sleepText = ({ wakeUp, sleep }: SleepTimes) => `${wakeUp} - ${sleep}`;

export function sleepTimesIn(text: string): SleepTimes {
  const [wakeUp = usualSleep.wakeUp, sleep = usualSleep.sleep] = text.split(' - ');
  return { wakeUp, sleep };
}

function clockOf(text: string) {
  const [, hour, minute, half] = /^(\d\d):(\d\d) (AM|PM)$/.exec(text) ?? [];
  return { hour: (Number(hour) % 12) + (half === 'PM' ? 12 : 0), minute: Number(minute), isPm: half === 'PM' };
}

/** Hours from going to bed to waking up, by the clocks alone: no date and no change of the clocks matters. */
export function sleepHours({ wakeUp, sleep }: SleepTimes): number {
  const [up, down] = [clockOf(wakeUp), clockOf(sleep)];
  const earlierHour = up.hour < down.hour && down.hour !== 12;
  const nextDay = down.isPm ? !up.isPm || earlierHour : !up.isPm && earlierHour;
  const span = up.hour - down.hour + (up.minute - down.minute) / 60 + (nextDay ? 24 : 0);
  return span < 0 ? span + 12 : span;
}

/** Minutes of sleep for the percentiles from 2 to 100, most first. */
const minutesOfPercentile = Array.from({ length: 99 }, (_, place) => {
  const percentile = place + 2;
  if (percentile <= 10) return 540 - 7.5 * (percentile - 2);
  if (percentile <= 63) return rounded(480 - ((percentile - 10) * 120) / 53, 1);
  return rounded(360 - ((percentile - 63) * 10) / 3, 1);
});

/** In how many percent of all people somebody with so much sleep is. */
export function getPercentage(hoursOfSleep: number): number {
  const place = minutesOfPercentile.findIndex((minutes) => minutes <= hoursOfSleep * 60);
  return place < 0 ? 100 : place + 2;
}
