/*
 * Lets a customer set up a plan of repeated visits: weekdays, time, first day, number of months
 * and what the service itself asks. The parts keep no copy of the plan; they read the draft and
 * the booking from the store and dispatch each choice back, so a change in one part shows in the
 * others. `describePlan` gives the schedule that results, from which the first day and the check
 * for too few visits come. For a proposal, weekdays, time, first day and months are disabled, a
 * button to decline appears, and the calendar of single visits is left out.
 */
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { cancelSubscriptionRequest } from '@/api/subscriptions';
import { capitalizeFirst } from '@/lib/dates/dates';
import { DateTimeHelpers, TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import { atHourOf, dayIn } from '@/lib/dates/planDays';
import { textScale } from '@/lib/device/device';
import { handleError } from '@/lib/dialogs/errors';
import { goBack } from '@/lib/navigation';
import { getDiscountMonthByCity, getMonthListDefaultByService } from '@/lib/rules/serviceRules';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { PostTaskSelector } from '@/state/booking/booking';
import { fewestVisits } from '@/state/booking/bookPlan';
import {
  chooseMonth,
  chooseStart,
  chooseWeekdays,
  describePlan,
  firstStart,
  isProposal,
  planDraft,
} from '@/state/booking/planDraft';
import { type PlanChoicesProps, serviceRow } from '@/state/booking/services';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { Question } from '../booking/Question';
import { Weekdays } from '../booking/RepeatWeekly';
import { TimePicker } from '../booking/TimePicker';
import { PrimaryButton } from '../buttons/PrimaryButton';
import { Touchable } from '../buttons/Touchable';
import { ChoiceTile } from '../choices/ChoiceTile';
import { MonthCalendar } from '../choices/MonthCalendar';
import { FastImage } from '../images/FastImage';
import { Icon } from '../images/Icon';
import { Needed } from '../inputs/needs';
import { BlockView, MOST_OF_ROW } from '../layout/BlockView';
import { Grid } from '../layout/Grid';
import { LazyPart } from '../loaded/LazyPart';
import { CModal, type ModalHandle } from '../panels/CModal';
import { CText } from '../text/CText';
import { Visits } from './Visits';

/**
 * Set from `isProposal` for the parts that choose days and months. They still show their values
 * then, but take no input.
 */
interface LockProps {
  isLocked: boolean;
}

/** A tasker proposes these very days. */
function Proposal() {
  const { t } = useTranslations();
  const requestId = useAppSelector(planDraft.select((plan) => plan.requestId));
  // Leaves the screen only after the request is canceled. On failure the customer stays here, is
  // told the error and can press again.
  const decline = async () => {
    const result = await cancelSubscriptionRequest(requestId ?? '');
    if (result.isSuccess) goBack();
    else await handleError(result.error);
  };
  return (
    <BlockView gap={THEME.MARGIN.small3}>
      <CText color={THEME.COLOR.black3}>{t('SUBSCRIPTION_PROPOSAL')}</CText>
      <PrimaryButton
        type="outline"
        title={t('SUBSCRIPTION_DECLINE_PROPOSAL')}
        onPress={decline}
        testID="btnCancelSuggestion"
      />
    </BlockView>
  );
}

/** The first visit. Later ones follow from the weekdays. */
function FirstDay({ isLocked }: LockProps) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const modal = useRef<ModalHandle>(null);
  // The start as it is stored. It supplies the hour in `choose`, and the day too as long as no
  // schedule can be described.
  const date = useAppSelector(PostTaskSelector.date);
  const timezone = useAppSelector(PostTaskSelector.timezone);
  // Lower limit of the calendar below.
  const earliest = useAppSelector(firstStart);
  // Not before the first of the chosen weekdays.
  const first = useAppSelector((state) => describePlan(state)?.schedule[0]) ?? date;
  // With a stored start on a Tuesday and only Thursdays chosen, the Thursday is written here. The
  // same words are shown on the button and read out after its title.
  const written = capitalizeFirst(
    DateTimeHelpers.formatToString({ date: first, timezone, typeFormat: TypeFormatDate.DateShort }),
  );
  // The calendar gives a day without an hour, so the stored start goes along to supply it: a plan
  // that starts at 9:00 stays at 9:00 when another day is tapped. `atHourOf` takes and returns a
  // list, hence the brackets and the `[0]`.
  const choose = (day: string) => {
    modal.current?.close();
    dispatch(chooseStart(atHourOf([day], date, timezone)[0]));
  };
  // The calendar works with days, not moments. `dayIn` reads each of them in the timezone of the
  // booking, as the phone may be in another one where it is already tomorrow; without a date it
  // stands for today.
  return (
    <BlockView row horizontal jBetween style={styles.line}>
      <Icon name="calendar-blank" size={24} color={THEME.PRIMARY_COLOR} />
      <CText flex bold style={MOST_OF_ROW}>
        {t('CHOOSE_START_DATE')}
      </CText>
      <Touchable
        disabled={isLocked}
        onPress={() => modal.current?.open()}
        aria-label={`${t('CHOOSE_START_DATE')} ${written}`}
        style={styles.day}
        testID="chooseStartDate"
      >
        <CText bold size={THEME.FONT_SIZE.large}>
          {written}
        </CText>
      </Touchable>
      <CModal ref={modal} title={t('CHOOSE_START_DATE')}>
        <MonthCalendar
          selected={dayIn(first, timezone)}
          today={dayIn(undefined, timezone)}
          minDay={dayIn(earliest, timezone)}
          onSelect={choose}
        />
      </CModal>
    </BlockView>
  );
}

/** Longer plans cost less. */
function Months({ isLocked }: LockProps) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const { name, monthlyOptions } = useAppSelector(PostTaskSelector.service);
  const address = useAppSelector(PostTaskSelector.address);
  const settings = useAppSelector(AppSelector.settings);
  const month = useAppSelector(planDraft.select((plan) => plan.month));
  // Discounts depend on the city of the address. Where none are known the list is empty, and no
  // tile gets a badge.
  const discounts = getDiscountMonthByCity(settings?.subscriptionSetting, address?.city) ?? [];
  return (
    <Question title={t('SUBSCRIPTION_TYPE')}>
      <Needed text={!month && t('CHOICE_IS_REQUIRED')}>
        <Grid columns={2} gap={THEME.MARGIN.small3} role="radiogroup" aria-label={t('SUBSCRIPTION_TYPE')}>
          {getMonthListDefaultByService({ monthlyOptions, serviceName: name }).map(({ duration: count }, index) => {
            // A fraction, written as a whole percentage: 0.05 becomes −5%, and 0.125 is rounded to
            // −13%. A number of months without an entry counts as 0, which hides the badge.
            const less = discounts.find((one) => one.month === count)?.discountPercentage ?? 0;
            return (
              <BlockView key={count} flex>
                <ChoiceTile
                  title={t('SUBSCRIPTION_MONTH', { count })}
                  isChosen={count === month}
                  disabled={isLocked}
                  onPress={() => dispatch(chooseMonth(count))}
                  style={styles.tile}
                  testID={`moth${index}`}
                />
                {less > 0 ? (
                  <BlockView style={styles.discount}>
                    <CText bold size={THEME.FONT_SIZE.small} color={THEME.COLOR.white}>
                      {`−${Math.round(less * 100)}%`}
                    </CText>
                  </BlockView>
                ) : null}
              </BlockView>
            );
          })}
        </Grid>
      </Needed>
    </Question>
  );
}

/** Every visit in a calendar, where single ones can be dropped. */
function AllVisits() {
  const { t } = useTranslations();
  const modal = useRef<ModalHandle>(null);
  const { icon } = useAppSelector(PostTaskSelector.service);
  // Selects a boolean rather than the description, so this part renders again when a schedule
  // appears or goes, not whenever a new description object is made.
  const hasVisits = useAppSelector((state) => describePlan(state) !== null);
  if (!hasVisits) return null;
  // The modal has to be opened through its handle, because `Visits` loads its days in `open` and
  // holds an empty list until then.
  return (
    <>
      <Touchable onPress={() => modal.current?.open()} style={styles.all} testID="checkScheduleSubscription">
        {icon ? <FastImage source={{ uri: icon }} resizeMode="contain" style={styles.object} /> : null}
        <CText bold flex size={THEME.FONT_SIZE.medium2}>
          {t('CHECK_SCHEDULE_SUBSCRIPTION')}
        </CText>
        <Icon bold name="caret-right" size={18} />
      </Touchable>
      <Visits ref={modal} />
    </>
  );
}

/** The days of a plan, and what is done then: for a new one, and for one that changes. */
export function PlanEditor({ change }: PlanChoicesProps) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const isLocked = useAppSelector(isProposal);
  const weekdays = useAppSelector(planDraft.select((plan) => plan.weekdays));
  // `TimePicker` and `FirstDay` both replace this one value through `chooseStart`: the first to
  // change the time, the second to change the day.
  const date = useAppSelector(PostTaskSelector.date);
  const timezone = useAppSelector(PostTaskSelector.timezone);
  const { name } = useAppSelector(PostTaskSelector.service);
  // The service's own part of the form, if its row names one. It is loaded through `LazyPart` and
  // reports through the `change` that came in.
  const choices = serviceRow(name)?.choices;
  const fewest = useAppSelector(fewestVisits);
  // Without a description `fewest` stands in for the number of visits, so the plan doesn't count
  // as short: if 4 are needed, a schedule of 3 is short, while no schedule compares 4 with 4.
  const isShort = useAppSelector((state) => (describePlan(state)?.schedule.length ?? fewest) < fewest);
  // Missing weekdays are told first. The number of visits becomes a topic only once a weekday is
  // chosen, as until then the customer has nothing to correct but the choice itself.
  return (
    <>
      {isLocked ? <Proposal /> : null}
      <BlockView>
        <Question isFirst title={t('SELECT_WORK_SCHEDULE')}>
          <Needed
            text={weekdays.length ? isShort && t('SUBSCRIPTION_TOO_FEW', { t: fewest }) : t('CHOICE_IS_REQUIRED')}
          >
            <Weekdays
              chosen={weekdays}
              onChange={(days) => dispatch(chooseWeekdays(days))}
              disabled={isLocked}
              timezone={timezone}
            />
          </Needed>
        </Question>
        <TimePicker
          value={date}
          onChange={(start) => dispatch(chooseStart(start))}
          timezone={timezone}
          disabled={isLocked}
          containerStyle={[styles.line, styles.first]}
        />
        <FirstDay isLocked={isLocked} />
      </BlockView>
      <Months isLocked={isLocked} />
      {choices ? <LazyPart load={choices} change={change} /> : null}
      {isLocked ? null : <AllVisits />}
    </>
  );
}

/**
 * These values are worked out once, when the module loads, and that includes the text scale for
 * the badge: at 1.2 it sits 10.8 points above the edge of its tile.
 */
const styles = StyleSheet.create({
  line: {
    gap: THEME.MARGIN.small3,
    paddingVertical: THEME.MARGIN.small3,
    borderBottomWidth: 1,
    borderBottomColor: THEME.BORDER_COLOR,
  },
  first: { borderTopWidth: 1, borderTopColor: THEME.BORDER_COLOR, marginTop: THEME.MARGIN.tiny2 },
  day: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 56,
    paddingHorizontal: THEME.MARGIN.large,
    borderWidth: 1,
    borderColor: THEME.BORDER_LIGTH_GRAY,
    borderRadius: THEME.BORDER_RADIUS_MS,
  },
  tile: { minHeight: 48 },
  discount: {
    position: 'absolute',
    // On the edge, whatever its height.
    top: -9 * textScale(),
    right: 12,
    paddingHorizontal: 8,
    borderRadius: 60,
    backgroundColor: THEME.PRIMARY_COLOR,
  },
  object: { width: 40, height: 40 },
  all: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: THEME.MARGIN.small3,
    minHeight: 56,
    paddingHorizontal: THEME.MARGIN.medium2,
    borderRadius: THEME.BORDER_RADIUS_MS,
    backgroundColor: THEME.COLOR.lightOrange2,
  },
});
