/*
 * Shows the working process of the service being booked as a row of tabs, with the work of one
 * step in a card below. The only state is the index of the pressed tab. One step is derived from
 * it, and this both marks the tab and fills the card, so the two always agree.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { Card } from '@/components/layout/boxes';
import { CText } from '@/components/text/CText';
import type { WorkingProcessStep } from '@/lib/records/services.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { PostTaskSelector } from '@/state/booking';
import { useAppSelector } from '@/state/store';

/**
 * Receives all fields of a step as props, but needs only its list of work.
 */
function Scene({ workToDo }: WorkingProcessStep) {
  const { locale } = useTranslations();
  const { height } = useWindowDimensions();
  // The card takes at most half of the window, 400 of 800, and a longer list scrolls inside it. On
  // Android, nestedScrollEnabled is what allows this within another scroll view.
  return (
    <Card style={[styles.card, { maxHeight: Math.round(height / 2) }]}>
      <ScrollView nestedScrollEnabled showsVerticalScrollIndicator={false}>
        {workToDo.map((line, index) => (
          <BlockView key={getTextWithLocale(line)} row gap={12} style={[styles.line, index > 0 && styles.divided]}>
            <Icon name="icStar" size={20} />
            <CText flex>{getTextWithLocale(line, locale)}</CText>
          </BlockView>
        ))}
      </ScrollView>
    </Card>
  );
}

/** What is done in each room. */
export function WorkingProcess() {
  const { t, locale } = useTranslations();
  const { workingProcessV2 } = useAppSelector(PostTaskSelector.service);
  const [selected, select] = useState(0);
  // A service without a process gives an empty list, and then not even the heading is drawn.
  const steps = workingProcessV2?.detail ?? [];
  // The index stays when the service changes. If the tab at index 4 was pressed and the new
  // process has 3 steps, nothing is found there and the first step is shown instead.
  const shown = steps[selected] ?? steps[0];
  if (!shown) return null;
  return (
    <BlockView gap={THEME.MARGIN.small3}>
      <CText bold role="heading" size={THEME.FONT_SIZE.large}>
        {t('WORKING_PROCESS')}
      </CText>
      <ScrollView
        horizontal
        role="tablist"
        showsHorizontalScrollIndicator={false}
        style={styles.tabs}
        contentContainerStyle={styles.row}
      >
        {steps.map((step, index) => {
          // The step is compared, not the index. After falling back to the first step, selected
          // may still be 4, and no tab would be marked if that were asked.
          const isShown = step === shown;
          return (
            <Touchable
              key={step.name}
              role="tab"
              aria-selected={isShown}
              onPress={() => select(index)}
              testID={step.name}
              style={[styles.tab, isShown && styles.chosen]}
            >
              <CText
                bold={isShown}
                size={THEME.FONT_SIZE.medium2}
                color={isShown ? THEME.COLOR.white : THEME.COLOR.black}
              >
                {getTextWithLocale(step.text, locale)}
              </CText>
            </Touchable>
          );
        })}
      </ScrollView>
      <Scene {...shown} />
    </BlockView>
  );
}

/**
 * The negative margin lets the tabs scroll to the very edges of the screen's padding, and the
 * padding of the row moves the first tab back in line with the heading. Without flexGrow 0 the
 * horizontal scroll view could take up spare height. The line between two pieces of work is the
 * top border of the lower one, which is why the first has none.
 */
const styles = StyleSheet.create({
  tabs: { flexGrow: 0, marginHorizontal: -THEME.MARGIN.medium2 },
  row: { gap: 8, paddingHorizontal: THEME.MARGIN.medium2 },
  tab: {
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: THEME.MARGIN.medium2,
    borderRadius: THEME.BORDER_RADIUS_XXL,
    backgroundColor: THEME.BORDER_COLOR,
  },
  chosen: { backgroundColor: THEME.PRIMARY_COLOR },
  card: { paddingVertical: 4, paddingHorizontal: THEME.MARGIN.medium },
  line: { paddingVertical: THEME.MARGIN.small3 },
  divided: { borderTopWidth: 1, borderTopColor: THEME.BORDER_COLOR },
});
