/*
 * Celebrates a gift that has just been found, with its picture, its title and two ways on. It is
 * visible exactly while a gift is passed in, and it never clears the gift itself: both buttons
 * report the choice and call the parent's close handler. The second button then opens the list of
 * gifts. The campaign's words and pictures are preferred, with built-in ones behind them.
 */
import { useWindowDimensions } from 'react-native';
import { CText } from '@/components/text/CText';
import type { BoardGame, GameGift } from '@/lib/records/games.ts';
import { trackingCleverTapGameCampaignClick } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { Celebration } from '../shared/Celebration';
import { GameButton } from '../shared/GameButton';
import { GameContext, useGame } from '../shared/game';
import { nameOf } from './reports';

interface FoundGiftProps {
  board: BoardGame;
  gift: GameGift | null;
  onClose: () => void;
}

/** What was in the box. */
export function FoundGift({ board, gift, onClose }: FoundGiftProps) {
  const { t, locale } = useTranslations();
  // Taken whole, not in parts, because it is also handed on to the buttons through a second
  // provider.
  const game = useGame();
  // The window less a margin on both sides. The other sizes derive from it: at 340 each button is
  // 340 / 2 - 20 = 150 wide, which leaves 40 for the space around them.
  const width = useWindowDimensions().width - 2 * THEME.MARGIN.medium2;
  const { receiveGift } = board;
  const textColor = board.textColor || THEME.COLOR.white;
  // Accepts undefined, since the title is still read while there is no gift.
  const read = (text: GameGift['title'] | undefined) => getTextWithLocale(text, locale);
  const title = read(receiveGift.receiveGiftText) || t('PRESENT_UNBOXING.RECEIVED_GIFT_MODAL_TITLE');
  // The parent's close handler runs before the list of gifts is opened, so the celebration is told
  // to go before the next sheet is asked for.
  const leave = (option: 'Close' | 'ViewGiftDetail') => {
    trackingCleverTapGameCampaignClick({ campaignName: nameOf(game.game) })('EventGift', 'OpenGift', { option });
    onClose();
    if (option === 'ViewGiftDetail') game.show('gifts');
  };
  // A gift with its own received picture shows it at 0.65 of the width, unframed; otherwise its
  // plain image comes at half the width in a frame. At 340 that is 221 or 170. Without the
  // campaign's glow, light rays at 0.8 of the width are used.
  return (
    <Celebration
      isVisible={gift !== null}
      label={title}
      width={width}
      isCard
      background={{ uri: receiveGift.background }}
      glow={
        receiveGift.backgroundHighlight
          ? { source: { uri: receiveGift.backgroundHighlight }, width }
          : { source: 'lightRays', width: 0.8 * width }
      }
      gift={
        gift?.receivedGiftThumbnail
          ? { source: { uri: gift.receivedGiftThumbnail }, width: 0.65 * width }
          : gift
            ? { source: { uri: gift.image }, width: 0.5 * width, isFramed: true }
            : undefined
      }
      header={
        <CText bold center size={24} role="heading" aria-level={1} color={textColor} margin={{ top: 24, bottom: 8 }}>
          {title}
        </CText>
      }
      buttons={
        // Drawn at the root, outside the game.
        <GameContext value={game}>
          <GameButton
            title={read(receiveGift.primaryButtonText) || t('PRESENT_UNBOXING.CONTINUE')}
            width={width / 2 - 20}
            onPress={() => leave('Close')}
            testID="btnContinue"
          />
          <GameButton
            title={read(receiveGift.secondaryButtonText) || t('PRESENT_UNBOXING.SEE_GIFT')}
            width={width / 2 - 20}
            onPress={() => leave('ViewGiftDetail')}
            testID="btnSeeGift"
          />
        </GameContext>
      }
      testID="foundGift"
    >
      <CText bold center size={18} color={textColor} margin={{ horizontal: 16 }}>
        {read(gift?.title)}
      </CText>
    </Celebration>
  );
}
