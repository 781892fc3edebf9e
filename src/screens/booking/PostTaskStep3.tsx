/*
 * Lets the customer choose when the work is done, whether it repeats weekly, and what the tasker
 * should know. The service's step3 row decides which parts appear and which extra questions and
 * checks run, so one view serves different services. The choices live in the draft in the store,
 * and the pickers share one handler that changes the start. The button goes through a fixed order
 * of question, report, checks and note before the way goes on; the screen around the view reports
 * its opening and the way back.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { TermsAndConditions } from '@/components/blocks/terms';
import { refuseDraftStart } from '@/components/booking/confirm/checkStart';
import { NoteForTaskerModal } from '@/components/booking/confirm/NoteForTaskerModal';
import { DatePicker } from '@/components/booking/DatePicker';
import { DatePickerTet } from '@/components/booking/DatePickerTet';
import { earliestStart } from '@/components/booking/earliestStart';
import { NotePostTask, useDraftNote } from '@/components/booking/NotePostTask';
import { PriceButton } from '@/components/booking/PriceButton';
import { PriceIncreasePostTask } from '@/components/booking/PriceIncrease';
import { RepeatWeekly } from '@/components/booking/RepeatWeekly';
import { AskAgain } from '@/components/booking/Step2Frame';
import { StepScreen } from '@/components/booking/StepScreen';
import { TimePicker } from '@/components/booking/TimePicker';
import { BlockView } from '@/components/layout/BlockView';
import { Screen } from '@/components/layout/Screen';
import { LazyPart } from '@/components/loaded/LazyPart';
import type { ModalHandle } from '@/components/panels/CModal';
import { CText } from '@/components/text/CText';
import { eventTime } from '@/lib/dates/eventTime';
import { type ScreenProps, useWayBack } from '@/lib/navigation';
import type { Service } from '@/lib/records/services.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { PostTaskSelector, setEnabledSchedule, setSchedule } from '@/state/booking/booking';
import { changeDateTime } from '@/state/booking/bookingChanges';
import { canRepeat, getRepeatDays, repeatedOn } from '@/state/booking/jobRequest';
import type { PostTaskState } from '@/state/booking/postTask';
import { reportClick, reportView } from '@/state/booking/serviceClicks';
import { type Step3Row, serviceEntry, serviceRow } from '@/state/booking/services';
import { daysOfCity, leadTimeOf, visitOf } from '@/state/booking/visit';
import { goOn } from '@/state/booking/way';
import { type AppThunk, useAppDispatch, useAppSelector } from '@/state/store';

/**
 * A thunk, so the draft is read at the moment of the report. What a question or a switched-off
 * schedule has just changed is already in it.
 */
const report =
  (action: 'Next' | 'Back'): AppThunk =>
  (dispatch, getState) => {
    const { date, note, service } = getState().postTask;
    const days = repeatedOn(getState());
    // Some services report only whether the booking repeats: for them the days [3, 5] become true
    // and [] becomes false. The others report the list itself.
    const { tellsWhether } = serviceRow(service?.name)?.step3 ?? {};
    const workingTime = {
      ...eventTime(date, PostTaskSelector.timezone(getState())),
      weeklySchedule: tellsWhether ? days.length > 0 : days,
    };
    dispatch(reportClick('ChooseWorkingTime', action, { workingTime, note }));
  };

/** How many days the customer can choose from; a week where nothing says otherwise. */
const countDays = (draft: PostTaskState, { days }: Step3Row): number | undefined =>
  draft.relatedTask?.limitDate ?? daysOfCity(draft) ?? days;

/**
 * Kept outside the component so that LazyPart gets the same function at each render.
 */
const loadTaskerTimes = () => import('@/components/booking/TaskerTimes');

/**
 * Needs a service and its row, which the screen makes sure of before it draws this.
 */
function When({ row, service }: { row: Step3Row; service: Service }) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const draft = useAppSelector((state) => state.postTask);
  const timezone = useAppSelector(PostTaskSelector.timezone);
  const settings = useAppSelector(AppSelector.settings);
  const noteDialog = useRef<ModalHandle>(null);
  const minPostTaskTime = useAppSelector(leadTimeOf);
  const arrival = useAppSelector((state) => visitOf(state).date);
  const isRepeatable = useAppSelector(canRepeat);
  const repeatDays = useAppSelector(getRepeatDays);

  // The season has its own calendar unless the row opts out. `proposed` keeps the date from when
  // the view opened, so later picks don't move the end of the list of days.
  const isInSeason = service.isTet && !row.hasNoTetDates;
  // What is booked again may begin after the usual days.
  const [proposed] = useState(isInSeason ? undefined : draft.date);
  // One tasker is asked, who may choose from several starts.
  const hasTasker = Boolean(draft.forceTasker._id);
  // No options or a single one count as one start, which the pickers can change. From two on the
  // pickers are hidden, as one date could not stand for them all.
  const hasOneStart = draft.dateOptions.length < 2;

  // Shared by both calendars and the time picker, so they agree on the clock and the limits. The
  // lead time of this visit is spread last and thus replaces the general one from the settings.
  const picker = {
    value: draft.date,
    // A service with a `pick` of its own changes the date in its own way. The thunk goes through
    // the store, and the new value comes back as `draft.date`.
    onChange: (date: string) => dispatch((row.pick ?? changeDateTime)(date)),
    timezone,
    settingSystem: { settingSystem: { ...settings?.settingSystem, minPostTaskTime } },
  };
  // Called once here, so the field on the page and the dialog work on the same note.
  const note = useDraftNote();

  // The last part of the step, reached directly or when the dialog is submitted. Rows that count
  // steps report here, so a refused start or a dialog that is closed again is not counted for
  // them.
  const leave = () => {
    if (row.counts === 'steps') dispatch(report('Next'));
    void dispatch(goOn('PostTaskStep3'));
  };
  const next = async () => {
    // Comes before the checks because the answer can decide how long the work takes, and with it
    // whether the start fits. A false answer ends the attempt before anything is reported.
    if (row.ask && !(await dispatch(row.ask()))) return;
    // Without a weekday, nothing repeats.
    if (repeatDays.length === 0) dispatch(setEnabledSchedule(false));
    // Without `counts`, the tap is reported before the start is checked, so a refused attempt is
    // reported too. It follows the change to the schedule, so the report has the weekdays that
    // hold.
    if (!row.counts) dispatch(report('Next'));
    // Another start may not suit the one tasker.
    const change = hasTasker ? undefined : picker.onChange;
    // A true result means refused and ends the attempt. The row's own check runs only if the
    // general one has let the start pass.
    if (dispatch(refuseDraftStart(change)) || (row.refuse && dispatch(row.refuse()))) return;
    if (row.note === 'dialog') noteDialog.current?.open();
    else leave();
  };
  // The note has one place: a page of its own if the way includes it, the dialog if the row says
  // so, or else the field on this page.
  const hasNoteScreen = serviceEntry(service.name)?.way.includes('Note');

  // For a service chosen by its end, the picked time already includes the work. So the calendar
  // gets a duration of 0 instead of adding the hours once more, and the time picker is told the
  // arrival: 21:00 with three hours of work means 18:00.
  return (
    <StepScreen
      title={getTextWithLocale(service.text, locale)}
      progress={3}
      bar={
        <>
          <PriceButton testID={row.testIDs?.next ?? 'btnNextStep3'} onPress={next} />
          <AskAgain />
        </>
      }
    >
      <CText bold size={THEME.FONT_SIZE.big} role="heading" aria-level={2} margin={{ bottom: THEME.MARGIN.medium2 }}>
        {t(row.question ?? 'STEP_3.TITLE')}
      </CText>
      {hasOneStart ? (
        <>
          {isInSeason ? (
            <DatePickerTet {...picker} service={service} date={draft.date} onChangeDateTime={picker.onChange} />
          ) : (
            <DatePicker
              {...picker}
              noShowTitle
              open={{ limits: service.postingLimits, duration: row.isChosenByEnd ? 0 : draft.duration }}
              marksPeaks={row.marksPeaks}
              limitDate={countDays(draft, row)}
              minDay={row.startsAfterHours ? earliestStart(picker.settingSystem, timezone) : undefined}
              until={proposed}
              style={styles.days}
            />
          )}
          <TimePicker
            {...picker}
            title={row.time && t(row.time)}
            arrivalTime={row.isChosenByEnd ? arrival : undefined}
            testID={row.testIDs?.time}
            containerStyle={styles.block}
          />
        </>
      ) : null}
      {hasTasker ? <LazyPart load={loadTaskerTimes} onChangeDate={picker.onChange} /> : null}
      {isRepeatable ? (
        <RepeatWeekly
          isEnabled={draft.isEnableSchedule}
          weeklyRepeater={repeatDays}
          setEnabled={(isEnabled) => dispatch(setEnabledSchedule(isEnabled))}
          onChange={(days) => dispatch(setSchedule(days))}
          message={[t('WEEKLY_REPEATER_BODY_1'), t('WEEKLY_REPEATER_BODY_2'), t('WEEKLY_REPEATER_BODY_3')]}
          timezone={timezone}
          style={styles.repeat}
        />
      ) : null}
      <BlockView gap={THEME.MARGIN.large2} padding={{ top: THEME.MARGIN.large2 }}>
        {row.extra ? <LazyPart load={row.extra} /> : null}
        <PriceIncreasePostTask price={draft.price} />
        {row.note || hasNoteScreen ? null : <NotePostTask {...note} />}
        {row.hasTerms ? <TermsAndConditions serviceName={service.name} /> : null}
      </BlockView>
      {row.note === 'dialog' ? <NoteForTaskerModal ref={noteDialog} {...note} onSubmit={leave} /> : null}
    </StepScreen>
  );
}

/**
 * Stands in for a service whose row says nothing about this step, so each setting falls back to
 * its default. As a constant it is the same object at each render.
 */
const USUAL: Step3Row = {};

/** The third step of a booking: the start, and what the tasker should know. */
export default function PostTaskStep3({ route: { params } }: ScreenProps<'PostTaskStep3'>) {
  const dispatch = useAppDispatch();
  const service = useAppSelector((state) => state.postTask.service);
  const row = serviceRow(service?.name);
  const { name: serviceName, isTet } = service ?? {};
  const entryPoint = params?.entryPoint ?? 'DetailInformation';

  // A Tet booking that becomes an ordinary one is another view.
  useEffect(() => {
    // Nothing is reported until a service is there. A new entry point or another service counts as
    // a new view.
    if (serviceName) dispatch(reportView('ChooseWorkingTime', entryPoint));
  }, [dispatch, serviceName, isTet, entryPoint]);

  useWayBack(() => dispatch(report('Back')));

  // This choice comes after the hooks, which have to run in the same order at each render. Without
  // a service or a row there is just an empty screen.
  return service && row ? <When row={row.step3 ?? USUAL} service={service} /> : <Screen />;
}

/**
 * The thin line under a section, spread first into the styles below so that each adds only its own
 * spacing.
 */
const line = { borderBottomWidth: 1, borderBottomColor: THEME.BORDER_COLOR };
const styles = StyleSheet.create({
  days: { ...line, paddingBottom: THEME.MARGIN.large },
  block: { ...line, paddingVertical: THEME.MARGIN.medium2 },
  repeat: { ...line, paddingVertical: THEME.MARGIN.small2 },
});
