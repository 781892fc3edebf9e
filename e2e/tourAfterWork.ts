/*
 * Prepares bookings in different states for one customer, then signs in and goes through rating,
 * complaint, the code at the door, and the lists of blocked and favorite taskers. Bookings come
 * first because the screens are reached through them, either by an opened push message or by their
 * tile in the activity tab. Later sections rely on what earlier ones did, such as the report that
 * can be viewed once the complaint has been sent.
 */
import { enterIn, guide, type Tour } from './guide.ts';
import { signIn } from './steps.ts';

const LAN = { isoCode: 'VN', phone: '0987000603', password: 'Lan12345', name: 'Lan', wallet: 50_000 };

/** Opens every screen about a tasker and about finished work, and shows each. */
export const tourAfterWork: Tour = async (walk, language, show) => {
  const { page, control, tap } = walk;
  const { back, leave, screen } = guide(walk, show);
  const { _id: customerId } = await control.send<{ _id: string }>('customers', { ...LAN, language });
  await control.send('world', { live: false });
  // Five hours ago. With a duration of 2 the visit ended three hours ago, so it can be shown as
  // done while its status is still CONFIRMED.
  const date = new Date(Date.now() - 5 * 3_600_000);
  const booked = { customerId, date, duration: 2, status: 'CONFIRMED' };
  // What is in more is spread last and wins over the shared values; HOME_COOKING replaces the date
  // that way. The service name doubles as the description.
  const put = (serviceName: string, more?: object) =>
    control.send<{ _id: string }>('tasks', { ...booked, serviceName, description: serviceName, ...more });
  const done = await put('CLEANING');
  const rate = { rate: 4, feedBack: ['ON_TIME'], review: 'Ten minutes late, but she called.' };
  const rated = await put('DEEP_CLEANING');
  // The second message names the id that put returned and adds the status and the rating to that
  // booking.
  await control.send('tasks', { _id: rated._id, status: 'DONE', rated: true, rate });
  const other = await put('AIR_CONDITIONER_SERVICE');
  await control.send('tasks', { _id: other._id, status: 'DONE', rated: true, rate: { rate: 5 } });
  // An hour ahead, unlike the others: the code at the door belongs to a visit that is still to
  // come.
  await put('HOME_COOKING', { date: new Date(Date.now() + 3_600_000) });
  // Sends a push message marked as opened, with the target screen in its data. taskId stays
  // undefined for a screen that is not about one booking, as with VoteFavTasker.
  const open = (navigateTo: string, taskId?: string) =>
    control.send('push', { customerId, title: 'Vindaro', body: 'Open it', data: { navigateTo, taskId }, opened: true });

  await enterIn(walk, language);
  await signIn(walk, LAN.phone, LAN.password);

  await open('DoneTask', done._id);
  await screen('work done', 'btnDoneTask');
  await tap('btnDoneTask');
  await screen('rating', 'star3');
  await tap('star3');
  await tap('btnReasonOTHER');
  await show('three stars');
  await tap('star5');
  await tap('CLEAN');
  await tap('tip1');
  await page.waitForTimeout(1500);
  await show('five stars');
  // Three and five stars were chosen for their pictures. What btnRating sends is this last choice,
  // four stars with one reason.
  await tap('star4');
  await tap('btnReasonIMPROVE_ON_TIME');
  await tap('btnRating');
  await screen('thanks', 'btnRatingSuccess');
  await tap('btnRatingSuccess');

  await tap('Tab_Activity');
  await tap('btnTaskHistory');
  await tap('taskDEEP_CLEANING');
  await screen('a review', 'lbReview');
  await tap('btnUpdatedRating');
  await tap('btnActionAlert1');
  await screen('another rating', 'starUpdate5');
  await back();
  await tap('btnReport');
  await page.getByRole('dialog').waitFor();
  await show('kinds of complaints');
  await tap('reportTheft');
  await screen('complaint', 'inputDescription');
  await tap('datePicker_dateMissItem');
  await page.getByRole('dialog').waitFor();
  await show('day of a theft');
  // Days that cannot be chosen are disabled radios, so they are filtered out first; the last of
  // the rest leads on to the hour.
  await page.getByRole('dialog').getByRole('radio', { disabled: false }).last().click();
  await screen('hour of a theft', 'btnOkTime');
  await tap('btnOkTime');
  await back();
  await tap('btnReport');
  await tap('reportSkill');
  await tap('skillComplain_0');
  await tap('skillComplain_1');
  await tap('btnSendComplaint');
  await tap('btnActionAlert0');
  await tap('btnViewReport');
  await screen('report', 'btnBack');
  await back();
  await back();
  // Three steps for three screens: the report, the booking and the history. The next tile is
  // tapped in the activity tab.
  await back();

  await tap('taskHOME_COOKING');
  await tap('btnVerify');
  await screen('code at the door', 'btnUnderstood');
  await back();
  await back();

  await tap('Tab_Account');
  await tap('menuBlackListTasker');
  await screen('nobody blocked', 'blackListEmpty');
  await tap('btnAddBlackList');
  await page.getByRole('dialog').getByRole('checkbox').first().click();
  await tap('btnAddTasker');
  await screen('a visit of who was blocked', 'btnActionAlert0');
  await leave();
  await screen('blocked', 'blackList');
  // The id is matched by its beginning, and hidden screens are left out. Playwright refuses a
  // click on several matches, so exactly one tasker may be blocked here.
  await page.locator('[data-testid^="btnRemove"]:visible').click();
  // The empty list shows that the removal has gone through before the screen is left.
  await page.getByTestId('blackListEmpty').waitFor();
  await back();
  await tap('menuFavoriteListTasker');
  await screen('no favorites', 'btnAddFavTasker');
  await tap('btnAddFavTasker');
  await page.getByRole('dialog').getByRole('checkbox').first().click();
  await show('taskers to add');
  await tap('btnAddTasker');
  await screen('favorites', 'btnBookTasker_0');
  await back();
  await open('VoteFavTasker');
  await screen('vote', 'txtTitle');
  await page.locator('[data-testid^="tasker_"]:visible').first().click();
  await page.getByRole('dialog').waitFor();
  await show('question before the vote');
  await tap('btnActionAlert1');
  await screen('thanks for the vote', 'txtVoteReward');
  await tap('btnActionAlert0');
  await screen('voted', 'txtDesVoted');
};
