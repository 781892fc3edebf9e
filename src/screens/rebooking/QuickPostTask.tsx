/*
 * Offers an earlier job for booking once more. On mount the screen hands the task from the route
 * to `bookAgain` and waits: a truthy answer shows the job, a falsy one or an error shows that it
 * can't be booked. From then on the rows display the booking draft in the store, not the task, and
 * the pencils change that draft. The start is picked on another screen, the length in a dialog,
 * and further changes are made on `PostTaskStep2`, which takes this screen's place.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { BookTaskButton } from '@/components/booking/confirm/BookTaskButton';
import { fitStart } from '@/components/booking/confirm/checkStart';
import { FactLine } from '@/components/booking/confirm/FactLine';
import { useFacts } from '@/components/booking/confirm/JobFacts';
import { PaymentMethodStep4 } from '@/components/booking/confirm/PaymentMethodStep4';
import { JobTerms } from '@/components/booking/confirm/PolicyBox';
import { useBookTask } from '@/components/booking/confirm/useBookTask';
import { NotBookable } from '@/components/booking/NotBookable';
import { Touchable } from '@/components/buttons/Touchable';
import { DateWithGMT, HoursWithGMT } from '@/components/choices/ZonedTexts';
import { Icon } from '@/components/images/Icon';
import { Picture } from '@/components/images/Picture';
import { BandScreen } from '@/components/layout/BandScreen';
import { BlockView } from '@/components/layout/BlockView';
import { cardStyle } from '@/components/layout/boxes';
import { ScreenPlaceholder } from '@/components/layout/ScreenPlaceholder';
import { LazyPart } from '@/components/loaded/LazyPart';
import { LocationPostTask } from '@/components/locations/LocationPostTask';
import { CText } from '@/components/text/CText';
import type { IconName } from '@/lib/built/icons';
import { TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import { ask } from '@/lib/dialogs/dialogs';
import { go, replaceWith, type ScreenProps } from '@/lib/navigation';
import type { Task } from '@/lib/records/task.ts';
import { trackingServiceView } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { bookAgain } from '@/state/booking/bookAgain';
import { PostTaskSelector, setDateTime, setDuration } from '@/state/booking/booking';
import { moveDraftToTile } from '@/state/booking/otherDrafts';
import { reportClick } from '@/state/booking/serviceClicks';
import { serviceRow } from '@/state/booking/services';
import { useAppDispatch, useAppSelector } from '@/state/store';
import '@/components/tasks/rebookingTexts';

interface WhenProps {
  icon: IconName;
  label: string;
  children: React.ReactNode;
  /**
   * Typed as returning `unknown` so that plain and async handlers both fit; the row makes no use
   * of the result.
   */
  onChange: () => unknown;
  testID: string;
}

/** What is new each time. */
const When = ({ icon, label, children, onChange, testID }: WhenProps) => {
  // The pencil has no text of its own, so its spoken label joins the word for changing with the
  // row's label. Without the second part both pencils would sound the same.
  const { t } = useTranslations();
  return (
    <BlockView row horizontal gap={THEME.MARGIN.small3} style={styles.when}>
      <Icon name={icon} size={24} color={THEME.PRIMARY_COLOR} />
      <BlockView flex>
        <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3}>
          {label}
        </CText>
        {children}
      </BlockView>
      <Touchable
        onPress={onChange}
        aria-label={`${t('ANSWER.CHANGE')}: ${label}`}
        style={styles.pencil}
        testID={testID}
      >
        <BlockView center round={36} backgroundColor={THEME.COLOR.lightOrange2}>
          <Icon name="pencil-simple" size={18} />
        </BlockView>
      </Touchable>
    </BlockView>
  );
};

/**
 * Spread into the day and the hours alike, so that the two rows keep one text style.
 */
const value = { bold: true, size: THEME.FONT_SIZE.medium2 } as const;

/** The widest that leaves the question its two lines. */
const SCENE = { share: 0.53, width: 214 };

function Again({ task }: { task: Task }) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  // Needed for the picture: a window 375 wide gives 0.53 × 375, about 199, while from about 404
  // upwards the cap of 214 holds.
  const { width } = useWindowDimensions();
  const book = useBookTask({ isRebooking: true });
  // Read from the draft, so a new start or length shows up as soon as it is dispatched.
  const { service, date, duration, note } = useAppSelector((state) => state.postTask);
  const timezone = useAppSelector(PostTaskSelector.timezone);
  // May be undefined when the service has no row, hence the optional chaining wherever it is used.
  const row = serviceRow(service?.name);
  const facts = useFacts(row?.step4?.facts);
  // Loads the chooser of lengths. Where a service has none, the pencil beside the hours opens the
  // choice of a start instead.
  const lengths = row?.rebooking?.lengths;
  const report = (action: 'ChangeWorkingTime' | 'ChangeDuration' | 'MoreChange') =>
    dispatch(reportClick('QuickPostTask', action));

  const changeStart = () => {
    report('ChangeWorkingTime');
    // Travels along in the route params, so the other screen can write the chosen start into the
    // draft without knowing about it.
    const callback = (dateTime: string) => dispatch(setDateTime(dateTime));
    go('QuickPostTaskChangeDateTime', { dateTime: date ?? '', timezone, callback });
  };
  const changeLength = async () => {
    if (!lengths) return;
    report('ChangeDuration');
    // `choose` goes to the loaded part as its `onChange`, so the number picked there is what `ask`
    // resolves with.
    const hours = await ask<number>('HOW_LONG', (choose) => (
      <LazyPart load={lengths} task={task} duration={duration} onChange={choose} />
    ));
    // Without an answer the draft keeps its length, and the start is not looked at again.
    if (!hours) return;
    dispatch(setDuration(hours));
    // Has to come after `setDuration`: it takes no arguments and so depends on what the draft
    // holds by now. With a limit of 21:00, a job at 19:00 made 4 hours long would end at 23:00, so
    // its start moves to 17:00.
    await dispatch(fitStart());
  };
  // The draft is moved first, so that it is this job that stays behind the service's tile; merely
  // leaving the screen keeps the draft that was there before. Replacing the screen, rather than
  // adding one, means that going back from step 2 doesn't return here.
  const changeMore = () => {
    report('MoreChange');
    dispatch(moveDraftToTile());
    replaceWith('PostTaskStep2', { entryPoint: 'QuickPostTask' });
  };
  return (
    <BandScreen
      title={t('REBOOKING')}
      question={t('QUICK_POST_TASK.QUESTION')}
      scene={<Picture name="imgBookAgain" width={Math.min(SCENE.width, SCENE.share * width)} />}
      bar={<BookTaskButton onPress={book} />}
      testID="scrollQuickPostTask"
    >
      <BlockView style={styles.card}>
        <When icon="calendar-blank" label={t('WOKING_DAY')} onChange={changeStart} testID="changeDate">
          <DateWithGMT
            {...value}
            date={date}
            timezone={timezone}
            typeFormat={TypeFormatDate.DateFullWithDay}
            testID="workingDay"
          />
        </When>
        <When
          icon="icClock"
          label={t('WORK_IN')}
          onChange={lengths ? changeLength : changeStart}
          testID="changeDuration"
        >
          <HoursWithGMT {...value} date={date} timezone={timezone} duration={duration} testID="duration" />
        </When>
        <BlockView gap={THEME.MARGIN.tiny3} style={styles.facts}>
          {facts.map((fact) => (
            <FactLine key={fact.label} {...fact} />
          ))}
          {note ? <FactLine isQuoted label={t('STEP_4.NOTE')} value={note} testID="taskNote" /> : null}
        </BlockView>
        <Touchable onPress={changeMore} style={styles.more} testID="changeAdvance">
          <CText bold color={THEME.SECONDARY_COLOR}>
            {t('CHANGE_ADVANCE')}
          </CText>
          <Icon bold name="caret-right" size={16} color={THEME.SECONDARY_COLOR} />
        </Touchable>
      </BlockView>
      <BlockView gap={THEME.MARGIN.large2} padding={{ top: THEME.MARGIN.large2 }}>
        <PaymentMethodStep4 hasOffers={false} />
        <BlockView>
          <LocationPostTask />
        </BlockView>
        <JobTerms {...row?.step4} />
      </BlockView>
    </BandScreen>
  );
}

/** A job that was done before, once more: on the same weekday, at the same hour, in one tap. */
export default function QuickPostTaskScreen({ route: { params } }: ScreenProps<'QuickPostTask'>) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const { payload: task, entryPoint } = params;
  // Has three states: undefined while `bookAgain` is running, then true or false.
  const [isOffered, setOffered] = useState<boolean>();

  // An effect event sees the current params without making them dependencies of the effect.
  // Tracking gets the entry point as it came, perhaps undefined, while the draft falls back to
  // this screen's name.
  const begin = useEffectEvent(() => {
    trackingServiceView({ serviceName: task.service?.name }, { screenName: 'QuickPostTask', entryPoint });
    // The second handler turns a rejection into false; without it the placeholder would stay for
    // good.
    return dispatch(bookAgain(task, entryPoint ?? 'QuickPostTask')).then(setOffered, () => setOffered(false));
  });
  // Runs on mount only, as a second run would start the draft over. `void` drops the promise,
  // because React takes what an effect returns for its cleanup function.
  useEffect(() => void begin(), []);

  if (isOffered) return <Again task={task} />;
  if (isOffered === undefined) return <ScreenPlaceholder />;
  return <NotBookable title={t('REBOOKING')} reason="QUICK_POST_TASK.GONE" />;
}

/**
 * `more` cancels the card's side padding with negative margins and adds the same padding inside,
 * so its background spans the card while its text stays in line. `pencil` does likewise: 4 of
 * padding widens the touch area, and the margin of -4 keeps the circle at the row's edge.
 */
const styles = StyleSheet.create({
  card: { ...cardStyle, paddingHorizontal: THEME.MARGIN.medium2 },
  when: { paddingVertical: 10, borderBottomWidth: 1, borderBottomColor: THEME.BORDER_COLOR },
  pencil: { padding: 4, marginRight: -4 },
  facts: { paddingVertical: THEME.MARGIN.small3 },
  more: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    marginHorizontal: -THEME.MARGIN.medium2,
    paddingHorizontal: THEME.MARGIN.medium2,
    borderBottomLeftRadius: THEME.BORDER_RADIUS_MEDIUM - 1,
    borderBottomRightRadius: THEME.BORDER_RADIUS_MEDIUM - 1,
    backgroundColor: THEME.COLOR.lightOrange8,
  },
});
