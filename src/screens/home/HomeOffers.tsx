import { BannerCarousel } from './BannerCarousel';
import { PrivacyNote } from './PrivacyNote';
import { TetRow } from './TetRow';

/** What stands below the services, loaded after they can be pressed. */
export default function HomeOffers() {
  return (
    <>
      <TetRow />
      <BannerCarousel />
      <PrivacyNote />
    </>
  );
}
