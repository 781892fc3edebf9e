/*
 * Each journey books one or more services as a signed-in customer and checks both ends of the
 * booking: what the screen told beforehand and what request the backend got. `begin` creates the
 * customer and signs in, the taps that follow fill in the details of a service, and `book` takes
 * over from the choice of a day to the confirmation. It hands back the recorded request and the
 * facts on screen, for the journey to hold against literal values. All steps share one page, so
 * each starts where the one before ended; a second booking therefore goes back to the home tab
 * first.
 */
import assert from 'node:assert/strict';
import type { FileChooser } from 'playwright-core';
import type { Task } from '../backend/records.ts';
import type { BookingRequest } from '../src/lib/records/booking.ts';
import { journey, type Walk } from './harness.ts';
import { addPlace, bangkok, begin, saigon } from './serviceSteps.ts';

interface Booked {
  /**
   * The body of the recorded call, cast and not checked: a missing field shows only in a journey's
   * own asserts.
   */
  request: BookingRequest;
  /** What the customer read of the job before booking it, line by line. */
  facts: string[];
}

/** From the date to the booked task: by one request, at the price that the customer read. */
async function book({ page, tap, control, screen }: Walk, service: string, day: string, path: string): Promise<Booked> {
  await tap(day);
  await tap('btnNextStep3');
  const note = page.getByTestId('btnNextNoteStep3');
  const button = page.getByTestId('btnSubmitPostTask');
  // Either the note or the last step may come next. The wait for whichever shows is needed because
  // `isVisible` answers at once and would say no on a page still changing; `first` keeps the
  // locator to one element if both are there.
  await note.or(button).first().waitFor();
  if (await note.isVisible()) await note.click();
  await button.waitFor();
  // Facts and price are read before the click, while the last step is still on the screen.
  const facts = await page.getByRole('group', { name: service }).innerText();
  const price = await page.getByTestId('price').innerText();
  await button.click();
  // Thailand asks once more, of most services.
  const agree = page.getByRole('button', { name: 'Agree and book' });
  const booked = page.getByText('It’s booked');
  await agree.or(booked).first().waitFor();
  if (await agree.isVisible()) await agree.click();
  await booked.waitFor();
  // A second call to the same path fails the journey, so a task posted twice is caught.
  const [call, ...more] = await control.calls(path);
  assert.ok(call && more.length === 0);
  const { params } = await screen();
  const { costDetail } = await control.send<Task>('tasks', { _id: params?.taskId, status: 'POSTED' });
  // Only the number before the first space is compared: '240,000 ₫' gives '240,000', which is how
  // 240000 is written in English. `\s` matches a no-break space as well.
  assert.equal(price.split(/\s/)[0], costDetail?.finalCost.toLocaleString('en'));
  return {
    request: call.body as unknown as BookingRequest,
    facts: facts.replaceAll('\u00a0', ' ').split('\n').filter(Boolean),
  };
}

/** Two machines on the wall, one of them without gas. */
async function chooseMachines({ page, tap }: Walk, capacity: string): Promise<void> {
  await tap('homeServiceAIR_CONDITIONER_SERVICE');
  // Unlike `passIntroduction`, this click is unconditional, so the function suits only a customer
  // who still has the introduction ahead.
  await page.getByRole('button', { name: 'Start now' }).click();
  await tap('address1');
  await page.getByRole('checkbox', { name: capacity }).click();
  // One tap makes two machines, as choosing the capacity has already counted the first.
  await tap('btnPlus');
  await tap('switchAC_WALL_REFILL_GAS');
  await tap('btnActionAlert0');
  await page.getByTestId('txtTotalAC').filter({ hasText: '2' }).waitFor();
  await tap('btnNextStep2');
}

/**
 * Keeps just the fields that the journeys compare, so that others in the request can't upset
 * `deepEqual`. Options become pairs such as ['REFILL_GAS', 1]. A request without machines gives an
 * empty list, a machine without options gives undefined extras.
 */
const machines = ({ detailAirConditioner = [] }: BookingRequest) =>
  detailAirConditioner.map(({ type, hp, quantity, options }) => ({
    type: type.name,
    hp,
    quantity,
    extras: options?.map(({ name, quantity: count }) => [name, count]),
  }));

journey('deep cleaning and air conditioners', async (walk) => {
  const { tap } = walk;
  await begin(walk, '0987000666', saigon);

  await tap('homeServiceDEEP_CLEANING');
  await tap('address1');
  await tap('area80');
  await tap('btnNextStep2');
  const cleaning = await book(walk, 'Deep cleaning', 'weekdays_1', 'booking/deep-cleaning');
  assert.deepEqual(cleaning.facts, ['Home size', '80 m²', 'Taskers', '2']);
  assert.deepEqual(cleaning.request.detailDeepCleaning, { areaDeepCleaning: 80, numberOfTaskersDeepCleaning: 2 });
  assert.equal(cleaning.request.duration, 4);

  // The fee for apartments comes by itself.
  await tap('postTaskSuccessHomeBtn');
  await chooseMachines(walk, 'Below 2 HP');
  const { request, facts } = await book(walk, 'AC cleaning', 'weekdays_2', 'booking/air-conditioner');
  assert.deepEqual(facts, ['Wall-mounted', 'Below 2 HP', 'Quantity', '2', 'Gas refill', '1', 'Apartment', '+30,000 ₫']);
  const extras = [['REFILL_GAS', 1]];
  // 'Below 2 HP' is sent as a range with an open lower end. The refill counts 1 although the
  // quantity is 2, because it was asked for one machine only.
  assert.deepEqual(machines(request), [{ type: 'WALL', hp: { from: null, to: 2 }, quantity: 2, extras }]);
  assert.deepEqual([request.duration, request.addons?.map(({ name }) => name)], [2, ['APARTMENT']]);
});

journey('air conditioners and a dinner in Thailand', async (walk) => {
  const { page, tap, fill } = walk;
  await begin(walk, '0887000666', bangkok, 20_000);
  await chooseMachines(walk, '0 – 18,000 BTU');
  // The path has to name the country: Thai bookings go to `booking-th`, and `book` fails if it
  // finds no call there.
  const { request, facts } = await book(walk, 'AC cleaning', 'weekdays_1', 'booking-th/air-conditioner');
  assert.deepEqual(facts, ['Wall-mounted', '0 – 18,000 BTU', 'Quantity', '2', 'Gas refill', '1']);
  const extras = [['REFILL_GAS', 1]];
  assert.deepEqual(machines(request), [{ type: 'WALL', hp: { from: null, to: 18_000 }, quantity: 2, extras }]);
  // `bangkok` takes over the home type APARTMENT from `saigon`, yet no fee for it is expected
  // here.
  assert.deepEqual([request.duration, request.addons], [2, undefined]);

  // The tasker shops and cooks before the meal, so that is when the booking begins.
  await tap('postTaskSuccessHomeBtn');
  await tap('homeServiceHOME_COOKING');
  await tap('address1');
  await tap('raDish_0');
  await fill('dishDetail1', 'Tom yam');
  // Tapped too early on purpose, with the second dish still empty, to bring up the message awaited
  // next.
  await tap('btnNextStep2');
  await page.getByText('Please fill this in.').first().waitFor();
  // No field is named, so this also checks that the refused step has put the focus into the empty
  // dish. Otherwise the text would go astray and '- Pad thai' would be missing from the menu.
  await page.keyboard.type('Pad thai');
  await tap('btnGoMarket');
  // Typed into whatever has the focus, which must be the budget by now. The comma is dropped on
  // the way: the request holds the number 1500.
  await page.keyboard.type('1,500');
  await tap('btnNextStep2');
  const dinner = await book(walk, 'Home cooking', 'weekdays_2', 'booking-th/home-cooking');
  const told = 'Ready by|06:00 PM|People eating|4|Dishes|2|Menu|- Tom yam|- Pad thai|Taste|Central Thai|Add-ons';
  assert.deepEqual(dinner.facts, [...told.split('|'), 'Shopping at the market', 'Market budget', '1,500 ฿']);
  const { date, duration, cookingDetail } = dinner.request;
  assert.deepEqual([duration, cookingDetail?.budgetGoMarket], [3, 1500]);
  // Bangkok is seven hours ahead of UTC, so the meal at 06:00 PM is 11:00Z, and three hours of
  // work before it begin at 08:00Z, or 03:00 PM. Joining both times lets one pattern check them;
  // it allows no milliseconds.
  assert.match(`${date} ${cookingDetail?.eatingTime}`, /T08:00:00Z .*T11:00:00Z$/);
  await tap('postTaskSuccessBtn');
  await page.getByText('3 h, 03:00 PM – 06:00 PM').waitFor();
});

journey('laundry', async (walk) => {
  const { page, control, tap, fill } = walk;
  await begin(walk, '0987000888', saigon);
  await tap('homeServiceLAUNDRY');
  await tap('address1');
  await tap('switchWashing');
  await tap('btnPlus_Everyday clothes');
  await tap('switchOther');
  await fill('inputOther', 'One silk scarf');
  await tap('btnNextStep2');
  const { request, facts } = await book(walk, 'Laundry', 'weekdays_3', 'booking/laundry');
  assert.deepEqual(facts, ['Wash and fold', 'Everyday clothes', '3 kg', 'Other', 'One silk scarf']);
  // The booking's date is that of the return, exactly 24 hours after the pickup: 24 × 3,600,000
  // ms.
  assert.equal(Date.parse(request.date) - Date.parse(request.collectionDate ?? ''), 86_400_000);
  assert.equal(request.detailLaundry?.others?.data?.text, 'One silk scarf');
  const priced = await control.calls('pricing-vn/laundry');
  // The customer's own words must stay out of the requests for a price. The length is checked too,
  // since `every` is true of an empty list.
  assert.ok(priced.length > 0 && priced.every(({ body }) => !JSON.stringify(body).includes('scarf')));

  // What goes with it begins at the same place; the card tells both dates.
  await page.getByTestId('moreServiceCLEANING').waitFor();
  await tap('postTaskSuccessBtn');
  await page.getByText(/^Pickup: /).waitFor();
  await page.getByText(/^Return: /).click();
  await page.getByText('One silk scarf').waitFor();
});

journey('guest rooms', async (walk) => {
  const { page, tap, fill } = walk;
  await begin(walk, '0987000777', saigon);
  await tap('homeAllServices');
  await tap('modalChooseServiceHOUSE_KEEPING');
  await tap('hkIntroBtnSkip');
  await tap('hkIntroBtnCreateHostel');
  await addPlace(walk, 'Sunflower');
  await addPlace(walk, 'Lotus', 'Lan');
  await tap('btnEditLocation_Sunflower');
  await tap('editLocationHousekeeping');
  await fill('txtLocationName', 'Marigold');
  await tap('btnSaveLocation');
  // Waits for the new name first, because `count` doesn't wait. Two places afterwards prove that
  // the edit renamed Sunflower and added no third.
  await page.getByTestId('btnBookHousekeeping_Marigold').waitFor();
  assert.equal(await page.getByTestId(/^btnBookHousekeeping_/).count(), 2);

  // Lotus is the place with a contact, so Lan is the name to be found in the request.
  await tap('btnBookHousekeeping_Lotus');
  await tap('btnHostelType_APARTMENT');
  await tap('btnIncrement_studio');
  const choose = async (file: Parameters<FileChooser['setFiles']>[0]) => {
    await page.getByRole('button', { name: 'Add photos: Studio' }).click();
    // Listening starts before the click that opens the chooser, and is awaited only after it; the
    // other way round the event could be missed.
    const chooser = page.waitForEvent('filechooser');
    await page.getByRole('button', { name: 'Choose photos' }).click();
    await (await chooser).setFiles(file);
  };
  // Neither another kind of file nor a broken photo will ever be one.
  for (const [name, mimeType] of [
    ['notes.txt', 'text/plain'],
    ['broken.jpg', 'image/jpeg'],
  ] as const) {
    // Both files hold the same plain text, so the second looks like a photo by name and type and
    // can be refused only for its content.
    await choose({ name, mimeType, buffer: Buffer.from('Two keys') });
    await page.getByText(/^Only photos can be sent/).waitFor();
    await tap('btnActionAlert0');
  }
  // Set up before the file is chosen, so that a quick upload can't slip by unseen.
  const stored = page.waitForResponse(/\/storage/);
  await choose('assets/app/favicon.png');
  await stored;
  await page.getByRole('img', { name: 'Studio, photo 1' }).waitFor();
  await tap('btnNextStep2');
  await page.getByRole('switch', { name: 'Repeat every week' }).click();
  await tap('btnActionAlert1');
  // Wednesday, the day of the first visit, is proposed.
  for (const name of ['Tuesday', 'Friday']) await page.getByRole('checkbox', { name }).click();
  const { request } = await book(walk, 'Housekeeping', 'weekdays_2', 'booking/housekeeping-v2');
  const { contactName, weekday, detailHousekeeping } = request;
  const [studio, ...others] = detailHousekeeping?.roomTypes ?? [];
  // Tuesday, Wednesday and Friday are sent as 2, 3 and 5, though only two of them were tapped. The
  // empty rest shows that no other kind of room went along.
  assert.deepEqual([contactName, weekday, studio?.quantity, others], ['Lan', [2, 3, 5], 1, []]);
  const [photo = ''] = studio?.setupImages ?? [];
  // A PNG was chosen, but what is stored must be served as a JPEG.
  assert.equal((await fetch(photo)).headers.get('content-type'), 'image/jpeg');
});
