/*
 * Shows the rewards to a guest, then signs in and redeems one, looks through the customer's own
 * gifts, the search, the tier and the points, and ends by opening a box. Four gifts are handed
 * over through control beforehand and the redeemed one becomes the fifth, which the list of own
 * gifts relies on.
 */
import { enterIn, guide, type Tour } from './guide.ts';
import { signIn } from './steps.ts';

/**
 * The points have to cover both the reward redeemed first and the box at the end.
 */
const HANH = { isoCode: 'VN', phone: '0987000707', password: 'Hanh1234', name: 'Hanh', point: 2000 };

/** Opens every screen about points and gifts, and shows each. */
export const tourRewards: Tour = async (walk, language, show) => {
  const { page, control, tap, fill } = walk;
  const { back, screen } = guide(walk, show);
  const { _id: customerId } = await control.send<{ _id: string }>('customers', { ...HANH, language });
  for (const rewardId of ['vn-rewardCoffee', 'vn-rewardVegetables', 'vn-voucherCleaning', 'vn-luckyMoney20']) {
    await control.send('gifts', { customerId, rewardId });
  }
  await control.send('world', { live: false });
  await enterIn(walk, language);

  await tap('seeMoreDeals');
  await screen('rewards of a guest', 'headerUserRewardLoginBtn');
  await tap('header-back');
  await signIn(walk, HANH.phone, HANH.password);
  await tap('seeMoreDeals');
  await page.getByTestId('seeMoreSecretBox').waitFor();
  await screen('rewards', 'btnMyRewards');

  await tap('categoriesRewardItemCategory-ALL');
  await screen('all rewards', 'itemReward_0');
  await tap('categoriesRewardBtnFilter');
  await screen('order of rewards', 'btnConfirmFilter');
  // Narrows the list to what the points can pay for, so that the first item can be redeemed.
  await tap('onlyAffordable');
  await tap('btnConfirmFilter');
  await tap('itemReward_0');
  await screen('a reward', 'userRewardDetailRedeemBtn');
  await tap('userRewardDetailRedeemBtn');
  await screen('question before redeeming', 'modalConfirmRedeemConfirmBtn');
  await tap('modalConfirmRedeemConfirmBtn');
  await screen('a gift for points', 'modalRedeemSuccessConfirmBtn');
  await tap('modalRedeemSuccessConfirmBtn');
  await screen('own gifts', 'myReward_4');
  // The names follow the order of the list, from myReward_0 to myReward_4. A gift in another place
  // would get the wrong name on its picture.
  for (const [index, name] of ['shop', 'lucky money', 'booking', 'bar code', 'QR code'].entries()) {
    await tap(`myReward_${index}`);
    await screen(`gift with ${name}`, 'myRewardDetailTitleTxt');
    await back();
  }
  await tap('USED');
  // Nothing particular marks the empty list here, so a fixed pause comes before the picture.
  await page.waitForTimeout(500);
  await show('nothing used yet');
  await back();
  await back();
  await back();

  await tap('btnSearchRewards');
  await screen('search', 'btnSearchVouchers');
  await fill('btnSearchVouchers', 'Mokavi');
  await screen('found', 'itemReward_0');
  await back();
  await tap('userRewardZuZuPointBtn');
  await screen('tier', 'rank_GOLD');
  await tap('btnHistoryPoints');
  await tap('Tab_UsedPoints');
  await screen('points', 'txtPoint200');
  await back();
  await back();

  await tap('seeMoreSecretBox');
  await screen('boxes', 'itemReward_0');
  await tap('itemReward_0');
  await screen('a box', 'userRewardDetailRedeemBtn');
  await tap('userRewardDetailRedeemBtn');
  await screen('price of a box', 'btnConfirmBox');
  await tap('btnConfirmBox');
  await screen('what was inside', 'btnCloseBox');
};
