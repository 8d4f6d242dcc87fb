/*
 * Checks what the analytics and error log functions hand to the platform services, by spying on
 * those services' methods. The event tests pass records through the field filter and compare what
 * arrives; the error tests compare the report built from an error and its context. The spies are
 * shared by all tests, so their calls are cleared before each one.
 */
import { crashReports } from '@/platform/crashReports';
import { engagement } from '@/platform/engagement';
import { productAnalytics } from '@/platform/productAnalytics';
import {
  captureEvent,
  captureFbEvent,
  captureFirebaseAnalyticEvent,
  captureUserProperties,
  onUserLogin,
} from './analytics';
import { logErrorToConsole, sendLog } from './errorLog';

const recordEvent = jest.spyOn(engagement, 'recordEvent');
const setProfile = jest.spyOn(engagement, 'setProfile');
const userLogin = jest.spyOn(engagement, 'userLogin');
const logEvent = jest.spyOn(productAnalytics, 'logEvent');
const trackError = jest.spyOn(crashReports, 'trackError');
const trackEvent = jest.spyOn(crashReports, 'trackEvent');

beforeEach(() => {
  jest.clearAllMocks();
  jest.spyOn(console, 'debug').mockImplementation(() => undefined);
});

/**
 * The empty photo and accountType are expected to arrive too, since fields are dropped by name and
 * not by value.
 */
const asha = { email: 'asha@tavo.example', name: 'Asha', photo: '', loginType: 'apple', accountType: '' };
/**
 * Each name meets the filter in its own way: 'confirmPassword' and 'fcmToken' contain a listed
 * word, 'serverAuthCode' matches regardless of case, and 'otp' and 'appleUserId' must match whole.
 */
const secrets = {
  password: 'p',
  confirmPassword: 'p',
  otp: '123456',
  identityToken: 't',
  appleUserId: 'a',
  fcmToken: 'f',
  serverAuthCode: 'c',
};

test('no password, code or token leaves with an event or a profile', async () => {
  const record = { ...asha, ...secrets };
  captureEvent('Dashboard_Landed', record);
  await captureFirebaseAnalyticEvent('Signup_Clicked', record);
  captureUserProperties(record);
  expect(recordEvent).toHaveBeenCalledWith('Dashboard_Landed', asha);
  expect(logEvent).toHaveBeenCalledWith('Signup_Clicked', asha);
  expect(setProfile).toHaveBeenCalledWith(asha);
});

// 'MSG-push' matches no filtered name, so the same value that is dropped as 'fcmToken' gets
// through here.
test('the address of pushes stays where the engagement service needs it', () => {
  onUserLogin({ Identity: asha.email, 'MSG-push': 'f' });
  expect(userLogin).toHaveBeenCalledWith({ Identity: asha.email, 'MSG-push': 'f' });
});

// A Date has no enumerable fields of its own, and the lone otp is filtered out, so both end as
// undefined just like null does.
test.each([{}, null, undefined, new Date(), { otp: '123456' }])(
  'an event without properties goes by its name: %p',
  (nothing) => {
    captureEvent('Dashboard_Landed', nothing);
    expect(recordEvent).toHaveBeenCalledWith('Dashboard_Landed', undefined);
  },
);

test('an event that is not delivered troubles nobody, and the social network gets none', async () => {
  logEvent.mockRejectedValueOnce(new Error('offline'));
  await expect(captureFirebaseAnalyticEvent('Dashboard_Landed')).resolves.toBeUndefined();
  captureFbEvent('Dashboard_Landed', asha);
  expect(recordEvent).not.toHaveBeenCalled();
});

/**
 * Without a stack the report falls back to 'Unknown', which is the StackTrace expected in every
 * row.
 */
const silent = Object.assign(new TypeError('No profile'), { stack: undefined });

// Columns are the error, its context, the part of the reported error to match, and the properties
// that differ from the defaults below. A null id counts as 'Anonymous', and values that aren't
// errors arrive as an Error carrying their message or text.
test.each([
  [
    silent,
    undefined,
    { name: 'TypeError' },
    { Message: 'No profile', User: 'Anonymous', Screen: 'Unknown', functionClass: 'Unknown' },
  ],
  [
    silent,
    { screenName: 'Auth', functionClass: 'login', id: null, url: 'x' },
    {},
    { User: 'Anonymous', Screen: 'Auth', functionClass: 'login' },
  ],
  [silent, { id: 'asha@tavo.example' }, {}, { User: 'asha@tavo.example' }],
  [{ status: 'Failed', message: 'Not eligible' }, {}, { name: 'Error' }, { Message: 'Not eligible' }],
  ['refused', {}, { name: 'Error' }, { Message: 'refused' }],
  [undefined, {}, { name: 'Error' }, { Message: 'undefined' }],
])('%p is reported with its place', (error, context, failure, properties) => {
  // The error is matched in part but the properties in full, so the context's url would fail the
  // test if it were passed on.
  logErrorToConsole(error, context);
  expect(trackError).toHaveBeenCalledWith(expect.objectContaining(failure), {
    Message: expect.any(String),
    StackTrace: 'Unknown',
    User: expect.any(String),
    Screen: expect.any(String),
    functionClass: expect.any(String),
    Timestamp: expect.stringMatching(/^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.\d{3}Z$/),
    ...properties,
  });
});

test('a failed request is recorded by its title', () => {
  sendLog('get profile Api Error', { error: 'Network request failed' });
  expect(trackEvent).toHaveBeenCalledWith('get profile Api Error', { error: 'Network request failed' });
});
