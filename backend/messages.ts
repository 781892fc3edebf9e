import type { LocalizedText } from '../src/lib/records/common.ts';
import type { NotificationSocketMessage } from '../src/lib/records/shell.ts';
import { keepNotice } from './chat/inbox.ts';
import type { Customer } from './customers.ts';
import { findCustomer } from './customers.ts';
import type { PushMessage, World } from './model.ts';
import type { Task } from './records.ts';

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

/** Of a booking that is done: it asks for stars. */
export const RATE = '3';

type MessageData = Record<string, string> & { type: string };

/** As the customer reads it: in her own language, with the service that it is about. */
export function noticeOf(world: World, { user }: Customer, text: PushText, data: MessageData) {
  const [title, words] = [text.title, text.body].map((one) => one[user.language] ?? one.en) as [string, string];
  const task = world.tasks.find(({ _id }) => _id === data.taskId);
  const names = task && (task.serviceText ?? task.service.text);
  const service = names?.[user.language] ?? names?.en;
  const [url = data.navigateTo] = Object.entries(PLACES).flatMap(([id, place]) =>
    data[id] ? `${data.type === RATE ? 'Rating' : place}?${id}=${data[id]}` : [],
  );
  const description = service ? `${service} · ${words}` : words;
  return { customerId: user._id, type: Number(data.type), title, description, ...(url && { url }) };
}

/** The inbox keeps it, too. */
export function pushText(world: World, customerId: string, text: PushText, data: MessageData) {
  const customer = findCustomer(world, customerId);
  if (!customer) return;
  const notice = noticeOf(world, customer, text, data);
  keepNotice(world, notice);
  push(world, customer, { title: notice.title, body: notice.description, data });
}
