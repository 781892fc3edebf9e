import type { FastifyReply, FastifyRequest } from 'fastify';
import { write } from './address.ts';

/** Under which the app reaches this server. */
export const serverAddress = (request: FastifyRequest) => `http://${request.host}`;

/** A bare text, `false` and `null` are answers too. */
export const sendJson = (reply: FastifyReply, data: unknown) =>
  reply.type('application/json; charset=utf-8').send(write(data, serverAddress(reply.request)));
