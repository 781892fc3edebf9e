/*
 * Shows secret boxes in a carousel and opens the one that is pressed. The press arrives as an
 * index, is turned back into its voucher, and goes through the exported opening step, which
 * reports the click first and then navigates with the whole voucher.
 */
import { OfferCarousel } from '@/components/rewards/CarouselRewards';
import { offerOfBox } from '@/components/rewards/offer';
import { go } from '@/lib/navigation';
import type { BundleVoucher } from '@/lib/records/rewards.ts';
import { trackingBundleClick } from '@/lib/reports/trackers';
import { getTextWithLocale, useTranslations } from '@/lib/translations';

/** Opens a secret box, from wherever it is listed. */
export function openBox(item: BundleVoucher, screenName: 'zuRewards' | 'ListBundle'): void {
  const { type: voucherType, title, exchange } = item;
  const info = { voucherType, packageName: getTextWithLocale(title), cost: exchange?.requiredPoint };
  trackingBundleClick(screenName, 'ChooseCard', info);
  go('BundleVoucherDetail', { item });
}

/** Packages whose content is a surprise. */
export function ListSecretBox({ boxes }: { boxes: readonly BundleVoucher[] }) {
  const { t } = useTranslations();
  return (
    <OfferCarousel
      name="SecretBox"
      title={t('BUNDLE_VOUCHER_TITLE')}
      offers={boxes.map(offerOfBox)}
      onOpen={(index) => {
        // The carousel hands back a position only, so the offers must keep the order of `boxes`; a
        // position without a box opens nothing.
        const box = boxes[index];
        if (box) openBox(box, 'zuRewards');
      }}
      onSeeMore={() => go('ListFilterBundleVoucher')}
    />
  );
}
