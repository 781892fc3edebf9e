import { useEffect, useRef, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { NOTE_LENGTH } from '@/components/booking/NotePostTask';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { CTextInput, type CTextInputHandle } from '@/components/inputs/CTextInput';
import { Screen } from '@/components/layout/Screen';
import { CText } from '@/components/text/CText';
import type { TrackingAction } from '@/lib/constants/analytics.ts';
import { useWayBack } from '@/lib/navigation';
import { trackingServiceView } from '@/lib/reports/trackers';
import { getNoteTitleByService } from '@/lib/rules/serviceRules';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { PostTaskSelector, setNote } from '@/state/booking/booking';
import { reportClick } from '@/state/booking/serviceClicks';
import { goOn } from '@/state/booking/way';
import { useAppDispatch, useAppSelector } from '@/state/store';

/** Who cares for people has to know something about them. */
const SHORTEST = 10;

/** A page of its own for what the tasker should know, right before the booking is confirmed. */
export default function NotePostTaskScreen() {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  const { height } = useWindowDimensions();
  const field = useRef<CTextInputHandle>(null);
  const { name = '' } = useAppSelector(PostTaskSelector.service);
  const draft = useAppSelector(PostTaskSelector.note);
  const [note, setText] = useState(draft);

  const report = (action: TrackingAction) => dispatch(reportClick(action, { note }, 'Note'));
  useWayBack(() => report('Back'));
  useEffect(() => {
    trackingServiceView({ screenName: 'Note', serviceName: name, entryPoint: 'DetailInformation' });
  }, [name]);

  const next = () => {
    report('Next');
    if (note.trim().length < SHORTEST) {
      field.current?.setError(t('NOTE_SUBSCRIPTION_EMPTY'));
      return;
    }
    dispatch(setNote(note));
    void dispatch(goOn('Note'));
  };
  return (
    <Screen
      title={t(getNoteTitleByService(name))}
      progress={3}
      footer={<PrimaryButton title={t('CONTINUE')} onPress={next} />}
    >
      <CTextInput
        ref={field}
        autoFocus
        multiline
        testID="taskNote"
        validType="required"
        placeholder={t('POST_TASK_NOTE')}
        aria-label={t(getNoteTitleByService(name))}
        maxLength={NOTE_LENGTH}
        value={note}
        onChangeText={(text) => {
          setText(text);
          dispatch(setNote(text));
        }}
        containerStyle={{ paddingHorizontal: 0 }}
        inputStyle={{ height: height / 3 }}
      />
      <CText color={THEME.COLOR.black3} testID="taskNoteDescription">
        {t('TASK_NOTE_DESCRIPTION')}
      </CText>
    </Screen>
  );
}
