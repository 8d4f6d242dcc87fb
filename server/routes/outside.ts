import type { FastifyInstance, FastifyReply } from 'fastify';
import type { PushMessage } from '@/platform/push/types';
import { signInAccounts } from '../data/accounts';
import { placeNear } from '../data/places';
import { remoteConfig } from '../data/remoteConfig';
import { html } from '../html';
import type { Identity, Provider } from '../identity';
import { parameter, query, textOf } from '../service';

/** Sends push messages to every browser that listens. */
export class PushService {
  private listeners = new Set<FastifyReply>();

  listen(reply: FastifyReply) {
    reply.hijack();
    reply.raw.writeHead(200, {
      'Content-Type': 'text/event-stream',
      'Cache-Control': 'no-store',
      Connection: 'keep-alive',
    });
    reply.raw.write('\n');
    this.listeners.add(reply);
    reply.raw.on('close', () => this.listeners.delete(reply));
  }

  send(message: PushMessage) {
    for (const { raw } of this.listeners) raw.write(`data: ${JSON.stringify(message)}\n\n`);
    return this.listeners.size;
  }

  close() {
    for (const { raw } of this.listeners) raw.end();
  }
}

async function accountPage(provider: Provider, identity: Identity) {
  const buttons = await Promise.all(
    signInAccounts.map(async ({ email, givenName, familyName, about }) => {
      const name = `${givenName} ${familyName}`;
      const answer = {
        identityToken: await identity.sign({ email, name, picture: '' }, provider),
        fullName: provider === 'apple' ? { givenName, familyName } : null,
      };
      return `<button data-answer='${JSON.stringify(answer)}'>${name}<small>${email}, ${about}</small></button>`;
    }),
  );
  const title = `Demo accounts in place of ${provider === 'google' ? 'Google' : 'Apple'}`;
  const script = `document.onclick = ({ target }) => {
    const button = target.closest('button');
    if (button && window.opener) window.opener.postMessage(JSON.parse(button.dataset.answer), location.origin);
  };`;
  return html(title, `<h1>${title}</h1>${buttons.join('')}<script>${script}</script>`);
}

const place = (name: string, type: string, short = name) => ({ long_name: name, short_name: short, types: [type] });

/** What other firms' services do for the app. */
export function outside(app: FastifyInstance, identity: Identity, push: PushService) {
  app.get('/outside/push', (_, reply) => push.listen(reply));
  app.get('/outside/remote-config', () => remoteConfig);
  app.get('/outside/store-version', () => ({ build: 1 }));
  app.post('/outside/events', () => ({}));

  app.get('/outside/geocoding', (request) => {
    const [latitude = Number.NaN, longitude = Number.NaN] = query(request, 'latlng').split(',').map(Number);
    const found = placeNear(latitude, longitude);
    if (!found || Number.isNaN(latitude + longitude)) return { results: [] };
    const [, , city, state, stateCode, country, countryCode] = found;
    const parts = [
      place(city, 'administrative_area_level_2'),
      place(state, 'administrative_area_level_1', stateCode),
      place(country, 'country', countryCode),
    ];
    return { results: parts.map((one, index) => ({ types: one.types, address_components: parts.slice(index) })) };
  });

  for (const provider of ['google', 'apple'] as const) {
    app.get(`/outside/identity/${provider}`, async (_, reply) =>
      reply.type('text/html').send(await accountPage(provider, identity)),
    );
  }

  app.post('/outside/blucon/app/authentication', (request, reply) =>
    textOf(request.body, 'password') === 'wrong'
      ? reply.code(400).send({ message: 'Invalid e-mail address or password' })
      : { access_token: 'reader-account' },
  );
  app.get('/outside/:service', (request, reply) =>
    reply
      .code(501)
      .type('text/plain')
      .send(`Nothing stands in for "${parameter(request, 'service')}".`),
  );
}
