import { path } from '../addresses';
import { ask } from '../ask';
import { EndpointTable } from '../endpoints';
import { careTeam } from '../keptRecords';

/** The care team of a participant, or the participants of a coach, with a chat thread for each. */
export const getHealthCoachDetails = (userId: string) => ask(`${EndpointTable.CHATMEMBERS}${path(userId)}/1`, careTeam);
