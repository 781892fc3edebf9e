/*
 * Edits the note of a booked job. The text comes from the loaded task, or from the route until
 * that is there; useNote holds the draft, and save sends it off, can keep it for later bookings of
 * the same service, and goes back.
 */
import { useState } from 'react';
import { NotePostTask } from '@/components/booking/NotePostTask';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Screen } from '@/components/layout/Screen';
import { ToastHelpers } from '@/lib/dialogs/holders';
import { goBack, type ScreenProps } from '@/lib/navigation';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { keepNote } from '@/state/booking/draft';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { changeTaskNote } from '@/state/tasks/taskChanges';
import { useTask } from '../useTask';
import { useNote } from './useNote';

/** What the tasker should know, for a job that is booked already. */
export default function UpdateTaskNoteScreen({ route: { params } }: ScreenProps<'UpdateTaskNote'>) {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const { taskId, taskNote, serviceName } = params;
  const user = useAppSelector(AppSelector.user);
  // Undefined if no service has that name; the switch to keep the note then has no effect on save.
  const service = useAppSelector(AppSelector.services).find(({ name }) => name === serviceName);
  const [isKept, setKept] = useState(false);
  const { data: task } = useTask(taskId);
  // An empty stored note counts as a note: ?? falls back to the route only for null or undefined.
  const stored = task?.taskNote ?? taskNote;
  const { note, before, setNote: change } = useNote(stored);

  const save = async () => {
    // The order matters: a refused change ends here, so the page stays open with the text, nothing
    // is kept for later bookings and no success is announced.
    if (!(await dispatch(changeTaskNote({ _id: taskId }, note.trim())))) return;
    if (isKept && service) dispatch(keepNote(service._id, note.trim()));
    goBack();
    ToastHelpers.showSuccess({ message: t('UPDATE_SUCCESS') });
  };
  return (
    <Screen
      title={t('NOTES')}
      footer={<PrimaryButton title={t('SAVE')} disabled={note === stored} onPress={save} testID="updateTaskNote" />}
    >
      <NotePostTask
        key={before}
        autoFocus
        editTask
        value={note || undefined}
        setNote={change}
        defaultValue={before}
        user={user}
        service={service}
        isApplyNoteForAllTask={isKept}
        setNoteForAllTask={setKept}
      />
    </Screen>
  );
}
