/*
 * Builds a customer's invitation link and opens sharing with it. `inviteFriends` reports the
 * click, fetches the link's address from the remote config and puts the code and the reward into
 * the message.
 */
import { getRemoteConfigSetting } from '@/lib/backend/secureConfig';
import type { Locale } from '@/lib/constants/countries.ts';
import { ToastHelpers } from '@/lib/dialogs/holders';
import type { User } from '@/lib/records/account.ts';
import type { Settings } from '@/lib/records/foundation.ts';
import { trackingCleverTapButtonShareRefrralClicked } from '@/lib/reports/trackers';
import { getCurrency, writeMoney } from '@/lib/tools/money';
import { encodeBase58 } from '@/lib/tools/textHelpers';
import { translate } from '@/lib/translations';
import { share, sharesByCopying } from '@/platform/sharing';

/** The page that such links lead to reads the code and the language from the end. */
export const writeInvitationLink = (address: string, code: string, locale: Locale): string =>
  `${address}aR${encodeBase58(code)}${locale.charAt(0).toLowerCase()}`;

/** Hands the customer's code to whatever they write to friends with. */
export async function inviteFriends(
  { phone, referralCode }: User,
  settings: Settings | null,
  locale: Locale,
): Promise<void> {
  // Comes before the check below, so a click is counted even when nothing can be shared.
  trackingCleverTapButtonShareRefrralClicked({ phone, referralCode });
  const { URL_DEEP_LINK } = await getRemoteConfigSetting();
  // Without a code or an address there is no link to build, so it ends quietly.
  if (!referralCode || !URL_DEEP_LINK) return;
  // A missing referral value is written as 0.
  const worth = writeMoney(settings?.settingSystem?.referralValue ?? 0, getCurrency(settings, 1));
  const head = translate('INVITE_ASKER_TEXT_HEAD');
  const isShared = await share({
    title: head,
    subject: head,
    message: `${head} ${referralCode} ${translate('INVITE_ASKER_TEXT_TAIL', { t: worth })}`,
    url: writeInvitationLink(URL_DEEP_LINK, referralCode, locale),
  });
  // The hint is only for platforms that share by copying, and only after success.
  if (isShared && sharesByCopying()) ToastHelpers.show({ message: translate('REFERRAL.COPIED_TO_SEND') });
}
