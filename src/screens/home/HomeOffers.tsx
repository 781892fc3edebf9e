import { StyleSheet, useWindowDimensions } from 'react-native';
import { Parts } from '@/components/blocks/Parts';
import { BlockView } from '@/components/layout/BlockView';
import { THEME } from '@/lib/theme';
import { BannerCarousel } from './BannerCarousel';
import { GameButton } from './GameButton';
import { PrivacyNote } from './PrivacyNote';
import { RewardOffers } from './RewardOffers';
import { SupportChatButton } from './SupportChatButton';
import { DISC } from './Swinging';
import { TetRow } from './TetRow';

/** What stands below the services, loaded after they can be pressed. */
export default function HomeOffers() {
  const edge = Math.round(useWindowDimensions().width * 0.05);
  return (
    <Parts>
      <TetRow />
      <BannerCarousel />
      <BlockView row gap={8} style={[styles.besideDots, { marginRight: edge }]}>
        <SupportChatButton />
        <GameButton />
      </BlockView>
      <RewardOffers />
      <PrivacyNote />
    </Parts>
  );
}

const styles = StyleSheet.create({
  // Takes no room of its own: it reaches up to the dots of the banners, and down to the next heading.
  besideDots: { alignSelf: 'flex-end', height: DISC, marginTop: -DISC, marginBottom: -THEME.MARGIN.medium2 },
});
