import type { ChosenFile } from '@/platform/fileChoice';
import { settings } from '@/platform/settings';
import { path, queryValue } from '../addresses';
import { anything, ask, NO_CONNECTION } from '../ask';
import type { Answer, Shape } from '../ask';
import { EndpointTable } from '../endpoints';
import { fileForm } from '../fileForm';
import { recordList, recordWithLists } from '../keptRecords';
import type {
  AppFaqGroup,
  CarePersonRequest,
  ContactUsRequest,
  PasswordChange,
  ProfileEditRequest,
  ReferralContent,
  ReferralFaqItem,
} from '../records';

const pictureOf = (email: string) => `${EndpointTable.SETPROFILEPIC}email=${queryValue(email)}`;

/** Sends a picture of the person. One that can't be read any more counts as not sent. */
export async function setProfilePic(email: string, { uri }: ChosenFile): Promise<Answer<unknown>> {
  try {
    const body = await fileForm('file', { uri, name: `${email}.jpg`, type: 'image/jpg' });
    return await ask(pictureOf(email), anything, { method: 'POST', body, success: [200] });
  } catch {
    return { ok: false, reason: NO_CONNECTION };
  }
}

export const deleteProfilePic = (email: string) =>
  ask(pictureOf(email), anything, { method: 'DELETE', success: [200] });

export const saveProfile = (email: string, body: ProfileEditRequest) =>
  ask(EndpointTable.EDITPROFILE + path(email), anything, { method: 'PUT', body });

export const saveCarePersonDetails = (email: string, body: CarePersonRequest) =>
  ask(EndpointTable.SETCAREPERSONDETAILS + path(email), anything, { method: 'PUT', body });

/** 401 says that the current password is wrong. */
export const changePassword = (body: PasswordChange) =>
  ask(EndpointTable.CHANGEPASSWORD, anything, { method: 'POST', body, success: [200], keepsSession: true });

export const sumbitContactForm = (body: ContactUsRequest) =>
  ask(EndpointTable.CONTACTUS, anything, { method: 'POST', body });

export const submitFeedback = (email: string, message: string) =>
  ask(`${EndpointTable.FEEDBACK}email=${queryValue(email)}&message=${queryValue(message)}`, anything, {
    method: 'POST',
  });

/** The invitation that somebody can send on, and what it has earned. */
export const fetchRferalData = (participantId: string) =>
  ask(EndpointTable.REFERRAL + path(participantId), recordWithLists<ReferralContent>('historyList'), {
    success: [200],
  });

export const getReferralFaq = () =>
  ask(`${settings.contentBaseUrl}/Referral+FAQ'S.json`, recordList<ReferralFaqItem>(), { fresh: true });

const faqGroups: Shape<AppFaqGroup[]> = (body) => {
  const groups = recordList<AppFaqGroup>()(body);
  return groups?.every((group) => recordWithLists<AppFaqGroup>('faq')(group)) ? groups : undefined;
};

export const getAppFaq = () => ask(`${settings.appFaqBaseUrl}/QV_Questions.json`, faqGroups, { fresh: true });
