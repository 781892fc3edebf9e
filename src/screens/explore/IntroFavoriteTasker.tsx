/*
 * Draws a page of questions that fold open one at a time. The screen alone keeps which one is
 * open, as an index into the question list, and hands each row its translated texts, its state and
 * a press handler, so a row has no state of its own. Both the cross at the top and the button at
 * the bottom go back. The bare import of the texts comes first for its side effect: the words must
 * be registered before the screen asks for them.
 */
import './texts';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { Picture } from '@/components/images/Picture';
import { BlockView, useInsets } from '@/components/layout/BlockView';
import { BottomView } from '@/components/layout/boxes';
import { CText } from '@/components/text/CText';
import { AnimationHelpers } from '@/lib/device/device';
import { goBack } from '@/lib/navigation';
import { trackingButtonClick, trackingScreenView } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';

/**
 * These are translation keys, not words to show. With "as const" each stays a literal type instead
 * of widening to string. The order here is the order on the screen, and a question's key is also
 * its React key, so it must not appear twice.
 */
const QUESTIONS = [
  { question: 'WHAT_IS_FAV_TASKERS', answers: ['WHAT_IS_FAV_TASKERS_ANSWER'] },
  {
    question: 'WHY_DO_NEED_FAV_TASKERS',
    answers: [
      'WHY_DO_NEED_FAV_TASKERS_ANSWER_1',
      'WHY_DO_NEED_FAV_TASKERS_ANSWER_2',
      'WHY_DO_NEED_FAV_TASKERS_ANSWER_3',
    ],
  },
  {
    question: 'HOW_TO_HAVE_FAV_TASKER',
    answers: [
      'HOW_TO_HAVE_FAV_TASKER_ANSWER_1',
      'HOW_TO_HAVE_FAV_TASKER_ANSWER_2',
      'HOW_TO_HAVE_FAV_TASKER_ANSWER_3',
      'HOW_TO_HAVE_FAV_TASKER_ANSWER_4',
    ],
  },
  { question: 'HOW_TO_REMOVE_FAV_TASKER', answers: ['HOW_TO_REMOVE_FAV_TASKER_ANSWER'] },
] as const;

interface QuestionProps {
  title: string;
  /**
   * Already translated. Each text is also the React key of its line, so two equal answers under
   * one question would clash.
   */
  answers: readonly string[];
  isOpen: boolean;
  onPress: () => void;
}

function Question({ title, answers, isOpen, onPress }: QuestionProps) {
  const ink = isOpen ? THEME.PRIMARY_COLOR : THEME.COLOR.black;
  return (
    <BlockView style={styles.card}>
      <Touchable onPress={onPress} aria-expanded={isOpen} style={styles.question}>
        <CText bold flex size={16} color={ink}>
          {title}
        </CText>
        <Icon name={isOpen ? 'iconArrowUp' : 'iconArrowDown'} size={20} color={ink} />
      </Touchable>
      {isOpen ? (
        <BlockView gap={THEME.MARGIN.small2} style={styles.answers}>
          {answers.map((answer) => (
            <CText key={answer}>{answer}</CText>
          ))}
        </BlockView>
      ) : null}
    </BlockView>
  );
}

/**
 * The first call of the tracker takes no options here; the second one sends the screen's name with
 * the action.
 */
const report = (action: 'Close' | 'Understand') => trackingButtonClick()('FavoriteTasker', action);

/** What favourite taskers are good for, and how to have some. */
export default function IntroFavoriteTasker() {
  const { t } = useTranslations();
  const { width } = useWindowDimensions();
  const { top } = useInsets();
  // The index of the open question, or null when all are folded. Starting at 0 shows the first
  // answer without a press.
  const [open, setOpen] = useState<number | null>(0);
  // The empty list of dependencies makes this report once for each mount, not on each fold or
  // change of language.
  useEffect(() => {
    void trackingScreenView({ screenName: 'Introduction', entryPoint: 'FavoriteTasker' });
  }, []);

  // The animation is asked for before the state changes, so that it is in place when the new
  // layout is drawn.
  const toggle = (index: number) => {
    void report('Understand');
    AnimationHelpers.runLayoutAnimation();
    // One value for the whole list means that opening a question folds the one before. With 0
    // open, pressing 2 gives 2, and pressing 2 again gives null.
    setOpen(open === index ? null : index);
  };
  const close = () => {
    void report('Close');
    goBack();
  };
  // The cross scales with the window: a width of 390 gives 390 / 11 = 35.45, rounded to a disc of
  // 35 with an icon of 17.5.
  const disc = Math.round(width / 11);
  return (
    <BlockView flex role="main" backgroundColor={THEME.COLOR.white}>
      <ScrollView>
        <Picture name="favorite-intro-banner" fit="cover" width={width} height={width / 2} />
        <BlockView gap={THEME.MARGIN.small3} padding={THEME.MARGIN.medium2}>
          {QUESTIONS.map(({ question, answers }, index) => (
            <Question
              key={question}
              title={t(question)}
              answers={answers.map((answer) => t(answer))}
              isOpen={open === index}
              onPress={() => toggle(index)}
            />
          ))}
        </BlockView>
      </ScrollView>
      <Touchable
        onPress={close}
        aria-label={t('CLOSE')}
        style={[styles.close, { top: top + THEME.MARGIN.small2 }]}
        testID="btnCloseIntro"
      >
        <BlockView center width={disc} height={disc} round={disc} backgroundColor="rgba(0, 0, 0, 0.4)">
          <Icon bold name="icClose" size={disc / 2} color={THEME.COLOR.white} />
        </BlockView>
      </Touchable>
      <BottomView>
        <PrimaryButton title={t('UNDERSTOOD')} onPress={goBack} testID="btnUnderstand" />
      </BottomView>
    </BlockView>
  );
}

/**
 * The cross is positioned absolutely, outside the scroll view, so it stays in place while the
 * questions scroll beneath it.
 */
const styles = StyleSheet.create({
  card: { borderWidth: 1, borderColor: THEME.BORDER_COLOR, borderRadius: THEME.BORDER_RADIUS_MEDIUM },
  question: { flexDirection: 'row', alignItems: 'center', gap: THEME.MARGIN.small2, padding: THEME.MARGIN.medium2 },
  answers: {
    marginHorizontal: THEME.MARGIN.medium2,
    paddingVertical: THEME.MARGIN.small3,
    borderTopWidth: 1,
    borderTopColor: THEME.BORDER_COLOR,
  },
  close: { position: 'absolute', left: THEME.MARGIN.small2, padding: 4 },
});
