import { readFileSync } from 'node:fs';
import { stripTypeScriptTypes } from 'node:module';
import type { FastifyInstance } from 'fastify';
import { z } from 'zod';
import { taskerOf } from '../chat/chats.ts';
import { refuse } from '../failures.ts';
import type { World } from '../model.ts';
import { escape } from '../pages.ts';
import { callToken } from './keys.ts';
import { endCall, findCall, joinCall, personOf, startCall } from './service.ts';

const stepSchema = z.discriminatedUnion('step', [
  z.strictObject({ step: z.literal('call'), taskerId: z.string(), customerId: z.string() }),
  z.strictObject({ step: z.enum(['answer', 'refuse', 'hangUp']), taskerId: z.string() }),
]);

type Control = <Body>(path: string, schema: z.ZodType<Body>, act: (body: Body) => unknown) => unknown;

/** A tasker who takes part in calls, without a word unless the tasker's phone is open in some window. */
export function steerCalls(control: Control, world: World) {
  control('phone-calls', stepSchema, (request) => {
    const { step, taskerId } = request;
    const device = [...world.phones].find(({ owner }) => owner === taskerId)?.device ?? 'scripted';
    if (step === 'call') {
      const call = startCall(world, taskerId, device, world.id('call'), request.customerId);
      return call ? { id: call.id } : refuse('USER_PERMISSION_DENIED');
    }
    const call = world.phoneCalls.findLast(({ id, endedAt }) => !endedAt && findCall(world, id, taskerId));
    if (!call) return refuse('CALL_NOT_FOUND', { status: 404 });
    if (step === 'answer') joinCall(world, call, taskerId, device);
    else endCall(world, call, taskerId);
    return { id: call.id };
  });
}

/** Below this address the scripts have the places that they have in the repository, so that they find each other. */
const PHONE = '/control/tasker-phone';
const SCRIPTS = ['backend/calls/phonePage.ts', 'src/platform/calls/line.ts'];

const page = (title: string, content: string) =>
  `<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${title}</title><style>body { font: 16px/1.6 system-ui, sans-serif; margin: 0 auto; padding: 24px; max-width: 400px }
button { font: inherit; padding: 8px 16px; margin: 4px 0 }</style><h1>${title}</h1>${content}</html>`;

/** A tasker's phone that rings and speaks, for a second window. Without a tasker: everybody who has one. */
export function serveTaskerPhone(app: FastifyInstance, world: World) {
  const config = { config: { call: false } } as const;
  app.get<{ Querystring: { taskerId?: string } }>(PHONE, config, async ({ query: { taskerId } }, reply) => {
    const tasker = personOf(world, taskerId ?? '');
    const chats = world.chats.filter((chat) => !tasker || taskerOf(chat)._id === tasker.id);
    const html = reply.type('text/html; charset=utf-8');
    if (!tasker) {
      const taskers = new Map(chats.map((chat) => [taskerOf(chat)._id, taskerOf(chat).name]));
      const links = [...taskers].map(([id, name]) => `<li><a href="${PHONE}?taskerId=${id}">${escape(name)}</a></li>`);
      return html.send(page('Whose phone?', `<ul>${links.join('')}</ul>`));
    }
    const customers = [...new Set(chats.map(({ customerId }) => customerId))].flatMap(
      (id) => personOf(world, id) ?? [],
    );
    const buttons = customers.map(({ id, name }) => `<button data-customer="${id}">Call ${escape(name)}</button>`);
    return html.send(
      page(
        escape(tasker.name),
        `<p id="state">Nobody is calling</p><p id="sound"></p><button id="answer" hidden>Answer</button>
<button id="end" hidden>Hang up</button><hr>${buttons.join('<br>')}
<script>const owner = ${JSON.stringify({ id: tasker.id, token: callToken(tasker.id) })};</script>
<script type="module" src="${PHONE}/${SCRIPTS[0]}"></script>`,
      ),
    );
  });
  for (const script of SCRIPTS) {
    app.get(`${PHONE}/${script}`, config, async (_request, reply) =>
      reply
        .type('text/javascript; charset=utf-8')
        .send(stripTypeScriptTypes(readFileSync(new URL(`../../${script}`, import.meta.url), 'utf8'))),
    );
  }
}
