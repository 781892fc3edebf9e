/*
 * Offers the options for one schedule in a bottom sheet that its parent opens through a ref. The
 * options are plain data: what to call, what to ask beforehand and what to say afterwards. A press
 * closes the sheet, goes through a confirmation if the option has a question, and then runs the
 * request behind the loading state. Success leaves the screen, while a failure shows an alert and
 * stays.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { cancelTaskSchedule, updateTaskSchedule } from '@/api/schedules';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { BottomModal, type SheetHandle } from '@/components/panels/BottomModal';
import { RichText } from '@/components/panels/RichText';
import { CText } from '@/components/text/CText';
import type { ApiResult } from '@/lib/backend/http';
import type { IconName } from '@/lib/built/icons';
import { TASK_STATUS } from '@/lib/constants/services.ts';
import { AlertHolder, ToastHelpers } from '@/lib/dialogs/holders';
import { goBack } from '@/lib/navigation';
import type { TaskSchedule } from '@/lib/records/task.ts';
import { THEME } from '@/lib/theme';
import { type TextKey, useTranslations } from '@/lib/translations';
import { withLoading } from '@/state/app/app';

interface Option {
  testID: string;
  icon: IconName;
  title: TextKey;
  /**
   * Gets the id on the call, so the options can be constants shared by all schedules.
   */
  run: (scheduleId: string) => Promise<ApiResult>;
  /** Asked first, where something ends. */
  question?: { title: TextKey; message: TextKey };
  /**
   * Without it, success is shown just by leaving the screen.
   */
  done?: TextKey;
}

const PAUSE: Option = {
  testID: 'btnStopSchedule',
  icon: 'stop-circle',
  title: 'TASK_SCHEDULE_INACTIVE_TITLE',
  run: (scheduleId) => updateTaskSchedule({ scheduleId, isActive: false }),
  question: {
    title: 'TASK_SCHEDULE.TITLE_CONFIRM_CHANGE_INACTIVE',
    message: 'TASK_SCHEDULE_CONFIRM_INACTIVE',
  },
  done: 'TASK_SCHEDULE.INACTIVE_SCHEDULE_SUCCESS',
};
/**
 * Nothing ends here, so it has neither a question nor a closing message, and the request starts on
 * the press.
 */
const RESUME: Option = {
  testID: 'btnStartSchedule',
  icon: 'asterisk',
  title: 'TASK_SCHEDULE_ACTIVE_TITLE',
  run: (scheduleId) => updateTaskSchedule({ scheduleId, isActive: true }),
};
const REMOVE: Option = {
  testID: 'btnCancelSchedule',
  icon: 'window-close',
  title: 'TASK_SCHEDULE_REMOVE_TITLE',
  run: (scheduleId) => cancelTaskSchedule({ scheduleId }),
  question: { title: 'TASK_SCHEDULE.TITLE_CONFIRM_CANCEL', message: 'TASK_SCHEDULE_CONFIRM_CANCEL' },
  done: 'TASK_SCHEDULE.CANCEL_SCHEDULE_SUCCESS',
};

/**
 * The one thing a parent can do with the sheet; closing it is handled inside.
 */
export interface ScheduleOptionsHandle {
  open(): void;
}

interface ScheduleOptionsSheetProps {
  ref?: Ref<ScheduleOptionsHandle>;
  schedule: TaskSchedule;
}

/** Pauses, resumes or ends a schedule. */
export function ScheduleOptionsSheet({ ref, schedule }: ScheduleOptionsSheetProps) {
  const { t } = useTranslations();
  const sheet = useRef<SheetHandle>(null);
  // The inner ref is read when open is called, and nothing happens if the sheet isn't mounted by
  // then.
  useImperativeHandle(ref, () => ({ open: () => sheet.current?.present() }));

  const run = async ({ run: work, done }: Option) => {
    // The result is a value to be checked, and nothing below may run before it has come.
    const result = await withLoading(() => work(schedule._id));
    if (!result.isSuccess) {
      const alert = { title: 'DIALOG_TITLE_ERROR', message: 'ERROR_TRY_AGAIN', actions: [{ text: 'CLOSE' }] };
      AlertHolder.getAlert()?.open(alert, true);
      return;
    }
    // Goes back before the toast is shown, and not at all after a failure, so that the customer
    // can try again from here.
    goBack();
    if (done) ToastHelpers.showSuccess({ message: t(done) });
  };
  const choose = (option: Option) => {
    // Closed before the question or the request, so neither has to share the screen with the open
    // sheet.
    sheet.current?.dismiss();
    // The row stays locked until the answer.
    if (!option.question) return run(option);
    // Just CONFIRM carries a handler; CLOSE ends the matter with nothing sent. The promise is
    // dropped with void, as run reports a failed result itself.
    const actions = [
      { text: 'CLOSE', style: 'cancel' as const },
      { text: 'CONFIRM', onPress: () => void run(option) },
    ];
    AlertHolder.getAlert()?.open({ ...option.question, actions }, true);
    // There is no request to wait for yet, so the row gets no promise here, unlike with an option
    // that runs directly.
    return undefined;
  };

  // Any status but ACTIVE offers resuming in place of pausing. Removing is offered in both cases.
  const options = schedule.status === TASK_STATUS.ACTIVE ? [PAUSE, REMOVE] : [RESUME, REMOVE];
  return (
    <BottomModal modalRef={sheet} title={t('TASK_SCHEDULE.OTHER_OPTION')}>
      <BlockView style={styles.options}>
        <BlockView style={styles.note}>
          <CText>{t('TASK_SCHEDULE.OPTION_NOTE_1')}</CText>
          <RichText text={t('TASK_SCHEDULE.OPTION_NOTE_2')} />
        </BlockView>
        {options.map((option) => (
          <Touchable key={option.testID} onPress={() => choose(option)} testID={option.testID} style={styles.option}>
            <Icon name={option.icon} size={24} color={THEME.COLOR.black3} />
            <CText bold flex>
              {t(option.title)}
            </CText>
          </Touchable>
        ))}
      </BlockView>
    </BottomModal>
  );
}

const styles = StyleSheet.create({
  options: { gap: THEME.MARGIN.small3, padding: THEME.MARGIN.medium2 },
  note: {
    gap: THEME.MARGIN.tiny3,
    padding: THEME.MARGIN.medium2,
    borderWidth: 1,
    borderColor: THEME.PRIMARY_COLOR,
    borderRadius: THEME.BORDER_RADIUS,
    backgroundColor: THEME.COLOR.lightOrange2,
  },
  option: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: THEME.MARGIN.small3,
    paddingHorizontal: THEME.MARGIN.medium2,
    borderWidth: 1,
    borderColor: THEME.BORDER_LIGTH_GRAY,
    borderRadius: THEME.BORDER_RADIUS_MS,
  },
});
