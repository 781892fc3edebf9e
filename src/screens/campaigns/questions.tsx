/*
 * Defines how each kind of survey question is shown and when it counts as answered. `KINDS` maps a
 * question's type to a component and a check, and the survey screen works through this table
 * alone. The components do not store the answer: they get it as a prop and hand a whole new one to
 * `onChange`. Each kind uses its own field of the answer, `rate`, `answers` or `input`, and its
 * check has to read the same field that its component writes.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { PillButton } from '@/components/buttons/PillButton';
import { Touchable } from '@/components/buttons/Touchable';
import { Icon } from '@/components/images/Icon';
import { AreaInput } from '@/components/inputs/AreaInput';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import type { IconName } from '@/lib/built/icons';
import type { SurveyAnswer, SurveyQuestion } from '@/lib/records/games.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import type { PlainKey } from '@/texts/types';

export interface QuestionProps {
  question: SurveyQuestion;
  /**
   * An empty object until the customer first answers, so each field may be missing.
   */
  answer: SurveyAnswer;
  /**
   * Takes the place of the whole answer, so components spread the old one into the new.
   */
  onChange: (answer: SurveyAnswer) => void;
}

const { COLOR, PRIMARY_COLOR, SECONDARY_COLOR } = THEME;

/**
 * The order carries the meaning: a face's index plus 1 is the rate it stands for, from unsatisfied
 * to satisfied.
 */
const FACES: readonly [icon: IconName, color: string][] = [
  ['icSurveyRating1', COLOR.red],
  ['icSurveyRating2', PRIMARY_COLOR],
  ['icSurveyRating3', COLOR.orange],
  ['icSurveyRating4', SECONDARY_COLOR],
  ['icSurveyRating5', SECONDARY_COLOR],
];

function Faces({ answer, onChange }: QuestionProps) {
  const { t } = useTranslations();
  return (
    <BlockView role="radiogroup">
      <BlockView row jBetween gap={8}>
        {FACES.map(([icon, color], index) => {
          // Rates run from 1 to 5: the third face has index 2 and stands for rate 3. As 0 does not
          // occur, a plain truth test can tell whether a rate was given. The test ids count from
          // 0.
          const isChosen = answer.rate === index + 1;
          return (
            <Touchable
              key={icon}
              role="radio"
              aria-checked={isChosen}
              aria-label={t('SURVEY.RATE', { t: index + 1 })}
              onPress={() => onChange({ ...answer, rate: index + 1 })}
              testID={`ratingOption-${index}`}
              style={[styles.face, isChosen && { backgroundColor: color, borderColor: color }]}
            >
              <Icon name={icon} size={30} color={isChosen ? COLOR.white : color} />
            </Touchable>
          );
        })}
      </BlockView>
      <BlockView row jBetween margin={{ top: 8 }}>
        <CText flexShrink size={12} color={COLOR.black3}>
          {t('SURVEY.UNSATISFIED')}
        </CText>
        <CText flexShrink size={12} color={COLOR.black3}>
          {t('SURVEY.SATISFIED')}
        </CText>
      </BlockView>
    </BlockView>
  );
}

/**
 * The first icon is for an open option, the second for a chosen one.
 */
const MARKS = {
  radio: ['icRadio', 'icRadioChecked'],
  checkbox: ['icCheckBox', 'icCheckBoxChecked'],
} as const;

/**
 * Serves both SINGLE and MULTIPLE; the type decides on the role, the icons and what a press does.
 */
function Options({ question, answer, onChange }: QuestionProps) {
  const { locale } = useTranslations();
  const isSingle = question.type === 'SINGLE';
  const role = isSingle ? 'radio' : 'checkbox';
  const chosen = answer.answers ?? [];
  const press = (option: (typeof chosen)[number]) => {
    // Options are compared by identity, so if they are objects, the answer must hold the very ones
    // from the question and not copies.
    const others = chosen.filter((one) => one !== option);
    // A single choice is replaced, and pressing it again leaves it chosen. Otherwise a press
    // toggles: with A and B chosen, pressing B leaves a shorter list, A, which is taken; pressing
    // C removes nothing, so C is added at the end.
    const answers = isSingle ? [option] : others.length < chosen.length ? others : [...chosen, option];
    onChange({ ...answer, answers });
  };
  return (
    <BlockView gap={8} role={isSingle ? 'radiogroup' : 'group'}>
      {question.answers?.map((option, index) => {
        const isChosen = chosen.includes(option);
        const color = isChosen ? SECONDARY_COLOR : COLOR.grey;
        return (
          <Touchable
            key={index}
            role={role}
            aria-checked={isChosen}
            onPress={() => press(option)}
            testID={`${isSingle ? 'single' : 'multiple'}Option-${index}`}
            style={[styles.option, isChosen && styles.chosen]}
          >
            <CText flex size={16} bold={isChosen} color={isChosen ? SECONDARY_COLOR : COLOR.black}>
              {getTextWithLocale(option, locale)}
            </CText>
            <Icon name={MARKS[role][isChosen ? 1 : 0]} size={24} color={color} />
          </Touchable>
        );
      })}
    </BlockView>
  );
}

/** Written words shrink to a line once they are confirmed. */
function Words({ answer, onChange }: QuestionProps) {
  const { t } = useTranslations();
  // Just the look is kept here. The text goes to `onChange` with every change, so confirming
  // stores nothing, and an unconfirmed text counts as answered too.
  const [isEditing, edit] = useState(true);
  const text = answer.input ?? '';
  // Reached through the confirm button alone, which is there for text that is more than spaces, so
  // this line is not blank.
  if (!isEditing) {
    return (
      <Touchable aria-label={t('SURVEY.CHANGE_ANSWER')} onPress={() => edit(true)} style={styles.option}>
        <CText flex size={16} testID="inputAnswer">
          {text}
        </CText>
        <Icon name="icChange" size={20} />
      </Touchable>
    );
  }
  // Spaces alone count as empty for the problem and for the button, but the text is passed on as
  // typed, without trimming.
  return (
    <BlockView gap={8}>
      <AreaInput
        height={110}
        maxLength={1000}
        value={text}
        problem={!text.trim() && t('THIS_FIELD_IS_REQUIRED')}
        placeholder={t('SURVEY.ENTER_ANSWER')}
        onChangeText={(input) => onChange({ ...answer, input })}
        testID="inputOption"
      />
      {text.trim() ? (
        <BlockView row style={styles.end}>
          <PillButton title={t('CONFIRM')} onPress={() => edit(false)} testID="btnConfirmInputOption" />
        </BlockView>
      ) : null}
    </BlockView>
  );
}

/**
 * What the survey screen needs to know about a type of question.
 */
interface Kind {
  Answers: (props: QuestionProps) => React.ReactNode;
  /**
   * Key of a line below the question; rating and written questions have none.
   */
  hint?: PlainKey;
  /** Its field says by itself that it is empty. */
  isWritten?: boolean;
  /**
   * Decides on the progress and on whether a choice is still asked for. It has to cope with an
   * empty object.
   */
  isAnswered: (answer: SurveyAnswer) => boolean;
}

/**
 * False for a missing list and for an empty one, which is left when the last chosen option is
 * taken back.
 */
const hasChosen = ({ answers }: SurveyAnswer) => Boolean(answers?.length);

/** What each kind of question takes. One that the app does not know is not asked. */
export const KINDS: Partial<Record<string, Kind>> = {
  RATING: { Answers: Faces, isAnswered: ({ rate }) => Boolean(rate) },
  SINGLE: { Answers: Options, hint: 'SURVEY.PICK_ONE', isAnswered: hasChosen },
  MULTIPLE: { Answers: Options, hint: 'SURVEY.PICK_ALL', isAnswered: hasChosen },
  INPUT: { Answers: Words, isWritten: true, isAnswered: ({ input }) => Boolean(input?.trim()) },
} satisfies Record<SurveyQuestion['type'], Kind>;

/**
 * The five faces share the row as squares of at most 56: a row 280 wide has four gaps of 8, which
 * leaves 248 / 5 = 49.6 for each. `option` also frames a confirmed text, so a change to it shows
 * in both places.
 */
const styles = StyleSheet.create({
  face: {
    flex: 1,
    maxWidth: 56,
    aspectRatio: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: THEME.BORDER_LIGTH_GRAY,
    borderRadius: 15,
  },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 50,
    paddingHorizontal: 15,
    paddingVertical: 10,
    borderWidth: 1,
    borderRadius: 5,
    borderColor: THEME.BORDER_LIGTH_GRAY,
  },
  chosen: { borderColor: SECONDARY_COLOR },
  end: { justifyContent: 'flex-end' },
});
