import type { FastifyInstance } from 'fastify';
import type { PushMessage } from '@/platform/push/types';
import type { Faults } from '../faults';
import type { Identity } from '../identity';
import { done, open, required, type Server } from '../service';
import type { PushService } from './outside';

/** For walks and for whoever works on the app: see what was "sent", disturb requests, begin anew. */
export function test(app: FastifyInstance, { world, sessions, messages }: Server, faults: Faults, identity: Identity, push: PushService) {
  app.get('/test/messages', open, () => messages.sent);
  app.post('/test/faults', open, (request) => {
    faults.add({ ...(request.body as Parameters<Faults['add']>[0]), path: required(request, 'path') });
    return done();
  });
  app.post('/test/reset', open, () => {
    world.reset();
    sessions.clear();
    messages.clear();
    faults.clear();
    return done();
  });
  app.post('/test/push', open, (request) => ({ received: push.send(request.body as PushMessage) }));
  app.post('/test/sign-in-link', open, async (request) => ({
    payload: await identity.sign({ email: required(request, 'email') }, 'sign-in-link'),
  }));
}
