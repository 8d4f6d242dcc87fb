import { links } from '@/platform/links';
import { remoteConfig } from '@/platform/remoteConfig';
import type { PartnerSource } from '@/services/records';
import { store } from '@/store';
import {
  setLoginInData,
  storeDynamicLinkPayload,
  storeReferalCode,
  storeRemoteSourceList,
  storeSourceCode,
} from '@/store/actions';
import { getReferalORSourceCode, handleBranchLink } from './launchLinks';

jest.mock('@/services/errorLog');

const partner = { name: 'KZT', partnerShortCode: 'KZT', hasPayLoadinDeepLink: true, programCode: 'P1' };
const texts: Record<string, string> = { source_list_dev_qv: JSON.stringify([partner]) };

const signed = (loggedInStatus: 'signedIn' | 'signedOut') =>
  store.dispatch(setLoginInData({ ...store.getState().auth, loggedInStatus }));
const link = (code: string) =>
  jest.spyOn(links, 'initialLink').mockResolvedValue({ utmParameters: { utm_medium: code } });
const product = () => store.getState().product;

beforeEach(() => {
  signed('signedOut');
  jest.spyOn(console, 'debug').mockReturnValue();
  jest.spyOn(remoteConfig, 'fetch').mockResolvedValue();
  jest.spyOn(remoteConfig, 'fetchAndActivate').mockResolvedValue();
  jest.spyOn(remoteConfig, 'text').mockImplementation((key) => texts[key] ?? '');
});
afterEach(() => jest.restoreAllMocks());

test('a link signs in once, however often it is read', async () => {
  link('kzt-First');
  await getReferalORSourceCode();
  expect(product()).toMatchObject({ dynamicLinkPayload: 'First', source: 'QV', remoteSourceList: [partner] });
  store.dispatch(storeDynamicLinkPayload(''));
  await getReferalORSourceCode();
  expect(product().dynamicLinkPayload).toBe('');
});

test('a link does not sign in somebody who is signed in, neither then nor after signing out', async () => {
  link('kzt-Second');
  signed('signedIn');
  await getReferalORSourceCode();
  signed('signedOut');
  await getReferalORSourceCode();
  expect(product().dynamicLinkPayload).toBe('');
});

test('without a list of partners the stored one stays and the codes are untouched', async () => {
  link('kzt');
  store.dispatch(storeSourceCode('BEFORE'));
  jest.spyOn(remoteConfig, 'text').mockReturnValue('');
  await getReferalORSourceCode();
  expect(product()).toMatchObject({ source: 'BEFORE', remoteSourceList: [partner] });
});

test('settings that cannot be had leave the stored partners, whose people may weigh in pounds', async () => {
  link('kzt');
  store.dispatch(storeRemoteSourceList([partner as PartnerSource]));
  jest.spyOn(remoteConfig, 'fetch').mockRejectedValue(new TypeError('offline'));
  await getReferalORSourceCode();
  expect(product().remoteSourceList).toEqual([partner]);
});

test.each([
  [
    { '+clicked_branch_link': true, partnerShortCode: 'KZT' },
    { source: 'QV', referalCode: '' },
  ],
  [
    { '+clicked_branch_link': true, partnerShortCode: 'KZT', referall: 'Asha7' },
    { source: '', referalCode: 'Asha7' },
  ],
  [
    { '+clicked_branch_link': false, partnerShortCode: 'KZT', referall: 'Asha7' },
    { source: 'OLD', referalCode: 'OLD' },
  ],
  [
    { '~channel': 'mail', $deeplink_path: 'chat' },
    { source: 'OLD', deepLinkData: { data: { '~channel': 'mail', $deeplink_path: 'chat', type: 'chat' } } },
  ],
])('the attribution link %p', (params, stored) => {
  store.dispatch(storeSourceCode('OLD'));
  store.dispatch(storeReferalCode('OLD'));
  handleBranchLink({ params });
  expect(product()).toMatchObject(stored);
});

test('what a link carries does not go to the log, only the names of its parts', () => {
  handleBranchLink({ params: { payload: 'secret-payload' } });
  expect(JSON.stringify(jest.mocked(console.debug).mock.calls)).not.toContain('secret-payload');
});
