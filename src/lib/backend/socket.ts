import { isDevMode } from '@/lib/device/build';
import { getIsoCodeGlobal, getUserIdGlobal } from '@/lib/globals';
import { buildKey } from '@/platform/keys';
import { openSocket, type Socket, type SocketOptions } from '@/platform/socket';
import type { IsoCode } from '../constants/countries.ts';
import { homeOf } from './abroad';
import { clean } from './clean';
import { inEveryCountry, keysAbroad } from './countryFamily';
import { getAccessKeyByCountry, type Params } from './http';
import { getRemoteConfigSetting, onConfigChange } from './secureConfig';

/** What the backend tells by itself, and where. */
const PATHS = {
  task: inEveryCountry(() => 'v5/task'),
  payment: inEveryCountry(() => 'v5/payment'),
  chat: inEveryCountry((part) => `v5/chat-server-${part}/connect`),
  notification: { ...inEveryCountry(() => 'v5/notification'), ID: 'v5/websocket-indo/notification' },
};

async function placeOf(path: string, country: IsoCode) {
  if (country !== getIsoCodeGlobal()) {
    const { accessKey = '', webSocketEnpoint: server } = await keysAbroad(country);
    return { accessKey, server };
  }
  const { WEB_SOCKET_ENDPOINT: server } = await getRemoteConfigSetting();
  return { accessKey: await getAccessKeyByCountry(path), server };
}

/** Where a socket is for the customer; null while no country is chosen, or no socket address configured. */
async function addressOf(subject: keyof typeof PATHS, country: IsoCode | ''): Promise<string | null> {
  if (!country) return null;
  const path = PATHS[subject][country];
  const { accessKey, server: known } = await placeOf(path, country);
  const server = isDevMode() ? buildKey('WEB_SOCKET_ENPOINT') : known;
  if (!server || !/^wss?:\/\//.test(server)) return null;
  const [key, userId] = [accessKey, getUserIdGlobal() ?? ''].map(encodeURIComponent);
  return `${server}/${path}?accessKey=${key}&userId=${userId}`;
}

/**
 * A line to one of the backend's sockets. It follows the configuration and comes back by itself until it is closed.
 * `about`: the ids of the booking or the chat whose country is listened to.
 */
export function openBackendSocket(
  subject: keyof typeof PATHS,
  options: Omit<SocketOptions, 'address' | 'headers'>,
  about: Params = {},
): Socket {
  const socket = openSocket({
    ...options,
    onMessage: (message) => options.onMessage(clean(message)),
    address: () => addressOf(subject, homeOf(about) ?? getIsoCodeGlobal()),
    headers: async (): Promise<Record<string, string>> => {
      const { token } = await getRemoteConfigSetting();
      return token ? { Authorization: `Bearer ${token}` } : {};
    },
  });
  const stopFollowing = onConfigChange(socket.refresh);
  return {
    ...socket,
    close() {
      stopFollowing();
      socket.close();
    },
  };
}
