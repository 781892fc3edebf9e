/*
 * Compares two states of a booking and puts what differs into one sentence to be spoken, or gives
 * undefined when there is nothing to tell. Two things count as news: another status, and an answer
 * to a request for another time. The wording of such an answer is exported too, and keeps its
 * Markdown there.
 */
import './texts';
import { StatusRequestData, TypeCustomMessage } from '@/lib/constants/chat.ts';
import { DateTimeHelpers, TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import type { TaskChangeRequest } from '@/lib/records/changeRequests.ts';
import type { Task } from '@/lib/records/task.ts';
import { getStatusTask } from '@/lib/rules/serviceRules';
import { getTaskStart } from '@/lib/rules/taskStart';
import { contactOf } from '@/lib/rules/team';
import { zoneOf } from '@/lib/taskCountry';
import { getTextWithLocale, translate } from '@/lib/translations';

const REQUESTS = {
  [StatusRequestData.Waiting]: 'CHANGE_REQUEST.WAITING',
  [StatusRequestData.Approved]: 'CHANGE_REQUEST.APPROVED',
  [StatusRequestData.Rejected]: 'CHANGE_REQUEST.REJECTED',
  [StatusRequestData.Expired]: 'CHANGE_REQUEST.EXPIRED',
} as const;

/** How it stands with another time that the tasker was asked for. In Markdown. */
export const wordsOfRequest = ({ acceptedTasker }: Pick<Task, 'acceptedTasker'>, status?: StatusRequestData): string =>
  status ? translate(REQUESTS[status], { name: contactOf(acceptedTasker)?.name ?? '' }) : '';

/**
 * A request that still waits counts as no answer, so sending one is not news.
 */
const answerOf = ({ type, status }: Partial<TaskChangeRequest> = {}) =>
  type === TypeCustomMessage.UpdateDateTime && status !== StatusRequestData.Waiting ? status : undefined;

const { DateMonthWithDay } = TypeFormatDate;

/** What a customer who only hears the app has to know of a booking that has just changed. */
export function newsOf(before: Task, task: Task): string | undefined {
  const { status, service } = task;
  const date = getTaskStart(task);
  const answer = answerOf(task.changeRequest);
  const state = status === before.status ? '' : getStatusTask({ status, taskDate: date });
  // From Waiting to Approved under the same status, the answer goes from undefined to Approved and
  // only its text remains. The asterisks would be Markdown in a text that is heard.
  const words = [
    answer === answerOf(before.changeRequest) ? '' : wordsOfRequest(task, answer).replaceAll('**', ''),
    state && translate(state),
  ].filter(Boolean);
  if (!words.length) return undefined;
  const day = date && DateTimeHelpers.formatToString({ date, timezone: zoneOf(task), typeFormat: DateMonthWithDay });
  // Without a date the filter drops the day, and its comma with it.
  return `${[getTextWithLocale(service?.text), day].filter(Boolean).join(', ')}: ${words.join('. ')}`;
}
