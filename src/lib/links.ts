import { Platform } from 'react-native';
import { buildKey } from '@/platform/keys';
import { openOutside } from '@/platform/outside';
import { DEEP_LINK_PARAMS_NAME } from './constants/account.ts';
import { WEBSITE_VINDARO_URL } from './operator';

// Opening

// Links come from servers, campaigns and chats. They may lead to pages, calls, mail, this app and the apps in which
// customers talk, pay, shop for apps or find their way; never to scripts, files or parts of other apps.
const OPEN_TO = new Set(
  (
    'http https tel mailto vindaro zalo line whatsapp fb-messenger viber ' +
    'momo zalopay vnpay tikivn shopeevn shopeeth shopeeid shopeemy truemoney ascendmoney gojek dana kredivo grab tngdwallet ' +
    'market itms-apps comgooglemaps geo'
  ).split(' '),
);

const isOpen = (url: string): boolean => {
  const [, scheme] = /^([a-z][a-z\d+.-]*):/i.exec(url) ?? [];
  return scheme !== undefined && OPEN_TO.has(scheme.toLowerCase());
};

const decode = (text = ''): string => {
  try {
    return decodeURIComponent(text);
  } catch {
    return '';
  }
};

/**
 * Pages for Android open apps by `intent:ADDRESS#Intent;scheme=SCHEME;…;end`, which only browsers understand. Returns the app's
 * own address, and the page for phones without the app. Any other link is returned as it is.
 */
function readIntent(link: string): string[] {
  const [, address, settings = ''] = /^intent:([^#]*)#Intent;(.*)$/i.exec(link) ?? [];
  if (address === undefined) return [link];
  const read = (name: string) =>
    settings
      .split(';')
      .find((part) => part.startsWith(`${name}=`))
      ?.slice(name.length + 1);
  return [`${read('scheme')}:${address}`, decode(read('S.browser_fallback_url'))];
}

/** Opens a link outside the app; `onFailure` runs when nothing is there to open it. */
export async function openUrl(url?: string | null, onFailure?: () => void): Promise<void> {
  if (!url?.trim()) return;
  for (const address of readIntent(url.trim())) if (isOpen(address) && (await openOutside(address))) return;
  onFailure?.();
}

/** Shows a place in the customer's map app, or in the browser where there is none. */
export async function openPlace({ latitude, longitude }: { latitude: number; longitude: number }): Promise<void> {
  const point = [latitude, longitude].map(Number);
  if (!point.every(Number.isFinite)) return;
  const pair = point.join(',');
  const apps: Partial<Record<typeof Platform.OS, string[]>> = {
    ios: [`comgooglemaps://?center=${pair}&q=${pair}&zoom=14&views=traffic`, `maps:0,0?q=${pair}`],
    android: [`geo:${pair}?q=${pair}`],
  };
  for (const address of [...(apps[Platform.OS] ?? []), `https://www.google.com/maps?q=${pair}`]) {
    if (await openOutside(address)) return;
  }
}

/** Whose page it is; empty for what is no page of the web. */
export function hostOf(url: string): string {
  try {
    const { protocol, host } = new URL(url);
    return /^https?:$/.test(protocol) ? host : '';
  } catch {
    return '';
  }
}

/** The address of a page of our site, or of those that lead into the app; empty for all others. */
export function ownPage(url: string): string {
  const own = [...Object.values(WEBSITE_VINDARO_URL).map(hostOf), buildKey('DEEPLINK_PREFIX')];
  // Written anew: what is no proper address, phones read in other ways than the check did.
  return hostOf(url) && own.includes(hostOf(url)) ? new URL(url).href : '';
}

// A backend on this machine or in the local network has no certificate.
const LOCAL_HOST = /^http:\/\/(?:localhost|127\.|10\.|192\.168\.|172\.(?:1[6-9]|2\d|3[01])\.)/i;

export const formatUrl = (url: string): string => (LOCAL_HOST.test(url) ? url : url.replace(/^http:\/\//i, 'https://'));

// Reading

const escapePattern = (text: string): string => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

/** The value of a parameter as it is written; null without the parameter. */
export const queryString = (url: string, name: string): string | null =>
  new RegExp(`[?&]${escapePattern(name)}=([^&]*)`, 'i').exec(url)?.[1] ?? null;

export type DeepLinkCode =
  | { code: null; name: null }
  | { code: string; name: typeof DEEP_LINK_PARAMS_NAME.REFERRAL_CODE | typeof DEEP_LINK_PARAMS_NAME.PROMOTION_CODE }
  | { code: { giftId: string; userId: string | null }; name: typeof DEEP_LINK_PARAMS_NAME.GIFT_CODE_ID };

/** What a link brings: a gift, else a promotion, else a referral. */
export function getCodeFromDeepLink(link: string): DeepLinkCode {
  const { GIFT_CODE_ID, GIFT_CODE_USER_ID, PROMOTION_CODE, REFERRAL_CODE } = DEEP_LINK_PARAMS_NAME;
  const giftId = queryString(link, GIFT_CODE_ID);
  if (giftId) return { name: GIFT_CODE_ID, code: { giftId, userId: queryString(link, GIFT_CODE_USER_ID) } };
  for (const name of [PROMOTION_CODE, REFERRAL_CODE] as const) {
    const code = queryString(link, name);
    if (code) return { name, code };
  }
  return { code: null, name: null };
}

/** The target of a campaign: "Route?serviceId=42&from=push". */
export function getParamsFromNavigateTo(target = ''): { screenName: string; params: Record<string, string> } {
  const pairs = [...target.matchAll(/(\w+)=([^&]*)/g)].map(([, name = '', value = '']) => [name, value]);
  return { screenName: target.split('?')[0] ?? '', params: Object.fromEntries(pairs) };
}

/** The code that a tasker shows: "T-", the task, "-W-", the tasker. */
export function parseQRcodeToTask(text?: string | null): { taskId?: string; taskerId?: string } {
  const [, taskId, taskerId] = /^T-(.+)-W-(.+)$/.exec(text ?? '') ?? [];
  return taskId && taskerId ? { taskId, taskerId } : {};
}
