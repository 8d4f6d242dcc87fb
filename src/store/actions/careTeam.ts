import { EndpointTable } from '@/services/endpoints';
import type { CareTeamMember } from '@/services/records';
import { getApiData } from '@/services/apiData';
import { GET_HEALTH_COACH_DETAILS } from '../actionTypes';
import { path, readSoon } from './sending';
import { storingLoad } from './storingLoad';

const careTeamOf = (userId: string) => `${EndpointTable.CHATMEMBERS}${path(userId)}/1`;

/** The care team of a participant, or the participants of a coach, with a chat thread for each. */
export function getHealthCoachDetails(userId: string) {
  const address = careTeamOf(userId);
  console.debug(address);
  return readSoon(address);
}

/** The care team's members; anything else than success is a failure. */
export async function readCareTeam(userId: string): Promise<CareTeamMember[]> {
  const reply = await getApiData(careTeamOf(userId));
  if (reply.status !== 200) throw new Error(`Care team response ${reply.status}`);
  return (await reply.json()) as CareTeamMember[];
}

/** Stores the care team; when it can't be had the stored one stays. */
export const getNavigatorData = storingLoad('', readCareTeam, (dispatch, value) =>
  dispatch({ type: GET_HEALTH_COACH_DETAILS, value }),
);
