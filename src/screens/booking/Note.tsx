/*
 * Asks for the note to the tasker as a step of its own. What is typed goes to local state, which
 * feeds the field, and to the draft, so it outlives the page. The button reports the click, then
 * checks the length, and only a note that is long enough leads on to the next step; one that is
 * too short puts an error on the field.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { KeepNote, keptNote, NOTE_LENGTH, useDraftNote } from '@/components/booking/NotePostTask';
import { PriceFrame } from '@/components/booking/PriceFrame';
import { StepScreen } from '@/components/booking/StepScreen';
import { CTextInput, type CTextInputHandle } from '@/components/inputs/CTextInput';
import { CText } from '@/components/text/CText';
import { useWayBack } from '@/lib/navigation';
import { getNoteDescriptionByService, getNoteTitleByService } from '@/lib/rules/serviceRules';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { PostTaskSelector } from '@/state/booking/booking';
import { reportClick, reportView } from '@/state/booking/serviceClicks';
import { jobEntry, serviceRow } from '@/state/booking/services';
import { goOn } from '@/state/booking/way';
import { useAppDispatch, useAppSelector } from '@/state/store';

/** A page of its own for what the tasker should know, right before the booking is confirmed. */
export default function NotePostTaskScreen() {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  const { height } = useWindowDimensions();
  const field = useRef<CTextInputHandle>(null);
  const { name = '', text } = useAppSelector(PostTaskSelector.service);
  const { value, setNote: change, ...draft } = useDraftNote();
  // Only the value of the first render counts, so the kept note stays the same for as long as the
  // page is open, even if it is changed meanwhile.
  const [saved] = useState(keptNote(draft));
  // The draft's note comes before the kept one. An empty string counts as a note here, since `??`
  // passes over null and undefined only.
  const [note, setTyped] = useState(value ?? saved);

  const report = (action: 'Next' | 'Back') => dispatch(reportClick('Note', action, { note }));
  useWayBack(() => report('Back'));
  useEffect(() => {
    dispatch(reportView('Note', 'DetailInformation'));
  }, [dispatch]);

  // A service can set its own minimum, and even 0 is respected; 10 holds for the rest. The same
  // number appears in the placeholder and in the error.
  const shortest = serviceRow(name)?.shortestNote ?? 10;
  const next = () => {
    report('Next');
    // Spaces at the ends don't count: with a minimum of 10, nine letters and three spaces are
    // refused. The draft still keeps the text as it was typed.
    if (note.trim().length < shortest) {
      field.current?.setError(t('NOTE_SUBSCRIPTION_EMPTY', { t: shortest }));
      return;
    }
    // Typing has stored the note already, but a kept note that was shown and never touched reaches
    // the draft only here.
    change(note);
    void dispatch(goOn('Note'));
  };
  // What is said for months is not kept beyond them.
  const isPlan = jobEntry(name)?.name !== name;
  const title = t(getNoteTitleByService(name));
  return (
    <StepScreen
      title={getTextWithLocale(text, locale)}
      progress={3}
      bar={<PriceFrame isSubmit={false} label={t('CONTINUE')} onPress={next} testID="btnNextNote" />}
    >
      <CText bold role="heading" aria-level={2} size={THEME.FONT_SIZE.big}>
        {title}
      </CText>
      <CText
        color={THEME.COLOR.black3}
        margin={{ top: THEME.MARGIN.tiny3, bottom: THEME.MARGIN.small }}
        testID="taskNoteDescription"
      >
        {t(getNoteDescriptionByService(name))}
      </CText>
      <CTextInput
        ref={field}
        autoFocus
        multiline
        testID="taskNote"
        validType="required"
        placeholder={t('POST_TASK_NOTE', { t: shortest })}
        aria-label={title}
        maxLength={NOTE_LENGTH}
        value={note}
        onChangeText={(typed) => {
          setTyped(typed);
          change(typed);
        }}
        containerStyle={styles.field}
        inputStyle={{ height: height / 4 }}
      />
      {isPlan ? null : <KeepNote {...draft} text={note} saved={saved} />}
    </StepScreen>
  );
}

const styles = StyleSheet.create({
  field: { paddingHorizontal: 0 },
});
