import { NO_PRIZE } from '../../src/lib/constants/games.ts';
import type { WheelConfig, WheelReward } from '../../src/lib/records/games.ts';
import { pageOf } from '../pages.ts';
import type { Reward } from '../rewards/catalogue.ts';
import { same, t } from '../world/texts.ts';
import { picture } from './general.ts';
import { titleOf } from './titles.ts';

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
  wheelFrame: picture('gameWheelFrame'),
  needle: picture('gameNeedle'),
  iconNext: picture('gameIconNext'),
  iconBack: picture('gameIconBack'),
  iconReward: picture('gameIconReward'),
  iconSpin: picture('gameIconSpin'),
  iconShare: picture('gameIconShare'),
  iconClose: picture('gameIconClose'),
  primaryBackgroundButton: picture('gamePlate'),
  secondaryBackgroundButton: picture('gamePlateSecond'),
  header: { ratio1x0_3: titleOf('wheel') },
  footer: { ratio1x0_2: titleOf('wheelFooter') },
  rewardList: same(picture('gameSheet')),
  introduction: { link: pageOf('wheel'), icon: picture('gameIconInfo') },
  secondaryColor: '#3E4989',
  rewards: SEGMENTS.map((_, segment) => wheelReward(rewards, segment)),
});
