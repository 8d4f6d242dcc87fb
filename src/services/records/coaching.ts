import type { Profile } from './account';

/** A participant in a coach's lists. */
export interface CoachPatient {
  id?: string;
  email?: string;
  firstName?: string | null;
  lastName?: string | null;
  age?: number | null;
  mobile?: string | number | null;
  programName?: string | null;
  profilePictureURL?: string | null;
}

/** How many of a coach's participants are in each group. */
export interface CoachDashboardCounts {
  allPatientsCount?: number;
  vitalsUpdatedCount?: number;
  criticalPatientsCount?: number;
  unreadChatCount?: number;
  activePatientCount?: number;
}

/** A participant as the health navigator lists them. */
export interface NavigatorParticipant {
  id?: string;
  email?: string;
  firstName?: string | null;
  lastName?: string | null;
  user_image?: string | null;
}

/** A time in which a coach is away. */
export interface NavigatorLeaveEntry {
  id: string;
  navigatorId: string;
  /** ISO texts in UTC. */
  startTime: string;
  endTime: string;
  reason?: string | null;
}

/** The answers from which a participant's assessment is made. */
export interface PentagonAssessmentRequest extends Pick<
  Profile,
  'bpDiastolicValue' | 'bpSystolicValue' | 'hba1cLevel' | 'steps'
> {
  /** Spelt as the server knows it. */
  caloricConsumpstionInput?: Profile['calorieConsumption'];
  email: string;
  medicationInput?: Profile['missingDose'];
  selfTestingInput?: Profile['selfTesting'];
  /** Whole kilograms. */
  weight: number | null;
  /** Whole hours. */
  sleepDuration: number;
}
