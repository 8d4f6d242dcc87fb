import type { EndOfDayRecord } from '@/domain/day/endOfDay';
import { anything, ask } from '../ask';
import { EndpointTable } from '../endpoints';

/** Saves one section of a day's summary. */
export const saveEndOfDay = (record: EndOfDayRecord) =>
  ask(EndpointTable.EOD, anything, { method: 'PUT', body: record, acceptsJson: true });
