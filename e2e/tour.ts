/*
 * Leads one browser session from the choice of a language through the guest's screens, an
 * abandoned sign-up and the sign-in to a booking, a new address and the first steps of a service.
 * Records that the screens need are put in place through control, and the ids that come back tie
 * the booking to the customer. Each section starts where the one before it stopped, so the number
 * of steps back matters: one too few or too many and the next tap waits for something that is not
 * there.
 */
import { guide, type Tour } from './guide.ts';
import { askProvider, joinWith, openTask } from './steps.ts';

/**
 * The customer is created with this number and signs in with it later. The sign-up form gets
 * another one, ending in 778, since this one is taken by then.
 */
const PHONE = '0987000777';
const PASSWORD = 'Lan12345';

/** Opens every screen from the first start to the details of a booking, with what rises over them, and shows each. */
export const tour: Tour = async (walk, locale, show) => {
  const { page, control, tap, fill } = walk;
  const { back, screen, leave, over } = guide(walk, show);

  const customer = { isoCode: 'VN', phone: PHONE, password: PASSWORD, name: 'Lan', wallet: 1_250_000 };
  // Sent before the first tap, long before the sign-in that relies on it. The id is needed again
  // for the booking and to open it.
  const { _id: customerId } = await control.send<{ _id: string }>('customers', customer);
  await over('languages', 'chooseLanguageHeaderButton');
  await tap('chooseLanguageHeaderButton');
  await tap(`modalChooseTheLanguageItemBtn-${locale}`);
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await tap('landingPageCountryBtn-VN');
  await show('landing');
  await tap('landingPageNextBtn');
  await screen('introduction', 'btnNextIntroPage');
  await tap('btnNextIntroPage');
  // Both taps go to the same test id, so there is no new element to wait for between the pages;
  // the pause lets the first move end.
  await page.waitForTimeout(500);
  await tap('btnNextIntroPage');
  await screen('introduction, last page', 'btnStartIntroPage');
  await tap('btnStartIntroPage');

  await screen('home of a guest', 'homeServiceCLEANING');
  await over('all services', 'homeAllServices');
  await tap('Tab_Activity');
  await show('activity of a guest');
  await tap('Tab_Account');
  await screen('account of a guest', 'accountProfileHeader');
  await tap('Tab_Home');
  await over('ways in', 'homeHeaderBtnLogin');

  await tap('homeHeaderBtnLogin');
  await askProvider(walk, 'google', joinWith('Lan'));
  await screen('sign-up with Google', 'socialSignUpScreen');
  await back();
  await tap('homeHeaderBtnLogin');
  await tap('ModalBtnSignUp');
  await screen('sign-up', 'signUpScreen');
  await over('country codes', 'countryCode');
  // Answers the link's address with a small page of its own, so the picture does not depend on a
  // network. It has to be in place before the click.
  await page.route('https://vindaro.example/**', (route) => route.fulfill({ contentType: 'text/html', body: 'Terms' }));
  await page.getByRole('link').first().click();
  await screen('page of the web', 'webviewDetail');
  await back();
  await fill('signUpName', 'Lan');
  await fill('signUpPhone', '0987000778');
  await tap('checkboxPolicy');
  await tap('btnSignup');
  await screen('code', 'inputOTP');
  await fill('inputOTP', '000000');
  await page.getByRole('dialog').waitFor();
  await show('wrong code');
  await leave();
  await tap('cancelVerify');
  await back();

  await tap('homeHeaderBtnLogin');
  await tap('modalBtnLogin');
  await screen('sign-in', 'signInScreen');
  await tap('signInBtnForgotPassword');
  await screen('forgotten password', 'forgotPasswordPhone');
  await back();
  await fill('signInPhone', PHONE);
  await fill('signInPassword', PASSWORD);
  await tap('signInBtnLogin');
  await screen('home of a customer', 'FMainAccount');
  await tap('homeAllServices');
  await tap('btnMyFavorites');
  await screen('services by kind', 'exploreVindaro');
  await tap('btnEditFavorites');
  await tap('postTaskServiceCLEANING');
  await screen('favorites', 'minus-CLEANING');
  await back();
  await back();

  // Three days from now at 07:00 UTC, which is 14:00 in Vietnam. From 10 March, 20:30 UTC, it
  // becomes 13 March, 07:00 UTC. setUTCHours returns a number, hence the outer new Date.
  const date = new Date(new Date(Date.now() + 3 * 86_400_000).setUTCHours(7, 0, 0, 0));
  const booked = { customerId, serviceName: 'CLEANING', status: 'POSTED', date, duration: 3 };
  const { _id: taskId } = await control.send<{ _id: string }>('tasks', booked);
  await openTask(walk, customerId, taskId);
  await screen('booking', 'btnEditTask');
  await tap('btnEditTask');
  await tap('btnGoToUpdateDateTime');
  await tap('weekdays_5');
  await screen('another time', 'newCost');
  await back();
  await back();

  await tap('Tab_Account');
  await screen('account', 'accountProfileHeader');
  await tap('menuSetting');
  await screen('settings', 'settingScreen');
  await over('countries', 'txtCountrySelected');
  await over('log-out', 'btnLogout');
  await back();

  // Places: none yet, the search, the map, the door, the form.
  await tap('accountProfileHeader');
  await screen('profile', 'userProfileScreen');
  await tap('btnAddLocation');
  await screen('address search', 'txtInputAddress');
  await fill('txtInputAddress', 'nguyen thi thap');
  await screen('addresses found', 'addressResult_0');
  await tap('addressResult_0');
  // The search is typed without accents and the result carries them. Waiting for the name in the
  // button keeps the picture from being taken before the address has arrived.
  await page.getByTestId('btnAddress').filter({ hasText: 'Nguyễn Thị Thập' }).waitFor();
  await show('map');
  await tap('btnSelectLocation');
  await screen('districts', 'districtTxt');
  // The first address leads to the choice of a district and is given up there. The second one,
  // searched for below, goes on to the door and is saved.
  await leave();
  await tap('btnAddress');
  await fill('txtInputAddress', 'vo van tan');
  // The first row may still belong to the earlier search. The filter makes the click wait until
  // the row shows the new street.
  await page.getByTestId('addressResult_0').filter({ hasText: 'Võ Văn Tần' }).click();
  await page.getByTestId('btnAddress').filter({ hasText: 'Võ Văn Tần' }).waitFor();
  await tap('btnSelectLocation');
  await screen('door', 'txtDescriptionMap');
  await fill('txtDescriptionMap', '212');
  await tap('btnSubmitHomeTypeModal');
  await screen('new address', 'addLocationScreen');
  await tap('btnSaveLocation');
  await page.getByRole('dialog').waitFor();
  await show('address saved');
  await tap('btnActionAlert0');
  await screen('profile with an address', 'location_0');
  await tap('location_0');
  await screen('address', 'editLocationScreen');
  await back();
  await back();

  await tap('Tab_Home');
  await tap('homeServiceCLEANING');
  await screen('introduction of a service', 'btnBack');
  // Found by its position: another button placed after it on this page would be clicked instead.
  await page.getByRole('button').last().click();
  await screen('places', 'address1');
  await tap('address1');
  await screen('details', 'btnNextStep2');
};
