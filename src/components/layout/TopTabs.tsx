/*
 * Draws a row of tabs above a stack of pages, and leaves it to the caller to hold which tab is
 * chosen. A tap calls `onChoose` directly; a pull goes through `usePages`, which calls it on
 * release if the pull was far or fast enough. The new `chosen` then comes back as a prop and moves
 * the row. Only the chosen page and the neighbour that `usePages` names are mounted, so a page
 * loses its local state once it is neither.
 */
import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { isTextLarge } from '@/lib/device/device';
import { THEME } from '@/lib/theme';
import { type TextKey, useTranslations } from '@/lib/translations';
import { Touchable } from '../buttons/Touchable';
import { Badge } from '../choices/Badge';
import { CText } from '../text/CText';
import { BlockView } from './BlockView';
import { usePages } from './usePages';

export interface TopTab<Name extends string> {
  /**
   * Must be unique in `tabs`: it is the React key of both the tab and its page, and `chosen` is
   * matched against it.
   */
  name: Name;
  label: TextKey;
  /** How much is chosen there. */
  count?: number;
  /** Something there has not been seen yet. */
  hasNews?: boolean;
  /**
   * Falls back to `name`. The dot adds `News` to it, so `offers` gives `offersNews`.
   */
  testID?: string;
}

interface TopTabsProps<Name extends string> {
  tabs: readonly TopTab<Name>[];
  chosen: Name;
  /**
   * The caller must answer by changing `chosen`; otherwise a pulled row jumps back once it has
   * settled.
   */
  onChoose: (name: Name) => void;
  /** Their names share the width. */
  isSpread?: boolean;
  /**
   * Also called for a neighbour that is not chosen, while it is being pulled in or is sliding out.
   */
  children: (name: Name) => ReactNode;
}

/** Lists beside each other under one title: by a tap on their names, or by pulling the next one in. */
export function TopTabs<Name extends string>({ tabs, chosen, onChoose, isSpread, children }: TopTabsProps<Name>) {
  const { t } = useTranslations();
  // -1 when `chosen` is not among the tabs; then no page counts as the chosen one.
  const place = tabs.findIndex(({ name }) => name === chosen);
  const { neighbour, setWidth, panHandlers, offsetOf } = usePages({
    count: tabs.length,
    place,
    // With a width of 400 and place 1, a slow pull of -250 passes half the width, so `next` is 2.
    onChoose: (next) => tabs[next] && onChoose(tabs[next].name),
  });
  return (
    <BlockView flex>
      <BlockView row wrap jBetween={isSpread} role="tablist" style={[styles.bar, isSpread && styles.spread]}>
        {tabs.map(({ name, label, count = 0, hasNews, testID = name }) => {
          const isChosen = name === chosen;
          return (
            <Touchable
              key={name}
              role="tab"
              aria-selected={isChosen}
              onPress={() => onChoose(name)}
              testID={testID}
              style={[
                styles.tab,
                isSpread && tabs.length === 2 && styles.half,
                isChosen && styles.chosen,
                hasNews && styles.withNews,
              ]}
            >
              <CText bold={isChosen} color={isChosen ? THEME.COLOR.black : THEME.COLOR.black3}>
                {t(label)}
              </CText>
              {count > 0 ? <Badge value={count} badgeStyle={styles.count} /> : null}
              {hasNews ? <Badge badgeStyle={styles.news} testID={`${testID}News`} /> : null}
            </Touchable>
          );
        })}
      </BlockView>
      <View
        {...panHandlers}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        style={[styles.fill, styles.pages]}
      >
        {tabs.map(({ name }, index) =>
          index === place || index === neighbour ? (
            <Animated.View
              key={name}
              {...(index !== place && { 'aria-hidden': true, pointerEvents: 'none' as const })}
              style={[StyleSheet.absoluteFill, { transform: [{ translateX: offsetOf(index) }] }]}
            >
              {children(name)}
            </Animated.View>
          ) : null,
        )}
      </View>
    </BlockView>
  );
}

/**
 * Each tab keeps a transparent lower border, so choosing it changes a colour and not its height.
 */
const styles = StyleSheet.create({
  bar: {
    columnGap: THEME.MARGIN.large,
    paddingHorizontal: THEME.MARGIN.medium2,
    borderBottomWidth: 1,
    borderBottomColor: THEME.BORDER_COLOR,
    backgroundColor: THEME.COLOR.white,
  },
  spread: { columnGap: 4 },
  tab: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    minHeight: 50,
    borderBottomWidth: 3,
    borderBottomColor: 'transparent',
  },
  half: { flexGrow: 1, flexBasis: isTextLarge() ? 'auto' : 0, justifyContent: 'center' },
  // Room for its dot.
  withNews: { marginRight: 11 },
  count: { backgroundColor: THEME.PRIMARY_COLOR },
  news: { position: 'absolute', top: 13, right: -12, width: 8, height: 8 },
  chosen: { borderBottomColor: THEME.PRIMARY_COLOR },
  fill: { flex: 1 },
  pages: { overflow: 'hidden' },
});
