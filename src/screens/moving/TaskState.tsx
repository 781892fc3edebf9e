/*
 * Shows the step that a running move has reached, as a bordered row with an icon, the step's title
 * and, where there are steps to list, a button that leads on to them. All of it is read from the
 * task's move details; nothing is kept or changed here.
 */
import { StyleSheet } from 'react-native';
import { PillButton } from '@/components/buttons/PillButton';
import { Icon } from '@/components/images/Icon';
import { BlockView, MOST_OF_ROW } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { ICON_MOVING_STEP_IN_PROGRESS } from '@/lib/constants/serviceOptions.ts';
import { go } from '@/lib/navigation';
import type { Task } from '@/lib/records/task.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';

/** What the movers do now. */
export default function TaskState({ task: { detailHomeMoving: move } }: { task: Task }) {
  const { t, locale } = useTranslations();
  // The empty list stands in for steps that are undefined, so that the length can be read below.
  const { stepInProgress: now, homeMovingProcess = [] } = move ?? {};
  // Before the first step is set there is nothing to tell, and the whole box stays away.
  if (!now) return null;
  // The table is searched by the step's key. A step that it doesn't list leaves the circle empty,
  // while its title is still written.
  const icon = ICON_MOVING_STEP_IN_PROGRESS.find(({ step }) => step === now.step)?.icon;
  return (
    <BlockView row horizontal jBetween gap={12} style={styles.box} testID="stepInProgress">
      <BlockView center round={44} backgroundColor={THEME.PRIMARY_COLOR}>
        {icon ? <Icon name={icon} size={24} color={THEME.COLOR.white} /> : null}
      </BlockView>
      <BlockView flex style={MOST_OF_ROW}>
        <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3}>
          {t('MOVING.STEP_IN_PROGRESS')}
        </CText>
        <CText bold size={THEME.FONT_SIZE.medium2}>
          {getTextWithLocale(now.title, locale)}
        </CText>
      </BlockView>
      {homeMovingProcess.length > 0 ? (
        <PillButton
          title={t('MOVING.TRACK_PROGRESS')}
          onPress={() => go('HomeMovingProgress', { homeMovingProcess })}
          testID="trackProgressBtn"
        />
      ) : null}
    </BlockView>
  );
}

const styles = StyleSheet.create({
  box: {
    padding: 12,
    borderWidth: 1,
    borderColor: THEME.PRIMARY_COLOR,
    borderRadius: THEME.BORDER_RADIUS_MS,
    backgroundColor: THEME.COLOR.white,
  },
});
