/*
 * Leads the customer through cancelling a task, one dialog after another. askToCancel shows the
 * rules, asks for a reason, may offer to look for another tasker, and then has agreeOnFee fetch
 * the price and ask for consent. Only then does cancelBookedTask run, unless another tasker is to
 * be found, which skips the price. Leaving any of these dialogs without going on ends the flow
 * with false. The rules in the first dialog are put together here from the country's settings,
 * whereas the price to agree to arrives as a finished text from the backend.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { checkCancelFee, checkNumberOfCancel } from '@/api/tasks';
import { useLoaded } from '@/lib/backend/loaded';
import { PAYMENT_METHOD } from '@/lib/constants/payments.ts';
import { DateTimeHelpers, TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import { ask } from '@/lib/dialogs/dialogs';
import type { SettingSystem } from '@/lib/records/foundation.ts';
import type { CancelCount, Task } from '@/lib/records/task.ts';
import type { ServiceClicks } from '@/lib/reports/table';
import { type ServiceClickInfo, trackingServiceClick } from '@/lib/reports/trackers';
import { isFromPartner } from '@/lib/rules/paymentDisplay';
import { isIroningService } from '@/lib/rules/serviceRules';
import { getTaskStart } from '@/lib/rules/taskStart';
import { currencyOf, zoneOf } from '@/lib/taskCountry';
import { THEME } from '@/lib/theme';
import { writeMoney } from '@/lib/tools/money';
import { type TextKey, translate, useTranslations } from '@/lib/translations';
import { withLoading } from '@/state/app/app';
import { type AppThunk } from '@/state/store';
import { cancelBookedTask, cancelReasons, canFindAnother } from '@/state/tasks/cancelTask';
import { useSettingsOf } from '@/state/tasks/countrySettings';
import { cleaningsBeside, isPaid, isUnpaid, tellRefusal } from '@/state/tasks/task';
import { Shimmer } from '../blocks/Shimmer';
import { PrimaryButton } from '../buttons/PrimaryButton';
import { Icon } from '../images/Icon';
import { AreaInput } from '../inputs/AreaInput';
import { BlockView } from '../layout/BlockView';
import { choose } from '../panels/choose';
import { RichText } from '../panels/RichText';
import { CText } from '../text/CText';
import { openChange } from './openChange';

/**
 * The type asks for a text for each error that the count can carry, so one added there has to be
 * given its words here.
 */
const WARNINGS: Record<NonNullable<CancelCount['error']>, TextKey> = {
  WARNING_CANCEL_MORE_TASK: 'CANCEL_TASK_WARNING_CONTENT',
  CAN_BLOCK_ACCOUNT: 'CANCEL_TASK_WARNING_BLOCK',
};

const FREE: readonly TextKey[] = [
  'CANCEL_TASK_NOTICE_FREE_CONDITION_1',
  'CANCEL_TASK_NOTICE_FREE_CONDITION_2',
  'CANCEL_TASK_NOTICE_FREE_CONDITION_3',
];

/**
 * A block needs a title or at least one line, because CancelNotice takes its React key from the
 * first of these that exists.
 */
interface Rules {
  title?: string;
  lines: readonly string[];
}

/** What a cancellation costs, by the way in which the task was booked and paid. Null while its country is asked. */
function useRules(task: Task): readonly Rules[] | null {
  const { t } = useTranslations();
  const settings = useSettingsOf(task);
  if (!settings) return null;
  // The defaults fill in for a country without settingSystem or without one of the fields: a
  // prepaid task then shows 5 as the percentage and 20 as the fee. They replace undefined, but not
  // null.
  const {
    cancelTaskFee = 0,
    cancelTaskFeeInPercentage = 0,
    cancelPrepayTaskFeeMinimum = 20,
    cancelPrepayTaskFeeInPercentage = 5,
  }: Partial<SettingSystem> = settings.settingSystem ?? {};
  const { sign: currency } = currencyOf(task);
  const free = { title: t('CANCEL_TASK_NOTICE_FREE_TITLE'), lines: FREE.map((key) => t(key)) };

  // The first case that fits wins. An unpaid task gets a single line without a title, and a
  // prepaid one is settled before the check for Tet, so a prepaid Tet booking shows the prepaid
  // rules.
  if (isUnpaid(task)) return [{ lines: [t('CANCEL_TASK_PREPAY')] }];
  if (task.isPrepayTask) {
    const isRefundedToWallet = task.payment?.method === PAYMENT_METHOD.promptPay;
    const fees = t(
      isRefundedToWallet ? 'FEES_CANCEL_TASK_WITH_PREPAY_REFUND_TO_ZUPAY' : 'FEES_CANCEL_TASK_WITH_PREPAY',
      {
        percent: cancelPrepayTaskFeeInPercentage,
        fee: writeMoney(cancelPrepayTaskFeeMinimum, currency),
      },
    );
    const prepaid = { title: t('FEES'), lines: [fees] };
    // A prepaid task from a partner adds the conditions for cancelling free of charge and a title
    // that names 50%.
    if (!isFromPartner(task.fromPartner)) return [prepaid];
    return [prepaid, free, { title: t('CANCEL_TASK_NOTICE_CHARGE_FEE_4', { t: '50%' }), lines: [] }];
  }
  if (task.isTetBooking) {
    return [{ title: t('FEES'), lines: [t('BOOKING_TET_CANCEL_FEE1'), t('BOOKING_TET_CANCEL_FEE2')] }];
  }
  // On the clock of the task's city, as its start is everywhere else.
  const timezone = zoneOf(task);
  // Both lines on the fee name the moment one hour before the start. For a start at 14:00 in the
  // task's city they say 13:00, even on a phone set to another zone.
  const hourBefore = DateTimeHelpers.formatToString({
    date: DateTimeHelpers.toDateTz({ date: getTaskStart(task), timezone }).subtract(1, 'hour'),
    timezone,
    typeFormat: TypeFormatDate.DateTimeShort,
  });
  const t2 = DateTimeHelpers.withGMT(hourBefore, timezone);
  // The line on where the fee is taken from is left out once the task is paid.
  return [
    free,
    {
      title: t('CANCEL_TASK_NOTICE_CHARGE_FEE_1'),
      lines: [
        t('CANCEL_TASK_NOTICE_CHARGE_FEE_2', { t1: writeMoney(cancelTaskFee, currency), t2 }),
        t('CANCEL_TASK_NOTICE_CHARGE_FEE_3', { t1: cancelTaskFeeInPercentage, t2 }),
        ...(isPaid(task) ? [] : [t('CANCEL_TASK.FEE_FROM_ZUPAY')]),
      ],
    },
  ];
}

function CancelNotice({ task }: { task: Task }) {
  const { t } = useTranslations();
  // A shimmer holds the place while the count loads. If it can't be had, its row disappears and
  // the rules remain, so the customer can still go on.
  const { data: count, hasFailed } = useLoaded(checkNumberOfCancel, task._id);
  const rules = useRules(task);
  // A warning that comes with the count goes before the note on Tet. The note leaves out prepaid
  // bookings, in line with useRules, which gives those no Tet rules.
  const warning =
    (count?.error && WARNINGS[count.error]) ??
    (task.isTetBooking && !task.isPrepayTask ? 'BOOKING_TET_CANCEL_NOTE' : undefined);
  return (
    <BlockView style={styles.content}>
      {hasFailed ? null : (
        <BlockView row horizontal style={styles.count}>
          <Icon name="cancelTask" size={24} color={THEME.PRIMARY_COLOR} />
          {count ? (
            <CText bold flex testID="txtNumberOfCancel">
              {t('NUMBER_OF_TASKS_CANCEL', { count: count.numberOfCanceledTasks })}
            </CText>
          ) : (
            <Shimmer width="70%" height={22} />
          )}
        </BlockView>
      )}
      {rules ? null : <Shimmer height={66} />}
      {rules?.map(({ title, lines }) => (
        <BlockView key={title ?? lines[0]} gap={THEME.MARGIN.tiny3}>
          {title ? <CText bold>{title}</CText> : null}
          {lines.map((line) => (
            <BlockView key={line} row gap={THEME.MARGIN.small2}>
              <BlockView round={6} style={styles.dot} />
              <BlockView flex>
                <RichText text={line} />
              </BlockView>
            </BlockView>
          ))}
        </BlockView>
      ))}
      {warning ? (
        <CText color={THEME.COLOR.red} testID="txtCancelWarning">
          {t(warning)}
        </CText>
      ) : null}
    </BlockView>
  );
}

function OtherReason({ onChoose }: { onChoose: (reason: string) => void }) {
  const { t } = useTranslations();
  const [text, setText] = useState('');
  // Blanks alone count as no reason. The trimmed text is what gets passed on.
  const reason = text.trim();
  return (
    <BlockView style={styles.content}>
      <AreaInput
        autoFocus
        maxLength={500}
        placeholder={t('CANCEL_TASK.OTHER_REASON_HINT')}
        value={text}
        onChangeText={setText}
        problem={!reason && t('THIS_FIELD_IS_REQUIRED')}
        testID="inputOtherReason"
      />
      <PrimaryButton title={t('NEXT')} isSubmit onPress={() => onChoose(reason)} testID="btnOtherReason" />
    </BlockView>
  );
}

async function askForReason(task: Task): Promise<string | undefined> {
  // The text key doubles as the name, so a listed reason comes out of here as its key and not as
  // the translated words.
  const reasons = cancelReasons(task).map((title) => ({ name: title, title, testID: title }));
  const other = { name: 'other', title: 'CANCEL_TASK.OTHER_REASON', testID: 'otherReason' } as const;
  // A reason of one's own is offered beside at least two listed ones; a single reason stands
  // alone.
  const reason = await choose('CANCEL_TASK.REASON', reasons.length > 1 ? [...reasons, other] : reasons);
  // `other` is recognised as an object, not by its name, so it has to be the same constant that
  // went into the list. If nothing was chosen, the result is undefined.
  if (reason !== other) return reason?.name;
  return ask<string>('CANCEL_TASK.REASON', (answer) => <OtherReason onChoose={answer} />);
}

const PARAGRAPHS = { p: { marginTop: 0, marginBottom: THEME.MARGIN.small2, textAlign: 'center' } } as const;

/** The steps towards it are counted for ironing alone. */
export function reportCancelling<Screen extends keyof ServiceClicks, Action extends keyof ServiceClicks[Screen]>(
  { service }: Task,
  screenName: Screen,
  action: Action,
  ...info: ServiceClickInfo<Screen, Action>
): void {
  // The check sits here so that callers can report each step without asking for the service first.
  if (isIroningService(service?.name))
    trackingServiceClick({ serviceName: service?.name }, screenName, action, ...info);
}

/** True once the customer has read what it costs. `read`: what that was a moment ago, should it still hold. */
const agreeOnFee =
  (task: Task, reason: string, read?: string): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    // Nobody agrees to a price that is still on its way: what draws it comes first, too.
    const [price, drawing] = await withLoading(() =>
      Promise.all([
        checkCancelFee(task._id, reason, getState().app.locale),
        import('../text/RenderedHtml').catch(() => null),
      ]),
    );
    // Without the drawing the customer couldn't read the price, so a failed import stops the flow
    // just as a failed fee does. The price may then have arrived without an error, and tellRefusal
    // gets null.
    if (!price.isSuccess || !drawing) {
      await tellRefusal(task._id, price.error ?? null);
      return false;
    }
    const { cancelPolicy } = price.data;
    // Can't hold in the first round, where `read` is undefined. In the second it means that the
    // price is still the one just agreed to, so no further question is needed.
    if (cancelPolicy === read) return true;
    const policy = (
      <BlockView testID="cancelPolicy">
        {/* The app draws the text itself: nothing in it can run or lead away. */}
        <drawing.RenderedHtml source={{ html: cancelPolicy }} onLinkPress={() => {}} tagsStyles={PARAGRAPHS} />
        {cleaningsBeside(task).length > 0 ? (
          <CText bold testID="cleaningsStay">
            {translate('CANCEL_TASK.CLEANINGS_STAY')}
          </CText>
        ) : null}
      </BlockView>
    );
    const isSure = await ask(
      'CANCEL_TASK.CONFIRM_CANCEL',
      { keep: 'ANSWER.KEEP', yes: { text: 'FAS_CANCEL_TASK', testID: 'btnConfirmCancelTask' } },
      { content: policy, isLocked: true },
    );
    // Any answer but yes is reported as Close, in the second round too. Say the first text is
    // "free": after a yes the price is fetched again, and "free" once more returns true at once.
    // If it now says "20,000", that is put to the customer, and a yes is final because `read` is
    // set.
    reportCancelling(task, 'LastNotification', isSure === 'yes' ? 'Agree' : 'Close');
    // A tasker may have accepted meanwhile, or the last hour has begun. Asked twice is enough.
    return isSure === 'yes' && (read !== undefined || dispatch(agreeOnFee(task, reason, cancelPolicy)));
  };

/**
 * From the rules over the reason and its price to the outcome. Resolves, once the customer has read that, to whether the
 * task is no more what it was.
 */
export const askToCancel =
  (task: Task): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    // Either `no` or `change` is a button, never both: the one that doesn't fit isTetBooking is
    // false.
    const goesOn = await ask(
      'CANCEL_TASK.BEFORE',
      {
        no: !task.isTetBooking && { text: 'BTN_BACK', testID: 'btnCloseCancelTask' },
        // Taskers are hard to find for Tet, so another time may be the better choice.
        change: task.isTetBooking && { text: 'ACTIVITY_UPDATE_BTN_SUBMIT', testID: 'btnUpdateTask' },
        yes: { text: 'CONTINUE', testID: 'btnOKCancelTask' },
      },
      { content: <CancelNotice task={task} /> },
    );
    // Choosing another time ends the cancelling: once openChange is through, the next check
    // returns false, as the answer was not yes.
    if (goesOn === 'change') await openChange(task);
    if (goesOn !== 'yes') return false;

    const reason = await askForReason(task);
    // Covers a choice that was closed as well as an empty text of one's own, so every step below
    // can count on a reason.
    if (!reason) return false;
    reportCancelling(task, 'CancelReason', 'ChooseReason', { reason });

    // Asked before the price, because the answer decides whether a price has to be agreed to at
    // all.
    if (canFindAnother(task, reason)) {
      const answer = await ask(
        'CANCEL_TASK.RESEND_TASK',
        { cancel: 'FAS_CANCEL_TASK', find: { text: 'CANCEL_TASK.FIND', testID: 'btnFindAnother' } },
        { title: 'CANCEL_TASK.ANOTHER_TASKER' },
      );
      if (!answer) return false;
      // agreeOnFee doesn't run on this path; isRebooking is what tells cancelBookedTask that the
      // job is still wanted.
      if (answer === 'find') return dispatch(cancelBookedTask({ task, reason, isRebooking: true }));
    }

    // The order is what protects the booking: cancelBookedTask is dispatched after agreeOnFee has
    // resolved to true, and otherwise the result is false with nothing cancelled.
    return (await dispatch(agreeOnFee(task, reason))) && dispatch(cancelBookedTask({ task, reason }));
  };

/**
 * `content` spaces the notice and the form for another reason alike, so a change to it shows in
 * both dialogs.
 */
const styles = StyleSheet.create({
  content: { gap: THEME.MARGIN.medium2 },
  count: {
    gap: THEME.MARGIN.small3,
    padding: THEME.MARGIN.small3,
    borderRadius: THEME.BORDER_RADIUS,
    backgroundColor: THEME.COLOR.lightOrange2,
  },
  dot: { marginTop: THEME.MARGIN.small2, backgroundColor: THEME.PRIMARY_COLOR },
});
