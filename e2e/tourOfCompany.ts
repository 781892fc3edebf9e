/*
 * Signs in to a company's account and goes through its groups, a member with the history of
 * payments, the form for new members, the top-up and the statement. Groups and members are picked
 * as the first of their kind, because their ids are not known here. The form is filled and checked
 * but left before members are added.
 */
import { enterIn, guide, type Tour } from './guide.ts';
import { signIn } from './steps.ts';

/** Opens every screen of a company's account, and shows each. */
export const tourOfCompany: Tour = async (walk, language, show) => {
  const { page, control, tap, fill } = walk;
  const { back, screen, over } = guide(walk, show);
  await control.send('customers', { isoCode: 'VN', phone: '0938000005', language });
  // This id and the phone number above have to belong to the same account, or the balance shown is
  // not the one set here.
  await control.send('business', { customerId: 'vn-neighbour-5', paidIn: -2_500_000 });
  await enterIn(walk, language);
  await signIn(walk, '0938000005', 'Vindaro123');

  await tap('Tab_Account');
  await tap('btnBusinessAccountItem');
  await tap('btnCompanyFacts');
  await screen('company', 'product_zuBenefit');
  await tap('product_zuBenefit');
  await screen('groups', 'businessBalance');
  await fill('searchMember', '0938000006');
  await page.getByTestId(/^found_/).waitFor();
  await show('found member');
  await fill('searchMember', '');

  await page
    .getByTestId(/^group_/)
    .first()
    .click();
  await screen('group', 'btnDeleteGroup');
  await page
    .getByTestId(/^member_/)
    .first()
    .click();
  await screen('member', 'btnLeaveBusiness');
  await over('choice of a group', 'btnChooseGroup');
  await tap('btnMemberHistory');
  await screen('money of a member', 'btnChooseMonth');
  await over('choice of a month', 'btnChooseMonth');
  await back();
  await back();
  // Three steps back, from the history over the member and the group to the list.
  await back();

  await tap('btnAddMember');
  await fill('inputPhone_0', '0938000003');
  // The form starts with field 0; each further number needs a new field first. Index 0 goes into
  // inputPhone_1 and index 2 into inputPhone_3, four numbers in all.
  for (const [index, phone] of ['0938000006', '0938000013', '0900000099'].entries()) {
    await tap('btnAddPhone');
    await fill(`inputPhone_${index + 1}`, phone);
  }
  await show('numbers of new members');
  await tap('btnCheckNumbers');
  await screen('new members', 'btnAddMembers');
  await back();
  // Going back raises a question here. It has to be answered and gone before the next step back
  // can leave the form.
  await tap('btnActionAlert0');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await back();
  await tap('btnNewGroup');
  await screen('new group', 'inputGroupName');
  await back();

  await tap('btnTransfer');
  await tap('btnSchedule');
  await show('next top-up');
  await back();
  await tap('btnSelectAll');
  await page.getByTestId('transferTotal').waitFor();
  await show('top-up');
  await tap('btnSelectMembers');
  await screen('members without a group', 'btnSelectAll');
  await back();
  await back();
  await tap('btnStatement');
  await screen('statement', 'btnReport');
};
