/*
 * Shows the puzzle screen: GameFrame wraps the scene, and PuzzleSkeleton is handed to it as the
 * content for waiting. Scene takes the game, its config and the turns from usePuzzleGame, and
 * keeps one state of its own, whether the message for a finished puzzle is open. A press on the
 * board plays a challenge, asks for a login, opens that message or shows a toast. Another screen
 * can ask for a sheet through the `show` param, which Scene opens once and then clears through
 * onShown.
 */
import './texts';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Shimmer } from '@/components/blocks/Shimmer';
import { CachedImage } from '@/components/images/CachedImage';
import { Icon } from '@/components/images/Icon';
import { BlockView } from '@/components/layout/BlockView';
import { ModalHelpers, ToastHelpers } from '@/lib/dialogs/holders';
import { openUrl } from '@/lib/links';
import type { ScreenProps } from '@/lib/navigation';
import type { GameCampaignInfo, PuzzleChallenge } from '@/lib/records/games.ts';
import { trackingButtonClick, trackingScreenView } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { GameFrame } from '../shared/GameFrame';
import { type GameLook, type SheetEvent, Spot } from '../shared/game';
import { Backdrop, useSideboard } from './Backdrop';
import { Board } from './Board';
import { Actions, controls, Header, Turns } from './Controls';
import { Guide } from './Guide';
import { Message } from './Message';
import { usePuzzleWidth } from './PuzzleButton';
import { isDone, play, usePuzzleGame } from './puzzle';

/**
 * Gives undefined for a campaign without a puzzleGame config. The two missionList pictures and
 * textColor fall back with `||`, so an empty value is replaced as well as a missing one.
 */
function lookOf({ config: { general, puzzleGame } }: GameCampaignInfo): GameLook | undefined {
  return (
    puzzleGame && {
      sheet: general.missionList.background || puzzleGame.backgroundModal,
      row: general.missionList.backgroundItem || puzzleGame.backgroundTutorial,
      textColor: puzzleGame.textColor || THEME.COLOR.black,
      iconNext: puzzleGame.iconNext,
      iconChecked: puzzleGame.checkIn.iconCheckPass,
      // A turn plays one piece.
      iconReward: puzzleGame.iconUnlock,
      plate: puzzleGame.buttonMediumActive,
      plateOff: puzzleGame.buttonMediumDisable,
      plateWide: puzzleGame.buttonLargeActive,
      plateWideOff: puzzleGame.buttonLargeDisable,
      missionsPlate: {
        picture: general.missionList.backgroundTitle,
        title: puzzleGame.objectText.mission,
        closeLabel: puzzleGame.objectText.underStand,
      },
    }
  );
}

/**
 * Events of other sheets go unreported. One event can make two clicks: DoTheTask on a mission
 * sends DoTheTask with the mission's name, then Close without a task name.
 */
function report(event: SheetEvent, game: GameCampaignInfo): void {
  if (event.sheet !== 'missions') return;
  const campaignName = game.name;
  trackingButtonClick({ campaignName, taskName: 'mission' in event ? event.mission.name : undefined })(
    'Mission',
    event.action,
  );
  // The sheet closes for it.
  if (event.action === 'DoTheTask') trackingButtonClick({ campaignName })('Mission', 'Close');
}

/** Nine pieces hide a picture; each is a small challenge. */
export default function PuzzleGame({ route: { params }, navigation }: ScreenProps<'PuzzleGame'>) {
  // Clearing `show` after use lets the same value work again: 'gifts' goes to undefined, so a
  // later 'gifts' is a change and opens the sheet once more.
  return (
    <GameFrame type="CHALLENGE_GAME" lookOf={lookOf} report={report} waiting={<PuzzleSkeleton />}>
      <Scene {...params} onShown={() => navigation.setParams({ show: undefined })} />
    </GameFrame>
  );
}

/** The frame stands on the sideboard; so much of its picture lies below, by its width. */
const BELOW = 24 / 390;
/**
 * Height over width: a frame 390 wide is about 462 high.
 */
const FRAME_RATIO = 763 / 644;

/**
 * The route's params may be undefined as a whole, hence NonNullable. Spreading undefined into the
 * JSX above is fine, as `entryPoint` and `show` are both optional.
 */
type SceneProps = NonNullable<ScreenProps<'PuzzleGame'>['route']['params']> & { onShown: () => void };

function Scene({ entryPoint, show: wanted, onShown }: SceneProps) {
  const { game, config, read, turns, isSignedIn, show } = usePuzzleGame();
  const sideboard = useSideboard();
  const [isPassed, setPassed] = useState(false);
  const { challenges, name: campaignName } = game;
  // The frame's measures all follow from this width. At 390 the board's side is 390 - 96 = 294,
  // and the frame's bottom sits 24 below the sideboard's height.
  const width = usePuzzleWidth();
  const height = FRAME_RATIO * width;

  useEffect(() => trackingScreenView({ campaignName, screenName: 'Birthday', entryPoint }), [campaignName, entryPoint]);
  // An effect event sees the latest `show` and `onShown` without being a dependency. PuzzleGame
  // makes a new onShown on each render, so listing it as a dependency would run the effect far too
  // often.
  const open = useEffectEvent(() => {
    if (wanted) show(wanted);
    onShown();
  });
  // Runs on a change of `wanted` alone. Clearing the param runs it once more with undefined, which
  // the check turns into nothing.
  useEffect(() => {
    if (wanted) open();
  }, [wanted]);

  // With a challenge, the customer plays it or is sent to log in, with this screen's name as the
  // route. Without one, the press is answered by how far the whole board has come.
  const press = (challenge?: PuzzleChallenge) => {
    if (challenge)
      return isSignedIn ? play(game, turns, challenge) : ModalHelpers.showLogin({ routeName: 'PuzzleGame' });
    // `every` is true for an empty list, so without this line a game with no challenges would show
    // the winner's message.
    if (challenges.length === 0) return;
    if (challenges.every(isDone)) return setPassed(true);
    ToastHelpers.show({
      message: read(config.quizGame.textCompletedThisChallenge),
      position: 'top',
      icon: <Icon name="icCheckPlus" size={24} color={THEME.SECONDARY_COLOR} />,
      contentContainerStyle: { backgroundColor: THEME.COLOR.lightGreen1 },
      messageStyle: { color: THEME.SECONDARY_COLOR, textAlign: 'left' },
    });
  };
  // The message is closed before the link opens, so it no longer covers the board when the
  // customer returns.
  const seeMore = () => {
    setPassed(false);
    trackingButtonClick({ campaignName: game.name })('PopupDoneGame', 'Next');
    void openUrl(read(config.deeplink));
  };
  // Closes the message first, so that it and the gifts sheet are not both open.
  const seeGift = () => {
    setPassed(false);
    trackingButtonClick({ campaignName: game.name })('PopupDoneGame', 'OpenGiftReceiptHistory');
    show('gifts');
  };
  // Backdrop comes first because later siblings are drawn over earlier ones.
  return (
    <BlockView flex role="main" backgroundColor={THEME.COLOR.lightOrange8} style={styles.scene} testID="puzzleGame">
      <Backdrop uri={config.background} />
      <BlockView
        absolute
        horizontal
        width={width}
        height={height}
        positionBottom={sideboard - BELOW * width}
        style={styles.frame}
      >
        <CachedImage source={{ uri: config.backgroundPuzzle }} resizeMode="stretch" style={StyleSheet.absoluteFill} />
        <Spot name="board">
          <Board challenges={challenges} config={config} side={width - 96} onPress={press} />
        </Spot>
      </BlockView>
      <Header />
      <Turns />
      <Actions />
      <Guide />
      <Message
        isGood
        isVisible={isPassed}
        picture={{ uri: config.backgroundWinner }}
        title={read(config.quizGame.textWinner)}
        text={read(config.quizGame.textContentWinner)}
        buttons={[
          { title: read(config.objectText.seeGift), onPress: seeGift, testID: 'btnSeeGift' },
          { title: read(config.objectText.seeMore), onPress: seeMore, testID: 'btnSeeMore' },
        ]}
        onLeave={() => setPassed(false)}
        testID="puzzlePassed"
      />
    </BlockView>
  );
}

/** The same things in their places. */
function PuzzleSkeleton() {
  // The board's placeholder leaves one medium2 margin on either side. Header and turns borrow
  // their styles from Controls, so a change there moves the placeholders along with the real
  // things.
  const side = usePuzzleWidth() - 2 * THEME.MARGIN.medium2;
  return (
    <BlockView flex inset="top" backgroundColor={THEME.COLOR.lightOrange8} testID="puzzleSkeleton">
      <BlockView row jBetween style={controls.header}>
        <Shimmer width={40} height={40} radius={20} />
        <BlockView row gap={8}>
          {[0, 1, 2].map((key) => (
            <Shimmer key={key} width={40} height={40} radius={20} />
          ))}
        </BlockView>
      </BlockView>
      <Shimmer height={40} radius={20} style={controls.turns} />
      <BlockView flex center>
        <Shimmer width={side} height={side} radius={20} />
      </BlockView>
      <BlockView row gap={10} inset="bottom" padding={THEME.MARGIN.medium2}>
        <Shimmer height={44} radius={15} style={styles.fill} />
        <Shimmer height={44} radius={15} style={styles.fill} />
      </BlockView>
    </BlockView>
  );
}

/**
 * In `frame`, flex-end and the bottom padding together rest the board 45 above the frame's lower
 * edge.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  scene: { overflow: 'hidden' },
  frame: { alignSelf: 'center', justifyContent: 'flex-end', paddingBottom: 45 },
});
