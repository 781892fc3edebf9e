/*
 * Draws the room with its boxes and footer, and carries one opening from the tap to the gift. A
 * tap first has to pass the checks for another opening, for sign-in and for turns; then the box is
 * marked as opened and the backend is asked for a gift. Meanwhile the phase goes from aimed (where
 * boxes are dealt) to tapped to opened, and picks the movement of that box. Success and failure
 * both end by clearing the phase and closing the box, unless the player has left before a gift
 * arrives.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { openGameBox } from '@/api/games';
import { CachedImage } from '@/components/images/CachedImage';
import { useInsets } from '@/components/layout/BlockView';
import { sounds } from '@/lib/built/sounds';
import { useReducedMotion } from '@/lib/device/motion';
import type { ScreenMusic } from '@/lib/device/screenMusic';
import { handleError } from '@/lib/dialogs/errors';
import { ModalHelpers } from '@/lib/dialogs/holders';
import type { BoardGame, GameBox, GameGift } from '@/lib/records/games.ts';
import { sleep } from '@/lib/tools/textHelpers';
import { useIsHere } from '@/lib/tools/useIsHere';
import { useTranslations } from '@/lib/translations';
import { canDraw, draw } from '../shared/draw';
import { useGame } from '../shared/game';
import { Box } from './Box';
import { Footer } from './Footer';
import { JET, Jet } from './Jet';
import { useBoxes } from './useBoxes';
import type { Variant } from './variants';

/** Backgrounds are drawn for a phone of this size; boxes are placed in a frame this wide. */
const DRAWN = { width: 390, height: 844 };
const BOXES = 430;
/** Width and height of a box that has none. */
const DEFAULT_SIDE = 50;

/** Of the pistol beside the number of turns. */
const MUZZLE = { x: 196, y: 700 };
/** Into the bath, before the gift shows. */
const FALL = 500;

interface SceneProps {
  board: BoardGame;
  variant: Variant;
  music: ScreenMusic;
  onFound: (gift: GameGift) => void;
  onOutOfTurns: () => void;
}

/** The room that the game is played in, as wide as the window: where that is low, the wall loses its upper part. */
export function Scene({ board, variant, music, onFound, onOutOfTurns }: SceneProps) {
  const { t } = useTranslations();
  const { width, height } = useWindowDimensions();
  const { bottom } = useInsets();
  // Leaves out the jet here and the tipping in `useBoxes`; the phases last as long as ever.
  const isStill = useReducedMotion();
  const { game, turns, isSignedIn, load } = useGame();
  const { boxes, active, opened, open, close } = useBoxes(board, variant, isStill);
  const [phase, setPhase] = useState<'aimed' | 'tapped' | 'opened' | null>(null);
  const { feet, stage, footer, footerHeight, isDealt, suspense, tipping } = variant;

  const scale = width / DRAWN.width;
  // Places in the picture grow with the window's width. At 390 × 900 the room starts at 56, so
  // that it ends at the lower edge. At 390 × 640, with a footer at 563 that needs 112 and no
  // inset, it starts at -35: the footer still fits and the wall is cut above.
  const top = Math.min(Math.max(0, height - DRAWN.height * scale), height - bottom - footerHeight - footer * scale);
  const [left, above, wide, high] = stage.map((side) => side * scale) as [number, number, number, number];

  // A box's `x` is its middle, counted from the middle of the room, and `y` is its height above
  // the feet line. In a window 390 wide, a box at 0, 0 without a size is 45.3 wide and starts at
  // 172.3; with the feet at 563 its top is at 517.7.
  const frameOf = (box: GameBox) => {
    const size = width / BOXES;
    const [boxWidth, boxHeight] = [box.width || DEFAULT_SIDE, box.height || DEFAULT_SIDE];
    return {
      left: width / 2 + (box.x - boxWidth / 2) * size,
      top: feet * scale - (box.y + boxHeight) * size,
      width: boxWidth * size,
      height: boxHeight * size,
      zIndex: box.zIndex,
    };
  };

  const isHere = useIsHere();
  const play = async (box: GameBox) => {
    if (opened) return;
    if (!isSignedIn) return ModalHelpers.showLogin();
    if (!(await canDraw(game._id, turns))) return onOutOfTurns();
    // From here on `useBoxes` goes by the number of turns at the tap, so no box vanishes when the
    // draw changes that number.
    open(box._id);
    setPhase(isDealt ? 'aimed' : 'tapped');
    if (isDealt) music.playInstead(sounds.click.source);
    // Waits for the answer and for the jet, whichever takes longer: a quick answer can't show the
    // gift before the water has landed. A slow one leaves the box in its tapped movement.
    const [result] = await Promise.all([
      draw(game._id, openGameBox),
      isDealt && sleep(JET).then(() => setPhase('tapped')),
    ]);
    if (result.isSuccess) {
      if (!isHere.current) return;
      setPhase('opened');
      music.playInstead(sounds.win.source);
      await sleep(suspense);
      onFound(result.data);
    } else {
      music.restart();
      void handleError(result.error);
      // The turns may have gone elsewhere.
      void load();
    }
    // This `close` belongs to the render in which the box was tapped, so it still counts the turns
    // from before the draw, as its sum expects. After a failure it leaves the box in place.
    setPhase(null);
    close(box._id, result.isSuccess);
  };

  const target = boxes.find(({ _id }) => _id === opened);
  const frame = target && frameOf(target);
  return (
    <View style={[styles.room, { top, width, height: DRAWN.height * scale }]} testID={`game_${variant.type}`}>
      <CachedImage source={{ uri: board.background }} resizeMode="cover" style={StyleSheet.absoluteFill} />
      <CachedImage
        source={{ uri: board.treeImage }}
        style={[styles.stage, { left, top: above, width: wide, height: high }]}
      />
      {boxes.map((box, index) => {
        // While the water is in the air the box still looks untouched, and as opening calms the
        // boxes, it doesn't tip away from the aim.
        const isOpened = box._id === opened && phase !== 'aimed';
        const movement = isOpened && phase ? variant.moves[phase] : box._id === active ? 'tipping' : 'still';
        return (
          <Box
            key={box._id}
            image={box.image}
            frame={isOpened ? { ...frameOf(box), zIndex: boxes.length + 1 } : frameOf(box)}
            movement={movement}
            duration={movement === 'tipping' ? tipping : FALL}
            depth={(footer - feet + box.y + box.height) * scale}
            splash={isDealt && isOpened ? board.receiveGift.pressImage : undefined}
            label={t('GAME.BOX', { t: index + 1 })}
            onPress={() => play(box)}
            testID={`gameBox_${index}`}
          />
        );
      })}
      <View style={[styles.footer, { top: footer * scale }]}>
        <Footer board={board} variant={variant} />
      </View>
      {frame && phase === 'aimed' && !isStill ? (
        <Jet
          from={{ x: MUZZLE.x * scale, y: MUZZLE.y * scale }}
          to={{ x: frame.left + frame.width / 2, y: frame.top + frame.height / 2 }}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  room: { position: 'absolute', left: 0 },
  stage: { position: 'absolute' },
  footer: { position: 'absolute', left: 0, right: 0, bottom: 0, zIndex: 50 },
});
