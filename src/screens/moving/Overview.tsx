/*
 * Sums up the move in sections, with a way back to the step where the answers were given. The move
 * comes from describeMove and is turned into lines by the helpers from facts, while date and note
 * come straight from the booking. Nothing is edited here: the edit button sets the step in the
 * store, and the screen around this summary shows that step instead.
 */
import { StyleSheet } from 'react-native';
import { FactLine } from '@/components/booking/confirm/FactLine';
import { ProcessButton } from '@/components/booking/ProcessButton';
import { read } from '@/components/booking/reading';
import { IconButton } from '@/components/buttons/IconButton';
import { BlockView } from '@/components/layout/BlockView';
import { Card } from '@/components/layout/boxes';
import { CText } from '@/components/text/CText';
import type { HomeMovingStep } from '@/lib/constants/serviceOptions.ts';
import type { ServiceClicks } from '@/lib/reports/table';
import { THEME } from '@/lib/theme';
import { isSameText } from '@/lib/tools/objects';
import { useTranslations } from '@/lib/translations';
import { reportClick } from '@/state/booking/serviceClicks';
import type { Fact } from '@/state/booking/services';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { furnitureFacts, homeFacts, timeFacts } from './facts';
import { describeMove, openStep } from './slice';

interface SectionProps {
  title: string;
  step: HomeMovingStep;
  /**
   * Names the click that is reported and also ends the test id, as in editMoving_EditWorkingTime.
   */
  action: keyof ServiceClicks['OverviewHomeMoving'];
  /** The address of a home. */
  place?: { text?: string; testID: string };
  /**
   * A null stands for a line that doesn't apply and is skipped. Labels serve as keys, so they must
   * differ within a section.
   */
  facts: readonly (Fact | null)[];
}

/** What was said in a step, and the way back to it. */
function Section({ title, step, action, place, facts }: SectionProps) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const edit = () => {
    // Reported first, as opening the step takes this section off the screen.
    dispatch(reportClick('OverviewHomeMoving', action));
    dispatch(openStep(step));
  };
  return (
    <Card style={styles.card}>
      <BlockView row horizontal jBetween>
        <CText bold flex role="heading" size={THEME.FONT_SIZE.medium2} color={THEME.PRIMARY_COLOR}>
          {title}
        </CText>
        <IconButton
          name="icNote"
          size={20}
          color={THEME.SECONDARY_COLOR}
          label={`${t('EDIT')}: ${title}`}
          onPress={edit}
          style={styles.edit}
          testID={`editMoving_${action}`}
        />
      </BlockView>
      {place ? (
        <CText bold testID={place.testID}>
          {place.text}
        </CText>
      ) : null}
      {facts.map((fact) => fact && <FactLine key={fact.label} {...fact} />)}
    </Card>
  );
}

/** All of the move before it is paid. */
export function Overview() {
  const { t } = useTranslations();
  // The second argument is the equality test of the selector: as long as it finds the old and the
  // new description the same, a freshly built object causes no new render.
  const move = useAppSelector((state) => describeMove(state)?.detailHomeMoving, isSameText);
  const { date, note } = useAppSelector((state) => state.postTask);
  // Nothing is drawn while there is no description of the move. This return has to stay below the
  // hooks.
  if (!move) return null;
  // The second home is called fresh because new is a reserved word. Either home may be absent,
  // hence the optional access to its address below.
  const { oldHomeDetail: old, newHomeDetail: fresh, furniture } = move;
  // A note made of blanks alone trims to nothing and so adds no line.
  const text = note.trim();
  // Passes text keys, not translated texts, to read.
  const openProgress = () =>
    read({
      title: 'MOVING.PROGRESS_SUB_TITLE',
      texts: ['MOVING.PROGRESS_DESCRIPTION_1', 'MOVING.PROGRESS_DESCRIPTION_2', 'MOVING.PROGRESS_DESCRIPTION_3'],
    });
  // Step numbers are written out, not counted, because the furniture section can be missing:
  // without it the sections lead to steps 1, 2 and 4. They must follow the order of the steps if
  // that ever changes.
  return (
    <BlockView gap={THEME.MARGIN.medium2} testID="OverviewHomeMoving">
      <Section
        title={t('MOVING.PLACE_TO_MOVE')}
        step={1}
        action="EditCurrentLocation"
        place={{ text: old?.addressDetail.address, testID: 'shortAddressTxtOldHomeDetail' }}
        facts={homeFacts(old, 'homeTypeTxtOldHomeDetail')}
      />
      <Section
        title={t('MOVING.PLACE_TO_MOVE_TO')}
        step={2}
        action="EditNewLocation"
        place={{ text: fresh?.addressDetail.address, testID: 'shortAddressTxtNewHomeDetail' }}
        facts={homeFacts(fresh, 'homeTypeTxtNewHomeDetail')}
      />
      {furniture ? (
        <Section
          title={t('MOVING.LABEL_OVER_FURNITURE')}
          step={3}
          action="EditOversizedFurniture"
          facts={furnitureFacts(move)}
        />
      ) : null}
      <Section
        title={t('MOVING.WHEN_TITLE')}
        step={4}
        action="EditWorkingTime"
        facts={[
          ...timeFacts(date, move, ['overviewTimeMoving', 'overviewCleaningOld', 'overviewCleaningNew']),
          text ? { label: t('NOTES'), value: text, isQuoted: true } : null,
        ]}
      />
      <ProcessButton label={t('MOVING.PROGRESS_SUB_TITLE')} onPress={openProgress} />
    </BlockView>
  );
}

/**
 * The negative margins let the button reach 12 units into the space above, below and to the right,
 * so its touch area doesn't make the title row that much taller.
 */
const styles = StyleSheet.create({
  card: { gap: THEME.MARGIN.tiny3, padding: THEME.MARGIN.medium2 },
  edit: { marginVertical: -12, marginRight: -12 },
});
