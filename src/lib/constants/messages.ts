/**
 * What a message of the backend is about, by the number that it comes with: in the inbox, as a push and on the socket.
 * `title` stands over one of the inbox that has none of its own; `opens` is where a push leads that names no screen. What
 * comes on the socket while the app is open leads where `state/outside/notifications.ts` says.
 */
export const MESSAGES = {
  ACCEPTED: { type: 1, title: 'NOTIFICATION_MESSAGE_TASKER_ACCEPT', opens: 'TaskDetail' },
  TO_RATE: { type: 3, title: 'NOTIFICATION_MESSAGE_REQUIRE_RATING', opens: 'Rating' },
  OTHER_TASKER: { type: 5, title: 'NOTIFICATION_MESSAGE_CHANGE_TASKER', opens: 'TaskDetail' },
  MONEY_ADDED: { type: 6, title: 'NOTIFICATION_MESSAGE_ADD_MONEY', opens: 'UserZupay' },
  BLOCKED: { type: 7 },
  TASKER_CANCELED: { type: 10, title: 'TASK_DETAIL_TASKER_STATUS_CANCELLED', opens: 'TaskDetail' },
  TASK_CHANGED: { type: 13, title: 'NOTIFICATION_MESSAGE_CHANGE_TASK', opens: 'TaskDetail' },
  DATE_CHANGED: { type: 14, title: 'NOTIFICATION_MESSAGE_TASK_DATE_CHANGE', opens: 'TaskDetail' },
  SCHEDULED: { type: 16, title: 'NOTIFICATION_ASKER_SCHEDULE_TASK', opens: 'Tab_Upcoming' },
  NOBODY_CAME: { type: 17, title: 'NOTIFICATION_MESSAGE_EXPIRED_FOR_POSTED_TASK', opens: 'TaskDetail' },
  NOBODY_CHOSEN: { type: 18, title: 'NOTIFICATION_MESSAGE_EXPIRED_FOR_WATING_TASK', opens: 'TaskDetail' },
  LOW_BALANCE: { type: 19, title: 'MINIMUM_FACCOUNT', opens: 'UserZupay' },
  BALANCE: { type: 20, opens: 'UserZupay' },
  EMAIL_VERIFIED: { type: 24, title: 'EMAIL_VERIFIED_NOTIFICATION' },
  /** On the socket. In the inbox the same number, with "restart" as its address, has the app begin anew. */
  PREPAYMENT: { type: 25 },
  BOOK_AGAIN: { type: 26, title: 'POST_TASK_AGAIN' },
  CHAT: { type: 28, title: 'CHAT_NEW_MESSAGE_CLICK', opens: 'Chat' },
  WALLET: { type: 29, opens: 'UserZupay' },
  DISHES: { type: 30, opens: 'UpdateDishesHomeCooking' },
  SURVEY: { type: 31, opens: 'SurveyDetail' },
  TIER: { type: 32, opens: 'MemberDetail' },
  TASK: { type: 34, opens: 'UpdateDishesHomeCooking' },
  VOUCHERS: { type: 35 },
  SUBSCRIPTION: { type: 36, opens: 'SubscriptionSuggestion' },
} as const;

type Message = (typeof MESSAGES)[keyof typeof MESSAGES];

interface Known {
  type: number;
  title?: Extract<Message, { title: string }>['title'];
  opens?: Extract<Message, { opens: string }>['opens'];
}

/** A push has its number as a text. */
export const messageOf = (type: number | string | undefined): Known | undefined =>
  Object.values<Known>(MESSAGES).find((known) => known.type === Number(type));
