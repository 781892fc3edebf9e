/*
 * Keeps one standing chat between a customer and each favourite tasker, and the booking requests
 * that are sent to a favourite inside it. A request is a single message carrying taskRequestData:
 * ask posts it, bookingRequestOf finds it again by task id, and later changes go through setState,
 * which patches that same message. followRequest opens or closes the request as its task moves,
 * while proposeOtherDate and answerRequest switch it between the entries of STATES. A request
 * counts as open as long as its expiredAt is set.
 */
import { TypeMessageFromSystem } from '../../src/lib/constants/account.ts';
import { ChatActionKey, IStatusTaskRequestData } from '../../src/lib/constants/chat.ts';
import type { ChatMessage, TaskRequestData } from '../../src/lib/records/chat.ts';
import type { IsoCode } from '../../src/lib/records/common.ts';
import { findFreeStart } from '../changes.ts';
import { type Customer, findCustomer } from '../customers.ts';
import { refuse } from '../failures.ts';
import type { World } from '../model.ts';
import type { Task, Tasker } from '../records.ts';
import { type Chat, markRead, openChat, patch, postBySystem, taskerOf } from './chats.ts';
import { ANSWERED, actionsOf, REQUESTS, WELCOME } from './texts.ts';

/** A favourite can be written to without a task. */
export function favouriteChat(world: World, customerId: string, country: IsoCode, tasker: Tasker): Chat {
  // A chat with a taskId belongs to a booking and is passed over, even when it is with the same
  // tasker.
  const known = world.chats.find(
    (chat) => !chat.taskId && chat.customerId === customerId && taskerOf(chat)._id === tasker._id,
  );
  if (known) return known;
  const chat = openChat(world, customerId, country, [tasker]);
  const actions = actionsOf([ChatActionKey.BOOK_WITH_FAV]);
  postBySystem(world, chat, { key: TypeMessageFromSystem.welcomeFavTasker, ...WELCOME, actions });
  // Comes after the welcome is posted, so that the mark covers it.
  markRead(world, chat);
  return chat;
}

/**
 * Opens the chats that are still missing, so even a plain listing can add to the world. The order
 * is that of the country's taskers, not that of favouriteTaskers, and a favourite from another
 * country is left out.
 */
export function favouriteChats(world: World, country: IsoCode, { user, favouriteTaskers }: Customer): Chat[] {
  return world.taskers[country]
    .filter(({ _id }) => favouriteTaskers.includes(_id))
    .map((tasker) => favouriteChat(world, user._id, country, tasker));
}

// Bookings that only a favourite is asked to take

const { REMIND_TASKER, SEND_TO_OTHER_TASKER, CANCEL_TASK } = ChatActionKey;
const { ACCEPT_REQUEST_CHANGE_DATE_OPTION, REJECT_REQUEST_CHANGE_DATE_OPTION } = ChatActionKey;

interface RequestState {
  texts: keyof typeof REQUESTS;
  /**
   * A state without a status makes setState write null, which clears the status of the state
   * before.
   */
  status?: IStatusTaskRequestData;
  actions: Parameters<typeof actionsOf>[0];
}

/**
 * What the message says and offers in each state. After a reminder the words stay those of
 * waiting, but REMIND_TASKER is gone and CANCEL_TASK appears. Empty actions mean that the customer
 * can no longer answer. Because of satisfies the keys stay literal, so setState accepts only these
 * names.
 */
const STATES = {
  waiting: {
    texts: 'waiting',
    status: IStatusTaskRequestData.Waiting,
    actions: [REMIND_TASKER, SEND_TO_OTHER_TASKER],
  },
  reminded: {
    texts: 'waiting',
    status: IStatusTaskRequestData.SentNoti,
    actions: [SEND_TO_OTHER_TASKER, CANCEL_TASK],
  },
  proposed: {
    texts: 'proposed',
    actions: [ACCEPT_REQUEST_CHANGE_DATE_OPTION, REJECT_REQUEST_CHANGE_DATE_OPTION],
  },
  declined: { texts: 'waiting', actions: [SEND_TO_OTHER_TASKER, CANCEL_TASK] },
  accepted: { texts: 'accepted', actions: [] },
  over: { texts: 'over', actions: [] },
} satisfies Record<string, RequestState>;

/** Malaysia has no reminders and no other dates. */
const withoutAnswers = (country: IsoCode, { actions, ...state }: RequestState): RequestState => ({
  ...state,
  actions: actions.filter((key) => country !== 'MY' || key !== REMIND_TASKER),
});

interface BookingRequest {
  chat: Chat;
  /**
   * taskRequestData is required here, so callers can read expiredAt without another check.
   */
  message: ChatMessage & Required<Pick<ChatMessage, 'taskRequestData'>>;
}

/**
 * Goes through the chats in order and takes the last matching message of the first chat that has
 * one. Nothing else links a task to its request, so the taskId inside taskInfo must stay as it was
 * posted.
 */
function bookingRequestOf(world: World, taskId: string): BookingRequest | undefined {
  for (const chat of world.chats) {
    const message = chat.messages.findLast(({ taskRequestData }) => taskRequestData?.taskInfo.taskId === taskId);
    // The cast rests on the test before it: TypeScript does not carry a checked property over to
    // the type of the whole message.
    if (message?.taskRequestData) return { chat, message } as BookingRequest;
  }
  return undefined;
}

function setState(
  world: World,
  { chat, message }: BookingRequest,
  name: keyof typeof STATES,
  dates: TaskRequestData['taskInfo']['dateOptions'],
) {
  const { texts, status, actions } = withoutAnswers(chat.country, STATES[name]);
  // Closing a request also empties expiredAt, and followRequest then leaves it alone. The other
  // states keep the expiredAt that ask has set.
  patch(world, chat, message, {
    'messageBySystem.title': REQUESTS[texts].title,
    'messageBySystem.text': REQUESTS[texts].text,
    'messageBySystem.actions': actionsOf(actions),
    'taskRequestData.status': status ?? null,
    'taskRequestData.taskInfo.dateOptions': dates,
    ...((name === 'accepted' || name === 'over') && { 'taskRequestData.expiredAt': null }),
  });
}

/** The dates that the tasker may choose from, or the one that holds. */
const datesOf = ({ _id, date, dateOptions }: Task) =>
  dateOptions?.length ? dateOptions.map((option) => ({ _id: option._id, date: option.date })) : [{ _id, date }];

function ask(world: World, task: Task, tasker: Tasker) {
  const { _id: taskId, askerId = '', isoCode = 'VN', service, taskPlace, duration = 0, timezone = 'UTC' } = task;
  const chat = favouriteChat(world, askerId, isoCode, tasker);
  // The first posting does not pass through setState, so the rule for Malaysia has to be applied
  // here as well.
  const { status, actions } = withoutAnswers(isoCode, STATES.waiting);
  postBySystem(
    world,
    chat,
    { key: TypeMessageFromSystem.bookWithFav, ...REQUESTS.waiting, actions: actionsOf(actions) },
    {
      taskRequestData: {
        status,
        expiredAt: task.date,
        taskInfo: {
          taskId,
          serviceText: service.text,
          district: taskPlace?.district ?? '',
          duration,
          dateOptions: datesOf(task),
          timezone,
        },
      },
    },
  );
}

/** The request shows how its task stands. */
export function followRequest(world: World, task: Task) {
  const request = bookingRequestOf(world, task._id);
  // Who has proposed a plan need not be asked for its visits.
  const isAsked = task.status === 'POSTED' && !task.subscriptionId && task.forceTasker;
  // isAsked holds the forceTasker itself, not true, which is why it can be handed on as the
  // tasker. An existing request is never posted twice.
  if (isAsked && !request) ask(world, task, isAsked);
  const isOpen = request?.message.taskRequestData.expiredAt;
  // A request posted just above ends here too, as the lookup was made before it existed.
  if (!isOpen || isAsked) return;
  // Being confirmed is not enough: if another tasker has taken the task, the request to this
  // favourite is over.
  const isTaken = task.acceptedTasker?.some(({ _id }) => _id === taskerOf(request.chat)._id);
  setState(world, request, task.status === 'CONFIRMED' && isTaken ? 'accepted' : 'over', datesOf(task));
}

/** A favourite who is busy at that time proposes another one, and says so here. */
export function proposeOtherDate(world: World, task: Task): boolean {
  const { forceTasker, isoCode } = task;
  const request = bookingRequestOf(world, task._id);
  if (!forceTasker || !request || isoCode === 'MY' || !findCustomer(world, task.askerId ?? '')) return false;
  const date = findFreeStart(world, forceTasker._id, task);
  // No free start, or the very date already booked, leaves the request untouched.
  if (!date || date === task.date) return false;
  // The proposal replaces all dates of the message with one under a new id. The task keeps its own
  // date here.
  setState(world, request, 'proposed', [{ _id: world.id('date'), date }]);
  return true;
}

/** The customer uses one of the buttons. What is no longer offered has been answered already. */
export function answerRequest(world: World, task: Task, chatId: string, key: ChatActionKey): BookingRequest {
  const request = bookingRequestOf(world, task._id);
  const actions = request?.message.messageBySystem?.actions ?? [];
  // The buttons of the message decide what is allowed. A second reminder is refused, because the
  // reminded state no longer offers REMIND_TASKER.
  const isOffered = request?.chat._id === chatId && actions.some((action) => action.key === key && !action.isDisabled);
  if (!request || !isOffered) refuse('REQUEST_IS_ANSWERED', { errorText: ANSWERED });
  if (key === REMIND_TASKER) setState(world, request, 'reminded', datesOf(task));
  // Puts the task's own dates back in place of the proposed one. Keys other than these two change
  // nothing here; the caller gets the request and acts on it.
  if (key === REJECT_REQUEST_CHANGE_DATE_OPTION) setState(world, request, 'declined', datesOf(task));
  return request;
}
