import { goalsOf } from '@/domain/day/planGoals';
import { bodyOf } from '@/services/ask';
import * as account from '@/services/requests/account';
import * as assessments from '@/services/requests/assessments';
import * as broadcasts from '@/services/requests/broadcasts';
import * as careTeam from '@/services/requests/careTeam';
import * as cycles from '@/services/requests/cycles';
import * as dashboard from '@/services/requests/dashboard';
import * as devices from '@/services/requests/devices';
import * as documents from '@/services/requests/documents';
import * as medications from '@/services/requests/medications';
import * as partner from '@/services/requests/partner';
import * as plans from '@/services/requests/plans';
import { submitExerciseLogs } from '@/services/requests/exercises';
import * as progress from '@/services/requests/progress';
import * as questionnaire from '@/services/requests/questionnaire';
import * as sessions from '@/services/requests/sessions';
import { settings } from '@/platform/settings';
import { objectId } from './data/objectId';
import { people, testServer, connectAppAs } from './testing';

const server = testServer();

const email = 'asha@tavo.example';
const userId = 'participant-asha';
const participantId = userId;
const now = new Date();
const date = now.toISOString().slice(0, 10);
const nextWeek = { startDate: now.toISOString(), endDate: new Date(now.getTime() + 7 * 86_400_000).toISOString() };
const nominee = {
  officialEmailId: email,
  relationship: 'Mother',
  nomineeName: 'Leela',
  nomineeEmailId: 'leela@tavo.example',
  nomineeMobile: '9000000300',
};
const device = { userId, deviceId: 's1', deviceType: 'SMARTSCALE' } as const;
const guest = {
  email,
  name: 'Guest',
  gender: '',
  dob: '',
  height: 160,
  weight: 60,
  source: '',
  mobile: '',
  city: '',
  state: '',
  partnerShortCode: '',
};

const asked: Record<string, () => Promise<unknown>> = {
  updateToken: () =>
    account.updateToken({
      email,
      fcmToken: '',
      deviceType: 'web',
      version: 0,
      ipAddress: '',
      city: '',
      state: '',
      nfcSupported: false,
    }),
  getHealthCoachDetails: () => careTeam.getHealthCoachDetails(userId),
  getAvailableSlotsNew: () => sessions.getAvailableSlotsNew({ coachIds: ['coach-meera'], ...nextWeek, participantId }),
  getRecentSlot: () => sessions.getRecentSlot({ senderId: userId, role: 'Navigator' }),
  getDeviceDetails: () => sessions.getDeviceDetails({ productId: 'glucometer', profileId: userId }),
  getNomineesList: () => plans.getNomineesList({ userId }),
  addNominee: () => plans.addNominee(nominee, userId, 'POST'),
  addtoCart: () => plans.addtoCart({ userId, type: 'product', productId: 'glucometer' }),
  autoSubscribetoKZTProgram: () => plans.autoSubscribetoKZTProgram(userId, 'KZT-DIABETES'),
  getV_AssessmentData: () =>
    assessments.getV_AssessmentData({ email, assessmentId: settings.diabetesAssessmentId, questions: null }),
  createParticipantProfile: () => assessments.createParticipantProfile(guest),
  getHealthCampAssessmentObj: () =>
    assessments.getHealthCampAssessmentObj({ email, assessmentId: objectId('Mental:Mental'), questions: null }),
  getPhysicalAssessments: () => assessments.getPhysicalAssessments(email),
  sendPartialData: () => assessments.sendPartialData({ step: 'Step1', email, phoneNumber: '', data: {} }),
  postQuizData: () =>
    dashboard.postQuizData({
      userId,
      bannerId: 'quiz-fibre',
      userAnswer: 'Lunch',
      type: 'text',
      replyType: 'txt',
      threadId: null,
      navId: null,
    }),
  getClinicList: () => questionnaire.getClinicList('QV'),
  getOnboardingKZTData: () => partner.getOnboardingKZTData('9100000444'),
  disableBlucon: () =>
    devices.disableBlucon({
      serverAuthCode: '',
      source: 'LinkBluCon',
      userId,
      active: 0,
      accessToken: '',
      clientEmail: '',
      scope: '',
    }),
  postNFCData: () => devices.postNFCData({ currentBloodGlucosevalue: 101, history: [] }),
  saveconnectedDevicesData: () => devices.saveconnectedDevicesData({ ...device, deviceName: 'Scale' }),
  getConnectedDevices: () => devices.getConnectedDevices({ ...device, status: 1 }),
  submitQuenbySmartScaleData: () =>
    devices.submitQuenbySmartScaleData({ participantId, deviceName: '', weightInKg: 71 }),
  getAppleLastSyncTime: () => devices.getAppleLastSyncTime({ userId }),
  submitGeneralHealthQuestions: () =>
    cycles.submitGeneralHealthQuestions({ participantId, symptoms: {}, medicines: [] }),
  updateStartDate: () => cycles.updateStartDate(participantId, date),
  updateCycleLength: () => cycles.updateCycleLength(participantId, 30),
  deletePeriodCycle: () => cycles.deletePeriodCycle(participantId, date),
  submitDaywiseHealthData: () => cycles.submitDaywiseHealthData({ participantId, selectedDate: date }),
  getDateWiseHealthData: () => cycles.getDateWiseHealthData(participantId, date),
  getDateWiseRange: () => cycles.getDateWiseRange(participantId, '2023-01-01', date),
  submitExerciseLogs: () =>
    submitExerciseLogs({ email, participantId, exerciseDate: '01-05-2024', exercisePlanData: {} }),
  getMedication: () => medications.getMedication('met'),
  sendReportsToParticipant: () =>
    documents.sendReportsToParticipant({
      participantId,
      reportOf: ['ALL'],
      startDate: now,
      endDate: now,
      toSend: email,
    }),
};

it('answers every request of the store', async () => {
  await connectAppAs(server.app, people.asha);
  const refused: unknown[] = [];
  for (const [name, send] of Object.entries(asked)) {
    const reply = (await send()) as { ok?: boolean; status?: number } | undefined;
    if (!reply?.ok || reply.status !== 200) refused.push([name, reply]);
  }
  expect(refused).toEqual([]);
});

it('sends figures that the app can work with', async () => {
  await connectAppAs(server.app, people.asha);
  const question = { email, goals: goalsOf({}), date: now };
  const { getDailyPentagon, getWeeklyPentagon, getMonthlyPentagonData, getYearlyPentagonData } = progress;
  for (const load of [getDailyPentagon, getWeeklyPentagon, getMonthlyPentagonData, getYearlyPentagonData]) {
    expect((await load(question)).ok).toBe(true);
  }
  const year = await progress.getYearlyKpiData(question);
  if (!year.ok) throw new Error(year.reason);
  const { FastingDataYearly, weightDataYearly, BpSystolicYearly } = year.body;
  expect([FastingDataYearly, weightDataYearly, BpSystolicYearly].map(({ length }) => length)).toEqual(
    Array(3).fill(now.getMonth() + 1),
  );
});

it('keeps what a coach sends to many', async () => {
  await connectAppAs(server.app, people.coach);
  const coach = { navId: 'coach-meera' };
  const broadcastUsersList = bodyOf(
    await broadcasts.getusersBasedonProgram({ ...coach, planId: '_', type: 'ALL', activeStatus: '_' }),
  );
  const list = { title: 'Walkers', navigatorId: coach.navId, broadcastUsersList };
  const { broadcastDTOList } = bodyOf(await broadcasts.saveBroadcastList(list));
  const message = {
    id: broadcastDTOList?.id ?? '',
    message: 'Shall we walk?',
    attachmentURL: '',
    attachmentType: '',
    navigatorId: coach.navId,
    title: 'Walkers',
  } as const;
  expect((await broadcasts.sendBroadCastMessage(message)).status).toBe(200);
  const sent = await broadcasts.getRecentBroadcastlistsApi(coach);
  expect(bodyOf(sent)).toMatchObject([{ count: 5, broadcastDTOList: { title: 'Walkers', message: 'Shall we walk?' } }]);
});
