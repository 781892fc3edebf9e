/*
 * Puts the operations behind an HTTP server and lets set answers replace, delay, change or break
 * off the real ones. A listed request is recorded before its handler runs; the recorded call and
 * its set answer then travel on the request to the hook that runs before sending, where the final
 * status is noted. Failures thrown on the way become JSON and pass that last hook too.
 */
import { setTimeout as pause } from 'node:timers/promises';
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { sendJson, serverAddress, spokenBy } from './answers.ts';
import { families } from './api/index.ts';
import { type Call, mergeOver, type SetAnswer } from './calls.ts';
import { customerOf } from './customers.ts';
import { keys } from './environment.ts';
import { failureOf, refuse, SESSION_ENDED } from './failures.ts';
import type { World } from './model.ts';
import { join, type Route } from './operations.ts';
import { keepAnswer } from './promises/promises.ts';

declare module 'fastify' {
  interface FastifyRequest {
    /**
     * Set before the handler and read before sending; requests that are not listed have none.
     */
    exchange?: { call: Call; answer: SetAnswer | undefined };
  }
  interface FastifyContextConfig {
    /** Name in the list of calls; its path when left out, not listed when false. */
    call?: string | false;
  }
}

/**
 * Drops the query and the leading "/api/": `/api/v5/x?a=1` becomes `v5/x`, the form in which
 * routes are looked up.
 */
const pathOf = (request: FastifyRequest) => decodeURI(request.url.split('?', 1)[0] ?? '').replace(/^\/(api\/)?/, '');

const notFound = (reply: FastifyReply) => reply.code(404).type('text/plain').send('404 page not found');

/** Bodies as they come: none is an empty record, what is no JSON stays bytes. */
export function readBodies(app: FastifyInstance) {
  app.removeAllContentTypeParsers();
  app.addContentTypeParser('application/json', { parseAs: 'string' }, (_request, text, done) => {
    try {
      done(null, text === '' ? {} : JSON.parse(String(text)));
    } catch {
      // The error handler reads this status; without it, a broken body would count as a failure of
      // the server.
      done(Object.assign(new Error('The body is no JSON'), { statusCode: 400 }));
    }
  });
  app.addContentTypeParser('application/x-www-form-urlencoded', { parseAs: 'string' }, (_request, text, done) =>
    done(null, Object.fromEntries(new URLSearchParams(String(text)))),
  );
  app.addContentTypeParser('*', { parseAs: 'buffer' }, (_request, bytes, done) => done(null, bytes));
}

/** Some requests say all in their address. Photos come as bytes that nobody wants to read in a list. */
function bodyOf({ body, query }: FastifyRequest): unknown {
  // Must come first: the keys of a buffer are its bytes, so it would pass for a filled record
  // below.
  if (Buffer.isBuffer(body)) return { size: body.length };
  return body && Object.keys(body).length > 0 ? body : { ...(query as object) };
}

/** Lists every call and gives the answers that were set for it. */
export function listCalls(app: FastifyInstance, world: World) {
  app.addHook('preHandler', async (request, reply) => {
    const name = request.routeOptions.config.call;
    if (name === false || request.method === 'OPTIONS') return;
    const path = name ?? pathOf(request);
    const body = bodyOf(request);
    const call = world.calls.record({ path, headers: request.headers, body });
    const answer = world.calls.take(path);
    request.exchange = { call, answer };
    // An answer to be merged needs the real one first, so the handler runs and the hook below does
    // the rest.
    if (!answer || answer.merge) return;
    if (answer.drop) {
      await pause(answer.delayMs ?? 0);
      return hangUp(request, reply);
    }
    // With nothing but a delay set, the real handler answers and the wait follows before sending.
    if (answer.status === undefined && answer.body === undefined) return;
    const status = answer.status ?? 200;
    reply.code(status);
    return status >= 400 && typeof answer.body === 'string'
      ? reply.type('text/plain').send(answer.body)
      : sendJson(reply, answer.body);
  });

  app.addHook('onSend', async (request, reply, payload) => {
    const { call, answer } = request.exchange ?? {};
    if (!call) return payload;
    if (answer?.delayMs) await pause(answer.delayMs);
    // Reached when an answer is both merged and dropped: the operation has run and its effects
    // stay, but the customer hears nothing of it. Without merging, the connection breaks before
    // the operation runs.
    if (answer?.drop) {
      hangUp(request, reply);
      return payload;
    }
    if (answer?.merge) {
      if (answer.status !== undefined) reply.code(answer.status);
      if (typeof payload === 'string' && answer.body !== undefined) {
        payload = JSON.stringify(mergeOver(JSON.parse(payload), answer.body));
        // A length set for the former text would no longer fit the merged one.
        reply.removeHeader('content-length');
      }
    }
    call.status = reply.statusCode;
    return payload;
  });
}

function hangUp(request: FastifyRequest, reply: FastifyReply) {
  // No real status is 0, which tells a broken call from an answered one.
  if (request.exchange) request.exchange.call.status = 0;
  // Fastify must let go of the reply before the socket is written to directly, or it would send an
  // answer of its own.
  reply.hijack();
  // It breaks off within the answer: a browser that has got nothing at all may send the request once more by itself.
  const head = ['HTTP/1.1 200 OK', 'content-length: 9', 'access-control-allow-origin: *', '', '{'];
  // Nine bytes are announced and one is sent, so the client sees the body break off. The empty
  // entry makes the blank line that ends the headers.
  request.raw.socket.end(head.join('\r\n'));
  return reply;
}

export function answerFailures(app: FastifyInstance) {
  app.setNotFoundHandler((_request, reply) => notFound(reply));
  app.setErrorHandler((error: Error & { statusCode?: number }, _request, reply) => {
    // Failures known to `failureOf` bring their own status and body. Others use their status code,
    // or 500 without one, and those from 500 up are also logged.
    const failure = failureOf(error);
    if (failure) return sendJson(reply.code(failure.status), failure.body);
    const status = error.statusCode ?? 500;
    if (status >= 500) console.error(error);
    const code = status >= 500 ? 'INTERNAL_SERVER_ERROR' : 'BAD_REQUEST';
    return sendJson(reply.code(status), { error: { code, message: error.message } });
  });
}

/**
 * An app without a configuration yet has no key, and one that changes its country may still send that of the former
 * one: only a key that belongs elsewhere is refused for the key configuration, whose answer is encrypted anyway.
 */
function fits(key: string, path: string, { country, operation }: Route): boolean {
  const known = Object.values(keys.access).includes(key);
  if (path.startsWith('v5/env-')) return key === '' || key === keys.env[country] || known;
  // Most strict by default: the key must be that of the route's country, unless the operation
  // accepts the key of any country.
  return operation.anyKey ? known : key === keys.access[country];
}

export function serveApi(app: FastifyInstance, world: World) {
  const routes = join(families);

  // The checks run in order: route, key, session, ids, body. The operation starts only after all
  // of them, so a refused request changes nothing through it.
  app.post('/api/*', async (request, reply) => {
    const path = pathOf(request);
    const route = routes.get(path);
    if (!route) return notFound(reply);
    const { name, country, operation } = route;
    if (!fits(String(request.headers.accesskey ?? ''), path, route)) refuse('ACCESS_KEY_INVALID');

    const token = /^Bearer (.+)$/.exec(request.headers.authorization ?? '')?.[1] ?? '';
    const customer = customerOf(world, token);
    // Operations open to guests go on without a customer, and also with a deleted one, so they
    // must cope with both.
    if (!customer && !operation.guest) return sendJson(reply.code(SESSION_ENDED.status), SESSION_ENDED.body);
    if (customer?.isDeleted && !operation.guest) refuse('USER_NOT_FOUND');

    const sent = request.body ?? {};
    // A request without a body counts as an empty record; arrays and raw bytes are refused before
    // any field is read.
    if (typeof sent !== 'object' || Array.isArray(sent) || Buffer.isBuffer(sent)) refuse('BAD_REQUEST');
    const { userId, askerId } = sent as { userId?: unknown; askerId?: unknown };
    // Whoever is signed in may name only themselves. Ids that are absent or empty pass, and guests
    // are not compared.
    for (const id of [userId, askerId]) {
      if (customer && id && id !== customer.user._id) refuse('USER_PERMISSION_DENIED');
    }
    const checked = operation.body?.safeParse(sent);
    if (checked && !checked.success) {
      refuse('BAD_REQUEST', { message: checked.error.message, details: checked.error.issues });
    }

    // The parsed data goes on, with any defaults or conversions of the schema; an operation
    // without a schema gets the record as it was sent.
    const body = checked ? checked.data : sent;
    const answer = await operation.answer({
      world,
      country,
      customer,
      body,
      token,
      address: serverAddress(request),
      spoken: spokenBy(request),
    });
    return sendJson(reply, keepAnswer(name, answer));
  });
}
