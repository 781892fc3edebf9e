/*
 * Covers the page with a dark veil, plays an animation and then lists the gifts that were drawn.
 * One flag, `isOpen`, switches from the animation to the list and never back. The parent decides
 * whether this is on screen, so closing only calls `onClose`, while pressing a gift or the lower
 * button navigates and leaves the box as it is.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Animation } from '@/components/images/Animation';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { ConfigHelpers } from '@/lib/device/build';
import { useReducedMotion } from '@/lib/device/motion';
import { go, useOnBack } from '@/lib/navigation';
import type { DrawnGift } from '@/lib/records/rewards.ts';
import { trackingBundleClick } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { GiftRow } from './MyRewardItem';

/**
 * Milliseconds, so the animation gets three seconds before the gifts appear.
 */
const SURPRISE = 3000;

interface OpenedBoxProps {
  gifts: readonly DrawnGift[];
  onClose: () => void;
}

/** The box opens over its page, and shows what was in it. */
export function OpenedBox({ gifts, onClose }: OpenedBoxProps) {
  const { t } = useTranslations();
  const { width } = useWindowDimensions();
  // The hook stands first because `||` skips its right side: the other way round, it would not run
  // during end-to-end tests.
  const isStill = useReducedMotion() || ConfigHelpers.isE2ETesting;
  // With reduced motion or under test the list is there from the first render. The timer still
  // runs then, but sets a value that is already true.
  const [isOpen, setOpen] = useState(isStill);
  useEffect(() => {
    const timer = setTimeout(() => setOpen(true), SURPRISE);
    // Clearing the timer keeps it from firing after the box has been removed.
    return () => clearTimeout(timer);
  }, []);
  // Its own button closes it, once it has been seen.
  useOnBack(() => {});

  // Only the id is passed, so the detail page loads the gift itself instead of relying on the
  // shorter record of the draw.
  const open = (_id: string) => {
    trackingBundleClick('ListRandomVoucher', 'ChooseCard');
    go('MyRewardsDetail', { data: { _id } });
  };
  const close = () => {
    trackingBundleClick('ListRandomVoucher', 'Close');
    onClose();
  };
  // In the list, `expiredAt` is taken out of each gift and given to the row as `expired`, the name
  // it knows. No row is marked ready for use, so each one offers to view the gift.
  return (
    <BlockView
      center
      role="dialog"
      aria-modal
      aria-label={t('TITLE_ALERT_SUCCESS_GIFT')}
      style={styles.veil}
      testID="openedBox"
    >
      {isOpen ? (
        <BlockView style={styles.card}>
          <BlockView horizontal gap={4} padding={{ horizontal: 16, top: 20, bottom: 12 }}>
            <Picture name="giftObject" height={64} />
            <CText bold center size={20} role="heading" aria-level={1}>
              {t('TITLE_ALERT_SUCCESS_GIFT')}
            </CText>
            <CText center color={THEME.COLOR.black3}>
              {t('SUB_TITLE_ALERT_SUCCESS_GIFT')}
            </CText>
          </BlockView>
          <ScrollView showsVerticalScrollIndicator={false} style={styles.list} contentContainerStyle={styles.gifts}>
            {gifts.map(({ expiredAt, ...gift }, index) => (
              <GiftRow
                key={gift._id}
                {...gift}
                expired={expiredAt}
                onPress={() => open(gift._id)}
                testID={`drawnGift_${index}`}
              />
            ))}
          </ScrollView>
          <BlockView gap={THEME.MARGIN.small2} padding={16}>
            <PrimaryButton type="secondary" title={t('CLOSE')} onPress={close} testID="btnCloseBox" />
            <PrimaryButton title={t('REWARDS.TO_MY_REWARDS')} onPress={() => go('MyRewards')} testID="btnMyRewards" />
          </BlockView>
        </BlockView>
      ) : (
        <>
          <Animation name="animConfetti" width={width} height={width} style={StyleSheet.absoluteFill} />
          <Animation name="animReceivedGift" width={240} height={240} />
        </>
      )}
    </BlockView>
  );
}

/**
 * The card grows to at most 80% of the veil, 640 of 800. `flexGrow: 0` keeps the list as short as
 * its content when there are few gifts; with many it shrinks and scrolls, and the buttons below
 * stay in view.
 */
const styles = StyleSheet.create({
  veil: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, backgroundColor: 'rgba(0,0,0,0.65)' },
  card: {
    alignSelf: 'stretch',
    maxHeight: '80%',
    marginHorizontal: THEME.MARGIN.medium2,
    borderRadius: THEME.BORDER_RADIUS_MEDIUM,
    backgroundColor: THEME.BG_COLOR,
  },
  list: { flexGrow: 0 },
  gifts: { gap: 12, paddingHorizontal: 16, paddingVertical: 4 },
});
