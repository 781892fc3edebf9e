/*
 * Shows a result as a card over the game, with a picture, words and one or two buttons. The caller
 * decides when it is visible and what leaving does; the card keeps no state.
 */
import { StyleSheet, useWindowDimensions } from 'react-native';
import type { AppImageSource } from '@/components/images/CachedImage';
import { BlockView } from '@/components/layout/BlockView';
import { CText } from '@/components/text/CText';
import { THEME } from '@/lib/theme';
import { Celebration } from '../shared/Celebration';
import { PuzzleButton, usePuzzleWidth } from './PuzzleButton';
import { usePuzzle } from './puzzle';

interface MessageProps {
  isVisible: boolean;
  picture: AppImageSource;
  /** Rays of light stand behind the picture. */
  isGood?: boolean;
  title: string;
  text: string;
  /** One way on, or two. */
  buttons: readonly { title: string; onPress: () => void; testID: string }[];
  onLeave: () => void;
  testID: string;
}

/** How it went: a card over the game. */
export function Message({ isVisible, picture, isGood, title, text, buttons, onLeave, testID }: MessageProps) {
  const { config } = usePuzzle();
  const window = useWindowDimensions();
  // The card keeps a margin on both sides, and its buttons keep another within it. From a room of
  // 300 each gets (300 - 10) / 2 = 145, also when it stands alone.
  const width = usePuzzleWidth() - 2 * THEME.MARGIN.medium2;
  // A width of 350 in a window 800 high gives the smaller 210, not 280. The picture is then 136.5
  // wide before the rays, and 105 without them.
  const side = Math.min(0.6 * width, 0.35 * window.height);
  return (
    <Celebration
      closesOutside
      isCard
      isVisible={isVisible}
      label={title}
      onLeave={onLeave}
      width={width}
      background={{ uri: config?.backgroundModal }}
      glow={isGood ? { source: 'lightRays', width: side } : undefined}
      gift={{ source: picture, width: (isGood ? 0.65 : 0.5) * side }}
      buttons={buttons.map(({ testID: id, ...button }) => (
        <PuzzleButton key={id} {...button} room={width - 2 * THEME.MARGIN.medium2} testID={id} />
      ))}
      testID={testID}
    >
      <BlockView gap={8} style={styles.words}>
        <CText bold center role="heading" aria-level={1} size={24}>
          {title}
        </CText>
        <CText center size={16}>
          {text}
        </CText>
      </BlockView>
    </Celebration>
  );
}

const styles = StyleSheet.create({ words: { marginTop: 12 } });
