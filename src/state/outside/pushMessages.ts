import { markStale } from '@/lib/backend/answers';
import { ROUTE_NAME_NOTIFICATION_TOPIC } from '@/lib/constants/account.ts';
import { TOPIC_NOTIFICATION } from '@/lib/constants/countries.ts';
import { MESSAGES, messageOf } from '@/lib/constants/messages.ts';
import { getIsoCodeGlobal } from '@/lib/globals';
import { currentScreen, go, goBackTo, type OutsideData, wayFromOutside } from '@/lib/navigation';
import { tellNews } from '@/lib/news';
import { say } from '@/platform/focus';
import { push } from '@/platform/push';
import type { PushWords } from '@/platform/push/types';
import { setBadgeTabNotificationMessage } from '@/state/app/app';
import { VoiceCallHelpers } from '@/state/app/voiceCalls';
import { getSetting } from '@/state/session/appData';
import { store } from '@/state/store';
import { inbox } from './inbox';
import { readOutsideData } from './outsideData';
import { enter, followMessage, openSuggestion } from './ways';

/** Where a message leads that names no screen itself, besides to a screen. */
const WAYS: Readonly<Record<string, ((data: OutsideData) => unknown) | undefined>> = {
  // Where a payment has begun there, its screens are over: the way leads back, not on.
  UserZupay: () => goBackTo('UserZupay'),
  Tab_Upcoming: () => go('Tab_Activity', { screen: 'Tab_Upcoming' }),
  SubscriptionSuggestion: openSuggestion,
};

async function route(message: unknown): Promise<void> {
  const data = readOutsideData(message, 'Notification');
  if (!data || followMessage(data)) return;
  if (data.callId) return VoiceCallHelpers.openCall(data.callId);
  const { opens = '' } = messageOf(data.type) ?? {};
  const way = WAYS[opens] ?? wayFromOutside(opens, data);
  if (way) await enter(opens, () => way(data));
}

const SETTLED = 2_000;
let timer: ReturnType<typeof setTimeout> | undefined;

/** Leads to what an opened notification is about. Of several in a row, only the last one counts. */
export function routeOpenedNotification(message: unknown): void {
  clearTimeout(timer);
  timer = setTimeout(() => void route(message).catch(() => {}), SETTLED);
}

const TOGETHER = 300;

/** Of many at once, one will do. */
function together(work: () => void): () => void {
  let waiting: ReturnType<typeof setTimeout> | undefined;
  return () => {
    waiting ??= setTimeout(() => {
      waiting = undefined;
      work();
    }, TOGETHER);
  };
}

/** Marks the tab of the messages. Its list counts anew as soon as it is seen. */
const countMessage = together(() => {
  store.dispatch(setBadgeTabNotificationMessage(store.getState().app.badgeTabNotificationMessage + 1));
});

/** Whether the customer looks at the chat that the message is from. */
function isSeen({ chatId, taskId }: OutsideData): boolean {
  const { name, params } = currentScreen() ?? {};
  const { chatId: open = '' } = (params ?? {}) as { chatId?: string };
  if (name !== 'Chat') return false;
  return chatId ? open === chatId : store.getState().chat?.chats[open]?.conversation.task?._id === taskId;
}

const renewInbox = together(() => markStale(inbox));

async function receive(message: unknown, isInForeground: boolean, { title, body }: PushWords = {}): Promise<void> {
  if (!isInForeground) return push.setBadgeCount((count) => count + 1).catch(() => {});
  const data = readOutsideData(message);
  const isShown = ROUTE_NAME_NOTIFICATION_TOPIC.includes(currentScreen()?.name ?? '');
  if (isShown && data?.newService === 'ACTIVE') void store.dispatch(getSetting());
  const isChat = Number(data?.type) === MESSAGES.CHAT.type;
  // An open chat reads out itself what is new.
  if (isChat && data && isSeen(data)) return;
  if (isChat) countMessage();
  else renewInbox();
  const words = [title, body].filter(Boolean).join(': ');
  if (!words) return;
  if (isChat) say(words);
  else tellNews('push', data?.taskId ?? '', words);
}

let isListening = false;

/** Once for the whole run, however often the home tab is drawn anew. */
export function listenToPushMessages(): void {
  if (isListening) return;
  isListening = true;
  const isoCode = getIsoCodeGlobal();
  if (isoCode) void push.subscribeToTopic(TOPIC_NOTIFICATION[isoCode]).catch(() => {});
  void push.listen({ onMessage: receive, onOpened: routeOpenedNotification }).catch(() => {});
}
