/*
 * Books a home cleaning inside a Tet season set for next month, with the browser in the New York
 * time zone, then begins to cancel it and waits for the warning. The season and the customer are
 * sent through control before the app is entered. After the screens are tapped through, the
 * request that the app sent is read back and compared with the chosen day.
 */
import assert from 'node:assert/strict';
import type { BookingRequest } from '../src/lib/records/booking.ts';
import { journey, type Walk } from './harness.ts';
import { enter, home, signIn } from './steps.ts';

const LAN = { isoCode: 'VN', phone: '0987000888', password: 'Lan12345', wallet: 900_000, locations: [home] };

// The customer is abroad, and books for the family at home.
const road = async (walk: Walk) => {
  const { page, control, tap } = walk;
  // The season opens on the 10th of next month, by the clock that the journey has by now.
  const today = new Date();
  // A month index of 12 rolls over into January, and building the day in UTC keeps toISOString
  // from moving it. In December 2025, dayOf(12) is '2026-01-12'.
  const dayOf = (day: number) =>
    new Date(Date.UTC(today.getFullYear(), today.getMonth() + 1, day)).toISOString().slice(0, 10);
  await control.send('season', { isoCode: 'VN', newYear: dayOf(24) });
  await control.send('world', { live: false });
  await control.send('customers', LAN);
  await enter(walk);
  await signIn(walk, LAN.phone, LAN.password);

  await tap('homeTetCLEANING');
  await page.getByText(/^10\s\w+\s\d+ to /).waitFor();
  await page.getByRole('button', { name: 'Start now' }).click();
  await tap('address1');
  await tap('btnNextStep2');
  await tap('datePickerTet');
  // The 9th is the day before the season opens, so it has to be refused; the 12th lies inside and
  // can be confirmed.
  await tap(`day_${dayOf(9)}`);
  await page.getByText('outside the Tet season').waitFor();
  await tap(`day_${dayOf(12)}`);
  await page.getByRole('button', { name: 'Confirm' }).click();
  await tap('btnNextStep3');

  await page.getByTestId('changeToNormalTask').waitFor();
  await tap('choosePaymentMethod');
  await page.getByTestId('addCard').waitFor();
  // count() does not wait. Without the wait for addCard above, a list that has not been drawn yet
  // would also count zero.
  assert.equal(await page.getByTestId('paymentMethodCash').count(), 0);
  await tap('btnBack');
  await tap('btnSubmitPostTask');
  await page.getByText('It’s booked').waitFor();
  const [call] = await control.calls('booking/home-cleaning');
  assert.ok(call);
  const { isTetBooking, date, payment } = call.body as unknown as BookingRequest;
  assert.deepEqual([isTetBooking, date.slice(0, 10), payment.method], [true, dayOf(12), 'CREDIT']);

  // Whoever gives it up hardly finds somebody else.
  await page.getByRole('button', { name: 'View booking' }).click();
  await page.getByText('Waiting for a tasker to accept').click();
  await tap('btnEditTask');
  await tap('cancelTask');
  await tap('btnConfirmCancel');
  await page.getByText('hard to find around Tet').waitFor();
};
journey('ahead for the Lunar New Year', road, { timezoneId: 'America/New_York' });
