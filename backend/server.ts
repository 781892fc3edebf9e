/*
 * Assembles one Fastify app around a single world object, which is handed to the modules that need
 * it and so is their shared state. Plugins and hooks come first, then the routes, and the app
 * listens last. Callers of createServer get the bound address, the world and a way to close both;
 * run as the main program, the module starts the same server on the configured port.
 */
import { parseArgs } from 'node:util';
import cors from '@fastify/cors';
import websocket from '@fastify/websocket';
import Fastify from 'fastify';
import { serveCalls } from './calls/serve.ts';
import { serveCardPages } from './cardPages.ts';
import { serveControl } from './control.ts';
import { environment, networkAddress } from './environment.ts';
import { serveGames } from './games/page.ts';
import { serveTitles } from './games/titles.ts';
import { answerFailures, listCalls, readBodies, serveApi } from './http.ts';
import { serveSockets } from './live.ts';
import { serveMaps } from './maps.ts';
import { createWorld } from './model.ts';
import { serveOutside } from './outside.ts';
import { servePages } from './pages.ts';
import { serveProviders } from './providers.ts';

const LOOPBACK = '127.0.0.1';
/** Photos and short videos. */
const LARGEST_BODY = 100 * 1024 * 1024;

export interface ServerOptions {
  /** 0 takes a free one. */
  port: number;
  host?: string;
}

export async function createServer({ port, host = LOOPBACK }: ServerOptions) {
  const world = createWorld();
  // With forceCloseConnections, app.close() also ends open keep-alive connections instead of
  // waiting for clients to leave.
  const app = Fastify({ bodyLimit: LARGEST_BODY, forceCloseConnections: true });
  await app.register(cors, {
    origin: true,
    methods: ['GET', 'HEAD', 'POST', 'PUT'],
    exposedHeaders: ['location'],
    maxAge: 3600,
  });
  // Must be awaited before routes are declared: the plugin only handles routes registered after
  // it.
  await app.register(websocket);
  app.addHook('onRequest', async (_request, reply) => {
    reply.header('cross-origin-resource-policy', 'cross-origin');
  });
  readBodies(app);
  answerFailures(app);
  listCalls(app, world);
  // With its own hooks: they guard whatever spelling of an address leads there.
  await app.register(async (scope) => serveControl(scope, world));
  serveApi(app, world);
  serveSockets(app, world);
  serveCalls(app, world);
  serveOutside(app, world);
  serveCardPages(app, world);
  serveMaps(app);
  serveProviders(app, world);
  servePages(app);
  serveGames(app);
  serveTitles(app);
  // With port 0 the returned address is the only place that tells which port was taken.
  const address = await app.listen({ port, host });
  return {
    address,
    world,
    close: async () => {
      world.clock.reset();
      await app.close();
    },
  };
}

if (import.meta.main) {
  const { phone } = parseArgs({ options: { phone: { type: 'boolean', default: false } } }).values;
  const port = Number(environment('BACKEND_PORT'));
  // With --phone it listens on every interface, so other devices can connect; otherwise only this
  // machine can.
  await createServer({ port, host: phone ? '0.0.0.0' : LOOPBACK });
  const outside = phone ? `, for phones on http://${networkAddress() ?? '0.0.0.0'}:${port}` : '';
  console.log(`Backend on http://${LOOPBACK}:${port}${outside}`);
}
