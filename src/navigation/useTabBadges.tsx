/*
 * Picks from the store what two of the tab icons carry at their corner. The badges are built once,
 * outside the hook, so a render merely chooses among them; `false` draws nothing.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Badge } from '@/components/choices/Badge';
import { BlockView } from '@/components/layout/BlockView';
import { LazyPart } from '@/components/loaded/LazyPart';
import { CText } from '@/components/text/CText';
import type { TabName } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { useAppSelector } from '@/state/store';

const loadNews = () => import('@/screens/chat/IfNews');

const styles = StyleSheet.create({
  dot: {
    position: 'absolute',
    top: -2,
    right: -5,
    width: 12,
    height: 12,
    borderRadius: 6,
    borderWidth: 1.5,
    borderColor: THEME.COLOR.white,
    backgroundColor: THEME.COLOR.red,
  },
  letter: {
    width: 16,
    height: 16,
    top: -4,
    right: -8,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
});

const dot = <Badge badgeStyle={styles.dot} testID="badgeTabMessage" />;
const news = <LazyPart load={loadNews} failed={null} content={dot} />;
/**
 * The later style wins: the letter takes its size, place and rounding from `styles.letter`, 16
 * wide instead of 12, and keeps the border, colour and absolute position of the dot.
 */
const letter = (
  <BlockView style={[styles.dot, styles.letter]}>
    <CText bold size={10} color={THEME.COLOR.white}>
      N
    </CText>
  </BlockView>
);

/** What stands at the corner of a tab's icon. */
export function useTabBadges(): Partial<Record<TabName, ReactNode>> {
  const hasMessages = useAppSelector(({ app }) => app.badgeTabNotificationMessage > 0);
  const isAccountNew = useAppSelector(({ app }) => app.isShowBageTabAccount);
  // The inbox is asked once the start is over.
  const hasStarted = useAppSelector(({ app }) => Boolean(app.settings));
  // Unread messages go first: with a count of 3 the plain dot shows and `IfNews` is not needed.
  // With 0 it is up to `news`, and before the settings are there nothing shows.
  return { Tab_Notification: hasMessages ? dot : hasStarted && news, Tab_Account: isAccountNew && letter };
}
