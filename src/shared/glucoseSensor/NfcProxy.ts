import { judgeScan } from '@/domain/sensor/sensorDump';
import type { SensorEvent, SensorScanResult } from '@/domain/sensor/sensorDump';
import { readSensor } from '@/domain/sensor/sensorReader';
import { nfcReader, ScanEnded } from '@/platform/nfc';
import { sensorStart } from './sensorStart';

/** The app's one reader of glucose sensors. */
export const NfcProxy = {
  init: () => nfcReader.start(),
  isEnabled: () => nfcReader.isEnabled(),
  goToNfcSetting: () => nfcReader.openSettings(),

  /** One complete read. It never fails, but for `ScanEnded` when the person has ended it. */
  async readTag({ bottomText }: { bottomText?: string } = {}): Promise<SensorScanResult> {
    const knownStart = await sensorStart.known();
    try {
      return await nfcReader.scan(bottomText, async (exchange, info) => ({
        ...(await readSensor(exchange, nfcReader.activation, Date.now(), knownStart)),
        info,
      }));
    } catch (error) {
      if (error instanceof ScanEnded) throw error;
      console.debug("The sensor couldn't be read");
      return { status: 'error' };
    }
  },
};

/** A scan that the person has asked for; nothing when they have ended it. */
export async function scanSensor(bottomText?: string): Promise<SensorEvent | undefined> {
  try {
    const scan = await NfcProxy.readTag({ bottomText });
    if (scan.status === 'success') await sensorStart.keep(scan);
    return judgeScan(scan);
  } catch {
    return undefined;
  }
}
