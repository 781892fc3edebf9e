/*
 * Tries the ways to an address, in a booking and in the account: typed search, the pin on the map,
 * the phone's own position and places saved before. The helpers follow one another: search ends on
 * the map with the address found, btnSelectLocation takes it, and nameDoor fills in the door that
 * is asked for next. All journeys but the guest's begin with enterAsLan, whose customer has no
 * saved place, so that each address on the screen comes from the journey itself.
 */
import assert from 'node:assert/strict';
import { journey, type Walk } from './harness.ts';
import { enter, findPlace, signIn, until } from './steps.ts';

const PHONE = '0987000333';
const PASSWORD = 'Lan12345';
/**
 * The position that the browser reports in the pin journey; the map has to name it 27 Trần Quang
 * Diệu.
 */
const AT_TRAN_QUANG_DIEU = { latitude: 10.7865, longitude: 106.6789 };

/** A customer without a single saved address. */
async function enterAsLan(walk: Walk): Promise<void> {
  // With no saved place, a booking opens the map at once instead of a list to choose from.
  const customer = { isoCode: 'VN', phone: PHONE, password: PASSWORD, name: 'Lan', locations: [] };
  await walk.control.send('customers', customer);
  await enter(walk);
  await signIn(walk, PHONE, PASSWORD);
}

async function openCleaning({ page, tap }: Walk): Promise<void> {
  await tap('homeServiceCLEANING');
  // Any text that holds "Start" matches; the last one on the page is taken.
  await page.getByText('Start', { exact: false }).last().click();
}

/** From the search to the map, with the pin on the address. */
async function search({ page, tap, fill }: Walk, text: string, found: string): Promise<void> {
  // On the map the search opens by a tap on the address, unless its field is open already. Where
  // there is no address button, the field is expected to be there. isVisible() doesn't wait, so
  // the screen has to have settled before this is called.
  if (await page.getByTestId('btnAddress').isVisible()) {
    if (!(await page.getByTestId('txtInputAddress').isVisible())) await tap('btnAddress');
  }
  await fill('txtInputAddress', text);
  // Waits until the first result holds the expected words, so that a result of an earlier text
  // isn't clicked.
  await page.getByTestId('addressResult_0').filter({ hasText: found }).click();
  await page.getByTestId('btnAddress').filter({ hasText: found }).waitFor();
}

async function nameDoor({ tap, fill }: Walk, door: string): Promise<void> {
  await fill('txtDescriptionMap', door);
  await tap('btnSubmitHomeTypeModal');
}

async function dragMap({ page }: Walk, step: number): Promise<void> {
  await page.mouse.move(200, 500);
  await page.mouse.down();
  // Even steps pull to the left and odd ones to the right, each 70 pixels up. Ten drags cancel out
  // sideways, so the pin wanders but stays within the city that the pin journey waits for.
  await page.mouse.move(200 + (step % 2 ? 90 : -90), 430, { steps: 4 });
  // Held still before it is let go, or the map would glide on.
  await page.waitForTimeout(200);
  await page.mouse.up();
}

journey('first address', async (walk) => {
  const { page, tap, control } = walk;
  await enterAsLan(walk);
  await openCleaning(walk);
  assert.equal((await walk.screen()).name, 'Map');

  // Where we can't come is told at once.
  await search(walk, 'tran phu da lat', 'Đà Lạt');
  await tap('btnSelectLocation');
  await page.getByText('We don’t serve this address yet').waitFor();
  await tap('btnActionAlert0');
  await search(walk, 'hai ba trung can tho', 'Cần Thơ');
  await tap('btnSelectLocation');
  await page.getByText('Bookings in this city are paused').waitFor();
  await tap('btnActionAlert0');

  // A district that we don't know is put right by hand, down to the part of it where that matters.
  await search(walk, 'nguyen thi thap', 'Quận 7');
  await tap('btnSelectLocation');
  await page.getByTestId('districtTxt').filter({ hasText: 'Thủ Đức' }).click();
  await page.getByTestId('subDistrictTxt').filter({ hasText: 'An Phú' }).click();
  await nameDoor(walk, 'Tower B');
  await page.getByTestId('headerTitle').filter({ hasText: '215 Nguyễn Thị Thập' }).waitFor();
  await page.getByTestId('lbPrice').waitFor();
  // The price may be asked for more than once; the last call is the one that knows the chosen
  // place.
  const price = (await control.calls('home-cleaning')).at(-1);
  const taskPlace = { country: 'VN', city: 'Hồ Chí Minh', district: 'Thủ Đức' };
  // Compares the named fields only. The district has to be the one picked by hand, not the Quận 7
  // that the search found.
  assert.partialDeepStrictEqual(price?.body, { task: { taskPlace } });
  const reports = await control.calls('reports');
  assert.ok(reports.some((call) => JSON.stringify(call).includes('NOT_SUPPORT_DISTRICT')));
});

journey('back from the map', async (walk) => {
  const { page, tap } = walk;
  await enterAsLan(walk);
  await openCleaning(walk);
  await tap('btnShowMap');
  await page.getByTestId('btnAddress').waitFor();
  // To the search, not out of the booking.
  const back = () => page.evaluate(() => window.history.back());
  await back();
  await page.getByTestId('txtInputAddress').waitFor();

  // Once the place is chosen, the map lies beneath and takes no key any more.
  await findPlace(walk);
  await tap('btnNextStep2');
  // A digit in the button means that the price has come and the step is ready; going back earlier
  // could hit a screen still changing.
  await page.getByTestId('btnNextStep3').filter({ hasText: /\d/ }).waitFor();
  await back();
  // Asked repeatedly, since screen() tells only of the moment and the way back takes a while.
  await until(async () => (await walk.screen()).name === 'PostTaskStep2');
});

journey('a guest books at another place than before', async (walk) => {
  const { page, tap } = walk;
  await enter(walk);
  await openCleaning(walk);
  await findPlace(walk);
  await page.getByTestId('headerTitle').filter({ hasText: 'Kỳ Đồng' }).waitFor();
  // Nobody is signed in, so the address has to outlast the reload without an account.
  await page.reload();
  await tap('homeServiceCLEANING');
  await page.getByTestId('address1').filter({ hasText: 'Kỳ Đồng' }).waitFor();
  await tap('btnAddNewLocation');
  await search(walk, 'hoang van thu', 'Hoàng Văn Thụ');
  await tap('btnSelectLocation');
  // Flats of one house differ in their steps, too.
  await nameDoor(walk, '12.08');
  await page
    .getByTestId('headerTitle')
    .filter({ hasText: /^12\.08, .*Hoàng Văn Thụ/ })
    .waitFor();
});

journey(
  'pin and position',
  async (walk) => {
    const { page, tap, control } = walk;
    // A function, not a number, because the count is taken before the drags and after them.
    const lookUps = async () => (await control.calls('api/geocode')).length;
    await enterAsLan(walk);
    await openCleaning(walk);
    await tap('btnShowMap');
    await page.getByTestId('btnAddress').waitFor();
    await tap('btnBack');
    await page.getByTestId('txtInputAddress').waitFor();
    await tap('btnShowMap');
    await tap('btnCurrentLocation');
    await page.getByTestId('btnAddress').filter({ hasText: '27 Trần Quang Diệu' }).waitFor();

    // Ten looks at the map within five minutes, and no more.
    const before = await lookUps();
    for (let step = 0; step < 10; step++) {
      await dragMap(walk, step);
      // First the searching, then the result: the address of the round before would satisfy the
      // second wait at once.
      await page.getByTestId('btnAddress').filter({ hasText: 'Finding the address' }).waitFor();
      await page.getByTestId('btnAddress').filter({ hasText: 'Hồ Chí Minh' }).waitFor();
    }
    // The eleventh drag brings the notice instead of a look-up, so the count stays at ten more
    // than before.
    await dragMap(walk, 10);
    await page.getByText('That was a lot of map searches').waitFor();
    await tap('btnActionAlert0');
    assert.equal(await lookUps(), before + 10);
    // The pin has left the last address: it can't be chosen any more.
    assert.equal(await page.getByTestId('btnSelectLocation').isDisabled(), true);

    // Typing still helps; the newest answer counts, however late the older one comes.
    await control.send('answers', { path: 'place/details', body: {}, merge: true, delayMs: 2500 });
    await tap('btnAddress');
    await walk.fill('txtInputAddress', 'cong hoa');
    await tap('addressResult_0');
    await search(walk, 'ky dong', 'Kỳ Đồng');
    // Three seconds outlast the delay of 2.5, so the answer for the first place is in when the
    // address is read.
    await page.waitForTimeout(3000);
    assert.match(await page.getByTestId('btnAddress').innerText(), /Kỳ Đồng/);
    await tap('btnSelectLocation');
    await nameDoor(walk, '38');
    await page.getByTestId('headerTitle').filter({ hasText: 'Kỳ Đồng' }).waitFor();
  },
  { geolocation: AT_TRAN_QUANG_DIEU, permissions: ['geolocation'] },
);

journey('saved addresses', async (walk) => {
  const { page, tap, fill } = walk;
  await enterAsLan(walk);
  await tap('Tab_Account');
  await tap('accountProfileHeader');
  await tap('btnAddLocation');
  await search(walk, 'vo van tan', 'Võ Văn Tần');
  await tap('btnSelectLocation');
  await nameDoor(walk, '212');
  await tap('btnSaveLocation');
  await tap('btnActionAlert0');

  // What was saved in the account is offered in a booking, and the other way round.
  await page.getByTestId('location_0').filter({ hasText: 'Võ Văn Tần' }).click();
  // The name given here is the one that the booking lists under address1.
  await fill('shortAddress', 'Mum’s place');
  await tap('btnSaveLocation');
  await tap('btnActionAlert0');
  await tap('btnBack');
  await tap('Tab_Home');
  await openCleaning(walk);
  await page.getByTestId('address1').filter({ hasText: 'Mum’s place' }).waitFor();
  await tap('btnAddNewLocation');
  await search(walk, 'hoang van thu', 'Hoàng Văn Thụ');
  await tap('btnSelectLocation');
  await nameDoor(walk, '431');
  await tap('btnSaveLocation');
  await tap('btnActionAlert0');
  // The booking numbers its places from 1, the account from 0: address2 here and location_1 below
  // both stand second in their lists.
  await tap('address2');
  await page.getByTestId('headerTitle').filter({ hasText: 'Hoàng Văn Thụ' }).waitFor();
  await tap('btnBack');
  await tap('btnBack');

  await tap('Tab_Account');
  await tap('accountProfileHeader');
  await tap('location_1');
  await tap('btnDeleteLocation');
  await tap('btnActionAlert1');
  await tap('btnActionAlert0');
  // Waits for the remaining place first. count() doesn't wait, and a list that isn't drawn yet
  // would give 0 as well.
  await page.getByTestId('location_0').waitFor();
  assert.equal(await page.getByTestId('location_1').count(), 0);
});
