import type { IconName } from '@/lib/built/icons';
import type { PictureName } from '@/lib/built/pictures';
import { THEME_TOKENS } from '@/lib/constants/theme';

/**
 * How a picture moves:
 * - spin: one turn; pop: grows from nothing, a little too far; pulse: grows and comes back
 * - shake: left and right; swing: turns about its upper edge; hop: leaves its board and lands again
 * - fall: from above to below its frame; rise: from below its frame into its place
 * - sweep: up and down over the whole frame; ripple: grows and fades
 */
export type Movement = 'spin' | 'pop' | 'pulse' | 'shake' | 'swing' | 'hop' | 'fall' | 'rise' | 'sweep' | 'ripple';

export type Drawn = { picture: PictureName } | { icon: IconName; color: string };

export type Animation = {
  /** The first moves; a second one stands still behind it. */
  readonly pictures: readonly [Drawn, Drawn?];
  readonly movement: Movement;
  /** Milliseconds of one round. */
  readonly duration: number;
  /** Rounds to play; 0 goes on for as long as something is awaited. */
  readonly rounds: number;
  readonly width: number;
  readonly height: number;
};

const { COLOR, SECONDARY_COLOR } = THEME_TOKENS;

const moving = (
  drawn: PictureName | Drawn,
  movement: Movement,
  duration: number,
  rounds: number,
  [width, height]: readonly [number, number],
  behind?: PictureName,
): Animation => ({
  pictures: [typeof drawn === 'string' ? { picture: drawn } : drawn, behind && { picture: behind }],
  movement,
  duration,
  rounds,
  width,
  height,
});

/** Only what stands for waiting goes on, and what falls over a slide that soon ends; everything else comes to rest. */
export const animations = {
  animCelebration: moving('partyPopper', 'pop', 600, 1, [390, 390]),
  animCheckFail: moving({ icon: 'icRemoveFill', color: COLOR.red }, 'shake', 400, 1, [20, 20]),
  animCheckLoading: moving({ icon: 'circle-notch', color: COLOR.grey }, 'spin', 1000, 0, [20, 20]),
  animCheckPass: moving({ icon: 'checkSuccess', color: SECONDARY_COLOR }, 'pop', 300, 1, [20, 20]),
  animConfetti: moving('confetti', 'fall', 4000, 1, [390, 748]),
  animConfettiStory: moving('confettiAside', 'fall', 9000, 0, [390, 748]),
  animCrying: moving('cryingFace', 'shake', 600, 2, [130, 130]),
  animFavourite: moving('redHeart', 'pop', 400, 1, [98, 98]),
  animFireworks: moving('sparks', 'pulse', 700, 3, [234, 234]),
  animGameLanding: moving('giftObject', 'hop', 1000, 0, [130, 130]),
  animGameLandingId: moving('giftObject', 'hop', 1000, 0, [130, 130]),
  animGlitter: moving('sparks', 'pulse', 1000, 2, [390, 489]),
  animLightRays: moving('lightRays', 'spin', 5000, 1, [234, 234]),
  animNewService: moving('newSign', 'pulse', 1000, 3, [26, 26]),
  animQrScan: moving('scanLine', 'sweep', 2000, 0, [273, 273]),
  animReceivedGift: moving('giftObject', 'pop', 500, 1, [280, 280], 'lightRays'),
  animSplash: moving('logoVindaroDefault', 'pop', 600, 1, [390, 390]),
  animStars: moving('sparks', 'ripple', 700, 1, [390, 98]),
  animSuccess: moving('sunDone', 'rise', 600, 1, [195, 195]),
  animTetService: moving('lantern', 'swing', 1000, 3, [56, 56]),
  animUnlock: moving('puzzleHint', 'pulse', 800, 5, [60, 60]),
  animWaterGunLanding: moving('waterPistol', 'shake', 1000, 0, [390, 390]),
  animWheelError: moving('ferrisWheel', 'shake', 600, 1, [195, 195]),
  lottie_ripple: moving('sun', 'ripple', 2000, 0, [282, 282]),
} satisfies Record<string, Animation>;

export type AnimationName = keyof typeof animations;
