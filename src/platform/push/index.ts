import type { Notification } from 'expo-notifications';
import { AppState, PermissionsAndroid, Platform } from 'react-native';
import { hasKit } from '../kits';
import type { Push, PushData } from './types';

const isAndroid = Platform.OS === 'android';

// Heavy, and of no use to the first screen.
const loadKit = () => import('expo-notifications');

/** Before this version Android shows notifications without asking. */
const ASKS_SINCE = 33;

interface Channel {
  id: string;
  name: string;
  description: string;
  sound: string;
  /** Installations from before these sounds have the channel with another one. */
  isRenewed?: boolean;
}

const CHANNELS: readonly Channel[] = [
  { id: 'Task', name: 'Task', description: 'Task from Vindaro', sound: 'bells.wav', isRenewed: true },
  { id: 'Remind', name: 'Remind', description: 'Remind', sound: 'notify.wav', isRenewed: true },
  { id: 'Stringee', name: 'Stringee', description: 'Stringee void call', sound: 'notify.wav', isRenewed: true },
  { id: 'ID_Task', name: 'Task Indonesia', description: 'Task from Vindaro Indonesia', sound: 'id_bells.wav' },
  { id: 'ID_Remind', name: 'Remind Indonesia', description: 'Remind Indonesia', sound: 'id_notify.wav' },
];

/** Each platform keeps the sender's fields in another place. */
const dataOf = ({ request: { trigger, content } }: Notification): PushData => {
  const pushed = trigger && 'type' in trigger && trigger.type === 'push' ? trigger : undefined;
  return { ...pushed?.payload, ...pushed?.remoteMessage?.data, ...content.data };
};

/**
 * On iOS, Firebase makes topics possible, has a token of its own and hears of messages while the app is in the background;
 * all else stays with expo-notifications. Null in a build without it.
 */
const loadFirebase = async () =>
  isAndroid || !hasKit('FIREBASE') ? null : await import('@react-native-firebase/messaging');

async function joinFirebase() {
  const firebase = await loadFirebase();
  if (!firebase) return null;
  const { getDevicePushTokenAsync } = await loadKit();
  const { data } = await getDevicePushTokenAsync();
  const { getMessaging, getToken, setAPNSToken, subscribeToTopic } = firebase;
  const messaging = getMessaging();
  await setAPNSToken(messaging, String(data));
  return { token: await getToken(messaging), subscribe: (topic: string) => subscribeToTopic(messaging, topic) };
}

export const push: Push = {
  async askPermission(words) {
    if (!isAndroid) {
      const { requestPermissionsAsync } = await loadKit();
      await requestPermissionsAsync({ ios: { allowAlert: true, allowSound: true, allowBadge: true } });
    } else if (Number(Platform.Version) >= ASKS_SINCE) {
      await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.POST_NOTIFICATIONS, words);
    }
  },

  async isAllowed() {
    const { getPermissionsAsync } = await loadKit();
    return (await getPermissionsAsync()).granted;
  },

  async getTokens() {
    const { getDevicePushTokenAsync } = await loadKit();
    const { data } = await getDevicePushTokenAsync();
    const token = typeof data === 'string' && data ? data : null;
    if (isAndroid) return { fcm: token, apn: null };
    const firebase = await joinFirebase().catch(() => null);
    return { fcm: firebase?.token ?? null, apn: token };
  },

  async describeDevice() {
    const [application, device] = await Promise.all([import('expo-application'), import('expo-device')]);
    const uuid = isAndroid ? application.getAndroidId() : await application.getIosIdForVendorAsync();
    return {
      uuid: uuid ?? '',
      platform: Platform.OS,
      version: device.osVersion ?? '',
      model: device.modelId ?? device.modelName ?? '',
      manufacturer: device.brand ?? '',
    };
  },

  async subscribeToTopic(topic) {
    if (isAndroid) await (await loadKit()).subscribeToTopicAsync(topic);
    else await (await joinFirebase())?.subscribe(topic);
  },

  async createChannels() {
    if (!isAndroid) return;
    const { AndroidImportance, deleteNotificationChannelAsync, setNotificationChannelAsync } = await loadKit();
    for (const { id, isRenewed } of CHANNELS) if (isRenewed) await deleteNotificationChannelAsync(id);
    for (const { id, name, description, sound } of CHANNELS) {
      const look = { importance: AndroidImportance.HIGH, showBadge: true };
      await setNotificationChannelAsync(id, { name, description, sound, ...look });
    }
  },

  async setBadgeCount(change) {
    const { getBadgeCountAsync, setBadgeCountAsync } = await loadKit();
    await setBadgeCountAsync(change(await getBadgeCountAsync()));
  },

  async listen({ onMessage, onOpened }) {
    const kit = await loadKit();
    // The kit remembers the last one that was opened, also over a restart of the script: each is told once.
    const takeOpened = (): void => {
      const response = kit.getLastNotificationResponse();
      if (!response) return;
      kit.clearLastNotificationResponse();
      if (response.actionIdentifier === kit.DEFAULT_ACTION_IDENTIFIER) onOpened(dataOf(response.notification));
    };
    kit.addNotificationReceivedListener((message) =>
      onMessage(dataOf(message), AppState.currentState === 'active', message.request.content),
    );
    kit.addNotificationResponseReceivedListener(takeOpened);
    takeOpened();
    const firebase = await loadFirebase();
    // The system lets the app work until this is done.
    firebase?.setBackgroundMessageHandler(firebase.getMessaging(), async ({ data }) => onMessage(data, false));
  },
};
