/** What somebody changes about their own profile; an empty number stands for none. */
export interface ProfileEditRequest {
  firstName: string;
  middleName: string;
  lastName: string;
  mobileNumber: string;
}

export interface CarePersonRequest {
  carePersonEmail: string;
  mobile: string;
  participantRelationship: string;
}

export interface PasswordChange {
  email: string;
  newPassword: string;
  currentPassword: string;
}

/** A letter to the maker. */
export interface ContactUsRequest {
  firstName: string;
  lastName: string;
  email: string;
  message: string;
  phoneNo: string;
}

/** One person who came on somebody's invitation, and what that earned. */
export interface ReferralHistoryEntry {
  name?: string;
  /** Unique in the list. */
  userName?: string;
  issueAt?: string | null;
  reward?: string;
  /** The first and last day on which the reward can be used. */
  createdAt?: string | null;
  expireAt?: string | null;
}

/** The texts of an invitation, all written by the server. */
export interface ReferralContent {
  screenTitle?: string;
  referralHeaderMessage?: string;
  screenSubTitle?: string;
  emailTitle?: string;
  emailContent?: string;
  referralUrl?: string;
  whatsappContent?: string;
  otherAppMessage?: string;
  historyList?: ReferralHistoryEntry[] | null;
}

export interface ReferralFaqItem {
  /** As the file spells it. */
  quesion?: string;
  answer?: string;
  expand?: boolean;
}

/** Questions about the app under one heading. */
export interface AppFaqGroup {
  type?: string;
  faq?: { question?: string; answer?: string }[] | null;
}
