import { queryValue } from '@/services/addresses';
import { EndpointTable } from '@/services/endpoints';
import { sendLog } from '@/services/errorLog';
import type { AddToCartRequest, NomineeForm, OrderAddress, PlanRecord } from '@/services/records';
import { getApiData } from '@/services/apiData';
import type { AppDispatch } from '../rootReducer';
import { change, LONG_PATIENCE, messageOf, outcomeOf, path, readSoon } from './sending';
import { storeSelectedSubscriptionPlan } from './stored';

/** Subscribes a partner's participant to the partner's programme. It fails when no readable reply comes. */
export async function autoSubscribetoKZTProgram(
  participantId: string,
  programCode: string,
): Promise<{ status?: number }> {
  const query = `participantId=${queryValue(participantId)}&programCode=${queryValue(programCode)}`;
  const reply = await change('POST', EndpointTable.AUTOSUBSCRIBEKZTPROGRAM + query);
  return reply.status === 200 ? ((await reply.json()) as { status?: number }) : {};
}

export const getNomineesList = ({ userId }: { userId: string }) =>
  readSoon(EndpointTable.GETNOMINEES + path(userId), 'error in get nominees data');

/** Adds a nominee with "POST"; any other method changes the one with the given id. */
export const addNominee = (nominee: NomineeForm, userId: string, method: 'POST' | 'PUT', nomineeId = '') =>
  outcomeOf(
    method === 'POST'
      ? change(method, EndpointTable.ADDNOMINEE + path(userId), nominee)
      : change(method, EndpointTable.UPDATENOMINEE + path(userId, nomineeId), nominee),
    'error in add nominee',
  );

export const addtoCart = (item: AddToCartRequest) =>
  outcomeOf(change('POST', EndpointTable.SUBSCRIPTIONADDTOCART, item), 'error in add to cart');

interface OpeningScreen {
  navigation: { navigate(name: string, parameters: object): void };
}

async function openPlan(dispatch: AppDispatch, address: string, { navigation }: OpeningScreen) {
  try {
    const reply = await getApiData(address);
    if (reply.status !== 200) {
      console.debug('PlanDetailPeludrix not 200');
      return;
    }
    const [plan] = (await reply.json()) as PlanRecord[];
    if (!plan) return;
    dispatch(storeSelectedSubscriptionPlan(plan));
    navigation.navigate('PlanDetail', { selecetedCategory: '', iconType: plan.imageUrl, blocker: '' });
  } catch (error) {
    console.debug('handle member err choose 2', error);
  }
}

/** Loads a plan and opens its page from the given screen. */
export const PlanDetailPeludrix =
  ({ planId, userId }: { planId: string; userId: string }, screen: OpeningScreen) =>
  (dispatch: AppDispatch) =>
    void openPlan(dispatch, `${EndpointTable.SUBSCRIPTIONPLAN}planDetails/${path(planId, userId)}`, screen);

/** Sends a delivery address; a missing reply is logged and hands back nothing. */
async function saveAddress(request: Promise<Response>): Promise<Response | undefined> {
  try {
    return await request;
  } catch (error) {
    sendLog('order address Api Error', { error: messageOf(error) });
    return undefined;
  }
}

export const addAddressToDb = (address: OrderAddress, orderId: string | number) =>
  saveAddress(change('POST', EndpointTable.SUBSCRIPTIONADDADDRESS + path(orderId), address, LONG_PATIENCE));

export const updateAddressToDb = (address: OrderAddress, addressId: string | number, orderId: string | number) =>
  saveAddress(change('PUT', EndpointTable.SUBSCRIPTIONADDADDRESSV2 + path(addressId, orderId), address, LONG_PATIENCE));
