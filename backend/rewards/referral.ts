/*
 * Brings in new customers through a friend's code and rewards both sides. openInvitation turns a
 * short link into one that carries the code, and referralOf describes the gifts on the referral
 * page. welcomeFriend then gives the newcomer's voucher, and thankForFriend the friend's once the
 * first task is done. All the vouchers come from presentOf, so the page promises what is really
 * given.
 */
import type { ReferralSetting } from '../../src/lib/records/rewards.ts';
import { encodeBase58 } from '../../src/lib/tools/textHelpers.ts';
import { ORIGIN } from '../address.ts';
import { type Customer, ownerOfCode } from '../customers.ts';
import { pushText } from '../messages.ts';
import type { World } from '../model.ts';
import { type Country, countryOf } from '../world/countries.ts';
import { t } from '../world/texts.ts';
import { giveGift } from './gifts.ts';
import { type Present, voucher } from './presents.ts';

/** An invitation ends with "aR", the code in Base58 and a language's letter: it opens the app with that code. */
export function openInvitation(world: World, url: string): string | undefined {
  // The greedy group gives its last character back to the language's letter: "/aRabcv" yields
  // "abc". Nothing may follow that letter, not even a query.
  const encoded = /\/aR(\w+)[vektim]$/.exec(url)?.[1];
  // The link is not decoded; each customer's code is encoded and compared. A link of another form
  // leaves encoded undefined, which no code equals, so the answer is undefined too.
  const friend = world.customers.find(({ user }) => user.referralCode && encodeBase58(user.referralCode) === encoded);
  return friend && `${ORIGIN}/open?referralCode=${encodeURIComponent(friend.user.referralCode ?? '')}`;
}

/** What somebody gets who invites a friend, and what the friend gets. */
const presentOf = (country: Country): Present => voucher(country, [], { dong: 50_000 });

export function referralOf(country: Country): ReferralSetting {
  const { title, brandInfo } = presentOf(country).gift;
  // One list for both cards, as both sides get the same voucher. Without a brand to show, the
  // cards stay but list nothing.
  const vouchers = brandInfo ? [{ amount: 1, title, brandInfo }] : [];
  return {
    image: country.picture('imgReferralBanner'),
    gifts: [
      {
        title: t('For you', 'Quà cho bạn', 'สำหรับคุณ', 'Untukmu', 'Untuk anda', '내가 받는 선물'),
        description: t(
          'Once your friend’s first booking is done',
          'Khi công việc đầu tiên của người ấy hoàn thành',
          'เมื่อการจองครั้งแรกของเพื่อนเสร็จแล้ว',
          'Setelah pesanan pertama temanmu selesai',
          'Selepas tempahan pertama kawan anda selesai',
          '친구의 첫 예약이 끝나면',
        ),
        vouchers,
      },
      {
        title: t(
          'For your friend',
          'Quà cho bạn của bạn',
          'สำหรับเพื่อน',
          'Untuk temanmu',
          'Untuk kawan anda',
          '친구가 받는 선물',
        ),
        description: t(
          'For the first booking',
          'Cho công việc đầu tiên',
          'สำหรับการจองครั้งแรก',
          'Untuk pesanan pertama',
          'Untuk tempahan pertama',
          '첫 예약에 쓸 수 있어요',
        ),
        vouchers,
      },
    ],
  };
}

/** A friend's code pays twice: for the newcomer at once, for the friend with the newcomer's first finished task. */
export function welcomeFriend(world: World, { user }: Customer) {
  // In the money of the newcomer's own country. No earlier gift is looked for here, so call it
  // once for each newcomer.
  if (user.friendCode) giveGift(world, user, presentOf(countryOf(user.isoCode, ORIGIN)));
}

const THANKS = {
  title: t(
    'A gift for you',
    'Bạn có quà mới',
    'มีของขวัญให้คุณ',
    'Ada hadiah untukmu',
    'Ada hadiah untuk anda',
    '선물이 도착했어요',
  ),
  body: t(
    'Your friend’s first booking is done. Thank you for inviting them!',
    'Công việc đầu tiên của người bạn mời đã xong. Cảm ơn bạn nhé!',
    'การจองครั้งแรกของเพื่อนเสร็จแล้ว ขอบคุณที่ชวนเพื่อนมา',
    'Pesanan pertama temanmu sudah selesai. Terima kasih sudah mengajaknya!',
    'Tempahan pertama kawan anda telah selesai. Terima kasih kerana menjemputnya!',
    '친구의 첫 예약이 끝났어요. 초대해 주셔서 감사해요!',
  ),
};

export function thankForFriend(world: World, { user }: Customer) {
  const friend = user.friendCode ? ownerOfCode(world, user.friendCode) : undefined;
  // Call it after taskDone has been raised: at 0 it is too early, and from 2 on the friend has had
  // the gift. A call repeated while the count is still 1 would give it again.
  if (!friend || user.taskDone !== 1) return;
  // The friend may live in another country than the newcomer, so the voucher follows the friend's
  // isoCode.
  giveGift(world, friend.user, presentOf(countryOf(friend.user.isoCode, ORIGIN)));
  pushText(world, friend.user._id, THANKS, { type: '32', navigateTo: 'MyRewards' });
}
