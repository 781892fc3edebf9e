/*
 * Plays two campaigns that end in a voucher: a survey, and a popup over the home tab. Each time
 * the customer goes on from the campaign to a booking, and `bookWithCode` finishes it.
 */
import { journey } from './harness.ts';
import { bookWithCode, enter, home, signIn, until } from './steps.ts';

const AN = {
  isoCode: 'VN',
  phone: '0987000847',
  password: 'An123456',
  name: 'An',
  language: 'en',
  locations: [home],
};

journey('campaigns', async (walk) => {
  const { page, control, tap, fill } = walk;
  const { _id: customerId } = await control.send<{ _id: string }>('customers', AN);
  await enter(walk);
  await signIn(walk, AN.phone, AN.password);

  // Answers bring a voucher, which the next booking has.
  await until(async () => (await control.send('survey', { customerId })).sockets);
  await tap('btnJoinSurvey');
  await tap('ratingOption-4');
  await tap('singleOption-0');
  await tap('multipleOption-1');
  await fill('inputOption', 'More evenings, please');
  await tap('btnSendSurvey');
  await page.getByTestId('surveyGiftValue').waitFor();
  await tap('useNowBtn');
  await tap('btnNextIntroExplore');
  await tap('btnNextIntroExplore');
  await tap('btnStartExplore');
  await page
    .getByTestId(/CLEANING$/)
    .filter({ visible: true })
    .first()
    .click();
  await page.getByRole('button', { name: 'Start now' }).click();
  await bookWithCode(walk);

  // So does the campaign that comes up over the home tab.
  await control.send('campaign', { isoCode: 'VN', kind: 'service' });
  // The campaign shows itself when the app starts, hence the reload after it is set up.
  await page.reload();
  await tap('popupCampaignPrimaryBtn');
  // The second booking of this journey; the one made with the survey's voucher is still there.
  await bookWithCode(walk, 2);
});
