import { mirror, type ValueOf } from './mirror.ts';

/** Who has written a message; `Deder` is the customer. */
export const MessageFrom = { Deder: 'ASKER', Tasker: 'TASKER', System: 'SYSTEM' } as const;
export type MessageFrom = ValueOf<typeof MessageFrom>;

/** What a message shows beside or in place of a text. */
export const TypeCustomMessage = {
  Map: 'MESSAGE_MAP',
  UpdateDateTime: 'UPDATE_DATE_TIME',
  IncreaseDuration: 'INCREASE_DURATION',
  UpdateDetail: 'UPDATE_DETAIL',
  TextAction: 'TEXT_ACTION',
  TaskIsCancelled: 'TASK_IS_CANCELLED',
} as const;
export type TypeCustomMessage = ValueOf<typeof TypeCustomMessage>;

/** How the buttons of a message look. */
export const TypeActionMessage = { Primary: 'PRIMARY', Secondary: 'SECONDARY' } as const;
export type TypeActionMessage = ValueOf<typeof TypeActionMessage>;

/** A wish to change a booked task; only one that waits can be answered. */
export const StatusRequestData = {
  Waiting: 'WAITING',
  Approved: 'APPROVED',
  Rejected: 'REJECTED',
  Expired: 'EXPIRED',
} as const;
export type StatusRequestData = ValueOf<typeof StatusRequestData>;

/** A booking that a favourite tasker was asked to take. */
export const IStatusTaskRequestData = { Waiting: 'WAITING', SentNoti: 'SENT_NOTI' } as const;
export type IStatusTaskRequestData = ValueOf<typeof IStatusTaskRequestData>;

export const StatusPhoneCall = { Missed: 'MISSED', Success: 'SUCCESS' } as const;
export type StatusPhoneCall = ValueOf<typeof StatusPhoneCall>;

/** What a frame does to a message that is shown already; without it the whole message takes its place. */
export const ChatMessageAction = mirror('UPDATE_CHAT_MESSAGE');

/** What the buttons under a booking request and a welcome do. */
export const ChatActionKey = mirror(
  'BOOK_WITH_FAV',
  'SEND_TO_OTHER_TASKER',
  'REMIND_TASKER',
  'CANCEL_TASK',
  'REJECT_REQUEST_CHANGE_DATE_OPTION',
  'ACCEPT_REQUEST_CHANGE_DATE_OPTION',
);
export type ChatActionKey = ValueOf<typeof ChatActionKey>;
