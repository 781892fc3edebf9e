/*
 * Four journeys follow rewards from the points that pay for them to the gifts a customer ends up
 * owning. They share one customer with 600 points, and the balances they expect are reckoned from
 * that number. Lost or slow answers are prepared just before the press they concern, and
 * afterwards both the screens and the recorded calls must show that the action counted once.
 */
import assert from 'node:assert/strict';
import type { User } from '../src/lib/records/account.ts';
import type { Gift } from '../src/lib/records/rewards.ts';
import { journey, type Walk } from './harness.ts';
import { bookWithGift, enter, home, signIn } from './steps.ts';

/**
 * The 600 points carry the later checks: a reward for 200 leaves 400, and a box for 180 leaves
 * 420.
 */
const LINH = { isoCode: 'VN', phone: '0987000555', password: 'Linh1234', name: 'Linh', point: 600, locations: [home] };

async function begin(walk: Walk): Promise<User> {
  const { control } = walk;
  const customer = await control.send<User>('customers', LINH);
  // An empty list of payment promotions, set before the app is entered, so that no such offer
  // comes between the taps of a booking.
  await control.send('answers', { path: 'get-promotion-payment-method', status: 200, body: [], times: 0 });
  await control.send('world', { live: false });
  await enter(walk);
  await signIn(walk, LINH.phone, LINH.password);
  return customer;
}

/** Reads as this text, on the screen that shows. */
const reads = ({ page }: Walk, testID: string, text: string | RegExp) =>
  page.getByTestId(testID).filter({ hasText: text, visible: true }).first().waitFor();

const toRewards = ({ tap }: Walk) => tap('seeMoreDeals');
/**
 * Expects the rewards page to be open already, and waits for both numbers, as they may be
 * refreshed after a redemption.
 */
const standsAt = async (walk: Walk, points: string, gifts: string) => {
  await reads(walk, 'userRewardZuZuPointBtn', points);
  await reads(walk, 'btnMyRewards', gifts);
};

journey('a reward is found, redeemed with points and used in a booking', async (walk) => {
  const { page, control, tap, fill } = walk;
  await begin(walk);
  await toRewards(walk);
  await standsAt(walk, '600', '0');

  await tap('btnSearchRewards');
  await fill('btnSearchVouchers', 'home cleaning');
  await tap('itemReward_0');
  await reads(walk, 'userRewardDetailPointTxt', '200');
  // The answer gets lost: the gift is found, and paid for once.
  await control.send('answers', { path: 'redeem-gift', merge: true, drop: true, times: 1 });
  await tap('userRewardDetailRedeemBtn');
  await tap('modalConfirmRedeemConfirmBtn');
  await tap('modalRedeemSuccessConfirmBtn');
  await reads(walk, 'myReward_0', 'home cleaning');
  // The wait before this matters: `count()` looks once and would accept no late arrival.
  assert.equal(await page.getByTestId(/^myReward_/).count(), 1);

  await tap('myReward_0');
  // Read while the gift's page is open, because the booking must carry exactly this code.
  const code = await page.getByTestId('myRewardDetailPromotionCodeTxt').innerText();
  await bookWithGift(walk);
  const [booking] = await control.calls('booking/home-cleaning');
  assert.deepEqual(booking?.body.promotion, { code });

  await tap('postTaskSuccessHomeBtn');
  await toRewards(walk);
  // The 200 points went once although the answer was lost, and the gift spent in the booking no
  // longer counts among those to use.
  await standsAt(walk, '400', '0');
  await tap('btnMyRewards');
  await tap('USED');
  await reads(walk, 'myReward_0', 'home cleaning');
});

journey('a secret box is bought once, however often it is pressed', async (walk) => {
  const { page, control, tap } = walk;
  await begin(walk);
  await toRewards(walk);
  await tap('seeMoreSecretBox');
  await tap('itemReward_1');
  await reads(walk, 'userRewardDetailPointTxt', '180');
  // Holds the answer back for 1.5 seconds, so the second half of the double click falls while the
  // first request is still open.
  await control.send('answers', { path: 'redeem-bundle-voucher', merge: true, delayMs: 1500 });
  await tap('userRewardDetailRedeemBtn');
  await page.getByTestId('btnConfirmBox').dblclick();
  await page.getByTestId('btnCloseBox').waitFor();
  assert.equal((await control.calls('redeem-bundle-voucher')).length, 1);
  // Counted before the box is closed, as the drawn gifts are shown there.
  const drawn = await page.getByTestId(/^drawnGift_/).count();
  await tap('btnCloseBox');
  await tap('btnBack');
  await reads(walk, 'txtPointsBadge', '420');
  await tap('btnBack');
  await standsAt(walk, '420', '2');
  await tap('btnMyRewards');
  await page.getByTestId('myReward_1').waitFor();
  assert.equal(drawn, 2);
});

journey('a flash sale ends while it is looked at', async (walk) => {
  const { page, control, tap } = walk;
  await begin(walk);
  await control.send('flash-sale', { isoCode: 'VN', seconds: 10 });
  await toRewards(walk);
  await page.getByText('Flash sale').filter({ visible: true }).waitFor();
  const asked = async () => (await control.calls('get-reward-home-page')).length;
  // The baseline is taken while the sale is still visible, so the loading of the page itself is
  // not counted.
  const before = await asked();
  await page.getByText('Flash sale').filter({ visible: true }).waitFor({ state: 'hidden' });
  // Leaves room for further requests after the end. One is right, to fetch the page without the
  // sale; a page that kept asking would raise the difference above 1.
  await page.waitForTimeout(3500);
  assert.equal((await asked()) - before, 1);

  // In the list of the sale it is said, and the list is left.
  await control.send('flash-sale', { isoCode: 'VN', seconds: 8 });
  // Going away and coming back lets the rewards page show the new sale, whose list must be opened
  // within its 8 seconds.
  await tap('btnMyRewards');
  await tap('btnBack');
  await tap('seeMoreUserRewardFLASH_SALE');
  await page.getByText('This flash sale is over').waitFor();
  await tap('btnActionAlert0');
  await page.getByTestId('scrollUserReward').waitFor();
});

journey('a friend’s gift comes by link', async (walk) => {
  const { page, control, tap } = walk;
  // The giver never signs in, so this account needs no password. It exists to own the gift before
  // the link is opened.
  const an = await control.send<User>('customers', { isoCode: 'VN', phone: '0987000666', name: 'An' });
  const gift = await control.send<Gift>('gifts', { customerId: an._id, rewardId: 'vn-voucherCleaning' });
  await begin(walk);
  // The gift changes hands, but nobody hears of it.
  await control.send('answers', { path: 'share-gift', merge: true, drop: true, times: 1 });
  // The link names both the gift and its giver, so both must exist before it can be put together.
  const url = `https://vindaro.example/open?giftId=${gift._id}&userId=${an._id}`;
  await control.send('link', { url });
  await page.getByRole('dialog').waitFor();
  await tap('btnActionAlert0');
  await page.getByTestId('myReward_0').waitFor();
  await page.getByRole('dialog').waitFor({ state: 'hidden' });

  // The same link once more, now that the gift has already changed hands. The customer is told
  // that it is theirs, and the count at the end shows that no second one was made.
  await control.send('link', { url });
  await page.getByText('Your friend’s gift is yours now.').waitFor();
  await tap('btnActionAlert1');
  await reads(walk, 'myRewardDetailTitleTxt', 'home cleaning');
  await tap('btnBack');
  await page.getByTestId('myReward_0').filter({ visible: true }).waitFor();
  assert.equal(await page.getByTestId(/^myReward_/).count(), 1);
});
