/*
 * Draws the game's buttons over the scene and gives screen readers its title. Going back and
 * sharing are handled here, while the rules are left to the parent through a callback, because it
 * owns their sheet. The share and rules buttons sit in named Spots, which the tutorial's steps
 * refer to.
 */
import { StyleSheet, useWindowDimensions } from 'react-native';
import { BlockView, useInsets } from '@/components/layout/BlockView';
import { UnseenText } from '@/components/text/UnseenText';
import { ModalHelpers } from '@/lib/dialogs/holders';
import { goBack } from '@/lib/navigation';
import { sharePicture } from '@/lib/photos/sharePicture';
import type { BoardGame } from '@/lib/records/games.ts';
import { trackingButtonClick, trackingCleverTapGameCampaignClick } from '@/lib/reports/trackers';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { Spot, useGame } from '../shared/game';
import { MusicButton } from '../shared/MusicButton';
import { PictureButton } from '../shared/PictureButton';
import { nameOf } from './reports';

/** Over the wall of the room, and heard before it: out, share, rules, music. */
export function Header({ board, onRules }: { board: BoardGame; onRules: () => void }) {
  const { t, locale } = useTranslations();
  const { game, isSignedIn } = useGame();
  const campaignName = nameOf(game);
  const { top } = useInsets();
  const { height } = useWindowDimensions();

  // Someone not signed in gets the login instead, and nothing is reported as shared. The sharing
  // does not resume by itself afterwards: the button has to be pressed again.
  const share = async () => {
    if (!isSignedIn) return ModalHelpers.showLogin();
    trackingCleverTapGameCampaignClick({ campaignName })('Sharing', 'Open');
    // An empty text becomes undefined, so the picture sharer is told that there is no address
    // instead of getting an empty one.
    const address = getTextWithLocale(board.share.shareImage, locale) || undefined;
    await sharePicture({ address, needsLibrary: true });
  };
  // Without a share icon the button and its Spot are both left out, and the tutorial drops its
  // last step on the same condition. The music button sits a tenth of the window's height below
  // the top inset, but at most 100: a height of 800 gives 80, and 1200 gives 100.
  return (
    <>
      <UnseenText role="heading" aria-level={1}>
        {getTextWithLocale(game.text, locale)}
      </UnseenText>
      <BlockView row jBetween style={[styles.header, { top: top + 6 }]}>
        <PictureButton source={{ uri: board.iconBack }} aria-label={t('BTN_BACK')} onPress={goBack} testID="btnBack" />
        <BlockView row gap={8}>
          {board.share.icon ? (
            <Spot name="share">
              <PictureButton
                source={{ uri: board.share.icon }}
                aria-label={t('SHARE')}
                onPress={share}
                testID="btnShare"
              />
            </Spot>
          ) : null}
          <Spot name="rules">
            <PictureButton
              source={{ uri: board.introduction.icon }}
              aria-label={t('PRESENT_UNBOXING.GUIDE')}
              onPress={onRules}
              testID="btnSeeIntro"
            />
          </Spot>
        </BlockView>
      </BlockView>
      <BlockView style={[styles.mute, { top: top + Math.min(100, 0.1 * height) }]}>
        <MusicButton
          size={32}
          on={board.iconMuteOn}
          off={board.iconMuteOff}
          report={(action) => trackingButtonClick({ campaignName })('EventHome', action)}
          testID="btnMute"
        />
      </BlockView>
    </>
  );
}

/**
 * The scene comes later in the same parent and would be painted over these absolute views if they
 * had no zIndex.
 */
const styles = StyleSheet.create({
  header: { position: 'absolute', left: 16, right: 16, zIndex: 1 },
  mute: { position: 'absolute', right: 16, zIndex: 1 },
});
