import { randomUUID } from 'node:crypto';
import type { FastifyRequest } from 'fastify';
import type { GeneralHealthAnswers, LastPeriodAnswers, PeriodDayLog } from '@/services/records';
import { beginPeriod, cyclesOf, periodOver } from '../cycles';
import { dateIn, daysLater, isDate } from '../days';
import type { Person } from '../people';
import { Refusal } from '../refusal';
import { done, parameter, recordIn, required, zoneOf, type Service } from '../service';

const LONGEST_CYCLE = 90;
/** No tracker goes further back, nor so many days ahead. */
const FIRST_DAY = '2000-01-01';
const AHEAD = 3653;

const todayOf = (request: FastifyRequest) => dateIn(zoneOf(request), Date.now());

function checkDay(request: FastifyRequest, day: string): string {
  if (!isDate(day) || day < FIRST_DAY || day > daysLater(todayOf(request), AHEAD)) {
    throw new Refusal(400, 'This is no day of the calendar.');
  }
  return day;
}

/** What has begun or ended has done so by today, where the person is. */
function checkPastDay(request: FastifyRequest, day: string): string {
  if (checkDay(request, day) > todayOf(request)) throw new Refusal(400, 'This day is still to come.');
  return day;
}

function checkLengths(cycleLength: unknown, periodLasts: unknown) {
  const [cycle, bleeding] = [Number(cycleLength), Number(periodLasts)];
  if (!Number.isInteger(cycle) || !Number.isInteger(bleeding) || bleeding < 1 || cycle > LONGEST_CYCLE) {
    throw new Refusal(400, `A cycle lasts up to ${LONGEST_CYCLE} whole days.`);
  }
  if (cycle <= bleeding) throw new Refusal(400, 'A cycle is longer than its days of bleeding.');
  return { cycleLength: cycle, periodLasts: bleeding };
}

/** Menstrual cycles and what was noted of their days, for nobody but the person. */
export const cycles: Service = (app, { sessions }) => {
  const own = (request: FastifyRequest) => sessions.requireSelf(request, parameter(request, 'person'));
  const sender = (request: FastifyRequest) => sessions.requireSelf(request, required(request, 'participantId'));
  const answer = (request: FastifyRequest, person: Person, day: string) => cyclesOf(person, day, todayOf(request));

  app.get('/get/cycledata/:person/:date', (request) =>
    answer(request, own(request), checkDay(request, parameter(request, 'date'))),
  );
  app.post('/save/lastperioddata', (request) => {
    const person = sender(request);
    const { cycleLength, periodLasts } = recordIn<LastPeriodAnswers>(request, 'cycleLength', 'periodLasts');
    const start = checkPastDay(request, required(request, 'periodStartDate'));
    person.cycles = { periods: [{ start }], ...checkLengths(cycleLength, periodLasts) };
    return done();
  });
  app.post('/save/generalhealthdata', (request) => {
    sender(request).assessments.set('general-health', [recordIn<GeneralHealthAnswers>(request)]);
    return done();
  });
  app.post('/save/cycledata/periodstart/:person/:date', (request) => {
    const person = own(request);
    const start = checkPastDay(request, parameter(request, 'date'));
    if (periodOver(person.cycles, start)) throw new Refusal(400, 'This day belongs to a period that began before.');
    beginPeriod(person.cycles, start);
    return answer(request, person, start);
  });
  app.patch('/update/cycledata/periodend/:person/:date', (request) => {
    const person = own(request);
    const end = checkPastDay(request, parameter(request, 'date'));
    const ended = person.cycles.periods.findLast(({ start }) => start <= end);
    if (!ended) throw new Refusal(404, 'No period had begun by then.');
    if (answer(request, person, end).currentPeriodCycle?.periodStartDate !== ended.start) {
      throw new Refusal(400, 'A period ends before the next one is due.');
    }
    ended.end = end;
    return answer(request, person, end);
  });
  app.patch('/replace/cycledata/cyclelength/:person/:days', (request) => {
    const person = own(request);
    Object.assign(person.cycles, checkLengths(parameter(request, 'days'), person.cycles.periodLasts));
    return answer(request, person, todayOf(request));
  });
  app.delete('/delete/cycledata/:person/:date', (request) => {
    const { cycles } = own(request);
    cycles.periods = cycles.periods.filter(({ start }) => start !== parameter(request, 'date'));
    return done();
  });

  app.get('/get/datewisehealthdata/:person/:date', (request, reply) =>
    reply.send(own(request).dayLogs.get(parameter(request, 'date'))),
  );
  app.get('/get/datewisehealthdata/:person/:from/:to', (request) =>
    [...own(request).dayLogs.values()].filter(
      ({ selectedDate = '' }) => selectedDate >= parameter(request, 'from') && selectedDate <= parameter(request, 'to'),
    ),
  );
  app.put('/saveorupdate/datewisehealthdata', (request) => {
    const { dayLogs, profile } = sender(request);
    const day = checkDay(request, required(request, 'selectedDate'));
    const stored = dayLogs.get(day);
    const log: PeriodDayLog = {
      ...stored,
      ...recordIn<PeriodDayLog>(request),
      id: stored?.id ?? randomUUID(),
      partnerShortCode: profile.partnerShortCode,
    };
    dayLogs.set(day, log);
    return log;
  });
};
