/*
 * Opens the backend's websocket routes and hands each accepted socket to `world.sockets` under its
 * path and a listener. The routes in `SOCKETS` check access key and customer first and listen by
 * customer id, while those made by `listen` go by the device in the query. Two of these first send
 * what waits in `world.waiting` as `initial`, and what they hand over is taken out of there.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { WebSocket } from 'ws';
import { serverAddress } from './answers.ts';
import { customerOf, findCustomer } from './customers.ts';
import { keys } from './environment.ts';
import { refuse } from './failures.ts';
import type { World } from './model.ts';

type Listening = FastifyRequest<{ Querystring: { accessKey?: string; userId?: string; device?: string } }>;

const everyKey = Object.values(keys.access);

/** The keys that open each socket of the backend. */
const SOCKETS: Record<string, readonly string[]> = {
  'v5/task': everyKey,
  'v5/payment': everyKey,
  'v5/notification': everyKey,
  'v5/websocket-indo/notification': [keys.access.ID],
  'v5/chat-server-vn/connect': [keys.access.VN],
  'v5/chat-server-th/connect': [keys.access.TH],
  'v5/chat-server-indo/connect': [keys.access.ID],
  'v5/chat-server-my/connect': [keys.access.MY],
};

export function serveSockets(app: FastifyInstance, world: World) {
  for (const [path, allowed] of Object.entries(SOCKETS)) {
    // Runs before the upgrade, so a refusal is still a plain HTTP answer and no socket opens.
    const preValidation = async ({ query, headers }: Listening) => {
      if (!allowed.includes(query.accessKey ?? '')) refuse('ACCESS_KEY_INVALID');
      if (!findCustomer(world, query.userId ?? '')) refuse('USER_NOT_FOUND');
      // Browsers can't say who asks.
      const { authorization } = headers;
      // Without the header this is falsy and the check passes. A header whose token belongs to no
      // customer gives `undefined`, which differs from `userId`, and is refused.
      const isOther =
        authorization && customerOf(world, authorization.replace('Bearer ', ''))?.user._id !== query.userId;
      if (isOther) refuse('USER_PERMISSION_DENIED');
    };
    app.get(`/${path}`, { websocket: true, preValidation }, (socket, request: Listening) =>
      world.sockets.open({ path, socket, listener: request.query.userId ?? '', address: serverAddress(request) }),
    );
  }

  const listen = (path: string, begin?: (device: string, socket: WebSocket) => void) =>
    app.get(`/${path}`, { websocket: true, config: { call: false } }, (socket, request: Listening) => {
      const { device = '' } = request.query;
      // Comes before the socket is registered, so that `initial` precedes whatever is sent to this
      // listener later.
      begin?.(device, socket);
      world.sockets.open({ path, socket, listener: device, address: serverAddress(request) });
    });

  listen('remote-config/events');

  listen('links/events', (_device, socket) => {
    const { link } = world.waiting;
    // Emptied at once: the next socket to connect gets `null` instead of the same link again.
    world.waiting.link = undefined;
    socket.send(JSON.stringify({ initial: link ? { url: link } : null }));
  });

  listen('push/events', (device, socket) => {
    const { push } = world.waiting;
    const owner = world.customers.find(({ devices }) => devices.includes(device));
    // A device that no customer has listed gets whatever push waits. One with an owner gets only
    // the owner's, and a push for somebody else stays for a later connection.
    const isMeant = push && (!owner || owner.user._id === push.customerId);
    if (isMeant) world.waiting.push = undefined;
    socket.send(JSON.stringify({ initial: isMeant ? push.message : null }));
  });
}
