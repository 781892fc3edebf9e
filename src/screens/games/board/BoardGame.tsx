/*
 * Makes two game screens from one body, which differ only by the variant they are given. The frame
 * gets the look, the sheet reports and the landing page to show while waiting, and the game is
 * drawn inside it. The game holds the gift just found and the sheets that are open; the scene
 * reports a find or a lack of turns upwards, and the matching sheet follows from that state.
 * Closing the gift clears it and restarts the music.
 */
import './texts';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/text/CText';
import { useScreenMusic } from '@/lib/device/screenMusic';
import type { ScreenProps } from '@/lib/navigation';
import type { BoardGame as Board, GameCampaignInfo, GameGift } from '@/lib/records/games.ts';
import { trackingCleverTapGameCampaignClick, trackingCleverTapGameCampaignView } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { useAppSelector } from '@/state/store';
import { GameButton } from '../shared/GameButton';
import { GameFrame } from '../shared/GameFrame';
import { GameSheet } from '../shared/GameSheet';
import { type GameLook, useGame } from '../shared/game';
import { gameCampaign } from '../shared/slice';
import { Tutorial, type TutorialStep } from '../shared/Tutorial';
import { useSheets } from '../shared/useSheets';
import { FoundGift } from './FoundGift';
import { Header } from './Header';
import { Landing } from './pages';
import { Rules } from './Rules';
import { nameOf, reportSheet } from './reports';
import { Scene } from './Scene';
import { musicOf, UNBOXING, type Variant, WATER } from './variants';

/**
 * Translates the board's settings into the look that the shared game parts use. Null means that
 * the campaign has no board settings; the game below reads the same field as present, so it may be
 * drawn only where this gives a look.
 */
function lookOf({ config }: GameCampaignInfo): GameLook | null {
  const { general, presentUnboxing: board } = config;
  if (!board) return null;
  return {
    sheet: board.history.background,
    row: general.missionList.backgroundItem,
    textColor: board.textColor || THEME.COLOR.white,
    iconClose: board.iconClose,
    iconNext: board.iconNext,
    iconChecked: board.iconChecked,
    iconReward: board.iconReward,
    plate: board.primaryBackgroundButtonSmall,
    plateOff: board.primaryBackgroundButtonSmallDisabled,
    plateWide: board.primaryBackgroundButtonBig,
    plateWideOff: board.primaryBackgroundButtonBigDisabled,
    missionsTitle: general.missionList.titleImage,
    historyTitle: board.history.titleImage,
    empty: board.giftEmpty,
  };
}

/** Of the missions button, the history, the rules and the way to share: the campaign's own words where it has some. */
function useSteps({ tutorial, tutorialImage, share }: Board): TutorialStep[] {
  const { t, locale } = useTranslations();
  // The first word of each row matches the name of a Spot in the header or footer, which ties the
  // step to that button. The position ties it to the campaign's own step: the second row takes its
  // words from step2.
  const ours = [
    ['missions', 'GAME.MISSIONS', 'PRESENT_UNBOXING.TUTORIAL_MISSION'],
    ['history', 'GAME.HISTORY', 'PRESENT_UNBOXING.TUTORIAL_HISTORY'],
    ['rules', 'PRESENT_UNBOXING.GUIDE', 'PRESENT_UNBOXING.TUTORIAL_GUIDE'],
    ['share', 'SHARE', 'PRESENT_UNBOXING.TUTORIAL_SHARE'],
  ] as const;
  const theirs = [tutorial?.step1, tutorial?.step2, tutorial?.step3, tutorial?.step4];
  // Title and text fall back separately, so a campaign may reword just one of them. Only the first
  // step has a picture: its own, or else the tutorial's general one.
  const steps = ours.map(([of, title, text], index) => ({
    of,
    title: getTextWithLocale(theirs[index]?.title, locale) || t(title),
    text: getTextWithLocale(theirs[index]?.content, locale) || t(text),
    picture: index ? undefined : (tutorial?.step1?.contentImage ?? tutorialImage),
  }));
  // The share step goes when there is no share icon, because the header then draws no button to
  // point at. It also goes when the campaign has its own tutorial without a title for step4: such
  // a campaign gets three steps, while one without any tutorial gets all four.
  const hasLast = share.icon && (!tutorial || tutorial.step4?.title);
  return hasLast ? steps : steps.slice(0, -1);
}

function Game({ variant, entryPoint }: { variant: Variant; entryPoint?: string }) {
  const { t } = useTranslations();
  const { game, show } = useGame();
  const board = game.config.presentUnboxing as Board;
  const isMuted = useAppSelector(gameCampaign.select(({ isMuteAudio }) => isMuteAudio));
  const music = useScreenMusic(musicOf(variant, board.backgroundSoundUrl), !isMuted);
  // Null while no gift is being shown; setting one opens the gift's sheet.
  const [gift, find] = useState<GameGift | null>(null);
  const campaignName = nameOf(game);
  const tellRules = (action: 'Open' | 'Close') =>
    trackingCleverTapGameCampaignClick({ campaignName })('EventRules', action);
  // The callback reports for the rules only. Their opening is reported by the header's button
  // below, so the two events stay a pair.
  const { show: open, sheet } = useSheets<'rules' | 'outOfTurns'>((name) => name === 'rules' && tellRules('Close'));

  // An effect event reads the current values without being a dependency itself. The view is thus
  // reported on mount and again only if the campaign's name or the entry point changes, not on
  // every render.
  const tell = useEffectEvent(() =>
    trackingCleverTapGameCampaignView({ campaignName, screenName: 'EventHome', entryPoint }),
  );
  useEffect(() => void tell(), [campaignName, entryPoint]);

  // Kept in a variable because it is needed twice: its props go to the sheet, and the button uses
  // its leave function to hand over to the missions.
  const outOfTurns = sheet('outOfTurns');
  return (
    <View role="main" style={styles.game}>
      <Header
        board={board}
        onRules={() => {
          tellRules('Open');
          open('rules');
        }}
      />
      <Scene board={board} variant={variant} music={music} onFound={find} onOutOfTurns={() => open('outOfTurns')} />
      <Rules board={board} {...sheet('rules')} />
      <GameSheet {...outOfTurns} title={t('WATER_GUN.MESSAGE_NOT_ENOUGH_SPIN')} testID="outOfTurns">
        <CText center size={16} color={board.primaryColor || THEME.COLOR.white} margin={{ bottom: 16 }}>
          {t('GAME.DO_MISSIONS')}
        </CText>
        <GameButton
          isWide
          title={t('GAME.SEE_MISSIONS')}
          onPress={() => outOfTurns.leave(() => show('missions'))}
          testID="btnSeeMissions"
        />
      </GameSheet>
      <FoundGift
        board={board}
        gift={gift}
        onClose={() => {
          // Clearing the gift is what hides the sheet, as its visibility is worked out from the
          // gift being null or not.
          find(null);
          music.restart();
        }}
      />
      <Tutorial steps={useSteps(board)} />
    </View>
  );
}

/**
 * Called once for each variant when the module loads. Calling it during a render would give a new
 * component type each time, and React would mount the whole game afresh.
 */
const screenOf = (variant: Variant) =>
  function BoardGame({ route: { params } }: ScreenProps<'PresentUnboxing' | 'WaterGun'>) {
    return (
      <GameFrame type={variant.type} lookOf={lookOf} report={reportSheet} waiting={<Landing {...variant} />}>
        <Game variant={variant} entryPoint={params?.entryPoint} />
      </GameFrame>
    );
  };

export const PresentUnboxing = screenOf(UNBOXING);
export const WaterGun = screenOf(WATER);

const styles = StyleSheet.create({
  game: { flex: 1, overflow: 'hidden', backgroundColor: THEME.COLOR.lightOrange8 },
});
