/*
 * Turns a list of rewards into what the app needs to show a prize wheel. A segment is known by its
 * index in `SEGMENTS`: the index leads to a name, the name to a reward, and where either is
 * lacking the segment shows the picture for no prize. Nothing here draws a segment or keeps any
 * state.
 */
import type { Locale } from '../../src/lib/constants/countries.ts';
import { NO_PRIZE } from '../../src/lib/constants/games.ts';
import type { WheelConfig, WheelReward } from '../../src/lib/records/games.ts';
import { pageOf } from '../pages.ts';
import type { Reward } from '../rewards/catalogue.ts';
import { same, type Text, t } from '../world/texts.ts';
import { art, picture } from './general.ts';
import { NO_LUCK, titleOf } from './titles.ts';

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

/** Short enough for the tiles beneath the wheel. */
const NAMES: Record<string, Text> = {
  voucherCleaning: t(
    'Cleaning voucher',
    'Voucher giúp việc',
    'คูปองแม่บ้าน',
    'Voucher bersih rumah',
    'Baucar cuci rumah',
    '집 청소 쿠폰',
  ),
  voucherAnything: t(
    'Service voucher',
    'Voucher dịch vụ',
    'คูปองบริการ',
    'Voucher layanan',
    'Baucar servis',
    '서비스 쿠폰',
  ),
  rewardCinema: t('Cinema ticket', 'Vé xem phim', 'ตั๋วหนัง', 'Tiket bioskop', 'Tiket wayang', '영화 관람권'),
  rewardCroissant: t('Croissant', 'Bánh sừng bò', 'ครัวซองต์', 'Croissant', 'Croissant', '크루아상'),
  rewardIceCream: t('Ice cream', 'Hai viên kem', 'ไอศกรีม', 'Es krim', 'Aiskrim', '아이스크림'),
};

/** Its picture holds the words: the app shows none beside it. */
const noPrize = (language: Locale): WheelReward => ({
  name: NO_PRIZE,
  title: NO_LUCK,
  image: titleOf('noLuck')[language],
  thumbnail: picture('gamePrize'),
});

/**
 * Matches the end of the id after a hyphen, and the first match wins. The check on the name
 * matters: an empty one would otherwise match any id that ends in a hyphen.
 */
export const prizeOf = (rewards: readonly Reward[], name = ''): Reward | undefined =>
  rewards.find(({ incentive }) => name && incentive._id.endsWith(`-${name}`));

/**
 * Segment 2 is "rewardCoffee": it has no short name, so it keeps the title of its incentive, with
 * the picture "gamePrizeRewardCoffee". An index outside the list counts as no prize.
 */
export function wheelReward(rewards: readonly Reward[], segment: number, language: Locale): WheelReward {
  const name = SEGMENTS[segment] ?? '';
  const incentive = prizeOf(rewards, name)?.incentive;
  // A named prize that the rewards lack also ends here, so the wheel keeps all its segments.
  if (!incentive) return noPrize(language);
  const title = NAMES[name] ?? incentive.title;
  const image = picture(`gamePrize${name.charAt(0).toUpperCase()}${name.slice(1)}`);
  return { name: title.en, title, image, thumbnail: image };
}

/**
 * The number of segments and the rewards come from the same list in the same order, so the index
 * of a reward is that of its segment on the disc.
 */
export const wheelConfig = (rewards: readonly Reward[], language: Locale): WheelConfig => ({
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
  rewards: SEGMENTS.map((_, segment) => wheelReward(rewards, segment, language)),
});
