/**
 * What the banks of cards show in the app: yes, no, or the customer closes the page. They are pages of somebody else,
 * so they speak English and look plain.
 */
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { decideCard } from './cards.ts';
import type { World } from './model.ts';
import { escape } from './pages.ts';

/**
 * `content` goes into the page as it stands, so values that come from a request have to be escaped
 * before they get here.
 */
const page = (reply: FastifyReply, content: string) =>
  reply.type('text/html; charset=utf-8').send(`<!doctype html>
<html lang="en"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>Your bank</title>
<style>
  body { font: 16px/24px system-ui, sans-serif; color: #383838; padding: 24px 16px; }
  button { font: inherit; font-weight: bold; width: 100%; min-height: 56px; margin-top: 12px; border-radius: 15px;
    border: 1px solid #d3d3d3; background: #fff; }
  button[value="yes"] { background: #3e4989; color: #fff; }
</style></head><body>${content}</body></html>`);

/**
 * The hidden fields carry the id of the check through the form, as the backend keeps no session
 * for these pages. Both buttons share the name `answer`, so the form sends the value of the one
 * pressed.
 */
const question = (reply: FastifyReply, action: string, fields: Record<string, string>) =>
  page(
    reply,
    `<h1>Your bank</h1><p>Do you want to save this card in Vindaro?</p>
<form method="post" action="${escape(action)}">${Object.entries(fields)
      .map(([name, value]) => `<input type="hidden" name="${name}" value="${escape(value)}">`)
      .join('')}
<button name="answer" value="yes">Yes, it's me</button><button name="answer" value="no">No</button></form>`,
  );

/** The fields of a form that a page has sent. */
const formOf = ({ body }: FastifyRequest) => (body ?? {}) as Record<string, string>;

export function serveCardPages(app: FastifyInstance, world: World) {
  // The relative action `answer` leads to `/card-provider/answer`, from here and from the
  // challenge page alike.
  app.get<{ Querystring: { id?: string } }>('/card-provider/page', async ({ query }, reply) =>
    question(reply, 'answer', { id: query.id ?? '' }),
  );
  app.post('/card-provider/challenge', async (request, reply) => {
    // `creq` is JSON in base64. When it is missing, the empty text is read as `{}` and the id
    // stays empty.
    const { acsTransID = '' } = JSON.parse(Buffer.from(formOf(request).creq ?? '', 'base64').toString() || '{}');
    return question(reply, 'answer', { id: String(acsTransID) });
  });
  app.post('/card-provider/answer', async (request, reply) => {
    const { id = '', answer } = formOf(request);
    const isAccepted = answer === 'yes';
    // `decideCard` gives false for an unknown id as well as for a check already decided, so both
    // see this text.
    if (!decideCard(world, id, isAccepted, true)) return page(reply, '<p>This question has been answered.</p>');
    return page(reply, isAccepted ? '<p>Thank you.</p>' : '<p>The card was not saved. You can close this page.</p>');
  });

  // The look at the device asks the customer nothing, so its page is empty.
  app.post('/card-provider/device', async (_request, reply) => page(reply, ''));

  // The first version comes back to a page of the backend, which tells the app.
  app.post('/card-provider/issuer', async (request, reply) => {
    // The answer goes to the `TermUrl` that came with the form, and `MD` travels along to say
    // which card it is about.
    const { MD = '', TermUrl = '' } = formOf(request);
    return question(reply, TermUrl, { MD });
  });
  app.post('/card-provider/return', async (request, reply) => {
    const { MD = '', answer } = formOf(request);
    // A yes succeeds only if `decideCard` takes it, so sending it a second time reports REFUSED.
    // No notice is asked for, since the page itself tells the app.
    const isAccepted = answer === 'yes' && decideCard(world, MD, true);
    const outcome = isAccepted
      ? { result: 'SUCCESS' }
      : { result: 'REFUSED', refusalReason: '3d-secure: Authentication failed' };
    // The inner `stringify` makes the message, the outer one turns it into a string literal for
    // the script. In the app's web view it goes to the native side, in a browser to the window
    // around the frame.
    return page(
      reply,
      `<script>
  const text = ${JSON.stringify(JSON.stringify(outcome))};
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
  else window.parent.postMessage(text, '*');
</script>`,
    );
  });
}
