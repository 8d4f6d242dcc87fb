/*
 * Checks what the history shows after a scale has sent a weight, and which scales stay listed. The
 * helper posts a weighing and reads the history back, so each expectation covers both the figures
 * worked out on saving and the words added to them.
 */
import type { Weighing } from '@/services/records';
import { people, signedIn, testServer } from './testing';

const server = testServer();
const participantId = 'participant-kavya';

async function weigh(url: string, payload: object) {
  const ask = await signedIn(server.app, people.withWatch);
  const { statusCode, body } = await ask({
    method: 'POST',
    url: `/data_capture_v2/${url}`,
    payload: { participantId, ...payload },
  });
  // A refusal comes back as its text, which the test of unreadable weights searches.
  if (statusCode !== 200) return body;
  const reply = await ask({ url: '/data_capture_v2/data/kavya@tavo.example/-1/-1/1/BODY_WEIGHT' });
  return reply.json<{ bodyWeightList: Weighing[] }>().bodyWeightList[0];
}

it('works a whole body out of weight and impedance, and of a weight alone what can be known', async () => {
  expect(await weigh('participantMeasurements', { weightInKg: '71.2', impedance: 512 })).toMatchObject({
    reading: 71.2,
    bmi: 27.1,
    weightCategory: 'Nia',
    bodyFatPercentage: '37.1',
    waterPercentageCategory: 'Low',
  });
  // Without impedance no body figures are added, so bodyFat is absent here rather than null. The
  // weight differs from the one before, so it can't pass for a repeated request.
  const inSocks = await weigh('participantMeasurements', { weightInKg: 71.3, impedance: 0 });
  expect(inSocks).toMatchObject({ reading: 71.3, bmi: 27.2, fatPercentageCategory: null });
  expect(inSocks).not.toHaveProperty('bodyFat');
  // An index of 24.92, which is kept as 24.9.
  const between = await weigh('participantMeasurements', { weightInKg: 65.4, impedance: 0 });
  // The index takes over the word found from the unrounded weight and height, so rounding 24.92 to
  // 24.9 can't make the two disagree.
  expect(between).toMatchObject({ bmi: 24.9, weightCategory: 'Nia', bmiCategory: 'Nia' });
});

it('keeps what the other scale has worked out, by the names of the history', async () => {
  const sent = {
    weightInKg: 70,
    boneMassMeasurement: '2.5',
    muscleMassMeasurement: 41,
    lbm: 44,
    bodyFatPercentage: 'much',
  };
  // The text '2.5' becomes a number, while 'much' yields none and is kept as null.
  expect(await weigh('save/weightdata/quenby', sent)).toMatchObject({
    reading: 70,
    boneMass: 2.5,
    muscleMassPercentage: 41,
    lbm2: 44,
    bodyFat: null,
  });
});

// A weight must be above 0 and at most 500, so -3 and 5000 fail although they are numbers.
it.each([null, '', 'heavy', -3, 5000])('refuses %j as a weight', async (weightInKg) => {
  expect(await weigh('participantMeasurements', { weightInKg, impedance: 500 })).toContain("couldn't be read");
});

it('lets go of the scale that was chosen', async () => {
  const ask = await signedIn(server.app, people.withWatch);
  const participantId = 'participant-kavya';
  const send = (method: 'POST' | 'PUT', path: string, payload: object) =>
    ask({ method, url: `/data_capture_v2/${path}`, payload: { participantId, ...payload } });
  const scales = async () =>
    (await ask({ url: `/data_capture_v2/devicesByStatusAndType/${participantId}/1/SMARTSCALE` }))
      .json<{ deviceId: string }[]>()
      .map(({ deviceId }) => deviceId);
  const [first, second] = await scales();
  // A device of another type is added first, to show that it doesn't turn up among the scales.
  await send('POST', 'saveParticipantDeviceInfo', { deviceId: 'sensor', deviceType: 'TOLVIX', deviceName: '' });
  await send('PUT', 'participantDeviceProperties', { deviceId: second, deviceStatus: 0 });
  expect(await scales()).toEqual([first]);
});
