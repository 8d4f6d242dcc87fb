import { randomUUID } from 'node:crypto';
import type { Nominee, NomineeForm } from '@/services/records';
import { show } from '../orders';
import { invite } from '../payments';
import type { Person } from '../people';
import { Refusal } from '../refusal';
import { done, parameter, personIn, recordIn, type Service } from '../service';

const formIn = ({ nomineeName, nomineeEmailId, nomineeMobile, relationship }: NomineeForm) => ({
  nomineeName,
  nomineeEmailId,
  nomineeMobile,
  relationship,
});

const nomineeOf = ({ nominees }: Person, wanted: string): Nominee => {
  const nominee = nominees.find(({ id }) => id === wanted);
  if (!nominee) throw new Refusal(404, 'This nominee is not known.');
  return nominee;
};

/** Family members whom employees bring along. */
export const nominees: Service = (app, server) => {
  app.get('/getCorporateNominee/:person', (request) => {
    const person = personIn(server, request);
    const { nominees: list, nomineeLimit, employerPays = false, orders } = person;
    if (person.profile.email.toLowerCase() === server.sessions.emailOf(request)) {
      show(
        person,
        orders.filter(({ wanted }) => wanted.type === 'nominee'),
      );
    }
    return { list, paidByCompany: employerPays, nomineeLimit, corporateId: 'corporate-demo' };
  });

  app.post('/createCorporateNominee/:person', (request, reply) => {
    const person = personIn(server, request);
    const form = recordIn<NomineeForm>(request, 'officialEmailId', 'nomineeEmailId');
    if (form.officialEmailId.toLowerCase() !== person.profile.email.toLowerCase()) {
      throw new Refusal(400, 'This is not your official e-mail address.');
    }
    const known = person.nominees.some(({ nomineeEmailId }) => nomineeEmailId === form.nomineeEmailId);
    if (known) return reply.code(208).send('This person is nominated already.');
    if (person.nominees.length >= person.nomineeLimit) {
      throw new Refusal(409, `You can nominate up to ${person.nomineeLimit} people.`);
    }
    const nominee: Nominee = { id: randomUUID(), ...formIn(form), isPayment: 0, isOnboarding: 0 };
    person.nominees.push(nominee);
    if (person.employerPays) invite(server, nominee);
    return nominee;
  });
  app.put('/createCorporateNominee_v2/:person/:nominee', (request) => {
    const nominee = nomineeOf(personIn(server, request), parameter(request, 'nominee'));
    if (nominee.isOnboarding === 1) throw new Refusal(409, 'This nominee has begun and can no longer be changed.');
    return Object.assign(nominee, formIn(recordIn<NomineeForm>(request)));
  });
  app.get('/resent_credential/:person/:nominee', (request) => {
    const person = personIn(server, request);
    const nominee = nomineeOf(person, parameter(request, 'nominee'));
    if (!person.employerPays && nominee.isPayment !== 1) throw new Refusal(409, 'This nominee is not paid for yet.');
    invite(server, nominee);
    return done();
  });
};
