/*
 * Lays out the common page of the beauty screens: a sun at the back, a row of pictures on a sill,
 * and a white sheet with the content. The sun stays in place while the sill and the sheet scroll
 * over it. The constants below tie the two together, as the sun is placed by numbers and not by
 * the layout of the page.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { HalfSun } from '@/components/blocks/HalfSun';
import { Picture } from '@/components/images/Picture';
import { KeyboardAware } from '@/components/inputs/KeyboardAware';
import { BlockView, useInsets } from '@/components/layout/BlockView';
import { Screen, type ScreenFrameProps } from '@/components/layout/Screen';
import { HeaderIcon } from '@/components/layout/ScreenHeader';
import type { PictureName } from '@/lib/built/pictures';
import { SERVICES } from '@/lib/constants/services.ts';
import { go } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';

/**
 * Title, bar and testID are handed on to Screen as they come, so their types are taken from it.
 */
interface FrameProps extends Pick<ScreenFrameProps, 'title' | 'bar' | 'testID'> {
  /** What stands on the sheet at its left. */
  things: readonly PictureName[];
  children: ReactNode;
}

/**
 * Used to work out where the sill begins; it does not set the height of the header itself.
 */
const HEADER = 52;
/** Between the header and the sheet. */
const SILL = 61;
/**
 * The halo is taken off the sheet's top edge to place the sun. With a top inset of 47, 47 + 52 +
 * 61 - 71 = 89, and a box 71 high that starts there ends at 160, where the sheet begins.
 */
const SUN = { sun: 41, halo: 71 };

/** A white sheet that rises over the morning, and covers it as it is read. */
export function Frame({ things, children, title, bar, testID }: FrameProps) {
  const { t } = useTranslations();
  const { top } = useInsets();
  const about = () =>
    go('IntroServices', { serviceName: SERVICES.BEAUTY_CARE, isHideButton: true, entryPoint: 'ChooseServiceType' });
  // Order matters: later siblings are drawn on top, so the sun and the white half must come before
  // Screen, whose background is transparent to let them show. Screen's own scrolling is off
  // because KeyboardAware does it.
  return (
    <BlockView flex backgroundColor={THEME.COLOR.lightOrange}>
      <BlockView style={[styles.sun, { top: top + HEADER + SILL - SUN.halo }]}>
        <HalfSun {...SUN} />
      </BlockView>
      {/* Where the sheet springs back at its end. */}
      <BlockView style={styles.below} />
      <Screen
        title={title}
        backgroundColor="transparent"
        action={<HeaderIcon name="icInformation" label={t('STEP_2.ABOUT_SERVICE')} onPress={about} />}
        scroll={false}
        bar={bar}
        testID={testID}
      >
        <KeyboardAware showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
          <BlockView row height={SILL} gap={6} style={styles.sill}>
            {things.map((name) => (
              <Picture key={name} name={name} height={40} />
            ))}
            <BlockView flex />
            <Picture name="plant" height={52} />
          </BlockView>
          <BlockView style={styles.sheet}>{children}</BlockView>
        </KeyboardAware>
      </Screen>
    </BlockView>
  );
}

/**
 * Both page and sheet have flexGrow, so the white reaches the bottom under short content and still
 * grows past it with long content.
 */
const styles = StyleSheet.create({
  sun: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
  below: {
    position: 'absolute',
    top: '50%',
    left: 0,
    right: 0,
    bottom: 0,
    backgroundColor: THEME.COLOR.white,
  },
  page: { flexGrow: 1 },
  sill: { alignItems: 'flex-end', paddingHorizontal: 28 },
  sheet: {
    flexGrow: 1,
    gap: THEME.MARGIN.medium2,
    paddingTop: 12,
    paddingHorizontal: THEME.MARGIN.medium2,
    paddingBottom: THEME.MARGIN.large2,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: THEME.COLOR.white,
  },
});
