import { path } from '../addresses';
import { ask, SOON } from '../ask';
import { EndpointTable } from '../endpoints';
import { careTeam } from '../keptRecords';

/** The care team of a participant, or the participants of a coach, with a chat thread for each. */
export const readCareTeam = (userId: string, timeout?: number) =>
  ask(`${EndpointTable.CHATMEMBERS}${path(userId)}/1`, careTeam, { timeout });

/** The same for somebody who waits for it. */
export const getHealthCoachDetails = (userId: string) => readCareTeam(userId, SOON);
