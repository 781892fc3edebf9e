/*
 * Four journeys buy plans of repeated visits through the screens and then compare what the app
 * shows with the requests the backend recorded. Customer, world and prepared answers are set
 * through `control` before the taps that depend on them. Most of the way is shared: one helper
 * signs a customer in, one walks from a chosen plan to its price, and one reads the booking
 * requests back. The guest journey does its own setup, because there the sign-in has to come late.
 */
import assert from 'node:assert/strict';
import type { PlanBookingRequest } from '../src/lib/records/plans.ts';
import { journey, type Walk } from './harness.ts';
import { enter, findPlace, home, reported, signIn, until } from './steps.ts';

const PASSWORD = 'Minh1234';
/**
 * Given to the customer of the child care journey, who later picks it by the test id `card_card`.
 */
const card = {
  _id: 'card',
  type: 'visa',
  number: '4821',
  holderName: 'MINH',
  expiryMonth: '12',
  expiryYear: '2030',
  isDefault: true,
  status: 'ACTIVE',
};

async function begin(walk: Walk, phone: string, more: object): Promise<{ _id: string }> {
  await walk.control.send('world', { live: false });
  // The journeys open two of these from the home tab, by `homeService` followed by the name.
  const favouriteServices = ['CLEANING_SUBSCRIPTION', 'OFFICE_CLEANING', 'CHILD_CARE'];
  const customer = { isoCode: 'VN', phone, password: PASSWORD, name: 'Minh', locations: [home], favouriteServices };
  // `more` is spread last, so a field in it wins over the default of the same name. The returned
  // `_id` is what a proposal is later addressed to.
  const user = await walk.control.send<{ _id: string }>('customers', { ...customer, ...more });
  await enter(walk);
  await signIn(walk, phone, PASSWORD);
  return user;
}

/** From the chosen plan to its last step. */
async function toConfirm({ page, tap, fill }: Walk): Promise<void> {
  await tap('btnNextStep2');
  await fill('taskNote', 'The key is with the neighbour');
  await tap('btnNextNote');
  // Callers press submit or choose a payment method right after this, so it returns only once the
  // price of the last step shows.
  await page.getByTestId('price').waitFor();
}

/**
 * The bodies are cast, not checked, and there may be no call at all; that is why callers read the
 * fields with `?.`.
 */
const booked = async ({ control }: Walk, path = 'booking/subscription') =>
  (await control.calls(path)).map(({ body }) => body as unknown as PlanBookingRequest);

journey('months of cleaning are bought at once, and not twice when the answer gets lost', async (walk) => {
  const { page, tap, control } = walk;
  await begin(walk, '0987000801', { wallet: 50_000_000 });
  await tap('homeServiceCLEANING_SUBSCRIPTION');
  await tap('address1');
  await tap('DayOfWeek1');
  await tap('DayOfWeek4');
  await tap('moth1');
  // Takes the first run of digits, so "9 visits" gives 9. A text without digits gives NaN, and the
  // waits below would then find nothing.
  const visits = async () => Number((await page.getByTestId('numberSessions').innerText()).match(/\d+/)?.[0]);
  const all = await visits();

  // A dropped visit is neither done nor paid; taken back, it is both.
  const days = page.locator('[data-testid^="visit_"]');
  // Works as a switch: the same three steps drop the visit the first time and bring it back the
  // second. That needs a dropped visit to keep its place in the list, since it is found by
  // position, and `nth(2)` counts from zero.
  const dropThird = async () => {
    await tap('checkScheduleSubscription');
    await days.nth(2).click();
    await tap('btnOkSchedule');
  };
  await dropThird();
  // Waits for the text instead of reading it once, as the count may lag behind the press. From 9
  // visits it must come to 8, and after the second switch to 9 again.
  await page
    .getByTestId('numberSessions')
    .filter({ hasText: String(all - 1) })
    .waitFor();
  await dropThird();
  await page
    .getByTestId('numberSessions')
    .filter({ hasText: String(all) })
    .waitFor();

  await toConfirm(walk);
  // Has to be in place before the press. The booking is made but its answer never arrives, so the
  // app must find out by itself that the plan exists.
  await control.send('answers', { path: 'booking/subscription', drop: true, merge: true });
  await tap('btnSubmitPostTask');
  await tap('btnSeeSubscriptions');
  await page.getByText(`0 of ${all} done`).waitFor();
  const [request] = await booked(walk);
  // The taps on days 1 and 4 arrive as `[1, 4]`, while `moth1` arrives as month 2. The schedule
  // must have its full length again, with the visit that was dropped and taken back.
  assert.deepEqual([request?.schedule?.length, request?.month, request?.weekday], [all, 2, [1, 4]]);
  // The number of requests is not what counts here: a second plan would show as a second title.
  assert.equal(await page.getByText('Home cleaning subscription').count(), 1);
  assert.ok(!(await reported(walk)).includes('mk_task_abandoned'));

  await tap('seeSchedule0');
  await page.getByText('Finding a tasker').first().click();
  await page.getByTestId('valueTaskDate').waitFor();
});

journey('a plan for two children is changed before it is paid, first by transfer, then by card', async (walk) => {
  const { page, tap, control } = walk;
  await begin(walk, '0987000802', { cards: [card] });
  await tap('homeServiceCHILD_CARE');
  // An introduction may come before the addresses. If it does, this press passes it and the next
  // one takes the address; if not, this press takes the address and the next one already goes on
  // to the subscription.
  await page.getByRole('button', { name: 'Start now' }).or(page.getByTestId('address1')).first().click();
  await page.getByTestId('address1').or(page.getByTestId('chooseSubscription')).first().click();
  await page.getByRole('button', { name: 'Got it' }).click();
  await tap('chooseSubscription');
  await tap('choose2Child');
  await tap('numType1_ageType1');
  await tap('numType2_ageType2');
  await page.locator('[data-testid^="duration"]').first().click();
  await tap('DayOfWeek3');
  await tap('moth0');
  await toConfirm(walk);
  await tap('choosePaymentMethod');
  await page.getByText('Direct transfer').click();
  await tap('btnSubmitPostTask');
  const reference = await page.getByTestId('descriptionTransfer').innerText();
  // The reference ends in the customer's phone, so this pattern and the number given to `begin`
  // must change together.
  assert.match(reference, / - 0987000802$/);
  const [request] = await booked(walk, 'booking/subscription-child-care');
  assert.equal(request?.detailChildCare?.detailChildren.length, 2);
  await tap('btnDone');

  await tap('btnRightButtonSchedule0');
  await page.getByRole('button', { name: 'Change' }).click();
  await tap('DayOfWeek5');
  await tap('updateSubscription');
  await page.getByRole('button', { name: 'Got it' }).click();
  const [change] = await control.calls('new-subscription');
  // Only a weekday was touched, so the details of the children must be missing as a key, not just
  // be empty.
  assert.equal('newDetailChildCare' in (change?.body ?? {}), false);

  await tap('paySub0');
  await page.getByText('Direct transfer').waitFor();
  await tap('choosePaymentMethod');
  await tap('card_card');
  await tap('btn_payment');
  // The card is charged at once, and the plan runs.
  await tap('btnSeeSubscriptions');
  // Without `exact` the search ignores case and accepts parts of a text, so a label like
  // "Inactive" would do as well.
  await page.getByText('Active', { exact: true }).waitFor();
});

journey('a guest who signs in on the last page of a plan reads it again before buying it', async (walk) => {
  const { page, tap, fill, control } = walk;
  // `begin` is of no use here, since it signs in at once. The account is only created, and the app
  // is entered as a guest.
  await control.send('world', { live: false });
  const phone = '0987000803';
  await control.send('customers', { isoCode: 'VN', phone, password: PASSWORD, name: 'Minh', wallet: 50_000_000 });
  const text = { vi: 'Gói tháng', en: 'Monthly plans', ko: '', th: '', id: '', ms: '' };
  const action = { navigateTo: 'PostTaskStep1?serviceId=vn-cleaning-subscription' };
  const banner = { _id: 'plans', type: 'LINK', image: '', title: text, primaryButtonConfig: { text, action } };
  await control.send('answers', { path: 'get-marketing-campaign', status: 200, body: [banner], times: 0 });
  await enter(walk);
  await page.getByRole('button', { name: 'Monthly plans' }).first().click();
  await findPlace(walk);
  await tap('DayOfWeek2');
  await tap('moth0');
  await toConfirm(walk);
  await tap('btnSubmitPostTask');
  // The events may arrive after the press, so this asks repeatedly. In the pattern `[^{}]*` allows
  // no brace between `ConfirmPayment` and `Next`, which keeps both in one flat object; `[^]*` lets
  // the button's name follow anywhere later.
  await until(async () =>
    /ConfirmPayment[^{}]*Next[^]*btn_BookingStep4/.test(JSON.stringify(await control.calls('engagement'))),
  );
  await tap('modalBtnLogin');
  await fill('signInPhone', phone);
  await fill('signInPassword', PASSWORD);
  await tap('signInBtnLogin');
  await page.getByTestId('contactNamePT4').filter({ hasText: 'Minh' }).waitFor();
  // A count of zero right after the sign-in would prove little. The pause gives a booking sent
  // without a press the time to show up.
  await page.waitForTimeout(2000);
  assert.equal((await booked(walk)).length, 0);
  await tap('btnSubmitPostTask');
  await tap('btnSeeSubscriptions');
  assert.equal((await booked(walk)).length, 1);
});

journey('a tasker proposes a plan, which is booked as it is, or not at all once it has begun', async (walk) => {
  const { page, tap, control } = walk;
  const { _id: customerId } = await begin(walk, '0987000804', { wallet: 50_000_000 });
  // Creates a proposal and opens its notification as if it had been pressed. `more` can replace
  // what the proposal would hold by default, and the result is returned so that its schedule can
  // be compared.
  const open = async (more = {}) => {
    const proposal = await control.send<{ _id: string; schedule: string[] }>('suggestions', { customerId, ...more });
    const data = { type: '36', subscriptionRequestId: proposal._id };
    await control.send('push', { customerId, title: 'New', body: 'Open it', data, opened: true });
    return proposal;
  };
  // One day is taken off each number, so the visits lie at -1, 6, 13 and 20 days from now. The
  // first was yesterday, which makes this a plan that has begun.
  await open({ schedule: [0, 7, 14, 21].map((day) => new Date(Date.now() + (day - 1) * 86_400_000).toISOString()) });
  await page.getByText('no longer available').waitFor();
  await page.getByRole('button', { name: 'Got it' }).click();

  const { schedule } = await open();
  await page.getByTestId('btnCancelSuggestion').waitFor();
  // `count()` does not wait, so a zero means something only after the proposal's own button has
  // shown.
  assert.equal(await page.getByTestId('choosePremium').or(page.getByTestId('checkScheduleSubscription')).count(), 0);
  assert.equal(await page.getByRole('button', { name: '27 Trần Quang Diệu' }).count(), 0);
  await toConfirm(walk);
  await tap('btnSubmitPostTask');
  await tap('btnSeeSubscriptions');
  const [request] = await booked(walk);
  // Compares moments, not spellings: 08:00 in UTC and 15:00 at +07:00 are equal as numbers but not
  // as strings.
  const times = (dates: readonly string[] = []) => dates.map((date) => Date.parse(date));
  assert.deepEqual(times(request?.schedule), times(schedule));
});
