import type { FastifyInstance } from 'fastify';
import type { PushMessage } from '@/platform/push/types';
import type { Faults } from '../faults';
import type { Identity } from '../identity';
import { Refusal } from '../refusal';
import { done, required, type Server } from '../service';
import type { PushService } from './outside';

/** For walks and for whoever works on the app: see what was "sent", disturb requests, begin anew. */
export function test(
  app: FastifyInstance,
  { world, sessions, messages }: Server,
  faults: Faults,
  identity: Identity,
  push: PushService,
) {
  const ownMachine = ['127.0.0.1', '::1', '::ffff:127.0.0.1'];
  app.addHook('onRequest', async ({ ip, routeOptions: { url } }) => {
    if (url?.startsWith('/test/') && !ownMachine.includes(ip)) throw new Refusal(403, 'Only this machine may do that.');
  });

  app.get('/test/messages', () => messages.sent);
  app.post('/test/faults', (request) => {
    faults.add({ ...(request.body as Parameters<Faults['add']>[0]), path: required(request, 'path') });
    return done();
  });
  app.post('/test/reset', () => {
    world.reset();
    sessions.clear();
    messages.clear();
    faults.clear();
    return done();
  });
  app.post('/test/push', (request) => ({ received: push.send(request.body as PushMessage) }));
  app.post('/test/sign-in-link', async (request) => ({
    payload: await identity.sign({ email: required(request, 'email') }, 'sign-in-link'),
  }));
}
