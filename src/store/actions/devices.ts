import { EndpointTable } from '@/services/endpoints';
import { sendLog } from '@/services/errorLog';
import type {
  ConnectedDevice,
  DevicePriorityEntry,
  DeviceTokenRecord,
  DeviceType,
  QuenbyScaleRecord,
  ReaderLinkRecord,
  SensorReadingBatch,
  SmartScaleMeasurement,
} from '@/services/records';
import { settings } from '@/platform/settings';
import { getApiData, request } from '@/services/apiData';
import { change, LONG_PATIENCE, messageOf, path, PATIENCE, post, put, readSoon } from './sending';

/** Tells the server how to reach this phone. */
export async function updateToken(record: DeviceTokenRecord): Promise<Response | undefined> {
  try {
    return await change('POST', EndpointTable.UPDATETOKENV2, record, LONG_PATIENCE);
  } catch (error) {
    sendLog('update token Api Error', { error: messageOf(error) });
    return undefined;
  }
}

const linkReader = (link: ReaderLinkRecord) => post(EndpointTable.BLUCON, link);

interface ReaderAccount {
  email: string;
  password: string;
  /** The e-mail address of the account at the reader's maker. */
  loginemail: string;
  userId: string;
}

const NOT_LINKED = 'The account could not be linked. Please try again.';

/**
 * Signs in at the maker of the glucose reader and links that account to the participant.
 * What it resolves with has a `message` when the account was not linked.
 */
export async function getBluconAuthentication({ password, loginemail, userId }: ReaderAccount) {
  try {
    const credentials = {
      client_id: settings.bluconClientId,
      client_secret: settings.bluconClientSecret,
      response_type: 'code',
      redirect_uri: settings.bluconRedirectUri,
      email: loginemail,
      password,
    };
    const reply = await request(settings.bluconAuthUrl, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(credentials),
      timeout: PATIENCE,
    });
    const answer = (await reply.json()) as { access_token?: string | null; message?: string };
    if (!answer.access_token) return { ...answer, message: answer.message || NOT_LINKED };
    const linked = await linkReader({
      serverAuthCode: '',
      source: 'LinkBluCon',
      userId,
      active: 1,
      accessToken: answer.access_token,
      clientEmail: loginemail,
      scope: '',
    });
    return linked.status === 200 ? answer : { message: linked.status === undefined ? linked.message : NOT_LINKED };
  } catch (error) {
    return { message: messageOf(error) || NOT_LINKED };
  }
}

export const disableBlucon = linkReader;

export const postNFCData = (batch: SensorReadingBatch) => post(EndpointTable.NFCDATASUBMIT, batch);

export const saveconnectedDevicesData = ({ userId, ...device }: ConnectedDevice) =>
  post(EndpointTable.SAVECONNECTEDDEVICES, { participantId: userId, ...device });

interface DevicesByStatus {
  userId: string;
  status: number;
  deviceType: DeviceType;
}

export const getConnectedDevices = ({ userId, status, deviceType }: DevicesByStatus) =>
  readSoon(EndpointTable.GETCONNECTEDDEVICES + path(userId, status, deviceType));

/** Changes the status of a device; 0 forgets it. */
export const forgetconnectedDevicesData = ({
  userId,
  deviceId,
  deviceType,
  status,
}: DevicesByStatus & { deviceId: string }) =>
  put(EndpointTable.FORGETDEVICES, { participantId: userId, deviceId, deviceType, deviceStatus: status });

export const submitSmartScaleData = (measurement: SmartScaleMeasurement) =>
  post(EndpointTable.SMARTSCALECALCULATION, measurement);

export const submitQuenbySmartScaleData = (record: QuenbyScaleRecord) =>
  post(EndpointTable.QUENBYSMARTSCALESUBMISSION, record);

/** The sources of each kind of figure, in the order in which they count. It fails when no readable reply comes. */
export async function getDevicePriorityList(userId: string): Promise<DevicePriorityEntry[] | { length?: undefined }> {
  const reply = await getApiData(EndpointTable.GETDEVICEPRIORITY + path(userId));
  return reply.status === 200 ? ((await reply.json()) as DevicePriorityEntry[]) : {};
}

export const getAppleLastSyncTime = ({ userId }: { userId: string }) =>
  readSoon(EndpointTable.GETAPPLELASTSYNCDATE + path(userId));
