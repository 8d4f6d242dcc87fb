import { daysLater } from '../days';
import { labBookingOf } from '../labTests';
import type { Person } from '../people';

/** Somebody comes for a sample in three days, at eight in the morning. */
export function bookDemoLabTest(person: Person, today: string) {
  const time = (hour: number) => new Date(`${daysLater(today, 3)}T0${hour}:00:00+05:30`).toISOString();
  person.labBooking = labBookingOf(person, {
    startTime: time(8),
    endTime: time(9),
    userAddress: { address: '14, Lake View Road, Bengaluru, Karnataka, 560034' },
    collectionLocation: 'HOME',
  });
}
