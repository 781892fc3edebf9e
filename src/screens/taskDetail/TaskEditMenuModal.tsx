/*
 * Offers the changes a booked task allows in a bottom sheet, which the parent opens and closes
 * through a ref. The rows are rebuilt from the task on each render. A chosen row doesn't run at
 * once: its step is stored in next, the sheet is dismissed, and next.goOn is called when the sheet
 * has closed. Cancelling passes through this twice, since its step opens an alert that stores a
 * second step and hands the same goOn to its own onClose. This keeps one panel from opening while
 * another is still leaving.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { BottomModal, type SheetHandle } from '@/components/panels/BottomModal';
import { useNextStep } from '@/components/panels/useNextStep';
import { CText } from '@/components/text/CText';
import type { IconName } from '@/lib/built/icons';
import { TRACKING_ACTION, type TrackingAction, TrackingScreenNames } from '@/lib/constants/analytics.ts';
import { Alert } from '@/lib/dialogs/holders';
import type { Task } from '@/lib/records/task.ts';
import { trackingServiceClick } from '@/lib/reports/trackers';
import { isIroningService, isTaskPosted } from '@/lib/rules/serviceRules';
import { THEME } from '@/lib/theme';
import { type TextKey, useTranslations } from '@/lib/translations';
import { isPremiumOffered } from '@/state/booking/premium';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { updatePremiumTask } from '@/state/tasks/taskChanges';

/**
 * What the parent holds. Both methods only move the sheet; they neither pick a row nor cancel the
 * task.
 */
export interface EditMenuHandle {
  open(): void;
  close(): void;
}

interface TaskEditMenuModalProps {
  ref?: Ref<EditMenuHandle>;
  dataTask: Task;
  /** Left out where day and time can't be changed. */
  onUpdateTask?: () => void;
  /**
   * Reached only after the alert has been confirmed, so the parent needn't ask again.
   */
  onCancelTask: () => void;
}

interface Change {
  testID: string;
  title: TextKey;
  icon: IconName;
  color?: string;
  /**
   * Called after the sheet has closed, so it may open a panel or another screen.
   */
  run: () => void;
  /** As analytics know it. */
  action?: TrackingAction;
}

/** What can be changed about a booked task. */
export function TaskEditMenuModal({ ref, dataTask, onUpdateTask, onCancelTask }: TaskEditMenuModalProps) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const sheet = useRef<SheetHandle>(null);
  const next = useNextStep();
  const { service, taskPlace, isPrepayTask, isPremium, status } = dataTask;
  // Undefined while the settings are absent or don't list this service; isPremiumOffered gets it
  // as it is.
  const offer = useAppSelector(({ app }) => app.settings?.services.find(({ _id }) => _id === service._id));
  // The methods read sheet.current when they are called, not when they are made, and do nothing if
  // the sheet isn't mounted.
  useImperativeHandle(ref, () => ({
    open: () => sheet.current?.present(),
    close: () => sheet.current?.dismiss(),
  }));

  // Reports clicks for the ironing service and drops all others, so callers can call it without
  // checking the service.
  const track = (screenName: TrackingScreenNames, action: TrackingAction) => {
    if (isIroningService(service.name)) trackingServiceClick({ serviceName: service.name, screenName, action });
  };

  // The alert's layout depends on onUpdateTask. With it, the choices are to cancel or to take
  // another time; without it, to go back or to cancel. The back button has no onPress and so
  // stores no step.
  const askToCancel = () => {
    // Shared by both layouts, which add their own text and style. This way the test ID and the
    // effect of confirming stay the same in either.
    const cancel = {
      testID: 'btnConfirmCancel',
      // The click is reported at once, but the cancelling itself waits until the alert has closed.
      onPress: () => {
        track(TrackingScreenNames.ConsiderCancel, TRACKING_ACTION.Cancel);
        next.set(onCancelTask);
      },
    };
    Alert.alert.open({
      title: (translate) => translate('CANCEL_TASK.TITLE_CONFIRM'),
      message: (translate) => translate('CANCEL_TASK.CONTENT_CONFIRM'),
      // Another time is the better way out; without it, the quiet button is the one that changes nothing.
      actions: onUpdateTask
        ? [
            { ...cancel, text: (translate) => translate('FAS_CANCEL_TASK'), style: 'cancel' },
            {
              testID: 'btnConfirmChangeTime',
              text: (translate) => translate('CANCEL_TASK.CHANGE_TIME'),
              onPress: () =>
                next.set(() => {
                  // Reported inside the stored step, so unlike the cancel click it is counted
                  // after the alert has closed.
                  track(TrackingScreenNames.ConsiderCancel, TRACKING_ACTION.ChangeTime);
                  onUpdateTask();
                }),
            },
          ]
        : [
            { text: (translate) => translate('BTN_BACK'), style: 'cancel' },
            { ...cancel, text: (translate) => translate('OK') },
          ],
      onClose: next.goOn,
    });
  };

  // The order of pushing is the order on screen, and the first row gets no line above it. testID
  // doubles as the React key, so it must differ between rows.
  const changes: Change[] = [];
  if (onUpdateTask) {
    changes.push({
      testID: 'btnGoToUpdateDateTime',
      title: 'MENU_UPDATE_DATE_TIME',
      icon: 'icDate',
      run: onUpdateTask,
      action: TRACKING_ACTION.ChangeTaskInfo,
    });
  }
  // Switching needs a posted task that isn't prepaid, and an offer at this place. One row serves
  // both directions: a premium task is offered the change to normal, a normal one the change to
  // premium.
  if (!isPrepayTask && isTaskPosted(status) && isPremiumOffered(offer, taskPlace)) {
    changes.push({
      testID: 'menu_update_premium_task',
      title: isPremium ? 'CHANGE_PREMIUM_TASK_TO_NORMAL_TASK' : 'CHANGE_NORMAL_TASK_TO_PREMIUM_TASK',
      icon: 'icExchange',
      // The result of the dispatch is dropped, as nothing here waits for it. This row has no
      // action, so choosing it reports nothing.
      run: () => void dispatch(updatePremiumTask(dataTask)),
    });
  }
  // Added without a condition, so the menu has at least this row, and it stays last.
  changes.push({
    testID: 'cancelTask',
    title: 'FAS_CANCEL_TASK',
    icon: 'icRemoveFill',
    color: THEME.COLOR.red,
    run: askToCancel,
    action: TRACKING_ACTION.CancelTask,
  });

  // The step must be stored before the sheet is dismissed, because closing is what calls
  // next.goOn; the other way round, it could find nothing to run.
  const choose = ({ run, action }: Change) => {
    if (action) track(TrackingScreenNames.PostTaskCompleted, action);
    next.set(run);
    sheet.current?.dismiss();
  };
  return (
    <BottomModal
      modalRef={sheet}
      title={t('EDIT')}
      onClose={next.goOn}
      actions={[
        {
          text: t('CLOSE'),
          style: 'cancel',
          // Only reports the click and stores no step, so closing the sheet this way leads nowhere
          // further.
          onPress: () => track(TrackingScreenNames.PostTaskCompleted, TRACKING_ACTION.Close),
        },
      ]}
    >
      <BlockView style={styles.rows}>
        {changes.map((change, index) => (
          <Touchable
            key={change.testID}
            onPress={() => choose(change)}
            testID={change.testID}
            style={[styles.row, index ? styles.line : null]}
          >
            <Icon name={change.icon} size={20} color={change.color ?? THEME.COLOR.black} />
            <CText flex color={change.color}>
              {t(change.title)}
            </CText>
            <Icon name="icNextPlus" size={20} />
          </Touchable>
        ))}
      </BlockView>
    </BottomModal>
  );
}

const styles = StyleSheet.create({
  rows: {
    marginHorizontal: THEME.MARGIN.medium2,
    marginTop: THEME.MARGIN.medium2,
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: THEME.BORDER_RADIUS_MS,
  },
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: THEME.MARGIN.small3,
    paddingHorizontal: THEME.MARGIN.medium2,
  },
  line: { borderTopWidth: 1, borderTopColor: THEME.BORDER_COLOR },
});
