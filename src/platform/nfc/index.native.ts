import { Platform } from 'react-native';
import NfcManager, { NfcError, NfcEvents, NfcTech } from 'react-native-nfc-manager';
import type { TagEvent } from 'react-native-nfc-manager';
import { readMemory } from '@/domain/sensor/sensorReader';
import type { Exchange } from '@/domain/sensor/sensorReader';
import { settings } from '../settings';
import { keptTouches } from './touches';
import { ScanEnded } from './types';
import type { NfcReader, Tag } from './types';

export { ScanEnded };
export type * from './types';

const TOO_FAR =
  'Looks like your phone wasn’t close enough to the sensor. Please hold it within 1.5 inches of your sensor and try again.';

/** The system that finds sensors of this kind on Android. */
const READS_SENSORS = /NfcV$/;

const READ_SINGLE_BLOCK = 0x20;

/** One raw frame; the reply begins with the flags. */
const exchange: Exchange = async (frame) => {
  if (Platform.OS !== 'ios') return NfcManager.transceive([...frame]);
  const [flags = 0, code = 0, ...data] = frame;
  const sensor = NfcManager.iso15693HandlerIOS;
  // iOS hands out the data alone, fails by itself, and adds the maker's code to custom commands.
  const reply =
    code === READ_SINGLE_BLOCK
      ? await sensor.readSingleBlock({ flags, blockNumber: data[0] ?? 0 })
      : await sensor.customCommand({ flags, customCommandCode: code, customRequestParameters: data.slice(1) });
  return [0, ...reply];
};

/** Four bytes, written as eight digits. */
const activationOf = (digits: string) =>
  /^[\da-f]{8}$/i.test(digits) ? digits.match(/../g)?.map((pair) => Number.parseInt(pair, 16)) : undefined;

let launchedByTouch = false;
let launched: Promise<Tag | undefined> = Promise.resolve(undefined);
const touches = keptTouches(() => launchedByTouch);
const tagListeners = new Set<(tag: Tag) => void>();
let scanning = false;

/** Reads a sensor that merely touched the phone; what comes before it is lost is kept. */
async function readTouch(tag: TagEvent) {
  if (!tag.techTypes?.some((name) => READS_SENSORS.test(name))) return;
  const touch = { readAt: Date.now(), tag: tag.id };
  const blocks: string[] = [];
  try {
    await NfcManager.connect([NfcTech.NfcV]);
    const dump = await readMemory(exchange, (count) => (blocks.length = count));
    touches.keep(dump, touch);
  } catch {
    touches.keep('0'.repeat(blocks.length * 16), touch);
  } finally {
    await NfcManager.close().catch(() => undefined);
  }
}

async function start(): Promise<boolean> {
  const supported = await NfcManager.isSupported().catch(() => false);
  if (supported) await NfcManager.start();
  return supported;
}

/** Begins with the app's script: by the time that a page asks, the phone may have left the sensor. */
async function watchTouches() {
  if (!(await start())) return;
  NfcManager.setEventListener(NfcEvents.DiscoverBackgroundTag, (tag: TagEvent) => {
    if (scanning) return;
    tagListeners.forEach((listener) => listener(tag));
    void readTouch(tag);
  });
  launched = NfcManager.getLaunchTagEvent().then((tag) => tag ?? undefined);
  const tag = (await launched) as TagEvent | undefined;
  if (!tag) return;
  launchedByTouch = true;
  await readTouch(tag);
}

if (Platform.OS === 'android') watchTouches().catch(() => console.debug('Touches of a sensor are not read'));

export const simulateSensorRead = (_dump?: string) => {};

export const nfcReader: NfcReader = {
  ...touches,
  activation: activationOf(settings.sensorActivation),
  start,
  isEnabled: () => (Platform.OS === 'android' ? NfcManager.isEnabled() : Promise.resolve(true)),
  openSettings: async () => {
    await NfcManager.goToNfcSetting();
  },
  async scan(prompt, work) {
    scanning = true;
    try {
      await NfcManager.requestTechnology(NfcTech.NfcV, { alertMessage: prompt });
      const tag = await NfcManager.getTag({ readNdef: false });
      return await work(exchange, tag ?? {});
    } catch (error) {
      if (error instanceof NfcError.UserCancel || !scanning) throw new ScanEnded();
      if (Platform.OS === 'ios') await NfcManager.invalidateSessionWithErrorIOS(TOO_FAR).catch(() => undefined);
      throw error;
    } finally {
      scanning = false;
      await NfcManager.cancelTechnologyRequest().catch(() => undefined);
    }
  },
  async endScan() {
    if (!scanning) return;
    scanning = false;
    await NfcManager.cancelTechnologyRequest().catch(() => undefined);
  },
  async launchTag() {
    const tag = await launched;
    launched = Promise.resolve(undefined);
    return tag;
  },
  onTag(listener) {
    tagListeners.add(listener);
    return () => tagListeners.delete(listener);
  },
};

/** Whether the phone can read glucose sensors. */
export const nfcSupported = () => nfcReader.start();
