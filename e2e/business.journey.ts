/*
 * Follows a company from its registration through members, groups and transfers to the statement,
 * and then a member who spends the company's money on a booking. The backend's books run through
 * the first journey: each step starts from the balance the former one left, so the amounts below
 * depend on the order. Answers are dropped on purpose after the backend has done its work. The
 * number of calls then tells whether the app looked up what had happened or paid again.
 */
import assert from 'node:assert/strict';
import { journey, type Walk } from './harness.ts';
import { beginCleaning, declineOffer, enter, home, signIn } from './steps.ts';

const LAN = { isoCode: 'VN', phone: '0987000555', password: 'Lan12345', name: 'Lan', language: 'en' };
const PEOPLE = ['0987000561', '0987000562', '0987000563', '0987000564', '0987000565'];

/** The balance wherever it is written on the screen that shows. */
const sees = ({ page }: Walk, testID: string, amount: string) =>
  page.getByTestId(testID).filter({ hasText: amount, visible: true }).waitFor();

/** What became of the confirmed transfer is told on a page of its own. */
async function confirm({ page }: Walk): Promise<void> {
  // The question before may still be on its way out.
  await page.getByTestId('btnConfirmTransfer').last().click();
  await page.getByText('The money is on its way').waitFor();
  await page.getByRole('button', { name: 'Back' }).last().click();
}

journey('a company pays for its people, each amount once', async (walk) => {
  const { page, control, tap, fill } = walk;
  const { _id: customerId } = await control.send<{ _id: string }>('customers', LAN);
  for (const [index, phone] of PEOPLE.entries()) {
    // Named from 1 to 5, while the input fields further down count from 0.
    await control.send('customers', { isoCode: 'VN', phone, password: LAN.password, name: `Member ${index + 1}` });
  }
  await enter(walk);
  await signIn(walk, LAN.phone, LAN.password);
  await tap('Tab_Account');
  await tap('btnBusinessAccountItem');
  await tap('btnRegisterNow');
  // Both a name with angle brackets and a tax ID of five digits are refused by the form itself.
  // The count below shows that the backend wasn't even asked.
  await fill('business_name', '<Mai>');
  await fill('business_email', 'office@example.com');
  await fill('business_phone', '0987000555');
  await fill('business_taxCode', '12345');
  await tap('btnRegister');
  await page.getByText('Use letters, digits and common punctuation').waitFor();
  await page.getByText(/^Check the tax ID/).waitFor();
  assert.equal((await control.calls('create-business')).length, 0);
  await fill('business_name', 'Mai & Co., Ltd.');
  await fill('business_taxCode', '0312345678');
  await tap('btnRegister');
  await tap('btnRegistered');

  // It waits for its check; then the same row opens it.
  await tap('btnBusinessAccountItem');
  await tap('btnSuccess');
  await page.getByTestId('businessStatus').filter({ hasText: 'Received' }).waitFor();
  await tap('btnBack');
  // Stands in for the check of the company and for its first payment. The balance of 10,000,000 is
  // where the sums below begin.
  await control.send('business', { customerId, status: 'ACTIVE', paidIn: 10_000_000 });
  await tap('btnBusinessAccountItem');
  await tap('product_zuBenefit');
  await sees(walk, 'businessBalance', '10,000,000');

  await tap('btnAddMember');
  for (const [index, phone] of PEOPLE.entries()) {
    // The form opens with one field, so only the second number and those after it need another.
    if (index) await tap('btnAddPhone');
    await fill(`inputPhone_${index}`, phone);
  }
  await tap('btnCheckNumbers');
  await tap('btnAddMembers');
  await tap('btnConfirmAdd');
  await page.getByText('Done!').waitFor();
  await page.getByRole('button', { name: 'Back' }).last().click();
  await page.getByTestId('group_none').filter({ hasText: '5 members' }).waitFor();

  await tap('btnNewGroup');
  await fill('inputGroupName', 'Office');
  await fill('inputGroupAmount', '500000');
  await tap('btnCreateGroup');
  await tap('btnAddToGroup');
  await tap('btnSelectAll');
  await tap('btnAddToLevel');
  await tap('btnConfirmAdd');
  await page.getByText('Member 5').filter({ visible: true }).waitFor();
  await tap('btnBack');

  // Somebody pays in meanwhile: what is confirmed is looked at again. Then the answer is lost on its way.
  await tap('btnTransfer');
  await tap('btnSelectAll');
  // Five members at the group's 500,000 each.
  await sees(walk, 'transferTotal', '2,500,000');
  await control.send('answers', { path: 'topup-members-level', drop: true, merge: true });
  await tap('btnContinueTransfer');
  // Comes after the app has worked out the transfer and before it is confirmed. The figures on the
  // screen still say 10,000,000 while the backend has 11,000,000.
  await control.send('business', { customerId, paidIn: 1_000_000 });
  await tap('btnConfirmTransfer');
  await page.getByText('The amounts have changed').waitFor();
  await sees(walk, 'totalBefore', '11,000,000');
  // The first confirmation moved no money: the app noticed the new balance and asked again.
  assert.equal((await control.calls('topup-members-level')).length, 0);
  await confirm(walk);
  // 11,000,000 less 2,500,000. The balance is right although the answer was dropped, and one call
  // shows that the app didn't try a second time.
  await sees(walk, 'transferBalance', '8,500,000');
  assert.equal((await control.calls('topup-members-level')).length, 1);

  await tap('REVOKE');
  await tap('btnSelectAll');
  await sees(walk, 'transferTotal', '2,500,000');
  await control.send('answers', { path: 'revoke-members-level', drop: true, merge: true });
  await tap('btnContinueTransfer');
  await confirm(walk);
  // The money taken back makes it 8,500,000 and 2,500,000, which is the 11,000,000 from before.
  await sees(walk, 'transferBalance', '11,000,000');

  // Nobody can look either, the app is closed, and somebody pays in: the next try finds that it has gone through.
  await tap('TOP_UP');
  await tap('btnSelectAll');
  const statement = 'list-business-member-transactions';
  await control.send('answers', { path: 'topup-members-level', drop: true, merge: true });
  await control.send('answers', { path: statement, merge: true });
  // The app turns to the statement when it has no answer to a transfer. With these answers lost as
  // well, it can't tell what happened and has to say so.
  await control.send('answers', { path: statement, drop: true, times: 3 });
  await tap('btnContinueTransfer');
  await tap('btnConfirmTransfer');
  await page.getByText('We don’t know yet').waitFor();
  // Changes the balance while the outcome is open, so the app can't recognise the transfer by the
  // balance alone.
  await control.send('business', { customerId, paidIn: 1_000_000 });
  // Whatever the app knows about the open transfer has to outlive this, or the next try would pay
  // the members again.
  await page.reload();
  await tap('Tab_Account');
  await tap('btnBusinessAccountItem');
  await tap('product_zuBenefit');
  await tap('btnTransfer');
  await tap('btnSelectAll');
  await tap('btnContinueTransfer');
  await confirm(walk);
  // 11,000,000 and the new 1,000,000, less 2,500,000 taken once. Paid twice, it would be
  // 7,000,000.
  await sees(walk, 'transferBalance', '9,500,000');
  // One call from the first round and one whose outcome was unknown. The try after the reload has
  // added none.
  assert.equal((await control.calls('topup-members-level')).length, 2);
  await tap('REVOKE');
  await tap('btnSelectAll');
  await sees(walk, 'transferTotal', '2,500,000');
  await tap('btnContinueTransfer');
  await confirm(walk);
  await sees(walk, 'transferBalance', '12,000,000');
  await tap('btnBack');

  await tap('btnStatement');
  await sees(walk, 'businessBalance', '12,000,000');
  // The sums of the whole journey: 10,000,000 and twice 1,000,000 paid in, twice 2,500,000 handed
  // out and twice 2,500,000 taken back. What came back equals what went out, so the balance is the
  // 12,000,000 paid in.
  await sees(walk, 'statement_TOP_UP_ZUPAY', '12,000,000');
  await sees(walk, 'statement_TOP_UP_MEMBER', '5,000,000');
  await sees(walk, 'statement_REVOKE_ZUPAY_MEMBER', '5,000,000');
  await tap('btnReport');
  await tap('btnSendReport');
  await page.getByText('The report is on its way').waitFor();
  assert.equal((await control.calls('send-business-report')).length, 1);

  // However many people there are, only some are drawn.
  const members = Array.from({ length: 1000 }, (_, index) => {
    return { _id: `${index}`, name: `Member ${index}`, phone: '0987000560', zuPay: 0 };
  });
  const levels = [{ nameText: {}, totalMember: members.length, members }];
  await control.send('answers', { path: 'list-members-by-level', status: 200, body: { balance: 0, levels }, times: 0 });
  await tap('btnBack');
  await page.getByTestId('group_none').filter({ hasText: '1000' }).waitFor();
  await fill('searchMember', '0');
  await tap('btnMoreFound');
  // The number of rows after one tap for more, out of a thousand that match.
  assert.equal(await page.getByTestId(/^found_/).count(), 60);
  await fill('searchMember', '');
  await tap('group_none');
  await tap('btnSelectAll');
  await page.getByTestId('btnAddToLevel').waitFor();
  // Selecting covers the whole group, yet the page holds fewer than a hundred rows, because those
  // out of sight aren't drawn.
  assert.ok((await page.getByTestId(/^member_/).count()) < 100);
});

journey('a member pays for a booking with the company’s money', async (walk) => {
  const { page, control, tap } = walk;
  await control.send('customers', { isoCode: 'VN', phone: '0938000006', locations: [home] });
  await control.send('world', { live: false });
  await enter(walk);
  await signIn(walk, '0938000006', 'Vindaro123');
  await beginCleaning(walk);
  await tap('chooseServies-0');
  await tap('btnNextStep2');
  await tap('weekdays_1');
  await tap('btnNextStep3');
  // The booking journeys empty the list of offers beforehand. Here it is left as it is, so the
  // offer has to be turned down on the way.
  await declineOffer(walk);
  await tap('choosePaymentMethod');
  await page.getByRole('radio', { name: /zuBenefit/ }).click();
  await tap('btnSubmitPostTask');
  // Given as a string, it is evaluated in the page, where the app keeps the name of its current
  // screen.
  await page.waitForFunction("globalThis.__navigation.name === 'PostTaskSuccess'");
  await page.goto(walk.address);
  await tap('FMainAccount');
  await tap('history_zuBenefit');
  await tap('money_TASK');
  await page.getByText('Home cleaning').filter({ visible: true }).first().waitFor();
  await tap('btnViewTask');
  await page.waitForFunction("globalThis.__navigation.name === 'TaskHistoryDetail'");
});
