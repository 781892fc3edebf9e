/*
 * Keeps the engagement service's letters in a saved slice, merges them with the notifications into
 * one list and finds out where a letter's button leads. A fetch adds to what is stored instead of
 * replacing it, and each change is made from the state as it is at that moment.
 */
import { answered } from '@/lib/backend/http';
import { DateTimeHelpers } from '@/lib/dates/dateTimeHelpers';
import { getUserIdGlobal } from '@/lib/globals';
import { getAllInboxCleverTap, type InboxNotification as Letter } from '@/lib/inbox';
import type { InboxNotification } from '@/lib/records/shell.ts';
import { engagement } from '@/platform/analytics';
import { checkPromotionCodeInAppCampaign } from '@/state/booking/bookingChanges';
import { wayOfCampaign } from '@/state/outside/ways';
import { slice } from '@/state/slice';
import { store } from '@/state/store';

export type { InboxNotification as Letter } from '@/lib/inbox';

declare module '@/state/slice' {
  interface RootState {
    letters?: { letters: readonly Letter[] };
  }
}

/** What the engagement service has sent, to guests too. */
export const letterBox = slice('letters', { of: 'visitor', saved: true }, { letters: [] }, { setLetters: 'letters' });

const change = (next: (letters: readonly Letter[]) => readonly Letter[]): unknown =>
  store.dispatch(letterBox.actions.setLetters(next(letterBox.read(store.getState()).letters)));

/**
 * A letter without a date counts as recent and so is never dropped for its age.
 */
const isRecent = ({ createdAt }: Letter): boolean =>
  !createdAt || Date.parse(createdAt) > DateTimeHelpers.toDateTz().subtract(2, 'month').valueOf();

/** The service may forget its messages at any time: they stay for two months. */
export async function fetchLetters() {
  // The user may change while the service answers. The letters are then dropped, so they don't
  // land in another user's box.
  const reader = getUserIdGlobal();
  const sent = getAllInboxCleverTap(await engagement.getAllInboxMessages(reader));
  if (reader === getUserIdGlobal()) {
    // The sent ones come last, so with equal ids the newer text wins but the older place stays.
    // Only stored letters are checked for age.
    change((letters) => [...new Map([...letters.filter(isRecent), ...sent].map((one) => [one._id, one])).values()]);
  }
  return answered(null);
}

export function markLetterRead({ _id, isRead }: Letter): void {
  if (isRead) return;
  engagement.markReadInboxMessageForId(_id);
  change((letters) => letters.map((one) => (one._id === _id ? { ...one, isRead: true } : one)));
}

export type Entry = { _id: string } & ({ letter: Letter } | { notification: InboxNotification });

/**
 * A missing or unreadable date parses to NaN, and the letter then counts as written now, which
 * puts it at the top.
 */
const timeOf = (entry: Entry): number =>
  'letter' in entry ? Date.parse(entry.letter.createdAt ?? '') || Date.now() : Date.parse(entry.notification.createdAt);

/** One list, the newest first. While older notifications are still to come, so are the letters of their time. */
export function joinInbox(
  notifications: readonly InboxNotification[],
  letters: readonly Letter[],
  isAll: boolean,
): Entry[] {
  const entries = notifications.map((notification): Entry => ({ _id: notification._id, notification }));
  const last = entries.at(-1);
  // Without notifications, or once all are loaded, there is no limit. Otherwise the oldest loaded
  // one sets it, so that older letters don't move when the next page comes in.
  const since = isAll || !last ? Number.NEGATIVE_INFINITY : timeOf(last);
  const fitting = letters
    .map((letter): Entry => ({ _id: letter._id, letter }))
    .filter((entry) => timeOf(entry) >= since);
  return [...entries, ...fitting].sort((one, other) => timeOf(other) - timeOf(one));
}

/**
 * `satisfies` makes a name that `Letter` lacks fail to compile.
 */
const IDS = [
  'serviceId',
  'incentiveId',
  'surveyId',
  'taskId',
  'giftId',
  'comboVoucherId',
  'campaignId',
] as const satisfies readonly (keyof Letter)[];

/** The button of such a letter opens a page. All others use an offer, which may expire. */
export const opensPage = ({ url, hasUrl }: Letter): boolean => Boolean(hasUrl && url);

/** Where its button leads; without one there is no button. */
export function wayOfLetter(letter: Letter): (() => unknown) | undefined {
  const { action, url, hasAction, serviceId, promotionCode: code, screenName } = letter;
  if (!action) return undefined;
  // Comes before the check of `hasAction`, so a page is tried without it too.
  if (opensPage(letter)) return wayOfCampaign({ navigateTo: 'WebviewDetail', params: { url } }, 'Notification');
  if (!hasAction) return undefined;
  // With a code, the service isn't opened directly; the code is checked first.
  if (serviceId && code) return () => store.dispatch(checkPromotionCodeInAppCampaign({ code, serviceId }));
  // A service wins over any named screen, and 'Message' stands for the tab with the lists.
  const target = serviceId ? 'PostTaskStep1' : screenName === 'Message' ? 'Tab_Notification' : screenName;
  // Only ids that are set go along, as strings: a letter with just taskId 't1' gives { taskId:
  // 't1' }.
  const params = Object.fromEntries(IDS.flatMap((name) => (letter[name] ? [[name, String(letter[name])]] : [])));
  return target ? wayOfCampaign({ navigateTo: target, params }, 'Notification') : undefined;
}
