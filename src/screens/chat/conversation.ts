import { getListChat } from '@/api/chat';
import { getTaskWithTaskId } from '@/api/tasks';
import { type ApiResult, answered } from '@/lib/backend/http';
import type { Conversation } from '@/lib/records/chat.ts';
import { contactOf } from '@/lib/rules/team';

/** What is said, by whom, and about which booking. */
export type KnownConversation = Conversation & Required<Pick<Conversation, 'taskerInfo' | 'members' | 'messages'>>;

/** The newest chats are enough: one that is opened by its own id has just had a message. */
async function listedTask(chatId: string): Promise<string | undefined> {
  const chats = await getListChat({ page: 1, limit: 20 });
  return chats.isSuccess ? chats.data.find((chat) => chat.chatId === chatId)?.taskId : undefined;
}

/** The record of a chat may not say what it is about: then that is the booking it was opened for, and who comes there. */
export async function withBooking(
  result: ApiResult<Conversation>,
  openedFor?: string,
): Promise<ApiResult<KnownConversation>> {
  if (!result.isSuccess) return result;
  const { _id: chatId, waitingTasksWithTasker: asked, confirmedTasksWithTasker: agreed } = result.data;
  const taskId = result.data.task || asked || agreed ? undefined : (openedFor ?? (await listedTask(chatId)));
  const found = taskId ? await getTaskWithTaskId(taskId) : answered(result.data.task);
  if (!found.isSuccess) return found;
  const task = found.data ?? undefined;
  const { taskerId: _id = '', name = '', avatar = '' } = contactOf(task?.acceptedTasker) ?? {};
  const { taskerInfo = { _id, name, avatar }, members = [], messages = [] } = result.data;
  return answered({ ...result.data, taskerInfo, members, messages, task });
}
