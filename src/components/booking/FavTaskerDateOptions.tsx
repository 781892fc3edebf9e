/*
 * Lists the starts offered to a favourite tasker on one card, each with its number, day and hour,
 * and below the card a button to change them. The list belongs to the parent, while the store
 * tells how long the job takes and whether the service has its customers choose the end. In that
 * case each option also shows the estimated arrival.
 */
import { Fragment } from 'react';
import { StyleSheet } from 'react-native';
import { PostTaskHelpers } from '@/lib/dates/bookingDates';
import { TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import type { DateChoice } from '@/lib/records/booking.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { PostTaskSelector } from '@/state/booking/booking';
import { serviceRow } from '@/state/booking/services';
import { visitOf } from '@/state/booking/visit';
import { useAppSelector } from '@/state/store';
import { Touchable } from '../buttons/Touchable';
import { DateWithGMT } from '../choices/ZonedTexts';
import { BlockView } from '../layout/BlockView';
import { Card } from '../layout/boxes';
import { CText } from '../text/CText';
import { FactDivider, FactLine, factValue } from './confirm/FactLine';
import './dateOptionTexts';
import { EstimatedTime } from './EstimatedTime';

interface FavTaskerDateOptionsProps {
  scheduleSelected?: readonly DateChoice[];
  /** Of the city where the job is done. */
  timezone?: string;
  /**
   * Called by the button below the card; the options are not edited here.
   */
  onChangeSchedule: () => unknown;
}

/** The times from which a favourite tasker may choose. */
export function FavTaskerDateOptions({ scheduleSelected = [], timezone, onChangeSchedule }: FavTaskerDateOptionsProps) {
  const { t } = useTranslations();
  // True where the chosen time is the end of the job. A service without a row or a third step
  // counts as chosen by its start.
  const isChosenByEnd = useAppSelector(
    (state) => serviceRow(PostTaskSelector.service(state).name)?.step3?.isChosenByEnd,
  );
  // In hours. It is subtracted where the end was chosen: an option at 11:00 with a duration of 3
  // shows 08:00 as the arrival.
  const duration = useAppSelector((state) => visitOf(state).duration);
  // Stands after the hooks, which React needs to run in the same order on every render.
  if (scheduleSelected.length === 0) return null;
  return (
    <BlockView>
      <Card style={styles.card}>
        {scheduleSelected.map(({ date }, index) => {
          // Shared by the day line and the hour line, so both read the same moment in the same
          // timezone. The date also serves as the React key, so the options need distinct dates.
          const zoned = { ...factValue, date, timezone };
          return (
            <Fragment key={date}>
              {index > 0 ? <FactDivider /> : null}
              <CText bold color={THEME.PRIMARY_COLOR}>
                {t('FAV_TASKER.OPTION_TIME', { stt: index + 1 })}
              </CText>
              <FactLine label={t('COUNTDOWN_DAY')}>
                <DateWithGMT {...zoned} typeFormat={TypeFormatDate.DateFullWithDay} />
              </FactLine>
              <FactLine label={t('COUNTDOWN_HOUR')}>
                <DateWithGMT {...zoned} typeFormat={TypeFormatDate.TimeHourMinute} />
              </FactLine>
              {isChosenByEnd ? (
                <EstimatedTime
                  isShow
                  arrivalTime={PostTaskHelpers.addHours(timezone, date, -duration)}
                  timezone={timezone}
                />
              ) : null}
            </Fragment>
          );
        })}
      </Card>
      <Touchable onPress={onChangeSchedule} style={styles.change} testID="btnChangeDateOptions">
        <CText bold color={THEME.SECONDARY_COLOR}>
          {t('FAV_TASKER.CHANGE_OPTION_TIME')}
        </CText>
      </Touchable>
    </BlockView>
  );
}

const styles = StyleSheet.create({
  card: { padding: THEME.MARGIN.medium2, gap: THEME.MARGIN.tiny3 },
  change: { alignSelf: 'flex-end', justifyContent: 'center', minHeight: 44 },
});
