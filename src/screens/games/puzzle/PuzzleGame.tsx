import './texts';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { dailyRollCallAPI } from '@/api/games';
import { Shimmer } from '@/components/blocks/Shimmer';
import { ApiErrorPage, DataNotFound } from '@/components/blocks/StatePage';
import { Touchable } from '@/components/buttons/Touchable';
import { CachedImage } from '@/components/images/CachedImage';
import { Icon } from '@/components/images/Icon';
import { BlockView, useInsets } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { sounds } from '@/lib/built/sounds';
import { useScreenMusic } from '@/lib/device/screenMusic';
import { ModalHelpers, ToastHelpers } from '@/lib/dialogs/holders';
import { openUrl } from '@/lib/links';
import { go, goBack, type ScreenProps } from '@/lib/navigation';
import { sharePicture } from '@/lib/photos/sharePicture';
import type { GameCampaignInfo, PuzzleChallenge, PuzzleGameConfig } from '@/lib/records/games.ts';
import { trackingScreenView } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { withLoading } from '@/state/app/app';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { GameFrame } from '../shared/GameFrame';
import { type GameLook, type SheetEvent, Spot, useGame } from '../shared/game';
import { gameCampaign } from '../shared/slice';
import { Tutorial } from '../shared/Tutorial';
import { Backdrop, useSideboard } from './Backdrop';
import { Board } from './Board';
import { Message } from './Message';
import { PuzzleButton, usePuzzleWidth } from './PuzzleButton';
import { play, reportClick } from './puzzle';

function lookOf({ config: { general, puzzleGame } }: GameCampaignInfo): GameLook | undefined {
  return (
    puzzleGame && {
      sheet: general.missionList?.background ?? puzzleGame.backgroundModal,
      row: general.missionList?.backgroundItem ?? puzzleGame.backgroundTutorial,
      textColor: puzzleGame.textColor,
      iconNext: puzzleGame.iconNext,
      iconChecked: puzzleGame.checkIn.iconCheckPass,
      // A turn plays one piece.
      iconReward: puzzleGame.iconUnlock,
      plate: puzzleGame.buttonMediumActive,
      plateWide: puzzleGame.buttonLargeActive,
      missionsTitle: general.missionList?.titleImage,
    }
  );
}

function report(event: SheetEvent, game: GameCampaignInfo): void {
  if (event.sheet !== 'missions') return;
  reportClick(game, 'Mission', event.action, 'mission' in event ? { taskName: event.mission.name } : {});
}

/** Nine pieces hide a picture; each is a small challenge. */
export default function PuzzleGame({ route: { params }, navigation }: ScreenProps<'PuzzleGame'>) {
  return (
    <GameFrame
      type="CHALLENGE_GAME"
      lookOf={lookOf}
      report={report}
      waiting={<PuzzleSkeleton />}
      missing={({ hasFailed }) => (hasFailed ? <ApiErrorPage /> : <DataNotFound onGoBack={goBack} />)}
    >
      <Scene {...params} onShown={() => navigation.setParams({ show: undefined })} />
    </GameFrame>
  );
}

/** The frame stands on the sideboard; so much of its picture lies below, by its width. */
const BELOW = 24 / 390;
const FRAME_RATIO = 763 / 644;

const isDone = ({ status }: PuzzleChallenge) => status === 'COMPLETED';

type SceneProps = NonNullable<ScreenProps<'PuzzleGame'>['route']['params']> & { onShown: () => void };

function Scene({ entryPoint, show: wanted, onShown }: SceneProps) {
  const { locale } = useTranslations();
  const { game, turns, isSignedIn, show } = useGame();
  const sideboard = useSideboard();
  const [isPassed, setPassed] = useState(false);
  const config = game.config.puzzleGame as PuzzleGameConfig;
  const { challenges = [], name: campaignName } = game;
  const width = usePuzzleWidth();
  const height = FRAME_RATIO * width;
  const read = (text: Parameters<typeof getTextWithLocale>[0]) => getTextWithLocale(text, locale);

  useEffect(() => trackingScreenView({ campaignName, screenName: 'Birthday', entryPoint }), [campaignName, entryPoint]);
  const open = useEffectEvent(() => {
    if (wanted) show(wanted);
    onShown();
  });
  useEffect(() => {
    if (wanted) open();
  }, [wanted]);

  const press = (challenge?: PuzzleChallenge) => {
    if (challenge)
      return isSignedIn ? play(game, turns, challenge) : ModalHelpers.showLogin({ routeName: 'PuzzleGame' });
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
  const seeMore = () => {
    setPassed(false);
    reportClick(game, 'PopupDoneGame', 'Next');
    void openUrl(read(config.deeplink));
  };
  const seeGift = () => {
    setPassed(false);
    reportClick(game, 'PopupDoneGame', 'OpenGiftReceiptHistory');
    show('gifts');
  };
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

function Header() {
  const { t, locale } = useTranslations();
  const { game, isSignedIn } = useGame();
  const config = game.config.puzzleGame as PuzzleGameConfig;
  const dispatch = useAppDispatch();
  const isMuted = useAppSelector(gameCampaign.select(({ isMuteAudio }) => isMuteAudio));
  useScreenMusic(config.backgroundSoundUrl || sounds['sound-game'].source, !isMuted, true);
  const press = (action: string, act: () => unknown) => () => {
    reportClick(game, 'Birthday', action);
    return act();
  };
  const share = async () => {
    if (!isSignedIn) return ModalHelpers.showLogin({ routeName: 'PuzzleGame' });
    const { shareImage, shareMessage } = config.share;
    await sharePicture({
      address: getTextWithLocale(shareImage, locale) || undefined,
      message: getTextWithLocale(shareMessage, locale),
      needsLibrary: true,
    });
  };
  const icon = (label: string, uri: string, onPress: () => unknown, testID: string, isOn?: boolean) => (
    <Touchable aria-label={label} aria-pressed={isOn} hitSlop={4} onPress={onPress} testID={testID}>
      <CachedImage source={{ uri }} style={styles.icon} />
    </Touchable>
  );
  return (
    <BlockView row jBetween inset="top" style={styles.header}>
      {icon(t('BTN_BACK'), config.iconBack, press('Back', goBack), 'btnBack')}
      <BlockView row gap={8}>
        {icon(
          t('GAME.MUSIC'),
          isMuted ? config.iconMuteOff : config.iconMuteOn,
          press(isMuted ? 'TurnOnVolume' : 'TurnOffVolume', () =>
            dispatch(gameCampaign.actions.setMuteAudio(!isMuted)),
          ),
          'btnSound',
          !isMuted,
        )}
        <Spot name="share">
          {icon(getTextWithLocale(config.share.text, locale), config.share.icon, press('Share', share), 'btnShare')}
        </Spot>
        <Spot name="rules">
          {icon(
            getTextWithLocale(config.introduction.title, locale),
            config.introduction.icon,
            press('Rules', () => go('IntroPagePuzzleGame')),
            'btnSeeIntro',
          )}
        </Spot>
      </BlockView>
    </BlockView>
  );
}

/** How often the customer may play; once all is solved, the way to the campaign's own page. */
function Turns() {
  const { t, locale } = useTranslations();
  const { game, turns } = useGame();
  const { buttonNumberOfPlay, iconChevron, objectText, deeplink } = game.config.puzzleGame as PuzzleGameConfig;
  const details =
    game.challenges?.length && game.challenges.every(isDone) && getTextWithLocale(objectText.seeProgramDetails, locale);
  const open = () => {
    reportClick(game, 'Game1', 'ViewDetail');
    return openUrl(getTextWithLocale(deeplink, locale));
  };
  const words = (text: string) => (
    <CText bold adjustsFontSizeToFit numberOfLines={1} size={16} color={THEME.PRIMARY_COLOR} testID="txtTurnNumber">
      {text}
    </CText>
  );
  const plate = (
    <CachedImage source={{ uri: buttonNumberOfPlay }} resizeMode="stretch" style={StyleSheet.absoluteFill} />
  );
  return details ? (
    <Touchable onPress={open} style={styles.turns} testID="btnProgramDetails">
      {plate}
      {words(details)}
      <CachedImage source={{ uri: iconChevron }} style={styles.chevron} />
    </Touchable>
  ) : (
    <BlockView style={styles.turns}>
      {plate}
      {words(t('PUZZLE_GAME.NUMBER_OF_PLAY', { t: turns }))}
    </BlockView>
  );
}

/** On the sideboard. */
function Actions() {
  const { locale } = useTranslations();
  const { game, show } = useGame();
  const { bottom } = useInsets();
  const { mission, history } = (game.config.puzzleGame as PuzzleGameConfig).objectText;
  const open = (action: 'Mission' | 'History', sheet: 'missions' | 'gifts') => () => {
    reportClick(game, 'Birthday', action);
    show(sheet);
  };
  return (
    <BlockView row gap={10} style={[styles.actions, { bottom: Math.max(bottom, THEME.MARGIN.medium2) }]}>
      <Spot name="missions" style={styles.fill}>
        <PuzzleButton
          title={getTextWithLocale(mission, locale)}
          onPress={open('Mission', 'missions')}
          testID="btnMission"
        />
      </Spot>
      <Spot name="history" style={styles.fill}>
        <PuzzleButton
          title={getTextWithLocale(history, locale)}
          onPress={open('History', 'gifts')}
          testID="btnHistory"
        />
      </Spot>
    </BlockView>
  );
}

/** Shows a newcomer around, and then to the first piece. */
function Guide() {
  const { locale } = useTranslations();
  const { game, turns, isSignedIn, skipCheckIn, week, load } = useGame();
  const { objectText, introduction, share, completePuzzleImage } = game.config.puzzleGame as PuzzleGameConfig;
  const first = game.challenges?.find(({ type }) => type === 'COMMUNITY_POST');
  const read = (text: Parameters<typeof getTextWithLocale>[0]) => getTextWithLocale(text, locale);
  const steps = [
    { of: 'missions', title: read(objectText.mission), text: read(objectText.missionTutorial) },
    { of: 'history', title: read(objectText.history), text: read(objectText.historyTutorial) },
    { of: 'rules', title: read(introduction.title), text: read(introduction.textTutorial) },
    { of: 'share', title: read(share.text), text: read(share.textTutorial) },
    {
      of: 'board',
      title: read(objectText.challenge1),
      text: read(objectText.gameTutorial),
      picture: first && completePuzzleImage[first.order],
      button: read(objectText.playNow),
    },
  ].map((step) => ({ button: read(objectText.continue), ...step }));

  const begin = async () => {
    reportClick(game, 'Tutorial', 'PlayGame');
    if (!isSignedIn) return ModalHelpers.showLogin({ routeName: 'PuzzleGame' });
    // Today counts without being asked for.
    skipCheckIn();
    await withLoading(() => dailyRollCallAPI(game._id));
    void Promise.all([week.load(), load()]);
    if (first) play(game, turns, first, 'Tutorial');
  };
  return (
    <Tutorial
      steps={steps}
      onStep={(step) => reportClick(game, 'Tutorial', 'Next', { additionalInfo: { step } })}
      onEnd={begin}
    />
  );
}

/** The same things in their places. */
function PuzzleSkeleton() {
  const { width } = useWindowDimensions();
  const side = Math.min(width, 430) - 2 * THEME.MARGIN.medium2;
  return (
    <BlockView flex inset="top" backgroundColor={THEME.COLOR.lightOrange8} testID="puzzleSkeleton">
      <BlockView row jBetween style={styles.header}>
        <Shimmer width={40} height={40} radius={20} />
        <BlockView row gap={8}>
          {[0, 1, 2].map((key) => (
            <Shimmer key={key} width={40} height={40} radius={20} />
          ))}
        </BlockView>
      </BlockView>
      <Shimmer height={40} radius={20} style={styles.turns} />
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

const styles = StyleSheet.create({
  fill: { flex: 1 },
  scene: { overflow: 'hidden' },
  frame: { alignSelf: 'center', justifyContent: 'flex-end', paddingBottom: 45 },
  header: { marginTop: 6, marginHorizontal: THEME.MARGIN.medium2 },
  icon: { width: 40, height: 40 },
  turns: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-end',
    justifyContent: 'center',
    gap: 4,
    width: '40%',
    height: 39,
    marginTop: 12,
    marginRight: THEME.MARGIN.medium2,
    paddingHorizontal: 12,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: THEME.BORDER_COLOR,
    borderRadius: 60,
  },
  chevron: { width: 16, height: 16 },
  actions: { position: 'absolute', left: THEME.MARGIN.medium2, right: THEME.MARGIN.medium2 },
});
