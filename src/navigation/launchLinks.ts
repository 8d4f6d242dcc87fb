import { withoutNulls } from '@/domain/basics/values';
import { remoteConfigFile } from '@/domain/people/partners';
import { platformKind } from '@/platform/device';
import { links } from '@/platform/links';
import { remoteConfig } from '@/platform/remoteConfig';
import { logErrorToConsole } from '@/services/errorLog';
import { partnerList } from '@/services/keptRecords';
import type { PartnerSource } from '@/services/records';
import { store } from '@/store';
import {
  deeplinkedOpened,
  storeDynamicLinkPayload,
  storeHealthConnectBanner,
  storeProgramCode,
  storeReferalCode,
  storeRemoteSourceContants,
  storeRemoteSourceList,
  storeSourceCode,
} from '@/store/actions/stored';
import { openDashboard } from './containers';
import { codeOfLink, readLinkCode } from './linkCode';

const CACHED_SECONDS = 3600;
const OWN_SOURCE = 'QV';

export function logShellError(error: unknown, functionClass: string, screenName = 'Routes/App') {
  logErrorToConsole(error, { id: store.getState().auth.user.email ?? null, screenName, functionClass });
}

const usedPayloads = new Set<string>();

/** A link is read again while the app runs; what it carries is offered once, and to nobody who is signed in. */
function offerSignIn(payload: string) {
  if (usedPayloads.has(payload)) return;
  usedPayloads.add(payload);
  if (store.getState().auth.loggedInStatus !== 'signedIn') store.dispatch(storeDynamicLinkPayload(payload));
}

function applyLinkCode(code: string, partners: PartnerSource[]) {
  const { referalCode, signInPayload, programCode } = readLinkCode(code, partners);
  // A refused sign-in has taken back what its link brought.
  if (signInPayload && usedPayloads.has(signInPayload)) return;
  store.dispatch(storeSourceCode(OWN_SOURCE));
  store.dispatch(storeReferalCode(referalCode));
  if (signInPayload) offerSignIn(signInPayload);
  if (programCode) store.dispatch(storeProgramCode(programCode));
}

/** Takes over the remote configuration and reads the link's code, if there is one, with its partner list. */
export async function getFirebaseRemoteconfigs(code = '') {
  try {
    await remoteConfig.fetch(CACHED_SECONDS);
  } catch (error) {
    // What is stored is newer than what the app was built with.
    if (store.getState().product.remoteSourceList.length === 0) store.dispatch(storeRemoteSourceList(remoteConfigFile));
    logShellError(error, 'getFirebaseRemoteconfigs');
    return;
  }
  try {
    await remoteConfig.fetchAndActivate();
    const banner = platformKind() === 'android' ? remoteConfig.text('health_connect_banner') : '';
    if (banner) store.dispatch(storeHealthConnectBanner(JSON.parse(banner)));
    const partners = partnerList(withoutNulls(JSON.parse(remoteConfig.text('source_list_dev_qv'))));
    if (!partners) throw new Error('The partner list is no list of partners');
    store.dispatch(storeRemoteSourceList(partners));
    if (code) applyLinkCode(code, partners);
    const constants = remoteConfig.text('corporateSourceConstants');
    if (constants) store.dispatch(storeRemoteSourceContants(JSON.parse(constants)));
  } catch (error) {
    logShellError(error, 'getFirebaseRemoteconfigs');
  }
}

async function readCampaign() {
  try {
    const link = await links.deferredAppLink();
    if (link) store.dispatch(storeSourceCode(OWN_SOURCE));
  } catch {
    // Without its campaign the link means the same.
  }
}

/** Reads the link that opened the app. */
export async function getReferalORSourceCode() {
  try {
    const link = await links.initialLink();
    if (link && Object.keys(link.utmParameters).length === 0) void readCampaign();
    await getFirebaseRemoteconfigs(link ? codeOfLink(link) : '');
  } catch (error) {
    logShellError(error, 'getReferalORSourceCode');
  }
}

/** Takes over what an attribution link says, at the start and while the app runs. */
export function handleBranchLink({ params = {} }: { params?: Record<string, unknown> }) {
  console.debug('Attribution link', Object.keys(params));
  const text = (name: string) => (typeof params[name] === 'string' ? params[name] : '');
  if (params['+clicked_branch_link'] === true && text('partnerShortCode')) {
    const referral = text('referall');
    store.dispatch(storeSourceCode(referral ? '' : OWN_SOURCE));
    store.dispatch(storeReferalCode(referral));
    void getFirebaseRemoteconfigs();
    if (text('payload')) offerSignIn(text('payload'));
  }
  if (text('~channel') && text('$deeplink_path')) {
    store.dispatch(deeplinkedOpened({ data: { ...params, type: text('$deeplink_path') } }));
    openDashboard();
  }
}
