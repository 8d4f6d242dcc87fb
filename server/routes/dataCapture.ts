import { grouped } from '@/domain/basics/grouped';
import { instantOf } from '@/domain/time/dateWindows';
import type {
  ConnectedDeviceRecord,
  QuenbyScaleRecord,
  SensorReadingBatch,
  SmartScaleMeasurement,
  DevicePriorityEntry,
} from '@/services/records';
import { countedIn, latestWeights, progressIn, vitalsIn, yearOf } from '../figures';
import { collect, takeReading, type Collection, type TypedReading } from '../readings';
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
  app.get('/participant/burnedCalories/:person/:start/:end', (request) =>
    countedIn(personIn(server, request), 'burned', windowIn(request), zoneOf(request)),
  );

  app.get('/devicelist_v2/:person', (request) => rankedSources(personIn(server, request).sources));
  app.post('/saveDevice', (request) => {
    const ranks = recordsIn<DevicePriorityEntry>(
      recordIn<{ userDeviceMapping: DevicePriorityEntry[] }>(request).userDeviceMapping,
    );
    for (const [userId, own] of grouped(ranks, (rank) => rank.userId)) rankSources(world.get(userId).sources, own);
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
    collect(world.get(required(request, 'participantId')), recordIn<Collection>(request), 'appleFit', zoneOf(request));
    return done();
  });
  app.post('/devicecapture_v2/:source', (request) => {
    collect(
      world.get(required(request, 'participantId')),
      recordIn<Collection>(request),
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
    for (const [participantId, own] of grouped(readings, (reading) => reading.participantId)) {
      keepSensorReadings(world.get(participantId), own);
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
