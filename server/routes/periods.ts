import type { GeneralHealthAnswers, LastPeriodAnswers, PeriodCycle, PeriodDayLog } from '@/services/records';
import { daysLater } from '../days';
import type { Person } from '../people';
import { Refusal } from '../refusal';
import { done, parameter, personIn, required, type Service } from '../service';

const CYCLE = 28;
const PERIOD = 5;

function cycle(periodStartDate: string, before: Partial<PeriodCycle> = {}): PeriodCycle {
  const cycleLength = before.cycleLength ?? CYCLE;
  const periodLasts = before.periodLasts ?? PERIOD;
  const ovulationDate = daysLater(periodStartDate, cycleLength - 14);
  return {
    isActualPeriodEndDate: false,
    isActualCycleLength: false,
    ...before,
    periodStartDate,
    cycleLength,
    periodLasts,
    periodEndDate: before.isActualPeriodEndDate ? before.periodEndDate : daysLater(periodStartDate, periodLasts - 1),
    ovulationDate,
    fertileWindowStartDate: daysLater(ovulationDate, -5),
    fertileWindowEndDate: daysLater(ovulationDate, 1),
    isActualPeriodStartDate: before.isActualPeriodStartDate ?? true,
  };
}

const startOf = ({ periodStartDate }: PeriodCycle) => periodStartDate ?? '';

/** The noted cycles and the next three as they can be expected. */
function cyclesOf({ profile, cycles }: Person, selectedDate: string) {
  const noted = [...cycles].sort((one, other) => startOf(one).localeCompare(startOf(other)));
  const current = noted.findLast((one) => startOf(one) <= selectedDate) ?? null;
  const last = noted.at(-1);
  const futurePeriodCycles: PeriodCycle[] = [];
  for (let place = 1; last && place <= 3; place++) {
    const { cycleLength, periodLasts } = last;
    futurePeriodCycles.push(
      cycle(daysLater(startOf(last), (cycleLength ?? CYCLE) * place), { cycleLength, periodLasts, isActualPeriodStartDate: false }),
    );
  }
  return {
    participantId: profile.id,
    selectedDate,
    pastPeriodCycles: noted.filter((one) => one !== current),
    currentPeriodCycle: current,
    futurePeriodCycles,
  };
}

/** Menstrual cycles and what was noted of their days. */
export const periods: Service = (app, server) => {
  const { world } = server;
  const today = () => new Date().toISOString().slice(0, 10);

  app.get('/get/cycledata/:person/:date', (request) => cyclesOf(personIn(server, request), parameter(request, 'date')));
  app.post('/save/lastperioddata', (request) => {
    const { participantId, periodStartDate, cycleLength, periodLasts } = request.body as LastPeriodAnswers;
    world.get(participantId).cycles = [cycle(periodStartDate, { cycleLength, periodLasts })];
    return done();
  });
  app.post('/save/generalhealthdata', (request) => {
    const { participantId } = request.body as GeneralHealthAnswers;
    world.get(participantId).assessments.set('general-health', [request.body as object]);
    return done();
  });
  app.post('/save/cycledata/periodstart/:person/:date', (request) => {
    const person = personIn(server, request);
    const date = parameter(request, 'date');
    if (!person.cycles.some((one) => startOf(one) === date)) {
      const { cycleLength, periodLasts } = person.cycles.at(-1) ?? {};
      person.cycles.push(cycle(date, { cycleLength, periodLasts }));
    }
    return cyclesOf(person, date);
  });
  app.patch('/update/cycledata/periodend/:person/:date', (request) => {
    const person = personIn(server, request);
    const date = parameter(request, 'date');
    const ended = person.cycles.filter((one) => startOf(one) <= date).at(-1);
    if (!ended) throw new Refusal(404, 'No period had begun by then.');
    Object.assign(ended, { periodEndDate: date, isActualPeriodEndDate: true });
    return cyclesOf(person, date);
  });
  app.patch('/replace/cycledata/cyclelength/:person/:days', (request) => {
    const person = personIn(server, request);
    const cycleLength = Number(parameter(request, 'days'));
    if (!(cycleLength >= 15 && cycleLength <= 90)) throw new Refusal(400, 'A cycle lasts 15 to 90 days.');
    person.cycles = person.cycles.map((one) => cycle(startOf(one), { ...one, cycleLength, isActualCycleLength: true }));
    return cyclesOf(person, today());
  });
  app.delete('/delete/cycledata/:person/:date', (request) => {
    const person = personIn(server, request);
    person.cycles = person.cycles.filter((one) => startOf(one) !== parameter(request, 'date'));
    return done();
  });

  app.get('/get/datewisehealthdata/:person/:date', (request) =>
    personIn(server, request).dayLogs.get(parameter(request, 'date')) ?? {},
  );
  app.get('/get/datewisehealthdata/:person/:from/:to', (request) =>
    [...personIn(server, request).dayLogs.values()].filter(
      ({ selectedDate = '' }) => selectedDate >= parameter(request, 'from') && selectedDate <= parameter(request, 'to'),
    ),
  );
  app.put('/saveorupdate/datewisehealthdata', (request) => {
    const log = request.body as PeriodDayLog;
    world.get(required(request, 'participantId')).dayLogs.set(required(request, 'selectedDate'), log);
    return log;
  });
};
