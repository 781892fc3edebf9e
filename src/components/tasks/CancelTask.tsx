/*
 * Takes a customer from the rules on cancelling a booked task to the cancellation itself. The
 * parent opens a sheet with the rules through the ref; its OK leads to a second sheet with the
 * reasons. The chosen reason leads to a dialog with the price, or first to an offer to find
 * another tasker where that is possible. What follows a sheet is stored with next.set and run by
 * the sheet's onClose through next.goOn, so the storing has to come before the closing. Both ways
 * to the end meet in one dispatch of cancelBookedTask.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { checkCancelFee, checkNumberOfCancel } from '@/api/tasks';
import { useLoaded } from '@/lib/backend/loaded';
import type { Locale } from '@/lib/constants/countries.ts';
import { PREPAYMENT } from '@/lib/constants/payments.ts';
import { DateTimeHelpers, TypeFormatDate } from '@/lib/dates/dateTimeHelpers';
import { Alert } from '@/lib/dialogs/holders';
import type { CancelCount, Task } from '@/lib/records/task.ts';
import { isFromPartner } from '@/lib/rules/paymentDisplay';
import { THEME } from '@/lib/theme';
import { formatMoney, getCurrency } from '@/lib/tools/money';
import { type TextKey, useTranslations } from '@/lib/translations';
import { AppSelector, withLoading } from '@/state/app/app';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { cancelBookedTask, cancelReasons, canFindAnother } from '@/state/tasks/cancelTask';
import { isUnpaid } from '@/state/tasks/task';
import { Shimmer } from '../blocks/Shimmer';
import { PrimaryButton } from '../buttons/PrimaryButton';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { AreaInput } from '../inputs/AreaInput';
import { BlockView } from '../layout/BlockView';
import { BottomModal, type SheetHandle } from '../panels/BottomModal';
import { RichText } from '../panels/RichText';
import { useNextStep } from '../panels/useNextStep';
import { CText } from '../text/CText';

/**
 * The keys come from the error type of the count. A count without an error, or with a code that
 * has no entry here, falls back to the usual sentence in CancelNotice.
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
 * A block without a title is keyed by its first line when drawn, so it needs at least one. A block
 * with a title may have no lines, as the one with the 50% shows.
 */
interface Rules {
  title?: string;
  lines: readonly string[];
}

/** What a cancellation costs, by the way in which the task was booked and paid. */
function useRules(task: Task): readonly Rules[] {
  const { t } = useTranslations();
  const settings = useAppSelector(AppSelector.settings);
  // Without settings the fees are undefined here. The prepaid rule then reads 5 percent with a
  // minimum of 20, and the percentage of the usual rule reads 0.
  const { cancelTaskFee, cancelTaskFeeInPercentage, cancelPrepayTaskFeeMinimum, cancelPrepayTaskFeeInPercentage } =
    settings?.settingSystem ?? {};
  // The sign kept with the task goes before the one from the settings.
  const currency = task.originCurrency?.sign ?? getCurrency(settings, 2);
  const free = { title: t('CANCEL_TASK_NOTICE_FREE_TITLE'), lines: FREE.map((key) => t(key)) };

  // The first case that fits wins, so the order matters. An unpaid task reads this one sentence
  // even if it is also prepaid or a Tet booking, and a paid one that is both prepaid and Tet reads
  // the prepaid rules.
  if (isUnpaid(task)) return [{ lines: [t('CANCEL_TASK_PREPAY')] }];
  if (task.isPrepayTask) {
    // The method picks the wording alone; percentage and minimum fee are filled in alike for both
    // texts.
    const isRefundedToWallet = task.payment?.method === PREPAYMENT.promptPay;
    const fees = t(
      isRefundedToWallet ? 'FEES_CANCEL_TASK_WITH_PREPAY_REFUND_TO_ZUPAY' : 'FEES_CANCEL_TASK_WITH_PREPAY',
      {
        percent: cancelPrepayTaskFeeInPercentage ?? 5,
        fee: formatMoney(cancelPrepayTaskFeeMinimum ?? 20),
        currency,
      },
    );
    const prepaid = { title: t('FEES'), lines: [fees] };
    if (!isFromPartner(task.fromPartner)) return [prepaid];
    return [prepaid, free, { title: t('CANCEL_TASK_NOTICE_CHARGE_FEE_4', { t: '50%' }), lines: [] }];
  }
  if (task.isTetBooking) {
    return [{ title: t('FEES'), lines: [t('BOOKING_TET_CANCEL_FEE1'), t('BOOKING_TET_CANCEL_FEE2')] }];
  }
  // On the clock of the task's city, as its start is everywhere else.
  const timezone = DateTimeHelpers.getTimezoneByCity(task.taskPlace?.city);
  // One hour before the start, which is where the free conditions end and the fees begin in the
  // texts below. A start at 14:00 gives 13:00; a start at 00:30 on the 5th gives 23:30 on the 4th,
  // so the date has to stand beside the hour.
  const t2 = DateTimeHelpers.formatToString({
    date: DateTimeHelpers.toDateTz({ date: task.date, timezone }).subtract(1, 'hour'),
    timezone,
    typeFormat: TypeFormatDate.HourMinuteDate,
  });
  return [
    free,
    {
      title: t('CANCEL_TASK_NOTICE_CHARGE_FEE_1'),
      lines: [
        t('CANCEL_TASK_NOTICE_CHARGE_FEE_2', { t1: formatMoney(cancelTaskFee), t2, currency }),
        t('CANCEL_TASK_NOTICE_CHARGE_FEE_3', { t1: cancelTaskFeeInPercentage ?? 0, t2 }),
      ],
    },
  ];
}

/**
 * The rules are worked out at once from the task and the settings, while the count has to be asked
 * for. Until it arrives a shimmer stands in its box; if it fails the box goes away, and the rules
 * and the usual sentence remain.
 */
function CancelNotice({ task }: { task: Task }) {
  const { t } = useTranslations();
  const { data: count, hasFailed } = useLoaded(checkNumberOfCancel, task._id);
  const rules = useRules(task);
  // A Tet booking that is also prepaid gets the common sentence, as useRules gives it no Tet rules
  // either.
  const usual =
    task.isTetBooking && !task.isPrepayTask ? 'BOOKING_TET_CANCEL_NOTE' : 'ASKER_TASK_CARD_CONFIRM_CANCEL_TASK';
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
      {rules.map(({ title, lines }) => (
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
      <CText color={THEME.COLOR.red} testID="txtCancelWarning">
        {t((count?.error && WARNINGS[count.error]) ?? usual)}
      </CText>
    </BlockView>
  );
}

interface ReasonsProps {
  reasons: readonly TextKey[];
  /**
   * Gets the text key of a listed reason, or the trimmed words that the customer typed. Both are
   * plain strings by then.
   */
  onChoose: (reason: string) => void;
}

function Reasons({ reasons, onChoose }: ReasonsProps) {
  const { t } = useTranslations();
  // Null means that the list shows; a string, even an empty one, means that the input is open. A
  // test for truth instead of null would throw the customer back to the list on clearing the
  // input.
  const [ownWords, setOwnWords] = useState<string | null>(null);
  if (ownWords !== null) {
    // Three spaces trim to an empty reason, which keeps the button disabled.
    const reason = ownWords.trim();
    return (
      <BlockView style={styles.content}>
        <AreaInput
          autoFocus
          maxLength={500}
          placeholder={t('CANCEL_TASK.OTHER_REASON_HINT')}
          value={ownWords}
          onChangeText={setOwnWords}
          testID="inputOtherReason"
        />
        <PrimaryButton title={t('NEXT')} disabled={!reason} onPress={() => onChoose(reason)} testID="btnOtherReason" />
      </BlockView>
    );
  }
  // The test id is the React key too, so the reasons must differ from each other and from
  // otherReason.
  const row = (text: string, onPress: () => void, testID: string) => (
    <Touchable key={testID} onPress={onPress} style={styles.reason} testID={testID}>
      <CText flex>{text}</CText>
      <Icon name="icNextPlus" size={20} />
    </Touchable>
  );
  // Own words are offered only beside at least two listed reasons.
  return (
    <BlockView padding={{ horizontal: THEME.MARGIN.medium2 }}>
      {reasons.map((reason) => row(t(reason), () => onChoose(reason), reason))}
      {reasons.length > 1 ? row(t('CANCEL_TASK.OTHER_REASON'), () => setOwnWords(''), 'otherReason') : null}
    </BlockView>
  );
}

const PARAGRAPHS = { p: { marginTop: 0, marginBottom: THEME.MARGIN.small2 } };

/** What it costs, drawn in full before the customer can agree to it; null when that could not be loaded. */
async function loadPolicy(task: Task, reason: string, locale: Locale) {
  // The price and the code that draws it are fetched side by side. A failed import becomes null
  // instead of rejecting the whole wait, so it ends in the same way as a request without success.
  const [result, code] = await Promise.all([
    checkCancelFee(task._id, reason, locale),
    import('../text/RenderedHtml').catch(() => null),
  ]);
  if (!result.isSuccess || !code) return null;
  return (
    <BlockView testID="cancelPolicy">
      {/* The app draws the text itself: nothing in it can run or lead away. */}
      <code.RenderedHtml source={{ html: result.data.cancelPolicy }} onLinkPress={() => {}} tagsStyles={PARAGRAPHS} />
    </BlockView>
  );
}

export interface CancelTaskHandle {
  open(): void;
}

interface CancelTaskProps {
  ref?: Ref<CancelTaskHandle>;
  task: Task;
  /** The task is no more what it was; the customer has read what it cost. */
  onEnd: () => void;
}

/** From the rules over the reason and its price to the outcome. */
export function CancelTask({ ref, task, onEnd }: CancelTaskProps) {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const notice = useRef<SheetHandle>(null);
  const reasons = useRef<SheetHandle>(null);
  const next = useNextStep();

  useImperativeHandle(ref, () => ({ open: () => notice.current?.present() }));

  // A plain cancellation leaves isRebooking undefined; looking for another tasker sets it to true.
  // The outcome is not awaited here: onEnd travels with the action.
  const cancel = (reason: string, isRebooking?: boolean) =>
    void dispatch(cancelBookedTask({ task, reason, isRebooking, onEnd }));

  // Without a policy the flow stops at an error that can only be closed. Nothing is cancelled, and
  // the customer has to begin again from the rules.
  const showPrice = async (reason: string) => {
    const policy = await withLoading(() => loadPolicy(task, reason, locale));
    if (!policy) {
      Alert.alert.open({
        title: (translate) => translate('DIALOG_TITLE_ERROR'),
        message: (translate) => translate('ERROR_TRY_AGAIN'),
        actions: [{ text: (translate) => translate('CLOSE') }],
      });
      return;
    }
    Alert.alert.open({
      title: (translate) => translate('CANCEL_TASK.CONFIRM_CANCEL'),
      message: policy,
      actions: [
        { text: (translate) => translate('BTN_BACK'), style: 'cancel' },
        {
          text: (translate) => translate('OK'),
          // A plain cancellation is sent from here and nowhere else in this component, so the
          // price is in view when the customer agrees.
          onPress: () => cancel(reason),
          testID: 'btnConfirmCancelTask',
        },
      ],
    });
  };

  const choose = (reason: string) => {
    // Stored before the dismiss below, because closing the sheet is what runs it. The dialogs thus
    // wait until the sheet has closed.
    next.set(() => {
      if (!canFindAnother(task, reason)) return void showPrice(reason);
      Alert.alert.open({
        title: (translate) => translate('CANCEL_TASK.ANOTHER_TASKER'),
        message: (translate) => translate('CANCEL_TASK.RESEND_TASK'),
        actions: [
          {
            text: (translate) => translate('CANCEL_TASK.JUST_CANCEL'),
            style: 'cancel',
            onPress: () => void showPrice(reason),
          },
          {
            text: (translate) => translate('CANCEL_TASK.FIND'),
            // This way skips showPrice: no policy is loaded and the request goes out at once.
            onPress: () => cancel(reason, true),
            testID: 'btnFindAnother',
          },
        ],
      });
    });
    reasons.current?.dismiss();
  };

  return (
    <>
      <BottomModal
        modalRef={notice}
        title={t('DIALOG_TITLE_INFORMATION')}
        onClose={next.goOn}
        actions={[
          { text: t('BTN_BACK'), style: 'cancel', testID: 'btnCloseCancelTask' },
          {
            text: t('OK'),
            // Presenting the reasons waits for this sheet's onClose, so the second sheet does not
            // open over the first.
            onPress: () => next.set(() => reasons.current?.present()),
            testID: 'btnOKCancelTask',
          },
        ]}
      >
        <CancelNotice task={task} />
      </BottomModal>
      <BottomModal modalRef={reasons} title={t('CANCEL_TASK.REASON')} onClose={next.goOn} avoidsKeyboard>
        <Reasons reasons={cancelReasons(task)} onChoose={choose} />
      </BottomModal>
    </>
  );
}

const styles = StyleSheet.create({
  content: { gap: THEME.MARGIN.medium2, paddingHorizontal: THEME.MARGIN.medium2, paddingTop: THEME.MARGIN.medium2 },
  count: {
    gap: THEME.MARGIN.small3,
    padding: THEME.MARGIN.small3,
    borderRadius: THEME.BORDER_RADIUS,
    backgroundColor: THEME.COLOR.lightOrange2,
  },
  dot: { marginTop: THEME.MARGIN.small2, backgroundColor: THEME.PRIMARY_COLOR },
  reason: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: THEME.MARGIN.small3,
    borderBottomWidth: 1,
    borderBottomColor: THEME.BORDER_COLOR,
  },
});
