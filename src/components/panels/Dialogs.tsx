/*
 * Draws the dialogs of the dialog store, one panel each. A panel turns the dialog's texts into a
 * title and paragraphs, adds a picture, drawn content or a countdown where given, and puts the
 * buttons below. The ways out go through `answer`: a button passes its name, while leaving the
 * panel, failed content and a finished countdown pass nothing. `leave` is separate: the panel
 * calls it through `onGone`, or on mounting if the dialog is closed by then.
 */
import { useEffect, useEffectEvent, useId, useState, useSyncExternalStore } from 'react';
import { Keyboard, StyleSheet, useWindowDimensions } from 'react-native';
import { type Dialog, getDialogs, onDialogs } from '@/lib/dialogs/dialogs';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { Boundary } from '../blocks/Boundary';
import { useCountdown } from '../blocks/useCountdown';
import { PrimaryButton } from '../buttons/PrimaryButton';
import { Picture } from '../images/Picture';
import { BlockView, useInsets } from '../layout/BlockView';
import { CText, fontFamilySetup } from '../text/CText';
import { BottomPanel } from './BottomPanel';
import { RichText, withoutMarks } from './RichText';
import { SheetHead } from './SheetHead';

/** What `tell` and `ask` have opened, the newest on top. */
export const Dialogs = () =>
  useSyncExternalStore(onDialogs, getDialogs, getDialogs).map((dialog) => (
    <DialogPanel key={dialog.id} dialog={dialog} />
  ));

function DialogPanel({ dialog }: { dialog: Dialog }) {
  const { t, locale } = useTranslations();
  // `draw` gets `answer`, so that what it draws can answer the dialog itself. It runs only where
  // `content` is undefined; a null stays null.
  const { texts, values, picture, draw, content = draw?.(dialog.answer), isOpen, isLocked, buttons } = dialog;
  const { bottom } = useInsets();
  const textId = useId();
  const side = useWindowDimensions().width / 3;
  // A string is a key and takes `values`; anything else is resolved by locale and gets none.
  const write = (text: Dialog['texts'][number]) =>
    typeof text === 'string' ? t(text, values) : getTextWithLocale(text, locale);

  const paragraphs = texts.map(write).filter(Boolean);
  // `shift` takes the title out of the paragraphs, so it isn't written twice. With drawn content
  // and the texts A and B, A becomes the title and B stays below; without content both stay
  // paragraphs.
  const title = dialog.title ? write(dialog.title) : content ? paragraphs.shift() : undefined;

  // Several buttons and no title: the first paragraph is then the question and is set in bold.
  const isQuestion = !title && buttons.length > 1;
  // It is chosen from what is drawn, or left without.
  const isChoice = Boolean(draw);

  const begin = useEffectEvent(() => {
    Keyboard.dismiss();
    // Closed before anybody saw it.
    if (!isOpen) dialog.leave();
  });
  useEffect(() => begin(), []);

  return (
    <BottomPanel
      isSheet={!isLocked && !isChoice}
      isVisible={isOpen}
      isLocked={isLocked}
      label={title || withoutMarks(paragraphs.join(' '))}
      // What it costs, say. A choice is read option by option.
      describedBy={title && !isChoice ? textId : undefined}
      onLeave={() => dialog.answer()}
      onGone={dialog.leave}
      style={[isLocked && styles.locked, !bottom && styles.edge]}
      header={
        isChoice ? (
          <SheetHead title={title} onClose={() => dialog.answer()} />
        ) : title ? (
          <CText
            bold
            center
            role="heading"
            aria-level={1}
            size={THEME.FONT_SIZE.large2}
            style={styles.title}
            testID={`txtTitleAlert_${title}`}
          >
            {title}
          </CText>
        ) : null
      }
      footer={buttons.length ? <Answers {...dialog} /> : null}
    >
      <BlockView
        id={textId}
        gap={THEME.MARGIN.small3}
        style={[styles.message, isChoice && styles.choice]}
        testID={dialog.testID}
      >
        {picture ? (
          <BlockView center>
            <Picture name={picture} width={side} height={side} />
          </BlockView>
        ) : null}
        {paragraphs.map((text, index) => (
          <RichText
            key={text}
            text={text}
            style={[
              isQuestion && !index ? styles.question : styles.text,
              paragraphs.length > 2 && !picture && styles.list,
            ]}
            testID={paragraphs.length > 1 ? `lbMessageAlert${index}` : 'lbMessageAlert'}
          />
        ))}
        {/* Whoever waits for the answer to what can't be drawn goes on without. */}
        <Boundary onFailure={() => dialog.answer()}>{content}</Boundary>
        {dialog.closesAfter ? <TimeLeft seconds={dialog.closesAfter} onEnd={() => dialog.answer()} /> : null}
      </BlockView>
    </BottomPanel>
  );
}

/**
 * Counts down and calls `onEnd` when nothing is left. For 5 seconds the end lies 6 seconds ahead;
 * a `left` of 6 is written as 5, a `left` of 1 as 0, and `Math.max` keeps the last step from
 * showing -1.
 */
function TimeLeft({ seconds, onEnd }: { seconds: number; onEnd: () => void }) {
  const { t } = useTranslations();
  // One second more, so that the 0 is seen.
  const [end] = useState(() => Date.now() + (seconds + 1) * 1000);
  // A missing value counts as 0, which ends the dialog.
  const left = useCountdown(end) ?? 0;
  const isOver = left === 0;
  // `onEnd` is a new function on each render of the panel; as an effect event it stays out of the
  // dependencies, so only `isOver` starts the effect again.
  const leave = useEffectEvent(onEnd);
  useEffect(() => {
    if (isOver) leave();
  }, [isOver]);
  return (
    <CText center italic size={THEME.FONT_SIZE.small} color={THEME.COLOR.black3}>
      {t('PREPAYMENT.AUTO_CLOSE_ALERT', { t: Math.max(0, left - 1) })}
    </CText>
  );
}

const Answers = ({ buttons, answer }: Dialog) => {
  const { t } = useTranslations();
  // `keep` is the main answer wherever it stands in the list; without it the last button is.
  const main = buttons.find(({ name }) => name === 'keep') ?? buttons.at(-1);
  // The fallback test id counts by the given order, not the drawn one: with `keep` given first of
  // two, it is drawn last but remains `btnActionAlert0`.
  const draw = (button: Dialog['buttons'][number] | undefined) =>
    button && (
      <PrimaryButton
        key={button.name}
        title={t(button.text)}
        type={button === main ? 'primary' : 'secondary'}
        onPress={() => answer(button.name)}
        style={styles.answer}
        testID={button.testID ?? `btnActionAlert${buttons.indexOf(button)}`}
      />
    );
  return (
    <BlockView row wrap gap={THEME.MARGIN.small3} style={styles.answers}>
      {buttons.filter((button) => button !== main).map(draw)}
      {draw(main)}
    </BlockView>
  );
};

/**
 * `as const` keeps 'center' a literal, which the style type demands after the spread.
 */
const WORDS = { textAlign: 'center', color: THEME.COLOR.black } as const;
const styles = StyleSheet.create({
  edge: { paddingBottom: THEME.MARGIN.medium2 },
  locked: { paddingTop: THEME.MARGIN.large },
  title: { paddingHorizontal: THEME.MARGIN.medium2, marginTop: THEME.MARGIN.small2 },
  message: { paddingHorizontal: THEME.MARGIN.medium2, paddingTop: THEME.MARGIN.small3 },
  choice: { paddingTop: 0, paddingHorizontal: THEME.MARGIN.medium },
  text: { ...WORDS, fontSize: 16 },
  question: {
    ...WORDS,
    fontSize: THEME.FONT_SIZE.large,
    fontFamily: fontFamilySetup.montserratBold,
    fontWeight: '600',
  },
  list: { textAlign: 'left' },
  answers: { paddingHorizontal: THEME.MARGIN.medium2, paddingTop: THEME.MARGIN.large },
  // Side by side where both labels fit, else one under the other. With the gap, the two fill even the smallest phone.
  answer: { flexGrow: 1, minWidth: '47.9%', maxWidth: '100%' },
});
