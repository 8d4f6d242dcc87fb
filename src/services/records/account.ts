import type { Source } from '@/domain/people/partners';
import type { QuestionnaireRecord } from '@/domain/records/questionnaire';
import type { City } from '@/domain/places/cities';

/** What a profile tells of the questionnaire's answers. */
export type QuestionnaireAnswers = {
  [
    Field in
      | 'exerciseType'
      | 'steps'
      | 'exerciseTime'
      | 'mealPrefrence'
      | 'calorieConsumption'
      | 'sleepTime'
      | 'wakeUpTime'
      | 'hba1cLevel'
      | 'bpSystolicValue'
      | 'bpDiastolicValue'
      | 'missingDose'
      | 'selfTesting'
      | 'covidSelected'
      | 'tenDayRecovery'
      | 'diseaseDetails'
  ]?: QuestionnaireRecord[Field] | null;
};

/** Records come from outside: every field may be missing. */
export interface Profile extends QuestionnaireAnswers {
  id?: string;
  email?: string;
  /** "user" for a participant, else one of the coach roles. */
  role?: string | null;
  firstName?: string | null;
  middleName?: string | null;
  lastName?: string | null;
  mobile?: string | number | null;
  alternateMobile?: string | number | null;
  gender?: string | null;
  age?: number | null;
  /** "DD-MM-YYYY" */
  dob?: string | null;
  profilePictureURL?: string | null;
  partnerShortCode?: string | null;
  source?: string | null;
  ruvexUser?: boolean;
  unreadCount?: number;
  userStatus?: string | null;
  fitness?: {
    heightInCentimetersScale?: number | null;
    weightInKilogramScale?: number | null;
    waist?: number | null;
  } | null;
  bmi?: number | string | null;
  /** Kilocalories a day. */
  bmr?: number | string | null;
  participantCarePerson?: {
    carePersonEmail?: string | null;
    mobile?: string | number | null;
    participantRelationship?: string | null;
  } | null;
  corporateDomain?: { coBranding?: boolean; storeUrl?: string; bannerImage?: string } | null;
  subscriptionPlans?: { isActive?: boolean; programCode?: string }[] | null;
  clinicInfo?: { clinicId?: string } | null;
  patientUuid?: string | null;
  partnerSystemPrimaryId?: string | null;
  partnerClinicId?: string | null;
}

/** The person who is signed in, as the phone keeps it. It never holds a credential. */
export interface SignedInUser {
  email?: string;
  name?: string;
  photo?: string;
  loginType?: 'google' | 'apple' | 'email';
  /** The push service's token of this phone. */
  fcmToken?: string;
  /** "restore" for an account that waits to be restored. */
  accountType?: string;
}

export interface DeviceTokenRecord {
  email: string;
  fcmToken: string;
  deviceType: string;
  version: number;
  ipAddress: string;
  city: string;
  state: string;
  nfcSupported: boolean;
}

export type CityRecord = City;

/** One source that participants come through: the maker itself, an employer, an insurer, a clinic chain. */
export type PartnerSource = Source;

/** The other end of a chat: a coach for a participant, a participant for a coach. */
export interface CareTeamMember {
  /** Whom the record shows. */
  id?: string;
  name?: string;
  user_image?: string | null;
  specialization?: string | null;
  role?: string;
  /** Absent means every way, an empty list none. */
  communicationTypes?: string[] | null;
  threadId?: string | null;
  /** The participant, whoever reads the record. */
  senderId?: string;
  /** The coach. */
  receiverId?: string;
  /** When the participant's messages were last seen. */
  senderLastSeen?: string | null;
  /** When the coach's messages were last seen. */
  receiverLastSeen?: string | null;
  receiverStar?: boolean;
  /** Messages that the reader of the record has not seen. */
  unread?: number;
}
