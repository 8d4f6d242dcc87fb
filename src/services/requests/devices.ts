import { settings } from '@/platform/settings';
import { path } from '../addresses';
import { anything, ask, listOf, recordOf, sentTwice, SOON } from '../ask';
import { EndpointTable } from '../endpoints';
import { sendLog } from '../errorLog';
import type {
  ConnectedDeviceRecord,
  DevicePriorityCategory,
  DevicePriorityEntry,
  DeviceType,
  HealthProviderLink,
  HealthReadingBatch,
  QuenbyScaleRecord,
  ReaderLinkRecord,
  SensorReadingBatch,
  SmartScaleMeasurement,
} from '../records';

interface ReaderAccount {
  email: string;
  password: string;
  /** The e-mail address of the account at the reader's maker. */
  loginemail: string;
  userId: string;
}

const NOT_LINKED = "The account couldn't be linked. Please try again.";

/**
 * Signs in at the maker of the glucose reader and links that account to the participant.
 * What it resolves with has a `message` when the account was not linked.
 */
export async function getBluconAuthentication({ password, loginemail, userId }: ReaderAccount) {
  const credentials = {
    client_id: settings.bluconClientId,
    client_secret: settings.bluconClientSecret,
    response_type: 'code',
    redirect_uri: settings.bluconRedirectUri,
    email: loginemail,
    password,
  };
  const known = await ask(settings.bluconAuthUrl, recordOf<{ access_token?: string | null; message?: string }>(), {
    method: 'POST',
    body: credentials,
    timeout: SOON,
    withoutTimeZone: true,
    // The maker says in the body why it refuses.
    success: 'any',
  });
  if (!known.ok) return { message: known.status === undefined ? known.reason : NOT_LINKED };
  const { access_token, message } = known.body;
  if (!access_token) return { ...known.body, message: message || NOT_LINKED };
  const linked = await linkReader({
    serverAuthCode: '',
    source: 'LinkBluCon',
    userId,
    active: 1,
    accessToken: access_token,
    clientEmail: loginemail,
    scope: '',
  });
  return linked.ok ? known.body : { message: linked.status === undefined ? linked.reason : NOT_LINKED };
}

const linkReader = (link: ReaderLinkRecord) => ask(EndpointTable.BLUCON, anything, { method: 'POST', body: link });

export const disableBlucon = linkReader;

/** Sends what a glucose sensor held; the answer says what its newest value comes to, in mg/dL, and where it is going. */
export const postNFCData = (batch: SensorReadingBatch) =>
  ask(EndpointTable.NFCDATASUBMIT, recordOf<{ unkmaskedValue?: number | string; direction?: string }>(), {
    method: 'POST',
    body: batch,
  });

export const saveconnectedDevicesData = ({ userId, ...device }: ConnectedDeviceRecord) =>
  ask(EndpointTable.SAVECONNECTEDDEVICES, anything, { method: 'POST', body: { participantId: userId, ...device } });

interface DevicesByStatus {
  userId: string;
  status: number;
  deviceType: DeviceType;
}

export const getConnectedDevices = ({ userId, status, deviceType }: DevicesByStatus) =>
  ask(EndpointTable.GETCONNECTEDDEVICES + path(userId, status, deviceType), listOf<Partial<ConnectedDeviceRecord>>(), {
    timeout: SOON,
  });

/** Changes the status of a device; 0 forgets it. */
export const forgetconnectedDevicesData = ({
  userId,
  deviceId,
  deviceType,
  status,
}: DevicesByStatus & { deviceId: string }) =>
  ask(EndpointTable.FORGETDEVICES, anything, {
    method: 'PUT',
    body: { participantId: userId, deviceId, deviceType, deviceStatus: status },
    acceptsJson: true,
  });

export const submitSmartScaleData = (measurement: SmartScaleMeasurement) =>
  ask(EndpointTable.SMARTSCALECALCULATION, anything, { method: 'POST', body: measurement });

export const submitQuenbySmartScaleData = (record: QuenbyScaleRecord) =>
  ask(EndpointTable.QUENBYSMARTSCALESUBMISSION, anything, { method: 'POST', body: record });

/** The sources of each kind of figure, in the order in which they count. */
export const getDevicePriorityList = (userId: string) =>
  ask(EndpointTable.GETDEVICEPRIORITY + path(userId), listOf<DevicePriorityCategory>());

/** Saves a new order of the sources of a kind. */
export async function setDevicePriorityList(userDeviceMapping: readonly DevicePriorityEntry[]) {
  const answer = await ask(EndpointTable.SETDEVICEPRIORITY, anything, {
    method: 'POST',
    body: { userDeviceMapping },
    acceptsJson: true,
  });
  if (!answer.ok && answer.status === undefined) sendLog('deivelist priority  Api Error', { error: answer.reason });
  return answer;
}

export const linkHealthProvider = (link: HealthProviderLink) =>
  sentTwice((timeout) =>
    ask(EndpointTable.GOOGLEFIT, anything, { method: 'POST', body: link, acceptsJson: true, timeout }),
  );

/** When the newest reading of the phone's health platform was taken, in epoch milliseconds. */
export const getAppleLastSyncTime = ({ userId }: { userId: string }) =>
  ask(EndpointTable.GETAPPLELASTSYNCDATE + path(userId), recordOf<{ latestDate?: number | string | null }>(), {
    timeout: SOON,
  });

/** What months of readings may take to be sent. */
const SYNC_PATIENCE = 300_000;

/** Sends what the phone's health platform has collected. */
export async function submitHealthReadings(batch: HealthReadingBatch, participantId: string) {
  const [address, failure] = batch.source
    ? [EndpointTable.HEALTHDATASUBMIT + path(batch.source), 'Health Data Submit Api Error']
    : [EndpointTable.APPLEHEALTHKITAPI, 'apple healthkit Api Error'];
  const answer = await ask(address, anything, {
    method: 'POST',
    body: { ...batch, participantId },
    timeout: SYNC_PATIENCE,
    acceptsJson: true,
  });
  if (!answer.ok && answer.status === undefined) sendLog(failure, { error: answer.reason });
  return answer;
}
