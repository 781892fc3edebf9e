/*
 * Lets the customer choose what happens to a schedule and carries the choice through. Each option
 * is a constant with its own confirmation, request and closing words, and `openScheduleOptions`
 * takes the chosen one through `agree`, `run` and `done` in that order. What `agree` returns is
 * both the permission to go on and the values for the closing message. No change is sent before it
 * has returned an object, and a failed request ends the flow before the page is left.
 */
import { StyleSheet } from 'react-native';
import { cancelTaskSchedule, updateTaskSchedule } from '@/api/schedules';
import { BlockView } from '@/components/layout/BlockView';
import { choose, type Option } from '@/components/panels/choose';
import { RichText } from '@/components/panels/RichText';
import { CText } from '@/components/text/CText';
import type { ApiResult } from '@/lib/backend/http';
import { isFromWallet } from '@/lib/constants/payments.ts';
import { TASK_STATUS } from '@/lib/constants/services.ts';
import { DateTimeHelpers } from '@/lib/dates/dateTimeHelpers';
import { ask } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import { ToastHelpers } from '@/lib/dialogs/holders';
import { goBack } from '@/lib/navigation';
import type { TaskSchedule } from '@/lib/records/task.ts';
import { currencyOf } from '@/lib/taskCountry';
import { THEME } from '@/lib/theme';
import { writeMoney } from '@/lib/tools/money';
import { type PlainKey, type TextKey, type TextOptions, translate, useTranslations } from '@/lib/translations';
import { withLoading } from '@/state/app/app';
import { walletOf } from '@/state/tasks/newPrice';
import { askNextVisit, showSchedule, writeVisit } from './visits';

interface ScheduleOption extends Option {
  run: (scheduleId: string) => Promise<ApiResult>;
  /** Asked first: what ends, what it costs. Null when the customer turns back. */
  agree: (schedule: TaskSchedule) => Promise<TextOptions | null>;
  /** Said afterwards, with what was agreed to. */
  done: TextKey;
}

/**
 * Agreement without values is `{}`, which is truthy, so the flow goes on. Any answer but 'end'
 * gives null and stops it.
 */
const isSure =
  (title: PlainKey, message: PlainKey, end: PlainKey): ScheduleOption['agree'] =>
  async () =>
    (await ask(message, { keep: 'ANSWER.KEEP', end }, { title, isLocked: true })) === 'end' ? {} : null;

/** The next visit is booked at once, and what pays by itself pays it. */
async function agreeToNextVisit(schedule: TaskSchedule): Promise<TextOptions | null> {
  // Asked before the dialog opens, because the day and the cost are part of its text.
  const next = await withLoading(() => askNextVisit(schedule));
  if (!next.isSuccess) {
    // The error is dealt with here; the null makes the caller stop without handling it a second
    // time.
    await handleError(next.error);
    return null;
  }
  const { taskPlace, payment } = schedule;
  const values = {
    visit: writeVisit(next.data.date, DateTimeHelpers.getTimezoneByCity(taskPlace.city)),
    cost: writeMoney(next.data.cost, currencyOf(schedule).sign),
    wallet: walletOf(payment?.method),
  };
  // The cost is undefined when there is neither a fresh price nor a stored final cost, and then
  // the other text is used. The test is against undefined, so a cost of 0 still counts as known.
  const nextVisit = next.data.cost === undefined ? 'TASK_SCHEDULE.CONFIRM_RESUME_DAY' : 'TASK_SCHEDULE.CONFIRM_RESUME';
  const answer = await ask(
    isFromWallet(payment?.method) ? [nextVisit, 'TASK_SCHEDULE.FROM_WALLET'] : nextVisit,
    { back: 'BTN_BACK', resume: { text: 'TASK_SCHEDULE_ACTIVE_TITLE', testID: 'btnConfirmResume' } },
    { title: 'TASK_SCHEDULE.TITLE_CONFIRM_RESUME', values, isLocked: true },
  );
  // The values shown in the question are handed on, so the success message speaks of the same
  // visit and cost.
  return answer === 'resume' ? values : null;
}

const PAUSE: ScheduleOption = {
  name: 'pause',
  testID: 'btnStopSchedule',
  icon: 'stop-circle',
  title: 'TASK_SCHEDULE_INACTIVE_TITLE',
  run: (scheduleId) => updateTaskSchedule({ scheduleId, isActive: false }),
  agree: isSure(
    'TASK_SCHEDULE.TITLE_CONFIRM_CHANGE_INACTIVE',
    'TASK_SCHEDULE_CONFIRM_INACTIVE',
    'TASK_SCHEDULE_INACTIVE_TITLE',
  ),
  done: 'TASK_SCHEDULE.INACTIVE_SCHEDULE_SUCCESS',
};
const RESUME: ScheduleOption = {
  name: 'resume',
  testID: 'btnStartSchedule',
  icon: 'asterisk',
  title: 'TASK_SCHEDULE_ACTIVE_TITLE',
  run: (scheduleId) => updateTaskSchedule({ scheduleId, isActive: true }),
  agree: agreeToNextVisit,
  done: 'TASK_SCHEDULE.ACTIVE_SCHEDULE_SUCCESS',
};
const REMOVE: ScheduleOption = {
  name: 'remove',
  testID: 'btnCancelSchedule',
  icon: 'window-close',
  title: 'TASK_SCHEDULE_REMOVE_TITLE',
  run: (scheduleId) => cancelTaskSchedule({ scheduleId }),
  agree: isSure('TASK_SCHEDULE.TITLE_CONFIRM_CANCEL', 'TASK_SCHEDULE_CONFIRM_CANCEL', 'TASK_SCHEDULE_REMOVE_TITLE'),
  done: 'TASK_SCHEDULE.CANCEL_SCHEDULE_SUCCESS',
};

function OptionNote() {
  const { t } = useTranslations();
  return (
    <BlockView style={styles.note}>
      <CText>{t('TASK_SCHEDULE.OPTION_NOTE_1')}</CText>
      <RichText text={t('TASK_SCHEDULE.OPTION_NOTE_2')} />
    </BlockView>
  );
}

/** Pauses, resumes or ends a schedule. */
export async function openScheduleOptions(schedule: TaskSchedule): Promise<void> {
  // Any status other than ACTIVE gets the option to resume, not just INACTIVE.
  const options = schedule.status === TASK_STATUS.ACTIVE ? [PAUSE, REMOVE] : [RESUME, REMOVE];
  const option = await choose('TASK_SCHEDULE.OTHER_OPTION', options, { note: <OptionNote /> });
  // `agree` receives the whole schedule, since resuming has to work out a date and a price from
  // it.
  const agreed = option && (await option.agree(schedule));
  if (!option || !agreed) return;
  const { run, done } = option;
  const result = await withLoading(() => run(schedule._id));
  if (!result.isSuccess) return handleError(result.error);
  // Options are told apart by identity, so `choose` has to hand back the very object it was given:
  // a copy of REMOVE would pass this test and be shown as ACTIVE.
  if (option !== REMOVE) {
    // Updates the loaded list and detail by hand, so both show the new status without being
    // fetched again.
    showSchedule(schedule._id, { status: option === PAUSE ? TASK_STATUS.INACTIVE : TASK_STATUS.ACTIVE });
  }
  goBack();
  ToastHelpers.showSuccess({ message: translate(done, agreed) });
}

const styles = StyleSheet.create({
  note: {
    gap: THEME.MARGIN.tiny3,
    padding: THEME.MARGIN.medium2,
    borderWidth: 1,
    borderColor: THEME.PRIMARY_COLOR,
    borderRadius: THEME.BORDER_RADIUS,
    backgroundColor: THEME.COLOR.lightOrange2,
  },
});
