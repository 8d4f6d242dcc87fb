import { settings } from '@/platform/settings';
import * as account from './account';
import * as assessments from './assessments';
import * as broadcasts from './broadcasts';
import * as careTeam from './careTeam';
import * as cycles from './cycles';
import * as devices from './devices';
import * as medications from './medications';
import * as partner from './partner';
import * as plans from './plans';
import * as questionnaire from './questionnaire';
import * as sessions from './sessions';

const address = {
  userId: 'asha',
  address: '1 Beach Road',
  pincode: '600001',
  phoneNo: '9000000200',
  alternatePhoneNo: '',
  billingAddress: false,
};
const nominee = {
  officialEmailId: 'asha@tavo.example',
  relationship: 'Mother',
  nomineeName: 'Leela',
  nomineeEmailId: 'leela@tavo.example',
  nomineeMobile: '9000000300',
};
const move = { slotId: '7', startTime: '10:00', endTime: '10:30', day: 'Monday', date: '2024-05-06', meetLink: null };
const own = { reader: 'asha', asCoach: false };
const scale = { participantId: 'asha', weightInKg: 62.5, impedance: 500 };
const dayLog = { participantId: 'asha', selectedDate: '2024-05-06' };
const email = 'asha+home@tavo.example';

const cases: [() => Promise<unknown>, string, string, unknown?][] = [
  [
    () => account.generateOTPforRegister({ email }),
    'GET',
    'register_v2/v4/generateOtp?email=asha%2Bhome%40tavo.example',
  ],
  [
    () => account.restoreAccount('asha@tavo.example'),
    'GET',
    'register_v2/reactiveSuspendAccount?email=asha%40tavo.example',
  ],
  [
    () => account.skiprestoreAccount('a@b.in'),
    'POST',
    'register_v2/deleteSuspendedAccount?email=a%40b.in&deleted_by=a%40b.in',
  ],
  [
    () => account.suspendORDeleteAccount('a@b.in', 'suspend'),
    'POST',
    'register_v2/suspendAccount?email=a%40b.in&suspended_by=a%40b.in',
  ],
  [
    () => account.suspendORDeleteAccount('a@b.in', 'delete'),
    'POST',
    'register_v2/deleteAccount?email=a%40b.in&deleted_by=a%40b.in',
  ],
  [
    () => assessments.openReportPdf('asha@tavo.example/mental'),
    'GET',
    'microservice_v3/assessmentReport/asha@tavo.example/mental',
  ],
  [() => questionnaire.getClinicList('WNF'), 'GET', 'register_v2/corporate/clinics/v2/wnf'],
  [() => account.decryptPayloadToLogin({ payload: 'x' }), 'POST', 'appuser/decryptPayload', { payload: 'x' }],
  [
    () => broadcasts.getusersBasedonProgram({ planId: '_', navId: 'meera', type: 'ALL', activeStatus: '_' }),
    'GET',
    'chat_v2/broadcastUsers/_/meera/ALL/_',
  ],
  [() => broadcasts.getBroadcastUserslists({ listId: '4' }), 'GET', 'chat_v2/broadcastUsers/4'],
  [
    () => broadcasts.updateBroadcastUserList({ id: '4', broadcastUsersList: [] }),
    'PUT',
    'chat_v2/updatBroadcastUserList/',
    { id: '4', broadcastUsersList: [] },
  ],
  [() => careTeam.getHealthCoachDetails('asha'), 'GET', 'chat_v2/list/asha/1'],
  [() => cycles.updateStartDate('asha', '2024-05-06'), 'POST', 'pcos/save/cycledata/periodstart/asha/2024-05-06'],
  [() => cycles.updateCycleLength('asha', 28), 'PATCH', 'pcos/replace/cycledata/cyclelength/asha/28'],
  [() => cycles.deletePeriodCycle('asha', '2024-05-06'), 'DELETE', 'pcos/delete/cycledata/asha/2024-05-06'],
  [() => cycles.submitDaywiseHealthData(dayLog), 'PUT', 'pcos/saveorupdate/datewisehealthdata', dayLog],
  [
    () => cycles.getDateWiseRange('asha', '2023-01-01', '2024-05-06'),
    'GET',
    'pcos/get/datewisehealthdata/asha/2023-01-01/2024-05-06',
  ],
  [
    () => devices.saveconnectedDevicesData({ userId: 'asha', deviceId: 't1', deviceType: 'TOLVIX', deviceName: '' }),
    'POST',
    'data_capture_v2/saveParticipantDeviceInfo',
    { participantId: 'asha', deviceId: 't1', deviceType: 'TOLVIX', deviceName: '' },
  ],
  [
    () => devices.getConnectedDevices({ userId: 'asha', status: 1, deviceType: 'SMARTSCALE' }),
    'GET',
    'data_capture_v2/devicesByStatusAndType/asha/1/SMARTSCALE',
  ],
  [
    () => devices.forgetconnectedDevicesData({ userId: 'asha', deviceId: 's1', deviceType: 'SMARTSCALE', status: 0 }),
    'PUT',
    'data_capture_v2/participantDeviceProperties',
    { participantId: 'asha', deviceId: 's1', deviceType: 'SMARTSCALE', deviceStatus: 0 },
  ],
  [() => devices.submitSmartScaleData(scale), 'POST', 'data_capture_v2/participantMeasurements', scale],
  [
    () => medications.getMedication('vitamin B & C'),
    'GET',
    'onboarding_v2/v2/medicine/info?medicinename=vitamin%20B%20%26%20C',
  ],
  [
    () => medications.getLifePlanMedicationsForDay2({ userId: 'asha', date: '2024-05-01T09:15:00+05:30' }),
    'GET',
    'microservice_v3/v1/rxRegime/asha/2024-05-01T09:15:00+05:30',
  ],
  [() => plans.sendCredentials({ userId: 'asha', nomineeId: '5' }), 'GET', 'register_v2/resent_credential/asha/5'],
  [() => plans.addAddressToDb(address, 34), 'POST', 'subscription_v2/address/34', address],
  [() => plans.updateAddressToDb(address, 12, 34), 'PUT', 'subscription_v2/address/v2/12/34', address],
  [() => plans.getNomineesList({ userId: 'asha' }), 'GET', 'register_v2/getCorporateNominee/asha'],
  [() => plans.addNominee(nominee, 'asha', 'POST', '5'), 'POST', 'register_v2/createCorporateNominee/asha', nominee],
  [() => plans.addNominee(nominee, 'asha', 'PUT', '5'), 'PUT', 'register_v2/createCorporateNominee_v2/asha/5', nominee],
  [
    () => plans.addtoCart({ userId: 'asha', type: 'product', productId: '3' }),
    'POST',
    'subscription_v2/cart/v2/',
    { userId: 'asha', type: 'product', productId: '3' },
  ],
  [
    () => plans.autoSubscribetoKZTProgram('asha', 'KZT-DM1'),
    'POST',
    'subscription_v2/autoassign/subscription?participantId=asha&programCode=KZT-DM1',
  ],
  [
    () => sessions.getAvailableSlots({ userId: 'asha', type: 'video', role: 'user' }),
    'GET',
    'subscription_v2/slots/asha/video/user',
  ],
  [
    () => sessions.getAvailableSlots({ userId: 'meera', type: 'video', role: 'Navigator' }),
    'GET',
    'subscription_v2/slots/meera/Navigator/navigator',
  ],
  [
    () => sessions.getRecentSlot({ senderId: '9', role: 'Navigator' }),
    'GET',
    'subscription_v2/userRecentSlot/9/Navigator',
  ],
  [() => sessions.updateSession(move, own), 'PUT', 'subscription_v2/rescheduleMeet/', move],
  [
    () => sessions.updateMeetSummary({ slotId: '7', meetingSummary: 'Walk more' }, own),
    'PUT',
    'subscription_v2/meet/',
    { slotId: '7', meetingSummary: 'Walk more' },
  ],
  [
    () => sessions.cancelSession({ slotId: '7', reason: 'Ill & tired?' }, own),
    'DELETE',
    'subscription_v2/meet/7?reason=Ill%20%26%20tired%3F',
  ],
  [() => sessions.getDeviceDetails({ productId: '3', profileId: 'asha' }), 'GET', 'subscription_v2/product/3/asha'],
  [() => partner.getOnboardingKZTData('9000000200'), 'GET', 'appuser/onboarding/kzt/9000000200'],
];

const fetched = jest.spyOn(global, 'fetch');

/** The services that want to hear that JSON may come back. */
const wantsAccept = /^(PUT|DELETE) |^POST (subscription_v2|register_v2\/create)/;

const named = cases.map(([send, method, path, body]) => ({ send, method, path, body }));

test.each(named)('$method $path', async ({ send, method, path, body }) => {
  fetched.mockResolvedValueOnce(new Response('{}', { status: 200 }));
  await send();
  const [url, { method: sentMethod = 'GET', body: sentBody, headers } = {}] = fetched.mock.lastCall ?? [];
  expect([sentMethod, url]).toEqual([method, `${settings.apiBaseUrl}/${path}`]);
  expect(new Headers(headers).get('Accept')).toBe(wantsAccept.test(`${method} ${path}`) ? 'application/json' : null);
  expect(sentBody ? JSON.parse(String(sentBody)) : undefined).toEqual(body);
});
