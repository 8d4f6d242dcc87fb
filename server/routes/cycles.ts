import type { GeneralHealthAnswers, LastPeriodAnswers, PeriodDayLog } from '@/services/records';
import { cyclesOf } from '../cycles';
import { dateIn } from '../days';
import { Refusal } from '../refusal';
import { done, parameter, personIn, recordIn, required, zoneOf, type Service } from '../service';

/** Menstrual cycles and what was noted of their days. */
export const periods: Service = (app, server) => {
  const { world } = server;

  app.get('/get/cycledata/:person/:date', (request) => cyclesOf(personIn(server, request), parameter(request, 'date')));
  app.post('/save/lastperioddata', (request) => {
    const { participantId, periodStartDate, cycleLength, periodLasts } = recordIn<LastPeriodAnswers>(
      request,
      'periodStartDate',
    );
    world.get(participantId).cycles = { periods: [{ start: periodStartDate }], cycleLength, periodLasts };
    return done();
  });
  app.post('/save/generalhealthdata', (request) => {
    const { participantId } = recordIn<GeneralHealthAnswers>(request);
    world.get(participantId).assessments.set('general-health', [recordIn(request)]);
    return done();
  });
  app.post('/save/cycledata/periodstart/:person/:date', (request) => {
    const person = personIn(server, request);
    const start = parameter(request, 'date');
    const { periods: noted } = person.cycles;
    if (!noted.some((one) => one.start === start)) noted.push({ start });
    noted.sort((one, other) => one.start.localeCompare(other.start));
    return cyclesOf(person, start);
  });
  app.patch('/update/cycledata/periodend/:person/:date', (request) => {
    const person = personIn(server, request);
    const end = parameter(request, 'date');
    const ended = person.cycles.periods.findLast(({ start }) => start <= end);
    if (!ended) throw new Refusal(404, 'No period had begun by then.');
    ended.end = end;
    return cyclesOf(person, end);
  });
  app.patch('/replace/cycledata/cyclelength/:person/:days', (request) => {
    const person = personIn(server, request);
    const cycleLength = Number(parameter(request, 'days'));
    if (!(cycleLength >= 15 && cycleLength <= 90)) throw new Refusal(400, 'A cycle lasts 15 to 90 days.');
    person.cycles.cycleLength = cycleLength;
    return cyclesOf(person, dateIn(zoneOf(request), Date.now()));
  });
  app.delete('/delete/cycledata/:person/:date', (request) => {
    const { cycles } = personIn(server, request);
    cycles.periods = cycles.periods.filter(({ start }) => start !== parameter(request, 'date'));
    return done();
  });

  app.get(
    '/get/datewisehealthdata/:person/:date',
    (request) => personIn(server, request).dayLogs.get(parameter(request, 'date')) ?? {},
  );
  app.get('/get/datewisehealthdata/:person/:from/:to', (request) =>
    [...personIn(server, request).dayLogs.values()].filter(
      ({ selectedDate = '' }) => selectedDate >= parameter(request, 'from') && selectedDate <= parameter(request, 'to'),
    ),
  );
  app.put('/saveorupdate/datewisehealthdata', (request) => {
    const log = recordIn<PeriodDayLog>(request);
    world.get(required(request, 'participantId')).dayLogs.set(required(request, 'selectedDate'), log);
    return log;
  });
};
