import type { FastifyInstance, InjectOptions } from 'fastify';
import { settings } from '@/platform/settings';
import { buildServer } from './app';

/** A server for the tests of one file; each of them finds the demo people as they were. */
export function testServer(options?: Parameters<typeof buildServer>[0]) {
  const running = {} as { app: FastifyInstance };
  beforeAll(async () => {
    running.app = await buildServer(options);
    await running.app.ready();
  });
  beforeEach(() => running.app.inject({ method: 'POST', url: '/test/reset' }));
  afterAll(() => running.app.close());
  return running;
}

/** The newest code that was sent to someone. */
export async function codeFor(app: FastifyInstance, to: string): Promise<string> {
  const sent = (await app.inject('/test/messages')).json<{ to: string; code?: string }[]>();
  return sent.filter((message) => message.to === to && message.code).at(-1)?.code ?? '';
}

/** Signs in by mobile number, as a phone does, and hands back the session's token. */
export async function sessionFor(app: FastifyInstance, mobile: string) {
  const mobileNumber = `91${mobile}`;
  await app.inject({ method: 'POST', url: '/register_v2/mobile/generateOtp', payload: { mobileNumber } });
  const reply = await app.inject({
    method: 'POST',
    url: '/register_v2/mobile/verifyMobileAndLogin',
    headers: { 'x-session': 'bearer' },
    payload: { mobileNumber, otp: await codeFor(app, mobile) },
  });
  return String(reply.headers['x-session-token']);
}

/** Signs in and hands back how to ask as that person. */
export async function signedIn(app: FastifyInstance, mobile: string, zone = 'Asia/Kolkata') {
  const headers = { authorization: `Bearer ${await sessionFor(app, mobile)}`, 'time-zone': zone };
  return (options: InjectOptions) => app.inject({ ...options, headers: { ...headers, ...options.headers } });
}

/** Leads the app's own requests to the server, as one person. */
export async function connectAppAs(app: FastifyInstance, mobile: string) {
  const ask = await signedIn(app, mobile);
  jest.spyOn(global, 'fetch').mockImplementation(async (address, { method = 'GET', headers, body } = {}) => {
    const reply = await ask({
      method: method as InjectOptions['method'],
      url: String(address).replace(settings.apiBaseUrl, ''),
      headers: headers as Record<string, string>,
      payload: body as string,
    });
    return new Response(reply.body, { status: reply.statusCode });
  });
}

export const people = {
  asha: '9000000200',
  isha: '9000000202',
  withWatch: '9000000206',
  devi: '9000000207',
  coach: '9000000100',
};
