/*
 * Draws what surrounds the puzzle: the header with its round of small buttons, the plate that
 * counts turns, and the two buttons at the lower edge. All three take the campaign's words and
 * pictures from `usePuzzleGame` and report a press before acting on it. The missions and gifts are
 * not opened here but asked for through `show`, which the game shares. The frames in `controls`
 * are exported so that other layouts can keep the same places.
 */
import { StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { CachedImage } from '@/components/images/CachedImage';
import { BlockView, useInsets } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { sounds } from '@/lib/built/sounds';
import { useScreenMusic } from '@/lib/device/screenMusic';
import { ModalHelpers } from '@/lib/dialogs/holders';
import { openUrl } from '@/lib/links';
import { go, goBack } from '@/lib/navigation';
import { sharePicture } from '@/lib/photos/sharePicture';
import { trackingButtonClick } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { useAppSelector } from '@/state/store';
import { Spot } from '../shared/game';
import { MusicButton } from '../shared/MusicButton';
import { PictureButton } from '../shared/PictureButton';
import { gameCampaign } from '../shared/slice';
import { GAP, PuzzleButton } from './PuzzleButton';
import { isDone, usePuzzleGame } from './puzzle';

/** Ways out of the game, and what goes with it. */
export function Header() {
  const { t } = useTranslations();
  const { game, config, read, isSignedIn } = usePuzzleGame();
  const isMuted = useAppSelector(gameCampaign.select(({ isMuteAudio }) => isMuteAudio));
  // An empty address falls back to the built-in sound as well, because of `||`.
  useScreenMusic(config.backgroundSoundUrl || sounds['sound-game'].source, !isMuted, true);
  // Makes a handler that reports first and then acts. It hands back what the act returns, so the
  // promise of `share` is not lost on the way.
  const press = (action: 'Back' | 'Share' | 'Rules', act: () => unknown) => () => {
    trackingButtonClick({ campaignName: game.name })('Birthday', action);
    return act();
  };
  const share = async () => {
    // The press ends with the login; nothing is shared by this call.
    if (!isSignedIn) return ModalHelpers.showLogin({ routeName: 'PuzzleGame' });
    const { shareImage, shareMessage } = config.share;
    // An empty address is passed on as undefined, so that the message goes without a picture's
    // address and not with a blank one.
    await sharePicture({
      address: read(shareImage) || undefined,
      message: read(shareMessage),
      needsLibrary: true,
    });
  };
  const icon = (label: string, uri: string, onPress: () => unknown, testID: string) => (
    <PictureButton source={{ uri }} aria-label={label} onPress={onPress} testID={testID} />
  );
  // The names of the spots here and in `Actions` are the ones that the steps of `Guide` carry as
  // `of`, so a name has to change in both places.
  return (
    <BlockView row jBetween inset="top" style={controls.header}>
      {icon(t('BTN_BACK'), config.iconBack, press('Back', goBack), 'btnBack')}
      <BlockView row gap={8}>
        <MusicButton
          on={config.iconMuteOn}
          off={config.iconMuteOff}
          report={(action) => trackingButtonClick({ campaignName: game.name })('Birthday', action)}
          testID="btnSound"
        />
        <Spot name="share">{icon(read(config.share.text), config.share.icon, press('Share', share), 'btnShare')}</Spot>
        <Spot name="rules">
          {icon(
            read(config.introduction.title),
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
export function Turns() {
  const { t } = useTranslations();
  const { game, config, read, turns } = usePuzzleGame();
  const { buttonNumberOfPlay, iconChevron, objectText, deeplink } = config;
  // `every` is true for an empty list, hence the check of the length. The result is the text
  // itself, so a campaign without words for the details goes on showing the turns even when all is
  // solved.
  const details = game.challenges.length > 0 && game.challenges.every(isDone) && read(objectText.seeProgramDetails);
  const open = () => {
    trackingButtonClick({ campaignName: game.name })('Game1', 'ViewDetail');
    return openUrl(read(deeplink));
  };
  const words = (text: string) => (
    <CText bold adjustsFontSizeToFit numberOfLines={1} size={16} color={THEME.PRIMARY_COLOR} testID="txtTurnNumber">
      {text}
    </CText>
  );
  // Stretched over the whole frame and placed before the words, so that they stand on it. The
  // frame's `overflow` cuts it to the round corners.
  const plate = (
    <CachedImage source={{ uri: buttonNumberOfPlay }} resizeMode="stretch" style={StyleSheet.absoluteFill} />
  );
  // Both forms share one frame, so nothing moves when the last piece is solved; only the details
  // can be pressed.
  return details ? (
    <Touchable onPress={open} style={controls.turns} testID="btnProgramDetails">
      {plate}
      {words(details)}
      <CachedImage source={{ uri: iconChevron }} style={styles.chevron} />
    </Touchable>
  ) : (
    <BlockView style={controls.turns}>
      {plate}
      {words(t('PUZZLE_GAME.NUMBER_OF_PLAY', { t: turns }))}
    </BlockView>
  );
}

/** What earns turns, and what they have brought. */
export function Actions() {
  const { game, config, read, show } = usePuzzleGame();
  const { bottom } = useInsets();
  const { mission, history } = config.objectText;
  // The name reported and the sheet opened are separate: History opens the sheet of gifts.
  const open = (action: 'Mission' | 'History', sheet: 'missions' | 'gifts') => () => {
    trackingButtonClick({ campaignName: game.name })('Birthday', action);
    show(sheet);
  };
  // The larger of the two is taken, not their sum: without an inset the margin remains, and a
  // larger inset replaces it. The gap must be the GAP that `PuzzleButton` subtracts, or two
  // buttons no longer fill the width exactly.
  return (
    <BlockView row gap={GAP} style={[styles.actions, { bottom: Math.max(bottom, THEME.MARGIN.medium2) }]}>
      <Spot name="missions">
        <PuzzleButton title={read(mission)} onPress={open('Mission', 'missions')} testID="btnMission" />
      </Spot>
      <Spot name="history">
        <PuzzleButton title={read(history)} onPress={open('History', 'gifts')} testID="btnHistory" />
      </Spot>
    </BlockView>
  );
}

/** The skeleton has the same places. */
export const controls = StyleSheet.create({
  header: { marginTop: 6, marginHorizontal: THEME.MARGIN.medium2 },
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
});

const styles = StyleSheet.create({
  chevron: { width: 16, height: 16 },
  actions: { position: 'absolute', left: THEME.MARGIN.medium2, right: THEME.MARGIN.medium2, justifyContent: 'center' },
});
