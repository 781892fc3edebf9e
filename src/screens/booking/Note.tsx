import { useEffect, useRef, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { NOTE_LENGTH } from '@/components/booking/NotePostTask';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { CTextInput, type CTextInputHandle } from '@/components/inputs/CTextInput';
import { Screen } from '@/components/layout/Screen';
import { CText } from '@/components/text/CText';
import type { TrackingAction } from '@/lib/constants/analytics.ts';
import { SERVICES, TRACKING_STEP } from '@/lib/constants/services.ts';
import { go, useWayBack } from '@/lib/navigation';
import { trackingServiceView } from '@/lib/reports/trackers';
import { getNoteTitleByService } from '@/lib/rules/serviceRules';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { PostTaskSelector, setNote } from '@/state/booking/booking';
import { setStepPostTask } from '@/state/booking/dataTracking';
import { reportClick } from '@/state/booking/serviceClicks';
import { useAppDispatch, useAppSelector } from '@/state/store';

/** Who cares for people has to know something about them; and where each booking is confirmed. */
const CARE: Partial<Record<string, 'PostTaskStep4' | 'PostTaskStep4Subscription'>> = {
  [SERVICES.ELDERLY_CARE]: 'PostTaskStep4',
  [SERVICES.PATIENT_CARE]: 'PostTaskStep4',
  [SERVICES.CHILD_CARE]: 'PostTaskStep4',
  [SERVICES.ELDERLY_CARE_SUBSCRIPTION]: 'PostTaskStep4Subscription',
  [SERVICES.PATIENT_CARE_SUBSCRIPTION]: 'PostTaskStep4Subscription',
  [SERVICES.CHILD_CARE_SUBSCRIPTION]: 'PostTaskStep4Subscription',
};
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

  const goOn = () => {
    report('Next');
    if (name in CARE && note.trim().length < SHORTEST) {
      field.current?.setError(t('NOTE_SUBSCRIPTION_EMPTY'));
      return;
    }
    const screenName = CARE[name] ?? 'PostTaskStep4';
    dispatch(setNote(note));
    if (screenName === 'PostTaskStep4') dispatch(setStepPostTask(TRACKING_STEP.STEP_4));
    go(screenName);
  };
  return (
    <Screen
      title={t(getNoteTitleByService(name))}
      progress={3}
      footer={<PrimaryButton title={t('CONTINUE')} onPress={goOn} />}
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
