import { Platform } from 'react-native';
import { messageOf } from './constants/messages.ts';
import { getLocaleGlobal } from './globals';
import type { LocalizedText } from './records/common.ts';
import { valueAt } from './tools/objects';
import { getTextWithLocale, type TextKey } from './translations';

/** A message of the inbox that the engagement service has sent. The texts of its links say where it leads. */
export interface InboxNotification {
  _id: string;
  isRead?: boolean;
  createdAt?: string;
  expired?: string;
  image?: string;
  title?: string;
  message?: string;
  url?: string;
  giftFrom?: string;
  brandInfo?: { image?: string };
  action?: string;
  hasAction?: boolean;
  hasUrl?: boolean;
  isLogged?: string;
  screenName?: string;
  serviceId?: string;
  promotionCode?: string;
  incentiveId?: string;
  surveyId?: string;
  taskId?: string;
  giftId?: string;
  comboVoucherId?: string;
  campaignId?: string;
  note?: string;
  /** The sender's own values. */
  [name: string]: unknown;
}

/** Values that the sender puts beside the first link. */
const LINK_VALUES = [
  'isLogged',
  'screenName',
  'serviceId',
  'promotionCode',
  'incentiveId',
  'surveyId',
  'taskId',
  'giftId',
  'comboVoucherId',
  'campaignId',
  'note',
];

const parse = (value: unknown): unknown => {
  if (typeof value !== 'string') return value;
  try {
    return JSON.parse(value);
  } catch {
    return value;
  }
};

const dateOf = (seconds: unknown): string | null => {
  const date = new Date(Number(seconds) * 1000);
  return seconds && !Number.isNaN(date.getTime()) ? date.toISOString() : null;
};

/** A text in every language, as a message may carry it: written as JSON. */
export function readTexts(value: unknown): string {
  const text: unknown = getTextWithLocale(parse(value) as LocalizedText, getLocaleGlobal());
  return typeof text === 'string' ? text : '';
}

/** `actionText` is the text of the button, in every language; all others are fields of the message. */
function customValues(entries: unknown): [string, unknown][] {
  if (!Array.isArray(entries)) return [];
  return entries.flatMap((entry): [string, unknown][] => {
    const name = valueAt(entry, 'key');
    const text = valueAt(entry, 'value.text');
    if (typeof name !== 'string') return [];
    if (name !== 'actionText') return [[name, text]];
    return [
      ['action', readTexts(text)],
      ['hasAction', true],
    ];
  });
}

function toNotification(raw: unknown): InboxNotification | null {
  const message = parse(raw);
  const read = (path: string) => valueAt(message, path);
  const content = (path: string) => read(`msg.content.0.${path}`);
  const link = (path: string) => content(`action.links.0.${path}`);
  const fields = {
    _id: read(Platform.OS === 'ios' ? '_id' : 'id'),
    isRead: read('isRead'),
    createdAt: dateOf(read('date') || read('wzrkParams.wzrk_ttl')),
    expired: dateOf(link('kv.expiredTimestamp')),
    image: content('media.url'),
    title: content('title.text'),
    message: content('message.text'),
    ...Object.fromEntries(LINK_VALUES.map((name) => [name, link(`kv.${name}`)])),
    url: link(`url.${Platform.OS === 'ios' ? 'ios' : 'android'}.replacements`),
    giftFrom: 'CleverTap',
    brandInfo: { image: link('kv.brandImage') },
    action: link('text'),
    hasAction: content('action.hasLinks'),
    hasUrl: content('action.hasUrl'),
    ...Object.fromEntries(customValues(read('msg.custom_kv'))),
  };
  const set = Object.fromEntries(Object.entries(fields).filter(([, value]) => value));
  return set._id ? (set as InboxNotification) : null;
}

/** The engagement service's messages, as records or as their JSON text, in the form of our own notifications. */
export const getAllInboxCleverTap = (messages: readonly unknown[] = []): InboxNotification[] =>
  messages.map(toNotification).filter((notification) => notification !== null);

export const getTitleNotificationByType = (type?: number | string): TextKey =>
  messageOf(type)?.title ?? 'MESSAGE_FROM_VINDARO';
