import type { AssessmentRequest, EligibilityRequest, QuestionnaireRecord } from '@/domain/records/questionnaire';
import { assessmentOf } from '../lifePlans/assessment';
import { eligibilityOf, factsIn } from '../lifePlans/facts';
import { beginPlan } from '../lifePlans/plan';
import { done, recordIn, required, zoneOf, type Service } from '../service';

const failure = (message: string, facts: object = {}) => ({ status: 'Failure', message, ...facts });

/** From the answers of the questionnaire to a life plan. */
export const lifePlans: Service = (app, { world, sessions }) => {
  app.post('/participant/create_v2', (request, reply) => {
    const person = sessions.requireSelf(request, required(request, 'email'));
    const record = recordIn<Partial<QuestionnaireRecord>>(request);
    if (!factsIn(record, zoneOf(request))) return reply.code(400).send(failure('The answers are not complete.'));
    // Sent again, the same answers keep their time.
    if (JSON.stringify(person.answers?.record) !== JSON.stringify(record)) {
      person.answers = { record, at: new Date().toISOString() };
    }
    return done();
  });

  app.post('/participant/assessment', (request) => {
    const person = world.get(required(request, 'email'));
    const asked = recordIn<Partial<AssessmentRequest>>(request);
    const record = person.answers?.record ?? {};
    const facts = factsIn(record, zoneOf(request));
    if (!facts) return failure('There are no answers to assess.', { statusCode: 404 });
    const data = assessmentOf(facts, record, asked, person.plan.lifePlanRequests);
    return { status: 'Success', statusCode: 200, data };
  });

  app.post('/lifeplan/eligibility/content', (request) =>
    eligibilityOf(recordIn<Partial<EligibilityRequest>>(request), zoneOf(request)),
  );

  app.post('/lifeplan/create', (request) => {
    const person = sessions.requireSelf(request, required(request, 'email'));
    const zone = zoneOf(request);
    const facts = person.answers && factsIn(person.answers.record, zone);
    if (!person.answers || !facts) return failure('There are no answers to make a life plan from.');
    const { eligible, criteria } = eligibilityOf(person.answers.record, zone);
    if (!eligible) {
      return failure('Not eligible', { eligible, ...(criteria === 'covid' && { desc: '10 day recovery error' }) });
    }
    beginPlan(person, facts, person.answers, zone);
    return { ...done(), eligible };
  });
};
