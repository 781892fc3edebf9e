import type { FastifyReply, FastifyRequest } from 'fastify';
import { localeSchema } from '../src/lib/records/common.ts';
import { write } from './address.ts';

/** Under which the app reaches this server. */
export const serverAddress = (request: FastifyRequest) => `http://${request.host}`;

export const spokenBy = (request: FastifyRequest, asked = request.headers['accept-language']?.slice(0, 2)) =>
  localeSchema.catch('en').parse(asked);

/** A bare text, `false` and `null` are answers too. */
export const sendJson = (reply: FastifyReply, data: unknown) =>
  reply.type('application/json; charset=utf-8').send(write(data, serverAddress(reply.request)));
