import { isDevMode } from '@/lib/device/build';
import { getIsoCodeGlobal, getUserIdGlobal } from '@/lib/globals';
import { buildKey } from '@/platform/keys';
import { openSocket, type Socket, type SocketOptions } from '@/platform/socket';
import type { IsoCode } from '../constants/countries.ts';
import { clean } from './clean';
import { inEveryCountry } from './countryFamily';
import { getAccessKeyByCountry } from './http';
import { getRemoteConfigSetting, onConfigChange } from './secureConfig';

const CHAT = inEveryCountry((part) => `v5/chat-server-${part}/connect`);

/** What the backend tells by itself, and where. */
const PATHS = {
  task: () => 'v5/task',
  payment: () => 'v5/payment',
  chat: () => CHAT[getIsoCodeGlobal() as IsoCode] ?? CHAT.VN,
  notification: () => (getIsoCodeGlobal() === 'ID' ? 'v5/websocket-indo/notification' : 'v5/notification'),
};

/** Where the backend's socket of this path is for the customer; null while no socket address is configured. */
export async function getEndpointWebSocket(path: string): Promise<string | null> {
  const accessKey = await getAccessKeyByCountry(path);
  const server = isDevMode() ? buildKey('WEB_SOCKET_ENPOINT') : (await getRemoteConfigSetting()).WEB_SOCKET_ENDPOINT;
  if (!server || !/^wss?:\/\//.test(server)) return null;
  const [key, userId] = [accessKey, getUserIdGlobal() ?? ''].map(encodeURIComponent);
  return `${server}/${path}?accessKey=${key}&userId=${userId}`;
}

/** A line to one of the backend's sockets. It follows the configuration and comes back by itself until it is closed. */
export function openBackendSocket(
  subject: keyof typeof PATHS,
  options: Omit<SocketOptions, 'address' | 'headers'>,
): Socket {
  const socket = openSocket({
    ...options,
    onMessage: (message) => options.onMessage(clean(message)),
    address: () => getEndpointWebSocket(PATHS[subject]()),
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
