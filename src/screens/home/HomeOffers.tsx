import { BannerCarousel } from './BannerCarousel';
import { PrivacyNote } from './PrivacyNote';

/** What stands below the services, loaded after they can be pressed. */
export default function HomeOffers() {
  return (
    <>
      <BannerCarousel />
      <PrivacyNote />
    </>
  );
}
