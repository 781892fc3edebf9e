/*
 * Tells whether a gift is over, how its expiry reads and whether it may be shared, and does the
 * sharing. Callers should ask isShareable before shareGift, which does not check again. shareGift
 * builds the link's query, has a short link made from it, passes that to the platform's share and
 * confirms when this reports success.
 */
import type { Locale } from '@/lib/constants/countries.ts';
import { REWARD_LIXI, REWARD_SOURCE } from '@/lib/constants/rewards.ts';
import { formatDate } from '@/lib/dates/dates';
import { tell } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import type { User } from '@/lib/records/account.ts';
import type { DeeplinkSetting } from '@/lib/records/foundation.ts';
import type { Gift } from '@/lib/records/rewards.ts';
import { getShortLinkFirebaseShareGift } from '@/lib/shortLinks';
import { getTextWithLocale, translate } from '@/lib/translations';
import { share } from '@/platform/sharing';

export const isLuckyMoney = ({ incentiveType }: Pick<Gift, 'incentiveType'>): boolean => incentiveType === REWARD_LIXI;

/**
 * A date that cannot be parsed gives NaN, and a comparison with NaN is false, so such a gift does
 * not count as over.
 */
export const isOver = ({ expired }: Pick<Gift, 'expired'>): boolean => Date.parse(expired ?? '') <= Date.now();

const HOUR = 3_600_000;

/** How long something is good for: hours on its last day, else the date. */
export function expiryOf(locale: Locale, expired: Gift['expired']): { text: string; isSoon: boolean } | null {
  if (!expired) return null;
  const left = Date.parse(expired) - Date.now();
  // The limit lies 1 ms below 25 hours, so the floor below gives 24 at most. With 24 h 59 min left
  // the text says 24 hours; at exactly 25 hours it shows the date.
  const isSoon = left > 0 && left <= 25 * HOUR - 1;
  // Less than an hour floors to 0, so 30 minutes left are told as 1 hour.
  const hours = Math.max(1, Math.floor(left / HOUR));
  return {
    isSoon,
    text: isSoon
      ? translate('EXPIRED_IN_HOUR', { locale, count: hours })
      : translate(left > 0 ? 'EXPIRED_AT' : 'REWARDS.EXPIRED_ON', { locale, t: formatDate(locale, expired, 'date') }),
  };
}

export const isShareable = ({ source, applyFor, used, expired }: Gift): boolean =>
  source === REWARD_SOURCE.SYSTEM &&
  Boolean(applyFor?.isAllUsers || applyFor?.isSharePublic) &&
  !used &&
  !isOver({ expired });

/** Whoever opens the link gets the gift, or the code where that is for everybody. */
export async function shareGift(
  { _id, title, content, image, promotionCode = '', applyFor }: Gift,
  { _id: userId, name }: User,
  locale: Locale,
  link: Partial<DeeplinkSetting> | undefined,
): Promise<void> {
  const [serviceId] = applyFor?.service ?? [];
  // Needs both the public flag and a code. A public gift without a code gets the personal link,
  // and so does one for all users that is not public.
  const isForAll = applyFor?.isSharePublic && promotionCode;
  // The personal form carries the gift's id and the sender's, the pair that takeFriendsGift works
  // with. The code form names the first service alone, and none if the list is empty.
  const query: Record<string, string> = isForAll
    ? { promotionCode, ...(serviceId && { serviceId }) }
    : { giftId: _id, userId };
  const params = new URLSearchParams(query).toString();
  let url: string;
  try {
    const socialTitle: Partial<Record<Locale, string>> = link?.socialTitle ?? {};
    url = await getShortLinkFirebaseShareGift({
      params,
      title: getTextWithLocale(socialTitle, locale),
      image,
      description: getTextWithLocale(content, locale),
    });
  } catch {
    // Without a link there is nothing to share, so the error is reported and the share step is not
    // reached.
    return handleError();
  }
  const isShared = await share({
    title: translate('REWARD_MESSAGE_SHARE_MESSAGE', { t: name }),
    subject: translate('REWARD_MESSAGE_SHARE_SUBJECT'),
    message: translate(isForAll ? 'DEEP_LINK_SHARE_CODE' : 'DEEP_LINK_SHARE_REWARD_CONTENT', {
      t: getTextWithLocale(title, locale),
      code: promotionCode,
    }),
    url,
  });
  if (isShared) await tell('SHARE_REWARD_SUCCESS');
}
