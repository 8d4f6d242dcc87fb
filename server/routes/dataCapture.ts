import type { ConnectedDevice, QuenbyScaleRecord, SensorReadingBatch, SmartScaleMeasurement } from '@/services/records';
import { dateIn } from '../days';
import { latestVitals, progressIn, vitalsIn, yearOf } from '../figures';
import type { History, Person } from '../people';
import { Refusal } from '../refusal';
import { done, parameter, personIn, required, textOf, windowIn, zoneOf, type Service } from '../service';

interface CollectedReadings {
  bloodGlucose?: { testType?: string; reading: number; date: string }[];
  bloodPressure?: { systolic: number; diastolic: number; date: string }[];
  bodyWeight?: { reading: string; date: string }[];
  steps?: { stepsTaken: number; date: string }[];
  bodyCalories?: { reading: number; date: string }[];
  sleepData?: { sleepTime: string; wakeupTime: string }[];
}

const instantOf = (time: string | number | undefined) => new Date(time ?? '').getTime();

/** Adds readings, less those of a time that is known already. */
function collect({ history }: Person, readings: CollectedReadings, src: string) {
  const add = <Kind extends keyof History>(kind: Kind, entries: History[Kind]) => {
    const list = history[kind] as { time?: string | number; wakeupTime?: string | number }[];
    const known = new Set(list.map(({ time, wakeupTime }) => instantOf(time ?? wakeupTime)));
    list.push(...(entries as typeof list).filter(({ time, wakeupTime }) => !known.has(instantOf(time ?? wakeupTime))));
  };
  add('glucose', (readings.bloodGlucose ?? []).map(({ date, testType, reading }) => ({ time: date, testType, reading, src })));
  add('pressure', (readings.bloodPressure ?? []).map(({ date, systolic, diastolic }) => ({ time: date, systolic, diastolic, src })));
  add('weight', (readings.bodyWeight ?? []).map(({ date, reading }) => ({ time: date, reading: Number(reading), src })));
  add('steps', (readings.steps ?? []).map(({ date, stepsTaken }) => ({ time: date, stepsTaken, src })));
  add('burned', (readings.bodyCalories ?? []).map(({ date, reading }) => ({ time: date, reading, src })));
  add('sleep', (readings.sleepData ?? []).map(({ sleepTime, wakeupTime }) => ({ sleepTime, wakeupTime, src })));
}

function weigh(person: Person, kilograms: number) {
  if (!(kilograms > 0)) throw new Refusal(400, 'This weight could not be read.');
  const metres = (person.profile.fitness?.heightInCentimetersScale ?? 165) / 100;
  const bmi = Math.round((kilograms / metres ** 2) * 10) / 10;
  person.history.weight.push({ time: new Date().toISOString(), reading: kilograms, bmi, src: 'manual' });
}

/** What devices and people have measured. */
export const dataCapture: Service = (app, server) => {
  const { world } = server;

  app.get('/progress/:person/:start/:end', (request) =>
    progressIn(personIn(server, request), windowIn(request), zoneOf(request)),
  );
  app.get('/data/:person/:start/:end/:count/:kind', (request) => {
    const count = Number(parameter(request, 'count'));
    return count > 0
      ? latestVitals(personIn(server, request), count, parameter(request, 'kind'))
      : vitalsIn(personIn(server, request), windowIn(request));
  });
  app.get('/yearlyData/:person/:year', (request) =>
    yearOf(personIn(server, request), parameter(request, 'year'), zoneOf(request)),
  );
  app.get('/participant/burnedCalories/:person/:start/:end', (request) =>
    progressIn(personIn(server, request), windowIn(request), zoneOf(request)).burnCaloriesData ?? [],
  );

  app.get('/devicelist_v2/:person', () =>
    ['sleep', 'fitness', 'bloodGlucose', 'weight'].map((_id) => ({
      _id,
      deviceList: ['Manual', 'Health Connect', 'Apple Fit'].map((name, place) => ({ name, sequence: place + 1 })),
    })),
  );
  app.get('/getLatestDate/:person', (request) => {
    const { history } = personIn(server, request);
    const collected = Object.values(history).flatMap((list) =>
      (list as { time?: string; src?: string }[]).filter(({ src }) => src && src !== 'manual'),
    );
    const latest = collected.reduce((newest, { time }) => Math.max(newest, instantOf(time) || 0), 0);
    return { latestDate: latest || null };
  });
  app.post('/devicecapture', (request) => {
    collect(world.get(required(request, 'participantId')), request.body as CollectedReadings, 'appleFit');
    return done();
  });
  app.post('/devicecapture_v2/:source', (request) => {
    collect(world.get(required(request, 'participantId')), request.body as CollectedReadings, parameter(request, 'source'));
    return done();
  });

  // Readers, sensors and scales
  app.post('/bluCon/tokenCapture', () => done());
  app.post('/nfc/tokenCapture', (request) => {
    const { currentBloodGlucosevalue, history } = request.body as SensorReadingBatch;
    for (const { participantId, testType, rawValue, date } of history) {
      world.get(participantId).history.glucose.push({ time: date, testType, reading: rawValue, src: 'nfc' });
    }
    return { unkmaskedValue: currentBloodGlucosevalue, direction: 'Flat' };
  });
  app.post('/saveParticipantDeviceInfo', (request) => {
    const device = request.body as ConnectedDevice & { participantId?: string };
    const person = world.get(device.participantId ?? device.userId);
    person.devices = [...person.devices.filter(({ deviceId }) => deviceId !== device.deviceId), { ...device, status: 1 }];
    return done();
  });
  app.get('/devicesByStatusAndType/:person/:status/:type', (request) =>
    personIn(server, request).devices.filter(
      ({ status, deviceType }) => String(status) === parameter(request, 'status') && deviceType === parameter(request, 'type'),
    ),
  );
  app.put('/participantDeviceProperties', (request) => {
    const device = world
      .get(required(request, 'participantId'))
      .devices.find(({ deviceId }) => deviceId === textOf(request.body, 'deviceId'));
    if (!device) throw new Refusal(404, 'This device is not known.');
    device.status = Number(textOf(request.body, 'deviceStatus'));
    return done();
  });
  app.post('/participantMeasurements', (request) => {
    const { participantId, weightInKg } = request.body as SmartScaleMeasurement;
    weigh(world.get(participantId), weightInKg);
    return { date: dateIn(zoneOf(request), Date.now()) };
  });
  app.post('/save/weightdata/quenby', (request) => {
    const { participantId, weightInKg } = request.body as QuenbyScaleRecord;
    weigh(world.get(participantId), weightInKg);
    return done();
  });
};
