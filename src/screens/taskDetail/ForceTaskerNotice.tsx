/*
 * Warns the customer while a single named tasker has been asked and the task is still posted, and
 * offers to ask others. The button dispatches askToSendToOthers with the task, so the outcome
 * reaches this notice through a changed task prop.
 */
import { CustomWarning } from '@/components/blocks/CustomWarning';
import { PillButton } from '@/components/buttons/PillButton';
import { BlockView } from '@/components/layout/BlockView';
import { askToSendToOthers } from '@/components/tasks/askToSendToOthers';
import type { Task } from '@/lib/records/task.ts';
import { isTaskPosted } from '@/lib/rules/serviceRules';
import { useTranslations } from '@/lib/translations';
import { useAppDispatch } from '@/state/store';

/** Only one tasker is asked, who has not answered yet. Others can be asked instead. */
export function ForceTaskerNotice({ task }: { task: Task }) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  // Both conditions must hold: without a tasker's name, or once the status leaves posted, the
  // notice takes no room at all.
  if (!task.forceTasker?.name || !isTaskPosted(task.status)) return null;
  return (
    <CustomWarning
      content={t('FAV_TASKER.WARING_FAV_TASKER_NOT_ACCEPT')}
      ComponentFooter={
        <BlockView right>
          <PillButton
            isOnNote
            title={t('FAV_TASKER.SEND_TO_OTHER_TASKER')}
            onPress={() => dispatch(askToSendToOthers(task))}
            testID="btnSendToOthers"
          />
        </BlockView>
      }
    />
  );
}
