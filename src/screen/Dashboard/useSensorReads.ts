import { useEffect, useState } from 'react';
import { judgeBlockCount, judgeSensorDump } from '@/domain/sensor/sensorDump';
import type { SensorEvent } from '@/domain/sensor/sensorDump';
import { platformKind } from '@/platform/device';
import { nfcReader } from '@/platform/nfc';
import type { Touch } from '@/platform/nfc';
import { sensorStart } from '@/shared/glucoseSensor/sensorStart';

/** The read that started the app is asked for once the page is calm. */
const SETTLED = 2000;

/** Judges a touch by what is known of the sensor from earlier ones; its times count from the touch. */
async function judge(dump: string, { readAt, tag }: Touch): Promise<SensorEvent | undefined> {
  const event = judgeSensorDump(dump, readAt, await sensorStart.known());
  if (event?.type !== 'success') return event;
  await sensorStart.keep(event.data);
  return { ...event, data: { ...event.data, info: { id: tag } } };
}

/** The newest read of the glucose sensor, also the one whose touch started the app. Only Android reads by itself. */
export function useSensorReads(): SensorEvent | undefined {
  const [event, setEvent] = useState<SensorEvent>();

  useEffect(() => {
    if (platformKind() !== 'android') return undefined;
    let heard = false;
    const take = (read: SensorEvent | undefined) => {
      if (!read) return;
      heard = true;
      setEvent(read);
      // Only a value that has yet to be saved is worth telling again when the page opens anew.
      if (read.type !== 'success') nfcReader.resetTagData();
    };
    const ends = [
      nfcReader.onHexStringReceived(({ hexString, ...touch }) => void judge(hexString, touch).then(take)),
      nfcReader.onReadCountReceived(({ readcount }) => take(judgeBlockCount(readcount))),
    ];
    const timer = setTimeout(() => {
      // A read that was announced in the meantime is the same one.
      if (heard) return;
      nfcReader.getlastBlockReadCount((count) => {
        take(judgeBlockCount(count));
        if (Number(count) >= 40) nfcReader.getHexString((dump, touch) => void judge(dump, touch).then(take));
        // The touch that started the app was too short to read anything.
        if (Number(count) === 0)
          nfcReader.getLaunchTouch((touched) => take(touched ? { type: 'error', data: 0 } : undefined));
      });
    }, SETTLED);
    return () => {
      clearTimeout(timer);
      ends.forEach((end) => end());
    };
  }, []);

  return event;
}
