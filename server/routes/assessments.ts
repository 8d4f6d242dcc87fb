/*
 * Takes in the answers of health assessments and hands out PDF reports of the results, next to a
 * search for medicines. For assessments and reports, askerNamed first finds the person whom the
 * request names. A report is made anew at each request: its file goes into the world's uploads,
 * its path into the person's reports, and the asker gets the full address as plain text.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyRequest } from 'fastify';
import type { HealthCampRequest, RiskAssessmentRequest } from '@/services/records';
import { assessmentList, takeAssessment } from '../assessments/exchange';
import { isReportKind, reportOf, type AssessmentReportKind } from '../assessments/reports';
import { riskAssessment } from '../assessments/risk';
import { askerNamed } from '../buyers';
import { medicines } from '../data/medicines';
import { objectId } from '../data/objectId';
import { dateIn } from '../days';
import { Refusal } from '../refusal';
import { parameter, query, recordIn, recordsIn, required, zoneOf, type Service } from '../service';
import { dropUpload } from '../uploads';

/** Health assessments, and the reports of their results. */
export const assessments: Service = (app, server) => {
  const { world } = server;
  const sender = (request: FastifyRequest) => askerNamed(server, request, required(request, 'email'));
  const named = (request: FastifyRequest) => askerNamed(server, request, parameter(request, 'person'));
  /** The body of a step; its answers must be readable. */
  const stepIn = <Step extends { questions: object[] | null }>(request: FastifyRequest): Step => {
    // Missing questions become null. The other fields go on as they were sent, since the cast to
    // Step checks nothing.
    const { questions, ...step } = recordIn<{ questions?: unknown; assessmentId?: string }>(request, 'assessmentId');
    return { ...step, questions: questions ? recordsIn(questions) : null } as unknown as Step;
  };

  // The day is taken in the zone of the request, since around midnight it can differ from the
  // server's.
  app.post('/assessment/v4', (request) =>
    riskAssessment(sender(request), stepIn<RiskAssessmentRequest>(request), dateIn(zoneOf(request), Date.now())),
  );
  app.post('/healthCamp_v2', (request) => takeAssessment(sender(request), stepIn<HealthCampRequest>(request)));
  app.get('/userAssessment/:person', (request) => assessmentList(named(request)));

  app.get('/searchDrugs', (request) => {
    const typed = query(request, 'param').trim().toLowerCase();
    // Every name includes the empty text, so without the first condition a blank search would give
    // the whole list.
    return medicines
      .filter(([name]) => typed !== '' && name.toLowerCase().includes(typed))
      .map(([name, form, packing]) => ({ id: objectId(name), packDesc: `${name}, ${form.toLowerCase()}, ${packing}` }));
  });

  /** Makes a report anew, and lets the one before go. The viewer takes its title from behind the "_". */
  const send = (request: FastifyRequest, kind: AssessmentReportKind): string => {
    const person = named(request);
    const report = reportOf(person, kind);
    // Stops before the old report is dropped, so a request that can't be met takes nothing away.
    if (!report) throw new Refusal(404, 'There is no report yet.');
    dropUpload(world, person.reports.get(kind) ?? '');
    const id = randomUUID();
    world.uploads.set(id, { type: 'application/pdf', data: report.file });
    const path = `/content/uploads/${id}/_${encodeURIComponent(report.title)}.pdf`;
    // Kept without the host. The next report of this kind finds the old file by this path, and so
    // does forget when the person goes.
    person.reports.set(kind, path);
    return `${request.protocol}://${request.host}${path}`;
  };
  app.get('/assessmentReport/:person/:kind', (request, reply) => {
    const kind = parameter(request, 'kind');
    if (!isReportKind(kind)) throw new Refusal(404, 'There is no such report.');
    return reply.type('text/plain').send(send(request, kind));
  });
  app.get('/holisticReport/:person', (request, reply) => reply.type('text/plain').send(send(request, 'holistic')));
};
