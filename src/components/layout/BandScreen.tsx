import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { THEME } from '@/lib/theme';
import { CText } from '../text/CText';
import { BlockView, useInsets } from './BlockView';
import { BottomView } from './boxes';
import { ScreenHeader } from './ScreenHeader';

interface BandScreenProps {
  title: string;
  question: string;
  /** Stands on the edge of the first card, at the right. */
  scene?: ReactNode;
  /** The first child is a card; it lies over the band. */
  children: ReactNode;
  footer?: ReactNode;
  /** In place of the usual bar at the lower edge. */
  bar?: ReactNode;
  testID?: string;
}

/** How far the first card reaches up into the band. */
const OVERLAP = 40;

/** A page that begins in the morning light: one question, and a card that answers it. */
export function BandScreen({ title, question, scene, children, footer, bar, testID }: BandScreenProps) {
  const { bottom } = useInsets();
  return (
    <BlockView flex role="main" backgroundColor={THEME.COLOR.white}>
      <BlockView inset="top" backgroundColor={THEME.COLOR.lightOrange}>
        <ScreenHeader title={title} />
      </BlockView>
      <ScrollView
        showsVerticalScrollIndicator={false}
        style={styles.fill}
        contentContainerStyle={{ paddingBottom: THEME.MARGIN.large2 + (footer || bar ? 0 : bottom) }}
        testID={testID}
      >
        <BlockView style={styles.band}>
          <CText bold role="heading" aria-level={2} size={THEME.FONT_SIZE.big} style={styles.question}>
            {question}
          </CText>
          <BlockView aria-hidden style={styles.scene}>
            {scene}
          </BlockView>
        </BlockView>
        <BlockView style={styles.page}>{children}</BlockView>
      </ScrollView>
      {bar ?? (footer && <BottomView>{footer}</BottomView>)}
    </BlockView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  band: {
    flexDirection: 'row',
    // Also above, where the list is pulled down beyond its top.
    marginTop: -400,
    paddingTop: 400,
    paddingBottom: OVERLAP,
    backgroundColor: THEME.COLOR.lightOrange,
  },
  question: {
    // Over the light of the scene.
    zIndex: 1,
    flex: 1,
    paddingLeft: THEME.MARGIN.medium2,
    paddingTop: THEME.MARGIN.small2,
    paddingBottom: THEME.MARGIN.large,
  },
  // The words may reach into its light.
  scene: { alignSelf: 'flex-end', marginLeft: -30, marginRight: THEME.MARGIN.medium2 },
  page: { marginTop: -OVERLAP, paddingHorizontal: THEME.MARGIN.medium2 },
});
