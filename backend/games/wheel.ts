import { NO_PRIZE } from '../../src/lib/constants/games.ts';
import type { WheelConfig, WheelReward } from '../../src/lib/records/games.ts';
import { pageOf } from '../pages.ts';
import type { Reward } from '../rewards/catalogue.ts';
import { same, t } from '../world/texts.ts';
import { art, picture } from './general.ts';

/** Clockwise from the needle, as `scripts/pictures/games.ts` draws the disc; no name is no prize. */
export const SEGMENTS = [
  'voucherCleaning',
  '',
  'rewardCoffee',
  'voucherAnything',
  '',
  'rewardIceCream',
  'rewardCinema',
  'rewardCroissant',
];

const noPrize: WheelReward = {
  name: NO_PRIZE,
  title: t(
    'Better luck next time',
    'Chúc bạn may mắn lần sau',
    'ไว้ลุ้นใหม่ครั้งหน้า',
    'Belum beruntung kali ini',
    'Belum bertuah kali ini',
    '다음 기회에',
  ),
  image: picture('gameCloud'),
  thumbnail: picture('gameCloud'),
};

export const prizeOf = (rewards: readonly Reward[], name = ''): Reward | undefined =>
  rewards.find(({ incentive }) => name && incentive._id.endsWith(`-${name}`));

export function wheelReward(rewards: readonly Reward[], segment: number): WheelReward {
  const incentive = prizeOf(rewards, SEGMENTS[segment])?.incentive;
  if (!incentive) return noPrize;
  const { title, image } = incentive;
  return { name: title.en, title, image, thumbnail: image };
}

export const wheelConfig = (rewards: readonly Reward[]): WheelConfig => ({
  numberOfSegments: SEGMENTS.length,
  wheel: picture('gameWheel'),
  wheelFrame: art('wheel-frame'),
  needle: art('needle'),
  iconNext: art('next'),
  iconBack: art('icon-back'),
  iconReward: art('gift-white'),
  iconSpin: art('spin-white'),
  iconShare: art('share-white'),
  iconClose: art('icon-close'),
  primaryBackgroundButton: art('plate-green'),
  secondaryBackgroundButton: art('plate-wood-big'),
  header: {},
  footer: {},
  rewardList: same(art('reward-list')),
  introduction: { link: pageOf('wheel'), icon: art('icon-rules') },
  secondaryColor: '#B55C1C',
  rewards: SEGMENTS.map((_, segment) => wheelReward(rewards, segment)),
});
