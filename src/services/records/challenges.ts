import type { StepTargets } from '@/domain/day/challengeSteps';
import type { DashboardProduct } from './dashboard';

export interface ChallengeRuleItem {
  text?: string;
  /** The label of a link after the text. */
  buttonText?: string;
  /** "link" opens the address, "dailyStepPoupup" the targets of the days. */
  link_type?: string | null;
  link?: string | null;
}

/** What the server tells about one challenge. */
export interface ChallengeDetailRecord extends StepTargets {
  challengeId?: string;
  challengeName?: string;
  image?: string | null;
  registrationFormImage?: string | null;
  status?: string;
  challengeStartDate?: string | number;
  challengeEndDate?: string | number;
  registrationStartDate?: string | number;
  registrationEndDate?: string | number;
  winnerAnnouncmentDate?: string | number;
  rules?: ChallengeRuleItem[] | null;
  details?: ChallengeRuleItem[] | null;
  faqs?: { question?: string; answer?: string }[] | null;
  button?: DashboardProduct['button'];
}

export interface LeaderboardEntry {
  name?: string;
  userImage?: string | null;
  totalStepsTaken?: number;
  steps?: { date: string | number; stepsTaken: string | number }[] | null;
  overAllImpact?: { overAllWeightImpact?: number; point?: number } | null;
}

export interface LeaderboardSection extends StepTargets {
  /** 0 for somebody without a rank. */
  participantRank?: number | string;
  stepsTakenByParticipant?: number;
  /** False makes the rows inert. */
  dropdownCLick?: boolean;
  description?: string | null;
  endDate?: string | number;
  /** The best first. */
  otherParticipants?: LeaderboardEntry[] | null;
}

export interface LeaderboardRecord {
  stepResponse?: LeaderboardSection | null;
  weightResponse?: LeaderboardSection | null;
}

/** The coaches by the answer that asks for one. */
export type CoachListRecord = Record<string, { coachName?: string; coachEmail?: string }[]>;

export interface RegistrationRecord {
  userName: string;
  email: string;
  preferredDay: string;
  socialSharePermission: boolean;
  coachType: string;
  coachName: string;
  coachEmail: string;
}
