/*
 * Runs the conversations between customers and taskers, and the requests made inside them. Nearly
 * every route starts from findChat, or findOpenChat where the conversation must still be going on,
 * so ownership is checked in one place. Messages are stored oldest first and handed out newest
 * first. Requests travel as messages: a route finds the task and the message, and approving,
 * rejecting or accepting a date then acts on the task. The same few operations are registered
 * under several route names.
 */
import { z } from 'zod';
import { MessageFrom } from '../../src/lib/constants/chat.ts';
import {
  callMessageRequestSchema,
  moreMessagesRequestSchema,
  openChatRequestSchema,
  sendMessageRequestSchema,
  translateRequestSchema,
} from '../../src/lib/records/chat.ts';
import { dateTextSchema, type ServiceName } from '../../src/lib/records/common.ts';
import { taskChangeSetSchema } from '../../src/lib/records/task.ts';
import { changesOf, changeTask } from '../changes.ts';
import type { Chat } from '../chat/chats.ts';
import { chatOfTask, conversationOf, entryOf, isOver, markRead, patch, post } from '../chat/chats.ts';
import { answerRequest, favouriteChats } from '../chat/favourites.ts';
import { translate } from '../chat/phrases.ts';
import { replyTo } from '../chat/replies.ts';
import { NOT_TRANSLATED } from '../chat/texts.ts';
import { answerAsCustomer, priceOfWish, wishOtherTime } from '../chat/wishes.ts';
import type { Customer } from '../customers.ts';
import { refuse } from '../failures.ts';
import type { World } from '../model.ts';
import { family, operation } from '../operations.ts';
import { moveTask } from '../tasks.ts';
import { findTask } from './tasks.ts';

const notInMalaysia = ['VN', 'TH', 'ID'] as const;

const chatIdSchema = z.object({ chatId: z.string() });

function findChat(world: World, { user }: Customer, { chatId, taskId }: { chatId?: string; taskId?: string }): Chat {
  // A chatId wins over a taskId. With just a task, chatOfTask picks the conversation, which
  // matters when the task has had more than one tasker.
  const chat = chatId ? world.chats.find(({ _id }) => _id === chatId) : chatOfTask(world, taskId ?? '');
  if (!chat) refuse('CAN_NOT_GET_LIST_CHAT', { status: 404 });
  // Existence is checked first: an unknown chat gives 404, somebody else's gives 403.
  if (chat.customerId !== user._id) refuse('NOT_HAVE_PERMISSION', { status: 403 });
  return chat;
}

/** One that can still be written in. */
function findOpenChat(world: World, customer: Customer, which: { chatId?: string; taskId?: string }): Chat {
  const chat = findChat(world, customer, which);
  // Reading older messages goes through findChat instead, so those stay within reach after the
  // conversation is over.
  if (isOver(world, chat)) refuse('CONVERSATION_DONE');
  return chat;
}

/** The newest first. */
const pageOf = ({ messages }: Chat, skip: number, limit: number) => messages.toReversed().slice(skip, skip + limit);

/**
 * An empty conversation counts from its own creation, so a new one still gets a place in the
 * order.
 */
const lastActivity = ({ messages, createdAt }: Chat) => Date.parse(messages.at(-1)?.createdAt ?? createdAt);

/** What a tasker who brings tools does, and what everybody does; those of a partner are booked by the partner alone. */
const HOUSEHOLD: readonly ServiceName[] = [
  'CLEANING',
  'DEEP_CLEANING',
  'IRONING',
  'HOME_COOKING',
  'CHILD_CARE',
  'ELDERLY_CARE',
  'PATIENT_CARE',
];
const WITH_TOOLS: readonly ServiceName[] = [
  'AIR_CONDITIONER_SERVICE',
  'WASHING_MACHINE',
  'WATER_HEATER',
  'SofaCleaning',
];

export const chat = family('api-asker', {
  'get-list-chat-v2': operation({
    body: z.object({ page: z.int().min(1).default(1), limit: z.int().min(1).max(100).default(20) }),
    answer({ world, country, customer, body: { page, limit } }) {
      // Runs before world.chats is read, so that conversations it adds are part of this very
      // answer.
      favouriteChats(world, country, customer);
      // The sort is stable, so reversing first puts the later-added of two equally recent chats on
      // top. Page 2 with a limit of 20 takes positions 20 to 39, and entryOf is run for that page
      // alone.
      return (
        world.chats
          .filter((one) => one.customerId === customer.user._id && !one.isPutAway)
          // Of a task that has changed hands only the last one opens.
          .filter((one) => !one.taskId || chatOfTask(world, one.taskId) === one)
          .toReversed()
          .toSorted((a, b) => lastActivity(b) - lastActivity(a))
          .slice((page - 1) * limit, page * limit)
          .map((one) => entryOf(world, customer, one))
      );
    },
  }),
  'get-chat-list-chat-message-v2': operation({
    body: openChatRequestSchema,
    answer({ world, customer, body: { skip, limit, ...which } }) {
      // After skip and limit are taken out, which holds the chatId or taskId that findOpenChat
      // looks for.
      const found = findOpenChat(world, customer, which);
      // Paging counts from the newest: skip 20 with limit 10 gives the 21st to the 30th newest
      // message.
      return conversationOf(world, customer, found, pageOf(found, skip, limit));
    },
  }),
  'load-more-messages': operation({
    body: moreMessagesRequestSchema,
    answer: ({ world, customer, body: { skip, limit, ...which } }) => ({
      messages: pageOf(findChat(world, customer, which), skip, limit),
    }),
  }),
  'get-chat-history-by-task': operation({
    path: {
      ID: '/v5/api-service-indo/get-chat-history-by-task',
      MY: '/v5/api-service-my/get-chat-history-by-task',
    },
    body: openChatRequestSchema,
    answer({ world, customer, body }) {
      const found = findChat(world, customer, body);
      // Unlike the routes above, this hands out the whole conversation at once. toReversed makes a
      // copy, so the stored order is untouched.
      return conversationOf(world, customer, found, found.messages.toReversed());
    },
  }),
  'send-chat-message-v2': operation({
    body: sendMessageRequestSchema,
    answer({ world, customer, body: { chatId, ...content } }) {
      // A conversation that is over is refused here, before the check for a repeated message.
      const found = findOpenChat(world, customer, { chatId });
      // Its answer got lost, and the app has sent it again.
      if (found.messages.some(({ _id }) => _id === content._id)) return;
      // The message is posted first, and replyTo gets the posted one, so the reply comes after it
      // in the conversation.
      replyTo(world, found, post(world, found, { from: MessageFrom.Deder, userId: customer.user._id, ...content }));
    },
  }),
  'translate-message': operation({
    body: translateRequestSchema,
    answer({ world, customer, body: { chatId, messageId, language } }) {
      const message = findChat(world, customer, { chatId }).messages.find(({ _id }) => _id === messageId);
      const translatedText = translate(message?.message ?? '', language);
      // A message that cannot be found and a text without a translation end in the same refusal,
      // with a text to show.
      if (!message || !translatedText) refuse('CAN_NOT_TRANSLATE', { errorText: NOT_TRANSLATED });
      // Kept on the stored message, so it is still there when the conversation is read again.
      message.translatedText = translatedText;
      return { translatedText };
    },
  }),
  'set-is-read-chat-message-v2': operation({
    body: chatIdSchema,
    answer: ({ world, customer, body }) => markRead(world, findChat(world, customer, body)),
  }),
  'archive-chat-message': operation({
    body: chatIdSchema,
    answer({ world, customer, body }) {
      // Hides the chat from the list but keeps its messages, so it can still be opened by its id.
      findChat(world, customer, body).isPutAway = true;
    },
  }),
  'delete-chat-message': operation({
    body: chatIdSchema,
    answer({ world, customer, body }) {
      const found = findChat(world, customer, body);
      // The chat object stays in world.chats without its messages; the flag keeps the empty
      // conversation out of the list.
      Object.assign(found, { messages: [], isPutAway: true });
      markRead(world, found);
    },
  }),
  'get-tasker-services': operation({
    body: z.object({ taskerId: z.string() }),
    answer({ world, country, body }) {
      const tasker = world.taskers[country].find(({ _id }) => _id === body.taskerId);
      // The kit adds to the household services and does not replace them. A tasker who is not
      // found gets no additions here and an empty list below.
      const names = [...HOUSEHOLD, ...(tasker?.hasCleaningKit ? WITH_TOOLS : [])];
      const offered = world.settings[country].services.filter(({ name }) => names.includes(name));
      // A tasker with a companyId gets no services at all. For the others the ids follow the order
      // of the country's settings, and services the country does not offer are missing.
      return { serviceIds: !tasker || tasker.companyId ? [] : offered.map(({ _id }) => _id) };
    },
  }),
  'send-call-chat-message': operation({
    only: notInMalaysia,
    body: callMessageRequestSchema,
    answer({ world, customer, body: { duration, status, from, ...which } }) {
      const { _id, name, avatar = '' } = customer.user;
      const callData = { status, duration };
      // Uses findChat and not findOpenChat, so a call can still be noted after the conversation is
      // over.
      post(world, findChat(world, customer, which), { from, userId: _id, user: { _id, name, avatar }, callData });
    },
  }),
  /** Somebody who is reminded looks at the phone. */
  'send-noti-to-remind-favourite-tasker': operation({
    only: notInMalaysia,
    body: chatIdSchema.extend({ taskId: z.string() }),
    answer({ world, customer, body }) {
      const task = findTask(world, customer, body.taskId);
      // Comes before the timer, so if this refuses, no confirmation is scheduled.
      answerRequest(world, task, body.chatId, 'REMIND_TASKER');
      // The answer does not wait for this: the task is confirmed 8 seconds later on the world's
      // clock.
      world.clock.after(8_000, `task ${task._id}`, () => moveTask(world, task, 'CONFIRMED'));
    },
  }),
});

// Wishes of one side that the other answers

const wishSchema = z.object({ taskId: z.string(), messageId: z.string() });

/**
 * One operation for all three price routes below; the message id tells which wish is to be priced.
 */
const extraMoney = operation({
  body: wishSchema,
  answer: ({ world, customer, body }) =>
    priceOfWish(world, customer, findTask(world, customer, body.taskId), body.messageId),
});

const approve = operation({
  body: wishSchema,
  answer({ world, customer, body }) {
    // The last argument is the customer's decision: true accepts the wish, and reject below passes
    // false.
    answerAsCustomer(world, customer, findTask(world, customer, body.taskId), body.messageId, true);
  },
});

const reject = operation({
  body: chatIdSchema.extend({ messageId: z.string() }),
  answer({ world, customer, body }) {
    // A rejection names the chat and not the task, so the task id is taken from the chat, after
    // findChat has made sure that it is the customer's.
    const { taskId = '' } = findChat(world, customer, body);
    answerAsCustomer(world, customer, findTask(world, customer, taskId), body.messageId, false);
  },
});

const askForOtherTime = operation({
  body: taskChangeSetSchema,
  answer({ world, customer, body }) {
    const task = findTask(world, customer, body.taskId);
    // Read with the same changesOf as a direct update, but handed on as a wish to the other side
    // and not to changeTask.
    wishOtherTime(world, customer, task, changesOf(task, body));
  },
});

/**
 * The route names tell kinds of request apart, but the operations do not: a change to approve,
 * reject or extraMoney reaches all three of its routes here.
 */
export const chatRequests = family('update-task', {
  'get-extra-money': extraMoney,
  'get-increase-duration-extra-money': extraMoney,
  'get-update-detail-extra-money': extraMoney,
  'asker-approve-request': approve,
  'asker-approve-increase-duration-request': approve,
  'asker-approve-update-detail-request': approve,
  'asker-reject-request': reject,
  'asker-reject-increase-duration-request': reject,
  'asker-reject-update-detail-request': reject,
  'asker-create-request': askForOtherTime,
  'create-update-date-time-request': askForOtherTime,
  'asker-accept-new-date-option': operation({
    only: notInMalaysia,
    body: chatIdSchema.extend({ taskId: z.string(), date: dateTextSchema }),
    answer({ world, customer, body }) {
      const task = findTask(world, customer, body.taskId);
      const { message } = answerRequest(world, task, body.chatId, 'ACCEPT_REQUEST_CHANGE_DATE_OPTION');
      // Just the first of the offered dates can be accepted; a message without options leaves
      // offered undefined.
      const [offered] = message.taskRequestData.taskInfo.dateOptions ?? [];
      // Compared as moments and not as text, so 09:00+07:00 and 02:00Z on the same day are equal.
      if (!offered || Date.parse(offered.date) !== Date.parse(body.date)) refuse('DATE_OPTION_NOT_FOUND');
      // The date is taken from the offer. The change comes before the confirmation, so the task is
      // confirmed with its new date.
      changeTask(world, customer, task, { date: offered.date }, { isAgreed: true });
      moveTask(world, task, 'CONFIRMED');
    },
  }),
  'asker-reject-new-date-option': operation({
    only: notInMalaysia,
    body: chatIdSchema.extend({ taskId: z.string() }),
    answer({ world, customer, body }) {
      answerRequest(world, findTask(world, customer, body.taskId), body.chatId, 'REJECT_REQUEST_CHANGE_DATE_OPTION');
    },
  }),
  'disable-action-chat-message': operation({
    body: chatIdSchema.extend({ messageId: z.string() }),
    answer({ world, customer, body }) {
      const found = findChat(world, customer, body);
      const message = found.messages.find(({ _id }) => _id === body.messageId);
      // Works on copies of the actions. It stays undefined when the message is unknown or has no
      // system actions, and then nothing is patched and nothing refused.
      const actions = message?.messageBySystem?.actions?.map((action) => ({ ...action, isDisabled: true }));
      // The key is a dotted path, so just the actions inside messageBySystem are meant and not the
      // whole of it.
      if (message && actions) patch(world, found, message, { 'messageBySystem.actions': actions });
    },
  }),
});

/**
 * A copy of approve with a limit on countries; the shared operation itself stays without one for
 * the update-task routes.
 */
export const newDates = family('accept-task', {
  'asker-accept-new-date-duration': { ...approve, only: notInMalaysia },
});
