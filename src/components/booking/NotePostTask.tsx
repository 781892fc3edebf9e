import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, type StyleProp, useWindowDimensions, type ViewStyle } from 'react-native';
import { HIT_SLOP } from '@/lib/constants/theme.ts';
import type { User } from '@/lib/records/account.ts';
import type { Service } from '@/lib/records/services.ts';
import { getNoteDescriptionByService, getNoteTitleByService } from '@/lib/rules/serviceRules';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { setNote, setNoteForAllTask } from '@/state/booking/booking';
import { serviceRow } from '@/state/booking/services';
import { isChosen } from '@/state/slice';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { Checkbox } from '../choices/Checkbox';
import { AreaInput } from '../inputs/AreaInput';
import { CText } from '../text/CText';
import { Appear } from './Appear';

export interface NotePostTaskProps {
  /** What the customer has written so far, also where they have emptied it. */
  value?: string;
  setNote: (note: string) => unknown;
  user?: Pick<User, 'taskNoteByServiceV3'> | null;
  service?: Partial<Pick<Service, '_id' | 'name'>>;
  isApplyNoteForAllTask?: boolean;
  setNoteForAllTask?: (isKept: boolean) => unknown;
  /** The note of a task that is booked already, `defaultValue`, is changed. */
  editTask?: boolean;
  defaultValue?: string;
  setDisablePriceButton?: (isUnchanged: boolean) => void;
  /** Without the offer to keep the note. */
  isTaskUpdate?: boolean;
  autoFocus?: boolean;
  /** The page does not spring back at its ends. */
  bounces?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

export const NOTE_LENGTH = 400;

/** What the customer wants every tasker of a service to know. */
export const keptNote = ({ user, service }: Pick<NotePostTaskProps, 'user' | 'service'>): string =>
  user?.taskNoteByServiceV3?.find(({ serviceId }) => serviceId === service?._id)?.note ?? '';

/** The note of the booking in the making. */
export function useDraftNote() {
  const dispatch = useAppDispatch();
  const draft = useAppSelector((state) => state.postTask);
  return {
    value: isChosen(draft, 'note') ? draft.note : undefined,
    setNote: (text: string) => dispatch(setNote(text)),
    user: useAppSelector(AppSelector.user),
    service: draft.service ?? undefined,
    isApplyNoteForAllTask: draft.isApplyNoteForAllTask,
    setNoteForAllTask: (isKept: boolean) => dispatch(setNoteForAllTask(isKept)),
  } satisfies NotePostTaskProps;
}

interface KeepNoteProps extends Pick<NotePostTaskProps, 'isApplyNoteForAllTask' | 'setNoteForAllTask'> {
  text: string;
  /** What is kept already. */
  saved: string;
}

/** Offers to keep a new note for the next time. */
export function KeepNote({ text, saved, isApplyNoteForAllTask = false, setNoteForAllTask }: KeepNoteProps) {
  const { t } = useTranslations();
  if (text === '' || text === saved) return null;
  return (
    <Appear duration={400}>
      <Checkbox
        title={t('TITLE_CHECKBOX_TASK_NOTE')}
        checked={isApplyNoteForAllTask}
        onChecked={(isKept) => setNoteForAllTask?.(isKept)}
        hitSlop={HIT_SLOP.M}
        containerStyle={{ marginTop: THEME.MARGIN.small2 }}
        testID="checkBoxNoteForAllTask"
      />
    </Appear>
  );
}

/** What the tasker should know. A new note can be kept for the next time. */
export function NotePostTask({
  value,
  setNote,
  user,
  service,
  editTask = false,
  defaultValue = '',
  setDisablePriceButton,
  isTaskUpdate = false,
  autoFocus = false,
  bounces = false,
  containerStyle,
  testID = 'taskNote',
  ...keeping
}: NotePostTaskProps) {
  const { t } = useTranslations();
  const { height } = useWindowDimensions();
  const [saved] = useState((editTask && defaultValue) || keptNote({ user, service }));
  // What was written for this booking wins over what was kept from an earlier one.
  const [text, setText] = useState((editTask && defaultValue) || (value ?? saved));

  const begin = useEffectEvent(() => {
    if (text && text !== value) setNote(text);
  });
  useEffect(() => begin(), []);

  const change = (next: string) => {
    if (editTask) setDisablePriceButton?.(next === defaultValue);
    setText(next);
    setNote(next);
  };
  return (
    <ScrollView bounces={!bounces} keyboardShouldPersistTaps="handled" style={containerStyle}>
      <CText bold role="heading" size={THEME.FONT_SIZE.large} testID="scrollStep3">
        {t(getNoteTitleByService(service?.name))}
      </CText>
      <CText size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3} margin={{ bottom: THEME.MARGIN.small3 }}>
        {t(getNoteDescriptionByService(service?.name))}
      </CText>
      <AreaInput
        testID={testID}
        value={text}
        onChangeText={change}
        onBlur={() => text.trim() && setNote(text.trim())}
        placeholder={t(serviceRow(service?.name)?.noteExample ?? 'DISINFECTION_SERVICE_NOTE_CONTENT')}
        aria-label={t(getNoteTitleByService(service?.name))}
        maxLength={NOTE_LENGTH}
        autoFocus={autoFocus}
        height={Math.min(height / 4, 160)}
      />
      {isTaskUpdate ? null : <KeepNote {...keeping} text={text} saved={saved} />}
    </ScrollView>
  );
}
