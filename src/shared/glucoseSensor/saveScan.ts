import type { SensorScanResult } from '@/domain/sensor/sensorDump';
import { nfcReader } from '@/platform/nfc';
import { captureEvent } from '@/services/analytics';
import type { Answer } from '@/services/ask';
import type { SensorReadingRecord } from '@/services/records';
import { postNFCData } from '@/services/requests/devices';

export interface SavedValue {
  /** mg/dL */
  value: number;
  direction: string;
}

/** Sends a read of the sensor to the server, which alone can tell the glucose value. */
export async function saveScan(
  { glucoseReading = 0, values, readAt = new Date().toISOString() }: SensorScanResult,
  participantId: string,
): Promise<Answer<SavedValue>> {
  const recordOf = (rawValue: number, time: string): SensorReadingRecord => ({
    participantId,
    testType: 'Random',
    rawValue,
    remark: 'Glucose Reading',
    unit: 'NA',
    date: time,
    source: 'nfc',
    processed: 0,
    createdAt: time,
  });
  const history = (values?.history ?? []).map(({ reading, time }) => recordOf(reading, time));
  const answer = await postNFCData({
    currentBloodGlucosevalue: glucoseReading,
    history: [...history, recordOf(glucoseReading, readAt)],
  });
  if (!answer.ok) return answer;
  captureEvent('TolVixBlood_Glucose_Submitted');
  nfcReader.resetTagData();
  const { unkmaskedValue, direction = '' } = answer.body;
  return { ...answer, body: { value: Number.parseInt(String(unkmaskedValue), 10), direction } };
}
