import { path, queryValue } from '../addresses';
import { anything, ask, listOf, recordOf, sentTwice, SOON } from '../ask';
import type { Answer, Shape } from '../ask';
import { EndpointTable } from '../endpoints';
import { lifePlan, nomineeList } from '../keptRecords';
import { lookedUp } from '../lookedUp';
import type { AddToCartRequest, LifePlan, Nominee, NomineeForm, OrderAddress, SubscriptionPlan } from '../records';

const acceptsJson = true;

/** A record that names neither a person nor a plan takes the place of no plan that is there. */
const namedPlan: Shape<LifePlan> = (body) => {
  const plan = lifePlan(body);
  return plan?.id || plan?.email || plan?.lifePlanRequests ? plan : undefined;
};

/** The participant's life plan. Any other status than 200 says what stands in its way. */
export const getLifePlan = (email: string) => ask(EndpointTable.LIFEPLAN + path(email), namedPlan, { success: [200] });

/** A plan that can be bought, first in a list. */
export const getPlanDetails = ({ planId, userId }: { planId: string; userId: string }, timeout?: number) =>
  ask(`${EndpointTable.SUBSCRIPTIONPLAN}planDetails/${path(planId, userId)}`, listOf<SubscriptionPlan>(), { timeout });

/** Subscribes a partner's participant to the partner's programme. It has worked when the answer's own status is 200. */
export const autoSubscribetoKZTProgram = (participantId: string, programCode: string) =>
  ask(
    `${EndpointTable.AUTOSUBSCRIBEKZTPROGRAM}participantId=${queryValue(participantId)}&programCode=${queryValue(programCode)}`,
    recordOf<{ status?: number }>(),
    { method: 'POST', acceptsJson },
  );

export const getNomineesList = ({ userId }: { userId: string }) =>
  ask(EndpointTable.GETNOMINEES + path(userId), nomineeList, { timeout: SOON });

/** Adds a nominee with "POST"; any other method changes the one with the given id. 208 says that there is one already. */
export async function addNominee(
  nominee: NomineeForm,
  userId: string,
  method: 'POST' | 'PUT',
  nomineeId = '',
): Promise<Answer<Nominee>> {
  const address =
    method === 'POST' ? EndpointTable.ADDNOMINEE + path(userId) : EndpointTable.UPDATENOMINEE + path(userId, nomineeId);
  const answer = await ask(address, recordOf<Nominee>(), { method, body: nominee, acceptsJson });
  return lookedUp(answer, async () => {
    const known = await getNomineesList({ userId });
    const fields = ['nomineeName', 'nomineeEmailId', 'nomineeMobile', 'relationship'] as const;
    const isThis = (one: Nominee) => fields.every((field) => String(one[field]) === nominee[field]);
    return known.ok ? known.body.list?.find(isThis) : undefined;
  });
}

/** Sends a nominee the credentials for signing in once more. */
export const sendCredentials = ({ userId, nomineeId }: { userId: string; nomineeId: string }) =>
  ask(EndpointTable.SENDCREDENTIALS + path(userId, nomineeId), anything);

/** There is one cart, into which the same item may go again. */
export const addtoCart = (body: AddToCartRequest): Promise<Answer<unknown>> =>
  sentTwice(
    (timeout) =>
      ask(EndpointTable.SUBSCRIPTIONADDTOCART, anything, {
        method: 'POST',
        body,
        success: [200],
        acceptsJson,
        timeout,
      }),
    `cart of ${body.userId}`,
  );

export const addAddressToDb = (address: OrderAddress, orderId: string | number) =>
  ask(EndpointTable.SUBSCRIPTIONADDADDRESS + path(orderId), anything, { method: 'POST', body: address, acceptsJson });

export const updateAddressToDb = (address: OrderAddress, addressId: string | number, orderId: string | number) =>
  ask(EndpointTable.SUBSCRIPTIONADDADDRESSV2 + path(addressId, orderId), anything, {
    method: 'PUT',
    body: address,
    acceptsJson,
  });
