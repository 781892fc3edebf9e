/*
 * Books a home cleaning in the browser and compares three things: what the screen shows, what the
 * app sent and what the backend holds. The helpers lead from the home tab to the last step. There
 * the journeys part: a second booking at the same time, broken connections, another time zone, a
 * late sign-in, a draft taken up again and double taps. `sent` counts requests and `upcoming`
 * counts tasks, and a journey often needs both, since a request sent twice and a task made twice
 * are different failures.
 */
import assert from 'node:assert/strict';
import type { BrowserContextOptions } from 'playwright-core';
import type { Task } from '../backend/records.ts';
import type { BookingRequest } from '../src/lib/records/booking.ts';
import { journey, type Walk } from './harness.ts';
import { enter, findPlace, home, logOut, signIn } from './steps.ts';

const PHONE = '0987000444';
const PASSWORD = 'Minh1234';
const NOTE = 'The cat is shy. Gate code 2580.';
const DAY = 86_400_000;

/** A customer who has never booked, has no money in the wallet and no offer for another way to pay. */
async function makeCustomer({ control }: Walk): Promise<void> {
  // The saved place is what `toConfirm` taps as the first address. A journey without a signed-in
  // customer has to look for a place instead.
  await control.send('customers', { isoCode: 'VN', phone: PHONE, password: PASSWORD, name: 'Minh', locations: [home] });
  await control.send('answers', { path: 'get-promotion-payment-method', status: 200, body: [], times: 0 });
}

/**
 * The introduction with its button comes up on a customer's first visit to the service. Later
 * visits have to pass false, or the click would wait for a button that doesn't come.
 */
const openCleaning = async ({ page, tap }: Walk, isFirstTime: boolean): Promise<void> => {
  await tap('homeServiceCLEANING');
  if (isFirstTime) await page.getByRole('button', { name: 'Start now' }).click();
};

/** From the details to the last step: tomorrow at 2 PM, with the tools and a note. */
async function chooseJob({ page, tap, fill }: Walk): Promise<void> {
  await tap('chooseServies-0');
  await tap('btnNextStep2');
  await tap('weekdays_1');
  await fill('taskNote', NOTE);
  await tap('btnNextStep3');
  await page.getByTestId('btnSubmitPostTask').waitFor();
}

async function toConfirm(walk: Walk, isFirstTime = true): Promise<void> {
  await openCleaning(walk, isFirstTime);
  await walk.tap('address1');
  await chooseJob(walk);
}

/**
 * Amounts and times may be written with no-break spaces. They become plain ones here, so that the
 * patterns and comparisons below can be typed with an ordinary space.
 */
const text = async ({ page }: Walk, testID: string) =>
  (await page.getByTestId(testID).filter({ visible: true }).innerText()).replaceAll('\u00a0', ' ');
const sent = async ({ control }: Walk, path = 'booking/home-cleaning') =>
  (await control.calls(path)).map(({ body }) => body as unknown as BookingRequest);

/** What the backend has for the customer, who reads it in the upcoming list. */
async function upcoming({ control }: Walk): Promise<Task[]> {
  // Borrows the host and the credentials from the app's latest get-user request, so this works
  // only after a sign-in. It asks the backend from outside the page, so the routes that break the
  // page's connection don't touch it.
  const { headers = {} } = (await control.calls('get-user')).at(-1) ?? {};
  const { host, authorization = '', accesskey = '' } = headers;
  const answer = await fetch(`http://${host}/api/v5/api-asker-vn/get-upcoming-tasks`, {
    method: 'POST',
    headers: { 'content-type': 'application/json', authorization, accesskey },
    body: '{}',
  });
  return answer.json();
}

const backHome = async ({ page, tap }: Walk): Promise<void> => {
  await page.getByText('It’s booked').waitFor();
  await tap('postTaskSuccessHomeBtn');
};

journey('booking', async (walk) => {
  const { page, tap, control } = walk;
  await makeCustomer(walk);
  await control.send('world', { live: false });
  await enter(walk);
  await signIn(walk, PHONE, PASSWORD);
  await toConfirm(walk);

  // What the customer reads is what is booked.
  const shown = {
    day: await text(walk, 'workingDay'),
    price: await text(walk, 'price'),
    pay: await text(walk, 'choosePaymentMethod'),
  };
  // Read before the tap, because the last step gives way to the success page.
  const extra = await text(walk, 'onService');
  await tap('btnSubmitPostTask');
  await page.getByText('It’s booked').waitFor();
  const [request, ...more] = await sent(walk);
  assert.ok(request && more.length === 0);
  // The day comes from the screen and the hour from `chooseJob`. The offset is written out, so the
  // comparison holds in whatever time zone the tests run.
  assert.equal(Date.parse(request.date), Date.parse(`${shown.day} 14:00 GMT+0700`));
  // Seen from midnight, tomorrow at 14:00 is 38 hours away, and later in the day it is less. Two
  // days is therefore a bound that holds at any hour.
  assert.ok(Date.parse(request.date) - Date.now() < 2 * DAY);
  assert.equal(request.taskNote, NOTE);
  assert.equal(request.requirements?.length, 1);
  assert.deepEqual([shown.pay, request.payment], ['Cash', { method: 'CASH' }]);
  const [task, ...others] = await upcoming(walk);
  assert.ok(task && others.length === 0);
  // The backend's number is written the way the screen does it: 240000 becomes "240,000 ₫". Both
  // ends are anchored, so a second amount beside it would fail.
  assert.match(shown.price, new RegExp(`^${task.costDetail?.finalCost.toLocaleString('en')} ₫$`));
  assert.equal(task.requirements?.[0]?.text?.en, extra);

  await tap('postTaskSuccessBtn');
  await page.getByText('Finding a tasker').waitFor();
  // The wait above is content with the first match. The count makes sure that the booking isn't
  // listed twice.
  assert.equal(await page.getByText('Finding a tasker').count(), 1);

  // Another one at the same time: only if the customer says so.
  await tap('Tab_Home');
  await toConfirm(walk, false);
  await tap('btnSubmitPostTask');
  await page.getByText('You already have a booking at this time').waitFor();
  // The first answer backs out, and the count of requests stays at one. Only the second answer,
  // after another tap on the button, lets the booking through.
  await tap('btnActionAlert0');
  assert.equal((await sent(walk)).length, 1);
  await tap('btnSubmitPostTask');
  await tap('btnActionAlert1');
  await page.getByText('It’s booked').waitFor();
  assert.equal((await sent(walk)).length, 2);
  assert.equal((await upcoming(walk)).length, 2);
});

journey('one booking, whatever the network does', async (walk) => {
  const { page, tap, control } = walk;
  const button = page.getByTestId('btnSubmitPostTask');
  /** The former task is out of the way; tells how many bookings the backend has received. */
  const begin = async () => {
    // Canceled tasks leave the upcoming list, so each part starts from zero there. They would also
    // bring up the question about two bookings at the same time, as `chooseJob` picks the same
    // hour again. Requests can't be taken back, which is why their number so far is returned.
    for (const { _id } of await upcoming(walk)) await control.send('tasks', { _id, status: 'CANCELED' });
    await toConfirm(walk, false);
    return (await sent(walk)).length;
  };
  /** The connection breaks once: before the booking arrives, or before its answer does. */
  const cut = (hasArrived: boolean) =>
    page.route(
      '**/booking/home-cleaning',
      async (route) => {
        // Hands the request to the backend and drops the answer. Without this step the abort alone
        // means that the backend never hears of the booking.
        if (hasArrived) await route.fetch();
        await route.abort('connectionreset');
      },
      { times: 1 },
    );
  await makeCustomer(walk);
  await control.send('world', { live: false });
  await enter(walk);
  await signIn(walk, PHONE, PASSWORD);

  // A slow answer and an impatient customer.
  await toConfirm(walk);
  // The answer stays the backend's own and just comes two seconds late, which leaves time for more
  // taps while the first request is under way.
  await control.send('answers', { path: 'booking/home-cleaning', body: {}, merge: true, delayMs: 2000 });
  await button.dblclick();
  // Forced, because the button may be disabled or covered by now, and Playwright would otherwise
  // wait for it. If it is gone altogether, the click fails after half a second, and that is fine
  // too.
  await button.click({ force: true, timeout: 500 }).catch(() => {});
  await backHome(walk);
  assert.equal((await sent(walk)).length, 1);
  assert.equal((await upcoming(walk)).length, 1);

  // It never got there: the customer reads so, and the next tap books.
  await begin();
  await cut(false);
  await button.click();
  await page.getByText('didn’t reach us').waitFor();
  // Asked before the second try: with a task already here, the one counted at the end would prove
  // nothing.
  assert.equal((await upcoming(walk)).length, 0);
  await tap('btnActionAlert0');
  await button.click();
  await backHome(walk);
  assert.equal((await upcoming(walk)).length, 1);

  // It got there, only the answer was lost: the app finds it.
  const before = await begin();
  await cut(true);
  await button.click();
  await backHome(walk);
  // One request more than before, though its answer was lost. The app has looked for the booking
  // instead of sending it again.
  assert.equal((await sent(walk)).length, before + 1);
  assert.equal((await upcoming(walk)).length, 1);
});

/**
 * The browser lives in New York while the cleaning is in Vietnam, so a time worked out from the
 * device's clock would be off by eleven or twelve hours.
 */
const abroad: BrowserContextOptions = { timezoneId: 'America/New_York' };

journey(
  'booking from another time zone',
  async (walk) => {
    await makeCustomer(walk);
    await enter(walk);
    await signIn(walk, PHONE, PASSWORD);
    await toConfirm(walk);
    assert.match(await text(walk, 'duration'), /02:00 PM – .* \(GMT\+7\)$/);
    await walk.tap('btnSubmitPostTask');
    await walk.page.getByText('It’s booked').waitFor();
    const [request] = await sent(walk);
    // The hour is that of the place, with its offset written out, and not the same moment in New
    // York's or in universal time.
    assert.match(request?.date ?? '', /T14:00:00\+07:00$/);
  },
  abroad,
);

journey('sign-in at the last step', async (walk) => {
  const { page, control, tap, fill } = walk;
  await makeCustomer(walk);
  const texts = { en: 'Home cleaning', vi: 'a', ko: 'a', th: 'a', id: 'a', ms: 'a' };
  const debt = { _id: 'debt', serviceText: texts, taskInfo: { address: '1 Lê Lợi' }, cost: 90_000, currency: '₫' };
  const debts = [{ ...debt, createdAt: '2027-01-01T02:00:00Z' }];
  // The wallet holds exactly the 90,000 that is due, so the debt can be paid from it in full.
  await control.send('customers', { isoCode: 'VN', phone: PHONE, wallet: 90_000, debts });
  await enter(walk);
  await openCleaning(walk, true);
  // Nobody is signed in yet, so there are no saved addresses to tap.
  await findPlace(walk);
  await chooseJob(walk);

  await tap('btnSubmitPostTask');
  await tap('modalBtnLogin');
  // Without a sign-in the tap leads to the log-in and nothing goes to the backend. The first
  // request follows the sign-in.
  assert.equal((await sent(walk)).length, 0);
  await fill('signInPhone', PHONE);
  await fill('signInPassword', PASSWORD);
  await tap('signInBtnLogin');

  // An amount is still due. Once it is paid, the booking is where it was.
  await page.getByRole('dialog').getByText('Pay it first').waitFor();
  await tap('btnActionAlert0');
  await tap('chooseListPayment');
  await tap('paymentMethodZupay');
  await tap('btnRepay');
  await page.getByText('Paid! Thank you.').waitFor();
  await tap('btnActionAlert0');
  await tap('btnSubmitPostTask');
  await page.getByText('It’s booked').waitFor();
  // Exactly two requests: the first is turned down because of the debt, the second is sent once
  // that is paid. Equal dates show that the chosen time came through both the sign-in and the
  // payment.
  const [refused, request, ...more] = await sent(walk);
  assert.equal(more.length, 0);
  assert.equal(request?.date, refused?.date);
  assert.match(request?.address ?? '', /Kỳ Đồng/);
  assert.deepEqual([request?.contactName, request?.phone, request?.taskNote], ['Minh', PHONE, NOTE]);
});

journey('a booking taken up again', async (walk) => {
  const { page, tap, fill, control } = walk;
  const OTHER = '0987000445';
  // The three texts on the last step that depend on the choices made before. Comparing them as a
  // whole shows whether the draft came back complete.
  const job = () => Promise.all(['duration', 'onService', 'price'].map((testID) => text(walk, testID)));
  await makeCustomer(walk);
  await control.send('customers', { isoCode: 'VN', phone: OTHER, password: PASSWORD, name: 'Hoa', locations: [home] });
  await enter(walk);
  await signIn(walk, PHONE, PASSWORD);
  await openCleaning(walk, true);
  await tap('address1');
  await tap('ChooseFavoriteTasker');
  await tap('chooseDuration-2');
  await chooseJob(walk);
  const before = await job();

  // It outlives the run as it was left: the hours, the extra, the wishes, the note.
  await page.reload();
  await openCleaning(walk, false);
  await tap('address1');
  // The switch was tapped before the reload, which turned it off. Off is what has to come back.
  assert.equal(
    await page.getByRole('switch', { name: 'Ask favorite taskers first' }).getAttribute('aria-checked'),
    'false',
  );
  await tap('btnNextStep2');
  assert.equal(await page.getByTestId('taskNote').inputValue(), NOTE);
  await tap('btnNextStep3');
  assert.deepEqual(await job(), before);

  // Nothing of it is there for somebody else.
  await page.reload();
  await logOut(walk);
  await signIn(walk, OTHER, PASSWORD);
  await openCleaning(walk, true);
  await tap('address1');
  await tap('btnNextStep2');
  // Adds a letter to whatever the field holds. A note left by the customer before would stand in
  // front of it, so a bare "x" proves that the field was empty.
  await fill('taskNote', `${await page.getByTestId('taskNote').inputValue()}x`);
  assert.equal(await page.getByTestId('taskNote').inputValue(), 'x');
});

journey('an impatient customer in Thailand', async (walk) => {
  const { page, control } = walk;
  // Each step gets two taps in quick succession. The second must neither skip a step nor open a
  // page twice, or the next test ID wouldn't be there to tap.
  const twice = (testID: string) => page.getByTestId(testID).filter({ visible: true }).first().dblclick();
  const bangkok = {
    ...home,
    isoCode: 'TH',
    country: 'TH',
    city: 'Bangkok',
    district: 'Watthana',
    address: '88 Sukhumvit 39',
  };
  const phone = '0887000444';
  await control.send('customers', { isoCode: 'TH', phone, password: PASSWORD, locations: [bangkok], wallet: 9000 });
  await control.send('answers', { path: 'get-promotion-payment-method', status: 200, body: [], times: 0 });
  await enter(walk, 'TH');
  await signIn(walk, phone, PASSWORD);
  await twice('homeServiceCLEANING');
  await page.getByRole('button', { name: 'Start now' }).dblclick();
  await twice('address1');
  await twice('btnNextStep2');
  await twice('btnNextStep3');

  // The wallet pays at once, which has to be read first.
  await twice('btnSubmitPostTask');
  await page.getByText('paid from zuPay').waitFor();
  // The double tap has only brought up the notice about the wallet. Nothing may be sent until the
  // customer agrees.
  assert.equal((await sent(walk, 'booking-th')).length, 0);
  await page.getByRole('button', { name: 'Agree and book' }).dblclick();
  await page.getByText('It’s booked').waitFor();
  // Comparing the whole list checks the way of paying and the number at once: two taps on the
  // agreement still make one booking.
  assert.deepEqual(
    (await sent(walk, 'booking-th')).map(({ payment }) => payment),
    [{ method: 'CREDIT' }],
  );
});
