import { NO_CONNECTION } from '../ask';
import { autoSubscribetoKZTProgram } from './plans';
import { getBluconAuthentication, getDevicePriorityList } from './devices';
import { AddMedicationsData, DeleteMedicationsData } from './medications';

jest.mock('../errorLog', () => ({ sendLog: jest.fn(), logErrorToConsole: jest.fn() }));

const fetched = jest.spyOn(global, 'fetch');

const reply = (status: number, body: unknown = '') =>
  new Response(typeof body === 'string' ? body : JSON.stringify(body), { status });

/** Answers the next requests one after the other; a missing reply stands for a lost connection. */
function answer(...replies: (Response | undefined)[]) {
  for (const next of replies) {
    if (next) fetched.mockResolvedValueOnce(next);
    else fetched.mockRejectedValueOnce(new TypeError('Failed to fetch'));
  }
}

beforeEach(() => void fetched.mockReset().mockRejectedValue(new Error('not expected')));

describe('a change of medicines', () => {
  const plan = { id: 'plan' };
  const add = () => AddMedicationsData({ email: 'asha@tavo.example', medication: [] });
  const remove = () => DeleteMedicationsData({ email: 'asha@tavo.example', obj: [] });

  test.each([
    ['brings the new plan', add, [reply(200), reply(200, plan)], { ok: true, body: plan, status: 200 }],
    [
      'brings it also when the medicine was there',
      add,
      [reply(406), reply(200, plan)],
      { ok: true, body: plan, status: 406 },
    ],
    [
      'tells when it was refused',
      add,
      [reply(500)],
      { ok: false, status: 500, text: '', reason: expect.any(String) as string },
    ],
    [
      'tells when there was no reply, not even the second time',
      add,
      [undefined, undefined],
      { ok: false, reason: NO_CONNECTION },
    ],
    ['brings it after a removal', remove, [reply(200), reply(200, plan)], { ok: true, body: plan, status: 200 }],
    [
      'counts also when the new plan can not be read',
      add,
      [reply(200), reply(503, plan)],
      { ok: true, body: {}, status: 200 },
    ],
    ['counts after a removal too', remove, [reply(200), undefined], { ok: true, body: {}, status: 200 }],
  ])('%s', async (_, send, replies, expected) => {
    answer(...replies);
    expect(await send()).toEqual(expected);
    expect(fetched).toHaveBeenCalledTimes(replies.length);
  });
});

test.each([
  ['the link was kept', [reply(200, { access_token: 't' }), reply(200)], undefined],
  ['the link was refused', [reply(200, { access_token: 't' }), reply(500)], expect.any(String)],
  ['the maker gave no token', [reply(200, { access_token: '' })], expect.any(String)],
  ['the maker refused', [reply(401, { message: 'Wrong password' })], 'Wrong password'],
  ['the maker refused for another reason', [reply(429, { message: 'Too many attempts' })], 'Too many attempts'],
  ['the maker has a page in between', [reply(502, '<html></html>')], expect.stringMatching(/linked/)],
  ['the maker did not answer', [undefined], expect.any(String)],
])('linking a glucose reader tells when %s', async (_, replies, message) => {
  answer(...replies);
  const account = { email: 'asha@tavo.example', loginemail: 'a@reader.example', password: 'secret', userId: 'asha' };
  expect((await getBluconAuthentication(account)).message).toEqual(message);
  expect(String(fetched.mock.calls[0]?.[0])).not.toContain('secret');
});

test.each([
  ['the programme of a partner', () => autoSubscribetoKZTProgram('asha', 'KZT-DM1')],
  ['the sources of figures', () => getDevicePriorityList('asha')],
])('%s tells a refusal from a lost connection', async (_, send) => {
  answer(reply(500), undefined);
  expect(await send()).toMatchObject({ ok: false, status: 500 });
  expect(await send()).not.toHaveProperty('status');
});
