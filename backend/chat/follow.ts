/*
 * Lets the chats and the inbox follow what happens to a task. Importing the module is enough to
 * start it, as the last statement hands the handlers to followTasks. A move first updates the
 * request to a favourite and ends open wishes unless the task is confirmed; only a new move then
 * opens a chat or posts about the end or a cancellation.
 */
import { TypeMessageFromSystem } from '../../src/lib/constants/account.ts';
import { MessageFrom, TypeCustomMessage } from '../../src/lib/constants/chat.ts';
import type { ServiceName } from '../../src/lib/records/common.ts';
import { findCustomer } from '../customers.ts';
import { noticeOf, type PushText } from '../messages.ts';
import type { World } from '../model.ts';
import type { Task, Tasker } from '../records.ts';
import { followTasks } from '../tasks.ts';
import { type Chat, chatOfTask, openChat, post, postBySystem, taskerOf } from './chats.ts';
import { followRequest, proposeOtherDate } from './favourites.ts';
import { keepNotice } from './inbox.ts';
import { promiseOf, WARRANTY } from './texts.ts';
import { endWishes } from './wishes.ts';

/** In a team the leader has enough to do: somebody else answers. */
const byAnswering = (team: readonly Tasker[]) =>
  team.toSorted((a, b) => Number(a.isLeader ?? false) - Number(b.isLeader ?? false));

/**
 * Keeps the task's chat only while its tasker is still first in line to answer, and otherwise
 * opens another. With a leader A and a helper B the sort gives B, A, so B answers. Without
 * accepted taskers there is no chat to return.
 */
export function openFor(world: World, task: Task): Chat | undefined {
  const team = byAnswering(task.acceptedTasker ?? []);
  const known = chatOfTask(world, task._id);
  if (known && taskerOf(known)._id === team[0]?._id) return known;
  return team.length ? openChat(world, task.askerId ?? '', task.isoCode ?? 'VN', team, task._id) : undefined;
}

function tellOfStart(world: World, task: Task, { title, body: text }: PushText) {
  // Wishes end at the start even if the task has no chat.
  endWishes(world, task);
  const chat = chatOfTask(world, task._id);
  if (chat) postBySystem(world, chat, { key: TypeMessageFromSystem.alertTaskStart, title, text });
}

/** For a week. That of upholstery ends after a day. */
const UNDER_WARRANTY: readonly ServiceName[] = ['AIR_CONDITIONER_SERVICE', 'WASHING_MACHINE', 'WATER_HEATER'];

export function tellOfEnd(world: World, task: Task, chat: Chat, { title, body: text }: PushText) {
  const { supportPhone } = world.settings[chat.country].settingSystem;
  // A number kept as "12 34 56" becomes "tel:123456".
  const link = `tel:${supportPhone.replaceAll(' ', '')}`;
  // call is the label of the support button and must not end up among the fields of the message.
  const { call, ...promise } = promiseOf(UNDER_WARRANTY.includes(task.service.name));
  const actions = [{ key: 'SUPPORT', title: call, type: 'SECONDARY' as const, link }];
  postBySystem(world, chat, { key: TypeMessageFromSystem.alertTaskEnd, title, text });
  postBySystem(world, chat, { key: TypeMessageFromSystem.alertTaskDone, ...promise, actions });
  task.canViewChatHistory = true;
}

function tellOfWarranty(world: World, { _id: taskId, askerId = '', service }: Task) {
  const customer = findCustomer(world, askerId);
  // Other services get their promise in the chat only, not in the inbox.
  if (!customer || !UNDER_WARRANTY.includes(service.name)) return;
  const { title, description: body } = WARRANTY;
  const data = { name: TypeMessageFromSystem.alertTaskDone };
  // data stands after the spread, so it wins over a data field from noticeOf.
  keepNotice(world, { ...noticeOf(world, customer, { title, body }, { type: '0', taskId }), data });
}

/** The chats of a task go on with it. */
function followTask(world: World, task: Task, isNew: boolean, text?: PushText) {
  followRequest(world, task);
  if (task.status !== 'CONFIRMED') endWishes(world, task);
  if (!isNew) return;
  // Has to precede the lookup below, which would otherwise miss the chat of a task just confirmed.
  if (task.status === 'CONFIRMED') openFor(world, task);
  const chat = chatOfTask(world, task._id);
  if (!chat) return;
  if (task.status === 'DONE' && text) {
    tellOfEnd(world, task, chat, text);
    tellOfWarranty(world, task);
  }
  // Without an accepted tasker there was nobody whose visit could be called off.
  if (task.status === 'CANCELED' && task.acceptedTasker?.length) {
    post(world, chat, { from: MessageFrom.System, type: TypeCustomMessage.TaskIsCancelled });
    task.canViewChatHistory = true;
  }
}

followTasks({ moved: followTask, started: tellOfStart, isPutOff: proposeOtherDate });
