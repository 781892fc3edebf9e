/*
 * Runs the quiz behind one piece of the puzzle. Quiz finds the challenge by its id in the loaded
 * game, and Questions collects the answers and submits them in one request. The result goes back
 * to Quiz through onOutcome, which reloads the game before it shows the won or lost message, so
 * the buttons of that message rest on the new turns and challenges. From there the customer
 * returns to the puzzle, tries again, or goes back with a `show` param that opens a sheet there.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { getChallengeQuizAPI, submitChallengeQuizAPI } from '@/api/games';
import { Skeleton } from '@/components/blocks/skeletons';
import { Touchable } from '@/components/buttons/Touchable';
import { CachedImage } from '@/components/images/CachedImage';
import { Needed } from '@/components/inputs/needs';
import { BlockView } from '@/components/layout/BlockView';
import { LoadedPage } from '@/components/loaded/LoadedPage';
import { CText } from '@/components/text/CText';
import { useLoaded } from '@/lib/backend/loaded';
import { sounds } from '@/lib/built/sounds';
import { isTextLarge } from '@/lib/device/device';
import { handleError } from '@/lib/dialogs/errors';
import { openUrl } from '@/lib/links';
import { goBack, goBackTo, type ScreenProps } from '@/lib/navigation';
import type { ChallengeQuiz, GameCampaignInfo, PuzzleChallenge, PuzzleGameConfig } from '@/lib/records/games.ts';
import { trackingButtonClick } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { playOnce } from '@/platform/sound';
import { useAppSelector } from '@/state/store';
import { gameCampaign } from '../shared/slice';
import { Message } from './Message';
import { PuzzleButton } from './PuzzleButton';
import { isDone, usePuzzle } from './puzzle';
import { Card, NoPuzzle, Room } from './Room';

interface AnswerProps {
  title: string;
  /** Fills the row; else two stand side by side. */
  isMulti?: boolean;
  /**
   * Changes the border's colour, the text's weight and colour, and aria-checked; the border's
   * width stays, so nothing shifts on a press.
   */
  isSelected?: boolean;
  picture: string;
  onPress: () => void;
  testID?: string;
}

/**
 * The picture is laid absolutely under the text, and the style's hidden overflow cuts it to the
 * rounded corners. A full row has space for two lines of text, a half one for four.
 */
function Answer({ title, isMulti = true, isSelected = false, picture, onPress, testID }: AnswerProps) {
  return (
    <Touchable
      role={isMulti ? 'checkbox' : 'radio'}
      aria-checked={isSelected}
      onPress={onPress}
      style={[styles.answer, isMulti ? styles.row : styles.half, isSelected && styles.selected]}
      testID={testID}
    >
      <CachedImage source={{ uri: picture }} resizeMode="cover" style={StyleSheet.absoluteFill} />
      <CText
        center
        bold={isSelected}
        adjustsFontSizeToFit
        numberOfLines={isMulti ? 2 : 4}
        size={16}
        color={isSelected ? THEME.PRIMARY_COLOR : THEME.COLOR.black}
      >
        {title}
      </CText>
    </Touchable>
  );
}

/**
 * Null means there is nothing to tell, and both messages stay hidden.
 */
type Outcome = 'won' | 'lost' | null;

interface QuestionsProps {
  quiz: ChallengeQuiz;
  game: GameCampaignInfo;
  config: PuzzleGameConfig;
  challenge: PuzzleChallenge;
  /**
   * Questions waits for this promise before it resets itself, so the old answers stay in place
   * until the outcome is set.
   */
  onOutcome: (outcome: Outcome) => Promise<void>;
}

/** One question after the other; the answers go out together. */
function Questions({ quiz: { questions }, game, config, challenge, onOutcome }: QuestionsProps) {
  const { t } = useTranslations();
  const { read } = usePuzzle();
  const [index, setIndex] = useState(0);
  // Answer ids by question id. A question not yet answered has no entry, which is why readers fall
  // back to an empty list.
  const [chosen, choose] = useState<Readonly<Record<string, readonly string[]>>>({});
  const question = questions[index];
  // A quiz without questions ends here. The return stands after the hooks, as their order must be
  // the same on each render.
  if (!question) return null;
  const { _id: questionId, type, answers = [] } = question;
  const isMulti = type === 'MULTIPLE_CHOICE';
  const own = chosen[questionId] ?? [];
  const isLast = index === questions.length - 1;

  // Several choices toggle, a single one replaces. With [a, b] chosen, pressing a filters it out
  // and leaves [b]; pressing c filters nothing, so the lengths match and c is added: [a, b, c].
  // For a single choice `others` is empty, so the result is just [id].
  const press = (id: string) => {
    const others = isMulti ? own.filter((one) => one !== id) : [];
    choose({ ...chosen, [questionId]: isMulti && others.length < own.length ? others : [...others, id] });
  };
  const goOn = async () => {
    // Before the last question nothing is sent. With three questions, index 0 and 1 move on and
    // index 2 submits.
    if (!isLast) return setIndex(index + 1);
    // Sends an entry for each question in the quiz's order, with an empty list where nothing was
    // chosen. The ids are copied because the state holds them as readonly arrays.
    const result = await submitChallengeQuizAPI({
      challengeId: challenge._id,
      gameCampaignId: game._id,
      answers: questions.map(({ _id }) => ({ questionId: _id, answerIds: [...(chosen[_id] ?? [])] })),
    });
    // A failed request is not a wrong answer: index and choices are kept, so the same answers can
    // be sent again, and no outcome is shown.
    if (!result.isSuccess) return handleError(result.error);
    const status = result.data.status;
    // Both COMPLETED and PASSED count as won, any other status as lost.
    await onOutcome(status === 'COMPLETED' || status === 'PASSED' ? 'won' : 'lost');
    // Clears the choices and returns to the first question, so that trying again after a loss
    // starts afresh.
    choose({});
    setIndex(0);
  };
  return (
    <>
      <BlockView flex vertical margin={{ bottom: THEME.MARGIN.large }}>
        <Card piece={challenge.order}>
          {questions.length > 1 ? (
            <CText bold center size={12} color={THEME.COLOR.black3}>
              {index + 1} / {questions.length}
            </CText>
          ) : null}
          <Needed text={!own.length && t('CHOICE_IS_REQUIRED')} isCentered>
            <CText bold center role="heading" aria-level={2} size={20}>
              {read(question.question)}
            </CText>
          </Needed>
          {question.note ? (
            <CText center color={THEME.COLOR.black3}>
              {read(question.note)}
            </CText>
          ) : null}
        </Card>
      </BlockView>
      <BlockView row wrap gap={10} role={isMulti ? 'group' : 'radiogroup'} style={styles.answers}>
        {answers.map(({ _id, text }, place) => (
          <Answer
            key={_id}
            title={read(text)}
            isMulti={isMulti}
            isSelected={own.includes(_id)}
            picture={isMulti ? config.backgroundAnswerMultiple : config.backgroundAnswer}
            onPress={() => press(_id)}
            testID={`answer_${place + 1}`}
          />
        ))}
      </BlockView>
      <BlockView row style={styles.send}>
        <PuzzleButton
          isWide
          title={t(
            !isLast ? 'NEXT' : challenge.type === 'SURVEY' ? 'PUZZLE_GAME.SEND_ANSWER' : 'PUZZLE_GAME.CHECK_ANSWER',
          )}
          isSubmit
          onPress={goOn}
          testID="btnSendAnswer"
        />
      </BlockView>
    </>
  );
}

/** A question about the home: the right answer uncovers its piece. */
export default function Quiz({ route: { params } }: ScreenProps<'QuizGame'>) {
  const { t } = useTranslations();
  const { game, config, load, read } = usePuzzle();
  const quiz = useLoaded(getChallengeQuizAPI, { challengeId: params.challengeId });
  const [outcome, setOutcome] = useState<Outcome>(null);
  const isMuted = useAppSelector(gameCampaign.select(({ isMuteAudio }) => isMuteAudio));
  // Looked up anew on each render, so after a reload it is the fresh record with its new status.
  const challenge = game?.challenges.find(({ _id }) => _id === params.challengeId);
  // Stands after the hooks. It also applies when a reload takes the campaign or this challenge
  // away while the quiz is open.
  if (!game || !config || !challenge) return <NoPuzzle />;

  const { objectText, quizGame, deeplink, completePuzzleImage } = config;
  // After the last piece is won and the game reloaded this turns true, and the second button of
  // the won message offers the link, if there is one, instead of the way back.
  const isAllDone = game.challenges.every(isDone);
  // A challenge without requiredSpins needs no turns. With 2 required and 1 left this is false,
  // and the lost message leads to the missions instead of another try.
  const hasTurns = (challenge.requiredSpins ?? 0) <= game.giftCountToOpen;
  // The reload comes first: with the outcome set earlier, the message would briefly show buttons
  // for the old number of turns.
  const end = async (next: Outcome) => {
    await load();
    if (!isMuted) playOnce(sounds[next === 'won' ? 'sound-win' : 'sound-lose'].source);
    setOutcome(next);
  };
  // Leaves the quiz before the link opens, so the customer comes back to the screen beneath it.
  const seeMore = () => {
    trackingButtonClick({ campaignName: game.name })('PopUpWinGame9', 'Next');
    goBack();
    void openUrl(read(deeplink));
  };
  // Shared by both messages; the lost one spreads it and changes the title alone.
  const toPuzzle = { title: read(objectText.continue), onPress: goBack, testID: 'btnBackToPuzzle' };
  return (
    <Room
      title={t('PUZZLE_GAME.PIECE', { t: challenge.order + 1 })}
      aside={t('PUZZLE_GAME.NUMBER_OF_PLAY', { t: game.giftCountToOpen })}
      testID="quiz"
    >
      <LoadedPage {...quiz} skeleton={<Skeleton shape="cards" />}>
        {(data) => <Questions quiz={data} game={game} config={config} challenge={challenge} onOutcome={end} />}
      </LoadedPage>
      <Message
        isGood
        isVisible={outcome === 'won'}
        picture={{ uri: completePuzzleImage[challenge.order] }}
        title={read(quizGame.textWinner)}
        text={read(quizGame.textContentWinner)}
        buttons={[
          {
            title: read(objectText.seeGift),
            // The `show` param is picked up by the puzzle screen, which opens that sheet.
            onPress: () => goBackTo('PuzzleGame', { show: 'gifts' }),
            testID: 'btnSeeGift',
          },
          isAllDone && read(deeplink)
            ? { title: read(objectText.seeMore), onPress: seeMore, testID: 'btnSeeMore' }
            : toPuzzle,
        ]}
        onLeave={goBack}
        testID="quizWon"
      />
      <Message
        isVisible={outcome === 'lost'}
        picture="cryingFace"
        title={t('PUZZLE_GAME.WRONG')}
        text={hasTurns ? t('PUZZLE_GAME.WRONG_HINT') : read(quizGame.textOutOfTurns)}
        buttons={[
          { ...toPuzzle, title: t('BTN_BACK') },
          hasTurns
            ? { title: t('STATE.TRY_AGAIN'), onPress: () => setOutcome(null), testID: 'btnTryAgain' }
            : {
                title: read(objectText.mission),
                onPress: () => goBackTo('PuzzleGame', { show: 'missions' }),
                testID: 'btnSeeMissions',
              },
        ]}
        onLeave={hasTurns ? () => setOutcome(null) : goBack}
        testID="quizLost"
      />
    </Room>
  );
}

const BORDER = 4;

/**
 * isTextLarge() is asked once, as the module loads. With usual text a full row's height is 0.175
 * of its width, and two halves share a row: at 350 wide, 168 + 10 + 168 = 346 fits. With large
 * text each answer takes the full width, and its height follows the text.
 */
const styles = StyleSheet.create({
  answers: { justifyContent: 'center', marginHorizontal: THEME.MARGIN.medium2 },
  answer: {
    alignItems: 'center',
    justifyContent: 'center',
    padding: 12,
    overflow: 'hidden',
    borderWidth: BORDER,
    borderColor: '#FFF5ED',
    borderRadius: 20,
  },
  row: isTextLarge() ? { width: '100%' } : { width: '100%', aspectRatio: 1 / 0.175 },
  half: isTextLarge() ? { width: '100%' } : { width: '48%', aspectRatio: 1 / 0.6 },
  selected: { borderColor: THEME.PRIMARY_COLOR },
  send: { marginTop: THEME.MARGIN.large, marginHorizontal: THEME.MARGIN.medium2 },
});
