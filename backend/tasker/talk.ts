/** Runs in the browser: what a tasker and the customers write to each other. */
import type { TaskerChat } from './page.ts';

declare const owner: { id: string };

/**
 * Milliseconds between two looks at the chats.
 */
const EACH = 700;

const find = <Part extends HTMLElement>(id: string) => document.getElementById(id) as Part;
const chooser = find<HTMLSelectElement>('chat');
const words = find<HTMLInputElement>('words');
const photo = find<HTMLInputElement>('photo');
let chats: TaskerChat[] = [];
/**
 * What is on the page now, as JSON, to compare the next answer with.
 */
let shown = '';

/**
 * Falls back to the first chat, the one written in last, while nothing is chosen or when the
 * chosen one is gone.
 */
const chosen = () => chats.find(({ id }) => id === chooser.value) ?? chats[0];

/**
 * Redraws only when the order of the chats or the chosen chat has changed. Otherwise each poll
 * would rebuild the list under the tasker's hand and scroll the talk back to its end.
 */
function show() {
  const chat = chosen();
  const news = JSON.stringify([chats.map(({ id }) => id), chat]);
  if (news === shown) return;
  shown = news;
  // The options are new elements, so the choice has to be marked again.
  chooser.replaceChildren(
    ...chats.map(({ id, customer, about }) => new Option(`${customer.name}, ${about}`, id, false, id === chat?.id)),
  );
  find('call').dataset.customer = chat?.customer.id;
  find('longer').hidden = !chat?.task;
  const said = find('said');
  said.replaceChildren(
    ...(chat?.said ?? []).map(({ isMine, text, image }) => {
      const line = document.createElement('p');
      line.className = isMine ? 'mine' : '';
      // An image has no height before it is loaded, so the scroll at the end of `show` stops short
      // of it and is repeated then.
      const toEnd = () => said.scrollTo(0, said.scrollHeight);
      if (image) line.append(Object.assign(new Image(), { src: image, alt: text, onload: toEnd }));
      else line.textContent = text;
      return line;
    }),
  );
  said.scrollTop = said.scrollHeight;
}

async function load() {
  const answer = await fetch(`/tasker/${owner.id}/chats`).catch(() => undefined);
  // After a failed request the last good chats stay.
  if (answer?.ok) chats = await answer.json();
  show();
}

async function send(what: string, body: object) {
  const headers = { 'content-type': 'application/json' };
  const answer = await fetch(`/control/${what}`, { method: 'POST', headers, body: JSON.stringify(body) });
  find('failure').textContent = answer.ok ? '' : `That didn't work: ${await answer.text()}`;
  // Shows the result at once instead of at the next poll.
  await load();
}

chooser.onchange = show;
find('write').onsubmit = (event) => {
  event.preventDefault();
  const message = words.value.trim();
  words.value = '';
  if (message) void send('messages', { chatId: chosen()?.id, message });
};
photo.onchange = async () => {
  const [file] = photo.files ?? [];
  // Emptied so that choosing the same photo again counts as a change; `file` is already taken out.
  photo.value = '';
  if (!file) return;
  const path = `/storage/tasker-chat/${crypto.randomUUID()}`;
  const stored = await fetch(path, { method: 'PUT', headers: { 'content-type': file.type }, body: file });
  const { location: image } = await stored.json();
  await send('messages', { chatId: chosen()?.id, image });
};
find('longer').onclick = () => {
  const { task } = chosen() ?? {};
  // The request names the new total, not the difference: a booking of 3 hours asks for 4.
  if (task) void send('requests', { taskId: task.id, type: 'INCREASE_DURATION', duration: task.duration + 1 });
};

await load();
setInterval(load, EACH);
