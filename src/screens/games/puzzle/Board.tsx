/*
 * Draws the winning picture and lays the unsolved pieces over it, with touch areas on top. A touch
 * is turned into a piece through its outline, and the challenge of that piece goes to the caller.
 * The status of a challenge decides whether its piece is there; when it becomes completed, the
 * piece runs its own fall and is then no longer drawn. Measures come in board units and are scaled
 * by the side on the screen.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, type GestureResponderEvent, Platform, StyleSheet } from 'react-native';
import { Touchable } from '@/components/buttons/Touchable';
import { Animation } from '@/components/images/Animation';
import { CachedImage } from '@/components/images/CachedImage';
import { BlockView } from '@/components/layout/BlockView';
import { useReducedMotion } from '@/lib/device/motion';
import type { PuzzleChallenge, PuzzleGameConfig } from '@/lib/records/games.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { cornerOf, PIECE, PieceShape } from './PieceShape';
import { BOARD, CELL, COUNT, pieceAt, placeOf } from './pieces';

const PIECES = Array.from({ length: COUNT }, (_, index) => index);
const useNativeDriver = Platform.OS !== 'web';

interface BoardProps {
  /** In the order of the pieces. What has no challenge is uncovered from the start. */
  challenges: readonly PuzzleChallenge[];
  config: Pick<PuzzleGameConfig, 'backgroundWinner' | 'iconLock' | 'iconUnlock'>;
  side: number;
  /** Nothing in place of the challenge: that piece has gone. */
  onPress: (challenge?: PuzzleChallenge) => void;
}

/**
 * PASSED and FAILED are read out alike, as open. A piece without a challenge is read as COMPLETED.
 */
const STATES = {
  LOCKED: 'PUZZLE_GAME.PIECE_LOCKED',
  COMPLETED: 'PUZZLE_GAME.PIECE_SOLVED',
  PASSED: 'PUZZLE_GAME.PIECE_OPEN',
  FAILED: 'PUZZLE_GAME.PIECE_OPEN',
} as const;

/** The picture, and over it what is still to be solved. */
export function Board({ challenges, config, side, onPress }: BoardProps) {
  const { t } = useTranslations();
  const [pressed, setPressed] = useState<number | null>(null);
  // Kept beside `pressed`, since letting go clears that one and the press still has to know which
  // piece was touched.
  const touched = useRef<number>(null);
  const cell = side / 3;
  // With four challenges, the pieces from index 4 on count as gone, just like completed ones.
  const isThere = (index: number) => challenges[index] !== undefined && challenges[index].status !== 'COMPLETED';

  // A tab belongs to its piece, also where it lies on the next one's ground.
  const find = (index: number, { nativeEvent }: GestureResponderEvent) => {
    // The place goes in as parts of a cell: with a side of 300 a cell is 100, so a touch at 90, 50
    // becomes 0.9 and 0.5.
    const piece = pieceAt(index, nativeEvent.locationX / cell, nativeEvent.locationY / cell);
    // Where the tab's owner has gone, the touch falls back to the cell's own piece. That one may
    // be gone too, and the press then reports no challenge.
    return isThere(piece) ? piece : index;
  };
  // Two passes over the pieces: the drawings reach into their neighbors' cells and take no
  // touches, while the touch areas above them are plain cells that do not overlap.
  return (
    <BlockView width={side} height={side} style={[styles.board, { borderRadius: (17 * side) / BOARD }]}>
      <CachedImage source={{ uri: config.backgroundWinner }} style={StyleSheet.absoluteFill} />
      {PIECES.map((index) => (
        <Piece
          key={index}
          index={index}
          scale={side / BOARD}
          isGone={!isThere(index)}
          isPressed={pressed === index}
          challenge={challenges[index]}
          config={config}
        />
      ))}
      {PIECES.map((index) => {
        const [column, row] = placeOf(index);
        return (
          <Touchable
            key={index}
            aria-label={t(STATES[challenges[index]?.status ?? 'COMPLETED'], { t: index + 1 })}
            onPressIn={(event) => {
              touched.current = find(index, event);
              setPressed(touched.current);
            }}
            onPressOut={() => setPressed(null)}
            onPress={() => {
              // Keys and screen readers press without touching.
              const piece = touched.current ?? index;
              // Otherwise a later press by key on another cell would report the piece of this
              // touch.
              touched.current = null;
              onPress(isThere(piece) ? challenges[piece] : undefined);
            }}
            style={[styles.piece, { left: column * cell, top: row * cell, width: cell, height: cell }]}
            testID={`piece_${index + 1}`}
          />
        );
      })}
    </BlockView>
  );
}

/** The part of the fall in which it is still lifted. */
const LIFT = 0.25;

interface PieceProps extends Pick<BoardProps, 'config'> {
  index: number;
  /** Of the board's measures on the screen. */
  scale: number;
  isGone: boolean;
  isPressed: boolean;
  challenge?: PuzzleChallenge;
}

/** Once it is solved it tips over and falls out of the frame, as soon as somebody looks. */
function Piece({ index, scale, isGone, isPressed, challenge, config }: PieceProps) {
  const isReduced = useReducedMotion();
  const isFocused = useIsFocused();
  // A piece that is gone when the board first appears starts at the end and is not drawn, so
  // earlier successes do not fall again.
  const [fall] = useState(() => new Animated.Value(isGone ? 1 : 0));
  const [isAway, setAway] = useState(isGone);
  // Set while rendering, so that a piece which comes back is drawn at once and not only after an
  // effect.
  if (isAway && !isGone) setAway(false);
  useEffect(() => {
    if (!isGone) fall.setValue(0);
    // Without focus the fall waits; the effect runs again when the screen is looked at.
    if (!isGone || !isFocused) return undefined;
    const leave = Animated.timing(fall, {
      toValue: 1,
      delay: 400,
      duration: isReduced ? 200 : 1100,
      easing: Easing.in(Easing.quad),
      useNativeDriver,
    });
    // A stopped fall ends with `finished` false and leaves the piece mounted, so the next run can
    // still take it away.
    leave.start(({ finished }) => {
      if (finished) setAway(true);
    });
    return () => leave.stop();
  }, [isGone, isFocused, isReduced, fall]);
  if (isAway) return null;

  // The corner includes the room for tabs: in column 0 it lies 0.32 of a cell left of the board,
  // and the board cuts off what sticks out.
  const [left, top] = cornerOf(index).map((place) => place * scale);
  const size = PIECE * scale;
  // The easing squares the time, so LIFT (0.25) is reached at half of it: 550 ms into a fall of
  // 1100, after the delay of 400.
  const follow = (steps: number[] | string[]) =>
    fall.interpolate({ inputRange: [0, LIFT, 1], outputRange: steps as number[] });
  // With reduced motion the piece only fades where it lies. Otherwise it stays opaque until 0.9 of
  // the way and fades in the last tenth.
  const flight = isReduced
    ? { opacity: follow([1, 0.75, 0]) }
    : {
        opacity: fall.interpolate({ inputRange: [0, 0.9, 1], outputRange: [1, 1, 0] }),
        transform: [
          { translateY: follow([0, -0.1 * CELL * scale, BOARD * scale]) },
          { rotate: follow(['0deg', '-6deg', '38deg']) },
          { scale: follow([1, 1.08, 1]) },
        ],
      };
  // Checked before the press when the color is chosen, so a locked piece does not change under the
  // finger.
  const isLocked = challenge?.status === 'LOCKED';
  // Shows the animation in place of an icon, whatever the status.
  const isFirst = challenge?.type === 'COMMUNITY_POST';
  return (
    <Animated.View
      pointerEvents="none"
      style={[styles.piece, { left, top, width: size, height: size }, isGone && styles.falling, flight]}
    >
      <PieceShape
        index={index}
        size={size}
        fill={isLocked ? THEME.COLOR.lightOrange : isPressed ? THEME.COLOR.lightOrange2 : THEME.COLOR.lightOrange8}
      />
      <BlockView center style={StyleSheet.absoluteFill}>
        {isFirst ? (
          <Animation name="animUnlock" width={60} height={60} />
        ) : (
          <CachedImage source={{ uri: isLocked ? config.iconLock : config.iconUnlock }} style={styles.icon} />
        )}
      </BlockView>
    </Animated.View>
  );
}

/**
 * `falling` lifts a leaving piece above those drawn after it, whose ground it crosses on its way
 * down.
 */
const styles = StyleSheet.create({
  board: { overflow: 'hidden' },
  piece: { position: 'absolute' },
  falling: { zIndex: 1 },
  icon: { width: 24, height: 24 },
});
