/*
 * Shows the outcome of a spin through Celebration, in one of two forms. A prize gets a heading,
 * rays, its title and a share button; the no-prize reward shows only its picture, with its title
 * as the label. The caller owns the visibility: the modal is always visible while mounted, and
 * onClose has to take it away.
 */
import { StyleSheet, useWindowDimensions } from 'react-native';
import { BlockView, useInsets } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { NO_PRIZE } from '@/lib/constants/games.ts';
import { sharePicture } from '@/lib/photos/sharePicture';
import type { WheelConfig, WheelReward } from '@/lib/records/games.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { Celebration } from '../shared/Celebration';
import { PictureButton } from '../shared/PictureButton';
import { WheelButton } from './WheelButton';

/**
 * Spread last into the texts, so these two values hold for all of them.
 */
const WORDS = { color: THEME.COLOR.white, center: true } as const;

interface WinnerModalProps {
  config: WheelConfig;
  reward: WheelReward;
  /** Without it there is nothing to play on with. */
  onPlay?: () => void;
  /**
   * Called by the corner button, by Celebration's onLeave, and by the main button when there is no
   * onPlay.
   */
  onClose: () => void;
}

/** What the wheel has brought. */
export function WinnerModal({ config, reward, onPlay, onClose }: WinnerModalProps) {
  const { t, locale } = useTranslations();
  const { top } = useInsets();
  const { width, height } = useWindowDimensions();
  // No prize is a reward like the others, told apart by its name alone.
  const isPrize = reward.name !== NO_PRIZE;
  const title = getTextWithLocale(reward.title, locale);
  // Keeps the rays within the width and half the height: 390 by 844 gives 390, and turned on its
  // side 195.
  const rays = Math.min(height / 2, width);

  // Missing parts are dropped before joining, so a campaign without a share link leaves no blank
  // lines at the end.
  const share = () =>
    sharePicture({ message: [t('WINNER_TITLE'), title, config.socialLinkShare].filter(Boolean).join('\n\n') });
  // The main button changes as a whole with onPlay: with it, the words to continue, the spin icon
  // and another turn; without it, the word to close, no icon and onClose.
  return (
    <Celebration
      isVisible
      label={isPrize ? t('GAME_LUCKY_DRAW.REWARD_CONGRATULATION_1') : title}
      veil={THEME.THIRD_COLOR_1}
      width={width}
      onLeave={onClose}
      glow={isPrize ? { source: 'bg-winner', width: rays } : undefined}
      gift={{ source: { uri: reward.image }, width: isPrize ? width / 1.7 : width / 1.9, duration: 500 }}
      header={
        isPrize && (
          <BlockView center gap={4} padding={{ horizontal: 24, bottom: 8 }}>
            <CText bold role="heading" size={28} numberOfLines={1} adjustsFontSizeToFit {...WORDS}>
              {t('GAME_LUCKY_DRAW.REWARD_CONGRATULATION_1')}
            </CText>
            <CText size={16} {...WORDS}>
              {t('GAME_LUCKY_DRAW.REWARD_CONGRATULATION_2')}
            </CText>
          </BlockView>
        )
      }
      buttons={
        <>
          {isPrize ? (
            <WheelButton
              isSecondary
              config={config}
              title={t('SHARE_MINI_GAME')}
              icon={config.iconShare}
              onPress={share}
              testID="btnShareReward"
            />
          ) : null}
          <WheelButton
            config={config}
            title={t(onPlay ? 'BUTTON_CONTINUE_MINI_GAME' : 'CLOSE')}
            icon={onPlay && config.iconSpin}
            onPress={onPlay ?? onClose}
            testID="btnContinueGame"
          />
        </>
      }
      corner={
        <PictureButton
          source={{ uri: config.iconClose }}
          aria-label={t('CLOSE')}
          onPress={onClose}
          hitSlop={8}
          style={[styles.close, { top: top + 8 }]}
          testID="btnCloseReward"
        />
      }
      testID="winnerModal"
    >
      {isPrize ? (
        <CText bold size={20} numberOfLines={2} padding={{ horizontal: 24 }} {...WORDS} testID="wonReward">
          {title}
        </CText>
      ) : null}
    </Celebration>
  );
}

/**
 * The top is set where it is used, since it depends on the inset.
 */
const styles = StyleSheet.create({
  close: { position: 'absolute', right: THEME.MARGIN.medium2 },
});
