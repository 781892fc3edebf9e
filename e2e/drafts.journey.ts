/*
 * Checks that unfinished bookings survive when something else is opened over them. Messages sent
 * through the control channel open other services in the middle of a booking, and the journeys
 * then return and compare what is left with what was there. The first journey goes back through
 * the browser's history and compares the whole text of the screen; the second comes back through
 * the list of services and looks for something only the draft holds. Both start from the same
 * signed-in customer with two homes.
 */
import assert from 'node:assert/strict';
import type { BookingRequest } from '../src/lib/records/booking.ts';
import { journey, type Walk } from './harness.ts';
import { enter, home, passIntroduction, secondHome, signIn, taps } from './steps.ts';

const PASSWORD = 'Minh1234';
const PHONE = '0987000321';

/** A customer with two saved homes and enough money in the wallet, on the home tab. */
async function begin(walk: Walk): Promise<string> {
  const { control } = walk;
  await control.send('world', { live: false });
  await control.send('answers', { path: 'get-promotion-payment-method', status: 200, body: [], times: 0 });
  const customer = { isoCode: 'VN', phone: PHONE, password: PASSWORD, name: 'Minh', wallet: 9_000_000 };
  const { _id } = await control.send<{ _id: string }>('customers', { ...customer, locations: [home, secondHome] });
  await enter(walk);
  await signIn(walk, PHONE, PASSWORD);
  return _id;
}

/** The texts of the screen, without what is only announced to screen readers. */
const read = ({ page }: Walk): Promise<string> =>
  page.evaluate(() => {
    // Announcements come and go by themselves, so leaving them in would make two readings of an
    // unchanged screen differ. Each one is cut out once, which keeps later repeats of the same
    // words.
    const announced = Array.from(
      document.querySelectorAll<HTMLElement>('[role=status]'),
      (element) => element.innerText,
    );
    return announced.reduce((texts, text) => texts.replace(text, ''), document.body.innerText).trim();
  });

/** Waits until the screen shows this, and says what it shows otherwise. */
async function shows(walk: Walk, screenName: string, texts: string): Promise<void> {
  // Looks up to 50 times with 100 ms between, so about five seconds plus the time of the readings.
  // Both the screen's name and its full text have to match.
  for (let tries = 0; tries < 50; tries++) {
    if ((await walk.screen()).name === screenName && (await read(walk)) === texts) return;
    await walk.page.waitForTimeout(100);
  }
  // Reading once more lets the failure show the two texts side by side instead of a bare timeout.
  assert.equal(await read(walk), texts, `${screenName} shows another booking`);
}

/**
 * The data decides where the message leads: navigateTo names the screen, and the other fields are
 * what that screen needs.
 */
const openMessage = ({ control }: Walk, customerId: string, data: object) =>
  control.send('push', { customerId, title: 'News', body: 'Open it', data, opened: true });

async function goBack({ page }: Walk, screens: number): Promise<void> {
  // One step at a time with a pause, so that each screen has settled before the next step back.
  for (let count = 0; count < screens; count++) {
    await page.goBack();
    await page.waitForTimeout(600);
  }
}

// At every step the same interruption is played, and the booking is then carried on from where it
// stood. The request sent at the end proves that the choices survived, not only their display.
journey('every step of a booking is unchanged after a message opened another booking above it', async (walk) => {
  const { page, control, tap } = walk;
  const customerId = await begin(walk);
  const { _id: subscriptionRequestId } = await control.send<{ _id: string }>('suggestions', {
    customerId,
    taskerId: 'vn-tasker-5',
  });
  const openOthers = async (step: string) => {
    // The reading below is the measure for both returns, so the screen gets a second to finish
    // drawing first.
    await page.waitForTimeout(1000);
    const before = await read(walk);

    await openMessage(walk, customerId, { navigateTo: 'PostTaskStep1', serviceId: 'vn-deep-cleaning' });
    await page.getByText('Deep cleaning').filter({ visible: true }).first().waitFor();
    await taps('address1', 'area80')(walk);
    // Two steps back, since choosing the address led one screen further than the one the message
    // opened. The suggestion below is a single screen and takes one step.
    await goBack(walk, 2);
    await shows(walk, step, before);

    await openMessage(walk, customerId, { navigateTo: 'SubscriptionSuggestion', subscriptionRequestId });
    await page.getByText('Your tasker suggests these days').filter({ visible: true }).first().waitFor();
    await goBack(walk, 1);
    await shows(walk, step, before);
  };

  // Introductions show once.
  await openMessage(walk, customerId, { navigateTo: 'PostTaskStep1', serviceId: 'vn-deep-cleaning' });
  // Passing the introduction of deep cleaning here keeps it out of openOthers, whose steps expect
  // the addresses at once.
  await passIntroduction(walk);
  await tap('btnBack');
  await tap('homeServiceCLEANING');
  await passIntroduction(walk);
  await openOthers('ChooseAddress');
  await taps('address1', 'chooseDuration-4', 'chooseServies-0')(walk);
  await openOthers('PostTaskStep2');
  await taps('btnNextStep2', 'weekdays_4')(walk);
  await openOthers('PostTaskStep3');
  await tap('btnNextStep3');
  await openOthers('PostTaskStep4');
  await tap('btnSubmitPostTask');
  await page.getByText('It’s booked').waitFor();
  const booked = await control.calls('/booking/');
  // Takes the last booking request. The cast tells the compiler that there is one; with none, the
  // destructuring would throw.
  const [{ path, body }] = booked.slice(-1) as [(typeof booked)[number]];
  assert.match(path, /home-cleaning/);
  const { duration, requirements = [] } = body as unknown as BookingRequest;
  // What chooseDuration-4 and chooseServies-0 lead to: a duration of 5 with one requirement.
  // Choices made in the deep cleaning opened above must not show up here.
  assert.deepEqual([duration, requirements.length], [5, 1]);
});

// Two drafts are tested, each left half done for a visit to ironing: a move with its furniture,
// and a shopping cart with a product typed in by hand.
journey('a look at another service deletes nothing', async (walk) => {
  const { page, tap, fill } = walk;
  const customerId = await begin(walk);
  // Goes as far as the second step of ironing, so that a real draft of another service exists. It
  // ends with the list of services open, which is why callers can tap a service right after it.
  const lookAtIroning = async () => {
    await openMessage(walk, customerId, { navigateTo: 'Home' });
    await tap('homeAllServices');
    await tap('modalChooseServiceIRONING');
    await passIntroduction(walk);
    await tap('address1');
    await page.getByTestId('btnNextStep2').filter({ visible: true }).waitFor();
    await openMessage(walk, customerId, { navigateTo: 'Home' });
    await tap('homeAllServices');
  };
  // Used both before and after the interruption: the way to the shop is walked again, while the
  // cart is expected to have kept its content.
  const openStore = async () => {
    await taps('address1', 'groceryAssistantV3', 'store_vn-nang-mai')(walk);
    await page.getByRole('button', { name: 'Got it' }).click();
  };

  // A move between two homes is described up to its furniture.
  await taps('homeAllServices', 'modalChooseServiceHOME_MOVING')(walk);
  await page.getByRole('button', { name: 'Start now' }).click();
  await taps('address1', 'movingKind_APARTMENT', 'movingArea_medium', 'movingOption_elevatorTransport')(walk);
  await tap('btnNextMoving');
  await taps('address1', 'movingKind_APARTMENT', 'movingOption_elevatorTransport', 'btnNextMoving')(walk);
  await tap('furnitureItemBtn-0');
  await lookAtIroning();
  await tap('modalChooseServiceHOME_MOVING');
  // No address or kind of home is entered again: the move has to reopen at its furniture.
  await page.getByTestId('furnitureItemBtn-0').filter({ visible: true }).waitFor();

  // A product that the shop doesn't list exists only in the cart.
  await openMessage(walk, customerId, { navigateTo: 'Home' });
  await taps('homeAllServices', 'modalChooseServiceGO_MARKET')(walk);
  await passIntroduction(walk);
  await openStore();
  await page.getByRole('button', { name: 'Search for a product' }).first().click();
  await tap('addProductManual');
  await fill('inputName', 'Fish sauce');
  await fill('inputPrice', '35000');
  await tap('btnAddOwnProduct');
  await lookAtIroning();
  await tap('modalChooseServiceGO_MARKET');
  await openStore();
  await tap('btnViewCart');
  await page.getByText('Fish sauce').filter({ visible: true }).waitFor();
});
