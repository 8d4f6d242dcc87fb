import { jwtVerify } from 'jose';
import type { ReportRequest } from '@/services/records';
import { enquiries } from '../data/enquiries';
import type { Identity } from '../identity';
import { Refusal } from '../refusal';
import { coachLists } from './coaches';
import { documents } from './documents';
import { accountOf, done, open, parameter, recordIn, required, type Service } from '../service';

/** Health documents and the steps of the questionnaire. */
export const analytics: Service = (app, server) => {
  app.post('/steps/', () => done());
  documents(app, server);
};

/** Reports by e-mail. */
export const reporting: Service = (app, { messages }) => {
  app.post('/report/generate', (request) => {
    const { reportOf, toSend } = recordIn<ReportRequest>(request);
    if (!toSend || !reportOf?.length) throw new Refusal(400, 'Please choose a report and an e-mail address.');
    messages.send(toSend, `Your report (${reportOf.join(', ')}) is on its way.`);
    return done();
  });
};

/** Sign-in by a partner's link, and what partners know of a person. */
export const appuser =
  (identity: Identity): Service =>
  (app, server) => {
    const { sessions, world } = server;
    coachLists(app, server);
    const used = new Set<string>();
    app.post('/decryptPayload', open, async (request, reply) => {
      const claims = await jwtVerify(required(request, 'payload'), identity.publicKey, { audience: 'sign-in-link' })
        .then(({ payload }) => payload)
        .catch(() => undefined);
      const person = world.find(claims?.email);
      if (!claims?.jti || used.has(claims.jti) || !person) throw new Refusal(400, 'This link is not valid any more.');
      used.add(claims.jti);
      sessions.begin(request, reply, person.profile.email);
      return accountOf(person);
    });
    app.get('/onboarding/kzt/:mobile', (request) => {
      const mobile = parameter(request, 'mobile');
      // Whoever signs in by e-mail types a number that nobody knows yet; a known one is its owner's.
      if (world.find(mobile)) sessions.checkOwner(request, mobile);
      const found = enquiries.filter(({ MobileNo }) => MobileNo === mobile);
      if (found.length === 0) throw new Refusal(404, 'There is no enquiry with this mobile number.');
      return { onboardingResponse: found };
    });
  };
