import { getSubscriptionRequest } from '@/api/subscriptions';
import { ROUTE_NAME_NOTIFICATION_TOPIC } from '@/lib/constants/account.ts';
import { TOPIC_NOTIFICATION } from '@/lib/constants/countries.ts';
import { RouteName } from '@/lib/constants/routes.ts';
import { SERVICES } from '@/lib/constants/services.ts';
import { getIsoCodeGlobal } from '@/lib/globals';
import { navigationRef } from '@/lib/navigation';
import { openActivity, openScreen, openWallet } from '@/lib/openScreen';
import { push } from '@/platform/push';
import { AppSelector } from '@/state/app/app';
import { VoiceCallHelpers } from '@/state/app/inbox';
import { setService } from '@/state/booking/booking';
import { isBookable } from '@/state/booking/bookingPlace';
import { getSetting } from '@/state/session/appData';
import { store } from '@/state/store';
import { DeepLinkManager, NO_BREAK } from './DeepLinkManager';
import { type OutsideData, readOutsideData } from './outsideData';

type Opening = (data: OutsideData) => unknown;

/** Opens the screen for one thing; nothing where the message doesn't say which. */
const forId =
  (name: RouteName, id: 'taskId' | 'surveyId'): Opening =>
  (data) =>
    data[id] && openScreen(name, { [id]: data[id] });

const openTask = forId(RouteName.TaskDetail, 'taskId');
const openDishes = forId(RouteName.UpdateDishesHomeCooking, 'taskId');

const openChat: Opening = ({ chatId, taskId }) => {
  if (chatId) openScreen(RouteName.Chat, { chatId });
  else if (taskId) openScreen(RouteName.Chat, { task: { _id: taskId } });
};

/** A tasker proposes a subscription: its booking opens filled in. */
async function openSuggestion({ subscriptionRequestId }: OutsideData): Promise<void> {
  if (!subscriptionRequestId || !isBookable(SERVICES.CLEANING_SUBSCRIPTION)) return;
  const result = await getSubscriptionRequest(subscriptionRequestId);
  if (!result.isSuccess || !result.data) return;
  const services = AppSelector.services(store.getState());
  const service = services.find(({ name }) => name === SERVICES.CLEANING_SUBSCRIPTION);
  if (!service) return;
  store.dispatch(setService(service));
  openScreen(RouteName.PostTaskStep2, { requestSubscriptionData: result.data });
}

const BY_TYPE: Readonly<Record<number, Opening>> = {
  1: openTask,
  3: forId(RouteName.Rating, 'taskId'),
  5: openTask,
  6: openWallet,
  10: openTask,
  13: openTask,
  14: openTask,
  16: () => openActivity('Tab_Upcoming'),
  17: openTask,
  18: openTask,
  19: openWallet,
  20: openWallet,
  28: openChat,
  29: openWallet,
  30: openDishes,
  31: forId(RouteName.SurveyDetail, 'surveyId'),
  32: () => openScreen(RouteName.MemberDetail),
  34: openDishes,
  36: openSuggestion,
};

/** The call may be over by the time its notification is opened. */
async function takeCall(callId: string): Promise<void> {
  const call = await VoiceCallHelpers.client?.registerRingingCall(callId);
  if (call?.endedAt) await call.end();
}

async function route(message: unknown): Promise<void> {
  const data = readOutsideData(message);
  if (!data) return;
  if ((await DeepLinkManager.handleNavigationByDeepLink({ ...data, entryPoint: 'Notification' })) !== NO_BREAK) return;
  if (data.callId) await takeCall(data.callId);
  else await BY_TYPE[Number(data.type)]?.(data);
}

const SETTLED = 2_000;
let timer: ReturnType<typeof setTimeout> | undefined;

/** Leads to what an opened notification is about. Of several in a row, only the last one counts. */
export function routeOpenedNotification(message: unknown): void {
  clearTimeout(timer);
  timer = setTimeout(() => void route(message).catch(() => {}), SETTLED);
}

function receive(message: unknown, isInForeground: boolean): void {
  if (!isInForeground) {
    void push.setBadgeCount((count) => count + 1).catch(() => {});
    return;
  }
  const isShown = ROUTE_NAME_NOTIFICATION_TOPIC.includes(navigationRef.getCurrentRouteName() ?? '');
  if (isShown && readOutsideData(message)?.newService === 'ACTIVE') void store.dispatch(getSetting());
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
