import type { InjectOptions } from 'fastify';
import type { HealthRecord } from '@/services/records';
import { people, signedIn, testServer } from './testing';

const server = testServer();

type Ask = Awaited<ReturnType<typeof signedIn>>;

const post = (url: string, payload: object): InjectOptions => ({ method: 'POST', url, payload });
const documentsOf = async (ask: Ask, participantId: string, fileType = ['LABREPORT', 'PRESCRIPTION']) =>
  (await ask(post('/analytics_v2/report/all', { participantId, fileType, pageNumber: 1, pageSize: 1000 }))).json<{
    content: HealthRecord[];
  }>().content;

/** A form as a browser sends it. */
const upload = (participantId: string, uploadedBy: string, content = '%PDF-1.4', name = 'Blood test.pdf') => {
  const record = { fileType: ['LABREPORT'], fileName: name, participantId, uploadedBy, userAccess: true };
  const uploadedAt = new Date().toISOString();
  const part = (head: string, body: string) => `--end\r\nContent-Disposition: form-data; ${head}\r\n\r\n${body}\r\n`;
  return {
    method: 'POST',
    url: '/analytics_v2/report/save',
    headers: { 'content-type': 'multipart/form-data; boundary=end' },
    payload:
      part(`name="files"; filename="${encodeURIComponent(name)}"\r\nContent-Type: application/pdf`, content) +
      part('name="data"', JSON.stringify({ reportSave: [{ ...record, uploadedAt }] })) +
      '--end--\r\n',
  } satisfies InjectOptions;
};
const remove = (...reportIds: string[]) =>
  post('/analytics_v2/report/delete', { reportIds, updatedBy: 'participant-asha' });

const asha = 'participant-asha';
const isha = 'participant-isha';

it('keeps a document with its file, and lets both go together', async () => {
  const ask = await signedIn(server.app, people.asha);
  expect((await ask(upload(asha, asha))).statusCode).toBe(200);
  const [newest] = await documentsOf(ask, asha);
  expect(newest).toMatchObject({ fileName: 'Blood test.pdf', path: expect.stringMatching(/\/Blood%20test\.pdf$/) });
  const address = new URL(newest?.path ?? '').pathname;
  expect((await server.app.inject(address)).headers['content-type']).toBe('application/pdf');

  // An id that is gone already is no error.
  expect((await ask(remove(newest?.id ?? '', 'gone'))).statusCode).toBe(200);
  expect((await documentsOf(ask, asha)).map(({ id }) => id)).not.toContain(newest?.id);
  expect((await server.app.inject(address)).statusCode).toBe(404);
});

it('takes nothing but pictures and PDF files', async () => {
  const ask = await signedIn(server.app, people.asha);
  expect((await ask(upload(asha, asha, '<html>'))).statusCode).toBe(400);
});

it('refuses a document of no kind, which would hide all others', async () => {
  const ask = await signedIn(server.app, people.asha);
  const { payload, ...form } = upload(asha, asha);
  const odd = payload.replace('["LABREPORT"]', '"LABREPORT"');
  expect((await ask({ ...form, payload: odd })).statusCode).toBe(400);
  expect((await documentsOf(ask, asha)).length).toBeGreaterThan(0);
});

it('lets nobody read, add or delete for somebody else', async () => {
  const [own, other, coach] = [
    await signedIn(server.app, people.asha),
    await signedIn(server.app, people.isha),
    await signedIn(server.app, people.coach),
  ];
  const [first] = await documentsOf(own, asha);
  const status = async (ask: Ask, request: InjectOptions) => (await ask(request)).statusCode;
  expect(await status(other, post('/analytics_v2/report/all', { participantId: asha }))).toBe(401);
  expect(await status(other, upload(asha, isha))).toBe(401);
  expect(await status(other, remove(first?.id ?? ''))).toBe(403);
  expect(await status(other, post('/analytics_v2/report/delete', { reportIds: [first?.id], updatedBy: isha }))).toBe(
    403,
  );
  expect(await status(coach, post('/analytics_v2/report/delete', { reportIds: [first?.id] }))).toBe(403);
  expect((await documentsOf(own, asha))[0]?.id).toBe(first?.id);
});

it("adds a coach's upload to the participant, under the coach's own name", async () => {
  const coach = await signedIn(server.app, people.coach);
  expect((await coach(upload(asha, asha))).statusCode).toBe(200);
  expect((await documentsOf(coach, asha))[0]).toMatchObject({ uploadedBy: 'coach-meera' });
});

it.each([
  [
    { bloodGlucoseTest: { testType: 'fasting', reading: '95' } },
    'bloodGlucoseList',
    { reading: 95, testType: 'fasting' },
  ],
  [{ bloodPressure: { diastolic: '80', systolic: '120' } }, 'bloodPressureList', { systolic: 120, diastolic: 80 }],
  [{ bodyWeight: { reading: '68.04' } }, 'bodyWeightList', { reading: 68.04, bmi: 25.9 }],
  [{ hbA1c: { reading: '6.1' } }, 'hbA1cList', { reading: 6.1 }],
  [{ waistSize: { reading: '91' } }, 'waistSizeList', { reading: 91 }],
])('%j joins the history as a number, at its own time', async (reading, list, kept) => {
  const ask = await signedIn(server.app, people.asha);
  const time = new Date(Date.now() - 3 * 86_400_000);
  const [[member, values] = ['', {}]] = Object.entries(reading);
  const sent = { id: 1, email: 'asha@tavo.example', deviceReading: { [member]: { ...values, time, remark: '' } } };
  expect((await ask(post('/data_capture_v2/dataCapture', sent))).statusCode).toBe(200);
  const window = `${time.getTime()}/${time.getTime()}`;
  const vitals = (await ask({ url: `/data_capture_v2/data/asha@tavo.example/${window}/0/ALL` })).json<
    Record<string, unknown[]>
  >();
  expect(vitals[list]).toEqual([expect.objectContaining({ ...kept, time: time.toISOString(), src: 'manual' })]);
});

it.each([
  ['no number', { bodyWeight: { reading: '7.2.1' } }],
  ['an empty value', { hbA1c: { reading: '' } }],
  ['an unknown kind', { toString: { reading: '5' } }],
])('refuses a reading with %s', async (_, reading) => {
  const ask = await signedIn(server.app, people.asha);
  const [[member, values] = ['', {}]] = Object.entries(reading);
  const deviceReading = { [member]: { ...(values as object), time: new Date() } };
  const sent = post('/data_capture_v2/dataCapture', { id: 1, email: 'asha@tavo.example', deviceReading });
  expect((await ask(sent)).statusCode).toBe(400);
});
