/*
 * Builds the props of a share button. Pressing it first makes a short link whose preview carries
 * the pack's name, content and thumbnail, then hands the name, a message and the link to the
 * platform.
 */
import type { IconButtonProps } from '@/components/buttons/IconButton';
import { handleError } from '@/lib/dialogs/errors';
import { ToastHelpers } from '@/lib/dialogs/holders';
import type { ComboVoucher, UserComboVoucher } from '@/lib/records/rewards.ts';
import { getShortLinkFirebaseShareGift } from '@/lib/shortLinks';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { share, sharesByCopying } from '@/platform/sharing';

/** Tells a friend of a pack; the link leads to the app. */
export function useSharing({ title, content, thumbnail }: ComboVoucher | UserComboVoucher): IconButtonProps {
  const { t, locale } = useTranslations();
  const name = getTextWithLocale(title, locale);
  const onPress = async () => {
    let url: string;
    try {
      const preview = { title: name, description: getTextWithLocale(content, locale), image: thumbnail };
      url = await getShortLinkFirebaseShareGift({ params: '', ...preview });
    } catch {
      // Returns before share is reached, since url has no value when the link could not be made.
      return handleError();
    }
    const isShared = await share({ title: name, subject: name, message: t('VOUCHERS.TELL', { t: name }), url });
    // Confirms only where sharing works by copying, and only if it went through.
    if (isShared && sharesByCopying()) ToastHelpers.show({ message: t('LABEL_COPY') });
  };
  return { name: 'share-network', label: t('VOUCHERS.SHARE'), onPress, testID: 'btnSharePackage' };
}
