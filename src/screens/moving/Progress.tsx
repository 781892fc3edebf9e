/*
 * Draws the progress of a move as a vertical line of steps, from the list that the route
 * parameters bring along. It loads nothing and reads no store, so it shows the state as it was
 * when the screen was opened with those parameters. Two constant tables add the looks: one is
 * searched by status for colours and chip text, the other by step for the icon.
 */
import './texts';
import { StyleSheet } from 'react-native';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { CText } from '@/components/text/CText';
import { ICON_MOVING_STEP_IN_PROGRESS, LIST_MOVING_STEP_IN_PROGRESS } from '@/lib/constants/serviceOptions.ts';
import type { ScreenProps } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import type { PlainKey } from '@/texts/types';

const SIDE = 44;

/** How far a move has come, step by step. */
export default function HomeMovingProgressScreen({ route: { params } }: ScreenProps<'HomeMovingProgress'>) {
  const { t, locale } = useTranslations();
  // Drawn in the order given, without sorting. The step is the key of its row, so it must not
  // occur twice.
  const { homeMovingProcess: steps } = params;
  return (
    <Screen title={t('MOVING.PROGRESS')}>
      {steps.map(({ step, status = 'PENDING', title, description }, index) => {
        // A step that has no status counts as PENDING. One that the table doesn't know finds
        // nothing, and the row is then drawn without the status colours and chip.
        const look = LIST_MOVING_STEP_IN_PROGRESS.find((one) => one.status === status);
        // With no match the circle stays empty, but the row is still drawn.
        const icon = ICON_MOVING_STEP_IN_PROGRESS.find((one) => one.step === step)?.icon;
        // The line below a circle leads to the next step, so the last row has none. Its colour
        // depends on the step above it: if the second is COMPLETED and the third is not, the line
        // between them already has the colour of a finished one.
        const isLast = index === steps.length - 1;
        return (
          <BlockView key={step} row gap={THEME.MARGIN.medium2}>
            <BlockView horizontal>
              <BlockView center round={SIDE} backgroundColor={look?.backgroundIconColor}>
                {icon ? <Icon name={icon} size={24} color={look?.color} /> : null}
              </BlockView>
              {isLast ? null : (
                <BlockView
                  flex
                  width={2}
                  backgroundColor={status === 'COMPLETED' ? THEME.SECONDARY_COLOR : THEME.BORDER_COLOR}
                />
              )}
            </BlockView>
            <BlockView flex gap={4} style={styles.words}>
              <BlockView row horizontal gap={8}>
                <CText bold flex size={THEME.FONT_SIZE.medium2} color={status === 'PENDING' ? undefined : look?.color}>
                  {getTextWithLocale(title, locale)}
                </CText>
                {look?.textStatus ? (
                  <CText
                    bold
                    size={THEME.FONT_SIZE.small}
                    color={look.color}
                    style={[styles.chip, { backgroundColor: look.backgroundColor }]}
                  >
                    {t(look.textStatus as PlainKey)}
                  </CText>
                ) : null}
              </BlockView>
              <CText color={THEME.COLOR.black3}>{getTextWithLocale(description, locale)}</CText>
            </BlockView>
          </BlockView>
        );
      })}
    </Screen>
  );
}

/**
 * The top padding of 10 is what a 24 high icon leaves above itself in a circle of 44, so the title
 * starts level with the icon. The bottom padding also stretches the line beside it. A text on iOS
 * needs the hidden overflow for its background to follow the rounded corners.
 */
const styles = StyleSheet.create({
  words: { paddingTop: 10, paddingBottom: THEME.MARGIN.large2 },
  chip: { paddingHorizontal: 10, paddingVertical: 4, borderRadius: 12, overflow: 'hidden' },
});
