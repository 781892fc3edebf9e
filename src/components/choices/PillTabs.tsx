/*
 * Draws a swipeable row of pill-shaped tabs and marks the one whose name equals `chosen`. It keeps
 * no state: a press hands the whole tab to the caller, and the mark moves once the caller passes
 * the new name.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { THEME } from '@/lib/theme';
import { Touchable } from '../buttons/Touchable';
import { CText } from '../text/CText';

interface PillTabsProps<Tab extends { name: string; title: string }> {
  /**
   * Names must be unique, as they serve as React keys and test ids and decide which tab is marked.
   */
  tabs: readonly Tab[];
  /**
   * A name that is not among the tabs leaves all of them unmarked.
   */
  chosen: string;
  /**
   * Also called for the tab that is already chosen.
   */
  onChoose: (tab: Tab) => void;
}

/** Kinds of one thing, beside each other; those that don't fit come with a swipe. From edge to edge of the screen. */
export const PillTabs = <Tab extends { name: string; title: string }>({
  tabs,
  chosen,
  onChoose,
}: PillTabsProps<Tab>) => (
  <ScrollView
    horizontal
    role="tablist"
    showsHorizontalScrollIndicator={false}
    style={styles.tabs}
    contentContainerStyle={styles.row}
  >
    {tabs.map((tab) => {
      const isChosen = tab.name === chosen;
      return (
        <Touchable
          key={tab.name}
          role="tab"
          aria-selected={isChosen}
          onPress={() => onChoose(tab)}
          testID={tab.name}
          style={[styles.tab, isChosen && styles.chosen]}
        >
          <CText
            bold={isChosen}
            size={THEME.FONT_SIZE.medium2}
            color={isChosen ? THEME.COLOR.white : THEME.COLOR.black}
          >
            {tab.title}
          </CText>
        </Touchable>
      );
    })}
  </ScrollView>
);

/**
 * The negative margin undoes a side margin of the same size around the row, and the padding inside
 * puts the first tab back in line with the content.
 */
const styles = StyleSheet.create({
  tabs: { flexGrow: 0, marginHorizontal: -THEME.MARGIN.medium2 },
  row: { gap: 8, paddingHorizontal: THEME.MARGIN.medium2 },
  tab: {
    // The row cuts off what lies around it.
    outlineOffset: -2,
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: THEME.MARGIN.medium2,
    borderRadius: THEME.BORDER_RADIUS_XXL,
    backgroundColor: THEME.BORDER_COLOR,
  },
  chosen: { backgroundColor: THEME.PRIMARY_COLOR },
});
