import websocket from '@fastify/websocket';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { isRecord } from '@/domain/basics/values';
import { checkOrigin } from './access';
import { endsOf } from './conversations';
import type { Server } from './service';
import { tokenOf } from './sessions';
import { withHost } from './withHost';

/** What the client asks: a number to answer under, an action and its details. */
interface Request {
  r: number;
  a: string;
  b: { p?: string; d?: unknown; cred?: string; q?: { l?: number }; t?: number };
}

const NODE = /^\/live\/thread\/([^/]+)\/message(?:\/([-\w]{20}))?$/;
const LONGEST_MESSAGE = 256 * 1024;

const done = { s: 'ok', d: '' };
const refused = { s: 'permission_denied', d: 'Permission denied' };

/** Joins what the client has cut: the number of pieces goes ahead of them. A lone "0" keeps the connection open. */
function joined(read: (text: string) => void) {
  let missing = 0;
  let text = '';
  return (piece: string) => {
    if (missing === 0 && /^\d+$/.test(piece)) {
      missing = Number(piece);
      return;
    }
    text += piece;
    if (text.length > LONGEST_MESSAGE) throw new Error('too long');
    missing = Math.max(0, missing - 1);
    if (missing > 0) return;
    const whole = text;
    text = '';
    read(whole);
  };
}

/**
 * Stands in for the realtime database: speaks as much of the official client's language as the chat
 * needs, which is to listen to a thread and to add messages. Only a thread's two ends may do either.
 */
export async function realtimeDatabase(app: FastifyInstance, { world, sessions }: Server, allowedOrigins: string[]) {
  const { threads } = world;
  await app.register(websocket, { options: { maxPayload: 64 * 1024 } });

  const ownPages = async (request: FastifyRequest) => checkOrigin(request, allowedOrigins);
  app.get('/.ws', { websocket: true, onRequest: ownPages }, (socket, request) => {
    // A browser's session comes with its cookie, a phone says its own in the first message.
    let token = tokenOf(request);
    /** The threads that are listened to, whole or in part; the client names each part by a number. */
    const heard = new Map<string, Set<number | undefined>>();
    const send = (layer: 'c' | 'd', content: object) =>
      socket.send(withHost(JSON.stringify({ t: layer, d: content }), request));

    /** Who listens and writes here; asked anew each time, since the session may have ended. */
    const reader = () => world.find(sessions.emailFor(token))?.profile.id;
    const mayRead = (thread: string) => {
      const [id, { participant, coach }] = [reader(), endsOf(world, thread)];
      return id !== undefined && (id === participant || id === coach);
    };
    /**
     * A coach writes as themselves only; a participant's app also greets in the coach's name. Whoever is on hold was
     * promised to hear nothing.
     */
    const mayWriteAs = (thread: string, writer: unknown) => {
      const [id, { participant, coach }] = [reader(), endsOf(world, thread)];
      if (id === undefined || writer === undefined || world.find(participant)?.suspended) return false;
      return id === participant ? [participant, coach].includes(String(writer)) : id === coach && id === String(writer);
    };

    const stop = threads.onMessage((thread, key, message) => {
      const parts = heard.get(thread);
      if (!parts || !mayRead(thread)) return;
      for (const t of parts) send('d', { a: 'd', b: { p: `/live/thread/${thread}/message/${key}`, d: message, t } });
    });

    const answer = ({ a: action, b: { p: path = '', d: data, cred, q: part, t } }: Request): object => {
      if (action === 'auth' || action === 'gauth') {
        token = cred;
        return done;
      }
      if (action === 'unauth') token = undefined;
      if (action === 's' || action === 'unauth') return done;

      const [, thread, key] = NODE.exec(path) ?? [];
      if (!thread) return refused;
      if (action === 'n') {
        heard.get(thread)?.delete(t);
        return done;
      }
      if (action === 'q' && !key) {
        if (!mayRead(thread)) return refused;
        heard.set(thread, (heard.get(thread) ?? new Set()).add(t));
        // Without a limit it takes them all.
        const newest = Object.entries(threads.messagesOf(thread)).slice(-(part?.l ?? 0));
        send('d', { a: 'd', b: { p: path, d: Object.fromEntries(newest), t } });
        return done;
      }
      const mayWrite = action === 'p' && isRecord(data) && mayWriteAs(thread, data.user_id);
      return mayWrite && key && threads.add(thread, key, data) ? done : refused;
    };

    const read = joined((text) => {
      const { t: layer, d: content } = JSON.parse(text) as { t: string; d: Request };
      if (layer === 'd') send('d', { r: content.r, b: answer(content) });
      // The client asks whether the connection is sound.
      else send('c', { t: 'o', d: {} });
    });
    socket.on('message', (data) => {
      try {
        read(String(data));
      } catch {
        socket.close(1002);
      }
    });
    socket.on('close', stop);
    send('c', { t: 'h', d: { ts: Date.now(), v: '5', h: request.host, s: request.id } });
  });
}
