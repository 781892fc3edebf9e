/*
 * Posts the tasker's side of a conversation: some seconds after a message, a fitting phrase
 * appears in the customer's language. replyTo puts the answer on the world's clock, and answerTo
 * chooses the phrase only when that event fires, so the state of the task at that moment counts,
 * not the state when the message was written.
 */
import { ChatActionKey, MessageFrom, TypeCustomMessage } from '../../src/lib/constants/chat.ts';
import type { ChatMessage } from '../../src/lib/records/chat.ts';
import { findCustomer } from '../customers.ts';
import type { World } from '../model.ts';
import type { Text } from '../world/texts.ts';
import { type Chat, isOver, post, taskerOf, taskOf } from './chats.ts';
import { SAID } from './phrases.ts';
import { actionsOf } from './texts.ts';

const REPLIES_AFTER = 4_000;

/** What a message may be about, in any of the languages; the first one that fits. */
const TOPICS: [RegExp, Text][] = [
  [/thank|cảm ơn|cám ơn|ขอบคุณ|terima kasih|makasih|고마|감사/i, SAID.thanks],
  [
    /when|time|late|mấy giờ|khi nào|đúng giờ|trễ|muộn|กี่โมง|เมื่อไหร่|ตรงเวลา|สาย|jam berapa|pukul berapa|kapan|bila|telat|lambat|lewat|tepat|몇 시|언제|늦/i,
    SAID.time,
  ],
  [/where|address|địa chỉ|ở đâu|đường nào|ที่อยู่|ที่ไหน|alamat|di mana|주소|어디/i, SAID.place],
  [/^(?:hello|hi|hey|chào|xin chào|alo|สวัสดี|halo|hai|안녕)/i, SAID.hello],
];

function answerTo(world: World, chat: Chat, { message = '', image, video, videoSummary, location }: ChatMessage): Text {
  if (image) return SAID.photo;
  if (video || videoSummary) return SAID.video;
  if (location) return SAID.position;
  const topic = TOPICS.find(([words]) => words.test(message))?.[1];
  // Questions about time or place get their own answer only while the task is confirmed. Otherwise
  // "when?" falls through to the last line, while thanks and greetings are still answered as such.
  if (taskOf(world, chat)?.status === 'CONFIRMED') return topic ?? SAID.agreed;
  const isSmallTalk = topic === SAID.thanks || topic === SAID.hello;
  if (isSmallTalk) return topic;
  return chat.taskId ? SAID.afterwards : SAID.invitation;
}

/** The tasker answers what was written last, in the customer's language. */
export function replyTo(world: World, chat: Chat, message: ChatMessage) {
  // The key is one per chat, so a new message replaces an answer that is still due: two messages
  // at 0 s and 3 s get one reply, at 7 s, to the later one.
  world.clock.after(REPLIES_AFTER, `reply ${chat._id}`, () => {
    const language = findCustomer(world, chat.customerId)?.user.language ?? 'en';
    const isPlayed = [...world.phones].some(({ owner }) => owner === taskerOf(chat)._id);
    // With the tasker's page open, somebody answers there.
    if (isPlayed || isOver(world, chat)) return;
    const answer = answerTo(world, chat, message);
    const text = answer[language];
    const sender = { from: MessageFrom.Tasker, userId: taskerOf(chat)._id };
    // Compared by identity: the invitation alone carries a button, so answerTo has to hand out the
    // SAID object itself, not a copy.
    if (answer !== SAID.invitation) return post(world, chat, { ...sender, message: text });
    const actions = actionsOf([ChatActionKey.BOOK_WITH_FAV]);
    return post(world, chat, { ...sender, type: TypeCustomMessage.TextAction, textActionData: { text, actions } });
  });
}
