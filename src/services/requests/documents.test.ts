import { sendReportsToParticipant, uploadDocument } from './documents';
import type { HealthRecordUpload } from '../records';

jest.mock('../errorLog', () => ({ sendLog: jest.fn(), logErrorToConsole: jest.fn() }));

const fetched = jest.spyOn(global, 'fetch');
beforeEach(() => fetched.mockReset());

test.each([
  [201, '', true],
  [400, 'No data in this period', false],
])('a report that is answered with %i is on its way: %s', async (status, text, ok) => {
  fetched.mockResolvedValueOnce(new Response(text, { status }));
  const wish = { participantId: 'asha', reportOf: ['ALL' as const], toSend: 'a@tavo.example' };
  const answer = await sendReportsToParticipant({ ...wish, startDate: '2024-05-01', endDate: new Date(0) });
  expect(answer).toMatchObject(ok ? { ok } : { ok, reason: text });
  expect(JSON.parse(String(fetched.mock.lastCall?.[1]?.body))).toMatchObject({
    createdBy: 'asha',
    reportFormat: 'EXCEL',
    startDate: '2024-05-01T00:00:00.000Z',
  });
});

test('a document goes as its file and then its record', async () => {
  fetched.mockImplementation(async (address) => new Response(String(address).startsWith('file:') ? '%PDF-' : '{}'));
  const record = { fileName: 'Blood test.pdf' } as HealthRecordUpload;
  const file = { uri: 'file:///chosen', name: 'Blood test.pdf', type: 'application/pdf' };
  expect((await uploadDocument(file, record)).ok).toBe(true);
  const parts = [...(fetched.mock.lastCall?.[1]?.body as FormData).entries()] as [string, unknown][];
  expect(parts.map(([name]) => name)).toEqual(['files', 'data']);
  expect(parts[0]?.[1]).toMatchObject({ name: 'Blood test.pdf', type: 'application/pdf', size: 5 });
  expect(parts[1]?.[1]).toBe('{"reportSave":[{"fileName":"Blood test.pdf"}]}');
});

test('a file that can not be read is told and never sent', async () => {
  fetched.mockRejectedValue(new TypeError('gone'));
  const answer = await uploadDocument({ uri: 'file:///gone', name: 'x', type: 'image/png' }, {} as HealthRecordUpload);
  expect(answer).toEqual({ ok: false, reason: "This file couldn't be read." });
  expect(fetched).toHaveBeenCalledTimes(1);
});
