import { fullName } from '@/domain/people/names';
import { settings } from '@/platform/settings';
import type { ClinicAppointment, ClinicService, Profile } from '@/services/records';
import { daysLater, weekdayOf } from '../days';

const clinic = (name: string, uuid = `clinic-${name.toLowerCase().replace(' ', '-')}`) => ({ name, uuid });

/** The first is everybody's whose profile names none. */
const clinicCatalogue = [clinic('Adyar', settings.defaultClinicLocationUuid), clinic('Anna Nagar'), clinic('Velachery')];

const kinds = [
  ['Diabetes review', 'Diabetology'],
  ['Eye check', 'Ophthalmology'],
  ['Foot check', 'Podiatry'],
  ['Meeting with a dietician', 'Nutrition'],
] as const;

export const MINUTES = 15;

/** What people can come to each clinic for. */
export const clinicServices = clinicCatalogue.flatMap((location, place) =>
  kinds.map(([name, speciality], kind) => ({
    name,
    uuid: `${location.uuid}-service-${kind + 1}`,
    appointmentServiceId: place * kinds.length + kind + 1,
    durationMins: MINUTES,
    speciality: { name: speciality },
    location,
  })),
);

const instant = (date: string, clock: string) => Date.parse(`${date}T${clock}:00+05:30`);

/** An appointment as the clinics keep it. */
export function appointmentOf(
  profile: Profile,
  service: ClinicService,
  startDateTime: number,
  facts: Partial<ClinicAppointment> & { uuid: string },
): ClinicAppointment {
  return {
    appointmentNumber: facts.uuid.slice(-6),
    status: 'Scheduled',
    startDateTime,
    endDateTime: startDateTime + MINUTES * 60_000,
    dateAppointmentScheduled: startDateTime,
    dateCreated: Date.now(),
    appointmentKind: 'Scheduled',
    comments: '',
    teleconsultationLink: null,
    service,
    location: service.location,
    patient: {
      uuid: profile.patientUuid,
      name: fullName(profile),
      gender: profile.gender,
      age: profile.age,
      identifier: `TV${profile.mobile}`,
    },
    ...facts,
  };
}

/** One of the clinics, for somebody who always comes to the same. */
export const clinicNumbered = (place: number) => clinicCatalogue[place % clinicCatalogue.length]?.uuid;

/** One appointment ahead, one that took place and one that was cancelled. No clinic opens on a Sunday. */
export function demoAppointments(profile: Profile, today: string): ClinicAppointment[] {
  const on = (days: number) => {
    const date = daysLater(today, days);
    return instant(weekdayOf(date) === 'Sunday' ? daysLater(date, 1) : date, '11:30');
  };
  const make = (uuid: string, kind: number, days: number, status: string) =>
    appointmentOf(profile, clinicServices[kind] ?? {}, on(days), { uuid, status });
  return [
    make('appointment-100001', 1, -40, 'Completed'),
    make('appointment-100002', 2, -12, 'Cancelled'),
    make('appointment-100003', 0, 4, 'Scheduled'),
  ];
}
