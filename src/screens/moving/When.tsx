/*
 * Asks for the time of the move, offers a cleaning for either home and takes a note for the
 * movers. Both pickers hand their new date to one thunk, which works out what it would do to the
 * cleanings already ordered before anything is stored. If one of them would shift, the customer
 * sees the new times and has to agree; otherwise the date goes straight into the booking. The same
 * row component draws the cleanings on the screen and in that dialog.
 */
import { StyleSheet } from 'react-native';
import { FactLine, factValue } from '@/components/booking/confirm/FactLine';
import { DatePicker } from '@/components/booking/DatePicker';
import { NotePostTask, useDraftNote } from '@/components/booking/NotePostTask';
import { PriceIncreasePostTask } from '@/components/booking/PriceIncrease';
import { Question } from '@/components/booking/Question';
import { TimePicker } from '@/components/booking/TimePicker';
import { Touchable } from '@/components/buttons/Touchable';
import { DateWithGMT } from '@/components/choices/ZonedTexts';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { LIMIT_DATE_HOME_MOVING } from '@/lib/constants/serviceOptions.ts';
import { DateTimeHelpers, TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import { ask } from '@/lib/dialogs/dialogs';
import { go } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { isSameText } from '@/lib/tools/objects';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { setDateTime } from '@/state/booking/booking';
import { leadTimeOf } from '@/state/booking/visit';
import { type AppThunk, useAppDispatch, useAppSelector } from '@/state/store';
import { cleaningOf, HOMES, homeOf, isOrdered, type Which } from './slice';

const LABELS = { old: 'MOVING.CLEANING_OLD_HOME_DATE', new: 'MOVING.CLEANING_NEW_HOME_DATE' } as const;

interface CleaningRowProps {
  which: Which;
  /** In place of the start that is booked. */
  date?: string;
  /**
   * Without it the row is only there to be read: the icon for adding or editing is left out.
   */
  onPress?: () => void;
}

/** The cleaning of one home: when it is done, or the way to add it. */
function CleaningRow({ which, date, onPress }: CleaningRowProps) {
  const { t, locale } = useTranslations();
  // cleaningOf builds a new object on each call. Compared by reference, it would differ after
  // every change in the store and redraw the row, hence the comparison of its own.
  const cleaning = useAppSelector((state) => cleaningOf(state, which), isSameText);
  // A cleaning that is wanted but has no size yet still counts as missing, so the row keeps its
  // plus sign and shows no time.
  const isThere = isOrdered(cleaning);
  return (
    <Touchable
      onPress={onPress ?? null}
      style={[styles.cleaning, isThere && styles.chosen]}
      testID={`cleaning_${which}`}
    >
      <BlockView row horizontal gap={12}>
        <Icon name="broom" size={24} color={THEME.PRIMARY_COLOR} />
        <CText flex bold>
          {t(LABELS[which])}
        </CText>
        {onPress ? <Icon bold name={isThere ? 'icNote' : 'icPlus2'} size={18} color={THEME.SECONDARY_COLOR} /> : null}
      </BlockView>
      {isThere ? (
        <BlockView gap={4} style={styles.facts}>
          {which === 'new' && cleaning.area ? (
            <FactLine label={t('MOVING.AREA')} value={getTextWithLocale(cleaning.area.text, locale)} />
          ) : null}
          <FactLine label={t('TIME')}>
            <DateWithGMT
              {...factValue}
              date={date ?? cleaning.date}
              timezone={cleaning.hours.timezone}
              typeFormat={TypeFormatDate.DateTimeFullWithDay}
            />
          </FactLine>
        </BlockView>
      ) : null}
    </Touchable>
  );
}

/** With another time, cleanings may have to wait longer: whoever has ordered some sees first until when. */
const changeTime =
  (date: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Read once, so that the old and the new times below are worked out from the same state.
    const state = getState();
    // Picking the same moment again must neither ask nor store anything.
    if (DateTimeHelpers.checkIsSame({ firstDate: date, secondDate: state.postTask.date })) return;
    // A copy in which only the start of the move differs. cleaningOf takes the state as an
    // argument, so it can tell the later times while the store still holds the old ones.
    const later = { ...state, postTask: { ...state.postTask, date } };
    // Only ordered cleanings whose start really changes are listed. With a wait of 2 hours, a move
    // put from 10:00 to 11:00 takes a cleaning from 12:00 to 13:00. One for which the customer
    // chose a day well after the move keeps its date and is not mentioned.
    const moved = HOMES.filter(
      (which) => isOrdered(cleaningOf(state, which)) && cleaningOf(state, which).date !== cleaningOf(later, which).date,
    );
    if (moved.length > 0) {
      // The rows in the dialog read the store, which has the old date until the answer is there;
      // that is why the later one is passed to them.
      const answer = await ask(
        'MOVING.DES_CONFIRM_CHANGE_TIME_MOVING',
        { back: 'ANSWER.KEEP', change: { text: 'ANSWER.CHANGE', testID: 'confirmChangeTimeMoving' } },
        {
          title: 'MOVING.CONFIRM_CHANGE_TIME_MOVING',
          content: (
            <BlockView gap={8}>
              {moved.map((which) => (
                <CleaningRow key={which} which={which} date={cleaningOf(later, which).date} />
              ))}
            </BlockView>
          ),
        },
      );
      // Whatever is not a clear yes leaves the booking as it was, and the pickers go on showing
      // the stored date.
      if (answer !== 'change') return;
    }
    // Cleaning times are not written here: they are derived from this date whenever they are read.
    dispatch(setDateTime(date));
  };

/** When the movers come, which home is cleaned, and what they should know. */
export function When() {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const { date, price } = useAppSelector((state) => state.postTask);
  // The move starts at the old home, so its clock is the one for both pickers.
  const timezone = useAppSelector((state) => homeOf(state, 'old').timezone);
  const settings = useAppSelector(AppSelector.settings);
  const note = useDraftNote();
  const minPostTaskTime = useAppSelector(leadTimeOf);
  // Shared by both pickers, as each of them changes the same full date. The lead time is spread
  // last, so that it replaces the one in the general settings.
  const picker = {
    value: date,
    onChange: (next: string) => dispatch(changeTime(next)),
    timezone,
    settingSystem: { settingSystem: { ...settings?.settingSystem, minPostTaskTime } },
  };
  return (
    <>
      <Question isFirst title={t('MOVING.WHEN')}>
        <DatePicker {...picker} noShowTitle limitDate={LIMIT_DATE_HOME_MOVING} />
        <TimePicker {...picker} title={t('MOVING.TIME_MOVING')} />
      </Question>
      <PriceIncreasePostTask price={price} />
      <Question title={t('MOVING.MORE_SERVICES')}>
        {HOMES.map((which) => (
          <CleaningRow
            key={which}
            which={which}
            onPress={() => go('MoreServicesHomeMoving', { isNew: which === 'new' })}
          />
        ))}
        <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3}>
          {t('MOVING.CLEANING_APART')}
        </CText>
      </Question>
      <NotePostTask {...note} />
    </>
  );
}

const styles = StyleSheet.create({
  cleaning: {
    minHeight: 56,
    justifyContent: 'center',
    paddingHorizontal: 14,
    paddingVertical: 12,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.BORDER_RADIUS_MS,
    backgroundColor: THEME.COLOR.grey3,
  },
  chosen: { borderColor: THEME.PRIMARY_COLOR, backgroundColor: THEME.COLOR.lightOrange2 },
  facts: { marginTop: 12, paddingTop: 12, borderTopWidth: 1, borderTopColor: THEME.BORDER_COLOR },
});
