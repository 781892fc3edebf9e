/*
 * Carries push in a browser over a socket. One random id from storage serves as token, device uuid
 * and part of the socket's address; frames from the socket go to the listeners given to `listen`,
 * while the badge count lives in memory and starts at 0 with each page load.
 */
import { AppState } from 'react-native';
import { buildKey } from '../keys';
import { keyValue } from '../keyValue';
import { randomId } from '../random/id';
import { openSocket } from '../socket';
import type { Push, PushData, PushWords } from './types';

const TOKEN = 'BROWSER_PUSH_TOKEN';

let token: Promise<string> | undefined;

/** Stands for this browser as long as its storage lasts. */
const ownToken = (): Promise<string> => {
  // Keeps the promise, not its result, so that calls made at the same time share one id. Otherwise
  // both could find the storage empty and make different ones.
  token ??= (async () => {
    const known = await keyValue.read(TOKEN);
    if (known) return known;
    const made = randomId();
    await keyValue.write(TOKEN, made);
    return made;
  })();
  return token;
};

let badgeCount = 0;

interface Frame {
  initial?: { data?: PushData } | null;
  message?: PushWords & { data?: PushData; opened?: boolean };
}

/** The browser hears of messages from the local backend. */
export const push: Push = {
  askPermission: async () => {},
  isAllowed: async () => true,
  getTokens: async () => ({ fcm: await ownToken(), apn: null }),
  describeDevice: async () => ({
    uuid: await ownToken(),
    platform: 'web',
    version: '',
    model: '',
    manufacturer: '',
  }),
  subscribeToTopic: async () => {},
  createChannels: async () => {},
  setBadgeCount: async (change) => {
    badgeCount = change(badgeCount);
  },
  async listen({ onMessage, onOpened }) {
    // Only the leading `http` is replaced, so `https:` becomes `wss:`.
    const server = buildKey('PUSH_URL').replace(/^http/, 'ws');
    if (!server) return;
    openSocket({
      address: async () => `${server}/events?device=${await ownToken()}`,
      onMessage(frame) {
        const { initial, message } = (frame ?? {}) as Frame;
        if (initial) onOpened(initial.data);
        // An opened message goes to `onOpened` alone, not to `onMessage` as well.
        if (message?.opened) onOpened(message.data);
        else if (message) onMessage(message.data, AppState.currentState === 'active', message);
      },
    });
  },
};
