import { connectAppAs, people, testServer } from '../../../server/testing';
import type { Answer } from '../ask';
import type { AppointmentRequest, SessionCartItem } from '../records';
import { endSession, onSessionExpired } from '../session';
import { suspendORDeleteAccount } from './account';
import { bookAppointment } from './clinics';
import { confirmSession } from './sessions';

const server = testServer();

/** Next week's Wednesday at ten in India, when coaches and clinics are there. */
const wednesday = new Date();
wednesday.setUTCDate(wednesday.getUTCDate() + 7 - ((wednesday.getUTCDay() + 4) % 7));
wednesday.setUTCHours(4, 30, 0, 0);
const startTime = wednesday.toISOString();

const session = { userId: 'participant-asha', bookieID: 'coach-meera', startTime } as SessionCartItem;
const appointment = {
  patientUuid: 'patient-of-participant-asha',
  serviceUuid: 'clinic-adyar-service-1',
  startDateTime: startTime,
} as AppointmentRequest;

const changes: [string, () => Promise<Answer<unknown>>][] = [
  ['a session', () => confirmSession(session)],
  ['an appointment', () => bookAppointment(appointment)],
  ['the hold of an account', () => suspendORDeleteAccount('asha@tavo.example', 'suspend')],
  ['the end of an account', () => suspendORDeleteAccount('asha@tavo.example', 'delete')],
];

const signedOut = jest.fn();
beforeEach(async () => {
  await endSession();
  await connectAppAs(server.app, people.asha);
  signedOut.mockReset();
});
const stopListening = onSessionExpired(signedOut);
afterAll(stopListening);

/** Breaks the connection in place of the next answer, or before the next request arrives. */
function loseNext(what: 'answer' | 'request') {
  const through = jest.mocked(fetch).getMockImplementation();
  jest.mocked(fetch).mockImplementationOnce(async (...asked) => {
    if (what === 'answer') await through?.(...asked);
    throw new TypeError('Failed to fetch');
  });
}

test.each(changes)('%s that was carried out counts, though its answer got lost', async (_, send) => {
  loseNext('answer');
  expect(await send()).toMatchObject({ ok: true });
  expect(signedOut).not.toHaveBeenCalled();
});

test.each(changes.slice(0, 2))('%s that never arrived counts as nothing', async (_, send) => {
  loseNext('request');
  expect(await send()).toEqual({ ok: false, reason: 'Please check your network connection' });
  expect(await send()).toMatchObject({ ok: true });
});
