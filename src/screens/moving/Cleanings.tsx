/*
 * Lets the customer add a cleaning for either home of a move, one tab per home. The screen itself
 * holds just the chosen tab; the cleanings live in the store, where a Scene reads its own through
 * cleaningOf and writes back through setCleaning, chooseArea and changeHome. A Scene first offers
 * the cleaning and, once it is wanted, asks for the details. The Done button goes back only when
 * no wanted cleaning fails isOrdered, and otherwise turns to the tab that needs an answer.
 */
import './texts';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Note } from '@/components/blocks/CustomWarning';
import { DatePicker } from '@/components/booking/DatePicker';
import { NOTE_LENGTH } from '@/components/booking/NotePostTask';
import { Question } from '@/components/booking/Question';
import { TimePicker } from '@/components/booking/TimePicker';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Picture } from '@/components/images/Picture';
import { AreaInput } from '@/components/inputs/AreaInput';
import { KeyboardAware } from '@/components/inputs/KeyboardAware';
import { Needed } from '@/components/inputs/needs';
import { Grid } from '@/components/layout/Grid';
import { Middle } from '@/components/layout/Middle';
import { Screen } from '@/components/layout/Screen';
import { TopTabs } from '@/components/layout/TopTabs';
import { CText } from '@/components/text/CText';
import { LIMIT_DATE_HOME_MOVING } from '@/lib/constants/serviceOptions.ts';
import { DateTimeHelpers } from '@/lib/dates/dateTimeHelpers';
import { AnimationHelpers } from '@/lib/device/device';
import { goBack, type ScreenProps, useWayBack } from '@/lib/navigation';
import { THEME } from '@/lib/theme';
import { isSameText } from '@/lib/tools/objects';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { reportClick } from '@/state/booking/serviceClicks';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { Answer } from './Answer';
import { changeHome, chooseArea, cleaningOf, cleaningStart, homeOf, isOrdered, setCleaning, type Which } from './slice';
import { cleaningsInfo } from './steps';

/**
 * Looked up by Which, so a home added to that type needs its words here as well.
 */
const WORDS = {
  old: {
    about: 'MOVING.DES_CLEAN_OLD',
    add: 'MOVING.ADD_CLEAN_OLD',
    remove: 'MOVING.CANCEL_OLD_CLEAN',
  },
  new: {
    about: 'MOVING.DES_CLEAN_NEW',
    add: 'MOVING.ADD_CLEAN_NEW',
    remove: 'MOVING.CANCEL_NEW_CLEAN',
  },
} as const;

function Scene({ which }: { which: Which }) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  // Until area is set, neither time nor note is asked. The size question is drawn for the new home
  // alone; the old one's is asked in HomeStep.
  const { isWanted, area, date, note, hours } = useAppSelector((state) => cleaningOf(state, which), isSameText);
  // The sizes offered for the kind of home already chosen. With no kind yet this is undefined, and
  // the cleaning is not offered.
  const areas = useAppSelector((state) => homeOf(state, which).kind?.type);
  const words = WORDS[which];
  const want = (isOn: boolean) => {
    AnimationHelpers.runLayoutAnimation();
    dispatch(setCleaning(which, isOn));
  };
  if (!isWanted) {
    // By its size it is known who cleans it.
    const isOffered = Boolean(areas?.length);
    return (
      <Middle style={styles.empty}>
        <Picture name="imgMovingCleaning" width={180} />
        <CText center>{t(isOffered ? words.about : 'CONTENT_NOT_SUPPORT_CITY')}</CText>
        {isOffered ? (
          <PrimaryButton
            type="outline"
            title={t(words.add)}
            onPress={() => want(true)}
            style={styles.wide}
            testID={which === 'new' ? 'addNewCleanBtn' : 'addOldCleanBtn'}
          />
        ) : null}
      </Middle>
    );
  }
  const { timezone } = hours;
  // A picked time goes through cleaningStart with the same hours before it is stored, so the store
  // gets its result and not the raw pick.
  const change = (next: string) => dispatch(changeHome(which, { date: cleaningStart(hours, next) }));
  // Called without a picked time, this gives the first day of the date picker and, on that day,
  // the lowest time.
  const first = cleaningStart(hours);
  // Compared in the timezone of the hours, not the phone's, since near midnight the two can be on
  // different days. On the first day the time picker begins at first, on later days at
  // limits.from.
  const isFirstDay = DateTimeHelpers.checkIsSame({ firstDate: first, secondDate: date, timezone, unit: 'day' });
  // A moment on the chosen day at a full hour. Only the leading digits are read, so '08:30' would
  // give 8 o'clock; without a clock the fallback counts, 0 for the lower end and 23 for the upper.
  const at = (clock: string | undefined, otherwise: number) =>
    DateTimeHelpers.toDateTz({ date, timezone })
      .startOf('day')
      .hour(clock ? Number.parseInt(clock, 10) : otherwise);
  const picker = { value: date, timezone, onChange: change };
  return (
    <KeyboardAware contentContainerStyle={styles.scene}>
      {which === 'new' ? (
        <Question isFirst title={t('MOVING.AREA_QUESTION')}>
          <Needed text={!area && t('CHOICE_IS_REQUIRED')}>
            <Grid columns={2} role="radiogroup" aria-label={t('MOVING.AREA_QUESTION')}>
              {areas?.map((one) => (
                <Answer
                  key={one.name}
                  title={getTextWithLocale(one.text, locale)}
                  note={one.description && getTextWithLocale(one.description, locale)}
                  isChosen={one.name === area?.name}
                  onPress={() => dispatch(chooseArea('new', one))}
                  testID={`cleaningArea_${one.name}`}
                />
              ))}
            </Grid>
          </Needed>
        </Question>
      ) : null}
      {area ? (
        <>
          <Question isFirst={which === 'old'} title={t('MOVING.SELECT_TIME')}>
            <DatePicker {...picker} noShowTitle startDate={first} limitDate={LIMIT_DATE_HOME_MOVING} />
            <Note content={t('MOVING.TIME_IDEAL', { hour: hours.after })} />
            <TimePicker
              {...picker}
              isDisabledMinimumTime
              minTime={isFirstDay ? first : at(hours.limits?.from, 0)}
              maxTime={at(hours.limits?.to, 23)}
            />
          </Question>
          <Question title={t('NOTES')}>
            <AreaInput
              value={note}
              onChangeText={(text) => dispatch(changeHome(which, { taskNote: text }))}
              placeholder={t('DISINFECTION_SERVICE_NOTE_CONTENT')}
              aria-label={t('NOTES')}
              maxLength={NOTE_LENGTH}
              testID={`cleaningNote_${which}`}
            />
          </Question>
        </>
      ) : null}
      <PrimaryButton type="text" title={t(words.remove)} onPress={() => want(false)} testID={`cancelClean_${which}`} />
    </KeyboardAware>
  );
}

const TABS = [
  { name: 'old', label: 'MOVING.PLACE_TO_MOVE' },
  { name: 'new', label: 'MOVING.PLACE_TO_MOVE_TO' },
] as const;

/** A cleaning before the old home is handed over, and one before the new home fills. */
export default function MoreServicesHomeMovingScreen({ route: { params } }: ScreenProps<'MoreServicesHomeMoving'>) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  // The isNew param decides the starting tab only; a later change of the params does not move it.
  const [chosen, choose] = useState<Which>(params?.isNew ? 'new' : 'old');
  // The first tab, old before new, whose cleaning is wanted but not complete. The find returns an
  // entry of the constant TABS, so the selector gives the same reference until the answer changes.
  const open = useAppSelector((state) =>
    TABS.find(({ name }) => {
      const cleaning = cleaningOf(state, name);
      return cleaning.isWanted && !isOrdered(cleaning);
    }),
  );
  // The thunk reads the state when it runs, so the report has the cleanings as they are then
  // rather than as last drawn.
  useWayBack(() =>
    dispatch((_dispatch, getState) => dispatch(reportClick('AdditionalServices', 'Back', cleaningsInfo(getState())))),
  );
  return (
    <Screen
      title={t('MOVING.MORE_SERVICES')}
      scroll={false}
      footer={
        <PrimaryButton
          isSubmit
          title={t('MOVING.DONE')}
          onPress={() => (open ? choose(open.name) : goBack())}
          testID="btnDoneCleanings"
        />
      }
    >
      <TopTabs tabs={TABS} chosen={chosen} onChoose={choose} isSpread>
        {(name) => <Scene which={name} />}
      </TopTabs>
    </Screen>
  );
}

const styles = StyleSheet.create({
  scene: {
    gap: THEME.MARGIN.large3,
    paddingHorizontal: THEME.MARGIN.medium2,
    paddingVertical: THEME.MARGIN.large2,
  },
  empty: { justifyContent: 'flex-start', gap: THEME.MARGIN.large2, padding: THEME.MARGIN.large3 },
  wide: { alignSelf: 'stretch' },
});
