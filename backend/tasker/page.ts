/** A tasker's side of the talk, for a second window: `/tasker` lists everybody who has customers. */
import { readFileSync } from 'node:fs';
import { stripTypeScriptTypes } from 'node:module';
import type { FastifyInstance } from 'fastify';
import { MessageFrom } from '../../src/lib/constants/chat.ts';
import { callToken } from '../calls/keys.ts';
import { personOf } from '../calls/service.ts';
import { type Chat, isOver, summaryOf, taskerOf, taskOf } from '../chat/chats.ts';
import { refuse } from '../failures.ts';
import type { World } from '../model.ts';
import { escape } from '../pages.ts';

/**
 * One entry of the JSON that `/tasker/:id/chats` answers. The talk script in the browser draws
 * from this type, so the two change together.
 */
export interface TaskerChat {
  id: string;
  customer: { id: string; name: string };
  about: string;
  /** Of a task that can still be changed. */
  task?: { id: string; duration: number };
  /** The last ones. */
  said: { id: string; isMine: boolean; text: string; image?: string }[];
}

/**
 * Older messages are cut from the answer. The browser asks for all chats again and again, so a
 * longer tail would be sent every time.
 */
const SHOWN = 50;
/** Below this address they have the places that they have in the repository, so that they find each other. */
const SCRIPTS_AT = '/tasker/scripts';
/**
 * The page loads the first two by index, so their order counts. The third is fetched by an import
 * in phone.ts: `../../src/platform/calls/line.ts`, seen from
 * `/tasker/scripts/backend/tasker/phone.ts`, leads to
 * `/tasker/scripts/src/platform/calls/line.ts`. Whatever else a script imports at run time must be
 * listed too; imports of types are stripped.
 */
const SCRIPTS = ['backend/tasker/phone.ts', 'backend/tasker/talk.ts', 'src/platform/calls/line.ts'];

/**
 * Both parts go into the markup as they are, so a caller escapes names first.
 */
const PAGE = (title: string, content: string) => `<!doctype html><html lang="en"><meta charset="utf-8">
<meta name="viewport" content="width=device-width"><title>${title}</title><style>
body { font: 16px/1.5 system-ui, sans-serif; margin: 0 auto; padding: 24px; max-width: 400px }
button, input, select { font: inherit; padding: 8px 16px; margin: 4px 0; max-width: 100%; box-sizing: border-box }
#said { display: flex; flex-direction: column; gap: 4px; height: 320px; overflow-y: auto; margin: 12px 0 }
#said > * { max-width: 80%; margin: 0; padding: 8px 12px; border-radius: 16px; background: #f2f2f4; align-self: start }
#said > .mine { background: #ffe7d6; align-self: end }
#said img { display: block; max-width: 200px }
</style><h1>${title}</h1>${content}</html>`;

/**
 * A chat in which nobody has written yet counts from its creation.
 */
const lastAt = ({ messages, createdAt }: Chat) => messages.at(-1)?.createdAt ?? createdAt;

function chatsOf(world: World, taskerId: string): TaskerChat[] {
  // The newest first, also among those of one second.
  const own = world.chats.filter((chat) => taskerOf(chat)._id === taskerId).reverse();
  // The sort is stable, so chats of the same moment keep the reversed order: A, B in the world
  // becomes B, A here. `filter` has made a new array, so neither step reorders `world.chats`.
  return own
    .sort((one, other) => Date.parse(lastAt(other)) - Date.parse(lastAt(one)))
    .flatMap((chat) => {
      const customer = personOf(world, chat.customerId);
      const task = taskOf(world, chat);
      // A chat whose customer is not found drops out of the list.
      if (!customer) return [];
      // When this is false the entry has no `task` at all, and the browser hides the button for
      // one hour more.
      const canChange = task?.status === 'CONFIRMED' && !isOver(world, chat);
      return {
        id: chat._id,
        customer: { id: customer.id, name: customer.name },
        about: task?.service.text.en ?? 'Favorite',
        ...(canChange && { task: { id: task._id, duration: task.duration ?? 0 } }),
        said: chat.messages.slice(-SHOWN).map((message) => ({
          id: message._id,
          isMine: message.from === MessageFrom.Tasker,
          text: summaryOf(message, 'en'),
          image: message.image,
        })),
      };
    });
}

export function serveTaskerPage(app: FastifyInstance, world: World) {
  const config = { config: { call: false } } as const;
  type Asked = { Params: { id: string } };
  const find = (id: string) => personOf(world, id) ?? refuse('TASKER_NOT_FOUND', { status: 404 });

  app.get('/tasker', config, async (_request, reply) => {
    // One link for each tasker, however many chats: t1, t2, t1 gives two, t1 first, with the name
    // from its last chat.
    const taskers = new Map(world.chats.map((chat) => [taskerOf(chat)._id, taskerOf(chat).name]));
    const links = [...taskers].map(([id, name]) => `<li><a href="/tasker/${id}">${escape(name)}</a></li>`);
    return reply.type('text/html; charset=utf-8').send(PAGE('Whose phone?', `<ul>${links.join('')}</ul>`));
  });
  app.get<Asked>('/tasker/:id', config, async ({ params }, reply) => {
    // The inline script sets `owner` while the page is parsed; the two modules run after that and
    // find it as a global.
    const { id, name } = find(params.id);
    return reply.type('text/html; charset=utf-8').send(
      PAGE(
        escape(name),
        `<p id="state">Nobody is calling</p><p id="sound"></p><button id="answer" hidden>Answer</button>
<button id="end" hidden>Hang up</button><hr><select id="chat" aria-label="Customer"></select>
<button id="call">Call</button><div id="said" role="log"></div><form id="write">
<input id="words" aria-label="Message" autocomplete="off"> <button>Send</button></form>
<label>Photo <input id="photo" type="file" accept="image/*"></label><br>
<button id="longer">Ask for one hour more</button><p id="failure" role="alert"></p>
<script>const owner = ${JSON.stringify({ id, token: callToken(id) })};</script>
<script type="module" src="${SCRIPTS_AT}/${SCRIPTS[0]}"></script>
<script type="module" src="${SCRIPTS_AT}/${SCRIPTS[1]}"></script>`,
      ),
    );
  });
  app.get<Asked>('/tasker/:id/chats', config, async ({ params }) => chatsOf(world, find(params.id).id));
  for (const script of SCRIPTS) {
    // Read and stripped at each request, so a reload shows an edited script. Stripping only takes
    // types away: an enum in one of these files would make it throw.
    app.get(`${SCRIPTS_AT}/${script}`, config, async (_request, reply) =>
      reply
        .type('text/javascript; charset=utf-8')
        .send(stripTypeScriptTypes(readFileSync(new URL(`../../${script}`, import.meta.url), 'utf8'))),
    );
  }
}
