import { markStale } from '@/lib/backend/answers';
import { ROUTE_NAME_NOTIFICATION_TOPIC } from '@/lib/constants/account.ts';
import { TOPIC_NOTIFICATION } from '@/lib/constants/countries.ts';
import { getIsoCodeGlobal } from '@/lib/globals';
import { currentScreen, go, goBackTo, type OutsideData, type ScreenName, wayFromOutside } from '@/lib/navigation';
import { push } from '@/platform/push';
import { setBadgeTabNotificationMessage } from '@/state/app/app';
import { VoiceCallHelpers } from '@/state/app/voiceCalls';
import { getSetting } from '@/state/session/appData';
import { store } from '@/state/store';
import { inbox } from './inbox';
import { readOutsideData } from './outsideData';
import { enter, followMessage, openSuggestion } from './ways';

/** Where a payment has begun there, its screens are over: the way leads back, not on. */
const openWallet = () => goBackTo('UserZupay');

const CHAT = 28;

/** What a message is about that names no screen itself. */
const BY_TYPE: Readonly<Record<number, ScreenName | ((data: OutsideData) => unknown)>> = {
  1: 'TaskDetail',
  3: 'Rating',
  5: 'TaskDetail',
  6: openWallet,
  10: 'TaskDetail',
  13: 'TaskDetail',
  14: 'TaskDetail',
  16: () => go('Tab_Activity', { screen: 'Tab_Upcoming' }),
  17: 'TaskDetail',
  18: 'TaskDetail',
  19: openWallet,
  20: openWallet,
  [CHAT]: 'Chat',
  29: openWallet,
  30: 'UpdateDishesHomeCooking',
  31: 'SurveyDetail',
  32: 'MemberDetail',
  34: 'UpdateDishesHomeCooking',
  36: openSuggestion,
};

async function route(message: unknown): Promise<void> {
  const data = readOutsideData(message, 'Notification');
  if (!data || followMessage(data)) return;
  if (data.callId) return VoiceCallHelpers.openCall(data.callId);
  const opens = BY_TYPE[Number(data.type)];
  if (typeof opens !== 'string') return void (await opens?.(data));
  const way = wayFromOutside(opens, data);
  if (way) enter(opens, way);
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

function receive(message: unknown, isInForeground: boolean): void {
  if (!isInForeground) {
    void push.setBadgeCount((count) => count + 1).catch(() => {});
    return;
  }
  const data = readOutsideData(message);
  const isShown = ROUTE_NAME_NOTIFICATION_TOPIC.includes(currentScreen()?.name ?? '');
  if (isShown && data?.newService === 'ACTIVE') void store.dispatch(getSetting());
  if (Number(data?.type) !== CHAT) renewInbox();
  else if (!data || !isSeen(data)) countMessage();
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
