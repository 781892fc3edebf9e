/*
 * Loads a flash sale and a list of deals independently and shows each in a carousel of its own.
 * When the sale ends, its carousel asks for the sale again, and the new answer replaces the old
 * one through the hook.
 */
import { useWindowDimensions } from 'react-native';
import { getRewardsFlashSaleService, getSpecialIncentive } from '@/api/rewards';
import { CarouselRewards } from '@/components/rewards/CarouselRewards';
import { useOffered } from '@/lib/backend/loaded';
import { go } from '@/lib/navigation';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { kept } from '@/state/kept';
import { RewardsPlaceholder } from './OffersPlaceholder';

/**
 * Wrapped once per module, so each render hands the hooks the same loader.
 */
const getSale = kept('flashSale', getRewardsFlashSaleService);
const getDeals = kept('deals', getSpecialIncentive);

/** What points buy for less at the moment. Nothing while there is nothing. */
export function RewardOffers() {
  const { t, locale } = useTranslations();
  const edge = Math.round(useWindowDimensions().width * 0.05);
  const { data: sale, load, hasFailed } = useOffered(getSale);
  const { data: deals = [] } = useOffered(getDeals);
  const { type, rewards = [], endDate: saleEndDate } = sale ?? {};
  const title = getTextWithLocale(sale?.text, locale);
  // Waits only while the sale is open and there is nothing else to show. Deals that arrive first,
  // or a failed sale, end the placeholder.
  if (sale === undefined && !hasFailed && !deals.length) return <RewardsPlaceholder />;
  return (
    <>
      <CarouselRewards
        name="FLASH_SALE"
        title={title}
        edge={edge}
        rewards={rewards}
        type={type}
        saleEndDate={saleEndDate}
        onSaleEnd={() => void load()}
        onSeeMore={() => go('AllRewards', { type, title, saleEndDate })}
      />
      <CarouselRewards
        name="Deals"
        title={t('DEALS')}
        edge={edge}
        rewards={deals}
        onSeeMore={() => go('UserRewards')}
      />
    </>
  );
}
