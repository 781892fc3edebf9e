import type { AnimationName } from '@/components/images/animations';
import { type SoundName, sounds } from '@/lib/built/sounds';
import { byCountry } from '@/lib/globals';
import type { IsoCode } from '@/lib/records/common.ts';
import type { SoundSource } from '@/platform/sound';
import type { Movement } from './movement';

/** Left, top, width and height in a picture of 390 × 844. */
type Frame = readonly [x: number, y: number, width: number, height: number];

export interface Variant {
  type: 'PRESENT_UNBOXING' | 'WATER_GUN';
  landing: { animation: Record<IsoCode, AnimationName>; side: number };
  music: Record<IsoCode, SoundName | null>;
  /** Where the boxes stand on the background, and what stands behind them. */
  feet: number;
  stage: Frame;
  /** Where the footer begins, and the room that it needs. */
  footer: number;
  footerHeight: number;
  /** All boxes show whatever the turns, each in a picture dealt to it; else there are as many as turns. */
  isDealt: boolean;
  /** From the gift's arrival to its showing. */
  suspense: number;
  /** What asks to be played with moves that long. */
  tipping: number;
  /** A box that is tapped, and once its gift is there. */
  moves: { tapped: Movement; opened: Movement };
}

const everywhere = <Name>(name: Name): Record<IsoCode, Name> => ({ VN: name, TH: name, ID: name, MY: name });

export const UNBOXING: Variant = {
  type: 'PRESENT_UNBOXING',
  landing: {
    animation: { VN: 'animGameLanding', TH: 'animGameLanding', ID: 'animGameLandingId', MY: 'animGameLanding' },
    side: 130,
  },
  music: { VN: 'christmas', TH: 'christmas', ID: 'ramada', MY: null },
  feet: 563,
  stage: [8, 1, 374, 562],
  footer: 563,
  footerHeight: 112,
  isDealt: false,
  suspense: 1000,
  tipping: 3000,
  moves: { tapped: 'stretching', opened: 'stretching' },
};

export const WATER: Variant = {
  type: 'WATER_GUN',
  landing: { animation: everywhere('animWaterGunLanding'), side: 240 },
  music: everywhere('songkran'),
  feet: 499,
  stage: [0, 161, 390, 488],
  footer: 649,
  footerHeight: 163,
  isDealt: true,
  suspense: 500,
  tipping: 2500,
  moves: { tapped: 'wobbling', opened: 'falling' },
};

export const musicOf = ({ music }: Variant, address: string | undefined) => {
  const name = byCountry(music);
  return (address || (name && sounds[name].source)) as SoundSource | undefined;
};
