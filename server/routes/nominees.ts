import { randomUUID } from 'node:crypto';
import same from 'fast-deep-equal';
import type { FastifyRequest } from 'fastify';
import type { Nominee, NomineeForm } from '@/services/records';
import { askerNamed } from '../buyers';
import { hasPlanFor, show } from '../orders';
import { invite } from '../payments';
import type { Person } from '../people';
import { Refusal } from '../refusal';
import { done, parameter, personIn, recordIn, required, textOf, type Service } from '../service';

/** What a form says of the nominee, whom the address signs in: it has to be another one than the employee's. */
function nomineeIn(request: FastifyRequest, { profile }: Person) {
  const nomineeEmailId = required(request, 'nomineeEmailId');
  if (nomineeEmailId.toLowerCase() === profile.email.toLowerCase()) {
    throw new Refusal(409, 'You can’t nominate yourself.');
  }
  return {
    nomineeName: required(request, 'nomineeName'),
    nomineeEmailId,
    nomineeMobile: textOf(request.body, 'nomineeMobile'),
    relationship: required(request, 'relationship'),
  };
}

const nomineeOf = ({ nominees }: Person, wanted: string): Nominee => {
  const nominee = nominees.find(({ id }) => id === wanted);
  if (!nominee) throw new Refusal(404, 'This nominee is not known.');
  return nominee;
};

const KNOWN = 'This person is nominated already.';

/** Whether one of the other nominees has the address already: the login details go there. */
const isKnown = ({ nominees }: Person, { nomineeEmailId }: NomineeForm, changed?: Nominee) =>
  nominees.some((nominee) => nominee !== changed && nominee.nomineeEmailId === nomineeEmailId);

/** A nominee who waits for the payment and is exactly the wanted one: the answer to the first request got lost. */
const nominatedBefore = ({ nominees }: Person, wanted: ReturnType<typeof nomineeIn>) =>
  nominees.find((nominee) => nominee.isPayment === 0 && same({ ...nominee, ...wanted }, nominee));

/** Family members whom employees bring along. */
export const nominees: Service = (app, server) => {
  const employee = (request: FastifyRequest) => askerNamed(server, request, parameter(request, 'person'));

  app.get('/getCorporateNominee/:person', (request) => {
    const person = personIn(server, request);
    const { nominees: list, nomineeLimit, employerPays = false, orders } = person;
    if (person.profile.email.toLowerCase() === server.sessions.emailOf(request)) {
      show(
        person,
        orders.filter(({ wanted }) => wanted.type === 'nominee'),
      );
    }
    // Whose plan has run out can be paid for again.
    for (const nominee of list) if (!hasPlanFor(person, nominee)) nominee.isPayment = 0;
    return { list, paidByCompany: employerPays, nomineeLimit, corporateId: 'corporate-demo' };
  });

  app.post('/createCorporateNominee/:person', (request, reply) => {
    const person = employee(request);
    const form = recordIn<NomineeForm>(request, 'officialEmailId', 'nomineeEmailId');
    if (form.officialEmailId.toLowerCase() !== person.profile.email.toLowerCase()) {
      throw new Refusal(400, 'This is not your official e-mail address.');
    }
    const wanted = nomineeIn(request, person);
    const before = nominatedBefore(person, wanted);
    if (before) return before;
    if (isKnown(person, form)) return reply.code(208).send(KNOWN);
    if (person.nominees.length >= person.nomineeLimit) {
      throw new Refusal(409, `You can nominate up to ${person.nomineeLimit} people.`);
    }
    const nominee: Nominee = { id: randomUUID(), ...wanted, isPayment: 0, isOnboarding: 0 };
    person.nominees.push(nominee);
    if (person.employerPays) invite(server, nominee);
    return nominee;
  });
  app.put('/createCorporateNominee_v2/:person/:nominee', (request, reply) => {
    const person = employee(request);
    const nominee = nomineeOf(person, parameter(request, 'nominee'));
    if (nominee.isOnboarding === 1) throw new Refusal(409, 'This nominee has begun and can no longer be changed.');
    const form = recordIn<NomineeForm>(request, 'nomineeName', 'nomineeEmailId', 'nomineeMobile', 'relationship');
    if (isKnown(person, form, nominee)) return reply.code(208).send(KNOWN);
    return Object.assign(nominee, nomineeIn(request, person));
  });
  app.get('/resent_credential/:person/:nominee', (request) => {
    const person = employee(request);
    const nominee = nomineeOf(person, parameter(request, 'nominee'));
    if (!person.employerPays && nominee.isPayment !== 1) throw new Refusal(409, 'This nominee is not paid for yet.');
    invite(server, nominee);
    return done();
  });
};
