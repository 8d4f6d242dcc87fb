import { grouped } from '@/domain/grouped';
import type {
  ConnectedDeviceRecord,
  QuenbyScaleRecord,
  SensorReadingBatch,
  SmartScaleMeasurement,
  DevicePriorityEntry,
} from '@/services/records';
import { dateIn } from '../days';
import { latestWeights, progressIn, vitalsIn, yearOf } from '../figures';
import type { Person } from '../people';
import { Refusal } from '../refusal';
import { directionOf, keepSensorReadings, milligrams, registered } from '../sensors';
import { rankedSources, rankSources } from '../sources';
import { bodyFigures, sentFigures, weigh } from '../weighings';
import {
  done,
  parameter,
  personIn,
  recordIn,
  recordsIn,
  required,
  textOf,
  windowIn,
  zoneOf,
  type Service,
} from '../service';

interface Dated {
  date: string;
}

interface CollectedReadings {
  bloodGlucose?: (Dated & { testType?: string; reading: number })[];
  bloodPressure?: (Dated & { systolic: number; diastolic: number })[];
  bodyWeight?: (Dated & { reading: string })[];
  bodyFatPercentage?: (Dated & { reading: number })[];
  steps?: (Dated & { stepsTaken: number })[];
  bodyCalories?: (Dated & { reading: number })[];
  sleepData?: { sleepTime: string; wakeupTime: string }[];
}

const instantOf = (time: string | number | undefined) => new Date(time ?? '').getTime();

/** Takes over what a health platform has collected, whole days at a time: what was sent before isn't counted twice. */
function collect({ history, plan }: Person, readings: CollectedReadings, src: string, zone: string) {
  const updatedAt = new Date().toISOString();
  if (src === 'healthConnect') plan.healthConnectAuth = { ...plan.healthConnectAuth, updatedAt };
  if (src === 'appleFit') plan.appleFitAuth = { ...plan.appleFitAuth, updatedAt };
  const add = <Entry extends { time?: string | number; wakeupTime?: string | number }>(
    list: Entry[],
    entries: Entry[],
  ) => {
    const timeOf = ({ time, wakeupTime }: Entry) => instantOf(time ?? wakeupTime);
    const known = new Set(list.map(timeOf));
    list.push(...entries.filter((entry) => !known.has(timeOf(entry))));
  };
  /** The sum of each date takes the place of what the same source had sent for it. */
  const replaceDays = <Entry extends { time?: string | number; src?: string }, Sent extends Dated>(
    list: Entry[],
    sent: readonly Sent[],
    entryOf: (time: string, ofDate: readonly Sent[]) => Entry,
  ) => {
    const dates = grouped(sent, ({ date }) => dateIn(zone, instantOf(date)));
    const others = list.filter((entry) => entry.src !== src || !dates.has(dateIn(zone, instantOf(entry.time))));
    return [...others, ...[...dates.values()].map((ofDate) => entryOf(ofDate[0]?.date ?? '', ofDate))];
  };
  const { bloodGlucose = [], bloodPressure = [], bodyWeight = [], bodyFatPercentage = [], sleepData = [] } = readings;
  add(
    history.glucose,
    bloodGlucose.map(({ date, testType, reading }) => ({ time: date, testType, reading, src })),
  );
  add(
    history.pressure,
    bloodPressure.map(({ date, systolic, diastolic }) => ({ time: date, systolic, diastolic, src })),
  );
  add(
    history.weight,
    bodyWeight.map(({ date, reading }) => ({ time: date, reading: Number(reading), src })),
  );
  add(
    history.weight,
    bodyFatPercentage.map(({ date, reading }) => ({ time: date, reading: null, bodyFat: reading, src })),
  );
  add(
    history.sleep,
    sleepData.map(({ sleepTime, wakeupTime }) => ({ sleepTime, wakeupTime, src })),
  );
  history.steps = replaceDays(history.steps, readings.steps ?? [], (time, ofDate) => ({
    time,
    stepsTaken: ofDate.reduce((sum, { stepsTaken }) => sum + stepsTaken, 0),
    src,
  }));
  history.burned = replaceDays(history.burned, readings.bodyCalories ?? [], (time, ofDate) => ({
    time,
    reading: Math.round(ofDate.reduce((sum, { reading }) => sum + reading, 0)),
    src,
  }));
}

type TypedReading = Partial<Record<'testType' | 'reading' | 'systolic' | 'diastolic' | 'time' | 'remark', unknown>>;

/** Adds a reading that was typed in to the history of its kind, as a number and at its own time. */
function takeReading(person: Person, kind: string, typed: TypedReading) {
  const { history } = person;
  const number = (text: unknown) => {
    const value = typeof text === 'string' && text.trim() !== '' ? Number(text) : NaN;
    if (!Number.isFinite(value)) throw new Refusal(400, 'Please enter a number.');
    return value;
  };
  const instant = instantOf(textOf(typed, 'time'));
  if (Number.isNaN(instant)) throw new Refusal(400, 'The time of this reading could not be read.');
  const common = { time: new Date(instant).toISOString(), remark: textOf(typed, 'remark'), src: 'manual' };
  const plain = {
    hbA1c: history.hbA1c,
    spO2: history.spO2,
    ldl: history.ldl,
    heartRate: history.heartRate,
    waistSize: history.waist,
  };

  if (kind === 'bloodGlucoseTest') {
    history.glucose.push({ ...common, testType: textOf(typed, 'testType'), reading: number(typed.reading) });
  } else if (kind === 'bloodPressure') {
    history.pressure.push({ ...common, systolic: number(typed.systolic), diastolic: number(typed.diastolic) });
  } else if (kind === 'bodyWeight') {
    weigh(person, typed.reading, { time: common.time, src: 'manual' });
  } else if (Object.hasOwn(plain, kind)) {
    plain[kind as keyof typeof plain].push({ ...common, reading: number(typed.reading) });
  } else {
    throw new Refusal(400, 'This kind of reading is not known.');
  }
}

/** What devices and people have measured. */
export const dataCapture: Service = (app, server) => {
  const { world } = server;

  app.get('/progress/:person/:start/:end', (request) =>
    progressIn(personIn(server, request), windowIn(request), zoneOf(request)),
  );
  app.get('/data/:person/:start/:end/0/ALL', (request) => vitalsIn(personIn(server, request), windowIn(request)));
  app.get('/data/:person/-1/-1/:count/BODY_WEIGHT', (request) =>
    latestWeights(personIn(server, request), Number(parameter(request, 'count'))),
  );
  app.get('/yearlyData/:person/:year', (request) =>
    yearOf(personIn(server, request), parameter(request, 'year'), zoneOf(request)),
  );
  app.get(
    '/participant/burnedCalories/:person/:start/:end',
    (request) => progressIn(personIn(server, request), windowIn(request), zoneOf(request)).burnCaloriesData ?? [],
  );

  app.get('/devicelist_v2/:person', (request) => rankedSources(personIn(server, request).sources));
  app.post('/saveDevice', (request) => {
    const ranks = recordsIn<DevicePriorityEntry>(
      recordIn<{ userDeviceMapping: DevicePriorityEntry[] }>(request).userDeviceMapping,
    );
    for (const userId of new Set(ranks.map((rank) => rank.userId))) {
      rankSources(
        world.get(userId).sources,
        ranks.filter((rank) => rank.userId === userId),
      );
    }
    return done();
  });
  app.post('/post/google/token', (request) => {
    const { plan } = world.get(required(request, 'userId'));
    const field = { appleFit: 'appleFitAuth', healthConnect: 'healthConnectAuth' }[textOf(request.body, 'source')];
    if (field !== 'appleFitAuth' && field !== 'healthConnectAuth') throw new Refusal(400, 'This source is not known.');
    plan[field] = { ...plan[field], active: Number(textOf(request.body, 'active')) === 1 ? 1 : 0 };
    return done();
  });
  app.get('/getLatestDate/:person', (request) => {
    const platforms: (string | undefined)[] = ['healthConnect', 'appleFit'];
    const times = Object.values(personIn(server, request).history).flatMap((list) =>
      (list as { time?: string; src?: string }[])
        .filter(({ src }) => platforms.includes(src))
        .map(({ time }) => instantOf(time) || 0),
    );
    return { latestDate: times.reduce((latest, time) => Math.max(latest, time), 0) || null };
  });
  app.post('/devicecapture', (request) => {
    collect(
      world.get(required(request, 'participantId')),
      recordIn<CollectedReadings>(request),
      'appleFit',
      zoneOf(request),
    );
    return done();
  });
  app.post('/devicecapture_v2/:source', (request) => {
    collect(
      world.get(required(request, 'participantId')),
      recordIn<CollectedReadings>(request),
      parameter(request, 'source'),
      zoneOf(request),
    );
    return done();
  });

  app.post('/dataCapture', (request) => {
    const { deviceReading } = recordIn<{ deviceReading: Record<string, TypedReading> }>(request, 'deviceReading');
    const [[kind, typed] = [''], ...more] = Object.entries(deviceReading);
    if (!typed || more.length > 0) throw new Refusal(400, 'Please send one reading at a time.');
    takeReading(world.get(required(request, 'email')), kind, typed);
    return done();
  });

  // Readers, sensors and scales
  app.post('/bluCon/tokenCapture', () => done());
  app.post('/nfc/tokenCapture', (request) => {
    const { currentBloodGlucosevalue, history } = recordIn<SensorReadingBatch>(request);
    const readings = recordsIn<SensorReadingBatch['history'][number]>(history);
    for (const participantId of new Set(readings.map((reading) => reading.participantId))) {
      keepSensorReadings(
        world.get(participantId),
        readings.filter((reading) => reading.participantId === participantId),
      );
    }
    return {
      unkmaskedValue: milligrams(currentBloodGlucosevalue),
      direction: directionOf({ currentBloodGlucosevalue, history: readings }),
    };
  });
  app.post('/saveParticipantDeviceInfo', (request) => {
    const device = recordIn<ConnectedDeviceRecord & { participantId?: string }>(request);
    const person = world.get(device.participantId ?? device.userId);
    person.devices = [...person.devices.filter(({ deviceId }) => deviceId !== device.deviceId), registered(device)];
    return done();
  });
  app.get('/devicesByStatusAndType/:person/:status/:type', (request) =>
    personIn(server, request).devices.filter(
      ({ status, deviceType }) =>
        String(status) === parameter(request, 'status') && deviceType === parameter(request, 'type'),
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
    const { participantId, weightInKg, impedance } = recordIn<SmartScaleMeasurement>(request);
    const person = world.get(participantId);
    weigh(person, weightInKg, bodyFigures(person, weightInKg, impedance));
    return done();
  });
  app.post('/save/weightdata/quenby', (request) => {
    const record = recordIn<QuenbyScaleRecord>(request);
    weigh(world.get(record.participantId), record.weightInKg, sentFigures(record));
    return done();
  });
};
