import type { LocalizedText } from '../src/lib/records/common.ts';
import type { NotificationSocketMessage } from '../src/lib/records/shell.ts';
import type { Task } from '../src/lib/records/task.ts';
import { keepNotice } from './chat/inbox.ts';
import type { Customer } from './customers.ts';
import { findCustomer } from './customers.ts';
import type { PushMessage, World } from './model.ts';

/** The kinds of frames on the notification socket. */
export const NOTIFICATION = {
  BLOCKED: 7,
  PREPAYMENT: 25,
  FINANCIAL: 29,
  SURVEY: 31,
  TASK: 34,
  COMBO_VOUCHER: 35,
  SUBSCRIPTION: 36,
} as const;

export function notify(world: World, customerId: string, value: number, data: NotificationSocketMessage['data']) {
  const message: NotificationSocketMessage = { messageTo: [customerId], value, data };
  return world.sockets.send('notification', message, customerId);
}

/** Tells an open list what is new about a task; without a task to show the app drops its card. */
export function tellTask(world: World, task: Task, changes: Partial<Task>) {
  if (!task.askerId || task.status === 'NEW') return 0;
  const message = { messageTo: [task.askerId], value: task._id, data: { ...changes, status: task.status } };
  return world.sockets.send('v5/task', message, task.askerId);
}

const PUSH = 'push/events';

/** One that was `opened` while no app runs begins the next start. */
export function push(world: World, customer: Customer, message: PushMessage, opened = false): number {
  const heard = customer.devices.reduce(
    (count, device) => count + world.sockets.send(PUSH, { message: { ...message, opened } }, device),
    0,
  );
  if (opened && heard === 0) world.waiting.push = { customerId: customer.user._id, message };
  return heard;
}

export interface PushText {
  title: LocalizedText;
  body: LocalizedText;
}

/** Where the inbox leads from a message that names one of these. */
const PLACES = { taskId: 'TaskDetail', subscriptionRequestId: 'SubscriptionSuggestion', surveyId: 'SurveyDetail' };

/** In the customer's own language; the inbox keeps it. */
export function pushText(
  world: World,
  customerId: string,
  text: PushText,
  data: Record<string, string> & { type: string },
) {
  const customer = findCustomer(world, customerId);
  if (!customer) return;
  const { language } = customer.user;
  const [title, body] = [text.title, text.body].map((words) => words[language] ?? words.en) as [string, string];
  const [url = data.navigateTo] = Object.entries(PLACES).flatMap(([id, place]) =>
    data[id] ? `${place}?${id}=${data[id]}` : [],
  );
  keepNotice(world, { customerId, type: Number(data.type), title, description: body, ...(url && { url }) });
  push(world, customer, { title, body, data });
}
