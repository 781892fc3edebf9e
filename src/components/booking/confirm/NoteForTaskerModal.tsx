/*
 * Puts the note field into a centred dialog that the parent opens through `ref`; its one button
 * calls `onSubmit`, and the other props go on to the field unchanged.
 */
import type { Ref } from 'react';
import { getNoteTitleByService } from '@/lib/rules/serviceRules';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { CModal, type ModalHandle } from '../../panels/CModal';
import { NotePostTask, type NotePostTaskProps } from '../NotePostTask';

interface NoteForTaskerModalProps extends NotePostTaskProps {
  ref?: Ref<ModalHandle>;
  /**
   * Gets no text: the parent has to know the note from the props it shares with the field.
   */
  onSubmit: () => void;
}

/** The note as the last question of the date step. */
export function NoteForTaskerModal({ ref, onSubmit, ...note }: NoteForTaskerModalProps) {
  const { t } = useTranslations();
  // There is no header, so the title that fits the service is passed as the label instead.
  return (
    <CModal
      ref={ref}
      header={null}
      label={t(getNoteTitleByService(note.service?.name))}
      position="center"
      contentContainerStyle={{ paddingTop: THEME.MARGIN.medium }}
      avoidKeyboard
      actions={[{ text: t('CONTINUE'), onPress: onSubmit, testID: 'btnNextNoteStep3' }]}
    >
      <NotePostTask {...note} autoFocus />
    </CModal>
  );
}
