import { path, queryValue } from '../addresses';
import { anything, ask, listOf, recordOf, SOON } from '../ask';
import { EndpointTable } from '../endpoints';
import { lifePlan, nomineeList } from '../keptRecords';
import type { AddToCartRequest, Nominee, NomineeForm, OrderAddress, SubscriptionPlan } from '../records';

/** The participant's life plan. Any other status than 200 says what stands in its way. */
export const getLifePlan = (email: string) => ask(EndpointTable.LIFEPLAN + path(email), lifePlan, { success: [200] });

/** A plan that can be bought, first in a list. */
export const getPlanDetails = ({ planId, userId }: { planId: string; userId: string }, timeout?: number) =>
  ask(`${EndpointTable.SUBSCRIPTIONPLAN}planDetails/${path(planId, userId)}`, listOf<SubscriptionPlan>(), { timeout });

/** Subscribes a partner's participant to the partner's programme. It has worked when the answer's own status is 200. */
export const autoSubscribetoKZTProgram = (participantId: string, programCode: string) =>
  ask(
    `${EndpointTable.AUTOSUBSCRIBEKZTPROGRAM}participantId=${queryValue(participantId)}&programCode=${queryValue(programCode)}`,
    recordOf<{ status?: number }>(),
    { method: 'POST', timeout: SOON },
  );

export const getNomineesList = ({ userId }: { userId: string }) =>
  ask(EndpointTable.GETNOMINEES + path(userId), nomineeList, { timeout: SOON });

/** Adds a nominee with "POST"; any other method changes the one with the given id. 208 says that there is one already. */
export const addNominee = (nominee: NomineeForm, userId: string, method: 'POST' | 'PUT', nomineeId = '') =>
  ask(
    method === 'POST' ? EndpointTable.ADDNOMINEE + path(userId) : EndpointTable.UPDATENOMINEE + path(userId, nomineeId),
    recordOf<Nominee>(),
    { method, body: nominee, timeout: SOON },
  );

/** Sends a nominee the credentials for signing in once more. */
export const sendCredentials = ({ userId, nomineeId }: { userId: string; nomineeId: string }) =>
  ask(EndpointTable.SENDCREDENTIALS + path(userId, nomineeId), anything, { timeout: SOON });

export const addtoCart = (item: AddToCartRequest, timeout = SOON) =>
  ask(EndpointTable.SUBSCRIPTIONADDTOCART, anything, { method: 'POST', body: item, timeout, success: [200] });

export const addAddressToDb = (address: OrderAddress, orderId: string | number) =>
  ask(EndpointTable.SUBSCRIPTIONADDADDRESS + path(orderId), anything, { method: 'POST', body: address });

export const updateAddressToDb = (address: OrderAddress, addressId: string | number, orderId: string | number) =>
  ask(EndpointTable.SUBSCRIPTIONADDADDRESSV2 + path(addressId, orderId), anything, { method: 'PUT', body: address });
