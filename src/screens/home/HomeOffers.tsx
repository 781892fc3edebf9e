import { Parts } from '@/components/blocks/Parts';
import { BannerCarousel } from './BannerCarousel';
import { PrivacyNote } from './PrivacyNote';
import { RewardOffers } from './RewardOffers';
import { TetRow } from './TetRow';

/** What stands below the services, loaded after they can be pressed. */
export default function HomeOffers() {
  return (
    <Parts>
      <TetRow />
      <BannerCarousel />
      <RewardOffers />
      <PrivacyNote />
    </Parts>
  );
}
