/**
 * What a sign-in provider shows in a window of its own. It answers the window that opened it with a message: `state`, as
 * that has given it, and `identity`, or `error` where the provider refuses, or neither when the customer cancels. `client`
 * is the country whose customers it offers.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import type { Customer } from './customers.ts';
import { identityToken, isProvider, type Provider, socialOf } from './identity.ts';
import type { World } from './model.ts';
import { escape } from './pages.ts';

/**
 * The capitals count: `page` builds the picture's path from the name as well as the title, so
 * `google` leads to `/pictures/socialGoogle.svg`.
 */
const NAMES: Record<Provider, string> = { google: 'Google', facebook: 'Facebook', apple: 'Apple' };

const STYLE = `
  body { font: 16px/24px system-ui, sans-serif; color: #383838; max-width: 400px; margin: 0 auto; padding: 32px 16px }
  h1 { font-size: 24px; line-height: 32px; margin: 16px 0 0 } p { margin: 4px 0 16px }
  button, input { font: inherit; box-sizing: border-box; width: 100%; min-height: 48px; margin-top: 8px; padding: 8px 16px;
    border: 1px solid #d3d3d3; border-radius: 12px; background: #fff; color: inherit; text-align: start }
  button { cursor: pointer } small { display: block; color: #6b6b6b }
  form { margin: 24px 0 } .main { background: #3e4989; color: #fff; text-align: center }
  .row { display: flex; gap: 8px } .row button { text-align: center }`;

/**
 * Runs in the provider's window. `state` and `origin` come from the query of its own address, and
 * the browser delivers the message only while the opener is at that `origin`. Without an opener
 * nothing is sent. `signIn` posts to the same path without the query. Cancel spreads `undefined`,
 * so its message holds `state` alone.
 */
const SCRIPT = `
  const { state, origin } = Object.fromEntries(new URLSearchParams(location.search));
  const answer = (outcome) => window.opener?.postMessage({ state, ...outcome }, origin);
  const signIn = async ({ name, email }) => {
    const headers = { 'content-type': 'application/json' };
    const response = await fetch(location.pathname, { method: 'POST', headers, body: JSON.stringify({ name, email }) });
    answer({ identity: await response.json() });
  };
  for (const button of document.querySelectorAll('[data-email]')) button.onclick = () => signIn(button.dataset);
  document.forms[0].onsubmit = (event) => {
    event.preventDefault();
    signIn(Object.fromEntries(new FormData(event.target)));
  };
  document.getElementById('cancel').onclick = () => answer();
  document.getElementById('refuse').onclick = () => answer({ error: 'access_denied' });`;

function page(provider: Provider, world: World, country?: string): string {
  const name = NAMES[provider];
  // Locked customers are offered for every country, deleted ones for none. Without a country the
  // rest are offered, too.
  const isOffered = ({ user, isDeleted }: Customer) =>
    !isDeleted && (!country || user.isoCode === country || user.status === 'LOCKED');
  // One button for each matching social, not for each customer: somebody with two Google socials
  // shows up twice, and somebody with none of this provider not at all.
  const accounts = world.customers.filter(isOffered).flatMap(({ user, socials }) =>
    socials
      .filter((social) => social.startsWith(socialOf({ provider, id: '' })))
      .map((social) => {
        // Cuts off the provider and its colon, 7 characters for `google:`. The cut comes before
        // `escape`, so that it counts the characters as they are stored. Both values land in
        // attributes as well as in text.
        const [shown, email] = [escape(user.name), escape(social.slice(provider.length + 1))];
        const note = user.status === 'LOCKED' ? ' · locked in Vindaro' : '';
        return `<button data-name="${shown}" data-email="${email}">${shown}<small>${email}${note}</small></button>`;
      }),
  );
  return `<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>Sign in with ${name}</title><style>${STYLE}</style>
<img src="/pictures/social${name}.svg" alt="" height="40"><h1>Choose an account</h1><p>With ${name}, to go on to Vindaro</p>
${accounts.join('')}
<form><b>Somebody new</b><input name="name" placeholder="Name" aria-label="Name" required>
<input name="email" type="email" placeholder="Email" aria-label="Email" required><button class="main">Continue</button></form>
<div class="row"><button id="cancel">Cancel</button><button id="refuse">Let it fail</button></div>
<script>${SCRIPT}</script></html>`;
}

export function serveIdentity(app: FastifyInstance, world: World) {
  type Asked = FastifyRequest<{ Params: { provider: string }; Querystring: { client?: string } }>;
  // The path parameter is a plain string. `isProvider` narrows it, so `page` can look up its name
  // without a miss, and another word gets the answer of an unknown route.
  app.get('/identity/:provider', { config: { call: false } }, async ({ params: { provider }, query }: Asked, reply) =>
    isProvider(provider)
      ? reply.type('text/html; charset=utf-8').send(page(provider, world, query.client))
      : reply.callNotFound(),
  );
  app.post('/identity/:provider', { config: { call: 'identity' } }, async (request: Asked, reply) => {
    const { provider } = request.params;
    if (!isProvider(provider)) return reply.callNotFound();
    const { email = `guest@${provider}.example`, name = 'Linh Guest' } = (request.body ?? {}) as Record<string, string>;
    // The e-mail doubles as the id, which is also how `socialsOf` names accounts. `page` relies on
    // that when it reads the e-mail back out of a social.
    const token = identityToken({ provider, id: email, email, name });
    // One hour from now, in milliseconds.
    return { id: email, name, email, avatar: null, token, expirationTime: Date.now() + 3_600_000 };
  });
}
