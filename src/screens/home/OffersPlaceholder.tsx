/*
 * Holds the room for banners and rewards with shimmering cards, so that the page moves little when
 * they arrive. The two placeholders are exported singly as well, since each section can still be
 * waiting after the other has come.
 */
import { useWindowDimensions } from 'react-native';
import { Shimmer } from '@/components/blocks/Shimmer';
import { BlockView } from '@/components/layout/BlockView';
import { THEME } from '@/lib/theme';
import { DISC } from './Swinging';

const GAP = THEME.MARGIN.small3;

/** Two cards of a row, of which the second goes on beyond the window. */
function Cards({ part, ratio, radius }: { part: number; ratio: number; radius: number }) {
  // With a window of 400 and a part of 0.85 a card is 340 wide and starts at 20. The second begins
  // beyond 360, so only a strip of it shows before the row is clipped.
  const window = useWindowDimensions().width;
  const width = Math.round(window * part);
  return (
    <BlockView row gap={GAP} overflow="hidden" style={{ paddingLeft: Math.round(window * 0.05) }}>
      {[0, 1].map((card) => (
        <Shimmer key={card} width={width} height={Math.round(width * ratio)} radius={radius} />
      ))}
    </BlockView>
  );
}

/**
 * The bottom margin includes DISC, the height of the button row that HomeOffers pulls up beside
 * the dots.
 */
export const BannerPlaceholder = () => (
  <BlockView margin={{ top: THEME.MARGIN.large, bottom: DISC + THEME.MARGIN.tiny2 }}>
    <Cards part={0.85} ratio={0.5} radius={THEME.BORDER_RADIUS_MS} />
  </BlockView>
);

export function RewardsPlaceholder() {
  const edge = Math.round(useWindowDimensions().width * 0.05);
  return (
    <BlockView gap={GAP} margin={{ top: THEME.MARGIN.large2 }}>
      <Shimmer width={140} height={18} style={{ marginVertical: GAP, marginLeft: edge }} />
      <Cards part={0.75} ratio={0.86} radius={THEME.BORDER_RADIUS_MS} />
    </BlockView>
  );
}

/** What stands below the services, as long as it is on its way. */
export const OffersPlaceholder = () => (
  <>
    <BannerPlaceholder />
    <RewardsPlaceholder />
  </>
);
