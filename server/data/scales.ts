/*
 * Gives a person two scales and a history of weighings, changing the person in place. The scales
 * are pushed without a look at those already there, so a second call would add them again.
 */
import { previousSunday } from 'date-fns/previousSunday';
import { setHours } from 'date-fns/setHours';
import { startOfDay } from 'date-fns/startOfDay';
import { subWeeks } from 'date-fns/subWeeks';
import { SIMULATED_IMPEDANCE, SIMULATED_SCALE } from '@/platform/simulatedScale';
import type { Person } from '../people';
import { registered } from '../sensors';
import { bodyFigures, weigh } from '../weighings';

const scale = (userId: string, deviceId: string, deviceName: string) =>
  registered({ userId, deviceId, deviceName, deviceType: 'SMARTSCALE' });

/** Gives somebody two scales, one of them never near, and the weighings of the last six Sunday evenings. */
export function weighOnSundays(person: Person, now: Date) {
  const { id } = person.profile;
  person.devices.push(scale(id, SIMULATED_SCALE, 'SICTECH_BLE'), scale(id, 'A4:C1:38:00:00:02', 'Scale at my sister’s'));
  // On a Sunday this is the Sunday a week before, so no weighing lies ahead of `now`.
  const last = setHours(startOfDay(previousSunday(now)), 20);
  // Runs from the oldest week to the newest: 73.3 at week 5 falls by 0.2 a week to 72.3.
  for (let week = 5; week >= 0; week--) {
    const kilograms = Math.round((72.3 + week * 0.2) * 10) / 10;
    const time = subWeeks(last, week).toISOString();
    weigh(person, kilograms, { ...bodyFigures(person, kilograms, SIMULATED_IMPEDANCE + week), time });
  }
}
