/** Wishes to change a task that somebody has agreed to do: the other side has to say yes. */
import { KeyActionMessageFromSystem } from '../../src/lib/constants/account.ts';
import { MessageFrom, StatusRequestData, TypeCustomMessage } from '../../src/lib/constants/chat.ts';
import type { ChatChangeRequest, ExtraMoney, TaskChangeRequest } from '../../src/lib/records/changeRequests.ts';
import type { ChatMessage } from '../../src/lib/records/chat.ts';
import { changeTask, checkChange, checkTaskerIsFree, extraPaidWith, priceWith } from '../changes.ts';
import { type Customer, findCustomer } from '../customers.ts';
import { failureOf, refuse } from '../failures.ts';
import { tellTask } from '../messages.ts';
import type { World } from '../model.ts';
import type { Task } from '../records.ts';
import { checkBalance, dueOf, paidOf } from '../wallets.ts';
import { type Chat, chatOfTask, isOver, patch, post, postBySystem } from './chats.ts';
import { ANSWERED, actionsOf, REFUSED } from './texts.ts';

/**
 * The message shows old and new values to people; the changes that will really be applied are kept
 * apart in world.wishes, under the message's id.
 */
interface Wish {
  chat: Chat;
  message: ChatMessage & Required<Pick<ChatMessage, 'requestData'>>;
  changes: Partial<Task>;
}

/**
 * Having an entry in world.wishes is what keeps a request open to use: once it is deleted, each
 * function that starts here refuses. The chat must belong to the task, so the id of another task's
 * message is refused too.
 */
function findWish(world: World, { _id }: Task, messageId: string): Wish {
  const changes = world.wishes.get(messageId);
  const chat = world.chats.find((one) => one.taskId === _id && one.messages.some((entry) => entry._id === messageId));
  const message = chat?.messages.find((entry) => entry._id === messageId);
  if (!changes || !chat || !message?.requestData) refuse('REQUEST_IS_ANSWERED', { errorText: ANSWERED });
  return { chat, message, changes } as Wish;
}

/** The task carries the record that the chat shows. */
function showOnTask(world: World, task: Task, { _id, type, requestData }: Wish['message']) {
  // The spread makes a copy, so a later change of status reaches the task only through another
  // call, which setStatus makes.
  task.changeRequest = { ...requestData, messageId: _id, type: type as TaskChangeRequest['type'] };
  tellTask(world, task, { changeRequest: task.changeRequest });
}

function setStatus(world: World, task: Task, { chat, message }: Omit<Wish, 'changes'>, status: StatusRequestData) {
  // Patched before the task is updated; the other way round, the task would be given the status
  // from before.
  patch(world, chat, message, { 'requestData.status': status });
  showOnTask(world, task, message);
}

const said = (world: World, { _id }: Task) =>
  world.chats
    .filter(({ taskId }) => taskId === _id)
    .flatMap((chat) => chat.messages.map((message) => ({ chat, message })));

/** Something else is asked for. What was refused can still be done by others. */
function replaceWishes(world: World, task: Task) {
  for (const { chat, message } of said(world, task)) {
    // A rejected request is passed over and keeps its changes, so changesOfWish can still read
    // them.
    if (message.requestData?.status !== StatusRequestData.Waiting) continue;
    world.wishes.delete(message._id);
    setStatus(world, task, { chat, message: message as Wish['message'] }, StatusRequestData.Expired);
  }
}

/** Nobody can answer any more: the task has begun, was changed in another way or is over. */
export function endWishes(world: World, task: Task) {
  replaceWishes(world, task);
  // Takes away the rejected ones as well, which replaceWishes leaves; after this, findWish refuses
  // each message of the task.
  for (const { message } of said(world, task)) world.wishes.delete(message._id);
}

/** What is asked for, beside what it would cost. */
export function wish(
  world: World,
  customer: Customer,
  task: Task,
  {
    type,
    from,
    changes,
    ...more
  }: Pick<TaskChangeRequest, 'type'> & {
    from: MessageFrom;
    changes: Partial<Task>;
  } & Partial<ChatChangeRequest>,
): ChatMessage {
  const chat = chatOfTask(world, task._id);
  if (!chat || isOver(world, chat) || task.status !== 'CONFIRMED') refuse('TASK_NOT_CONFIRMED');
  const { cost, finalCost, currency } = priceWith(world, customer, task, changes);
  // A cheaper change costs nothing extra: with 300 due and a new price of 250 this is 0, while
  // costDetail still shows both prices.
  const extraMoney = Math.max(0, finalCost - dueOf(task));
  // Checked only when the customer asks and has already paid. It has to come before replaceWishes,
  // so that a refusal leaves an earlier request waiting.
  if (from === MessageFrom.Deder && paidOf(task) > 0) {
    checkBalance(world, chat.country, customer, extraPaidWith(task), extraMoney);
  }
  replaceWishes(world, task);
  const { date, duration, collectionDate, costDetail } = task;
  // Only what the changes name gets an old and a new value. "more" comes last and can replace what
  // is worked out here.
  const requestData: ChatChangeRequest = {
    status: StatusRequestData.Waiting,
    ...(changes.date && { date: { old: date, new: changes.date } }),
    ...(collectionDate &&
      changes.collectionDate && { collectionDate: { old: collectionDate, new: changes.collectionDate } }),
    ...(changes.duration && { duration: { old: duration ?? 0, new: changes.duration } }),
    extraMoney,
    costDetail: {
      old: { totalCost: costDetail?.cost ?? task.cost, finalCost: dueOf(task), currency },
      new: { totalCost: cost, finalCost, currency },
    },
    ...(type === TypeCustomMessage.IncreaseDuration && {
      acceptedTasker: chat.team.map(({ _id: taskerId, name, avatar }) => ({ taskerId, name, avatar })),
    }),
    ...more,
  };
  const userId = from === MessageFrom.Deder ? customer.user._id : chat.team[0]?._id;
  // Posted first, because the message's id is the key for the changes.
  const message = post(world, chat, { from, userId, type, requestData });
  world.wishes.set(message._id, changes);
  showOnTask(world, task, message as Wish['message']);
  return message;
}

const ANSWERS_AFTER = 8_000;

/** The customer would like another time and keeps the tasker. */
export function wishOtherTime(world: World, customer: Customer, task: Task, changes: Partial<Task>) {
  // Refuses before wish is called, so an impossible time does not expire an earlier request.
  checkChange(world, task, changes);
  const { _id, requestData } = wish(world, customer, task, {
    type: TypeCustomMessage.UpdateDateTime,
    from: MessageFrom.Deder,
    changes,
  });
  // The key holds the message's id, so a newer wish gets its own event and does not push this one
  // out; the status below tells whether there is still something to answer.
  world.clock.after(ANSWERS_AFTER, `wish ${_id}`, () => {
    if (requestData?.status !== StatusRequestData.Waiting) return;
    const isFree = succeeds(() => checkTaskerIsFree(world, task, changes));
    // What was agreed on may be too dear by now.
    if (!succeeds(() => answerAsTasker(world, task, _id, isFree))) endWishes(world, task);
  });
}

function succeeds(act: () => void): boolean {
  try {
    act();
    return true;
  } catch (error) {
    // Only refusals count as a no; any other error goes on to the caller.
    if (!failureOf(error)) throw error;
    return false;
  }
}

/** A no leaves the customer the choice between the time and the tasker. */
export function answerAsTasker(world: World, task: Task, messageId: string, isYes: boolean) {
  const found = findWish(world, task, messageId);
  const customer = findCustomer(world, task.askerId ?? '') ?? refuse('USER_NOT_FOUND');
  const { status } = found.message.requestData;
  // The status has to be checked here because a rejected wish keeps its changes, and findWish
  // would still find it.
  if (found.message.from !== MessageFrom.Deder || status !== StatusRequestData.Waiting) refuse('REQUEST_IS_ANSWERED');
  if (isYes) return fulfil(world, customer, task, found);
  // The changes are not deleted: the buttons below carry the messageId, which leads back to them.
  setStatus(world, task, found, StatusRequestData.Rejected);
  const { updateTaskAndRemoveTasker, navigateToUpdateTaskScreen } = KeyActionMessageFromSystem;
  const actions = actionsOf([updateTaskAndRemoveTasker, navigateToUpdateTaskScreen], { messageId });
  postBySystem(world, found.chat, { key: 'REQUEST_REJECTED', ...REFUSED, actions });
}

function fulfil(world: World, customer: Customer, task: Task, found: Wish) {
  // Goes first, because it may refuse: the wish is then still there and still waiting, and
  // wishOtherTime can end it.
  changeTask(world, customer, task, found.changes, { isAgreed: true });
  world.wishes.delete(found.message._id);
  setStatus(world, task, found, StatusRequestData.Approved);
}

/** Only what the tasker has asked for is the customer's to answer. */
export function answerAsCustomer(world: World, customer: Customer, task: Task, messageId: string, isYes: boolean) {
  const found = findWish(world, task, messageId);
  if (found.message.from !== MessageFrom.Tasker) refuse('NOT_HAVE_PERMISSION', { status: 403 });
  // No check of the status is needed: a yes, a no and a newer request each delete the changes of a
  // tasker's request, so findWish has already refused it.
  if (isYes) return fulfil(world, customer, task, found);
  world.wishes.delete(messageId);
  setStatus(world, task, found, StatusRequestData.Rejected);
}

export function priceOfWish(world: World, customer: Customer, task: Task, messageId: string): ExtraMoney {
  const { finalCost, currency } = priceWith(world, customer, task, findWish(world, task, messageId).changes);
  const { method = 'CASH' } = task.payment ?? {};
  const extraMoney = Math.max(0, finalCost - dueOf(task));
  // The price is worked out anew, not read from the message. With 200 due and 260 now, 60 is
  // extra; if something was paid before, extraPaidWith decides the method, otherwise the task's
  // own holds.
  return { extraMoney, paymentMethod: paidOf(task) > 0 ? extraPaidWith(task) : method, currency };
}

/** What the tasker has said no to can be done all the same, by somebody else. */
export const changesOfWish = (world: World, task: Task, messageId: string): Partial<Task> =>
  findWish(world, task, messageId).changes;
