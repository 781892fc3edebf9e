/*
 * Lays out a complaint page: a banner that scrolls away, a bar that takes over the title, and a
 * card with the content pulled up over the banner's foot. The sizes in the banner derive from one
 * height, so the picture, the object on it and the card keep their places on every width.
 */
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { FastImage } from '@/components/images/FastImage';
import { Picture } from '@/components/images/Picture';
import { KeyboardAware } from '@/components/inputs/KeyboardAware';
import { BlockView, useInsets } from '@/components/layout/BlockView';
import { PictureBar, usePicture } from '@/components/layout/PictureBar';
import type { Task } from '@/lib/records/task.ts';
import { isCleaningService } from '@/lib/rules/serviceRules';
import { THEME } from '@/lib/theme';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';

/** Where in the banner the card begins. */
const FOOT = 155 / 195;

/** What the work was about, with a plaster; a broom stands beside the sun, not before it. */
function Banner({ service, height }: { service: Task['service']; height: number }) {
  // Without a service, or with one that isn't in the list, there is no icon and the banner stands
  // alone.
  const icon = useAppSelector(AppSelector.services).find(({ _id }) => _id === service?._id)?.icon;
  const hasBroom = isCleaningService(service?.name);
  // The measures below are meant for a banner 195 high. At a height of 160 the scale is about
  // 0.82, and the icon of 110 by 84 becomes about 90 by 69.
  const scale = height / 195;
  return (
    <BlockView aria-hidden>
      <Picture name={hasBroom ? 'complaintBannerBroom' : 'complaintBanner'} height={height} />
      {icon && !hasBroom ? (
        <BlockView horizontal style={[styles.object, { bottom: height * (1 - FOOT) }]}>
          <FastImage source={{ uri: icon }} resizeMode="contain" style={{ width: 110 * scale, height: 84 * scale }} />
          <Picture name="plaster" width={48 * scale} style={styles.plaster} />
        </BlockView>
      ) : null}
    </BlockView>
  );
}

interface ComplaintPageProps {
  service: Task['service'];
  /** Of the bar, once the banner is scrolled away. */
  title: string;
  /**
   * Laid in the card one below the other, with the card's gap between them.
   */
  children: ReactNode;
}

/** A card before the half sun. */
export function ComplaintPage({ service, title, children }: ComplaintPageProps) {
  const { width } = useWindowDimensions();
  const { bottom } = useInsets();
  const { isGone, onScroll } = usePicture();
  // Half the width, but 215 at most: 390 gives 195, and a tablet of 800 gives 215. At 195 the
  // card's margin is 195 * (155 / 195 - 1) = -40, so it covers the last 40 of the banner. The
  // object is placed 40 above the banner's bottom and so stands on the card's upper edge.
  const height = Math.min(width, 430) / 2;
  return (
    <BlockView flex role="main" backgroundColor={THEME.BG_COLOR}>
      <PictureBar isGone={isGone} title={title} />
      <KeyboardAware
        bounces={false}
        onScroll={onScroll}
        contentContainerStyle={{ paddingBottom: bottom + THEME.MARGIN.large2 }}
      >
        <Banner service={service} height={height} />
        <BlockView style={[styles.card, { marginTop: height * (FOOT - 1) }]}>{children}</BlockView>
      </KeyboardAware>
    </BlockView>
  );
}

const styles = StyleSheet.create({
  object: { position: 'absolute', left: 0, right: 0 },
  plaster: { position: 'absolute', top: 0, marginLeft: -40 },
  card: {
    marginHorizontal: THEME.MARGIN.medium2,
    padding: THEME.MARGIN.medium2,
    paddingTop: THEME.MARGIN.large,
    gap: THEME.MARGIN.large,
    borderRadius: THEME.BORDER_RADIUS_MEDIUM,
    backgroundColor: THEME.COLOR.white,
    ...THEME.SHADOW,
  },
});
