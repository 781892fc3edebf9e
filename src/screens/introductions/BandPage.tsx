/*
 * Frames an introduction with a fixed top and a scrolling body. A coloured band lies behind the
 * back button and the picture; the children scroll beneath them, while the footer stays in place
 * at the bottom. IntroTet and ServiceIntro both fill this frame, and ServiceIntro's other layout
 * borrows TEXTS for the same padding.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { WayBack } from '@/components/buttons/WayBack';
import { Picture } from '@/components/images/Picture';
import { BlockView, useInsets } from '@/components/layout/BlockView';
import { BottomView } from '@/components/layout/boxes';
import { THEME } from '@/lib/theme';
import type { Intro } from './table';

const EDGE = THEME.MARGIN.medium2;
const BAND = { overlap: 150, top: 80 };

/** Around what an introduction says. */
export const TEXTS = { paddingHorizontal: EDGE, paddingTop: 30, paddingBottom: 28 };

export interface PageProps extends Pick<Intro, 'picture' | 'look'> {
  footer: ReactNode;
  children: ReactNode;
}

/** The wide picture lies half on the colour of the home tab, the texts scroll below it. */
export function BandPage({ picture, footer, children }: Omit<PageProps, 'look'>) {
  const { width } = useWindowDimensions();
  const insets = useInsets();
  // An inset of 20 leaves the 80 in force, while one of 59 gives 92; the band is then 230 or 242
  // high. The back button is placed from the same number, so the two move together.
  const top = Math.max(BAND.top, insets.top + 33);
  return (
    <BlockView flex role="main" backgroundColor={THEME.COLOR.white}>
      <BlockView style={[styles.band, { height: top + BAND.overlap }]} />
      <WayBack style={{ marginTop: top - 38, marginBottom: -6 }} />
      <BlockView style={styles.picture}>
        <Picture name={picture} fit="cover" width={width - 2 * EDGE} height={width / 2 - EDGE} />
      </BlockView>
      <ScrollView contentContainerStyle={TEXTS}>{children}</ScrollView>
      <BottomView>{footer}</BottomView>
    </BlockView>
  );
}

const styles = StyleSheet.create({
  band: { position: 'absolute', top: 0, left: 0, right: 0, backgroundColor: THEME.COLOR.lightOrange },
  picture: { marginHorizontal: EDGE, borderRadius: THEME.BORDER_RADIUS_MS, overflow: 'hidden' },
});
