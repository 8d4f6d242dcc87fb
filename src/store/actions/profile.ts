import { bodyOf } from '@/services/ask';
import { getProfile } from '@/services/requests/account';
import { getCommunityEvents } from '@/services/requests/dashboard';
import { addProfileDetails, setCommunityEventsData, storeSourceCode } from './stored';
import { storingLoad } from './storingLoad';

export const getProfileDetails = storingLoad(
  'get profile Api Error',
  async (email: string) => bodyOf(await getProfile(email)),
  (dispatch, profile) => {
    dispatch(addProfileDetails(profile));
    if (profile.ruvexUser) dispatch(storeSourceCode('RUVEX'));
  },
);

export const getCommunityEventsData = storingLoad(
  'get community events Api Error',
  async (_: void) => bodyOf(await getCommunityEvents()),
  (dispatch, events) => dispatch(setCommunityEventsData(events)),
);
