import { Readable } from 'node:stream';
import type { FastifyInstance, FastifyRequest } from 'fastify';

/** A disturbance that a test plans. */
export interface Fault {
  /** The path's beginning, without the query. */
  path: string;
  method?: string;
  status?: number;
  /** Leaves the request without an answer. */
  hang?: boolean;
  /** Carries the request out, and answers so many milliseconds later. */
  delay?: number;
  /** Breaks the connection. */
  drop?: boolean;
  /** Carries the request out, and breaks the connection in place of the answer. */
  lose?: boolean;
  /** How many requests it meets; one if it isn't said. */
  times?: number;
}

/** An answer that ends in its middle. */
async function* brokenOff() {
  yield '{';
  await new Promise((resolve) => setTimeout(resolve, 10));
  throw new Error('A test has broken this answer off.');
}

/** Lets a test disturb the next requests of a path. */
export class Faults {
  private planned: Fault[] = [];

  clear() {
    this.planned = [];
  }

  add(fault: Fault) {
    this.planned.push({ times: 1, ...fault });
  }

  private next(method: string, url: string): Fault | undefined {
    const fault = this.planned.find(
      (one) => url.split('?')[0]?.startsWith(one.path) && (!one.method || one.method === method),
    );
    if (!fault) return undefined;
    fault.times = (fault.times ?? 1) - 1;
    if (fault.times <= 0) this.planned = this.planned.filter((one) => one !== fault);
    return fault;
  }

  install(app: FastifyInstance) {
    const lost = new WeakSet<FastifyRequest>();
    const late = new WeakMap<FastifyRequest, number>();
    app.addHook('onSend', async (request, reply, payload) => {
      if (late.has(request)) await new Promise((resolve) => setTimeout(resolve, late.get(request)));
      if (!lost.has(request)) return payload;
      reply.removeHeader('Content-Length');
      return Readable.from(brokenOff());
    });
    app.addHook('onRequest', async (request, reply) => {
      if (request.method === 'OPTIONS' || request.url.startsWith('/test/')) return;
      const fault = this.next(request.method, request.url);
      if (!fault) return;
      if (fault.delay) {
        late.set(request, fault.delay);
      } else if (fault.lose) {
        lost.add(request);
      } else if (fault.drop) {
        // Once a reply has begun, a browser doesn't ask again by itself.
        reply.hijack();
        reply.raw.writeHead(200, { 'Content-Length': 100 });
        reply.raw.write('{');
        setTimeout(() => request.raw.socket.destroy(), 10);
      } else if (fault.hang) {
        reply.hijack();
      } else {
        await reply
          .code(fault.status ?? 500)
          .type('text/plain')
          .send('The server is having a bad moment.');
      }
    });
  }
}
